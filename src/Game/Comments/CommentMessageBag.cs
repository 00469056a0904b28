namespace Vornhale.Game;

/// <summary>Lines of the commentator for one occasion; each time another chain is spoken.</summary>
public sealed class CommentMessageBag : Component
{
    public sealed class MessageChain
    {
        public List<CommentMessage> messages = [];
    }

    public List<MessageChain> chains = [];

    /// <summary>Where the preferences remember which chain came last.</summary>
    public string PreviousIndexKey => Name + "_previous";

    public void Speak(bool setColer) { }
}
