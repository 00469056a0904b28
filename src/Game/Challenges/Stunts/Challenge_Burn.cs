/*
 * Counts burns of riders in the wanted categories and, in chain mode, loses the count when a
 * landing is not followed by another burn in time. OnLanded starts the wait, OnBurned ends it and
 * OnFixedStep checks it.
 */
namespace Vornhale.Game;

/// <summary>Get burned a number of times.</summary>
public sealed class Challenge_Burn : Challenge_Count
{
    public sealed class BurnRequirements
    {
        public string[] playerCategories = [];
        public bool chain;
        public float breakChainOnGroundTime = 0.5f;
    }

    public BurnRequirements burnRequirements = new();

    bool m_hasRecentlyLanded;
    float m_landedTime;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_hasRecentlyLanded = false;
        Player.Burned += OnBurned;
        Player.Landed += OnLanded;
    }

    protected override void OnDisabled()
    {
        Player.Burned -= OnBurned;
        Player.Landed -= OnLanded;
    }

    void OnBurned(Player player)
    {
        if (!CheckPlayerCategories(player, burnRequirements.playerCategories)) return;
        m_hasRecentlyLanded = false;
        IncrementCount(1);
    }

    void OnLanded(Player player) => (m_hasRecentlyLanded, m_landedTime) = (true, Time.Now);

    protected override void OnFixedStep()
    {
        // After a landing at 10.0, the default of 0.5 breaks the chain from 10.5 on, unless a
        // fitting burn at, say, 10.3 has cleared the flag.
        if (burnRequirements.chain && m_hasRecentlyLanded && Time.Now >= m_landedTime + burnRequirements.breakChainOnGroundTime && !IsComplete) ResetCount();
    }
}
