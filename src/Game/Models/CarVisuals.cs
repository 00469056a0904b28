/*
 * Finds the wheel nodes in the actor's model once at the start, then rolls them at each fixed step
 * by the distance covered.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Turns the wheels of a car as fast as it goes, engine or not.</summary>
public sealed class CarVisuals : Component
{
    public string[] frontWheelNodes = [], rearWheelNodes = [];
    public float wheelRadius = 0.5f;
    public Vector3 rotationAxis = Vector3.UnitX;

    Actor_Skier? m_actor;
    SceneObject[] m_wheels = [];

    protected override void OnStarted()
    {
        m_actor = Object.Get<Actor_Skier>();
        if (m_actor?.model is { } model)
            m_wheels = Array.ConvertAll([.. frontWheelNodes, .. rearWheelNodes], name => model.FindNode(name, allowNullReturn: false)!);
    }

    protected override void OnFixedStep()
    {
        // Wheels exist only if an actor was found, so m_actor cannot be null below.
        if (m_wheels.Length == 0) return;
        // Distance over radius is the angle in radians: 10 units a second for 0.02 seconds at
        // radius 0.5 gives 0.4.
        var turn = Quaternion.CreateFromAxisAngle(rotationAxis, m_actor!.Velocity.Length() * Time.FixedDelta / wheelRadius);
        foreach (var wheel in m_wheels) wheel.LocalRotation *= turn;
    }
}
