namespace Vornhale.Gui;

/// <summary>Asks which account the player wants to log in with.</summary>
public sealed class GUIPiece_wechatLogin : GUIPiece
{
    public const string GuestLoginKey = "guestLogin", ShowWarningKey = "showWarning";

    const string QQ = "1", WeChat = "2", Guest = "4";

    public GUIButton? wechatButton, qqButton, guestButton;

    /// <summary>Whether the player can ask for a login. False after each request, until it is answered or a second has passed.</summary>
    public bool canLogin;

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(wechatButton, wechatLogin);
        GUIUtils.Listen(qqButton, qqLogin);
        GUIUtils.Listen(guestButton, guestLogin);
        canLogin = true;
    }

    public void wechatLogin(GUIButton button) => LogIn(WeChat);

    public void qqLogin(GUIButton button) => LogIn(QQ);

    public void guestLogin(GUIButton button) => LogIn(Guest);

    void LogIn(string type)
    {
        if (!canLogin) return;
        canLogin = false;
        Preferences.SetInt(GuestLoginKey, type == Guest ? 1 : 0);

        // Unsubscribes first, as the last request may never have been answered.
        OrvikSDKManager.loginCallBack -= LoginCallback;
        OrvikSDKManager.loginCallBack += LoginCallback;
        OrvikSDKManager.Instance?.QQAndWechatLogin(type);
        CallLater(AllowLogin, 1);
    }

    void AllowLogin() => canLogin = true;

    public void LoginCallback(string msg)
    {
        canLogin = true;
        OrvikSDKManager.loginCallBack -= LoginCallback;
        if (msg.Split(',') is not [OrvikSDKManager.QQWechatLogin_SUCCESS, { Length: > 0 } account, ..]) return;
        Hide();
        SaveGameManager.setGamePath(account);
        SaveGameManager.canSave();
        SaveGameManager.Save();
        if (Preferences.GetInt(ShowWarningKey) == 0) Preferences.SetInt(ShowWarningKey, 1);
    }
}
