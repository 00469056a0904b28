namespace Vornhale.Game;

/// <summary>
/// The game's access to the online services: who is logged in, what the server knows about the player and their friends, and the queue of requests, which are
/// sent one at a time. No requests are sent before <see cref="Init"/>.
/// </summary>
public sealed partial class OnlineManager : Singleton<OnlineManager>
{
    /// <summary>Whether the server refuses logins from this version of the game.</summary>
    public static bool IsGameUpdateRequiredForLogin { get; private set; }

    public static bool IsGameUpdateRequiredForScores { get; private set; }

    static bool HasServer => OnlineClient.Instance is { HasServer: true };

    bool m_canProcessTasks;

    protected override void OnCreated()
    {
        base.OnCreated();
        IsGameUpdateRequiredForLogin = IsGameUpdateRequiredForScores = false;
        m_loginTask = new();
        m_loginTask.Finished += OnLoginFinished;
        m_loginTask.Restarted += OnLoginRestarted;
        OnlineAccount.Linked += OnAccountChanged;
        OnlineAccount.Unlinked += OnAccountChanged;
        LocManager.LanguageChanged += UpdateDevice;
    }

    protected override void OnStarted()
    {
        m_almanacConfig = AlmanacOfTheGame.ReadConfig();
        if (OnlineClient.Instance is { ServerRefusal: not OnlineClient.Result.OK and var refusal }) LastLoginError = refusal;
        if (!HasServer) return;
        AddTask(new OnlineTask_ServerStatus());
        if (!HasTask(m_loginTask)) AddTask(m_loginTask);
    }

    protected override void OnDestroyed()
    {
        OnlineAccount.Linked -= OnAccountChanged;
        OnlineAccount.Unlinked -= OnAccountChanged;
        LocManager.LanguageChanged -= UpdateDevice;
        base.OnDestroyed();
    }

    void OnAccountChanged(OnlineAccount account) => LookupFriends();

    /// <summary>Starts sending the requests in the queue.</summary>
    public void Init() => m_canProcessTasks = true;

    protected override void OnFrame()
    {
        if (!m_canProcessTasks) return;
        UseAlmanac();
        LogInAgain();
        Exchange();
        ProcessTasks();
    }
}
