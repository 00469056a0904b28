/*
 * Passes notices to a popup, and login requests to the re-login piece or, where isRelogin is
 * false, to the Android launch object. If the chosen target does not exist, the request is dropped
 * without a sign.
 */
namespace Vornhale.Gui;

// Notices and logins of the publisher's services.
public sealed partial class GUIScreenManager
{
    void IScreens.ShowNotice(string text, Action? onConfirmed) => GameTools.PopWindows("NOTICE", text, onConfirmed);

    void IScreens.AskToLogIn() => GUIPiece.Get<GUIPiece_ReLogin>()?.Show();

    void IScreens.SetStartGameButton(bool isRelogin, bool isShown)
    {
        if (isRelogin) GUIPiece.Get<GUIPiece_ReLogin>()?.SetStartGameButtonState(isShown);
        else AndroidLaunch.Instance?.SetStartGameButtonState(isShown);
    }

    void IScreens.ContinueGame(bool isRelogin)
    {
        if (isRelogin) GUIPiece.Get<GUIPiece_ReLogin>()?.Hide();
        else AndroidLaunch.Instance?.GameContinue();
    }
}
