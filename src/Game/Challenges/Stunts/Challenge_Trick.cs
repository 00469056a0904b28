/*
 * Counts tricks that come in large enough groups within one jump. Takeoff clears the jump's
 * counter, each fitting trick raises it, and once it reaches consecutiveCount the whole group goes
 * to IncrementCount. The best unfinished group is kept apart for BestCompletionRatio; it outlasts
 * a takeoff, but is cleared on enabling and with each full group.
 */
namespace Vornhale.Game;

/// <summary>Do a number of tricks.</summary>
public sealed class Challenge_Trick : Challenge_Count
{
    public sealed class TrickRequirements
    {
        public string playerCategory = "";
        public string[] attachmentCategories = [];
        public Player.TrickDirectionMask directionMask = Player.TrickDirectionMask.Any;

        /// <summary>How many tricks the rider must do in one jump.</summary>
        public int consecutiveCount = 1;
    }

    public TrickRequirements trickRequirements = new();

    int m_consecutiveCount, m_bestConsecutiveCount;

    public override string Description => DescriptionWith(trickRequirements.consecutiveCount > 1 ? trickRequirements.consecutiveCount
        : countRequirements.count);

    /// <summary>Until one jump has had enough tricks, those done in the current jump also show as progress.</summary>
    public override float CompletionRatio =>
        Count > 1 ? base.CompletionRatio : MathF.Max(base.CompletionRatio, m_consecutiveCount / (float)trickRequirements.consecutiveCount);

    /// <summary>
    /// With a consecutiveCount of 4 and nothing counted yet, a best jump of 3 tricks shows as 3 / 4
    /// = 0.75.
    /// </summary>
    public override float BestCompletionRatio =>
        Count > 1 ? base.BestCompletionRatio : MathF.Max(base.BestCompletionRatio, m_bestConsecutiveCount / (float)trickRequirements.consecutiveCount);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_consecutiveCount = m_bestConsecutiveCount = 0;
        Player.LeftGround += OnPlayerTakeoff;
        Player.TrickFinished += OnPlayerTrickFinished;
    }

    protected override void OnDisabled()
    {
        Player.LeftGround -= OnPlayerTakeoff;
        Player.TrickFinished -= OnPlayerTrickFinished;
    }

    void OnPlayerTakeoff(Player player) => m_consecutiveCount = 0;

    void OnPlayerTrickFinished(Player player, Player.Trick trick, bool success)
    {
        // A trick that failed or does not fit is left out, but does not set the counter back.
        if (!success || !CheckPlayerCategory(player, trickRequirements.playerCategory) || !Has(trickRequirements.directionMask, trick.direction)) return;
        if (!HasAllAttachments(player, trickRequirements.attachmentCategories)) return;
        m_consecutiveCount++;
        m_bestConsecutiveCount = Math.Max(m_bestConsecutiveCount, m_consecutiveCount);
        if (m_consecutiveCount < trickRequirements.consecutiveCount) return;
        // Copied first, because the counters start again within the same jump: with a
        // consecutiveCount of 3, the third trick adds 3 and the sixth another 3.
        var tricks = m_consecutiveCount;
        m_consecutiveCount = m_bestConsecutiveCount = 0;
        IncrementCount(tricks);
    }
}
