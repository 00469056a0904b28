/*
 * Counts landed backflips that meet a set of conditions. Takeoff clears the jump's trick counter
 * and notes the surface left, fitting tricks raise the counter, and the landing event then checks
 * both along with flips, flames, cave, ground and distance. The two private fields therefore
 * describe one jump, and OnBackflipLanded relies on the other two handlers having run before it.
 */
namespace Vornhale.Game;

/// <summary>Land a number of backflips.</summary>
public sealed class Challenge_Backflip : Challenge_Count
{
    public sealed class BackflipRequirements
    {
        public string playerCategory = "";
        public int consecutiveCount = 1;
        public bool insideCave;
        public int consecutiveTrickCount;
        public Player.TrickDirectionMask trickDirectionMask = Player.TrickDirectionMask.Any;
        public FlamePowerup.Level ignitionLevel;
        public SurfaceMaterial? physicsMaterial;
        public string jumpSurfaceCategory = "", landSurfaceCategory = "";

        /// <summary>Backflips only count within this many metres of the start; -1 for no limit.</summary>
        public float maxDistance = -1;
    }

    public BackflipRequirements backflipRequirements = new();

    /// <summary>Whether all flips of a jump count. If not, they count as one.</summary>
    public bool countMultipleBackflipsPerLand = true;

    int m_consecutiveTrickCount;
    string? m_previousColliderCategory;

    public override string Description => DescriptionWith(backflipRequirements.consecutiveTrickCount > 1 ? backflipRequirements.consecutiveTrickCount
        : countRequirements.count);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.LeftGround += OnPlayerTakeoff;
        Player.TrickFinished += OnPlayerTrickFinished;
        Stunt_Backflip.OnBackflipLanded += OnBackflipLanded;
    }

    protected override void OnDisabled()
    {
        Player.LeftGround -= OnPlayerTakeoff;
        Player.TrickFinished -= OnPlayerTrickFinished;
        Stunt_Backflip.OnBackflipLanded -= OnBackflipLanded;
    }

    void OnPlayerTakeoff(Player player)
    {
        m_consecutiveTrickCount = 0;
        // Kept now, because by the time of landing the actor's last ground contact may be another
        // one.
        m_previousColliderCategory = player.Actor?.LastGroundContactCollisionHandler?.category;
    }

    void OnPlayerTrickFinished(Player player, Player.Trick trick, bool success)
    {
        // A failed trick, or one in a direction outside the mask, is left out but does not set the
        // counter back.
        if (success && CheckPlayerCategory(player, backflipRequirements.playerCategory) && Has(backflipRequirements.trickDirectionMask, trick.direction))
            m_consecutiveTrickCount++;
    }

    void OnBackflipLanded(int flips, string category)
    {
        var wanted = backflipRequirements;
        if (flips < wanted.consecutiveCount || !IsWanted(wanted.playerCategory, category) || m_consecutiveTrickCount < wanted.consecutiveTrickCount) return;
        if (Player.Instance is not { } player || player.IgnitionLevel < wanted.ignitionLevel || (wanted.insideCave && !IsInCave(player.Object))
            || !IsGroundWanted(player.Actor)) return;
        // Without a mission the comparison with null is false, so the limit does not apply. A
        // landing at exactly maxDistance no longer counts.
        if (wanted.maxDistance >= 0 && Mission.Instance?.CurrentDistance >= wanted.maxDistance) return;
        // Where several tricks per jump are wanted, only whole groups count: 5 flips with a
        // consecutiveTrickCount of 2 give 5 / 2 = 2. With 0, the 5 flips count as 5.
        IncrementCount(!countMultipleBackflipsPerLand ? 1 : wanted.consecutiveTrickCount > 0 ? flips / wanted.consecutiveTrickCount : flips);
    }

    bool IsGroundWanted(Actor? body)
    {
        var wanted = backflipRequirements;
        // Null lets every material through, whereas a set material also refuses a missing body or
        // collider.
        if (wanted.physicsMaterial is not null && body?.LastGroundContactCollider?.material != wanted.physicsMaterial) return false;
        return (wanted.jumpSurfaceCategory.Length == 0 || wanted.jumpSurfaceCategory == m_previousColliderCategory)
            && (wanted.landSurfaceCategory.Length == 0 || wanted.landSurfaceCategory == body?.LastGroundContactCollisionHandler?.category);
    }
}
