/*
 * Compares the current rank with requiredRank, at loading and whenever RankManager reports Loaded.
 */
namespace Vornhale.Game;

/// <summary>An achievement for reaching a rank.</summary>
public sealed class OnlineAchievement_AttainRank : OnlineAchievement
{
    public int requiredRank;

    protected override void DoLoad()
    {
        RankManager.Loaded += Check;
        // The ranks may be loaded already, in which case waiting for the event alone could miss
        // them.
        Check();
    }

    protected override void DoUnload() => RankManager.Loaded -= Check;

    void Check()
    {
        if (RankManager.Instance is { } ranks && ranks.CurrentRank >= requiredRank) HandleUnlocked();
    }
}
