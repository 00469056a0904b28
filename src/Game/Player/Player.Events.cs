using System.Numerics;

namespace Vornhale.Game;

// What the player does, told to missions, challenges, stunts, statistics, display and sounds.
public partial class Player
{
    public static event Action<Player>? Landed, LandedHard, LeftGround, IgnoredFreeze, Backflipped, PreMounted, LeaderFollowed, Skimmed, Burned;
    public static event Action<Player, Actor.ContactInfo>? Collided;
    public static event Action<Player, CollisionHandler>? AbortedCollision;

    /// <summary>The previous body and the new one, which may be the same.</summary>
    public static event Action<Player, Player>? DamageTaken, Frozen, Snowballed, Dismounted;

    /// <summary>Previous body, mounted body, where the mount stood, whether damage was done.</summary>
    public static event Action<Player, Player, Actor?, bool>? Mounted;
    public static event Action<Player, Hazard, HitHazardInfo>? HitHazard;

    /// <summary>The attachment is the template.</summary>
    public static event Action<Player, Attachment>? AttachmentAdded, AttachmentRemoved;
    public static event Action<Player, FlamePowerup.Level>? Ignited;
    public static event Action<Player, Trick>? TrickStarted;
    public static event Action<Player, Trick, bool>? TrickFinished;
    public static event Action<Player, InteractionTrigger>? BypassedMount;

    /// <summary>The point that is looked at has moved at once, by this much, because the body was swapped or moved.</summary>
    public static event Action<Vector3>? LookAtPosJumped;

    // Only this class may raise its events; its states do so through these.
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
