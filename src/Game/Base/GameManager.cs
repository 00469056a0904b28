namespace Vornhale.Game;

/// <summary>
/// Loads the player's rank once the first place is there, and gives a name to players who have not chosen one. Can also create managers from templates, but the
/// start scene already has them all.
/// </summary>
public sealed class GameManager : Component
{
    public enum State { Initialising = 0, Title = 1 }

    static readonly string[] s_defaultNames = [SaveGameManager.DefaultPlayerName, "小雪人"];

    static GameManager? s_instance;

    /// <summary>Has no effect: the start scene lists all managers itself, so no platform manager is needed.</summary>
    public PlatformManager? platformManagerTemplate;
    public SceneObject?[] managerTemplates = [];
    public Action<State>? OnStateChanged;
    public Action? SubmitHighScores;

    /// <summary>If a player has not chosen a name, one of these is stored, picked at random. Lists never show them.</summary>
    public string[] defaultNames = [.. s_defaultNames];

    /// <summary>The player's id in the publisher's community. Nothing reads it.</summary>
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

    /// <summary>Gives the online player a name. If null, a player who has no name yet gets one of the default names, at random.</summary>
    public void SetNickName(string? newPlayerName)
    {
        if (OnlineManager.Instance is not { } online) return;
        if (newPlayerName is not null) online.PlayerName = newPlayerName;
        if (online.PlayerName.Length == 0) online.PlayerName = defaultNames[Random.Shared.Next(defaultNames.Length)];
    }

    /// <summary>Deletes the player's progress and settings.</summary>
    public void NukeSaveGame()
    {
        SaveGameManager.DeleteAll();
        Preferences.DeleteAll();
        SaveGameManager.ResetManagers();
    }

    /// <summary>
    /// Takes over the account's name if the player has no name yet, or only a default one. A name that the player has chosen stays. If the account has no name
    /// either, the player gets a default one.
    /// </summary>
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
