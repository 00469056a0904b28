namespace Vornhale.Game;

/// <summary>Events with a reward for whoever comes by often enough.</summary>
public sealed class EventRewardDataManager
{
    static EventRewardDataManager? s_instance;

    public static EventRewardDataManager Instance => s_instance ??= new EventRewardDataManager();

    public List<SaveEventRewardData> listEventRewardDatas => SaveGameManager.GetEventRewardData();

    /// <param name="param">Entries parted by "|": start, end, how often to come by, item, count. Dates are month, point and day.</param>
    public void LoadOnlineParam(string param)
    {
        if (string.IsNullOrEmpty(param)) return;
        var entries = param.Split('|');
        for (var i = 0; i < entries.Length; i++)
            if (entries[i].Split(',') is [var start, var end, var times, var item, var count] && int.TryParse(times, out var totalTime)
                && int.TryParse(count, out var rewardCount))
                SaveGameManager.AddEventReward(new SaveEventRewardData(i, start, end, totalTime, item, rewardCount));
    }

    /// <summary>The event that is on today.</summary>
    public SaveEventRewardData? AnalyzeEventDate() => listEventRewardDatas.Find(IsBetweenDate);

    public bool IsBetweenDate(SaveEventRewardData data)
    {
        if (!TryParse(data.startTime, out var start) || !TryParse(data.endTime, out var end)) return false;
        var today = (Time.Clock().Month, Time.Clock().Day);
        var (hasBegun, isNotOver) = (today.CompareTo(start) >= 0, today.CompareTo(end) <= 0);

        // One that begins in a later month than it ends goes on into the new year.
        return IsOverMonth(start.Month, end.Month) ? hasBegun && isNotOver : hasBegun || isNotOver;
    }

    /// <summary>A date as Chinese readers write it.</summary>
    public string? GetDate(string time) => TryParse(time, out var date) ? $"{date.Month}月{date.Day}日" : null;

    static bool TryParse(string? time, out (int Month, int Day) date)
    {
        date = default;
        return time?.Split('.') is [var month, var day] && int.TryParse(month, out date.Month) && int.TryParse(day, out date.Day)
            && date.Month is >= 1 and <= 12;
    }

    public void ModifyEventRewardData(SaveEventRewardData data) => SaveGameManager.ModifyEventRewardData(data);

    public bool IsOverMonth(int startMonth, int endMonth) => endMonth >= startMonth;
}
