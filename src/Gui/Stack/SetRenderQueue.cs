namespace Vornhale.Gui;

/// <summary>Pins the renderer of its object to a place in the drawing order.</summary>
public sealed class SetRenderQueue : Component
{
    public int renderQueue;

    protected override void OnAfterFrame()
    {
        if (Object.Get<Renderer>()?.OwnMaterial is { } material) material.DrawOrder = renderQueue;
    }
}
