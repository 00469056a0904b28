/*
 * Tracks how near the player is and lets subclasses act at the moment he comes into reach. The
 * base class measures the distance at each fixed step and calls OnPlayerTrigger on the change from
 * outside to inside. The mount trigger answers by asking the player to mount it, and its Mount
 * method turns the rider's body into the prefab's and then disposes of the object on the course.
 * PlayerFollower is independent of both and copies the player's pose in each frame.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Fires once each time the player comes close.</summary>
public abstract class PlayerTrigger : Component
{
    const float PlayerRadius = 1;

    public float radius = 1;

    bool m_playerInsideTrigger;

    protected abstract void OnPlayerTrigger(Player player);

    /// <summary>
    /// Forgetting the last state lets a player who is already in reach set the trigger off again
    /// when it is re-enabled.
    /// </summary>
    protected override void OnEnabled() => m_playerInsideTrigger = false;

    protected override void OnFixedStep()
    {
        var player = Player.Instance;
        var isInside = false;
        if (player is not null)
        {
            var way = player.Object.Position - Object.Position;
            // Depth is left out. With a radius of 1 the reach is 2: a distance of 1.9 counts as
            // inside, exactly 2 does not.
            isInside = new Vector2(way.X, way.Y).Length() < radius + PlayerRadius;
        }
        if (isInside && !m_playerInsideTrigger) OnPlayerTrigger(player!);
        m_playerInsideTrigger = isInside;
    }
}

/// <summary>Something that stands on the course and is mounted by riding into it.</summary>
public sealed class PlayerSkierMountTrigger : PlayerTrigger
{
    public AvalancheDestroyable? destroyableOwner;
    public string mountCategory = "unknown";
    public Player? prefab;
    public float initialMountDelay = 1;
    public float spawnRotationOverride;
    public Vector3 velocityOverride;
    public bool usePlayerPosition = true, usePlayerRotation = true;
    public bool startIgnited;
    public bool disableOnMount, destroyOnMount = true;
    public bool instantMount;
    public bool disableOnPass;
    public SceneObject? passEffect;
    public Attachment[] randomAttachments = [];
    public int numInitialRandomAttachments = 1;

    Actor? m_actor;
    float m_startTime;

    protected override void OnStarted() => m_actor = Object.Get<Actor>();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_startTime = Time.Now;
    }

    protected override void OnPlayerTrigger(Player player)
    {
        // A null result counts as riding past. The player has to leave the reach and come back for
        // another attempt, unless the trigger is re-enabled.
        if (player.TryMount(this, true) is not null) return;
        if (passEffect is not null) Pool.Spawn(passEffect, Object.Position, Object.Rotation);
        if (disableOnPass) Object.SetActive(false);
    }

    public bool IsMountable(Player current) => Enabled && Time.Now - m_startTime >= initialMountDelay;

    public Player? Mount(Player current, bool sendEvents)
    {
        if (prefab is null) return null;
        // An override of 0 means that none is set, so the rotation comes from the player or from
        // this object.
        var rotation = spawnRotationOverride != 0 ? Rotations.AboutZ(spawnRotationOverride) : usePlayerRotation ? current.Object.Rotation : Object.Rotation;
        var position = usePlayerPosition ? current.Object.Position : Object.Position;
        var body = current.Mount(prefab, position, rotation, startIgnited, new Vector2(velocityOverride.X, velocityOverride.Y), m_actor, sendEvents);
        // At most one of these happens, and the first that applies wins. By default, without an
        // owner, the object goes back to the pool.
        if (disableOnMount) Object.SetActive(false);
        else if (destroyableOwner is not null) destroyableOwner.Destroy(current);
        else if (destroyOnMount) Pool.Despawn(Object);
        body.SendVOEvent(VOEvent.Mount);
        InteractionTrigger.SeatRandomAttachments(body, randomAttachments, numInitialRandomAttachments, sendEvents);
        return body;
    }
}

/// <summary>Keeps its object where the player is.</summary>
public sealed class PlayerFollower : Component
{
    public bool copyRotation;

    protected override void OnFrame()
    {
        // Without a player, the object stays where it was.
        if (Player.Instance is not { } player) return;
        Object.Position = player.Object.Position;
        if (copyRotation) Object.Rotation = player.Object.Rotation;
    }
}
