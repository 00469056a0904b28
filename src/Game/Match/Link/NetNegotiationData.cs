namespace Vornhale.Game;

/// <summary>What players say about themselves when they join.</summary>
public sealed class NetNegotiationData
{
    const string PlayerNameKey = "player_name", AvatarNameKey = "avatar_name", SecretKey = "secret";

    public string PlayerName { get; set; } = "";

    public string AvatarName { get; set; } = "";

    /// <summary>
    /// A secret between this game and the host, which recognises the player by it. Older versions of the game have none, and older hosts ignore it.
    /// </summary>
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
