namespace Vornhale.Game;

/// <summary>A mount on which a mission can begin, once enough stars are earned.</summary>
public sealed class MissionStartingMount : Reward, IObjective
{
    /// <summary>
    /// The item set that goes with the mount: the worn item provides the icon, and putting on another can select the mount. If empty, the mount has an icon of
    /// its own.
    /// </summary>
    public string itemSetName = "";
    public Mission? mission;

    /// <summary>Term for the mount's name on the map.</summary>
    public string displayName = "";

    /// <summary>Term for the mount's name when it comes out of a parcel.</summary>
    public string selectTitle = "";
    public int requiredStars;
    public string startingMountName = "";

    /// <summary>The mount's figure, as it comes out of a parcel. Its voice is also heard when the player chooses the mount.</summary>
    public GUIModel? model;
    public Bundle[] bundles = [];

    /// <summary>The mount as it is carved into the signpost in the cabin.</summary>
    public Model? signModel;

    /// <summary>Has no effect.</summary>
    public int signMapOffset;
    public Bundle[] signBundles = [];

    public override GUIModel? Model => model;

    public override IReadOnlyList<Bundle> Bundles => bundles;

    public override string AnalyticsDescription => $"{mission?.Name}-{startingMountName}";

    public override void GiveToPlayer(string transactionId) => mission?.SelectStartingMount(this);

    public string IconName => mission?.IconName ?? "";

    /// <summary>The icon of the item that the player wears from the set. Without a set, the mount's own icon.</summary>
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
