namespace Vornhale.Game;

// After each login and each run, friends learn what the player has reached, and he what they have. The next run shows it: none waits for a server.
public sealed partial class OnlineManager
{
    bool m_isExchangeDue;

    // The mission of the last run; empty for all.
    string m_missionToCompare = "";

    /// <summary>The run's score is in its list.</summary>
    public void TellOfRun(string missionId)
    {
        if (!m_isExchangeDue) m_missionToCompare = missionId;
        m_isExchangeDue = true;
    }

    /// <summary>Asks for all lists of scores once more, as there may be a new friend.</summary>
    public void TellOfFriend() => (m_isExchangeDue, m_missionToCompare) = (true, "");

    void Exchange()
    {
        if (!m_isExchangeDue || !IsLoggedIn || ItemManager.Instance is not { IsLoaded: true }) return;
        m_isExchangeDue = false;
        SaveGameManager.UpdateProfile();
        SaveGameManager.CurrentSaveGame.SubmitHighScores();
        LookupFriends();
        if (SaveGameManager.Friends.Count == 0 && !OnlineTask_LookupAccountFriends.DoesAnyAccountHaveFriends()) return;
        foreach (var group in LeaderboardManager.Instance?.LeaderboardGroups ?? [])
            if (m_missionToCompare.Length == 0 || m_missionToCompare == group.MissionId) group.FetchFriends();
    }
}
