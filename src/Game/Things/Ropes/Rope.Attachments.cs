/*
 * Places decorations and creatures along the rope and keeps them in step with it. The Create
 * methods clear the old ones first and then spawn from the pool, and the Update methods pass on
 * the rope's movement and let go of whatever has come off. Both lists hold only what is still
 * attached, so the Remove methods do not despawn anything that has left.
 */
using System.Numerics;

namespace Vornhale.Game;

// What hangs on the rope, and who sits on it. Positions along the rope run from 0 at the left end to 1 at the right one.
public sealed partial class Rope
{
    public sealed class RopeNPCConfig
    {
        public RopeNPC? prefab;
        public IntRange spawnCount = new(1, 1);
    }

    public List<RopeAttachment> attachmentPrefabs = [];

    /// <summary>Pieces per 100 units of rope.</summary>
    public float minAttachmentDensity = 15, maxAttachmentDensity = 25;
    public float attachmentStartEndPadding;
    public bool evenlySpaceAttachments;

    /// <summary>Seconds for which somebody has to be on the rope before the pieces under his feet fall off.</summary>
    public float attachmentTouchMinContactTime = 0.1f;
    public List<RopeNPCConfig> npcConfigs = [];

    readonly List<RopeAttachment> m_attachments = [];
    readonly List<RopeNPC> m_attachedNpcs = [];

    public Vector3 CalculateAttachmentPosition(float xPercent)
    {
        if (m_master is null || m_slavePositionRelative is not { } slave) return Object.Position;
        // The share is counted back from the master's end: with slave.X at -40, a share of 0.25
        // lies 30 to the left of it.
        var share = Math.Clamp(xPercent, 0, 1);
        var end = m_master.Object.Position;
        return new Vector3(end.X + slave.X * (1 - share), end.Y + slave.Y + InterpolateDynamicHeightLocal(share) - thicknessAtCentre * 0.5f, Object.Position.Z);
    }

    public Quaternion CalculateAttachmentRotation(float xPercent, float radius)
    {
        // The lower limit keeps the two sample points apart, even for a tiny radius. At either end
        // of the rope one of them is clamped.
        var share = MathF.Max(0.01f, radius / MathF.Max(TotalWidth, 0.01f));
        Vector3 a = CalculateAttachmentPosition(xPercent - share), b = CalculateAttachmentPosition(xPercent + share);
        // The slope from a to b, turned a quarter to the left, is the up vector; a level rope
        // gives straight up.
        return GeometryUtils.QuaternionFromUp(new Vector2(a.Y - b.Y, b.X - a.X));
    }

    void CreateAttachments()
    {
        RemoveAttachments();
        if (attachmentPrefabs.Count == 0) return;
        var width = TotalWidth;
        // A rope 200 wide with a density of 20 gets 40 pieces. A short rope may get none.
        var count = (int)MathF.Floor(Rng.Range(minAttachmentDensity, maxAttachmentDensity) * width / 100);
        for (var i = 0; i < count; i++)
        {
            // With a width of 100, padding of 5 and four pieces, the places are 0.05, 0.35, 0.65
            // and 0.95. Random places ignore the padding.
            var place = evenlySpaceAttachments ? (attachmentStartEndPadding + i * (width - 2 * attachmentStartEndPadding) / MathF.Max(1, count - 1)) / width
                : Rng.Value;
            if (TransformUtils.Instantiate(attachmentPrefabs[Rng.Range(0, attachmentPrefabs.Count)], Object.Parent, pooled: true) is not { } piece) continue;
            piece.AttachToRope(this, place);
            m_attachments.Add(piece);
        }
    }

    void RemoveAttachments()
    {
        foreach (var piece in m_attachments) Pool.Despawn(piece);
        m_attachments.Clear();
    }

    void UpdateAttachments()
    {
        for (var i = 0; i < m_attachments.Count; i++)
        {
            var piece = m_attachments[i];
            piece.OnRopeUpdate();
            if (!piece.CanDetach || !IsTrodden(piece.Object.Position.X - Object.Position.X, piece.AttachmentRadius)) continue;
            // Steps back, as the next piece moves into this index. Once off the list, the fallen
            // piece is no longer despawned with the rope's others.
            m_attachments.RemoveAt(i--);
            piece.DetachFromRope();
        }
    }

    bool IsTrodden(float x, float radius)
    {
        // Both positions are measured from the rope's object, and only the horizontal distance
        // counts.
        foreach (var weight in m_weights)
            if (weight.contactDuration >= attachmentTouchMinContactTime && MathF.Abs(weight.interpolatedLocalPos.X - x) <= radius) return true;
        return false;
    }

    void CreateNPCs()
    {
        RemoveNPCs();
        foreach (var config in npcConfigs)
        {
            for (var left = config.spawnCount.GetRandomValue(); left > 0; left--)
            {
                if (TransformUtils.Instantiate(config.prefab, Object.Parent, pooled: true) is not { } creature) continue;
                creature.AssignRope(this, Rng.Value);
                m_attachedNpcs.Add(creature);
            }
        }
        UpdateAttachedNPCs();
    }

    void RemoveNPCs()
    {
        foreach (var creature in m_attachedNpcs) Pool.Despawn(creature);
        m_attachedNpcs.Clear();
    }

    void UpdateAttachedNPCs()
    {
        // Runs backwards, so that removing an entry does not skip another. A creature that has
        // left is only forgotten, not despawned.
        for (var i = m_attachedNpcs.Count - 1; i >= 0; i--)
        {
            if (m_attachedNpcs[i].IsAttachedToRope) m_attachedNpcs[i].OnRopeUpdate();
            else m_attachedNpcs.RemoveAt(i);
        }
    }
}
