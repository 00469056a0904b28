namespace Vornhale.Game;

/// <summary>A thing on its way up the beam.</summary>
public sealed class SpaceshipDebris
{
    public SpaceshipDebris(ThreatDestroyable destroyable, Spaceship spaceship, Action<SpaceshipDebris> finishedCallback) => Target = destroyable;

    public ThreatDestroyable Target { get; }

    /// <summary>It is the player.</summary>
    public bool PlayerRef => false;

    /// <summary>False once it is gone.</summary>
    public bool Update() => false;
}
