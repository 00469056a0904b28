/*
 * Plays single rides with special rules and checks how they end, what they pay and what they show.
 * Most tests open a ride with Begin and then either let Ride run it frame by frame until it is
 * over, or step it themselves and bring about a fall, a pause or a capture. Ride's time limit
 * works together with the range its callers assert, so a ride that never ends fails there. The
 * tests on prices follow tokens and coins from the ride through pause and results to the next
 * start.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>Rides with rules of their own, each ridden by somebody who touches nothing.</summary>
public sealed class EventTests : GameTest
{
    static Mission Begin(string name)
    {
        OpenRide(name);
        return Mission.Instance!;
    }

    /// <summary>Seconds until the run was over.</summary>
    static float Ride(Mission mission, float most, Action<float>? meanwhile = null)
    {
        // Adds a sixtieth of a second per frame. A ride that is not over by then returns about the
        // limit itself, so callers ask for less than that. The callback gets the time before its
        // frame is added, beginning with 0.
        var time = 0f;
        for (; time < most && mission.IsRunning; time += 1 / 60f)
        {
            Frames(1);
            meanwhile?.Invoke(time);
        }
        return time;
    }

    /// <summary>The rides come again after some weeks, and each medal pays once.</summary>
    [Fact]
    public void A_medal_promises_its_coins_until_it_is_taken()
    {
        var medal = Begin("Event_OneFall").medals[0];
        // A copy of the prefab, set up twice, so the second Setup also has to remove what the
        // first one wrote.
        var row = AssetStore.Load<GUIElement_HubMissionObjective>("Elements/EventTarget")!.Object.Copy().Get<GUIElement_HubMissionObjective>()!;
        row.Setup(medal);
        Assert.Contains("100 coins", row.descriptionLabel!.text);
        medal.IsFinalised = true;
        row.Setup(medal);
        Assert.Equal((false, true), (row.descriptionLabel.text.Contains("coins", StringComparison.Ordinal), row.tickObject!.IsActive));
    }

    [Fact]
    public void Eight_dares_follow_each_other_and_each_may_be_missed_but_what_is_done_pays()
    {
        var dares = new List<string>();
        // Subscribed before the ride begins, or the first dare could be missed.
        Mission_ChallengeAttack.ChallengeBegan += dare => dares.Add(dare.Name);
        var mission = Begin("Event_Dares");
        // Lift is held for one second and let go for the next while the jumping dare is the latest
        // one, so at least one dare is done and there is a score to check.
        var time = Ride(mission, 250, now =>
        {
            // He does one of them.
            if (dares.LastOrDefault() == "Challenge_DareJumps" && Player.Instance is { } rider) rider.LiftInput = now % 2 < 1 ? 1 : 0;
        });
        Assert.Equal(8, dares.Distinct().Count());
        Assert.InRange(time, 60, 195);
        Assert.True(mission.Score > 0);
    }

    [Theory]
    [InlineData("Event_OneFall", 60)]
    [InlineData("Event_Pauper", 30)]
    public void The_first_slip_ends_it(string name, float most)
    {
        var mission = Begin(name);
        var time = Ride(mission, most);
        // The upper bound lies a second below the limit, so a ride that merely ran out of time
        // does not pass.
        Assert.InRange(time, 1, most - 1);
        Assert.True(mission.Score > 0);
    }

    [Theory]
    [InlineData(Player.DamageFlags.None, "skier_tumble")]
    [InlineData(Player.DamageFlags.Piledrive, "skier_stuck")]
    public void However_he_falls_it_is_his_one_fall(Player.DamageFlags how, string body)
    {
        var mission = Begin("Event_OneFall");
        Seconds(1);
        // The added flag lets the blow land even if he is still protected. He changes body with
        // it, so the next line reads Player.Instance again.
        Player.Instance!.TakeDamage(how | Player.DamageFlags.IgnoreInvulnerability);
        Assert.Equal(body, Player.Instance!.Name);
        Frames(2);
        Assert.False(mission.IsRunning);
    }

    [Theory]
    [InlineData("Event_Minute")]
    [InlineData("Event_Show")]
    public void After_a_minute_it_is_over_however_often_one_falls(string name)
    {
        var falls = 0;
        var time = Ride(Begin(name), 120, now =>
        {
            // Falls come at 10, 20, 30 seconds and so on, the counter setting the next one.
            if (now < 10 * (falls + 1)) return;
            falls++;
            Player.Instance?.TakeDamage(Player.DamageFlags.IgnoreInvulnerability);
        });
        Assert.InRange(time, 55, 80);
        // Up to 15 seconds for the final screen. The loop ends quietly either way, and the
        // assertion after it decides.
        for (var i = 0; i < 900 && GUIScreenManager.CurrentScreen is not GUIScreen_GameOver; i++) Frames(1);
        Assert.IsType<GUIScreen_GameOver>(GUIScreenManager.CurrentScreen);
        Assert.Equal($"MISSION_{name.ToUpperInvariant()}_OVER", GUIScreen.Get<GUIScreen_GameOver>()!.headline!.term);
    }

    /// <summary>Neither on the way nor in a pause, when the panel stands in the middle and he is seen from nearby.</summary>
    [Theory]
    [InlineData("Event_Dares", 1280, 720), InlineData("Event_Dares", 1024, 768), InlineData("Event_Minute", 1280, 720), InlineData("Event_Minute", 1024, 768),
        InlineData("Event_Minute", 720, 900)]
    public void What_an_event_tells_hides_neither_rider_nor_panel(string name, int width, int height)
    {
        (Platform.Width, Platform.Height) = (width, height);
        Begin(name);
        for (var i = 0; i < 6 * 60; i++)
        {
            Frames(1);
            // The first second is left out, while things are still coming in. The point tested
            // lies three units ahead of the rider, where he has to see.
            if (i > 60) NobodyCovers(ahead: 3);
        }
        Mission.Instance!.Pause();
        WaitFor<GUIScreen_GamePause>(2);
        Seconds(1);
        NobodyCovers(ahead: 0);
        var (from, to) = Edges(GUIScreen.Get<GUIScreen_GamePause>()!.resumeButton!.Object.Parent!.GetBelow<Sprite>()!);
        // Two rectangles overlap only if they do so in both directions. Edges that merely touch
        // are allowed.
        foreach (var (sign, low, high) in Told())
            Assert.False(low.X < to.X && high.X > from.X && low.Y < to.Y && high.Y > from.Y, sign + " lies on the panel");

        static void NobodyCovers(float ahead)
        {
            // The rider is seen by the main camera and the signs by the canvas camera. Viewport
            // coordinates make the two comparable.
            var seen = MainCamera.Instance!.Camera!.WorldToViewport(Player.Instance!.Object.Position + new Vector3(ahead, 1, 0));
            foreach (var (sign, low, high) in Told())
                Assert.False(seen.X > low.X && seen.X < high.X && seen.Y > low.Y && seen.Y < high.Y, sign + " lies on the rider");
        }

        // Pieces that are missing or not showing drop out, and so do sprites that are fully
        // transparent. It is worked out anew on each call, as the signs change from frame to
        // frame.
        static IEnumerable<(string, Vector3, Vector3)> Told() =>
            from piece in new GUIPiece?[] { GUIPiece.Get<GUIPiece_GameTimer>(), GUIPiece.Get<GUIPiece_GameEvent>(),
                GUIPiece.Get<GUIPiece_GameChallengeAttack>(), GUIPiece.Get<GUIPiece_GameCoinCount>() }
            where piece is { IsShowing: true }
            from sign in piece.Object.GetAllBelow<Sprite>()
            where sign.FinalAlpha > 0
            let edges = Edges(sign)
            select ($"{piece.Name}/{sign.Object.Name}", edges.From, edges.To);

        static (Vector3 From, Vector3 To) Edges(Widget widget)
        {
            // Corners 0 and 2 lie opposite each other, and callers take them as the lower and the
            // upper end.
            var corners = new Vector3[4];
            widget.GetWorldCorners(corners);
            return (Canvas.Camera!.WorldToViewport(corners[0]), Canvas.Camera.WorldToViewport(corners[2]));
        }
    }

    /// <summary>Nothing waits there that could carry him off.</summary>
    [Theory]
    [InlineData("Event_DustStorm", "GAME_DEAD_DUST_STORM")]
    [InlineData("Event_PoliceChase", "GAME_DEAD_POLICE")]
    public void Who_is_caught_in_an_event_is_sold_no_second_chance_and_told_by_whom(string name, string headline)
    {
        Begin(name);
        Seconds(3);
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameOver>(9);
        Assert.Equal(headline, GUIScreen.Get<GUIScreen_GameOver>()!.headline!.term);
    }

    /// <summary>A third of bronze is worth nothing yet.</summary>
    [Fact]
    public void Again_is_free_after_a_poor_ride_and_who_cannot_pay_for_a_good_one_is_told()
    {
        var mission = (Mission_Singleplayer)Begin("Event_DustStorm");
        SaveGameManager.AddTokens(2);
        Seconds(2);
        // 3000 points leave a new start free. With 6000 more the price becomes the 3 tokens read
        // below.
        mission.AddScore(3000, false);
        Assert.Equal(0, mission.TokensToRestart);
        mission.AddScore(6000, false);
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameOver>(9);
        Seconds(0.5f);
        Press(GUIScreen.Get<GUIScreen_GameOver>()!.submitButton);
        Seconds(1);
        Assert.Equal("3", GUIScreen.Get<GUIScreen_GameOver>()!.tokenRestartPrice!.tokensLabel!.text);

        // With another mountain to save up for, they come in between.
        GUIScreenManager.PushScreen<GUIScreen_Rank>();
        SeeResults();
        var results = GUIScreen.Get<GUIScreen_Rank>()!;
        Seconds(1);
        Assert.Equal(("3", false), (results.restartPrice!.tokensLabel!.text, results.moreObjectivesHintObject!.ActiveSelf));
        // Cleared so that the default has to be chosen anew. With 2 tokens against a price of 3 it
        // must be the way home.
        UiInput.Selected = null;
        GUIButton.SelectDefault();
        Assert.Same(results.homeButton!.Object, UiInput.Selected);
        Press(results.restartButton);
        var notice = GUIPiece.Get<GUIPiece_HubGetCoins>()!;
        // Nothing was taken: he still has 2, and the notice ends with the one that is missing.
        Assert.Equal((true, 2), (notice.IsShowing, SaveGameManager.Tokens));
        Assert.EndsWith(" 1", notice.messageLabel!.text);
        Seconds(1);
        GUIScreenManager.Instance!.OnBack();
        SaveGameManager.AddTokens(1);
        Press(results.restartButton);
        WaitFor<GUIScreen_Game>(9);
        Assert.Equal(0, SaveGameManager.Tokens);
    }

    /// <summary>Nobody knows how a pause ends: the battery may be empty.</summary>
    [Fact]
    public void What_was_found_until_a_pause_is_saved_and_pays_for_again_and_the_result_tells_all_of_it()
    {
        var mission = (Mission_Singleplayer)Begin("Event_DustStorm");
        Seconds(7);

        // Still being counted when he pauses.
        mission.AddStuntPoints(9000, 1, "STUNT_BACKFLIP_1", false);
        // The stunt's points are not in the score yet, so the price is still nothing. The pause
        // has to count them before it shows one.
        Assert.Equal(0, mission.TokensToRestart);
        // The first round leaves him 2 tokens, too few for 3. The second makes it 4, and the
        // button opens up.
        foreach (var isTooDear in (ReadOnlySpan<bool>)[true, false])
        {
            mission.AddTokens(2);
            mission.AddCoins(5);
            // Worked out before the pause, which moves the pending coins into the save. IsModified
            // must then be false, as nothing is left unwritten.
            var coins = SaveGameManager.Coins + mission.PendingCoinCount;
            mission.Pause();
            WaitFor<GUIScreen_GamePause>(2);
            Assert.Equal((coins, isTooDear, false),
                (SaveGameManager.Coins, GUIScreen.Get<GUIScreen_GamePause>()!.tokenRestartButton!.IsDisabled, SaveGameManager.IsModified));
            GUIScreenManager.Instance!.OnBack();
            WaitFor<GUIScreen_Game>(2);
        }
        mission.AddTokens(1);
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameOver>(9);
        var result = GUIScreen.Get<GUIScreen_GameOver>()!;
        // The result counts 2 + 2 + 1 = 5 tokens, including those already saved at the pauses. The
        // save began without coins, so its whole balance is the gain.
        Assert.Equal((5, "+5", $"+{SaveGameManager.Coins}", SaveGameManager.Coins),
            (SaveGameManager.Tokens, result.new_RewardToken!.text, result.new_RewardCoin!.text, mission.Result!.CoinsGained));

        // Whoever points at the price has seen it.
        Seconds(0.5f);
        Press(result.submitButton);
        Seconds(1);
        GUIScreenManager.PushScreen<GUIScreen_Rank>();
        SeeResults();
        Seconds(1);
        PointAt(GUIScreen.Get<GUIScreen_Rank>()!.restartButton!.Object);
        Tap(isPad: false, Key.Space, PadButton.Action1);
        WaitFor<GUIScreen_Game>(9);
        // 5 less the price of 3.
        Assert.Equal(2, SaveGameManager.Tokens);

        // The pause asks first.
        mission.AddScore(9000, false);
        mission.AddTokens(1);
        mission.Pause();
        WaitFor<GUIScreen_GamePause>(2);
        Seconds(1);
        var (pause, question) = (GUIScreen.Get<GUIScreen_GamePause>()!, GUIPiece.Get<GUIPiece_Tip>()!);
        // Cancel comes first and must leave all 3 tokens and the open pause. Only the second
        // answer pays and closes it.
        foreach (var (answer, tokens) in new[] { (question.CancelButton, 3), (question.SureButton, 0) })
        {
            Press(pause.tokenRestartButton);
            Seconds(1);
            Press(answer);
            Seconds(1);
            Assert.Equal((tokens, tokens > 0), (SaveGameManager.Tokens, pause.IsOpen));
        }
        WaitFor<GUIScreen_Game>(9);
        // Below the 9000 just added, which shows that the ride began anew.
        Assert.InRange(mission.Score, 0, 8999);
    }

    [Theory]
    [InlineData("Main_BeastMountain", true)]
    [InlineData("Event_PoliceChase", false)]
    public void The_patrol_has_a_dry_road_from_the_first_metre(string name, bool isMuddy)
    {
        Begin(name);
        Seconds(2);
        // Asks the same in both rides. The first one proves that mud would be found if it were
        // there.
        Assert.Equal(isMuddy, Terrain.Instance!.Object.GetAllBelow<EdgeCollider>().Exists(ground => ground.material == Surfaces.Mud));
    }

    [Fact]
    public void The_credits_go_on_and_end_when_the_world_is_shifted()
    {
        var mission = (Mission_Credits)Begin("Special_Credits");
        var isShifted = false;
        var time = Ride(mission, 200, now =>
        {
            Player.Instance!.InvulnerabilityTimer = 1;
            if (isShifted || now < 8) return;
            isShifted = true;
            // A board has to be standing at this moment, or the shift would not test one that is
            // already placed.
            Assert.Contains(mission.entries, board => SceneObject.FindActive(board.prefab!.Name) is not null);
            ShiftWorld();
        });

        // Boards that missed the shift would come 10,000 units later.
        Assert.InRange(time, mission.entries.Length * 120 / 60f, 90);
        Frames(60);
        Press(Assert.IsType<GUIScreen_GameCredits>(GUIScreenManager.CurrentScreen).homeButton);
        WaitFor<GUIScreen_Title>(9);
    }
}
