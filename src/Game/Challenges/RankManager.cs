namespace Vornhale.Game;

/// <summary>The player's rank, worked out from their stars, and the difficulty that they chose.</summary>
public sealed class RankManager : Singleton<RankManager>
{
    public sealed class RankDescriptor
    {
        public string name = "";

        /// <summary>Stars needed to leave this rank.</summary>
        public int starsToComplete = 3;
        public Sound? rankUpSound;
        public Reward[] rewards = [];
    }

    const string DifficultyKey = "difficulty";

    public RankDescriptor[] rankDescriptors = [new()];
    public Difficulty defaultDifficulty = Difficulty.Hard;

    public static event Action? Loaded;
    public static event Action<Difficulty>? DifficultyChanged;

    int m_currentRank = 1;
    Difficulty m_currentDifficulty;

    public int CurrentRank => m_currentRank;

    /// <summary>Stars gathered towards the next rank.</summary>
    public int StarsForCurrentRank { get; set; }

    public RankDescriptor? CurrentRankDescriptor => GetRankDescriptor(m_currentRank);

    public RankDescriptor? GetRankDescriptor(int rank) => rank >= 1 && rank <= rankDescriptors.Length ? rankDescriptors[rank - 1] : null;

    /// <summary>The id under which the save game remembers that a reward was given.</summary>
    public static string GetRewardId(int rank, int index) => $"rank_{rank}_reward_{index + 1}";

    public Reward[]? GetRewardsForRank(int rank) => GetRankDescriptor(rank)?.rewards;

    protected override void OnCreated()
    {
        base.OnCreated();
        UpdateDifficulty();
    }

    public void Load()
    {
        m_currentRank = 1;
        if (ChallengeManager.Instance is { } challenges)
        {
            challenges.CountStars();
            StarsForCurrentRank = challenges.TotalCurrentStars;
        }
        while (m_currentRank < rankDescriptors.Length && StarsForCurrentRank >= rankDescriptors[m_currentRank - 1].starsToComplete)
        {
            StarsForCurrentRank -= rankDescriptors[m_currentRank - 1].starsToComplete;
            m_currentRank++;
        }
        GiveWhatIsOwed();
        UpdateDifficulty();
        Loaded?.Invoke();
    }

    /// <summary>How many stars it takes to reach a rank.</summary>
    public int StarsUpTo(int rank) => rankDescriptors.Take(rank - 1).Sum(static one => one.starsToComplete);

    /// <summary>
    /// Gives the player all rewards that are due. This happens each time the rank is worked out, also at the start of the game, so that nothing is lost if the
    /// window is closed before a reward is unwrapped on screen.
    /// </summary>
    void GiveWhatIsOwed()
    {
        for (var rank = 1; rank <= m_currentRank; rank++)
            for (var i = 0; i < GetRewardsForRank(rank)?.Length; i++) Give(GetRewardsForRank(rank)![i], GetRewardId(rank, i));
        if (MissionManager.Instance is not { } missions) return;
        foreach (var mission in missions.mainMissions.Concat(missions.eventMissions))
            foreach (var medal in mission.medals)
                if (medal is { IsFinalised: true, Reward: { } reward }) Give(reward, medal.UniqueId);

        static void Give(Reward reward, string id)
        {
            if (reward.IsKey) reward.GiveToPlayer("");
            else if (!SaveGameManager.HasTransaction(id)) reward.GiveToPlayer(id);
        }
    }

    public Difficulty CurrentDifficulty
    {
        get => m_currentDifficulty;
        set
        {
            if (value == Difficulty.Unknown || value == m_currentDifficulty) return;
            OrvikDataAnalytics.TrackCustomEvent("ChoseDifficulty");
            m_currentDifficulty = value;
            Preferences.SetInt(DifficultyKey, (int)value, isChosen: true);
            DifficultyChanged?.Invoke(value);
        }
    }

    public void UpdateDifficulty()
    {
        m_currentDifficulty = defaultDifficulty;
        var stored = DifficultyUtils.DifficultyFromInt(Preferences.GetInt(DifficultyKey));
        if (stored == Difficulty.Unknown) Preferences.SetInt(DifficultyKey, (int)defaultDifficulty);
        else m_currentDifficulty = stored;
    }
}
