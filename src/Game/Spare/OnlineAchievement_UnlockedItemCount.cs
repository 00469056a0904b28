namespace Vornhale.Game;

/// <summary>An achievement for owning so much of a set, as it stands at the login.</summary>
public sealed class OnlineAchievement_UnlockedItemCount : OnlineAchievement
{
    public string itemSetName = "";
    public int total = 1;

    protected override void DoLoad()
    {
        if (ItemManager.Instance?.GetItemSet(itemSetName) is not { } set) return;
        var count = 0;
        foreach (var item in set.itemsList)
        {
            // What has to be earned counts for both currencies.
            var isEarned = item.requirements.item is not null;
            if (item.Unlocked) count += (item.CoinCost > 0 || isEarned ? 1 : 0) + (item.TokenCost > 0 || isEarned ? 1 : 0);
        }
        HandleChanged(count, total);
    }

    protected override void DoUnload() { }
}
