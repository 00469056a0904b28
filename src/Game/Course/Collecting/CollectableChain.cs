using System.Numerics;

namespace Vornhale.Game;

/// <summary>A group of collectables, usually with a reward for taking all of them.</summary>
public abstract class CollectableChain : Component
{
    public sealed class ChainSettings
    {
        public FlamePowerup.Level chainIgnitionLevel = FlamePowerup.Level.Yellow;
        public SceneObject? chainEffect;
    }

    public sealed class SpawnSettings
    {
        /// <summary>Has no effect.</summary>
        public int maxCount;

        public float minSeparation, maxSeparation;
        public float collectSeparationMultiplier = 1;
        public float maxInitialHeightAboveGround, minHeightAboveGround;
        public float minDistanceToCeiling;
        public float minDistanceAfterLaunch, maxDistanceAfterLaunch;
        public float minClearDistanceAfterSpawn;

        /// <summary>Whether the collectables of a line are turned to follow its path.</summary>
        public bool matchSpawnDirection;
    }

    public Collectable? collectablePrefab;
    public string chainCategory = "";

    /// <summary>How far the chain hangs above the path that <see cref="CollectableManager"/> has found for it.</summary>
    public float height;

    /// <summary>
    /// Distance between collectables along the path. For a ring, how far it reaches to both sides of the course, towards the viewer and away.
    /// </summary>
    public float radius;
    public ChainSettings chainSettings = new();
    public SpawnSettings spawnSettings = new();

    /// <summary>
    /// Raised when the rider has taken a whole chain that ignites him: with the rider, the category of the last collectable, and the chain's category.
    /// </summary>
    public static event Action<Player, string, string>? ChainCollected;

    readonly List<Collectable> m_collectables = [];
    bool m_hasDespawnedAnyCollectables, m_isDespawningAll;
    Vector3 m_lastSpawnedPosition;

    public abstract int NodeCount { get; }

    public abstract int ChainCount { get; }

    public bool HasCollectables => m_collectables.Count > 0;

    public Vector3 LastSpawnedPosition => m_lastSpawnedPosition;

    protected IReadOnlyList<Collectable> Collectables => m_collectables;

    public abstract void SpawnChain(CollectableManager.PositionNode[] nodes);

    /// <summary>Whether the whole chain can be reached on this path.</summary>
    public virtual bool Suits(CollectableManager.PositionNode[] nodes) => true;

    protected override void OnCreated() => m_collectables.EnsureCapacity(ChainCount);

    protected override void OnEnabled()
    {
        m_hasDespawnedAnyCollectables = false;
        m_isDespawningAll = false;
    }

    /// <param name="other">Template to use instead of <see cref="collectablePrefab"/>.</param>
    public Collectable? Spawn(Vector3 position, Quaternion rotation, Collectable? other = null)
    {
        m_lastSpawnedPosition = position;
        if ((other ?? collectablePrefab) is not { } prefab || Pool.Spawn(prefab, position, rotation) is not { } collectable) return null;
        collectable.Object.SetParent(Object);
        collectable.Chain = this;
        m_collectables.Add(collectable);
        return collectable;
    }

    internal void MoveLastSpawnedPosition(Vector3 offset) => m_lastSpawnedPosition += offset;

    public void OnPlayerCollect(Player player, Collectable collectable)
    {
        m_collectables.Remove(collectable);
        if (m_collectables.Count > 0 || m_hasDespawnedAnyCollectables) return;
        if (spawnSettings.collectSeparationMultiplier > 1) CollectableManager.Instance?.MultiplySeparation(this, spawnSettings.collectSeparationMultiplier);
        if (chainSettings.chainIgnitionLevel == FlamePowerup.Level.None) return;
        player.Ignite(chainSettings.chainIgnitionLevel);
        if (chainSettings.chainEffect is { } effect) Pool.Spawn(effect, collectable.Object.Position, collectable.Object.Rotation);
        ChainCollected?.Invoke(player, collectable.category, chainCategory);
    }

    public void OnCollectableDespawn(Collectable collectable)
    {
        if (!m_isDespawningAll && m_collectables.Remove(collectable)) m_hasDespawnedAnyCollectables = true;
    }

    /// <summary>Makes the whole chain vanish in a flash. None of it counts as taken, not even what was on its way to the player.</summary>
    public void MakeOff()
    {
        m_isDespawningAll = true;
        foreach (var collectable in m_collectables)
        {
            if (collectable == null) continue;
            if (collectable.collectEffect is { } flash) Pool.Spawn(flash, collectable.Object.Position, collectable.Object.Rotation);
            Pool.Despawn(collectable);
        }
        m_collectables.Clear();
    }

    /// <summary>Lets the rider have what is still on its way to him, and returns the rest to the pool.</summary>
    public void DespawnAll()
    {
        m_isDespawningAll = true;
        var player = Player.Instance;

        // Backwards, as taking a collectable shortens the list.
        for (var i = m_collectables.Count - 1; i >= 0; i--)
        {
            var collectable = m_collectables[i];
            if (collectable == null) continue;
            if (collectable.IsAttractedToPlayer && player is not null) collectable.Collect(player);
            else Pool.Despawn(collectable);
        }
        m_collectables.Clear();
        m_hasDespawnedAnyCollectables = true;
    }
}

public sealed class CollectableChain_Line : CollectableChain
{
    /// <summary>Minimum height above the snow for collectables along a jump.</summary>
    const float LowestAboveGround = 1;

    public int lineCount;

    /// <summary>Template for the last collectable of the row, if it differs from the others.</summary>
    public Collectable? lastPrefab;

    /// <summary>
    /// Index of the last collectable that follows the path. Those after it hang where a rider would fly if he jumped there. By default, all follow the path.
    /// </summary>
    public int takeOff = int.MaxValue;

    /// <summary>Shape of the jump at <see cref="takeOff"/>: how steeply it leaves the ground, and how soon it bends down.</summary>
    public float jumpRise, jumpFall;

    public override int NodeCount => lineCount;

    public override int ChainCount => lineCount;

    public override void SpawnChain(CollectableManager.PositionNode[] nodes)
    {
        for (var i = 0; i < lineCount; i++)
        {
            var normal = new Vector2(nodes[i].normal.X, nodes[i].normal.Y);
            Spawn(PlaceOf(i, nodes, out _), spawnSettings.matchSpawnDirection ? GeometryUtils.QuaternionFromUp(normal)
                : Quaternion.Identity, i == lineCount - 1 ? lastPrefab : null);
        }
    }

    /// <summary>Returns false if the jump ends just short of an edge: the rider flies over that edge, and what comes after it would be out of reach.</summary>
    public override bool Suits(CollectableManager.PositionNode[] nodes)
    {
        var (last, hasLanded) = (Vector3.Zero, false);
        for (var i = 0; i < lineCount; i++)
        {
            var place = PlaceOf(i, nodes, out var isLanding);
            if (hasLanded && last.Y - place.Y > 0.8f * (place.X - last.X)) return false;
            (last, hasLanded) = (place, hasLanded || isLanding);
        }
        return true;
    }

    /// <param name="isLanding">Whether the position is so close to the snow that the jump ends there.</param>
    Vector3 PlaceOf(int index, CollectableManager.PositionNode[] nodes, out bool isLanding)
    {
        isLanding = false;
        if (index <= takeOff) return nodes[index].position;
        var place = FollowJump(nodes[takeOff], (index - takeOff) * radius);
        if (PhysicsManager.Instance?.GetDynamicHeight(place.X, LayerMask.Of(Layers.Terrain), out var ground) != true) return place;
        isLanding = place.Y < ground + 2.5f * LowestAboveGround;
        return place with { Y = MathF.Max(place.Y, ground + LowestAboveGround) };
    }

    Vector3 FollowJump(CollectableManager.PositionNode from, float way)
    {
        var along = new Vector3(from.normal.Y, -from.normal.X, 0);
        return from.position + (along + from.normal * jumpRise) * way - new Vector3(0, jumpFall * way * way, 0);
    }
}

/// <summary>An upright hoop. A rider who flies through it draws in all its collectables.</summary>
public sealed class CollectableChain_Ring : CollectableChain
{
    public int ringRadius, ringDivisions;

    bool m_hasTriggered;

    public override int NodeCount => 1;

    public override int ChainCount => ringDivisions;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_hasTriggered = false;
    }

    public override void SpawnChain(CollectableManager.PositionNode[] nodes)
    {
        for (var i = 0; i < ringDivisions; i++)
        {
            // The ring's opening is turned partly towards the viewer. Seen straight from the side, the ring would look like two rows in the same place.
            var (sin, cos) = MathF.SinCos(MathF.Tau / ringDivisions * i);
            var (up, along) = (nodes[0].normal, new Vector3(nodes[0].normal.Y, -nodes[0].normal.X, 0));
            var position = nodes[0].position + up * (sin * ringRadius) + along * (cos * ringRadius / 2) + new Vector3(0, 0, cos * radius);
            if (Spawn(position, Quaternion.Identity) is { } collectable) collectable.DisallowCollect = true;
        }
    }

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (m_hasTriggered || other.Object.GetAbove<Player>() is null) return;
        m_hasTriggered = true;
        for (var i = 0; i < Collectables.Count; i++) Collectables[i].AttractToPlayer();
    }
}
