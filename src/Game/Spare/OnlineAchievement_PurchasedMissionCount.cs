/*
 * Recounts the unlocked main missions at loading, after a purchase and after a synchronisation,
 * and unlocks once purchasedCount is reached.
 */
namespace Vornhale.Game;

/// <summary>An achievement for mountains that were paid for.</summary>
public sealed class OnlineAchievement_PurchasedMissionCount : OnlineAchievement
{
    public int purchasedCount = 1;

    protected override void DoLoad()
    {
        SaveGameManager.ItemBought += OnItemBought;
        SaveGameManager.Synchronised += Check;
        Check();
    }

    protected override void DoUnload()
    {
        SaveGameManager.ItemBought -= OnItemBought;
        SaveGameManager.Synchronised -= Check;
    }

    void OnItemBought(string itemName, int price) => Check();

    /// <summary>One that costs coins and tokens counts for both.</summary>
    void Check()
    {
        if (ItemManager.Instance is null) return;
        var count = 0;
        // A mission for 500 coins and 10 tokens adds 2, and a free one adds 0. Counting from
        // scratch keeps repeated events from adding up.
        foreach (var mission in MissionManager.Instance?.mainMissions ?? [])
            if (mission.Unlocked) count += (mission.CoinCost > 0 ? 1 : 0) + (mission.TokenCost > 0 ? 1 : 0);
        if (count >= purchasedCount) HandleUnlocked();
    }
}
