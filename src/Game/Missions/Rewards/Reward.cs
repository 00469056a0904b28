namespace Vornhale.Game;

/// <summary>Something that the player is given.</summary>
public abstract class Reward : Component
{
    public string iconName = "";

    /// <summary>The model that is shown when the reward is given.</summary>
    public virtual GUIModel? Model => null;

    /// <summary>The bundles that the model needs.</summary>
    public virtual IReadOnlyList<Bundle> Bundles => [];

    public virtual string AnalyticsDescription => "";

    /// <summary>Whether the reward opens something that the save game does not keep, so that it has to be given again at every start.</summary>
    public virtual bool IsKey => false;

    /// <summary>Gives the reward, but only once for each id.</summary>
    public virtual void GiveToPlayer(string transactionId) { }
}
