namespace Vornhale.Game;

/// <summary>What the commentator may say on one occasion: several chains of lines, of which he speaks one. If that chain is empty, he says nothing.</summary>
public sealed class CommentMessageBag : Component
{
    const int MaxDraws = 10;

    public sealed class MessageChain
    {
        public List<CommentMessage> messages = [];
    }

    public List<MessageChain> chains = [];

    /// <summary>Name of the preference that holds the index of the chain that was spoken last.</summary>
    public string PreviousIndexKey => Name + "_previous";

    /// <summary>Speaks a random chain, preferably not the one that was spoken last.</summary>
    /// <param name="setColer">Whether the text is white.</param>
    /// <param name="isInvited">Whether to speak even where the commentator is otherwise quiet. Only the screen that owns the bag may ask for this.</param>
    public void Speak(bool setColer, bool isInvited = true)
    {
        if (chains.Count == 0) return;
        var (previous, index) = (Preferences.GetInt(PreviousIndexKey, -1), Random.Shared.Next(chains.Count));
        for (var i = 0; i < MaxDraws && index == previous && chains.Count > 1; i++) index = Random.Shared.Next(chains.Count);
        foreach (var message in chains[index].messages) CommentManager.ShowMessage(message, 0, setColer, isInvited);
        Preferences.SetInt(PreviousIndexKey, index);
    }
}
