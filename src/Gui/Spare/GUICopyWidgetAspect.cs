/*
 * Sets the object's X scale from its Y scale and a widget's aspect ratio, whenever that ratio
 * changes.
 */
namespace Vornhale.Gui;

/// <summary>Stretches its object to the shape of a widget.</summary>
public sealed class GUICopyWidgetAspect : Component
{
    public Widget? widget;

    float m_lastAspectRatio = -1;

    protected override void OnEnabled() => m_lastAspectRatio = -1;

    protected override void OnAfterFrame()
    {
        // A height of zero would spoil the division; a widget of 200 by 100 gives X twice Y.
        if (widget.OrNull() is not { height: > 0 } copied) return;
        var aspect = copied.width / copied.height;
        if (aspect == m_lastAspectRatio) return;
        m_lastAspectRatio = aspect;
        Object.LocalScale = Object.LocalScale with { X = aspect * Object.LocalScale.Y };
    }
}
