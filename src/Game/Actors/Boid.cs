using System.Numerics;

namespace Vornhale.Game;

/// <summary>A bird that stays with its flock and heads for the flock's goal.</summary>
public sealed class Boid : Component
{
    public float maxSpeed = 10;

    /// <summary>Birds closer than this count as neighbours.</summary>
    public float flockingRadius = 10;
    public float alignmentStrength = 10, cohesionStrength = 10;
    public float separationRadius = 1, separationStrength = 10;

    /// <summary>At this distance or more, the goal pulls at full strength.</summary>
    public float carrotRadius = 50;
    public float carrotStrength = 10;
    /// <summary>Has no effect.</summary>
    public float influenceStrength = 100;

    /// <summary>Share of the speed lost in a frame of 1/60 s.</summary>
    public float drag = 0.01f;
    public ClipPlayer? anim;

    public BoidGroup? Group { get; set; }

    /// <summary>The flock's goal, in the world.</summary>
    public Vector3 CarrotPosition { get; set; }

    public Vector3 Position
    {
        get => Object.Position;
        set => Object.Position = value;
    }

    public Vector3 Velocity { get; private set; }

    protected override void OnEnabled()
    {
        Velocity = Vector3.Zero;

        // Starts at a random point, or the whole flock would beat its wings in step.
        if (anim is null) return;
        anim.Play();
        anim.NormalisedTime = Rng.Value;
    }

    protected override void OnFrame()
    {
        var position = Position;
        var velocity = Velocity + Steer(position) * Time.Delta;
        var speed = velocity.Length();
        if (speed > maxSpeed) velocity *= maxSpeed / speed;
        Velocity = velocity *= MathF.Pow(1 - drag, Time.Delta * 60);
        Position = position + velocity * Time.Delta;
        if (velocity != Vector3.Zero) Object.Rotation = Rotations.LookAlong(velocity, Vector3.UnitY);
    }

    Vector3 Steer(Vector3 position)
    {
        var steer = Vector3.Zero;
        if (Group is { } group)
        {
            var neighbours = 0;
            Vector3 places = default, velocities = default;
            foreach (var other in group.Boids)
            {
                var way = other.Position - position;
                var squared = way.LengthSquared();
                if (ReferenceEquals(other, this) || squared >= flockingRadius * flockingRadius) continue;
                var distance = MathF.Sqrt(squared);
                if (distance > 0 && distance < separationRadius) steer -= way * (separationStrength * distance / (separationRadius * separationRadius));
                neighbours++;
                places += other.Position;
                velocities += other.Velocity;
            }
            if (neighbours > 0)
            {
                steer += velocities / neighbours * alignmentStrength;
                steer += GeometryUtils.Normalised(places / neighbours - position) * cohesionStrength;
            }
        }
        var toGoal = CarrotPosition - position;
        var length = toGoal.Length();
        return length > 0 ? steer + toGoal / length * (MathF.Min(1, length / carrotRadius) * carrotStrength) : steer;
    }
}
