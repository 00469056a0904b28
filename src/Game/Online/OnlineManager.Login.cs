namespace Vornhale.Game;

// Who is logged in, and what happens when that is lost.
public sealed partial class OnlineManager
{
    // Seconds after which somebody who could not log in tries again.
    const float LoginPause = 60;

    // Made when the manager comes alive, like whatever its template must not lend to each game.
    OnlineTask_Login m_loginTask = null!;
    float m_nextLogin = float.PositiveInfinity, m_lastRenewal = float.NegativeInfinity;

    public event Action? LoggedIn;

    public event Action? LoggedOut;

    /// <summary>A login is started anew; this is how the last one ended.</summary>
    public event Action<OnlineClient.Result>? LoginFailed;

    public bool IsLoggedIn { get; private set; }

    public bool IsLoggingIn => CurrentTask is OnlineTask_ServerStatus or OnlineTask_Login;

    /// <summary>A login is under way or next: whoever was refused for want of one can wait for it.</summary>
    public bool IsLoginExpected => IsLoggingIn || HasTask(m_loginTask);

    /// <summary>In progress as long as nobody has tried.</summary>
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

    /// <summary>The server does not know the player any more: everything stops, and the login comes first.</summary>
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

        // A server that takes the login and refuses what follows would be asked without end.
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

    /// <summary>Tries the login again from time to time, but only while nothing waits: a new login sends away all that does.</summary>
    void LogInAgain()
    {
        if (Time.RealNow < m_nextLogin || IsLoggedIn || BlockRequestsTimeRemaining > 0 || CurrentTask is not null || m_queuedTasks.Count > 0) return;
        QueueLogin();
    }

    /// <summary>Logs in anew, after so many seconds.</summary>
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
