namespace Vornhale.Gui;

// Puts away what a match has left on the screen.
public sealed partial class GUIScreen_Title
{
    static void PutMatchAway()
    {
        GUIPiece.Get<GUIPiece_GameNetChallenge>()?.Hide();
        GUIPiece.Get<GUIPiece_GameNetPoints>()?.Hide();
        GUIPiece.Get<GUIPiece_GamePowerup>()?.Hide();
    }
}
