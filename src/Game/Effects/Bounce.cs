/*
 * Takes the local position on enabling as the rest point and sets each frame's position from it,
 * so offsets never add up.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Makes its object bob up and down.</summary>
public sealed class Bounce : Component
{
    public float bounceMagnitude = 1;
    public float bounceFrequency = 1;

    Vector3 m_position;

    protected override void OnEnabled() => m_position = Object.LocalPosition;

    /// <summary>
    /// A full swing takes 2 / bounceFrequency seconds, so 2 seconds at 1.
    /// </summary>
    protected override void OnAfterFrame() =>
        Object.LocalPosition = m_position + new Vector3(0, MathF.Sin(Time.RealNow * MathF.PI * bounceFrequency) * bounceMagnitude, 0);
}
