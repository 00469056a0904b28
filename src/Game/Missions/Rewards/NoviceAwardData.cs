namespace Vornhale.Game;

/// <summary>A row of the table of gifts for new players.</summary>
public sealed class NoviceAwardData
{
    public sealed class NoviceReward : Reward
    {
        public int index;
        public Item? item;
        public int num;
    }

    public int index;

    /// <summary>The item's name.</summary>
    public string key = "";
    public int num;

    public NoviceReward? noviceReward => null;

    public string TransactionId => "";

    public bool Received => false;
}
