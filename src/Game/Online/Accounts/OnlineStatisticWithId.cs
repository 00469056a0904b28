namespace Vornhale.Game;

/// <summary>An account's own name for a statistic.</summary>
public sealed class OnlineStatisticWithId
{
    /// <summary>A label for people who edit the template.</summary>
    public string name = "";

    /// <summary>The account's own name for the statistic.</summary>
    public string id = "";
    public OnlineStatistic? statistic;
}
