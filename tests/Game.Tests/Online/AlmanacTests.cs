/*
 * Checks what the almanac makes of its config, news and events files on a given day. The files are
 * strings in a dictionary and the clock is a field, both read through the functions handed to the
 * constructor. A test therefore writes a file, sets the time, asks the same almanac and reads the
 * JSON it returns; it can change either one and ask again.
 */
using System.Text;
using System.Text.Json.Nodes;

namespace Vornhale.Game.Tests;

/// <summary>What the three files say on which day.</summary>
public sealed class AlmanacTests
{
    readonly Dictionary<string, string> m_files = [];
    readonly Almanac m_almanac;
    DateTime m_now = new(2026, 4, 3, 12, 0, 0);

    /// <summary>
    /// A file that is not in the dictionary is answered with null. The clock is a function, so a
    /// later change of m_now takes effect at the next question.
    /// </summary>
    public AlmanacTests() => m_almanac = new(name => m_files.TryGetValue(name, out var text) ? Encoding.UTF8.GetBytes(text) : null, () => m_now, _ => { });

    /// <summary>
    /// Both ends of a span count. Easter 2026 is on April 5, so easter-12 to easter+1 runs from
    /// March 24 to April 6. The winter span ends earlier in the year than it begins and so runs
    /// across New Year.
    /// </summary>
    [Theory]
    [InlineData("2026-04-03", "easter always")]
    [InlineData("2026-03-23", "always")]
    [InlineData("2026-03-24", "easter always")]
    [InlineData("2026-04-06", "easter always")]
    [InlineData("2026-04-07", "always")]
    [InlineData("2027-03-29", "easter always")]
    [InlineData("2038-04-26", "easter always")]
    [InlineData("2026-12-31", "always winter")]
    [InlineData("2027-01-06", "always winter")]
    [InlineData("2027-01-07", "always")]
    public void Switches_have_their_days(string day, string flags)
    {
        // The remark, the trailing comma, the date that cannot be read and the bare 5 must not
        // spoil the rest: the last two entries are left out, and other settings pass through
        // unchanged.
        m_files["config.json"] = """
            { "items": { "hat": { "discounted": true } }, // a remark
              "flags": [{ "flag": "easter", "from": "easter-12", "to": "easter+1" }, "always", { "flag": "winter", "from": "12-24", "to": "01-06" }, { "flag": "x", "from": "sometime" }, 5,] }
            """;
        m_now = DateTime.Parse(day);
        var config = JsonNode.Parse(m_almanac.Config())!;
        Assert.Equal(flags, string.Join(' ', config["flags"]!.AsArray()));
        Assert.True((bool)config["items"]!["hat"]!["discounted"]!);
    }

    [Fact]
    public void The_newest_news_come_last_in_the_readers_language()
    {
        string News(string language, string player = "") =>
            string.Join(' ', JsonNode.Parse(m_almanac.News(language, player))!.AsArray().Select(item => item!["title"]));
        m_files["news.json"] = """
            [{ "news_id": "3", "title": "fresh" },
             { "news_id": "2", "posted_date": "2026-04-01", "title": { "en": "joke", "de": "Scherz" } },
             { "news_id": "1", "posted_date": "2026-03-01", "title": { "it": "old" } },
             { "news_id": "4", "posted_date": "2026-04-02", "title": "letter", "player_id": "ann" }]
            """;
        // Without a date "fresh" counts as the newest. A title falls back from the reader's
        // language to English and then to what there is, and the letter shows up for ann alone.
        Assert.Equal(("old Scherz fresh", "old joke letter fresh"), (News("de"), News("fr", "ann")));

        // Somebody is writing it just now.
        m_files["news.json"] = "[{";
        // The file cannot be parsed now, so the last good version has to serve.
        Assert.Equal("old joke fresh", News("en"));
    }

    /// <summary>
    /// The weekly items take turns by the week and the latest three are shown, each dated on its
    /// Monday. At midnight on Monday 2027-02-08 c comes in and d drops out; on the same date the
    /// clipping stands before the dated items. Those are shown whatever the day.
    /// </summary>
    [Theory]
    [InlineData("2027-02-07T23:59:59", "d 2027-01-18, a 2027-01-25, b 2027-02-01, early 2027-02-08, fair 2027-02-08")]
    [InlineData("2027-02-08T00:00:00", "a 2027-01-25, b 2027-02-01, c 2027-02-08, early 2027-02-08, fair 2027-02-08")]
    [InlineData("2028-01-02T12:00:00", "early 2027-02-08, fair 2027-02-08, c 2027-12-13, d 2027-12-20, a 2027-12-27")]
    [InlineData("1970-01-01T00:00:00", "a 1969-12-15, b 1969-12-22, c 1969-12-29, early 2027-02-08, fair 2027-02-08")]
    [InlineData("9999-12-31T23:59:59", "early 2027-02-08, fair 2027-02-08, b 9999-12-13, c 9999-12-20, d 9999-12-27")]
    public void Each_monday_brings_another_clipping_below_what_friends_have_written_that_day(string now, string paper)
    {
        m_files["news.json"] = """
            [{ "news_id": "early", "posted_date": "2027-02-08" }, { "news_id": "fair", "posted_date": "2027-02-08T08:00:00" },
             { "news_id": "a", "posted_date": "weekly" }, { "news_id": "b", "posted_date": "weekly" },
             { "news_id": "c", "posted_date": "weekly" }, { "news_id": "d", "posted_date": "weekly" }]
            """;
        m_now = DateTime.Parse(now);
        var items = JsonNode.Parse(m_almanac.News("en"))!.AsArray().Select(item => item!).ToList();
        // Weekly ids carry something after a space that changes with the week, so just the first
        // word is compared, and of the date the first ten characters.
        Assert.Equal(paper, string.Join(", ", items.Select(item => $"{((string)item["news_id"]!).Split(' ')[0]} {((string)item["posted_date"]!)[..10]}")));

        // Even a single weekly clipping is new each week.
        m_files["news.json"] = """[{ "news_id": "a", "posted_date": "weekly" }]""";
        string Only() => (string)JsonNode.Parse(m_almanac.News("en"))!.AsArray().Single()!["news_id"]!;
        var only = Only();
        // A step back and not forward, because the last case already stands at the end of what
        // DateTime can hold.
        m_now = m_now.AddDays(-7);
        Assert.NotEqual(only, Only());
    }

    [Fact]
    public void Rides_take_turns_from_monday_to_sunday()
    {
        m_files["events.json"] = """{ "begin": "2024-01-01", "days": 7, "rides": ["a", "b", "c"] }""";
        (string, int) Event()
        {
            var row = JsonNode.Parse(m_almanac.Answer("/events/current")!)!["result"]![0]!;
            return ((string)row["id"]!, (int)row["hours_until_close"]!);
        }
        // The last hour of the first week. One hour later b begins with its full 7 * 24 = 168
        // hours.
        m_now = new(2024, 1, 7, 23, 0, 0);
        Assert.Equal(("a", 1), Event());
        m_now = new(2024, 1, 8);
        Assert.Equal(("b", 168), Event());
        // The day before the begin: the turns also run backwards, so the last ride is on, with 24
        // hours to go.
        m_now = new(2023, 12, 31);
        Assert.Equal(("c", 24), Event());
        Assert.Null(m_almanac.Answer("/login"));
    }
}
