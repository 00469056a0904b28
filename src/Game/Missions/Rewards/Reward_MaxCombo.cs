namespace Vornhale.Game;

/// <summary>A higher combo limit.</summary>
public sealed class Reward_MaxCombo : Reward
{
    public int maxCombo = 2;
    public GUIModel? model;
    public Bundle[] bundles = [];
}
