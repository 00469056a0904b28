/*
 * Checks stars, leaderboards, a scrolling panel and friend rows, above all that what an earlier
 * Setup left behind is gone after the next. Everything is built below m_root, a fresh screen for
 * each test, and read back from the scene: which sprites are enabled, how many rows there are, how
 * far the panel has moved. The leaderboard test also goes through the saved data, since Group
 * creates a mission's board there and fills it before the widget reads it.
 */
namespace Vornhale.Gui.Tests;

/// <summary>Stars and rows, and what they keep when they are used again.</summary>
public sealed class ListTests : GameTest
{
    readonly SceneObject m_root = new("Screen");

    /// <summary>
    /// The name is the letter or digit by which the star test recognises the sprite.
    /// </summary>
    Sprite Picture(string name) => m_root.AddSprite(name, 0, 0, 100, 100, name: name);

    // Empty, the arms that show, full, glowing.
    [Theory]
    [InlineData(0, 3, "E")]
    [InlineData(1, 2, "E12")]
    [InlineData(2, 3, "E12")]
    [InlineData(3, 3, "FG")]
    [InlineData(4, 3, "FG")]
    [InlineData(0, 0, "")]
    public void A_star_fills_with_what_was_earned(int current, int max, string look)
    {
        // An arm shows once the share reaches its threshold: 1 of 2 is 0.5 and lights arms 1 and
        // 2, and 2 of 3 is 0.67 and does the same. 4 of 3 counts as full, and 0 of 0 shows
        // nothing, not even the empty star.
        var star = m_root.Add<GUIElement_CommonStar>();
        (star.emptySprite, star.filledSprite, star.glowObject) = (Picture("E"), Picture("F"), Picture("G").Object);
        star.pieces = [.. new[] { 0.25f, 0.5f, 0.75f }.Select((share, i) =>
            new GUIElement_CommonStar.Piece { fillThreshold = share, sprite = Picture($"{i + 1}") })];
        // Lights the first arm beforehand, so the second Setup has something to clear away.
        star.Setup(1, 3);
        star.Setup(current, max);
        // A part can be hidden through its object or its sprite, so both are asked. The letters
        // are sorted because their order does not matter.
        var seen = m_root.Children.Where(part => part.IsActive && part.Get<Sprite>()!.Enabled).Select(part => part.Name).Order().ToArray();
        Assert.Equal(look.Order(), string.Concat(seen).Order());
    }

    static SaveGameLeaderboardEntry Entry(int score) => SaveGameManager.GenerateLeaderboardEntry("", "Mika", score, Difficulty.Easy, "");

    /// <summary>
    /// Creates the board before it adds the scores; descending order puts the highest first.
    /// </summary>
    static LeaderboardGroup Group(string id, params int[] scores)
    {
        TestMission.Begin();
        SaveGameManager.CreateMission(id, LeaderboardUnits.Point, LeaderboardSorting.Descending);
        foreach (var score in scores) SaveGameManager.AddLeaderboardEntry(id, Entry(score));
        return new LeaderboardGroup(id, Mission.Instance!);
    }

    [Fact]
    public void The_list_marks_this_run_and_hears_of_its_own_mission_only()
    {
        var row = SceneObject.NewTemplate("Row").Add<GUIElement_CommonLeaderboardEntry>();
        row.highlightSprite = row.Object.AddSprite("", 0, 0, 100, 100);
        var board = m_root.Add<GUILeaderboard>();
        board.entryList = m_root.AddNode("Rows").Add<GUIElementList>();
        board.entryList.elementPrefab = row;
        (board.myScoreRoot, board.noEntriesObject) = (m_root.AddNode("Own"), m_root.AddNode("Nobody"));
        board.myRankLabel = m_root.AddLabel("", 50);
        board.autoScroll = m_root.Add<GUIAutoScroll>();
        var (first, second) = (Group("first", 300, 200, 200, 100), Group("second", 50));

        // Of two equal runs the later one is the lower.
        board.Setup(first, LeaderboardScope.Local, Entry(200));
        // The rows are 300, 200, 200, 100, and the mark is on the second 200.
        Assert.Equal("0010", Marks());
        // 10 is not among the four rows, so none is marked and the separate line gives it rank 5.
        board.Setup(first, LeaderboardScope.Local, Entry(10));
        Assert.Equal(("0000", true, "5."), (Marks(), board.myScoreRoot.ActiveSelf, board.myRankLabel.text));

        // One's own row stays where one looks for it.
        Assert.False(board.autoScroll.Enabled);

        board.Setup(second, LeaderboardScope.Local, null);
        // Switching off and on must not make the board listen to its former group: loading the
        // first one afterwards still leaves a single row, not four.
        m_root.SetActive(false);
        m_root.SetActive(true);
        first.LoadLeaderboard(LeaderboardScope.Local);
        Assert.Equal(("1", false, true), (Marks(), board.myScoreRoot.ActiveSelf, board.autoScroll.Enabled));
        board.Setup(null, LeaderboardScope.Local, null);
        Assert.Equal(("", true), (Marks(), board.noEntriesObject.ActiveSelf));

        // One digit for each row from the top, 1 where its highlight is on.
        string Marks() => string.Concat(Enumerable.Range(0, board.entryList!.ElementCount)
            .Select(i => board.entryList.GetElementAt<GUIElement_CommonLeaderboardEntry>(i)!.highlightSprite!.Enabled ? 1 : 0));
    }

    [Theory]
    [InlineData(60), InlineData(199)]
    public void A_long_list_scrolls_to_its_end_and_back_at_every_rate(int rate)
    {
        var panel = m_root.AddNode("List").Add<Panel>();
        (panel.clips, panel.clipSize) = (true, new(400, 300));
        // Rows 400 high in a window of 300 leave 100 to scroll, so 99 counts as the end.
        panel.Object.AddGroup("Rows", 0, 0, 400, 400);
        panel.Object.Add<GUIAutoScroll>().scrollView = panel.Object.Add<ScrollView>();
        panel.Object.Get<ScrollView>()!.ResetPosition();
        var start = panel.Object.LocalPosition.Y;
        var (furthest, seconds) = (0f, 0f);
        // Runs until the end has been reached and the panel is back within one unit of its start.
        for (; furthest < 99 || panel.Object.LocalPosition.Y > start + 1; seconds += 1f / rate)
        {
            // Ends the loop if the panel gets stuck, and says how far it came.
            Assert.True(seconds < 12, $"After {seconds:0} s it has come {furthest:0} units far.");
            Runtime.Frame(1.0 / rate);
            furthest = MathF.Max(furthest, panel.Object.LocalPosition.Y - start);
            // The panel must wait at the top for about two seconds before it moves.
            Assert.True(furthest == 0 || seconds > 1.9f);
        }
    }

    [Fact]
    public void A_row_forgets_the_accounts_of_its_last_friend()
    {
        var friend = m_root.Add<GUIElement_HubFriendsPlayer>();
        friend.accountList = m_root.AddNode("Accounts").Add<GUIElementList>();
        friend.accountList.elementPrefab = SceneObject.NewTemplate("Account").Add<GUIElement_HubFriendsPlayerAccount>();
        friend.accountsObject = friend.accountList.Object;
        OnlinePlayer Known(string id, params OnlineAccount[] by) =>
            new() { id = id, accounts = [.. by.Select(account => new OnlinePlayer.AccountInfo { account = account })] };
        var (one, two) = (Make<OnlineAccount>(), Make<OnlineAccount>());
        // One row shows four players in turn. The first two share an id but not their accounts, so
        // the id alone must not decide whether the list is built again; the last has none and
        // hides the list.
        foreach (var (player, accounts) in new[] { (Known("a", one), 1), (Known("a", one, two), 2), (Known("b", two), 1), (Known("c"), 0) })
        {
            friend.Setup(player);
            Assert.Equal((accounts, accounts > 0), (friend.accountList.ElementCount, friend.accountsObject.ActiveSelf));
        }
    }
}
