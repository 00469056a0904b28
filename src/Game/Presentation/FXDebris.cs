using System.Numerics;

namespace Vornhale.Game;

/// <summary>A piece that flies off, falls and spins.</summary>
public sealed class FXDebris : Component
{
    public float gravityScale = 1;
    public Vector3Range initialVelocity;
    public Vector3Range rotationVelocity = new(new Vector3(0, 0, 90), new Vector3(0, 0, 180));
}
