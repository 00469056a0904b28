/*
 * Checks the small records that a profile is made of: how they pass through JSON, how two copies
 * merge, and how boards, lists and maps behave. Records are built in memory; Reload plays the trip
 * to the disk, and Score supplies board entries. Merge changes the record it is called on and
 * answers whether that counts as a change, which is checked apart from the values.
 */
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class RecordTests : GameTest
{
    /// <summary>Through JSON and back, as a file does it.</summary>
    static T Reload<T>(T record) where T : SaveGameElement<T>, new()
    {
        var copy = new T();
        copy.FromHashtable((Dictionary<string, object?>)Json.Parse(Json.Write(record.ToHashtable()))!);
        return copy;
    }

    static SaveGameLeaderboardEntry Score(int score, string name = "Ann", Difficulty difficulty = Difficulty.Easy, bool submitted = false) =>
        new("icon", name, score, difficulty, "x") { IsSubmitted = submitted };

    [Fact]
    public void A_mission_comes_back_whole_with_keys_that_it_does_not_know()
    {
        var mission = new SaveGameMission("ice", LeaderboardUnits.Metre, LeaderboardSorting.Ascending) { BestDistance = 7, Rating = 4 };
        mission.Leaderboard.AddEntry(Score(30));
        mission.Medals.Add(new SaveGameMedal("gold") { IsFinalised = true });
        mission.StartingMounts.Add(new SaveGameStartingMount("yeti"));
        // ToHashtable hands out the record's own table, so a key written into it goes along on the
        // next Reload. Copy builds a table without such a key.
        mission.ToHashtable()["from_the_future"] = "kept";

        var again = Reload(mission);
        Assert.Equal(mission.ToString(), again.ToString());
        Assert.Equal("kept", again.ToHashtable()["from_the_future"]);
        Assert.False(again.Copy().ToHashtable().ContainsKey("from_the_future"));
    }

    [Fact]
    public void Progress_is_never_lost_in_a_merge()
    {
        var mission = new SaveGameMission("ice", LeaderboardUnits.Point, LeaderboardSorting.Descending) { BestDistance = 7 };
        var other = new SaveGameMission("ice", LeaderboardUnits.Point, LeaderboardSorting.Descending) { BestDistance = 5 };
        // The medal with an empty id is left out, so only gold arrives, and 7 stays because 5 is
        // less. The second merge finds nothing new and answers false.
        other.Medals.AddRange([new SaveGameMedal(""), new SaveGameMedal("gold")]);
        Assert.True(mission.Merge(other));
        Assert.Equal(("gold", 7), (Assert.Single(mission.Medals).Id, mission.BestDistance));
        Assert.False(mission.Merge(other));

        var challenge = new SaveGameChallenge { value = 5 };
        Assert.True(challenge.Merge(new SaveGameChallenge { value = 3, isNew = false, isFinalised = true }));
        Assert.Equal((5, false, true), (challenge.value, challenge.isNew, challenge.isFinalised));

        // The flag is taken over although Merge answers false, so this flag alone does not count
        // as a change.
        var item = new SaveGameItem { HasBeenViewed = true };
        Assert.False(item.Merge(new SaveGameItem { HasBeenNew = true }));
        Assert.True(item.HasBeenNew && item.HasBeenViewed);

        // Only a later timestamp replaces the value; at 100 against 100 the own text stays.
        var text = new SaveGameString { key = "a", value = "old", timestamp = 100 };
        Assert.False(text.Merge(new SaveGameString { key = "a", value = "same time", timestamp = 100 }));
        Assert.True(text.Merge(new SaveGameString { key = "a", value = "new", timestamp = 101 }));
        Assert.Equal("new", text.value);
    }

    /// <summary>
    /// An own submitted 5 gives way to a waiting 3, while an own waiting 4 gives way to a submitted
    /// 5 but not to a 0. Of two that wait, 4 stays against 3. The flag travels with the value that
    /// wins.
    /// </summary>
    [Theory]
    [InlineData(4, true, 5, false, 5, false), InlineData(5, false, 3, true, 3, true), InlineData(4, true, 3, true, 4, true),
        InlineData(4, true, 0, false, 4, true)]
    public void The_rating_that_the_server_lacks_wins(int own, bool ownWaits, int other, bool otherWaits, int value, bool waits)
    {
        var rating = new SaveGameRating { Value = own, RequiresSubmit = ownWaits };
        rating.Merge(new SaveGameRating { Value = other, RequiresSubmit = otherWaits });
        Assert.Equal((value, waits), (rating.Value, rating.RequiresSubmit));
    }

    [Theory]
    [InlineData(LeaderboardSorting.Descending, 100, 10), InlineData(LeaderboardSorting.Ascending, 1, 10)]
    public void A_board_keeps_the_ten_best(LeaderboardSorting sorting, int best, int count)
    {
        var board = new SaveGameLeaderboard(LeaderboardUnits.Point, sorting);
        for (var score = 1; score <= 100; score++) board.AddEntry(Score(score));
        Assert.Equal((best, count), (board.GetEntry(0).Score, board.EntryCount));

        // The two entries of 300 differ only in difficulty and submission, so they become one that
        // takes the known difficulty and the submitted flag. The 301 goes in above it, which is
        // why the 300 is read at index 1.
        var merged = new SaveGameLeaderboard();
        merged.AddEntry(Score(300, difficulty: Difficulty.Unknown));
        var other = new SaveGameLeaderboard();
        other.AddEntry(Score(300, difficulty: Difficulty.Hard, submitted: true));
        other.AddEntry(Score(301));
        Assert.True(merged.Merge(other));
        Assert.Equal((2, Difficulty.Hard, true), (merged.EntryCount, merged.GetEntry(1).Difficulty, merged.GetEntry(1).IsSubmitted));
        Assert.Equal(301, merged.GetHeightScore()!.Score);
    }

    [Fact]
    public void Difficulties_that_nobody_knows_are_easy()
    {
        var table = Score(1).ToHashtable();
        // Stored numbers are doubles, as the JSON parser gives them. One outside the known range,
        // such as 7, becomes Easy, while null stays Unknown.
        foreach (var (stored, expected) in ((object?, Difficulty)[])[(null, Difficulty.Unknown), (7.0, Difficulty.Easy), (2.0, Difficulty.Hard)])
        {
            table["difficulty"] = stored;
            var entry = new SaveGameLeaderboardEntry();
            entry.FromHashtable(table);
            Assert.Equal(expected, entry.Difficulty);
        }
    }

    [Fact]
    public void Lists_and_maps_merge_and_describe_themselves()
    {
        List<SaveGameFriend> friends = [new() { id = "Ann" }, new() { id = "Bob" }];
        Assert.Equal(1, SaveGameUtils.MergeList(friends, [new() { id = "Bob" }, new() { id = "Eve" }]));
        Assert.Equal("[Friends] (3)\nAnn\nBob\n... (truncated)", SaveGameUtils.ListToDebugString("Friends", friends, true, 2));
        Assert.Equal("[Friends] (3)", SaveGameUtils.ListToDebugString("Friends", friends, false, 2));
        var items = new Dictionary<string, SaveGameItem> { ["skis"] = new() };
        // The result does not count added keys: sled goes in and the count rises to 2, yet the
        // answer is 0.
        Assert.Equal(0, SaveGameUtils.MergeDictionary(items, new() { ["skis"] = new(), ["sled"] = new() }));
        Assert.Equal(2, items.Count);
    }
}
