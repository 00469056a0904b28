/*
 * Grants the day's reward by its rewardId. Tokens and coins use rewardCount, while other ids go to
 * CoinBuyItem without it.
 */
namespace Vornhale.Gui;

/// <summary>A day of the calendar of thirty.</summary>
public sealed class ThirtyReward : LoginReward
{
    public string ability = "", describe = "";

    public void OnReward()
    {
        if (rewardId == "token") SaveGameManager.AddTokens(rewardCount);
        else if (rewardId == "coins") SaveGameManager.AddCoins(rewardCount);
        else SaveGameManager.CoinBuyItem(0, rewardId, 1);
    }
}
