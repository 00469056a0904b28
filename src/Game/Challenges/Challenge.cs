namespace Vornhale.Game;

/// <summary>An objective of a mission or an item: watches the run, completes once, and earns stars.</summary>
public abstract class Challenge : Component, IObjective
{
    public sealed class BaseRequirements
    {
        public int rank;
        public Item[] items = [];
        public Mission[] missions = [];
        public int missionStars;
    }

    public sealed class MultiplayerRequirements
    {
        public float startTime, activeDuration;
        public bool failOnComplete;
    }

    /// <summary>A tip that comes when somebody gets nowhere.</summary>
    public sealed class TipMessages
    {
        public string[] playerCategories = [];
        public bool isBurning;
        public int ghostCount;
        public SurfaceMaterial? lastContactMaterial;

        /// <summary>Seconds until the tip comes; 0 for none.</summary>
        public float displayAfterTime;
        public List<CommentMessage> messages = [];
    }

    public string description = "";
    public string iconName = "";
    public BaseRequirements baseRequirements = new();
    public MultiplayerRequirements multiplayerRequirements = new();
    public int rewardStars = 1;
    public bool hideRepeatProgress;
    public List<Modifier> modifiers = [];
    public List<CommentMessage> completionMessages = [];
    public TipMessages tipMessages = new();
    public bool mirrorMode;

    /// <summary>Set by whoever runs the challenge.</summary>
    public event Action<Challenge>? OnChallengeComplete, OnChallengeIncrement;

    bool m_isAwaitingTip;
    float m_tipDisplayTime;
    string? m_chalType;
    CSVData.ChallengeData? m_challengeData;

    public virtual string IconName => iconName;

    public virtual int Score => 0;

    public virtual LeaderboardUnits ScoreUnits => LeaderboardUnits.Point;

    public virtual int RewardStars => rewardStars;

    public virtual Reward? Reward => null;

    public virtual string UniqueId => Name;

    public virtual string Description => Terms.Translate(description);

    /// <summary>Progress of this run towards the target.</summary>
    public abstract float CompletionRatio { get; }

    public abstract float BestCompletionRatio { get; }

    /// <summary>Several runs work on it together; otherwise the best of them counts.</summary>
    public virtual bool AddsUp => false;

    /// <summary>What several runs have brought together, and what is asked for; 0 of 0 where each run begins anew.</summary>
    public virtual (int SoFar, int Target) Tally => default;

    /// <summary>Whether the best result ever reached the target.</summary>
    public abstract bool IsComplete { get; }

    /// <summary>Not asked for any more: whoever has its stars keeps them, also where the target was raised since.</summary>
    public bool IsDone => IsComplete || (rewardStars > 0 && IsFinalised);

    protected abstract void OnComplete();

    protected abstract void OnLoad();

    protected abstract void OnSave();

    // A challenge without stars is always counted and never new.
    public virtual bool IsFinalised
    {
        get => rewardStars < 1 || SaveGameManager.GetChallengeIsFinalised(Name);
        set { if (rewardStars > 0) SaveGameManager.SetChallengeIsFinalised(Name, value); }
    }

    public bool IsNew
    {
        get => rewardStars >= 1 && SaveGameManager.GetChallengeIsNew(Name);
        set { if (rewardStars > 0) SaveGameManager.SetChallengeIsNew(Name, value); }
    }

    protected int SavedValue
    {
        get => SaveGameManager.GetChallengeValue(Name);
        set => SaveGameManager.SetChallengeValue(Name, value);
    }

    public void Load() => OnLoad();

    /// <summary>Forgets for this run what was reached in earlier ones.</summary>
    public virtual void BeginFromZero() { }

    public void Save()
    {
        IsNew = false;
        OnSave();
    }

    public void DeleteSaveGameState() => SaveGameManager.DeleteProperty(Name);

    public virtual bool HasBasicRequirements
    {
        get
        {
            if ((RankManager.Instance?.CurrentRank ?? 1) < baseRequirements.rank) return false;
            foreach (var item in baseRequirements.items)
                if (ItemManager.Instance is not { } items || !items.IsItemEquipped(item)) return false;
            if (baseRequirements.missions.Length == 0) return true;
            foreach (var mission in baseRequirements.missions)
                if (mission.MissionId == Mission.Instance?.MissionId
                    && (baseRequirements.missionStars < 1 || mission.CurrentStars > baseRequirements.missionStars)) return true;
            return false;
        }
    }

    public void SetChalType(string id)
    {
        m_chalType = CSVDataMananger.GetChalType(id);
        _ = challengeData;
    }

    /// <summary>The challenge's row in the table of achievements, or null.</summary>
    public CSVData.ChallengeData? challengeData => m_challengeData ??= CSVDataMananger.Instance.GetChallengeData(Name, m_chalType);

    /// <summary>Offered once enough main missions are open.</summary>
    public virtual bool CheckUnlockChallenge()
    {
        if (challengeData is not { } data || MissionManager.Instance is not { } missions) return false;
        var unlocked = 0;
        foreach (var mission in missions.mainMissions)
            if (mission.Unlocked) unlocked++;
        return data.unlockLevel < unlocked;
    }

    protected override void OnCreated()
    {
        foreach (var modifier in modifiers) modifier.Object.Copy(Object);
    }

    protected override void OnEnabled()
    {
        m_isAwaitingTip = tipMessages.displayAfterTime > 0;
        m_tipDisplayTime = Time.Now + tipMessages.displayAfterTime;
    }

    protected override void OnFrame()
    {
        if (!m_isAwaitingTip || Time.Now < m_tipDisplayTime || !IsTipDue()) return;
        m_isAwaitingTip = false;
        if (BestCompletionRatio <= 0) ShowMessages(tipMessages.messages);
    }

    bool IsTipDue()
    {
        if (Player.Instance is not { } player || player is Player_Dead) return false;
        if (!CheckPlayerCategories(player, tipMessages.playerCategories)) return false;
        if (tipMessages.isBurning && player.Actor is not { IsBurning: true }) return false;
        if (GhostBehaviour.Instances.Count < tipMessages.ghostCount) return false;
        return tipMessages.lastContactMaterial is null || player.Actor?.LastGroundContactMaterial == tipMessages.lastContactMaterial;
    }

    static void ShowMessages(List<CommentMessage> messages)
    {
        foreach (var message in messages) CommentManager.Instance?.ShowMessage(message, 0, false);
    }

    protected void TellIncrement() => OnChallengeIncrement?.Invoke(this);

    /// <summary>The target is reached.</summary>
    public virtual void Complete()
    {
        OnComplete();
        Save();

        // Written beside the game: a power cut a second later takes nothing back.
        SaveGameManager.Save();

        // He breaks off whatever he was saying: a word about it some hundred metres later would puzzle everybody.
        if (completionMessages.Count > 0) CommentManager.Instance?.ShowMessages([.. completionMessages], Mission.Instance is { IsRunning: true });

        // Also ends its modifiers and its watching.
        if (Object.IsActive) Object.SetActive(false);
        OnChallengeComplete?.Invoke(this);
        if (OrvikSDKManager.Instance is { SkipTrack: true }) return;
        OrvikSDKManager.EventWithJson("CHALLENGE", description);
        if (description is "CHAL_MIS_MAIN_FROSTPEAKS_SMASHROCKS" or "CHAL_MIS_MAIN_FROSTPEAKS_CATCHPENGUININAIR" or "CHAL_MIS_MAIN_FROSTPEAKS_RUNSLIDEYETI")
            OrvikSDKManager.EventWithJson(description, "");
        OrvikDataAnalytics.TrackCustomEvent("CHALLENGE_COMPLETE");
        OrvikDataAnalytics.TrackMissionBegin(Name);
        OrvikDataAnalytics.TrackMissionCompleted(Name);
    }

    // ---- filters; an empty wish is always met ----

    protected static bool IsWanted(string wish, string category) => wish.Length == 0 || wish == category;

    protected static bool CheckPlayerCategory(Player player, string category) => category.Length == 0 || player.Category == category;

    protected static bool CheckPlayerCategories(Player player, string[] categories)
    {
        if (categories.Length == 0) return true;
        foreach (var category in categories)
            if (category.Length > 0 && category == player.Category) return true;
        return false;
    }

    protected static bool CheckPlayerSubCategory(Player player, string subCategory) => subCategory.Length == 0 || player.SubCategory == subCategory;

    protected static bool CheckPlayerCategory(PlayerSkierMountTrigger trigger, string category) => category.Length == 0 || trigger.mountCategory == category;

    protected static bool CheckAttachmentCategory(Player player, string category) => category.Length == 0 || player.HasAttachment(category);

    /// <param name="either">One of the two is enough, and no wish is met by anybody.</param>
    protected static bool CheckMountAndAttachment(Player player, string mount, string attachment, bool either) => either
        ? CheckPlayerCategory(player, mount) || CheckAttachmentCategory(player, attachment)
        : CheckPlayerCategory(player, mount) && CheckAttachmentCategory(player, attachment);

    protected static bool HasAllAttachments(Player player, string[] categories)
    {
        foreach (var category in categories)
            if (!CheckAttachmentCategory(player, category)) return false;
        return true;
    }

    protected static bool Has(Player.TrickDirectionMask mask, Player.TrickDirection direction) => ((int)mask & (1 << (int)direction)) != 0;

    protected static bool IsInCave(SceneObject o) => PhysicsManager.Instance is { } physics && physics.IsPointInCave(new(o.Position.X, o.Position.Y));

    public override string ToString() => Description;

    /// <summary>The text with the target in it, where it has a place for one.</summary>
    protected string DescriptionWith(int target) => Terms.Translate(description, target.ToString("N0", Localisation.NumberFormat));
}
