namespace Vornhale.Game;

/// <summary>A statistic, and the id that an account's service uses for it.</summary>
public sealed class OnlineStatisticWithId
{
    /// <summary>A label for people who edit the template.</summary>
    public string name = "";

    /// <summary>The id that the account's service uses for the statistic.</summary>
    public string id = "";
    public OnlineStatistic? statistic;
}
