namespace Vornhale.Game;

/// <summary>The birds of one flock.</summary>
public sealed class BoidGroup
{
    public List<Boid> Boids { get; } = [];
}
