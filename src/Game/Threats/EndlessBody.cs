using System.Numerics;

namespace Vornhale.Game;

/// <summary>The endless mass behind a threat's front. It consists of a few equal pieces, which are always moved to where the camera looks.</summary>
public sealed class EndlessBody : Component
{
    /// <summary>Two rows of two. Each piece has its origin in its lower left corner, and its opposite sides match.</summary>
    public SceneObject[] pieces = [];
    public float size = 100;

    /// <summary>How fast the whole mass wells up, in units per second.</summary>
    public float rise;

    float m_risen;

    protected override void OnAfterFrame()
    {
        if (MainCamera.Instance?.Camera is not { } camera) return;
        m_risen = (m_risen + rise * Time.Delta) % size;
        var view = camera.ViewportToWorld(new Vector3(0.5f, 0.5f, Object.Position.Z - camera.Object.Position.Z)) - Object.Position;
        var column = MathF.Min(-2, MathF.Round(view.X / size) - 1);
        var row = MathF.Round((view.Y - m_risen) / size) - 1;
        for (var i = 0; i < pieces.Length; i++) pieces[i].LocalPosition = new Vector3((column + i % 2) * size, (row + i / 2) * size + m_risen, 0);
    }
}
