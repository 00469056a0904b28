using System.Numerics;

namespace Vornhale.Game;

/// <summary>What follows behind a front, without end: its few equal pieces always lie where one looks.</summary>
public sealed class EndlessBody : Component
{
    /// <summary>Two rows of two. Each begins in its lower left corner, and any side goes on at the opposite one.</summary>
    public SceneObject[] pieces = [];
    public float size = 100;

    protected override void OnAfterFrame()
    {
        if (MainCamera.Instance?.Camera is not { } camera) return;
        var view = camera.ViewportToWorld(new Vector3(0.5f, 0.5f, Object.Position.Z - camera.Object.Position.Z)) - Object.Position;
        var column = MathF.Min(-2, MathF.Round(view.X / size) - 1);
        var row = MathF.Round(view.Y / size) - 1;
        for (var i = 0; i < pieces.Length; i++) pieces[i].LocalPosition = new Vector3(column + i % 2, row + i / 2, 0) * size;
    }
}
