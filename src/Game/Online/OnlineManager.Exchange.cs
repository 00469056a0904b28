namespace Vornhale.Game;

// After each login and each run, the player and their friends exchange their scores. A run only uses the scores that are there when it begins, as no run waits
// for a server.
public sealed partial class OnlineManager
{
    bool m_isExchangeDue;

    // The mission whose scores are fetched. Empty if the scores of all missions are fetched.
    string m_missionToCompare = "";

    /// <summary>Requests an exchange of this mission's scores with friends. Call it once the run's score has been added to the mission's list.</summary>
    public void TellOfRun(string missionId)
    {
        if (!m_isExchangeDue) m_missionToCompare = missionId;
        m_isExchangeDue = true;
    }

    /// <summary>Requests an exchange of all missions' scores, as there may be a new friend.</summary>
    public void TellOfFriend() => (m_isExchangeDue, m_missionToCompare) = (true, "");

    void Exchange()
    {
        if (!m_isExchangeDue || !IsLoggedIn || ItemManager.Instance is not { IsLoaded: true }) return;
        m_isExchangeDue = false;
        SaveGameManager.UpdateProfile();
        SaveGameManager.CurrentSaveGame.SubmitHighScores();
        LookupFriends();

        // Done even without friends, as these lists tell which of the player's own scores the server has lost.
        foreach (var group in LeaderboardManager.Instance?.LeaderboardGroups ?? [])
            if (m_missionToCompare.Length == 0 || m_missionToCompare == group.MissionId) group.FetchFriends();
    }
}
