namespace Vornhale.Game;

// The player as the server knows him. What he has chosen on this device counts more.
public sealed partial class OnlineManager
{
    public const string LastPlayerIdKey = "last_online_player_id";
    public const string SaveGamePlayerNameKey = "online_player_name";
    public const string SaveGamePlayerAvatarKey = "online_player_avatar";

    /// <summary>Empty before the first login.</summary>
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

    /// <summary>Name of an item of the set "avatar".</summary>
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
            // Answers can be meant for one player alone: the next must not see them.
            OnlineClient.Instance?.ClearCache();
            OnlineClient.Instance?.ClearStaleCache();
            SaveGameManager.CurrentSaveGame.ForgetSubmissions();
        }
        Player = player;
        Preferences.SetText(LastPlayerIdKey, player.id);
        (player.name, player.avatar) = (PlayerName, PlayerAvatar);
    }

    /// <summary>The account may have brought another player: then the others have to be linked to that one.</summary>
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

    /// <summary>The language has changed.</summary>
    public void UpdateDevice()
    {
        if (HasServer && FindTask<OnlineTask_UpdateDevice>() is null) AddTask(new OnlineTask_UpdateDevice());
    }
}
