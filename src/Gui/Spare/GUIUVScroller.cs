/*
 * Shifts the picture's UV rectangle in each frame by speed times the frame's duration, leaving its
 * size alone.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Lets a picture run through its frame.</summary>
public sealed class GUIUVScroller : Component
{
    /// <summary>Parts of the picture a second.</summary>
    public Vector2 speed = new(1, 0);
    public bool useRealTime = true;
    public bool wrap = true;

    Picture? m_uiTexture;

    protected override void OnEnabled() => m_uiTexture = Object.Get<Picture>();

    protected override void OnFrame()
    {
        if (m_uiTexture is null) return;
        var uv = m_uiTexture.uv;
        var at = uv.Min + speed * (useRealTime ? Time.RealDelta : Time.Delta);
        if (wrap) at = new Vector2(Wrap(at.X), Wrap(at.Y));
        m_uiTexture.uv = uv with { X = at.X, Y = at.Y };
    }

    /// <summary>
    /// Values from 0 to 1 stay as they are, even exactly 1. Others keep their fraction: 1.25
    /// becomes 0.25, and -0.25 becomes 0.75.
    /// </summary>
    static float Wrap(float value) => value is >= 0 and <= 1 ? value : value - MathF.Floor(value);
}
