namespace Vornhale.Game;

/// <summary>A mount on which a mission can begin, once enough stars are earned.</summary>
public sealed class MissionStartingMount : Reward, IObjective
{
    public string itemSetName = "";
    public Mission? mission;
    public string displayName = "";
    public string selectTitle = "";
    public int requiredStars;
    public string startingMountName = "";
    public Bundle[] bundles = [];

    public override void GiveToPlayer(string transactionId) => mission?.SelectStartingMount(this);

    public string IconName => mission?.IconName ?? "";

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
}
