namespace Vornhale.Game;

/// <summary>The front of the online services. Never logged in: whatever is asked of the server fails in the next frame.</summary>
public sealed partial class OnlineManager : Singleton<OnlineManager>
{
    public const string LastPlayerIdKey = "last_online_player_id";
    public const string SaveGamePlayerNameKey = "online_player_name";
    public const string SaveGamePlayerAvatarKey = "online_player_avatar";

    readonly List<OnlineTask> m_queuedTasks = [];

    public event Action? LoggedIn;

    public event Action? LoggedOut;

    public event Action<OnlineClient.Result>? LoginFailed;

    public event Action? ConfigChanged;

    public event Action? FriendPlayersChanged;

    public event Action<OnlineClient.Result>? NewsItemsLoaded;

    public bool IsLoggedIn => false;

    public bool IsLoggingIn => false;

    public OnlineClient.Result LastLoginError { get; private set; } = OnlineClient.Result.InProgress;

    public OnlineClient.Result LastFriendLookupError { get; private set; } = OnlineClient.Result.InProgress;

    public OnlinePlayer Player { get; private set; } = new();

    public List<OnlinePlayer> FriendPlayers { get; } = [];

    public string LastPlayerId => Preferences.GetText(LastPlayerIdKey);

    public string PlayerName
    {
        get => SaveGameManager.GetString(SaveGamePlayerNameKey);
        set
        {
            SaveGameManager.SetString(SaveGamePlayerNameKey, value);
            Player.name = value;
        }
    }

    /// <summary>Name of an item of the set "avatar".</summary>
    public string PlayerAvatar
    {
        get => SaveGameManager.GetString(SaveGamePlayerAvatarKey);
        set
        {
            SaveGameManager.SetString(SaveGamePlayerAvatarKey, value);
            Player.avatar = value;
        }
    }

    /// <summary>Lets the queue of requests begin.</summary>
    public void Init() { }

    public bool GetConfigFlag(string flag) => false;

    public void SetPlayer(OnlinePlayer player) => Player = player;

    public void LookupFriends() { }

    public void LoadNews(bool clearCache) { }

    public void AddTask(OnlineTask task, Action<OnlineTask>? finishedCallback = null)
    {
        if (finishedCallback is not null) task.Finished += finishedCallback;
        m_queuedTasks.Add(task);
    }

    public T? FindTask<T>(Predicate<T>? predicate = null) where T : OnlineTask
    {
        foreach (var task in m_queuedTasks)
            if (task is T match && (predicate is null || predicate(match))) return match;
        return null;
    }

    public void RemoveAllTasks<T>() where T : OnlineTask
    {
        for (var i = m_queuedTasks.Count - 1; i >= 0; i--)
        {
            if (m_queuedTasks[i] is not T task) continue;
            m_queuedTasks.RemoveAt(i);
            task.Finish(OnlineClient.Result.Aborted);
        }
    }

    protected override void OnFrame()
    {
        for (var count = m_queuedTasks.Count; count > 0 && m_queuedTasks.Count > 0; count--)
        {
            var task = m_queuedTasks[0];
            m_queuedTasks.RemoveAt(0);
            task.Finish(task.Run());
        }
    }
}
