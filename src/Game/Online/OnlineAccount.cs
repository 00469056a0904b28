namespace Vornhale.Game;

/// <summary>An account elsewhere that the player can link. There are none yet.</summary>
public class OnlineAccount : Component
{
    public string iconName = "";

    public static List<OnlineAccount> Instances { get; } = [];

    public virtual string AccountName => "";

    public bool IsLinked => false;

    public bool IsAuthenticated => false;

    public bool IsProcessing => false;

    public bool HasError => false;

    public virtual void ShowLeaderboard(string missionId) { }
}
