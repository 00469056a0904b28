namespace Vornhale.Game;

/// <summary>Something that the commentator may say: waits for one situation, speaks, and rests for some runs.</summary>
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

    public bool CanActivate => false;

    public void Reset() { }

    public void IncrementRuns() { }

    protected void ShowMessagesAndComplete() { }

    /// <summary>Rests without having spoken.</summary>
    protected void Complete() { }
}
