using System.Numerics;

namespace Vornhale.Gui;

/// <summary>A widget through which the camera on the same object looks: what it sees appears within the widget's frame.</summary>
public sealed class GUIViewport : Group
{
    protected override void OnAfterFrame()
    {
        if (Object.Get<Camera>() is not { } camera || Canvas.Camera.OrNull() is not { } canvas) return;

        // The whole window stays the camera's picture; the lens moves and shrinks it into the frame.
        camera.lensCentre = Vector2.Clamp(Xy(canvas.WorldToViewport(WorldCentre)), Vector2.Zero, Vector2.One);
        camera.lensScale = new Vector2(height / Canvas.Height);
    }

    static Vector2 Xy(Vector3 v) => new(v.X, v.Y);
}
