namespace Vornhale.Game;

// What the publisher's services have to say. Without screens nobody is there to read it.
public partial interface IScreens
{
    /// <summary>Shows a message with one button.</summary>
    /// <param name="text">A term, or the text itself.</param>
    void ShowNotice(string text, Action? onConfirmed) { }

    /// <summary>Asks for a new login. Called after a logout, and when the publisher ends the game.</summary>
    void AskToLogIn() { }

    /// <param name="isRelogin">True for a login in the middle of the game, false for the page before the game.</param>
    void SetStartGameButton(bool isRelogin, bool isShown) { }

    /// <summary>Lets the game go on. Called after the login, or if none is needed.</summary>
    void ContinueGame(bool isRelogin) { }
}
