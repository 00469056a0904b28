namespace Vornhale.Gui;

// The line for the player's name beside a new best score.
public sealed partial class GUIScreen_GameOver
{
    public GUIPlayerName? playerName;

    void WireName()
    {
        if (playerName is not { } editor) return;
        editor.NameChanged += _ => Sign();
        editor.AvatarChanged += _ => Sign();

        // Selects the button that leads on again, for keys.
        editor.EditStopped += () =>
        {
            if (UiInput.Scheme != ControlScheme.Mouse) UiInput.Selected = submitButton?.Object;
        };
    }

    /// <summary>Writes name and face into the run's row, which is on the list already.</summary>
    void Sign()
    {
        if (m_leaderboardEntry is { } entry)
            SaveGameManager.SignLeaderboardEntry(entry, SaveGameManager.LocalPlayerName, SaveGameManager.LocalPlayerAvatar?.IconName ?? "");
    }

    public override bool OnBack()
    {
        if (playerName is not { IsEditing: true } editor) return false;
        editor.StopEditing();
        return true;
    }
}
