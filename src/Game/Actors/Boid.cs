using System.Numerics;

namespace Vornhale.Game;

/// <summary>A bird that keeps to its flock and makes for the flock's goal.</summary>
public sealed class Boid : Component
{
    public float maxSpeed = 10;

    /// <summary>Nearer birds count as neighbours.</summary>
    public float flockingRadius = 10;
    public float alignmentStrength = 10, cohesionStrength = 10;
    public float separationRadius = 1, separationStrength = 10;

    /// <summary>From this far on the goal pulls with all its strength.</summary>
    public float carrotRadius = 50;
    public float carrotStrength = 10;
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

    public Vector3 Velocity => Vector3.Zero;
}
