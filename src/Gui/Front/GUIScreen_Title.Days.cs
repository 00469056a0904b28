namespace Vornhale.Gui;

// Notices that a new day has begun, and that a door of the calendar can be opened.
public sealed partial class GUIScreen_Title
{
    const int ShortestMonth = 28;

    /// <summary>Key for the full date of the last visit. Older saves do not have it, and only know the day of the month.</summary>
    const string LastDateKey = "login_date";

    static void CheckDay()
    {
        // New players want to ride; their first present comes after that.
        if (Mission.OverallRunCount == 0) return;
        var date = DateOnly.FromDateTime(Time.Clock());
        var (today, last, lastDate) = (date.Day, SaveGameManager.CurrentLogin, SaveGameManager.GetProperty(LastDateKey));
        SaveGameManager.SetProperty(LastDateKey, date.DayNumber);
        if (lastDate > 0 ? lastDate == date.DayNumber : today == last) return;
        SaveGameManager.CurrentLogin = today;
        SaveGameManager.GetReward = true;
        SaveGameManager.ThirtyDay++;
        var isNextDay = lastDate > 0 ? lastDate == date.DayNumber - 1 : today == last + 1 || (today == 1 && last >= ShortestMonth);
        if (!isNextDay) SaveGameManager.LoginSuccess = 0;
        SaveGameManager.CanAppendingReward = NoviceAwardManager.Instance?.CanReceive() == true;
    }
}
