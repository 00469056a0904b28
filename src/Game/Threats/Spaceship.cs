using System.Numerics;

namespace Vornhale.Game;

/// <summary>A saucer that draws up whatever its beam touches.</summary>
public sealed partial class Spaceship : WallThreat
{
    /// <summary>Stands at the foot of the beam.</summary>
    public SceneObject? beam;
    public float beamHeight = 10;
    public SceneObject? saucer;

    /// <summary>Drives on whoever is above the saucer.</summary>
    public float aboveSaucerPushAcceleration = 50, aboveSaucerPushRegionWidth = 0.5f;
    public ClipPlayer? saucerRotateAnim;

    /// <summary>The saucer spins faster, the longer the run.</summary>
    public FloatRange saucerRotateAnimSpeed = new(1, 3);
    public float saucerRotateAnimMaxDistance = 20000;
    public Collider? collision;
    public ParticleSystem[] groundParticles = [];

    /// <summary>The closing view drifts along the beam.</summary>
    public EaseKind cameraEaseType = EaseKind.QuadInOut;
    public float cameraEaseDuration = 10;
    public Vector3Range cameraOffsetRange = new(0, 0, 0, 0, 10, 0);

    public static new Spaceship? Instance => Threat.Instance as Spaceship;

    public Vector3 GroundPosition => (beam ?? Object).Position;

    public Vector3 SaucerPosition => (saucer ?? Object).Position;

    public float BeamHeight => beamHeight;

    public override bool Contains(Vector3 point) => false;
}
