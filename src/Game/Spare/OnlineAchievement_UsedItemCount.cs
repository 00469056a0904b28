namespace Vornhale.Game;

/// <summary>For how much of a set one has tried in a run, as it stands at the login.</summary>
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
