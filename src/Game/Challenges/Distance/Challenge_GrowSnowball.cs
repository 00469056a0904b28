/*
 * Tracks how far the player grows as a snowball, in whole percent. Actor_Snowball.Grown drives it:
 * OnGrown updates the percentage and completes the goal at targetGrowthPercent, while a burst or a
 * player of the wrong category makes StartAnew keep the best and go back to 0.
 */
namespace Vornhale.Game;

/// <summary>Grow to a certain size as a snowball.</summary>
public sealed class Challenge_GrowSnowball : Challenge
{
    public sealed class GrowRequirements
    {
        public string category = "";
        public int targetGrowthPercent = 100;
    }

    public GrowRequirements growRequirements = new();

    const int FullPercent = 100;

    int m_currentPercent, m_bestPercent;

    public override float CompletionRatio => m_currentPercent / (float)FullPercent;

    public override float BestCompletionRatio => m_bestPercent / (float)FullPercent;

    public override bool IsComplete => SavedValue >= FullPercent;

    /// <summary>
    /// IsComplete asks for a saved 100, whatever the target. With the current percentage raised
    /// here, OnSave writes 100 even if targetGrowthPercent is 50.
    /// </summary>
    protected override void OnComplete() => m_currentPercent = FullPercent;

    protected override void OnLoad() => (m_currentPercent, m_bestPercent) = (0, SavedValue);

    protected override void OnSave() => SavedValue = Math.Max(m_currentPercent, m_bestPercent);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Actor_Snowball.Grown += OnGrown;
        Player_Snowball.BreakOnCollision += OnBreak;
    }

    protected override void OnDisabled()
    {
        Actor_Snowball.Grown -= OnGrown;
        Player_Snowball.BreakOnCollision -= OnBreak;
    }

    void OnGrown(Actor_Snowball ball, float growth)
    {
        if (Player.Instance is not { } player || !CheckPlayerCategory(player, growRequirements.category))
        {
            StartAnew();
            return;
        }
        // Growth is a fraction of 1: 0.5 gives 50, and parts of a percent are cut off.
        m_currentPercent = (int)(growth * FullPercent);
        if (m_currentPercent < growRequirements.targetGrowthPercent) return;
        m_bestPercent = growRequirements.targetGrowthPercent;
        Complete();
    }

    void OnBreak(Player ball) => StartAnew();

    /// <summary>
    /// The right side is worked out first, so the best still sees the percentage that is being
    /// cleared.
    /// </summary>
    void StartAnew() => (m_bestPercent, m_currentPercent) = (Math.Max(m_bestPercent, m_currentPercent), 0);
}
