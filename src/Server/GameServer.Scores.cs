using System.Globalization;
using System.Text.Json.Nodes;

namespace Vornhale.Server;

// The best score of each player in each mission.
sealed partial class GameServer
{
    const string ScoresFile = "scores.json";
    const int MostMissions = 200, LongestList = 100;

    sealed class Score
    {
        public int Points, Difficulty;
    }

    // By mission, then by player.
    readonly Dictionary<string, Dictionary<string, Score>> m_scores;

    object TakeScore(Call call)
    {
        var (mission, points) = (call.Text("lb_id", LongestName), call.Number("score"));
        if (mission.Length == 0) throw Refusal.Wrong;
        if (!m_scores.TryGetValue(mission, out var scores))
        {
            if (m_scores.Count >= MostMissions) throw new Refusal(404, "err_leaderboard_not_found");
            m_scores[mission] = scores = [];
        }
        if (!scores.TryGetValue(call.player!.Id, out var known) || points > known.Points)
        {
            scores[call.player.Id] = new Score { Points = points, Difficulty = call.Number("difficulty") };
            m_files.WriteTable(ScoresFile, m_scores);
        }
        return new JsonObject();
    }

    JsonObject List(Call call, Predicate<string> isWanted)
    {
        var rows = new JsonArray();
        foreach (var (id, score) in (m_scores.GetValueOrDefault(call.Query("lb_id")) ?? []).Where(entry => isWanted(entry.Key)).OrderByDescending(static entry => entry.Value.Points).Take(LongestList))
        {
            if (!m_players.TryGetValue(id, out var player)) continue;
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
        return new JsonObject { ["rank"] = 1 + (m_scores.GetValueOrDefault(call.Query("lb_id")) ?? []).Count(entry => entry.Key != call.player!.Id && entry.Value.Points > points) };
    }
}
