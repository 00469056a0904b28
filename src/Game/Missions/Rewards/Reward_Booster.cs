namespace Vornhale.Game;

/// <summary>Some boosters of a kind.</summary>
public sealed class Reward_Booster : Reward
{
    public Item_Booster? boosterItem;
    public int boosterCount = 1;
    public GUIModel? model;
    public Bundle[] bundles = [];
}
