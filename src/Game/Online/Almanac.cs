using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vornhale.Game;

/// <summary>
/// What is going on in Vornhale, read from three files: "news.json", "events.json" and "config.json". The small server uses it to answer requests, and so does
/// the game if there is no server. Both compile this file, so it depends on nothing else.
/// </summary>
/// <param name="read">Returns the content of the file with this name, or null.</param>
/// <param name="clock">Returns the local time.</param>
/// <param name="warn">Called with what is wrong with a file.</param>
/// <param name="written">Returns the local time at which a file was last changed. If null, the current time is used.</param>
public sealed class Almanac(Func<string, byte[]?> read, Func<DateTime> clock, Action<string> warn, Func<string, DateTime>? written = null)
{
    const string NewsFile = "news.json", UsualLanguage = "en";

    /// <summary>Items with this in place of a date take turns, see <see cref="TakeTurns"/>.</summary>
    const string Weekly = "weekly";

    static readonly DateTime s_firstMonday = new(2024, 1, 1);

    static readonly JsonDocumentOptions s_options = new()
    {
        AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip,
        AllowDuplicateProperties = false
    };

    // The last version of each file that could be read. It is used while somebody is still writing the next one.
    readonly Dictionary<string, JsonNode> m_lastGood = [];

    /// <summary>Answers a request as the server does. Returns null if the almanac has no answer.</summary>
    public string? Answer(string request)
    {
        var query = request.IndexOf('?');
        var result = (query < 0 ? request : request[..query]) switch
        {
            "/news/combined" => News(request.Contains("lang=", StringComparison.Ordinal) ? request[(request.IndexOf("lang=", StringComparison.Ordinal) + 5)..]
                : ""),
            "/events/current" => Events(),
            _ => null,
        };
        return result is null ? null : $"{{\"result\":{result}}}";
    }

    JsonNode? Read(string name)
    {
        lock (m_lastGood)
        {
            try
            {
                if (read(name) is { } bytes && JsonNode.Parse(bytes.AsSpan().TrimStart("\uFEFF"u8), null, s_options) is { } whole)
                    return m_lastGood[name] = whole;
                warn($"{name} is missing or empty.");
            }
            catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException) { warn($"{name} cannot be read: {e.Message}"); }
            return m_lastGood.GetValueOrDefault(name);
        }
    }

    // ---- news ----

    /// <summary>
    /// The news as a list, the oldest first. If an item has a text for each language, the one in this language is taken, else the English one, else the first.
    /// An item with a "player_id" is for that player only.
    /// </summary>
    public string News(string language, string playerId = "")
    {
        var items = new List<(DateTime Date, JsonObject Item)>();
        var weekly = new List<JsonObject>();
        foreach (var row in Read(NewsFile) as JsonArray ?? [])
        {
            if (row is not JsonObject table) continue;
            var item = new JsonObject();
            if (table.ContainsKey("player_id"))
            {
                if (playerId.Length == 0 || Text(table["player_id"]) != playerId) continue;
                item["is_personal"] = true;
            }
            foreach (var (key, value) in table)
                item[key] = (value is JsonObject texts ? texts[language] ?? texts[UsualLanguage] ?? texts.FirstOrDefault().Value : value)?.DeepClone();
            if (Text(item["posted_date"]) == Weekly)
            {
                weekly.Add(item);
                continue;
            }

            // An item without a date gets that of its file. If that is not known either, it gets the current time, and so stays the newest for ever.
            if (!DateTime.TryParse(Text(item["posted_date"]), CultureInfo.InvariantCulture, DateTimeStyles.None, out var date))
            {
                date = written?.Invoke(NewsFile) ?? clock();
                item["posted_date"] = date.ToUniversalTime().ToString("s", CultureInfo.InvariantCulture);
            }
            items.Add((date, item));
        }

        // Weekly items come first, so that other news from the same Monday counts as newer, even if it has no time of day.
        return new JsonArray([.. TakeTurns(weekly).Concat(items).OrderBy(static entry => entry.Date).Select(static entry => entry.Item)]).ToJsonString();
    }

    /// <summary>
    /// Each Monday, the next weekly item in the file becomes the newest, and those of the two weeks before stay. After the last one, the first returns.
    /// </summary>
    IEnumerable<(DateTime Date, JsonObject Item)> TakeTurns(List<JsonObject> weekly)
    {
        const int Shown = 3;
        var thisWeek = (int)Math.Floor((clock() - s_firstMonday).TotalDays / 7);
        for (var week = thisWeek - Math.Min(Shown, weekly.Count) + 1; week <= thisWeek; week++)
        {
            var monday = s_firstMonday.AddDays(week * 7);
            var item = weekly[Turn(week, weekly.Count)];

            // The date is part of the id, so that an item counts as new when it returns.
            item["news_id"] = $"{item["news_id"]} {monday:yyyy-MM-dd}";

            // The game takes this time for UTC and shows the local date. At 10:00 UTC it is the same day from Hawaii to New Zealand.
            item["posted_date"] = monday.AddHours(10).ToString("s", CultureInfo.InvariantCulture);
            yield return (monday, item);
        }
    }

    /// <summary>The index for this turn in a list with this many entries. The turn is negative if the clock is set to a date before the first one.</summary>
    static int Turn(int turn, int count) => (turn % count + count) % count;

    static string Text(JsonNode? value) => value?.GetValueKind() == JsonValueKind.String ? value.GetValue<string>() : "";

    // ---- events ----

    /// <summary>A list with the current ride. The rides take turns, each for the same number of days.</summary>
    public string Events()
    {
        if (Read("events.json") is not JsonObject plan || plan["rides"] is not JsonArray { Count: > 0 } rides) return "[]";
        var days = plan["days"]?.GetValueKind() == JsonValueKind.Number ? Math.Max(1, (int)plan["days"]!.GetValue<double>()) : 7;
        if (!DateTime.TryParse(Text(plan["begin"]), CultureInfo.InvariantCulture, DateTimeStyles.None, out var begin)) begin = s_firstMonday;
        var now = clock();
        var turn = (int)Math.Floor((now - begin).TotalDays / days);
        return new JsonArray(new JsonObject
        {
            ["id"] = Text(rides[Turn(turn, rides.Count)]),
            ["is_open"] = true,
            ["hours_until_open"] = 0,
            ["hours_until_close"] = (int)(begin.AddDays((turn + 1) * days) - now).TotalHours,
        }).ToJsonString();
    }

    // ---- configuration ----

    /// <summary>A table with "ads", "items" and the "flags" that are on today.</summary>
    public string Config()
    {
        var config = Read("config.json") as JsonObject ?? [];
        var flags = new JsonArray();
        foreach (var row in config["flags"] as JsonArray ?? [])
        {
            if (row is JsonObject table)
            {
                if (IsBetween(clock().Date, Text(table["from"]), Text(table["to"]))) flags.Add(Text(table["flag"]));
            }
            else if (Text(row).Length > 0)
            {
                flags.Add(Text(row));
            }
        }
        return new JsonObject
        {
            ["ads"] = config["ads"]?.DeepClone() ?? new JsonObject(), ["items"] = config["items"]?.DeepClone() ?? new JsonObject(),
            ["flags"] = flags
        }.ToJsonString();
    }

    /// <summary>Whether a day is in a range, including the first and last day. "12-01" to "01-06" goes on into the new year.</summary>
    bool IsBetween(DateTime today, string from, string to)
    {
        if (FindDay(today.Year, from) is not { } first || FindDay(today.Year, to) is not { } last)
        {
            warn($"config.json: \"{from}\" to \"{to}\" are not days like \"12-24\" or \"easter-2\".");
            return false;
        }
        return first <= last ? today >= first && today <= last : today >= first || today <= last;
    }

    static DateTime? FindDay(int year, string text)
    {
        if (text.StartsWith("easter", StringComparison.Ordinal))
            return text.Length == 6 ? Easter(year) : int.TryParse(text[6..], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var days)
                ? Easter(year).AddDays(days) : null;

        // 2024 was a leap year, so it had every day there is.
        if (!DateTime.TryParseExact("2024-" + text, "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day)) return null;
        return new DateTime(year, day.Month, Math.Min(day.Day, DateTime.DaysInMonth(year, day.Month)));
    }

    /// <summary>The Sunday after the first full moon of spring, as the church reckons it.</summary>
    static DateTime Easter(int year)
    {
        int century = year / 100, place = year % 19;
        var moon = (19 * place + century - century / 4 - (century - (century + 8) / 25 + 1) / 3 + 15) % 30;
        var weekday = (32 + 2 * (century % 4) + 2 * (year % 100 / 4) - moon - year % 100 % 4) % 7;
        var shift = (place + 11 * moon + 22 * weekday) / 451;
        var days = moon + weekday - 7 * shift + 114;
        return new DateTime(year, days / 31, days % 31 + 1);
    }
}
