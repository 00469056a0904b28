namespace Vornhale.Game;

/// <summary>An account elsewhere that the player can link to what the server knows of him.</summary>
public class OnlineAccount : Component
{
    public enum UserIntent { None = 0, Link = 1, Unlink = 2 }

    /// <summary>As the server calls this kind.</summary>
    public string accountType = "";
    public string iconName = "";
    public string displayName = "";
    public OnlineAchievementWithId[] achievements = [];
    public OnlineAccountLeaderboard[] leaderboards = [];
    public OnlineStatisticWithId[] statistics = [];

    public static event Action<OnlineAccount>? Linked, Unlinked;

    /// <summary>In the order in which they were made.</summary>
    public static List<OnlineAccount> Instances { get; } = [];

    public virtual string VerifyIdentityToken => "";

    public virtual string VerifyPublicKeyURL => "";

    public virtual string VerifyTimestamp => "";

    public virtual string VerifySalt => "";

    public virtual string AccountName => "";

    public virtual string AccountId => "";

    public virtual List<string> FriendAccountIds => [];

    public virtual Dictionary<string, string> ExtraUserData => [];

    public bool IsLinked => false;

    public bool IsAuthenticated => false;

    public bool IsProcessing => false;

    public bool HasError => false;

    /// <param name="forceRelink">Even if it is linked already.</param>
    /// <param name="canRequestPermissions">The player may be asked for his consent.</param>
    public void Link(bool forceRelink, bool canRequestPermissions) { }

    public virtual void ShowLeaderboard(string missionId) { }
}
