namespace Vornhale.Game;

// Who is logged in, and what happens when a login is lost.
public sealed partial class OnlineManager
{
    // Seconds after which a failed login is tried again.
    const float LoginPause = 60;

    OnlineTask_Login m_loginTask = null!;
    float m_nextLogin = float.PositiveInfinity, m_lastRenewal = float.NegativeInfinity;

    public event Action? LoggedIn;

    public event Action? LoggedOut;

    /// <summary>Raised not when a login fails, but when the next one is queued. Handlers get the result of the earlier one.</summary>
    public event Action<OnlineClient.Result>? LoginFailed;

    public bool IsLoggedIn { get; private set; }

    /// <summary>How often the player has been logged in since the game started.</summary>
    public int LoginCount { get; private set; }

    public bool IsLoggingIn => CurrentTask is OnlineTask_ServerStatus or OnlineTask_Login;

    /// <summary>Whether a login is under way or queued. If a request was refused because nobody was logged in, it is worth waiting for that login.</summary>
    public bool IsLoginExpected => IsLoggingIn || HasTask(m_loginTask);

    /// <summary>How the last login ended, or why the server that the player has named is not used. In progress as long as neither is known.</summary>
    public OnlineClient.Result LastLoginError { get; private set; } = OnlineClient.Result.InProgress;

    void OnLoginFinished(OnlineTask task)
    {
        LastLoginError = task.LastResult;
        if (task.LastResult != OnlineClient.Result.OK)
        {
            if (task.LastResult != OnlineClient.Result.GameUpdateRequiredForLogin) m_nextLogin = Time.RealNow + LoginPause;
            UseAlmanacConfig();
            return;
        }
        m_nextLogin = float.PositiveInfinity;
        IsLoggedIn = true;
        LoginCount++;
        SetPlayer(m_loginTask.Player);
        SetConfig(m_loginTask.Config);
        LoggedIn?.Invoke();
        LookupFriends();
        TellOfFriend();
    }

    void OnLoginRestarted(OnlineTask task)
    {
        LastLoginError = task.LastResult;
        AbortQueuedTasks();
        LoginFailed?.Invoke(task.LastResult);
    }

    /// <summary>Called when the server does not know the player any more. Aborts all requests and logs in again, but not more than once a minute.</summary>
    void HandleLostLogin(OnlineTask task)
    {
        if (IsLoggedIn)
        {
            IsLoggedIn = false;
            if (CurrentTask is { } current)
            {
                CurrentTask = null;
                current.Abort(OnlineClient.Result.Aborted);
            }
            AbortQueuedTasks();
            LoggedOut?.Invoke();
        }
        if (task == m_loginTask) return;

        // Waits before the next login. Otherwise, a server that accepts the login but refuses what follows would be asked for ever.
        if (Time.RealNow < m_lastRenewal + LoginPause)
        {
            Block(OnlineClient.Result.NotLoggedIn);
            m_nextLogin = Time.RealNow + LoginPause;
            return;
        }
        m_lastRenewal = Time.RealNow;
        QueueLogin();
    }

    void QueueLogin()
    {
        if (HasTask(m_loginTask)) return;
        m_nextLogin = float.PositiveInfinity;
        m_loginTask.Restart();
        AddTask(m_loginTask);
    }

    /// <summary>Tries the login again from time to time, but only while no request is waiting: a new login would abort all requests.</summary>
    void LogInAgain()
    {
        if (Time.RealNow < m_nextLogin || IsLoggedIn || BlockRequestsTimeRemaining > 0 || CurrentTask is not null || m_queuedTasks.Count > 0) return;
        QueueLogin();
    }

    /// <summary>Logs in again, after this many seconds.</summary>
    public void TestLogin(float loginDelay)
    {
        m_loginTask.TimeToLogin = Time.RealNow + loginDelay;
        QueueLogin();
    }

    public void TestLogout(float loginDelay)
    {
        IsLoggedIn = false;
        TestLogin(loginDelay);
    }
}
