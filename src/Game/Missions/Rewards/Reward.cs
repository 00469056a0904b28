namespace Vornhale.Game;

/// <summary>Something that the player is given.</summary>
public abstract class Reward : Component
{
    public string iconName = "";

    /// <summary>The model that shows the reward on screen.</summary>
    public virtual GUIModel? Model => null;

    /// <summary>The bundles that the model needs.</summary>
    public virtual IReadOnlyList<Bundle> Bundles => [];

    public virtual string AnalyticsDescription => "";

    /// <summary>
    /// Whether the reward opens a part of the game. It is then given again each time the player's rank is worked out, also at the start of the game.
    /// </summary>
    public virtual bool IsKey => false;

    /// <summary>Gives the reward. Coins, tokens and items are given only once for each id, unless the id is empty.</summary>
    public virtual void GiveToPlayer(string transactionId) { }
}
