using System.Numerics;

namespace Vornhale.Game;

/// <summary>A flock that comes in from beyond the right edge of the view.</summary>
public sealed class BoidSpawner : Component
{
    public Boid? prefab;
    public int count = 1;
    public float spawnRadius = 10;

    /// <summary>Depth of the flock, relative to this object.</summary>
    public FloatRange spawnDepth;

    /// <summary>Where the flock's goal is, along the course, relative to where the flock starts.</summary>
    public FloatRange spawnTargetOffsetX;

    readonly BoidGroup m_group = new();

    protected override void OnCreated()
    {
        for (var i = 0; i < count && prefab is not null; i++)
        {
            var boid = prefab.Object.Copy(Object.Position, Quaternion.Identity, Object).Get<Boid>()!;
            boid.Group = m_group;
            m_group.Boids.Add(boid);
        }
    }

    protected override void OnEnabled()
    {
        // Subscribed once for the whole flock, as each subscription costs more, the more subscribers there are.
        Location.OriginChanged += MoveGoal;
        if (prefab is null || MainCamera.Instance is not { } camera) return;
        var place = Object.Position;
        place.Z += spawnDepth.GetRandomValue();
        place.X = camera.GetCameraRightPosX(place.Z) + spawnRadius + prefab.separationRadius;
        var goal = place with { X = place.X + spawnTargetOffsetX.GetRandomValue() };
        foreach (var boid in m_group.Boids)
        {
            boid.Position = place + new Vector3(Rng.Range(-spawnRadius, spawnRadius), Rng.Range(-spawnRadius, spawnRadius),
                Rng.Range(-spawnRadius, spawnRadius));
            boid.CarrotPosition = goal;
        }
    }

    protected override void OnDisabled() => Location.OriginChanged -= MoveGoal;

    void MoveGoal(Vector3 offset)
    {
        foreach (var boid in m_group.Boids) boid.CarrotPosition += offset;
    }
}
