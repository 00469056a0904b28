namespace Vornhale.Game;

/// <summary>An objective of a mission or an item. It watches the run until it is reached, and can earn stars.</summary>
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

    /// <summary>A tip for players who get nowhere.</summary>
    public sealed class TipMessages
    {
        public string[] playerCategories = [];
        public bool isBurning;
        public int ghostCount;
        public SurfaceMaterial? lastContactMaterial;

        /// <summary>Seconds until the tip can come; 0 for none.</summary>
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

    /// <summary>Raised when the target is reached, and when there is progress towards it. The mission that runs the challenge subscribes to both.</summary>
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

    /// <summary>Progress towards the target: that of this run, or of all runs if their results are added up.</summary>
    public abstract float CompletionRatio { get; }

    public abstract float BestCompletionRatio { get; }

    /// <summary>Whether the results of several runs are added up. Otherwise only the best run counts.</summary>
    public virtual bool AddsUp => false;

    /// <summary>What several runs have added up to, and the target; 0 of 0 if there is nothing to add up.</summary>
    public virtual (int SoFar, int Target) Tally => default;

    /// <summary>Whether the best result so far has reached the target.</summary>
    public abstract bool IsComplete { get; }

    /// <summary>Whether the challenge is no longer asked for. Players who have its stars keep them, even if the target has been raised since.</summary>
    public bool IsDone => IsComplete || (rewardStars > 0 && IsFinalised);

    /// <summary>
    /// Whether the mark of a challenge that has been reached was stamped on screen. The first place that shows the mark stamps it, with a fanfare; the others
    /// just show it.
    /// </summary>
    public bool IsStamped { get; set; }

    protected abstract void OnComplete();

    protected abstract void OnLoad();

    protected abstract void OnSave();

    // A challenge without stars always counts as finalised, and is never new.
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

    /// <summary>Lets this run start from zero, whatever was reached in earlier ones.</summary>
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

    /// <summary>The challenge's row in the table of goals, or null.</summary>
    public CSVData.ChallengeData? challengeData => m_challengeData ??= CSVDataMananger.Instance.GetChallengeData(Name, m_chalType);

    /// <summary>Whether enough main missions are open for this challenge to be offered.</summary>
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

    /// <summary>Counts the target as reached, and saves that.</summary>
    public virtual void Complete()
    {
        OnComplete();
        Save();

        // Saved at once, in the background, so that not even a power cut a second later can undo it.
        SaveGameManager.Save();

        // The commentator breaks off whatever he was saying: a word about this some hundred metres later would puzzle everybody.
        if (completionMessages.Count > 0) CommentManager.Instance?.ShowMessages([.. completionMessages], Mission.Instance is { IsRunning: true });

        // This also ends the challenge's modifiers, and stops it from watching the run.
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

    // ---- filters; an empty one lets everything through ----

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

    /// <param name="either">Whether it is enough if either the mount or the attachment fits. One empty filter then lets every player through.</param>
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

    /// <summary>The description, with the target in it if it has a place for one.</summary>
    protected string DescriptionWith(int target) => Terms.Translate(description, target.ToString("N0", Localisation.NumberFormat));
}
