namespace Vornhale.Gui;

// The line for the player's name below a new best score.
public sealed partial class GUIScreen_GameOver
{
    public GUIPlayerName? playerName;

    void WireName()
    {
        if (playerName is not { } editor) return;
        editor.NameChanged += _ => Sign();
        editor.AvatarChanged += _ => Sign();

        // With keys, the button that leads on is selected again.
        editor.EditStopped += () =>
        {
            if (UiInput.Scheme != ControlScheme.Mouse) UiInput.Selected = submitButton?.Object;
        };
    }

    /// <summary>Writes the player's name and face into the row for this run, which is on the list of scores already.</summary>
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
