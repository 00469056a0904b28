namespace Vornhale.Game;

// Login, hours of play, and the end of the game when the publisher demands it.
public sealed partial class OrvikSDKManager
{
    public enum PlayAction { Resume = 0, End = 1 }

    public enum AccountResult { Failed = 0, Succeeded = 1, Cancelled = 2, PluginFailed = 3, NoNetwork = 4, NeedsRealName = 5 }

    /// <summary>An account as the publisher knows it.</summary>
    public sealed class GameUser
    {
        public string playerId = "";
    }

    public const string QQWechatLogin_SUCCESS = "success";

    const int DeviceLogin = 1;
    const float ShortWait = 1, RunCheckPeriod = 0.3f;

    /// <summary>
    /// Called with the result of a login through an outside account. After a success, the text consists of fields separated by commas: the first is "success",
    /// the second the account's id.
    /// </summary>
    public static Action<string>? loginCallBack;

    /// <summary>Whether the game has to end. Once true, this stays true.</summary>
    public static bool IsForceExit { get; private set; }

    public static string ForceExitMsg { get; private set; } = "";

    public static IPublisher Publisher { get; set; } = IPublisher.None;

    public GameUser? gameUser;

    /// <summary>Whether the current login was asked for in the middle of the game.</summary>
    public bool IsRelogin;

    bool m_isQQorWechatLogin;

    public bool isQQorWechatLogin() => m_isQQorWechatLogin;

    public static bool NetworkReachable() => Publisher.HasNetwork;

    protected override void OnCreated()
    {
        base.OnCreated();
        Publisher.StartPlayTime();
    }

    // ---- login ----

    /// <param name="isRelogin">Whether the login was asked for in the middle of the game.</param>
    /// <param name="type">Ignored, as the device's own login is always used.</param>
    public void Login(bool isRelogin, string? type)
    {
        IsRelogin = isRelogin;
        if (Publisher.HasNetwork)
        {
            Publisher.LogIn(DeviceLogin);
        }
        else if (CompulsoryNetworking())
        {
            Screens.Current.ShowNotice("LOGIN_NO_NETWORK", Runtime.Quit);
        }
        else
        {
            gameUser = new GameUser { playerId = Publisher.DeviceId };
            Publisher.Submit(gameUser.playerId);
            GameContinue();
        }
    }

    public void OnLogin(AccountResult result, GameUser? user)
    {
        if (result != AccountResult.Succeeded)
        {
            Screens.Current.ShowNotice("LOGIN_FAILED", () => Screens.Current.SetStartGameButton(IsRelogin, true));
            return;
        }
        if (user is null) return;
        gameUser = user;

        // Some accounts come without an id. The device's id then takes its place.
        if (user.playerId.Length == 0) user.playerId = Publisher.DeviceId;
        Publisher.Submit(user.playerId);
        Publisher.CheckAge(user.playerId, OnAgeChecked);
    }

    void OnAgeChecked(PlayAction action)
    {
        if (action == PlayAction.End) QuitGame(Terms.Translate("PLAY_TIME_CLOSED"));
        else Publisher.ReportOnline((isWelcome, reason) =>
        {
            if (isWelcome) CallLater(GameContinue, ShortWait);
            else QuitGame(reason);
        });
    }

    public void GameContinue() => Screens.Current.ContinueGame(IsRelogin);

    public void OnLogout(AccountResult result)
    {
        if (result == AccountResult.Failed) Screens.Current.ShowNotice("LOGOUT_FAILED", null);
        else if (result == AccountResult.Succeeded) Screens.Current.AskToLogIn();
    }

    /// <param name="logintype">A number: 1 is QQ, 2 WeChat, 4 a guest. <see cref="Login"/> uses 1 as well, for the device itself.</param>
    public void QQAndWechatLogin(string logintype) => Publisher.LogIn(GameUtils.StringToInt(logintype, 0));

    public void QQAndWechatLogout() => Publisher.LogOut();

    public void QQAndWechatLoginCallback(string msg)
    {
        if (msg.Split(',')[0] == QQWechatLogin_SUCCESS) m_isQQorWechatLogin = true;
        loginCallBack?.Invoke(msg);
    }

    // ---- hours of play ----

    public void OnPlayTimeStarted(bool hasSucceeded, string content)
    {
        if (hasSucceeded) CallLater(delayShowStartGameButton, ShortWait);
        else QuitGame(content);
    }

    public void OnTimeLimit(PlayAction action, string content)
    {
        if (action == PlayAction.End) QuitGame(content);
        else if (action == PlayAction.Resume) Screens.Current.ShowNotice(content, null);
    }

    public void OnDisconnected() => Publisher.ReportOnline((isWelcome, reason) =>
    {
        if (!isWelcome) QuitGame(reason);
    });

    public void delayShowStartGameButton() => Screens.Current.SetStartGameButton(isRelogin: false, !IsForceExit);

    // ---- the end ----

    /// <summary>Called when the publisher ends the game, with the reason to show. If a run is under way, the player can finish it first.</summary>
    public void QuitGame(string msg)
    {
        ForceExitMsg = msg;
        CheckGameState();
    }

    void CheckGameState()
    {
        CancelCall(CheckGameState);
        if (Mission.Instance is { IsRunning: true }) CallLater(CheckGameState, RunCheckPeriod);
        else ForceExitGameTips();
    }

    void ForceExitGameTips()
    {
        IsForceExit = true;
        CancelCall(GameContinue);
        Screens.Current.ShowNotice(ForceExitMsg, () =>
        {
            Screens.Current.AskToLogIn();
            ShowExitGame("");
        });
    }

    void ForceExitGame() => Screens.Current.ShowNotice(ForceExitMsg, () => ShowExitGame(""));

    /// <summary>Reminds players who come back to the window that the game has to end.</summary>
    protected override void OnFocusChanged(bool focused)
    {
        CancelCall(ForceExitGame);
        if (focused && IsForceExit) CallLater(ForceExitGame, ShortWait);
    }

    /// <summary>Tells the publisher that the player is leaving. Saves and ends the game once that is confirmed.</summary>
    public static void ShowExitGame(string msg) => Publisher.ReportOffline(() => Publisher.ConfirmExit(answer =>
    {
        if (!IsYes(answer)) return;
        SaveGameManager.Save();
        Runtime.Quit();
    }));

    static bool IsYes(string answer)
    {
        try { return Json.Parse(answer) is Dictionary<string, object?> table && table.TryGetValue("code", out var code) && code is "1" or 1.0; }
        catch (FormatException) { return false; }
    }
}
