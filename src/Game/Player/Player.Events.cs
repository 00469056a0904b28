using System.Numerics;

namespace Vornhale.Game;

// Events that tell challenges, stunts, remarks, modifiers, screens, sounds and others what the player does.
public partial class Player
{
    public static event Action<Player>? Landed, LandedHard, LeftGround, IgnoredFreeze, Backflipped, PreMounted, LeaderFollowed, Skimmed, Burned;
    public static event Action<Player, Actor.ContactInfo>? Collided;
    public static event Action<Player, CollisionHandler>? AbortedCollision;

    /// <summary>Raised with the previous body and the new one, which may be the same.</summary>
    public static event Action<Player, Player>? DamageTaken, Frozen, Snowballed, Dismounted;

    /// <summary>Raised with the previous body, the new one, the actor on the course that was mounted (if any), and whether damage was done.</summary>
    public static event Action<Player, Player, Actor?, bool>? Mounted;
    public static event Action<Player, Hazard, HitHazardInfo>? HitHazard;

    /// <summary>Raised with the attachment's template, not with its copy.</summary>
    public static event Action<Player, Attachment>? AttachmentAdded, AttachmentRemoved;
    public static event Action<Player, FlamePowerup.Level>? Ignited;
    public static event Action<Player, Trick>? TrickStarted;
    public static event Action<Player, Trick, bool>? TrickFinished;
    public static event Action<Player, InteractionTrigger>? BypassedMount;

    /// <summary>Raised with how far the point that the camera looks at has jumped, so that the view can glide there instead.</summary>
    public static event Action<Vector3>? LookAtPosJumped;

    // An event can only be raised by the class that declares it, so the rider's states, which are derived from this class, call these methods.
    protected static void TellLanded(Player player) => Landed?.Invoke(player);

    protected static void TellLandedHard(Player player) => LandedHard?.Invoke(player);

    protected static void TellLeftGround(Player player) => LeftGround?.Invoke(player);

    protected static void TellIgnoredFreeze(Player player) => IgnoredFreeze?.Invoke(player);

    protected static void TellBackflipped(Player player) => Backflipped?.Invoke(player);

    protected static void TellSkimmed(Player player) => Skimmed?.Invoke(player);

    protected static void TellDamageTaken(Player previous, Player player) => DamageTaken?.Invoke(previous, player);

    protected static void TellFrozen(Player previous, Player player) => Frozen?.Invoke(previous, player);

    protected static void TellSnowballed(Player previous, Player player) => Snowballed?.Invoke(previous, player);

    protected static void TellDismounted(Player previous, Player player) => Dismounted?.Invoke(previous, player);

    protected static void TellMounted(Player previous, Player player, Actor? source, bool wasDamageDone) =>
        Mounted?.Invoke(previous, player, source, wasDamageDone);
}
