namespace Vornhale.Game;

/// <summary>Something that the player is given.</summary>
public abstract class Reward : Component
{
    public string iconName = "";

    /// <summary>What is shown when it is given.</summary>
    public virtual GUIModel? Model => null;

    /// <summary>What the model needs.</summary>
    public virtual IReadOnlyList<Bundle> Bundles => [];

    public virtual string AnalyticsDescription => "";

    /// <summary>Opens something that is not kept in the save game, so it is given anew at every start.</summary>
    public virtual bool IsKey => false;

    /// <summary>Gives the reward, once for each id.</summary>
    public virtual void GiveToPlayer(string transactionId) { }
}
