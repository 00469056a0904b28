namespace Vornhale.Game;

/// <summary>Rolls ahead of the threat, and back into it once it is near.</summary>
public sealed class Tumbleweed : Component
{
    public float acceleration = 20;
    public float maxSpeed = 20;

    /// <summary>Lead over the threat at which it is drawn back, left alone, and driven on.</summary>
    public float threatDistanceMin = 20, threatDistanceMid = 100, threatDistanceMax = 200;
    public FloatRange randomRadius = new(1, 1.5f);

    /// <summary>What is seen of it, sized and spun.</summary>
    public SceneObject? pivot;

    /// <summary>Degrees a second, gained and lost each second.</summary>
    public float rotationAcceleration = 360, rotationDeceleration = 90;

    public void UpdateTargetAngularSpeed(Collision collision) { }
}
