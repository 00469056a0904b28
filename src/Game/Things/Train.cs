using System.Numerics;

namespace Vornhale.Game;

/// <summary>Sets off as soon as it is there, and runs no faster than it may.</summary>
public sealed class Train : Component
{
    public Vector2 initialVelocity;
    public float maxSpeed = 40;
}
