using System.Globalization;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Vornhale.Server;

// The best score of each player in each mission.
sealed partial class GameServer
{
    const string ScoresFile = "scores.json";
    const int LongestList = 100;

    // A player can have scores in up to "MostMissions" missions, and a household can add up to "MostNewMissionsADay" new ones in a day. The same holds for
    // ratings. The game has some twenty missions, and somebody who sends invented ones must not take up everybody's room.
    const int MostMissions = 100, MostNewMissionsADay = 100;

    sealed class Score
    {
        [JsonRequired]
        public int Points;
        public int Difficulty;
    }

    // By mission, then by player.
    readonly Table<Dictionary<string, Score>> m_scores;

    object TakeScore(Call call)
    {
        var (mission, points) = (call.Text("lb_id", LongestName), call.Number("score"));
        if (mission.Length == 0) throw Refusal.Wrong;
        var known = m_scores.Rows.GetValueOrDefault(mission)?.GetValueOrDefault(call.player!.Id);
        if (known is not null && points <= known.Points) return new JsonObject();
        FindMission(m_scores, mission, call)[call.player!.Id] = new Score { Points = points, Difficulty = call.Number("difficulty") };
        m_scores.Save();
        return new JsonObject();
    }

    /// <summary>Returns what players have sent for a mission, by player. Throws if there is no room for this player's entry.</summary>
    Dictionary<string, T> FindMission<T>(Table<Dictionary<string, T>> table, string mission, Call call)
    {
        var refusal = new Refusal(404, "err_leaderboard_not_found");
        var players = table.Rows.GetValueOrDefault(mission);
        if (players is not null && players.ContainsKey(call.player!.Id)) return players;
        if (table.Rows.Values.Count(rows => rows.ContainsKey(call.player!.Id)) >= MostMissions) throw refusal;
        if (players is not null) return players;
        return m_today.Allows(call.Household, typeof(T).Name, mission, MostNewMissionsADay) ? table.Rows[mission] = [] : throw refusal;
    }

    JsonObject List(Call call, Predicate<string> isWanted)
    {
        var rows = new JsonArray();
        foreach (var (id, score) in (m_scores.Rows.GetValueOrDefault(call.Query("lb_id")) ?? []).Where(entry => isWanted(entry.Key))
            .OrderByDescending(static entry => entry.Value.Points).Take(LongestList))
        {
            if (!m_players.Rows.TryGetValue(id, out var player)) continue;
            var row = Describe(player);
            (row["score"], row["difficulty"]) = (score.Points, score.Difficulty);
            rows.Add(row);
        }
        return new JsonObject { ["scores"] = rows, ["lb_sorting"] = "DESC" };
    }

    object ListFriends(Call call)
    {
        HashSet<string> friends = [.. Texts(call.table["player_ids"]), call.player!.Id];
        return List(call, friends.Contains);
    }

    object ListAll(Call call) => List(call, static _ => true);

    object PredictRank(Call call)
    {
        if (!int.TryParse(call.Query("score"), CultureInfo.InvariantCulture, out var points)) throw Refusal.Wrong;
        return new JsonObject
        {
            ["rank"] = 1 + (m_scores.Rows.GetValueOrDefault(call.Query("lb_id")) ?? [])
            .Count(entry => entry.Key != call.player!.Id && entry.Value.Points > points)
        };
    }
}
