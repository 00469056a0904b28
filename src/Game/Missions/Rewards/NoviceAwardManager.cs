namespace Vornhale.Game;

/// <summary>Gifts for a new player, one after another.</summary>
public sealed class NoviceAwardManager : Component
{
    public List<NoviceAwardData> noviceAwardDataList = [];

    /// <summary>One was taken.</summary>
    public event Action? NoviceItemsLoaded;

    static NoviceAwardManager? s_instance;

    public static NoviceAwardManager? Instance => s_instance.OrNull();

    protected override void OnCreated() => s_instance = this;

    /// <summary>Reads the table anew.</summary>
    public void BindData() { }

    public bool CanReceive() => false;

    public NoviceAwardData? FindNoviceAwardData(NoviceAwardData.NoviceReward reward) => null;
}
