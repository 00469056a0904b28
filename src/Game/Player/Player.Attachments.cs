using System.Numerics;

namespace Vornhale.Game;

// What rides along with the player: passengers, animals and things. They can take hits for him, one by one.
public partial class Player
{
    public sealed class AttachmentSettings
    {
        public AttachmentSeat[] seats = [];
        public AttachNode[] nodes = [];
        public float kickAngleOnDetach = 30;
        public float reattachDelay = 1;
        public bool rotateTowardsVelocityOnDetach = true;
        public bool preventNewAttachments;
        public bool useAttachmentsAsShields = true;
    }

    // Reused by every call of CollectAttachments, so callers must not keep it.
    static readonly List<AttachNode> s_foundNodes = [];

    // Passengers and followers that are being handed over to the next body. That body may itself hand over to a third before it has taken them, so each body
    // has its own lists.
    readonly List<Attachment> m_popped = new(8);
    readonly List<Follower> m_poppedFollowers = new(8);

    /// <summary>
    /// Collects the nodes on which something sits: first those of the seats, then the plain ones, then those of the team, from front to back.
    /// </summary>
    List<AttachNode> CollectAttachments()
    {
        s_foundNodes.Clear();
        AddFilled(attachmentSettings.seats);
        foreach (var node in attachmentSettings.nodes)
            if (node.Attached is not null) s_foundNodes.Add(node);
        foreach (var follower in m_followers) AddFilled(follower.seats);
        return s_foundNodes;

        static void AddFilled(AttachmentSeat[] seats)
        {
            foreach (var seat in seats)
                foreach (var node in seat.nodes)
                    if (node.Attached is not null) s_foundNodes.Add(node);
        }
    }

    public void ForEachAttachment(Action<AttachNode> action)
    {
        // Copied, as the action may seat other passengers.
        foreach (var node in CollectAttachments().ToArray()) action(node);
    }

    public int GetAttachmentCount() => CollectAttachments().Count;

    public int GetAttachmentCount(string attachmentCategory)
    {
        var count = 0;
        foreach (var node in CollectAttachments())
            if (node.Prefab!.attachmentCategory == attachmentCategory) count++;
        return count;
    }

    public bool HasAttachment(string attachmentCategory) => GetAttachmentCount(attachmentCategory) > 0;

    /// <summary>Searches the seats, then the plain nodes, then the team, each from last to first. The predicate is asked about empty nodes, too.</summary>
    public AttachNode? FindLastAttachNode(Func<AttachNode, bool> predicate)
    {
        if (FindLastAttachNode(attachmentSettings.seats, predicate) is { } seated) return seated;
        for (var i = attachmentSettings.nodes.Length - 1; i >= 0; i--)
            if (predicate(attachmentSettings.nodes[i])) return attachmentSettings.nodes[i];
        for (var i = m_followers.Count - 1; i >= 0; i--)
            if (FindLastAttachNode(m_followers[i].seats, predicate) is { } onFollower) return onFollower;
        return null;
    }

    static AttachNode? FindLastAttachNode(AttachmentSeat[] seats, Func<AttachNode, bool> predicate)
    {
        for (var i = seats.Length - 1; i >= 0; i--)
            foreach (var node in seats[i].nodes)
                if (predicate(node)) return node;
        return null;
    }

    /// <summary>Finds a seat for a passenger: the node that he takes and, if the seat is occupied, the node of the passenger who has to make way.</summary>
    static bool FindFreeSeat(Attachment template, AttachmentSeat[] seats, AttachmentSeat? ignoreSeat, bool isAboard, bool mustBeat,
        out AttachmentSeat? foundSeat, out AttachNode? free, out AttachNode? occupied)
    {
        foundSeat = null;
        free = occupied = null;
        foreach (var seat in seats)
        {
            if (ReferenceEquals(seat, ignoreSeat) || (seat.isForThoseAboard && !isAboard)) continue;
            free = occupied = null;
            foreach (var node in seat.nodes)
            {
                if (node.CanAttach(template)) free = node;
                if (node.Prefab is not null) occupied = node;
            }
            if (free is null) continue;
            foundSeat = seat;
            if (occupied is null) return true;
            var held = occupied.Prefab!.priority;
            if (mustBeat ? template.priority > held : template.priority >= held) return true;
        }
        free = occupied = null;
        return false;
    }

    public bool TryAttach(Attachment template, bool force, bool sendEvent, AttachmentSeat? ignoreSeat = null) =>
        TryAttach(template, force, sendEvent, ignoreSeat, false);

    /// <param name="isDisplaced">
    /// Whether this passenger has himself been pushed out of a seat. He may then push out only passengers of lower priority, as two equals would push each
    /// other out for ever.
    /// </param>
    bool TryAttach(Attachment template, bool force, bool sendEvent, AttachmentSeat? ignoreSeat, bool isDisplaced)
    {
        if (!force && (m_mounting || m_attachTimer > 0 || (sendEvent && attachmentSettings.preventNewAttachments))) return false;

        var hasSeat = FindFreeSeat(template, attachmentSettings.seats, ignoreSeat, force, isDisplaced, out var seat, out var target, out var displacedFrom);
        for (var i = 0; i < m_followers.Count && !hasSeat; i++)
            hasSeat = FindFreeSeat(template, m_followers[i].seats, ignoreSeat, force, isDisplaced, out seat, out target, out displacedFrom);
        if (!hasSeat)
        {
            foreach (var node in attachmentSettings.nodes)
                if (node.CanAttach(template)) { target = displacedFrom = node; break; }
            if (target is null) return false;
        }

        var displaced = displacedFrom?.Detach();
        target!.Attach(template, this);
        if (sendEvent)
        {
            target.Attached?.SendVOEvent(VOEvent.Attach, null);
            SendVOEvent(VOEvent.AddAttachment);
            AttachmentAdded?.Invoke(this, template);
        }
        if (displaced is not null && !TryAttach(displaced, true, false, seat, true))
        {
            displaced.SpawnDetachedPrefab(target.Object, true);
            AttachmentRemoved?.Invoke(this, displaced);
        }
        return true;
    }

    /// <summary>Takes all passengers off silently, to seat them on the next body.</summary>
    public List<Attachment> PopAttachments()
    {
        var nodes = CollectAttachments();
        m_popped.Clear();
        for (var i = 0; i < nodes.Count; i++)
            if (nodes[i].Detach() is { } template) m_popped.Add(template);
        return m_popped;
    }

    public void PushAttachments(List<Attachment> templates)
    {
        for (var i = 0; i < templates.Count; i++)
            if (!TryAttach(templates[i], true, false)) templates[i].SpawnDetachedPrefab(Object, false);
    }

    /// <summary>Lets the last passenger who can fall off take the hit. Returns false if there is none.</summary>
    public bool DetachLastAttachment(DamageFlags flags)
    {
        if (FindLastAttachNode(static node => node.Attached is not null && node.Prefab is { detachedPrefab: not null, isPlayer: false }) is not { } node)
            return false;
        var attachment = node.Attached!;
        attachment.SendVOEvent(VOEvent.Detach, VO);
        attachment.SpawnDetachedPrefab(node.Object, true);
        var template = node.Detach()!;
        m_attachTimer = m_invulnerabilityTimer = attachmentSettings.reattachDelay;
        if (Actor is { } actor)
        {
            // A jump without force, so that the body counts as in the air.
            actor.ApplyJumpImpulse(Vector2.Zero);
            var velocity = actor.Velocity;
            if ((flags & DamageFlags.CeilingHazard) == 0)
                actor.Velocity = velocity = Vector2.Transform(velocity, Matrix3x2.CreateRotation(attachmentSettings.kickAngleOnDetach * MathF.PI / 180));
            if (attachmentSettings.rotateTowardsVelocityOnDetach) actor.Rotation = GeometryUtils.RotationFromRight(velocity);
        }
        AttachmentRemoved?.Invoke(this, template);
        return true;
    }

    /// <summary>Makes all passengers fall off, and removes the team.</summary>
    public void DetachAll()
    {
        if (GetAttachmentCount() > 0)
        {
            foreach (var node in CollectAttachments().ToArray())
            {
                if (node.Detach() is not { } template) continue;
                template.SpawnDetachedPrefab(node.Object, false);
                AttachmentRemoved?.Invoke(this, template);
            }
        }
        foreach (var follower in m_followers)
            if (follower.OrNull() is { } alive) Pool.Despawn(alive);
        m_followers.Clear();
    }
}
