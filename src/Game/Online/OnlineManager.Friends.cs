namespace Vornhale.Game;

// Friends: those that the save game remembers, and those of linked accounts.
public sealed partial class OnlineManager
{
    public const int MostFriends = 200;

    List<OnlinePlayer> m_saveGameFriendPlayers = [], m_accountFriendPlayers = [];

    /// <summary>Also after a look-up that failed: whoever waits must hear of it.</summary>
    public event Action? FriendPlayersChanged;

    /// <summary>Of the last look-up.</summary>
    public OnlineClient.Result LastFriendLookupError { get; private set; } = OnlineClient.Result.InProgress;

    public List<OnlinePlayer> FriendPlayers { get; } = [];

    public void LookupFriends()
    {
        if (!IsLoggedIn) return;
        LookupSavedFriends();
        LookupAccountFriends();
    }

    void LookupSavedFriends()
    {
        var saved = SaveGameManager.Friends;
        if (saved.Count == 0)
        {
            m_saveGameFriendPlayers = [];
            CombineFriends();
        }
        else if (FindTask<OnlineTask_LookupFriendsById>() is null)
        {
            // The latest, should there be too many.
            var ids = saved.Skip(saved.Count - MostFriends).Select(static friend => friend.id ?? "").ToList();
            AddTask(new OnlineTask_LookupFriendsById(ids), task =>
            {
                LastFriendLookupError = task.LastResult;
                if (task.LastResult == OnlineClient.Result.OK) m_saveGameFriendPlayers = ((OnlineTask_LookupFriendsById)task).FriendPlayers;
                CombineFriends();
            });
        }
    }

    void LookupAccountFriends()
    {
        if (!OnlineTask_LookupAccountFriends.DoesAnyAccountHaveFriends())
        {
            m_accountFriendPlayers = [];
            CombineFriends();
        }
        else if (FindTask<OnlineTask_LookupAccountFriends>() is null)
        {
            AddTask(new OnlineTask_LookupAccountFriends(), task =>
            {
                LastFriendLookupError = task.LastResult;
                if (task.LastResult == OnlineClient.Result.OK) m_accountFriendPlayers = ((OnlineTask_LookupAccountFriends)task).FriendPlayers;
                CombineFriends();
            });
        }
    }

    void CombineFriends()
    {
        // Whoever has been removed meanwhile must not come back with an old answer.
        m_saveGameFriendPlayers.RemoveAll(static player => !SaveGameManager.Friends.Exists(friend => friend.id == player.id));
        FriendPlayers.Clear();
        FriendPlayers.AddRange(m_accountFriendPlayers);
        foreach (var player in m_saveGameFriendPlayers)
            if (!FriendPlayers.Exists(known => known.id == player.id)) FriendPlayers.Add(player);
        FriendPlayersChanged?.Invoke();
    }
}
