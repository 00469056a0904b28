namespace Vornhale.Game;

/// <summary>
/// Something that the commentator may say: waits for one situation, speaks, and rests for some runs. Only copies wait; they are found again by their
/// template's name, so no two may share one.
/// </summary>
public abstract class Comment : Component
{
    public sealed class MessageChain
    {
        public List<CommentMessage> messages = [];
    }

    /// <summary>One of them is drawn each time.</summary>
    public List<MessageChain> messageChains = [];
    public int minRunsForReplay = 2, maxRunsForReplay = 10;

    /// <summary>The highest rank that still hears it; below 0 all do.</summary>
    public int maxLevel = 15;

    /// <summary>Runs that go by before it can be heard for the first time: on the first ones everything would be new, and he never silent.</summary>
    public int restAtFirst;

    /// <summary>Runs that it still rests.</summary>
    int Rest
    {
        get => Preferences.GetInt(Name, restAtFirst);
        set => Preferences.SetInt(Name, value);
    }

    public bool CanActivate => Rest <= 0 && (maxLevel < 0 || (RankManager.Instance?.CurrentRank ?? 0) <= maxLevel);

    public void Reset() => Rest = 0;

    public void IncrementRuns() => Rest--;

    /// <summary>Speaks with this chance. It does not draw from the game's dice: the course that a seed gives must not depend on what he says.</summary>
    protected void SpeakByChance(float chance)
    {
        if (Random.Shared.NextSingle() <= chance) ShowMessagesAndComplete();
    }

    /// <summary>Says one of its lines, unless the commentator is still speaking: then it waits for its next occasion.</summary>
    protected void ShowMessagesAndComplete()
    {
        if (CommentManager.Instance is not { IsShowingCommentator: false } manager) return;
        if (messageChains.Count > 0)
            foreach (var message in messageChains[Random.Shared.Next(messageChains.Count)].messages) manager.ShowMessage(message, 0, false);
        Complete();
    }

    /// <summary>Rests without having spoken.</summary>
    protected void Complete()
    {
        Rest = Random.Shared.Next(minRunsForReplay, Math.Max(minRunsForReplay, maxRunsForReplay) + 1);
        CommentManager.Instance?.OnComplete(this);
    }

    /// <summary>No filter lets everything through.</summary>
    protected static bool Fits(string[] filter, string word) => filter.Length == 0 || Array.IndexOf(filter, word) >= 0;

    protected static bool Fits(string filter, string word) => filter.Length == 0 || filter == word;
}
