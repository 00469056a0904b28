namespace Vornhale.Game;

/// <summary>An achievement for having ridden with so much of a set, as it stands at the login.</summary>
public sealed class OnlineAchievement_UsedItemCount : OnlineAchievement
{
    public string itemSetName = "";
    public int total = 1;

    protected override void DoLoad()
    {
        if (ItemManager.Instance?.GetItemSet(itemSetName) is { } set) HandleChanged(set.itemsList.Count(static item => item.HasBeenUsed), total);
    }

    protected override void DoUnload() { }
}
