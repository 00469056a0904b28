namespace Vornhale.Game;

/// <summary>A purse of tokens.</summary>
public sealed class Reward_Tokens : Reward
{
    public int tokens = 10;
    public GUIModel? model;
    public Bundle[] bundles = [];
}
