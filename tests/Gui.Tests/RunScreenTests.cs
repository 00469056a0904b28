/*
 * Checks what is shown during a run: the second chance, the pause, the counters, the score and the
 * signs of a threat. The constructor begins a test mission and adds the run screen; Add puts
 * further components below the screen manager, and Open pushes the screen under test on top of the
 * run. SaveGameManager, Mission.Instance and the time scale are shared with the code under test,
 * so the tests change or read them directly and let Frames or Seconds pass in between.
 */
using System.Numerics;

namespace Vornhale.Gui.Tests;

/// <summary>The screens of a run with a mission that only stands by.</summary>
public sealed class RunScreenTests : GameTest
{
    readonly GUIScreenManager m_screens;

    public RunScreenTests()
    {
        Canvas.MakeCamera(new SceneObject("Canvas"));
        Make<TimeScaleManager>();
        TestMission.Begin();
        m_screens = Make<GUIScreenManager>();
        Add<GUIScreen_Game>();
    }

    T Add<T>() where T : Component, new() => new SceneObject(typeof(T).Name, m_screens.Object).Add<T>();

    void Open<T>() where T : GUIScreen
    {
        // Gives the components added before two frames to start, ahead of the manager being asked
        // for them by type. Both requests may be refused, hence the asserts.
        Frames(2);
        Assert.True(GUIScreenManager.SetScreen<GUIScreen_Game>());
        Seconds(0.6f);
        Assert.True(GUIScreenManager.PushScreen<T>());
    }

    [Fact]
    public void Nobody_presses_anything_and_the_run_ends_after_seven_seconds()
    {
        var screen = Add<GUIScreen_GameDead>();
        var killed = 0;
        Mission.PlayerKilled += () => killed++;
        Open<GUIScreen_GameDead>();
        Seconds(1.2f);
        Assert.Equal((GUIScreen_GameDead.State.WaitingForSecondChance, 0.15f), (screen.CurrentState, MathF.Round(Time.Scale, 2)));
        Seconds(5.5f);
        // 6.7 seconds after opening the rider still lives and time is back at full speed; at 7.7
        // the run is over. The limit of seven lies between the two checks.
        Assert.Equal((0, 1f), (killed, Time.Scale));
        Seconds(1);
        Assert.Equal(1, killed);
    }

    // Free revivals used, tokens in the purse and found on this ride; then the tokens left, and whether the rider is revived.
    [Theory]
    [InlineData(0, 0, 0, 0, true)]
    [InlineData(1, 20, 0, 0, true)]
    [InlineData(1, 18, 3, 1, true)]
    [InlineData(1, 18, 1, 19, false)]
    public void A_second_chance_has_its_price(int used, int tokens, int found, int left, bool isRevived)
    {
        var screen = Add<GUIScreen_GameDead>();
        screen.buyButton = Add<GUIButton>();
        // The button was set after the screen had been added. A copy of the filled object has it
        // from the start, and the first one is then destroyed so that one such screen remains to
        // be pushed.
        var revive = screen.Object.Copy(m_screens.Object).Get<GUIScreen_GameDead>()!;
        screen.Object.DestroyNow();
        var tip = Add<GUIPiece_Tip>();
        SaveGameManager.FreeResurge = used;
        SaveGameManager.AddTokens(tokens);
        Mission.Instance!.AddTokens(found);
        Open<GUIScreen_GameDead>();
        Seconds(1.5f);
        // A revival that cannot be paid for disables the button, but the click still gets through
        // and opens the tip instead.
        Assert.Equal(!isRevived, revive.buyButton!.IsDisabled);
        Click(revive.buyButton);
        // The second click must neither charge again nor use up another free revival.
        Click(revive.buyButton);
        // Once the free revival is used, the price is 20 tokens and finds of the ride count: 18 +
        // 3 - 20 leaves 1, but 18 + 1 is one short, so all 19 stay.
        Assert.Equal((left, isRevived, !isRevived), (SaveGameManager.Tokens, revive.UseResurge, tip.IsShowing));
        // Only the first row uses the free revival, turning 0 into 1. Paid and refused ones leave
        // the count as it was.
        Assert.Equal(isRevived && used == 0 ? 1 : used, SaveGameManager.FreeResurge);
        if (isRevived)
        {
            Seconds(1);
            Assert.Equal(1, Time.Scale);
            Assert.IsType<GUIScreen_Game>(GUIScreenManager.CurrentScreen);
            return;
        }

        // Left open, the tip goes with its screen, and can no longer end a run.
        GUIScreenManager.PopScreen();
        Seconds(1);
        Assert.False(tip.IsShowing);
    }

    [Fact]
    public void The_run_stands_still_until_the_pause_has_closed()
    {
        Add<GUIScreen_GamePause>();
        Open<GUIScreen_GamePause>();
        Assert.Equal(0, Time.Scale);
        Seconds(1);
        GUIScreenManager.PopScreen();
        Seconds(0.3f);
        // 0.3 seconds after the pop the pause is still closing, and the run must not move behind
        // it. By 0.8 seconds it does.
        Assert.Equal(0, Time.Scale);
        Seconds(0.5f);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void The_counter_looks_in_for_what_has_changed()
    {
        var counter = Add<GUIPiece_GameCoinCount>();
        // Switched off before a frame passes, so that the containers are in place before the
        // counter is at work.
        counter.Object.SetActive(false);
        counter.coinsContainer = new SceneObject("Coins", counter.Object);
        counter.tokensContainer = new SceneObject("Tokens", counter.Object);
        Frames(2);
        counter.Show();
        Frames(2);
        Assert.False(counter.IsShowingCoinsOrTokens);

        // Tokens first, then the coins, then nothing.
        counter.SetCoinCount(5);
        counter.SetTokenCount(1);
        Frames(2);
        // The coins were set first and still have to wait. The tokens' turn ends within 2.6
        // seconds, and 2.2 seconds later the coins are gone as well.
        Assert.Equal((false, true), (counter.coinsContainer.IsActive, counter.tokensContainer.IsActive));
        Seconds(2.6f);
        Assert.Equal((true, false), (counter.coinsContainer.IsActive, counter.tokensContainer.IsActive));
        Seconds(2.2f);
        Assert.False(counter.IsShowingCoinsOrTokens);

        // The same 5 as before is no change and must not bring the counter up.
        counter.SetCoinCount(5);
        Frames(2);
        Assert.False(counter.IsShowingCoinsOrTokens);

        // A find of several coins brings it up too, for no longer than a change does.
        counter.addedCoinsPivot = new SceneObject("Pivot", counter.Object);
        counter.addedCoinsContainer = new SceneObject("Found", counter.addedCoinsPivot);
        counter.addedCoinCountText = counter.addedCoinsContainer.Add<Label>();
        counter.ShowAddedCoinCount(default, 5);
        Frames(2);
        Assert.True(counter.IsShowingCoinsOrTokens);
        Seconds(2.6f);
        Assert.False(counter.IsShowingCoinsOrTokens);

        // Once this is set, even a real change from 5 to 6 stays out of sight.
        counter.BlockAutoShow = true;
        counter.SetCoinCount(6);
        Frames(2);
        Assert.False(counter.IsShowingCoinsOrTokens);
    }

    [Fact]
    public void While_the_game_rests_the_counter_tells_at_once_what_a_parcel_has_brought()
    {
        Add<GUIScreen_GamePause>();
        var counter = Add<GUIPiece_GameCoinCount>();
        counter.coinCountText = new SceneObject("Coins", counter.Object).Add<Label>();
        Open<GUIScreen_GamePause>();
        counter.Show();
        Seconds(1);
        // The coins go to the saved game and not to the counter, which has to notice them by
        // itself although the pause holds time at 0.
        SaveGameManager.AddCoins(60);
        Frames(2);
        Assert.Equal("60", counter.coinCountText.text);
    }

    [Fact]
    public void Runs_are_counted_until_a_rating_could_be_asked_for()
    {
        GUIScreen_Rating.RegionMissonStarted();
        for (var i = 0; i < 5; i++) GUIScreen_Rating.OnMissionStarted(Mission.Instance!);
        Assert.Equal(2, SaveGameManager.GetProperty("runs_until_next_rating"));
        SaveGameManager.SetProperty("runs_until_next_rating", 0);
        // With the current version noted as rated, a further start leaves the counter at 0: it
        // neither falls below nor begins anew.
        SaveGameManager.SetProperty("last_rated_version", GUIScreen_Rating.currentVersion);
        GUIScreen_Rating.OnMissionStarted(Mission.Instance!);
        Assert.Equal(0, SaveGameManager.GetProperty("runs_until_next_rating"));
    }

    // Three stunts in a row, then a break: what has reached the score after each step.
    [Fact]
    public void No_points_of_a_stunt_are_ever_lost()
    {
        var piece = Add<GUIPiece_GameScore>();
        piece.pointsLabel = new SceneObject("Score", piece.Object).Add<Label>();
        var stunt = SceneObject.NewTemplate("Stunt").Add<GUIGameScoreStunt>();
        stunt.scoreText = stunt.Object.Add<Label>();
        piece.stuntPrefab = stunt;
        piece.maxActiveStunts = 3;
        // Label, prefab and limit were set on the first object after it was added; the copy starts
        // with them in place.
        var score = piece.Object.Copy(m_screens.Object).Get<GUIPiece_GameScore>()!;
        piece.Object.DestroyNow();
        Frames(2);
        var total = 0;
        // A stunt is worth its points times the combo. The callback adds that to the total only at
        // the moment when the score takes it over.
        void Add3(int points) => score.AddStuntPoints(points, 3, "X", false, (p, combo) => total += p * combo);

        Add3(1);
        // The piece is not shown yet, so no row holds the points back and 1 × 3 arrives at once.
        Assert.Equal(3, total);
        score.Show();
        Add3(10);
        Add3(100);
        Add3(1000);
        // The three stunts now stand in rows worth 30, 300 and 3000, none of them paid out yet.
        Assert.Equal(3, total);
        Add3(10000);
        // All three rows are taken, so the fourth stunt is counted directly: 3 + 30000. The rows
        // keep waiting.
        Assert.Equal(30003, total);
        Seconds(1.2f);
        // Rows pay out oldest first, here the 30; half a second later the 300 follows.
        Assert.Equal(30033, total);
        Seconds(0.5f);
        Assert.Equal(30333, total);
        score.BreakCombo();
        // A broken combo pays what still waits, the last 3000, without any delay.
        Assert.Equal(33333, total);

        // As the result will tell it.
        score.SetScore(1487, false);
        Assert.Equal("1,487", score.pointsLabel!.text);

        // One that comes while the row above is still moving up follows it: no line over another.
        Add3(1);
        Add3(1);
        Seconds(1.45f);
        Add3(1);
        for (var i = 0; i < 30; i++)
        {
            List<GUIGameScoreStunt> lines = [];
            score.Object.GetAllBelow(lines, includeInactive: false);
            var heights = lines.Select(line => line.Object.LocalPosition.Y).Order().ToArray();
            Assert.Equal(2, heights.Length);
            // Sorted by height, two lines must be up in each of the thirty frames. While the upper
            // one moves the gap may be wider than usual, but not smaller than one spacing, give or
            // take one unit.
            Assert.InRange(heights[1] - heights[0], score.stuntSpacing - 1, score.stuntSpacing * 2);
            Frames(1);
        }
    }

    [Fact]
    public void The_combo_is_counted_on_while_somebody_speaks()
    {
        Make<StuntManager>();
        var score = Add<GUIPiece_GameScore>();
        score.comboLabel = new SceneObject("Combo", score.Object).Add<Label>();
        Frames(2);
        score.Show();
        score.AddStuntPoints(10, 2, "X", false, null);
        GUIPiece_GameScore.SuppressStyleText = true;
        score.AddStuntPoints(10, 3, "X", false, null);
        // The flag is static and would outlast this test. The combo of 3 that came while it was
        // set must still be on the label afterwards.
        GUIPiece_GameScore.SuppressStyleText = false;
        Assert.Equal("3", score.comboLabel.text);
    }

    [Fact]
    public void After_a_ride_in_seconds_that_brought_nothing_the_points_begin_anew()
    {
        var score = Add<GUIPiece_GameScore>();
        score.pointsLabel = new SceneObject("Score", score.Object).Add<Label>();
        score.timeLabel = new SceneObject("Time", score.Object).Add<Label>();
        score.SetScore(1480, false);
        TestMission.Begin<Mission_TimeChallenge>();
        score.SetScore(0, false);
        TestMission.Begin();
        // The value is 0 as in the call before, so a score that compared only values would leave
        // 1480 standing. The change of mission has to count as well.
        score.SetScore(0, false);
        Assert.Equal("0", score.pointsLabel.text);
    }

    [Fact]
    public void On_hard_slopes_the_next_rank_promises_the_combo_that_it_brings()
    {
        Make<StuntManager>().UpdateComboMultiplier(Difficulty.Hard);
        var line = Add<GUIElement_GradeAwardItem>();
        line.NumLabel = line.Object.AddNode("Number").Add<Label>();
        var reward = Make<Reward_MaxCombo>();
        reward.maxCombo = 3;
        line.Init(reward);
        // The bare maxCombo is 3; the line must show what it comes to under the multiplier for
        // hard slopes, which was set before Init wrote the text.
        Assert.Equal("×12", line.NumLabel.text);
    }

    /// <summary>
    /// It contains no point, so only its distance can matter and not whether somebody is inside it.
    /// </summary>
    sealed class Hunter : Threat
    {
        public override bool Contains(Vector3 point) => false;
    }

    /// <summary>The score makes way for it, and must not jump to and fro.</summary>
    [Fact]
    public void A_hunter_who_was_near_for_a_moment_is_announced_for_longer()
    {
        var piece = Add<GUIPiece_GameNotification>();
        piece.threatVisibleTransition = new SceneObject("Sign", piece.Object).Add<GUITransition>();
        Frames(1);
        piece.ShowForGame();
        var hunter = Make<Hunter>().Object;
        // 200 is too far for the sign and 50 is near enough. After a tenth of a second nearby the
        // sign must outlast the next 3 seconds at 200 and be gone after 4.5.
        foreach (var (gap, seconds, isShown) in new[] { (200, 0.1f, false), (50, 0.1f, true), (200, 3, true), (200, 1.5f, false) })
        {
            hunter.Position = new Vector3(-gap, 0, 0);
            Seconds(seconds);
            // Gap and seconds stand on both sides so that a failure names its step.
            Assert.Equal((gap, seconds, isShown), (gap, seconds, piece.threatVisibleTransition.IsShowing));
        }
    }

    [Fact]
    public void The_sign_is_that_of_whoever_hunts_now_and_comes_in_calm()
    {
        var piece = Add<GUIPiece_GameNotification>();
        piece.threatWidgets = [.. new[] { "wave", "storm" }.Select(name => new SceneObject(name, piece.Object).Add<GUIThreatWidget>())];

        // They glow since the last alarm.
        foreach (var sign in piece.threatWidgets) sign.glow = sign.Object.AddNode("Glow").Add<Sprite>();
        Frames(1);
        piece.ShowForGame();
        // Each round adds a hunter while the earlier ones stay, so the latest must decide. No
        // widget is called fog, so both signs have to be off then and the names join to nothing.
        foreach (var (category, signs) in new[] { ("wave", "wave"), ("storm", "storm"), ("fog", "") })
        {
            Make<Hunter>().category = category;
            Frames(2);
            var shown = piece.threatWidgets.Where(sign => sign.Object.IsActive).ToList();
            Assert.Equal(signs, string.Concat(shown.Select(sign => sign.Name)));
            Assert.All(shown, sign => Assert.Equal(0, sign.glow!.Alpha));
        }
    }
}
