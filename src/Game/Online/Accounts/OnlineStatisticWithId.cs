namespace Vornhale.Game;

/// <summary>What an account elsewhere calls a statistic.</summary>
public sealed class OnlineStatisticWithId
{
    /// <summary>For those who fill in the template.</summary>
    public string name = "";

    /// <summary>As the account calls it.</summary>
    public string id = "";
    public OnlineStatistic? statistic;
}
