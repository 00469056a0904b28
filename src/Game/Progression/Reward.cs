namespace Vornhale.Game;

/// <summary>Something that the player is given.</summary>
public abstract class Reward : Component
{
    public string iconName = "";

    public virtual string Description => "";

    public virtual void GiveToPlayer(string transactionId) { }
}
