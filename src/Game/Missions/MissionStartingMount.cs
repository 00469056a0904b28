namespace Vornhale.Game;

/// <summary>A mount on which a mission can begin, once enough stars are earned.</summary>
public sealed class MissionStartingMount : Reward, IObjective
{
    /// <summary>The set whose worn item gives the picture, or nothing.</summary>
    public string itemSetName = "";
    public Mission? mission;

    /// <summary>Term of its name on the map.</summary>
    public string displayName = "";

    /// <summary>Term under which it comes out of a parcel.</summary>
    public string selectTitle = "";
    public int requiredStars;
    public string startingMountName = "";

    /// <summary>As the menus show it.</summary>
    public GUIModel? model;
    public Bundle[] bundles = [];

    /// <summary>As it is carved into the signpost at the start.</summary>
    public Model? signModel;

    /// <summary>Of no effect.</summary>
    public int signMapOffset;
    public Bundle[] signBundles = [];

    public override GUIModel? Model => model;

    public override IReadOnlyList<Bundle> Bundles => bundles;

    public override string AnalyticsDescription => $"{mission?.Name}-{startingMountName}";

    public override void GiveToPlayer(string transactionId) => mission?.SelectStartingMount(this);

    public string IconName => mission?.IconName ?? "";

    /// <summary>The picture of what the player wears of the set, or of this mount.</summary>
    public string SelectionIconName => itemSetName.Length > 0 && ItemManager.Instance?.GetItemSet(itemSetName) is { } set
        ? (set.EquippedItem ?? set.DefaultItem)?.IconName ?? iconName : iconName;

    public string Description => "";

    public int Score => 0;

    public LeaderboardUnits ScoreUnits => LeaderboardUnits.Point;

    public int RewardStars => 0;

    public Reward? Reward => this;

    public bool IsComplete => mission is not null && mission.CurrentStars + mission.PendingStars >= requiredStars;

    public bool IsFinalised
    {
        get => requiredStars == 0 || (mission is not null && SaveGameManager.GetStartingMountIsFinalised(mission.Name, Name));
        set { if (mission is not null) SaveGameManager.SetStartingMountIsFinalised(mission.Name, Name, value); }
    }

    public string UniqueId => mission?.Name + "-" + Name;

    public void SendVOEvent2D(VOEvent voEvent) => model?.SendVOEvent2D(voEvent, ignoreChance: true);
}
