namespace Vornhale.Game;

// Friends: those that the save game remembers, and those of linked accounts.
public sealed partial class OnlineManager
{
    public const int MostFriends = 200;

    List<OnlinePlayer> m_saveGameFriendPlayers = [], m_accountFriendPlayers = [];

    /// <summary>Raised after each look-up of friends, even if it has failed, as handlers may be waiting for it to end.</summary>
    public event Action? FriendPlayersChanged;

    /// <summary>How the last request for friends ended.</summary>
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
            // Only the latest friends, if there are too many.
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
        // Friends who have been removed meanwhile must not come back with an old answer.
        m_saveGameFriendPlayers.RemoveAll(static player => !SaveGameManager.Friends.Exists(friend => friend.id == player.id));
        FriendPlayers.Clear();
        FriendPlayers.AddRange(m_accountFriendPlayers);
        foreach (var player in m_saveGameFriendPlayers)
            if (!FriendPlayers.Exists(known => known.id == player.id)) FriendPlayers.Add(player);
        FriendPlayersChanged?.Invoke();
    }
}
