/*
 * Fetches one list of scores and keeps its rows and sorting for the leaderboard that queued it.
 * Friends' scores are asked for by posting the friends' ids, other scopes by a plain GET.
 */
namespace Vornhale.Game;

/// <summary>Asks for a list of scores.</summary>
public sealed class OnlineTask_LoadLeaderboard(string leaderboardId, LeaderboardScope scope, string url) : OnlineTask
{
    public string LeaderboardId { get; } = leaderboardId;

    public LeaderboardScope Scope { get; } = scope;

    public List<OnlineLeaderboardEntry> Entries { get; private set; } = [];

    public LeaderboardSorting Sorting { get; private set; } = LeaderboardSorting.Ascending;

    public override OnlineTaskPriority Priority => OnlineTaskPriority.LoadLeaderboard;

    public override string Url { get; } = url;

    /// <summary>
    /// Null makes the base class send a GET. The ids are gathered when the request is sent, not
    /// when it is queued, so friends added in between are included.
    /// </summary>
    public override Dictionary<string, object?>? GetPostData() => Scope != LeaderboardScope.Friends ? null
        : new() { ["player_ids"] = OnlineManager.Instance?.FriendPlayers.ConvertAll(static friend => friend.id) ?? [] };

    protected override void Read()
    {
        var answer = AnswerTable;
        if (answer.GetValueOrDefault("scores") is not List<object?> rows) throw new InvalidCastException("There are no scores.");
        // A single row that is no table fails the whole answer, and Entries keeps its former
        // value.
        Entries = rows.ConvertAll(static row => new OnlineLeaderboardEntry(AsTable(row)));
        Sorting = OnlineLeaderboard.ParseLeaderboardSorting(HashtableUtils.GetString(answer, "lb_sorting", ""));
    }

    public override string ToString() => $"{base.ToString()} - {LeaderboardId}, {Scope}";
}
