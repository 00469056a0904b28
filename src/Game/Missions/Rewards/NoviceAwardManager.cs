namespace Vornhale.Game;

/// <summary>Gifts for a new player, one after another.</summary>
public sealed class NoviceAwardManager : Singleton<NoviceAwardManager>
{
    public List<NoviceAwardData> noviceAwardDataList = [];

    /// <summary>Raised when the player has taken a gift.</summary>
    public event Action? NoviceItemsLoaded;

    /// <summary>Reads the table only now, so that the items that it names are known.</summary>
    protected override void OnStarted() => BindData();

    /// <summary>Reads the table of gifts, and leaves out those that the game does not have.</summary>
    public void BindData()
    {
        noviceAwardDataList.Clear();
        for (var file = new CSVReader("Config/Novice_Award.txt"); file.NextRow();)
        {
            var row = new NoviceAwardData { index = file.ReadInt(), key = file.ReadString(), num = file.ReadInt() };
            if (row.num > 0 && ItemManager.Instance?.GetItem(row.key) is not null) noviceAwardDataList.Add(row);
            else Log.Warning($"Gift {row.index} for new players, {row.num} × \"{row.key}\", cannot be given.");
        }
    }

    public bool CanReceive() => NextAward is not null;

    public NoviceAwardData? NextAward => noviceAwardDataList.Find(static row => !row.Received);

    public NoviceAwardData? FindNoviceAwardData(NoviceAwardData.NoviceReward reward) =>
        noviceAwardDataList.Find(row => row.key == reward.item?.Name && row.index == reward.index);

    internal void TellOfAward() => NoviceItemsLoaded?.Invoke();
}
