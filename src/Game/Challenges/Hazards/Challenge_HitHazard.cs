/*
 * Counts hits on hazards that meet a list of conditions. Player.HitHazard leads to OnHitHazard,
 * which checks the categories, lets Counts judge the rest and adds to the count. Two options turn
 * it into a chain that must be unbroken: a dismount or leaving the cave then calls ResetCount.
 */
namespace Vornhale.Game;

/// <summary>Run into a number of hazards.</summary>
public sealed class Challenge_HitHazard : Challenge_Count
{
    public sealed class HitHazardRequirements
    {
        public string hazardCategory = "", playerCategory = "";
        public FlamePowerup.Level ignitionLevel;
        public bool damageApplied, playerChanged;
        /// <summary>
        /// insideCave looks at where the hazard is at the hit, chainInsideCave at whether the
        /// player stays in the cave between hits.
        /// </summary>
        public bool insideCave, chainInsideCave;
        public bool chainWithoutDismount;
        public bool performTrick;
        public int maxAttachmentCount = -1;
        public int minFollowerCount;
    }

    public HitHazardRequirements hitHazardRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.HitHazard += OnHitHazard;
        if (hitHazardRequirements.chainWithoutDismount) Player.Dismounted += OnDismount;
    }

    protected override void OnDisabled()
    {
        Player.HitHazard -= OnHitHazard;
        Player.Dismounted -= OnDismount;
    }

    void OnDismount(Player previous, Player player) => ResetCount();

    void OnHitHazard(Player player, Hazard hazard, Player.HitHazardInfo info)
    {
        // One hit can add more than 1: the hazard says how many it counts for.
        if (IsWanted(hitHazardRequirements.hazardCategory, hazard.category) && CheckPlayerCategory(player, hitHazardRequirements.playerCategory)
            && Counts(player, hazard, info)) IncrementCount(hazard.count);
    }

    bool Counts(Player player, Hazard hazard, Player.HitHazardInfo info)
    {
        var wanted = hitHazardRequirements;
        if (player.IgnitionLevel < wanted.ignitionLevel || info.oldFollowerCount < wanted.minFollowerCount) return false;
        if ((wanted.damageApplied && !info.wasDamageDone) || (wanted.performTrick && !info.wasPerformingTrick)) return false;

        // The hit must have changed the rider's body, by making him tumble for example.
        if (wanted.playerChanged && Player.Instance == player) return false;
        if (wanted.insideCave && !IsInCave(hazard.Object)) return false;
        // -1 means no limit, while 0 demands a player without attachments.
        return wanted.maxAttachmentCount == -1 || player.GetAttachmentCount() <= wanted.maxAttachmentCount;
    }

    protected override void OnFixedStep()
    {
        // A finished goal is left alone, and without a player the count stands.
        if (hitHazardRequirements.chainInsideCave && Count > 0 && Player.Instance is { } player && !IsComplete && !IsInCave(player.Object)) ResetCount();
    }
}
