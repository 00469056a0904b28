namespace Vornhale.Game;

/// <summary>Asks for the events of these days. As long as no server plans them, they take turns, a week each from Monday.</summary>
public sealed class OnlineTask_LoadEvents : OnlineTask
{
    static readonly DateTime s_firstMonday = new(2024, 1, 1);

    internal override OnlineClient.Result Run()
    {
        var events = MissionManager.Instance?.eventMissions ?? [];
        var now = Time.Clock();
        var week = (int)Math.Floor((now - s_firstMonday).TotalDays / 7);
        var rows = new List<object?>();
        if (events.Count > 0)
        {
            rows.Add(new Dictionary<string, object?>
            {
                ["id"] = events[(week % events.Count + events.Count) % events.Count].Name,
                ["is_open"] = true,
                ["hours_until_close"] = Math.Floor((s_firstMonday.AddDays((week + 1) * 7) - now).TotalHours),
            });
        }
        ResultObj = rows;
        return OnlineClient.Result.OK;
    }
}
