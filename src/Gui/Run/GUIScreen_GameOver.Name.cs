namespace Vornhale.Gui;

// A new best is signed where it is made.
public sealed partial class GUIScreen_GameOver
{
    public GUIPlayerName? playerName;

    void WireName()
    {
        if (playerName is not { } editor) return;
        editor.NameChanged += _ => Sign();
        editor.AvatarChanged += _ => Sign();

        // The usual press leads on again.
        editor.EditStopped += () =>
        {
            if (UiInput.Scheme != ControlScheme.Mouse) UiInput.Selected = submitButton?.Object;
        };
    }

    /// <summary>The run stands on the list already.</summary>
    void Sign()
    {
        if (m_leaderboardEntry is { } entry) SaveGameManager.SignLeaderboardEntry(entry, SaveGameManager.LocalPlayerName, SaveGameManager.LocalPlayerAvatar?.IconName ?? "");
    }

    public override bool OnBack()
    {
        if (playerName is not { IsEditing: true } editor) return false;
        editor.StopEditing();
        return true;
    }
}
