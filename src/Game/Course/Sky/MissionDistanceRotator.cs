using System.Numerics;

namespace Vornhale.Game;

/// <summary>Turns with the way that was ridden.</summary>
public sealed class MissionDistanceRotator : Component
{
    /// <summary>Degrees for each unit of the way.</summary>
    public Vector3 eulerAngleVelocityPerMetre = Vector3.UnitY;
    public float filter = 10;
}
