/*
 * Fills the spline with pooled things while the component is enabled. SpawnObjects walks its
 * length, drawing templates from a shuffled bag through Next. Each thing stays in m_spawned until
 * DespawnObjects or its own Despawned event makes Forget drop it.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Places things along its object's spline.</summary>
public sealed class SplineObjectSpawner : Component
{
    /// <summary>
    /// A separation of zero or less would otherwise stall the walk in SpawnObjects.
    /// </summary>
    const float MinSeparation = 1;

    public List<SplineObject> objects = [];

    /// <summary>Has no effect.</summary>
    public int previewRandomSeed;

    /// <summary>Where along the spline the first thing stands.</summary>
    public FloatRange initialSpawnX;

    readonly List<SplineObject> m_spawned = [], m_bag = [];

    protected override void OnEnabled() => SpawnObjects();

    protected override void OnDisabled() => DespawnObjects();

    public void SpawnObjects()
    {
        DespawnObjects();
        if (objects.Count == 0 || Object.Get<Spline>() is not { } spline) return;
        m_bag.Clear();
        // The step peeks at the next template, so each gap comes from the thing it leads to.
        for (var x = MathF.Max(MinSeparation, initialSpawnX.GetRandomValue()); x <= spline.Length; x += MathF.Max(MinSeparation, Next()
            .separation.GetRandomValue()))
        {
            var template = Next();
            var place = spline.GetWorldPos(x);
            var rotation = Quaternion.Identity;
            if (template.matchSplineRotation)
            {
                GeometryUtils.CalculateNormal(spline.GetWorldPos(MathF.Max(0, x - 1)), place, out var normal);
                rotation = GeometryUtils.QuaternionFromUp(new Vector2(normal.X, normal.Y));
            }
            m_bag.RemoveAt(0);
            if (Pool.Spawn(template, place, rotation) is not { } instance) continue;
            instance.Despawned += Forget;
            m_spawned.Add(instance);
        }
    }

    /// <summary>
    /// Peeks without removing; the caller takes the entry out. With occurances of 3 and 1, a refill
    /// holds four entries, three of them the first template.
    /// </summary>
    SplineObject Next()
    {
        if (m_bag.Count > 0) return m_bag[0];
        foreach (var template in objects)
            for (var i = 0; i < template.occurances; i++) m_bag.Add(template);
        m_bag.Shuffle();
        return m_bag[0];
    }

    public void DespawnObjects()
    {
        while (m_spawned.Count > 0)
        {
            var last = m_spawned[^1];
            // Unsubscribing first keeps the pool's call to OnDespawn from reaching Forget again.
            Forget(last);
            Pool.Despawn(last);
        }
    }

    void Forget(SplineObject instance)
    {
        instance.Despawned -= Forget;
        m_spawned.Remove(instance);
    }
}
