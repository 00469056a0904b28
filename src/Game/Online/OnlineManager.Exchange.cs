namespace Vornhale.Game;

// After each login and each run, friends learn what the player has reached, and he what they have. The next run shows it: none waits for a server.
public sealed partial class OnlineManager
{
    bool m_isExchangeDue;

    void Exchange()
    {
        if (!m_isExchangeDue || !IsLoggedIn || ItemManager.Instance is not { IsLoaded: true }) return;
        m_isExchangeDue = false;
        SaveGameManager.UpdateProfile();
        SaveGameManager.CurrentSaveGame.SubmitHighScores();
    }
}
