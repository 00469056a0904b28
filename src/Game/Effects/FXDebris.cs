/*
 * Picks a random velocity and spin each time it is enabled, then moves and turns its object by
 * them every frame. The starting position is left to whoever places the object.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>A piece that flies off, falls and spins.</summary>
public sealed class FXDebris : Component
{
    public float gravityScale = 1;
    public Vector3Range initialVelocity;

    /// <summary>Degrees a second.</summary>
    public Vector3Range rotationVelocity = new(new Vector3(0, 0, 90), new Vector3(0, 0, 180));

    Vector3 m_velocity, m_rotationVelocity;

    protected override void OnEnabled()
    {
        m_velocity = initialVelocity.GetRandomValue();
        m_rotationVelocity = rotationVelocity.GetRandomValue();
    }

    protected override void OnFrame()
    {
        // Velocity changes before position, so gravity already acts on the first frame's move.
        m_velocity += new Vector3(Physics.Gravity, 0) * (gravityScale * Time.Delta);
        Object.Position += m_velocity * Time.Delta;
        Object.LocalEulerAngles += m_rotationVelocity * Time.Delta;
    }
}
