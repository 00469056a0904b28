namespace Vornhale.Gui;

/// <summary>The account was logged out: in again, or the game rests.</summary>
public sealed class GUIPiece_ReLogin : GUIPiece
{
    public void SetStartGameButtonState(bool state) { }
}
