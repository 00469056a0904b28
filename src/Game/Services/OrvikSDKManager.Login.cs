/*
 * Answers login, exit, page and photo requests on the instance with methods that do nothing, and
 * reports a reachable network and no page of further games, so callers get no callback to wait
 * for.
 */
namespace Vornhale.Game;

// Login, pages and the way out.
public sealed partial class OrvikSDKManager
{
    public void Login(bool isRelogin, string type) { }

    public void GameContinue() { }

    public bool NetworkReachable() => true;

    /// <summary>The player asks to leave.</summary>
    public void ShowExitGame(string msg) { }

    public void QuitGame(string msg) { }

    public void ShowRate() { }

    public void ShowMoreGame() { }

    public bool isShowMoreGame() => false;

    public void GetTermsLink() { }

    public void GetPolicyLink() { }

    public void OpenWebPage(string url) { }

    public void SaveSharePhotoToAlbum(string imageName) { }
}
