/*
 * Counts boosts reported by BoostTrigger.Boosted, with a pause after each counted one. The event
 * brings no player, so Player.Instance is judged.
 */
namespace Vornhale.Game;

/// <summary>Take a number of boosts.</summary>
public sealed class Challenge_UseBoostTrigger : Challenge_Count
{
    public sealed class BoostTriggerRequirements
    {
        public string playerCategory = "";
        public string[] attachmentCategories = [];
        public FlamePowerup.Level minIgnitionLevel = FlamePowerup.Level.Yellow;
        public float minTimeBetweenTriggers = 3;
    }

    public BoostTriggerRequirements boostTriggerRequirements = new();

    /// <summary>
    /// Earliest time at which another boost may count.
    /// </summary>
    float m_nextTriggerTime;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_nextTriggerTime = 0;
        BoostTrigger.Boosted += OnUseBoostTrigger;
    }

    protected override void OnDisabled() => BoostTrigger.Boosted -= OnUseBoostTrigger;

    void OnUseBoostTrigger()
    {
        var wanted = boostTriggerRequirements;
        if (Player.Instance is not { } player || !CheckPlayerCategory(player, wanted.playerCategory)) return;
        // A player without a FlamePowerup is treated as level None.
        if ((player.FlamePowerup?.IgnitionLevel ?? FlamePowerup.Level.None) < wanted.minIgnitionLevel || Time.Now < m_nextTriggerTime) return;
        if (!HasAllAttachments(player, wanted.attachmentCategories)) return;
        // Set after all checks, so a refused boost starts no pause. With 3 as the pause, a boost
        // counted at 10 blocks one at 12 but not one at 13.
        m_nextTriggerTime = Time.Now + wanted.minTimeBetweenTriggers;
        IncrementCount(1);
    }
}
