/*
 * Pins down how HashtableUtils turns loosely typed JSON values into numbers, texts, flags, dates
 * and enum members, and when it gives the caller's fallback instead.
 */
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class TableTests : GameTest
{
    /// <summary>
    /// The fallbacks are -1, "none" and true. A bare 3.9 is cut to 3, but the text "3.9" is no
    /// whole number and gives -1. 1e20 stops at int.MaxValue.
    /// </summary>
    [Theory]
    [InlineData("3.9", 3, 3.9f, "3.9", true), InlineData("-3.9", -3, -3.9f, "-3.9", true), InlineData("\"3.9\"", -1, 3.9f, "3.9", true)]
    [InlineData("\" 42 \"", 42, 42f, " 42 ", true), InlineData("\"TRUE\"", -1, -1f, "TRUE", true), InlineData("\"false\"", -1, -1f, "false", false)]
    [InlineData("1", 1, 1f, "1", true), InlineData("false", -1, -1f, "False", false), InlineData("null", -1, -1f, "none", true)]
    [InlineData("1e20", int.MaxValue, 1e20f, "1E+20", true), InlineData("[1]", -1, -1f, null, true)]
    public void Values_are_read_as_well_as_they_can_be(string json, int number, float fraction, string? text, bool flag)
    {
        var table = (Dictionary<string, object?>)Json.Parse($"{{\"key\":{json}}}")!;
        Assert.Equal(number, HashtableUtils.GetInt(table, "key", -1));
        Assert.Equal(fraction, HashtableUtils.GetFloat(table, "key", -1));
        // A null in the data leaves the text of a list unchecked.
        if (text is not null) Assert.Equal(text, HashtableUtils.GetString(table, "key", "none"));
        Assert.Equal(flag, HashtableUtils.GetBool(table, "key", true));
        Assert.Empty(HashtableUtils.GetHashtable(table, "key"));
    }

    [Fact]
    public void Dates_and_names_of_members()
    {
        var table = new Dictionary<string, object?> { ["date"] = "2017-05-01T10:20:30.123Z", ["wrong"] = "01.05.2017", ["order"] = "ascending", ["odd"] = "7" };
        Assert.Equal(new DateTime(2017, 5, 1, 10, 20, 30, DateTimeKind.Utc), HashtableUtils.GetDate(table, "date"));
        Assert.Equal(DateTime.MinValue, HashtableUtils.GetDate(table, "wrong"));
        // A local time is stored as the same moment in UTC, so it must come back converted and not
        // just relabelled.
        var local = new DateTime(2020, 7, 1, 12, 0, 0, DateTimeKind.Local);
        HashtableUtils.SetDate(table, "date", local);
        Assert.Equal(local.ToUniversalTime(), HashtableUtils.GetDate(table, "date"));
        Assert.Equal(LeaderboardSorting.Ascending, HashtableUtils.GetEnum<LeaderboardSorting>(table, "order"));
        // "ascending" is found in spite of its small letter. A number in text form such as "7"
        // names no member and gives Descending, just as a missing key does.
        Assert.Equal(LeaderboardSorting.Descending, HashtableUtils.GetEnum<LeaderboardSorting>(table, "odd"));
        Assert.Equal(LeaderboardSorting.Descending, HashtableUtils.GetEnum<LeaderboardSorting>(table, "none"));
    }
}
