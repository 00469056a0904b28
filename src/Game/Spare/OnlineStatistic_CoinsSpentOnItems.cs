namespace Vornhale.Game;

/// <summary>Counts what was paid for items, in coins or tokens.</summary>
public sealed class OnlineStatistic_CoinsSpentOnItems : OnlineStatistic
{
    protected override void DoLoad() => SaveGameManager.ItemBought += OnItemBought;

    protected override void DoUnload() => SaveGameManager.ItemBought -= OnItemBought;

    void OnItemBought(string itemName, int price) => HandleIncremented(price);
}
