using System.Numerics;

namespace Vornhale.Engine;

public enum BodyKind
{
    /// <summary>Forces, contacts and gravity move it.</summary>
    Dynamic,

    /// <summary>A rule moves it to positions; it pushes and is never pushed.</summary>
    Kinematic,
}

/// <summary>A moving body. Its object is drawn between its last two steps.</summary>
public sealed class Body : Component
{
    public BodyKind kind;
    public float mass = 1f;
    public float drag;
    public float gravityScale = 1f;

    /// <summary>Contacts do not turn the body; a written rotation still does.</summary>
    public bool fixedRotation;

    /// <summary>Off: the body stays where it is and touches nothing.</summary>
    public bool Simulated { get; set; } = true;

    /// <summary>Position in the physics step, not the drawn one.</summary>
    public Vector2 Position { get; set; }

    /// <summary>Degrees that count on past 360.</summary>
    public float Rotation { get; set; }

    public Vector2 Velocity { get; set; }

    /// <summary>Degrees a second.</summary>
    public float AngularVelocity { get; set; }

    /// <summary>Changes the velocity at once, by the impulse divided by the mass.</summary>
    public void AddImpulse(Vector2 impulse) => Velocity += impulse / mass;

    /// <summary>Turns to this rotation in the coming step.</summary>
    public void MoveRotation(float degrees) => throw new NotImplementedException();

    /// <summary>Moves to this place in the coming step.</summary>
    public void MovePosition(Vector2 position) => throw new NotImplementedException();

    public Vector2 GetPointVelocity(Vector2 worldPoint) => throw new NotImplementedException();
}
