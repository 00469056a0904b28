namespace Vornhale.Game;

/// <summary>
/// Something that the commentator may say. It waits for one situation, is spoken, and then rests for some runs. The template itself never waits, only copies of
/// it do. The comment manager finds them by the template's name, so no two comments may have the same name.
/// </summary>
public abstract class Comment : Component
{
    public sealed class MessageChain
    {
        public List<CommentMessage> messages = [];
    }

    /// <summary>Each time the comment is spoken, one of these is chosen at random.</summary>
    public List<MessageChain> messageChains = [];
    public int minRunsForReplay = 2, maxRunsForReplay = 10;

    /// <summary>The highest rank at which the comment is still heard; below 0 there is no limit.</summary>
    public int maxLevel = 15;

    /// <summary>
    /// Runs that go by before the comment can be heard for the first time. Otherwise, everything would be new on the first runs, and the commentator never
    /// silent.
    /// </summary>
    public int restAtFirst;

    /// <summary>Runs for which the comment still rests.</summary>
    int Rest
    {
        get => Preferences.GetInt(Name, restAtFirst);
        set => Preferences.SetInt(Name, value);
    }

    public bool CanActivate => Rest <= 0 && (maxLevel < 0 || (RankManager.Instance?.CurrentRank ?? 0) <= maxLevel);

    public void Reset() => Rest = 0;

    public void IncrementRuns() => Rest--;

    /// <summary>Speaks with this chance. Does not use <see cref="Rng"/>: the course that a seed gives must not depend on what the commentator says.</summary>
    protected void SpeakByChance(float chance)
    {
        if (Random.Shared.NextSingle() <= chance) ShowMessagesAndComplete();
    }

    /// <summary>Makes the commentator say this, unless he is still speaking: then the comment waits for its next occasion.</summary>
    protected void ShowMessagesAndComplete()
    {
        if (CommentManager.Instance is not { IsShowingCommentator: false } manager) return;
        if (messageChains.Count > 0)
            foreach (var message in messageChains[Random.Shared.Next(messageChains.Count)].messages) manager.ShowMessage(message, 0, false);
        Complete();
    }

    /// <summary>Lets the comment rest for some runs, even if it has not spoken.</summary>
    protected void Complete()
    {
        Rest = Random.Shared.Next(minRunsForReplay, Math.Max(minRunsForReplay, maxRunsForReplay) + 1);
        CommentManager.Instance?.OnComplete(this);
    }

    /// <summary>An empty filter lets everything through.</summary>
    protected static bool Fits(string[] filter, string word) => filter.Length == 0 || Array.IndexOf(filter, word) >= 0;

    protected static bool Fits(string filter, string word) => filter.Length == 0 || filter == word;
}
