/*
 * Copies a widget's alpha into the material of the renderer on the same object, writing only when
 * the value has changed.
 */
namespace Vornhale.Gui;

/// <summary>Lets a model fade with a widget, by its material's "_Alpha".</summary>
public sealed class GUICopyWidgetAlpha : Component
{
    public Widget? widget;

    Material? m_material;
    float m_lastAlpha = -1;

    protected override void OnCreated() => m_material = Object.Get<Renderer>()?.SharedMaterial;

    /// <summary>
    /// No real alpha is -1, so the first frame after enabling writes again.
    /// </summary>
    protected override void OnEnabled() => m_lastAlpha = -1;

    protected override void OnAfterFrame()
    {
        if (widget.OrNull() is not { } copied || copied.Alpha == m_lastAlpha) return;
        m_lastAlpha = copied.Alpha;
        m_material?.SetFloat("_Alpha", m_lastAlpha);
    }
}
