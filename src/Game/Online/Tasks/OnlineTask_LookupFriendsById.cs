/*
 * Posts the given ids and turns the answer's rows into players, in the order in which the server
 * lists them.
 */
namespace Vornhale.Game;

/// <summary>Looks up players whose ids are known.</summary>
public sealed class OnlineTask_LookupFriendsById(List<string> playerIds) : OnlineTask
{
    public List<string> PlayerIds { get; } = playerIds;

    public List<OnlinePlayer> FriendPlayers { get; private set; } = [];

    public override OnlineTaskPriority Priority => OnlineTaskPriority.LookupFriendsById;

    public override string Url => "/players/lookupid";

    /// <summary>
    /// Holds the caller's own list, not a copy, so changes made to it before sending go out too.
    /// </summary>
    public override Dictionary<string, object?> GetPostData() => new() { ["player_ids"] = PlayerIds };

    protected override void Read()
    {
        var players = new List<OnlinePlayer>();
        foreach (var entry in AnswerList)
        {
            var row = AsTable(entry);
            // Rows with an error do not count towards the limit below.
            if (HashtableUtils.GetString(row, "error", "").Length > 0) continue;
            players.Add(new OnlinePlayer(HashtableUtils.GetHashtable(row, "player")));
            // Tested after adding, so the list stops at exactly MostFriends and later rows are not
            // even checked for their form.
            if (players.Count == OnlineManager.MostFriends) break;
        }
        FriendPlayers = players;
    }

    public override string ToString() => $"{base.ToString()} - {PlayerIds.Count} player ids";
}
