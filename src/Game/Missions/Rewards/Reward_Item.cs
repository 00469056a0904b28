namespace Vornhale.Game;

/// <summary>Something for the wardrobe.</summary>
public sealed class Reward_Item : Reward
{
    public Item? rewardItem;

    public Item? Item
    {
        get => rewardItem;
        set => rewardItem = value;
    }

    public void Create(Item item) => rewardItem = item;
}
