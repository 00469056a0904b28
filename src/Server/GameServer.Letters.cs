using System.Globalization;
using System.Text;
using System.Text.Json.Nodes;

namespace Vornhale.Server;

// What players say: ratings of missions, and letters to whoever runs the server.
sealed partial class GameServer
{
    const string RatingsFile = "ratings.json", LettersFolder = "letters";

    // In the game, a letter can have 600 characters.
    const int LongestLetter = 2000, MostLettersADay = 50, MostLettersOfAHousehold = 200;

    // By mission, then by player.
    readonly Table<Dictionary<string, int>> m_ratings;

    object TakeRating(Call call)
    {
        var mission = call.Text("category", LongestName);
        if (mission.Length == 0) throw Refusal.Wrong;
        FindMission(m_ratings, mission, call)[call.player!.Id] = call.Number("rating");
        m_ratings.Save();
        return new JsonObject();
    }

    /// <summary>Saves a letter as a file, for whoever runs the server. To answer it, write into "news.json", with the writer's id as "player_id".</summary>
    object TakeLetter(Call call)
    {
        var (player, now) = (call.player!, DateTime.Now);
        var text = call.Text("body", LongestLetter);
        if (text.Trim().Length == 0) throw Refusal.Wrong;
        var id = NewId(3);
        if (!m_today.Allows(player.Id, "letters", id, MostLettersADay) || !m_today.Allows(call.Household, "letters", id, MostLettersOfAHousehold))
            throw new Refusal(403, "err_illegal_operation");
        var letter = $"""
            From: {OneLine(player.Texts.GetValueOrDefault("player_name", ""))} (player_id {player.Id})
            About: {OneLine(call.Text("category", LongestName))}
            Answers: {OneLine(call.Text("ticket_id", LongestName))}

            {text}

            """;
        m_files.Write(Path.Combine(LettersFolder, $"{now.ToString("yyyy-MM-dd HHmmss", CultureInfo.InvariantCulture)} {id}.txt"),
            Encoding.UTF8.GetBytes(letter));
        return new JsonObject();
    }

    static string OneLine(string text) => string.Concat(text.Where(static c => !char.IsControl(c)));
}
