/*
 * Counts passages through caves by watching on each fixed step for the change from inside to
 * outside. Two flags carry the state from entry to exit, and the category must fit at both ends.
 */
namespace Vornhale.Game;

/// <summary>Go into a cave and out again a number of times.</summary>
public sealed class Challenge_PassThroughCave : Challenge_Count
{
    public sealed class PassThroughCaveRequirements
    {
        public string playerCategory = "";
    }

    public PassThroughCaveRequirements passThroughCaveRequirements = new();

    bool m_wasInCave, m_wasOnCorrectMount;

    protected override void OnFixedStep()
    {
        var player = Player.Instance;
        if (player is not null && IsInCave(player.Object))
        {
            // Checked only on the first step inside, so a change of mount further in goes
            // unnoticed unless it still shows at the exit.
            if (!m_wasInCave) m_wasOnCorrectMount = CheckPlayerCategory(player, passThroughCaveRequirements.playerCategory);
            m_wasInCave = true;
            return;
        }
        var isThrough = m_wasInCave && m_wasOnCorrectMount && player is not null && CheckPlayerCategory(player, passThroughCaveRequirements.playerCategory);
        // With the flags cleared on each step outside, one passage counts once, and losing the
        // player inside ends it uncounted.
        m_wasInCave = m_wasOnCorrectMount = false;
        if (isThrough) IncrementCount(1);
    }
}
