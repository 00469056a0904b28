/*
 * Sends the friend ids of the linked accounts, each with its account type, and builds players from
 * the rows that come back. Each row is expected to repeat type and id, which lets Read note
 * through which account a player was found.
 */
namespace Vornhale.Game;

/// <summary>Finds out which friends from the player's linked accounts play this game.</summary>
public sealed class OnlineTask_LookupAccountFriends : OnlineTask
{
    public List<OnlinePlayer> FriendPlayers { get; private set; } = [];

    public override OnlineTaskPriority Priority => OnlineTaskPriority.LookupFriends;

    public override string Url => "/players/lookupacc";

    /// <summary>
    /// Matches the conditions in GetPostData: if this is false, the request would carry an empty
    /// list.
    /// </summary>
    public static bool DoesAnyAccountHaveFriends() => OnlineAccount.Instances.Exists(static account => account.IsLinked && account.FriendAccountIds.Count > 0);

    public override Dictionary<string, object?> GetPostData()
    {
        var players = new List<object?>();
        foreach (var account in OnlineAccount.Instances)
            if (account.IsLinked)
                foreach (var id in account.FriendAccountIds)
                    players.Add(new Dictionary<string, object?> { ["acc_type"] = account.accountType, ["acc_id"] = id });
        return new() { ["players"] = players };
    }

    /// <summary>A friend found through several accounts is listed only once, with all these accounts.</summary>
    protected override void Read()
    {
        var players = new List<OnlinePlayer>();
        foreach (var entry in AnswerList)
        {
            var row = AsTable(entry);
            // A row with an error is skipped, so one failed lookup does not cost the others.
            if (HashtableUtils.GetString(row, "error", "").Length > 0) continue;
            var found = new OnlinePlayer(HashtableUtils.GetHashtable(row, "player"));
            // If two rows carry the same player id, the second adds its account to the player
            // already listed. At MostFriends new players are left out, but the loop goes on, as
            // later rows may still belong to listed ones.
            if (players.Find(player => player.id == found.id) is { } known) found = known;
            else if (players.Count < OnlineManager.MostFriends) players.Add(found);
            var type = HashtableUtils.GetString(row, "acc_type", "");
            // The account is null if no instance has the type named in the row.
            found.accounts.Add(new()
            {
                account = OnlineAccount.Instances.Find(account => account.accountType == type),
                id = HashtableUtils.GetString(row, "acc_id", "")
            });
        }
        FriendPlayers = players;
    }
}
