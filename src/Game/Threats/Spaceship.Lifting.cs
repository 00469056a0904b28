namespace Vornhale.Game;

// What the beam catches, and how it goes in.
public sealed partial class Spaceship
{
    /// <summary>From left to right of the beam.</summary>
    public FloatRange destroyDistance = new(-1, 1);
    public float destroyHeightBelowTolerance = 2, destroyHeightAboveTolerance = 2;
    public FloatRange liftDuration = new(0.8f, 1);
    public float liftVerticalAlignmentFilter = 5;

    /// <summary>Degrees a second.</summary>
    public Vector3Range liftSelfAngularVelocityRange = new(30, 30, 0, 90, 90, 30);

    /// <summary>Share of its size that a thing shrinks to.</summary>
    public FloatRange scaleTarget = new(0.1f, 0.15f);
    public EaseKind scaleEaseType = EaseKind.QuadIn;
    public ParticleSystem? consumeParticles;
    public Sound? consumePlayerSound;
}
