namespace Vornhale.Game;

// The player as the server knows them. The name and avatar that they have chosen in this save game take precedence.
public sealed partial class OnlineManager
{
    public const string LastPlayerIdKey = "last_online_player_id";
    public const string SaveGamePlayerNameKey = "online_player_name";
    public const string SaveGamePlayerAvatarKey = "online_player_avatar";

    /// <summary>The player as the server knows them; without an id before the first login.</summary>
    public OnlinePlayer Player { get; private set; } = new();

    public string LastPlayerId => Preferences.GetText(LastPlayerIdKey);

    public string PlayerName
    {
        get => SaveGameManager.GetString(SaveGamePlayerNameKey);
        set
        {
            SaveGameManager.SetString(SaveGamePlayerNameKey, value);
            Player.name = value;
        }
    }

    /// <summary>Name of an item in the set "avatar".</summary>
    public string PlayerAvatar
    {
        get => SaveGameManager.GetString(SaveGamePlayerAvatarKey);
        set
        {
            SaveGameManager.SetString(SaveGamePlayerAvatarKey, value);
            Player.avatar = value;
        }
    }

    public void SetPlayer(OnlinePlayer player)
    {
        if (player.id != LastPlayerId)
        {
            // This is a different player, who must not see answers that were meant for the previous one.
            OnlineClient.Instance?.ClearCache();
            OnlineClient.Instance?.ClearStaleCache();
            SaveGameManager.CurrentSaveGame.ForgetSubmissions();
        }
        Player = player;
        Preferences.SetText(LastPlayerIdKey, player.id);
        (player.name, player.avatar) = (PlayerName, PlayerAvatar);
    }

    /// <summary>
    /// Called when an account has been linked. If the server now knows the player under another id, the other accounts are linked to that id, too.
    /// </summary>
    public void UpdatePlayerAfterLinkingAccount(OnlineAccount account, OnlinePlayer player)
    {
        if (player.id != Player.id)
        {
            foreach (var other in OnlineAccount.Instances)
                if (other != account && other.IsAuthenticated) other.Link(forceRelink: true, canRequestPermissions: false);
            SaveGameManager.Save();
        }
        SetPlayer(player);
    }

    /// <summary>Tells the server that the language has changed.</summary>
    public void UpdateDevice()
    {
        if (HasServer && FindTask<OnlineTask_UpdateDevice>() is null) AddTask(new OnlineTask_UpdateDevice());
    }
}
