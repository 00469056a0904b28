namespace Vornhale.Game;

/// <summary>What somebody tells of himself as he comes in.</summary>
public sealed class NetNegotiationData
{
    const string PlayerNameKey = "player_name", AvatarNameKey = "avatar_name";

    public string PlayerName { get; set; } = "";

    public string AvatarName { get; set; } = "";

    public Dictionary<string, object?> ToHashtable() => new() { [PlayerNameKey] = PlayerName, [AvatarNameKey] = AvatarName };

    public void FromHashtable(Dictionary<string, object?> table)
    {
        Reset();
        PlayerName = HashtableUtils.GetString(table, PlayerNameKey, "");
        AvatarName = HashtableUtils.GetString(table, AvatarNameKey, "");
    }

    public void Reset() => PlayerName = AvatarName = "";
}
