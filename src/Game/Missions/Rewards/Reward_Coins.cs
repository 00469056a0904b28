namespace Vornhale.Game;

/// <summary>A sack of coins.</summary>
public sealed class Reward_Coins : Reward
{
    public int coins = 100;
    public GUIModel? model;
    public Bundle[] bundles = [];
}
