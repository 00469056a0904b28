namespace Vornhale.Gui;

// Whoever comes by on another day finds a present.
public sealed partial class GUIScreen_Title
{
    const int ShortestMonth = 28;

    /// <summary>Days are known by their number in the month.</summary>
    static void CheckDay()
    {
        // A newcomer wants to ride; his first present comes after that.
        if (Mission.OverallRunCount == 0) return;
        var (today, last) = (Time.Clock().Day, SaveGameManager.CurrentLogin);
        if (today == last)
        {
            // The game may have ended while the calendar was open.
            s_isCalendarDue |= SaveGameManager.CanAppendingReward && !GUIPiece_NoviceAward.WasSeenOn(today) && NoviceAwardManager.Instance?.CanReceive() == true;
            return;
        }
        SaveGameManager.CurrentLogin = today;
        SaveGameManager.GetReward = true;
        SaveGameManager.ThirtyDay++;
        if (today != last + 1 && !(today == 1 && last >= ShortestMonth)) SaveGameManager.LoginSuccess = 0;
        s_isCalendarDue = SaveGameManager.CanAppendingReward = NoviceAwardManager.Instance?.CanReceive() == true;
    }
}
