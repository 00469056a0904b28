/*
 * Sends objects across the sky, each at a random speed of its own. The spawner keeps a countdown
 * for each prefab, starts an instance at the left or right edge of the sky box when it runs out,
 * and returns instances to the pool once they are well outside. The objects only move themselves,
 * so their removal depends on the spawner.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>A flock of birds or bats, for example, that crosses the sky from edge to edge.</summary>
public sealed class SkyObject : Component
{
    public enum SpawnEdge { Left = 0, Right = 1, Both = 2 }

    public float radius = 20;
    public SpawnEdge spawnEdge = SpawnEdge.Both;
    public FloatRange spawnDelay = new(5, 30);
    /// <summary>
    /// Share of the sky's height, from 0 at the bottom to 1 at the top. A ratio of 0.75 starts half
    /// of FarHalfHeight above the centre.
    /// </summary>
    public FloatRange verticalRatio = new(0.5f, 0.9f);
    public FloatRange depth = new(500, 800);
    public FloatRange speed = new(20, 30);
    public FloatRange verticalSpeed = new(-10, 10);

    float m_speed, m_verticalSpeed;

    protected override void OnEnabled()
    {
        m_speed = speed.GetRandomValue();
        m_verticalSpeed = verticalSpeed.GetRandomValue();
    }

    protected override void OnFrame() => Object.Position += (Object.Right * m_speed + Object.Up * m_verticalSpeed) * Time.Delta;
}

public sealed class SkyObjectSpawner : Component
{
    public sealed class SpawnInfo
    {
        public SkyObject prefab = null!;
        public List<SkyObject> instances = [];
        public float spawnDelay;
    }

    public List<SkyObject> prefabs = [];
    public float cullDistance = 100;

    readonly List<SpawnInfo> m_spawnInfos = [];

    protected override void OnEnabled()
    {
        foreach (var prefab in prefabs) m_spawnInfos.Add(new SpawnInfo { prefab = prefab, spawnDelay = prefab.spawnDelay.GetRandomValue() });
    }

    protected override void OnDisabled()
    {
        foreach (var info in m_spawnInfos)
            foreach (var instance in info.instances)
                if (instance.OrNull() is { } alive) Pool.Despawn(alive);
        // OnEnabled adds an entry for each prefab again, so old ones must not remain.
        m_spawnInfos.Clear();
    }

    protected override void OnFrame()
    {
        if (SkyBox.Instance is not { } sky) return;
        var centre = sky.Object.Position;
        foreach (var info in m_spawnInfos)
        {
            info.spawnDelay -= Time.Delta;
            if (info.spawnDelay <= 0) Spawn(info, sky);
        }
        foreach (var info in m_spawnInfos)
        {
            for (var i = info.instances.Count - 1; i >= 0; i--)
            {
                var instance = info.instances[i];
                // An instance that is already gone only loses its entry here.
                if (instance != null)
                {
                    var x = instance.Object.Position.X;
                    // Checks both sides, whichever way the object flies. With the centre at 0, a
                    // left width of 300, a radius of 20 and a cullDistance of 100, it goes once x
                    // is below -420.
                    if (x + instance.radius >= centre.X - sky.FarLeftWidth - cullDistance && x - instance.radius <= centre.X + sky.FarRightWidth + cullDistance)
                        continue;
                    Pool.Despawn(instance);
                }
                info.instances.RemoveAt(i);
            }
        }
    }

    static void Spawn(SpawnInfo info, SkyBox sky)
    {
        var prefab = info.prefab;
        var fromLeft = prefab.spawnEdge == SkyObject.SpawnEdge.Left || (prefab.spawnEdge == SkyObject.SpawnEdge.Both && Rng.Range(0, 2) == 0);
        var centre = sky.Object.Position;
        var y = centre.Y + sky.FarHalfHeight * (2 * prefab.verticalRatio.GetRandomValue() - 1);
        var position = new Vector3(fromLeft ? centre.X - sky.FarLeftWidth : centre.X + sky.FarRightWidth, y, prefab.depth.GetRandomValue());
        // The half turn makes the object's right axis point left, so a positive speed carries it
        // inwards from either edge.
        var rotation = fromLeft ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);
        if (Pool.Spawn(prefab, position, rotation) is { } instance) info.instances.Add(instance);
        // Set even if the pool gave nothing, so a failed spawn waits for a new delay too.
        info.spawnDelay = prefab.spawnDelay.GetRandomValue();
    }
}
