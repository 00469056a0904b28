namespace Vornhale.Game;

/// <summary>What somebody tells of himself as he comes in.</summary>
public sealed class NetNegotiationData
{
    const string PlayerNameKey = "player_name", AvatarNameKey = "avatar_name", SecretKey = "secret";

    public string PlayerName { get; set; } = "";

    public string AvatarName { get; set; } = "";

    /// <summary>Only this game and the host know it: by this the host knows him again. Older games have none, and older hosts pass it over.</summary>
    public string Secret { get; set; } = "";

    public Dictionary<string, object?> ToHashtable() => new() { [PlayerNameKey] = PlayerName, [AvatarNameKey] = AvatarName, [SecretKey] = Secret };

    public void FromHashtable(Dictionary<string, object?> table)
    {
        Reset();
        PlayerName = HashtableUtils.GetString(table, PlayerNameKey, "");
        AvatarName = HashtableUtils.GetString(table, AvatarNameKey, "");
        Secret = HashtableUtils.GetString(table, SecretKey, "");
    }

    public void Reset() => PlayerName = AvatarName = Secret = "";
}
