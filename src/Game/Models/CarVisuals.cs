using System.Numerics;

namespace Vornhale.Game;

/// <summary>Turns the wheels of a car.</summary>
public sealed class CarVisuals : Component
{
    public string[] frontWheelNodes = [], rearWheelNodes = [];
    public float wheelRadius = 0.5f;
    public Vector3 rotationAxis = Vector3.UnitX;
}
