namespace Vornhale.Game;

// What the publisher's services have to say. Without screens nobody is there to read it.
public partial interface IScreens
{
    /// <summary>Shows a message with one button.</summary>
    /// <param name="text">A term, or the text itself.</param>
    void ShowNotice(string text, Action? onConfirmed) { }

    /// <summary>Covers the game until somebody has logged in.</summary>
    void AskToLogIn() { }

    /// <param name="isRelogin">True for the button on the page that covers the game after a logout, false for the one on the page before the game.</param>
    void SetStartGameButton(bool isRelogin, bool isShown) { }

    /// <summary>Lets the game go on. Called after the login, or if none is needed.</summary>
    void ContinueGame(bool isRelogin) { }
}
