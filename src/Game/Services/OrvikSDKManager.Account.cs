namespace Vornhale.Game;

// Login, hours of play, and the way out that one does not choose.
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

    /// <summary>Hears how a login by an account elsewhere has gone: fields between commas, the first "success" and the second the account's id.</summary>
    public static Action<string>? loginCallBack;

    /// <summary>The game has to end. Nothing takes that back.</summary>
    public static bool IsForceExit { get; private set; }

    public static string ForceExitMsg { get; private set; } = "";

    public static IPublisher Publisher { get; set; } = IPublisher.None;

    public GameUser? gameUser;

    /// <summary>The login under way was asked for in the middle of the game.</summary>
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

    /// <param name="isRelogin">In the middle of the game.</param>
    /// <param name="type">Not needed: the device logs in.</param>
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

        // Some come without a name of their own.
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

    /// <param name="logintype">A number: 1 is QQ, 2 WeChat, 4 a guest.</param>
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

    /// <summary>The publisher ends the game, for this reason. A run under way is not cut off.</summary>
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

    /// <summary>Tells a player who comes back to the window once more that the game has to end.</summary>
    protected override void OnFocusChanged(bool focused)
    {
        CancelCall(ForceExitGame);
        if (focused && IsForceExit) CallLater(ForceExitGame, ShortWait);
    }

    /// <summary>The player has confirmed that the game is to end.</summary>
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
