using System.Numerics;

namespace Vornhale.Game;

// What hangs on the rope, and who sits on it. Places run from 0 at the left end to 1.
public sealed partial class Rope
{
    public sealed class RopeNPCConfig
    {
        public RopeNPC? prefab;
        public IntRange spawnCount = new(1, 1);
    }

    public List<RopeAttachment> attachmentPrefabs = [];

    /// <summary>Pieces on 100 units of rope.</summary>
    public float minAttachmentDensity = 15, maxAttachmentDensity = 25;
    public float attachmentStartEndPadding;
    public bool evenlySpaceAttachments;

    /// <summary>Whoever stands there for so long knocks a piece off.</summary>
    public float attachmentTouchMinContactTime = 0.1f;
    public List<RopeNPCConfig> npcConfigs = [];

    public Vector3 CalculateAttachmentPosition(float xPercent) => Object.Position;

    public Quaternion CalculateAttachmentRotation(float xPercent, float radius) => Quaternion.Identity;
}
