namespace Vornhale.Game;

/// <summary>Something that the player is given.</summary>
public abstract class Reward : Component
{
    public string iconName = "";

    public virtual string Description => "";

    /// <summary>Opens something that is not kept in the save game, so it is given anew at every start.</summary>
    public virtual bool IsKey => false;

    public virtual void GiveToPlayer(string transactionId) { }
}
