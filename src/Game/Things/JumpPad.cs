using System.Numerics;

namespace Vornhale.Game;

/// <summary>Throws whoever comes in.</summary>
public sealed class JumpPad : Component
{
    /// <summary>As seen from the pad; added to the body's speed.</summary>
    public Vector2 pushVelocity = new(0, 10);
}
