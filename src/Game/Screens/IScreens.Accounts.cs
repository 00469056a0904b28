namespace Vornhale.Game;

// What the publisher's services have to say. Without screens nobody is there to read it.
public partial interface IScreens
{
    /// <summary>A message with one button.</summary>
    /// <param name="text">A term, or the text itself.</param>
    void ShowNotice(string text, Action? onConfirmed) { }

    /// <summary>Covers the game until somebody has logged in.</summary>
    void AskToLogIn() { }

    /// <param name="isRelogin">That of the page which covers the game, not the first one.</param>
    void SetStartGameButton(bool isRelogin, bool isShown) { }

    /// <summary>The login has gone through.</summary>
    void ContinueGame(bool isRelogin) { }
}
