namespace Vornhale.Gui;

/// <summary>A day in a calendar of rewards.</summary>
public abstract class LoginReward : Component
{
    /// <summary>"token", "coins" or an item's name.</summary>
    public string rewardId = "";
    public Item? item;
    public int rewardCount;

    /// <summary>In place of the item's own, or nothing.</summary>
    public string IconName = "";
}
