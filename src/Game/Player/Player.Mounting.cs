using System.Numerics;

namespace Vornhale.Game;

// Getting onto animals and vehicles.
public partial class Player
{
    public virtual bool CanMount(InteractionTrigger trigger, bool forceInstantRemount)
    {
        var isInstant = trigger.mountConfig.instantMount;
        if (IsDisabling || m_mounting || IgnitionLevel == FlamePowerup.Level.SuperBlue) return false;
        if (!isInstant && !forceInstantRemount && m_mountTimer > 0) return false;
        if (!trigger.IsMountable(this) || !mountSettings.allowedCategories.Contains(trigger.category)) return false;
        if (m_currentTrick is null || (isInstant && Array.IndexOf(m_currentTrick.ignoreInstantMountCategories, trigger.category) < 0)) return true;

        // The trick carries the body past the mount.
        BypassedMount?.Invoke(this, trigger);
        return false;
    }

    public virtual bool CanMount(PlayerSkierMountTrigger trigger, bool forceInstantRemount)
    {
        if (IsDisabling || m_mounting || (!trigger.instantMount && !forceInstantRemount && m_mountTimer > 0)) return false;
        return trigger.IsMountable(this) && mountSettings.allowedCategories.Contains(trigger.mountCategory);
    }

    public Player? TryMount(InteractionTrigger trigger, bool sendEvents)
    {
        if (!CanMount(trigger, false)) return null;
        m_mounting = true;
        return trigger.Mount(this, sendEvents, false);
    }

    public Player? TryMount(PlayerSkierMountTrigger trigger, bool sendEvents)
    {
        if (!CanMount(trigger, false)) return null;
        m_mounting = true;
        return trigger.Mount(this, sendEvents);
    }

    /// <summary>
    /// Lets a rider who is leaving his mount land on something that it carries: the one with the highest priority or, if several share it, the last of them.
    /// </summary>
    public Player? TryMount(List<Attachment> attachments, bool sendEvents)
    {
        Attachment? best = null;
        foreach (var attachment in attachments)
            if (attachment.interactionTrigger is { } candidate && (best is null || attachment.priority >= best.priority) && CanMount(candidate, true))
                best = attachment;
        if (best is null) return this;
        m_mounting = true;
        attachments.Remove(best);
        return best.interactionTrigger!.Mount(this, sendEvents, true);
    }

    public Player? ForceMount(InteractionTrigger trigger, bool sendEvents)
    {
        var body = Dismount(false, false, false);
        if (!body.CanMount(trigger, true)) return null;
        m_mounting = true;
        return trigger.Mount(body, sendEvents, false);
    }

    public Player? ForceMount(PlayerSkierMountTrigger trigger, bool sendEvents)
    {
        var body = Dismount(false, false, false);
        if (!body.CanMount(trigger, true)) return null;
        m_mounting = true;
        return trigger.Mount(body, sendEvents);
    }

    /// <summary>Turns the player into the given body. A velocity override is relative to that body's rotation.</summary>
    public Player Mount(Player template, Vector3 position, Quaternion rotation, bool startIgnited, Vector2 velocityOverride, Actor? sourceActor,
        bool sendEvents)
    {
        OnPreMount();
        if (sendEvents) PreMounted?.Invoke(this);
        var oldLookAtPos = LookAtPos;
        var velocity = Actor?.Velocity ?? Vector2.Zero;
        if (velocityOverride != Vector2.Zero)
        {
            var turned = Vector3.Transform(new Vector3(velocityOverride, 0), rotation);
            velocity = new Vector2(turned.X, turned.Y);
        }
        var ignition = IgnitionLevel;
        if (ignition == FlamePowerup.Level.None && startIgnited) ignition = FlamePowerup.Level.Yellow;

        var attachments = PopAttachments();
        DropAllFollowers();
        var body = PlayerManager.ReplacePlayer(this, template, position with { Z = 0 }, rotation, velocity, ignition);
        body.PushAttachments(attachments);
        var mounted = OnMount(body);
        if (sendEvents) Mounted?.Invoke(this, mounted, sourceActor, false);
        mounted.Actor?.ForceInitialFixedUpdate();
        HandOverCamera(mounted, oldLookAtPos);
        return mounted;
    }

    /// <summary>Puts him onto a mount at once and on the spot, as if it had been in his pocket. Returns null if there is no mount of that name.</summary>
    /// <param name="referenceName">Name of the asset, without "Players/".</param>
    /// <param name="minSpeed">Minimum speed in the direction of the new body's nose; a faster rider keeps his velocity.</param>
    /// <param name="minPitch">Minimum pitch in degrees; <paramref name="maxPitch"/> is the maximum. Nobody should start on his head.</param>
    public Player? MountFromPocket(string referenceName, float minSpeed, float minPitch, float maxPitch, bool startIgnited)
    {
        if (AssetManager.LoadAsset<PlayerReference>("Players/" + referenceName) is not { } reference) return null;
        Player? mounted = null;
        if (reference.playerPrefab is { } template)
        {
            var angle = Math.Clamp(GeometryUtils.NormaliseAngle180(Object.EulerAngles.Z), minPitch, maxPitch);
            var speed = Vector2.Dot(GeometryUtils.DirFromAngle(angle), Actor?.Velocity ?? Vector2.Zero);
            var start = speed < minSpeed ? new Vector2(minSpeed, 0) : Vector2.Zero;
            mounted = Mount(template, Object.Position, Rotations.AboutZ(angle), startIgnited, start, null, true);
        }
        AssetManager.UnloadAsset(reference);
        return mounted;
    }

    /// <summary>Lets the view glide over to where this body is, instead of jumping there.</summary>
    internal static void HandOverCamera(Player body, Vector3 oldLookAtPos) => LookAtPosJumped?.Invoke(body.LookAtPos - oldLookAtPos);

    /// <summary>
    /// Gets him out of trouble with a kick, and turns him the way he is kicked. The speeds are along the axes of the old body. His passengers come along.
    /// </summary>
    protected Player LeapOut(Player template, Vector3 offset, float forwardSpeed, float upSpeed, FlamePowerup.Level ignition)
    {
        var oldLookAtPos = LookAtPos;
        var kick = new Vector2(Object.Right.X, Object.Right.Y) * forwardSpeed + new Vector2(Object.Up.X, Object.Up.Y) * upSpeed;
        var rotation = GeometryUtils.QuaternionFromUp(GeometryUtils.Normalised(new Vector2(-kick.Y, kick.X)));
        var attachments = PopAttachments();
        var body = PlayerManager.ReplacePlayer(this, template, Object.Position + offset, rotation, kick + (Actor?.Velocity ?? Vector2.Zero), ignition);
        body.PushAttachments(attachments);
        HandOverCamera(body, oldLookAtPos);
        return body;
    }

    public virtual Player Dismount(bool allowTransferToAttachments, bool transferIgnition, bool applyKick) => this;

    protected virtual void OnPreMount() { }

    protected virtual Player OnMount(Player body) => body;

    public virtual void OnDespawnAsLeader() { }
}
