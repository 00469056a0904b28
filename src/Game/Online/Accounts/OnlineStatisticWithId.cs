namespace Vornhale.Game;

public sealed class OnlineStatisticWithId
{
    public string name = "";

    /// <summary>As the account calls it.</summary>
    public string id = "";
    public OnlineStatistic? statistic;
}
