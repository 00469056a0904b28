namespace Vornhale.Game;

/// <summary>Lines of the commentator for one occasion; each time another chain is spoken.</summary>
public sealed class CommentMessageBag : Component
{
    const int MaxDraws = 10;

    public sealed class MessageChain
    {
        public List<CommentMessage> messages = [];
    }

    public List<MessageChain> chains = [];

    /// <summary>Where the preferences remember which chain came last.</summary>
    public string PreviousIndexKey => Name + "_previous";

    /// <summary>Speaks the next chain.</summary>
    /// <param name="setColer">White letters.</param>
    /// <param name="isInvited">Also where the commentator is otherwise quiet. Only the screen that owns the bag may say so.</param>
    public void Speak(bool setColer, bool isInvited = true)
    {
        if (chains.Count == 0) return;
        var (previous, index) = (Preferences.GetInt(PreviousIndexKey, -1), Random.Shared.Next(chains.Count));
        for (var i = 0; i < MaxDraws && index == previous && chains.Count > 1; i++) index = Random.Shared.Next(chains.Count);
        foreach (var message in chains[index].messages) CommentManager.ShowMessage(message, 0, setColer, isInvited);
        Preferences.SetInt(PreviousIndexKey, index);
    }
}
