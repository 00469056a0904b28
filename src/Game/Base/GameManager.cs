namespace Vornhale.Game;

/// <summary>Creates the managers of the game scene and leads from start-up to the title.</summary>
public sealed class GameManager : Component
{
    public enum State { Initialising = 0, Title = 1 }

    static readonly string[] s_defaultNames = [SaveGameManager.DefaultPlayerName, "小雪人"];

    static GameManager? s_instance;

    /// <summary>Of no effect: the scene in which the game begins brings its own.</summary>
    public PlatformManager? platformManagerTemplate;
    public SceneObject?[] managerTemplates = [];
    public Action<State>? OnStateChanged;
    public Action? SubmitHighScores;

    /// <summary>Stored for whoever has not chosen a name, one of them by chance. No list shows them.</summary>
    public string[] defaultNames = [.. s_defaultNames];

    /// <summary>The player, as the publisher's community knows him. Nothing asks for it.</summary>
    public static string? androidCmtyUid;

    State m_state;

    public static GameManager? Instance => s_instance.OrNull();

    public static bool HasApplicationQuit { get; set; }

    public bool Initialising => m_state == State.Initialising;

    protected override void OnCreated()
    {
        s_instance = this;
        PlatformManager.CreateMissing(managerTemplates, Object.Parent);
        RandomUtils.InitialSeed = (int)Rng.State;
    }

    protected override void OnEnabled()
    {
        TimeScaleManager.Reset();
        Mixer.MasterVolume = 1;
        SetState(State.Initialising);
    }

    protected override void OnStarted() => OnlineSwitchConfig.debugPrint();

    protected override void OnFrame()
    {
        if (Initialising && Location.Instance is not null) Initialise();
    }

    protected override void OnQuitting() => HasApplicationQuit = true;

    public void Initialise()
    {
        RankManager.Instance?.Load();
        SetState(State.Title);
    }

    public void SetState(State state)
    {
        if (m_state == state) return;
        m_state = state;
        OnStateChanged?.Invoke(state);
    }

    public static bool IsNameless(string name) => name.Length == 0 || s_defaultNames.Contains(name);

    /// <summary>Gives the online player a name; without one, any of the default names if there is none yet.</summary>
    public void SetNickName(string? newPlayerName)
    {
        if (OnlineManager.Instance is not { } online) return;
        if (newPlayerName is not null) online.PlayerName = newPlayerName;
        if (online.PlayerName.Length == 0) online.PlayerName = defaultNames[Random.Shared.Next(defaultNames.Length)];
    }

    /// <summary>Forgets everything the player has done, settings included.</summary>
    public void NukeSaveGame()
    {
        SaveGameManager.DeleteAll();
        Preferences.DeleteAll();
        SaveGameManager.ResetManagers();
    }

    /// <summary>A name that the player chose stays; an empty or default one gives way to the account's.</summary>
    public void OnAccountManager(CommunityUser? user, string? error)
    {
        if (!string.IsNullOrEmpty(error) || user is null) return;
        SubmitHighScores?.Invoke();
        androidCmtyUid = user.UserId;
        if (user.MustChooseNickName) SetNickName(null);
        else if (OnlineManager.Instance is { } online && (online.PlayerName.Length == 0 || defaultNames.Contains(online.PlayerName)))
            online.PlayerName = user.NickName;
    }
}
