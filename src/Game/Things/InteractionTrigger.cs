/*
 * Turns a player's touch into one outcome, tried in a fixed order: mount, attach, follow, tumble,
 * or else pass. OnTriggerEnter hands the player to HandlePlayerTrigger, which stops at the first
 * outcome that succeeds. Mount can also be called with a passenger's template in place of a
 * creature on the course. Disable is the shared way to take the creature away, while KnockOver
 * swaps it for its fallen form. OnStarted has to run before Disable can rely on the creature's
 * actor and the collider list.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// Something that the player can touch, usually a creature: he mounts it, it climbs up behind him, it joins his team as the leader, he knocks it over, or he
/// rides past.
/// </summary>
public sealed class InteractionTrigger : Component
{
    public sealed class PrefabOverride
    {
        public List<Player> sources = [];
        public Player? prefab;
    }

    public sealed class MountConfig
    {
        /// <summary>
        /// While this is null, a touch does not lead to a mount, even if prefabOverrides has
        /// entries.
        /// </summary>
        public Player? prefab;

        /// <summary>Different mounts for riders who arrive in certain bodies.</summary>
        public List<PrefabOverride> prefabOverrides = [];
        public SceneObject? effect;
        /// <summary>
        /// A zero direction means no override, and the rotation is then chosen by
        /// usePlayerRotation.
        /// </summary>
        public Vector3 spawnDirectionOverride, velocityOverride;
        /// <summary>
        /// False takes the trigger's own place or rotation instead. Both are ignored for a
        /// passenger's template, which uses the rider's.
        /// </summary>
        public bool usePlayerPosition = true, usePlayerRotation = true;
        public bool startIgnited;
        public bool instantMount;
        public List<Attachment> randomAttachments = [];
        public int numInitialRandomAttachments;
    }

    public sealed class FollowConfig
    {
        public List<Player> leaderPrefabs = [];

        /// <summary>Has no effect: a leader makes his own sounds.</summary>
        public Sound? followSound;
    }

    public sealed class AttachConfig
    {
        public Attachment? prefab;
        public SceneObject? effect;
    }

    public sealed class TumbleConfig
    {
        /// <summary>
        /// Takes the creature's place when it falls. If null, nothing is despawned and the
        /// trigger's own object gets the kick.
        /// </summary>
        public SceneObject? prefab;

        /// <summary>Kinds of player that knock the creature over.</summary>
        public List<string> categories = [];
        public Vector3 kickVelocity;
        public SceneObject? effect;
        public ModelMesh.ModelEvent modelEvent = new() { name = "detach" };
    }

    public sealed class PassConfig
    {
        public SceneObject? effect;
        public bool disableOnPass;
    }

    public float radius = 1;
    public string category = "unknown";

    /// <summary>For this many seconds after being enabled, the creature does not react.</summary>
    public float initialDelay = 1;
    public MountConfig mountConfig = new();
    public FollowConfig followConfig = new();
    public AttachConfig attachConfig = new();
    public TumbleConfig tumbleConfig = new();
    public PassConfig passConfig = new();
    public bool disableOnTrigger;
    public SceneObject? owner;
    public AvalancheDestroyable? destroyableOwner;
    public bool isFollower;

    public static event Action<InteractionTrigger, Player>? Tumbled, Passed;
    /// <summary>
    /// Raised only for a follower that is passed and then taken off the course, so
    /// passConfig.disableOnPass must be set as well.
    /// </summary>
    public static event Action? OnPass;

    readonly List<Collider> m_colliders = [];
    Actor? m_actor;
    float m_startTime;

    public Actor? Actor => m_actor;

    protected override void OnCreated()
    {
        // A collider already on the object is kept as it is, and radius then has no effect.
        if (Object.Get<Collider>() is not null) return;
        var circle = Object.Add<CircleCollider>();
        circle.isTrigger = true;
        circle.radius = radius;
        circle.Rebuild();
    }

    protected override void OnStarted()
    {
        // The actor is looked up on the parent, not on this object. It stays null if there is
        // none, and Creature then falls back to this object.
        m_actor = Object.Parent?.Get<Actor>();
        if (disableOnTrigger) Object.GetAll(m_colliders);
    }

    protected override void OnEnabled()
    {
        // Restarts the delay on each enabling, so a creature that comes back from the pool also
        // waits before it reacts.
        m_startTime = Time.Now;
        // Undoes what Disable switched off, so that the creature can be met again. The list is
        // empty until OnStarted has filled it.
        if (disableOnTrigger) SceneObjectUtils.SetCollidersAndChildren(Object, m_colliders, true);
    }

    /// <summary>
    /// Enabled at 5 s with a delay of 1, the trigger reacts from 6 s on. An earlier touch is
    /// dropped, not kept for later.
    /// </summary>
    bool IsAwake => Time.Now - m_startTime >= initialDelay;

    public bool IsMountable(Player current) => Enabled && IsAwake;

    public bool CausesTumble(Player player) => tumbleConfig.categories.Contains(player.Category);

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (other.Object.Get<Player>() is { } player) HandlePlayerTrigger(player);
    }

    public void HandlePlayerTrigger(Player player)
    {
        // A rider whom the threat has caught no longer meets anybody.
        if (!IsAwake || player is Player_Dead) return;
        if (mountConfig.prefab is not null && player.TryMount(this, true) is not null)
        {
            SpawnEffect(mountConfig.effect);
            // No Disable here, because Mount calls it for the creature that was mounted.
            return;
        }
        // A disabled trigger gets no further than the attempt to mount.
        if (!Enabled) return;
        if (attachConfig.prefab is { } attachment && player.TryAttach(attachment, false, true))
        {
            SpawnEffect(attachConfig.effect);
            Disable(player);
        }
        else if (player.TryFollow(this, Object) is not null)
        {
            Disable(player);
        }
        else if (CausesTumble(player))
        {
            KnockOver(player);
        }
        else
        {
            // Raised before Disable, so listeners still find the creature in place.
            Passed?.Invoke(this, player);
            SpawnEffect(passConfig.effect);
            if (!passConfig.disableOnPass) return;
            if (isFollower) OnPass?.Invoke();
            Disable(player);
        }
    }

    void SpawnEffect(SceneObject? effect)
    {
        if (effect is not null) Pool.Spawn(effect, Object.Position, Object.Rotation);
    }

    SceneObject Creature => m_actor.OrNull()?.Object ?? Object;

    void KnockOver(Player player)
    {
        // Read before the despawn, as both the fallen body and the effect need the place where the
        // creature stood.
        var position = Object.Position;
        var rotation = Object.Rotation;
        var fallen = Object;
        if (tumbleConfig.prefab is not null)
        {
            fallen = Pool.Spawn(tumbleConfig.prefab, position, rotation);
            Pool.Despawn(Creature);
        }
        if (fallen?.Get<Actor>() is { } actor)
        {
            actor.Velocity = new Vector2(tumbleConfig.kickVelocity.X, tumbleConfig.kickVelocity.Y);
            actor.SendVOEvent(VOEvent.KnockOver);
            actor.model?.SendEvents([tumbleConfig.modelEvent]);
        }
        if (tumbleConfig.effect is not null) Pool.Spawn(tumbleConfig.effect, position, rotation);
        // With a tumble prefab, the creature has already gone back to the pool when listeners are
        // called.
        Tumbled?.Invoke(this, player);
    }

    /// <param name="interactionIsPrefab">Whether the trigger belongs to a passenger's template, which has no position on the course.</param>
    public Player? Mount(Player current, bool sendEvents, bool interactionIsPrefab)
    {
        if (FindTemplate(current) is not { } template) return null;
        var direction = mountConfig.spawnDirectionOverride;
        Quaternion rotation;
        // The up vector is the direction turned a quarter to the left: (1, 0) gives (0, 1), so a
        // body sent to the right stands upright.
        if (direction != Vector3.Zero) rotation = GeometryUtils.QuaternionFromUp(GeometryUtils.Normalised(new Vector2(-direction.Y, direction.X)));
        else rotation = mountConfig.usePlayerRotation || interactionIsPrefab ? current.Object.Rotation : Object.Rotation;
        var position = mountConfig.usePlayerPosition || interactionIsPrefab ? current.Object.Position : Object.Position;
        var velocity = new Vector2(mountConfig.velocityOverride.X, mountConfig.velocityOverride.Y);

        var body = current.Mount(template, position, rotation, mountConfig.startIgnited, velocity, interactionIsPrefab ? null : m_actor, sendEvents);
        body.SendVOEvent(VOEvent.Mount);
        // A template is not on the course, so there is nothing to take off it.
        if (!interactionIsPrefab) Disable(current);
        SeatRandomAttachments(body, mountConfig.randomAttachments, mountConfig.numInitialRandomAttachments, sendEvents);
        return body;
    }

    internal static void SeatRandomAttachments(Player body, IReadOnlyList<Attachment> attachments, int count, bool sendEvents)
    {
        // Pieces are drawn independently, so one can come up twice. The count is a number of
        // attempts: a piece that the body refuses is not replaced. An empty list ends the loop
        // before an index is drawn.
        for (var i = 0; i < count && attachments.Count > 0; i++) body.TryAttach(attachments[Rng.Range(0, attachments.Count)], false, sendEvents);
    }

    Player? FindTemplate(Player current)
    {
        // Riders are matched by name, and the first match wins. A matching entry with a null
        // prefab makes Mount return null instead of falling back to the default.
        foreach (var entry in mountConfig.prefabOverrides)
            foreach (var source in entry.sources)
                if (source.Name == current.Name) return entry.prefab;
        return mountConfig.prefab;
    }

    /// <summary>Takes the creature off the course, as it can be used only once.</summary>
    public void Disable(Player player)
    {
        // Only the first case that applies is carried out: switching the colliders off leaves the
        // creature in view, and a destroyable owner is destroyed rather than despawned.
        if (disableOnTrigger) SceneObjectUtils.SetCollidersAndChildren(Object, m_colliders, false);
        else if (destroyableOwner is not null) destroyableOwner.Destroy(player);
        else Pool.Despawn(owner ?? Creature);
    }
}
