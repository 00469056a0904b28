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

    /// <summary>Speaks the next chain, also where the commentator is otherwise quiet. For the screen that owns the bag.</summary>
    public void Speak(bool setColer)
    {
        if (chains.Count == 0) return;
        var (previous, index) = (Preferences.GetInt(PreviousIndexKey, -1), Random.Shared.Next(chains.Count));
        for (var i = 0; i < MaxDraws && index == previous && chains.Count > 1; i++) index = Random.Shared.Next(chains.Count);
        foreach (var message in chains[index].messages) CommentManager.ShowMessage(message, 0, setColer, isInvited: true);
        Preferences.SetInt(PreviousIndexKey, index);
    }
}
