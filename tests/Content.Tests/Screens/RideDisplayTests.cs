/*
 * Plays short rides in a simulated window and checks what the display shows, hides and brings
 * back. A test sets platform and save state, starts a ride, lets frames run and then reads the
 * global singletons for screens, mission and player. In the longest test Happen sets off the
 * events of a given second while Faults gathers overlaps, which must outlast Moment to count. What
 * pointer and focus do shows only after frames have run, so a wait stands between action and
 * check.
 */
using System.Numerics;
using System.Text.RegularExpressions;

namespace Vornhale.Content.Tests;

/// <summary>Rides in windows of all shapes, to both sides, while everything happens that the display tells of.</summary>
public sealed partial class RideDisplayTests : GameTest
{
    /// <summary>What flies past or just pops up may cross something.</summary>
    const float Moment = 0.5f;

    /// <summary>
    /// Faults are gathered in one frame of six, so the age of a fault is known only in steps of six
    /// frames.
    /// </summary>
    const int FramesPerLook = 6;

    [Theory]
    [InlineData(1280, 720, false), InlineData(1280, 800, false), InlineData(1024, 768, false), InlineData(2560, 720, false), InlineData(720, 1280, false)]
    [InlineData(1280, 720, true), InlineData(1280, 800, true), InlineData(1024, 768, true), InlineData(2560, 720, true), InlineData(720, 1280, true)]
    public void Nothing_lies_on_the_rider_or_on_anything_else(int width, int height, bool isMirrored)
    {
        (Platform.Width, Platform.Height) = (width, height);
        OpenGame();

        // Newcomers see no goals as they set out.
        SaveGameManager.SetProperty("mission_run_count", 1);
        SaveGameManager.AddRewardItem("Item_Booster_PocketRocket", 1);
        Mission.Instance!.MirrorMode = isMirrored;
        Press(GUIPiece.Get<GUIPiece_CommonGoButton>()!.button);
        WaitFor<GUIScreen_Game>(8);
        var (since, faults) = (new Dictionary<string, int>(), new List<string>());
        // Seventeen seconds at 60 frames, which leaves room after the last event at second 14. The
        // player is fetched anew for each frame, and the loop ends early once there is none.
        for (var frame = 0; frame < 17 * 60 && Player.Instance is { } rider; frame++)
        {
            if (frame % 60 == 0) Happen(frame / 60, rider);
            // Refilled before each frame so that it does not run out during the ride.
            rider.InvulnerabilityTimer = 1;
            Frames(1);
            if (frame % FramesPerLook != 0) continue;
            // Numbers become # so that a fault whose figures change from look to look stays one
            // key and goes on ageing.
            var now = Faults().Select(static fault => Figures().Replace(fault, "#")).ToHashSet();
            // A fault that has gone loses its start, so flickering does not add up to a Moment.
            // The list is a copy because the loop removes from the dictionary that Keys reads.
            foreach (var gone in since.Keys.Except(now).ToList()) since.Remove(gone);
            // TryAdd notes the first sighting and fails later on. Ages are multiples of 6 and only
            // 36 lies above 30 and up to 36, so an unbroken fault is reported once: first seen at
            // frame 60, it is listed at frame 96 as 1.6 s.
            foreach (var fault in now)
                if (!since.TryAdd(fault, frame) && frame - since[fault] is var time && time > Moment * 60 && time <= Moment * 60 + FramesPerLook)
                    faults.Add($"{frame / 60f:0.0} s: {fault}");
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void The_picture_opens_over_the_first_metres()
    {
        OpenRide("Main_FrostPeaks");
        // The left operand is evaluated first, so the eye is measured at 12 metres before the ride
        // goes on to 60. The other way round, the wait for 12 would end at once and measure beyond
        // 60.
        Assert.InRange(DistanceOfEyeAt(12) / DistanceOfEyeAt(60), 0.5f, 0.75f);

        static float DistanceOfEyeAt(int metres)
        {
            while (Mission.Instance!.CurrentDistance < metres) Frames(1);
            return -MainCamera.Instance!.Object.Position.Z;
        }
    }

    [Fact]
    public void The_pause_hides_how_long_a_booster_lasts_and_brings_it_back()
    {
        OpenGame();
        Press(GUIPiece.Get<GUIPiece_CommonGoButton>()!.button);
        WaitFor<GUIScreen_Game>(8);
        Seconds(1);
        Mission.Instance!.startingBoosters.Find(static booster => booster is Item_CoinMagnet)!.FreeUse();
        var gauge = GUIPiece.Get<GUIPiece_GameBooster>()!;
        gauge.Show();
        Seconds(1);
        Assert.True(gauge.iconSprite!.FinalAlpha > 0.9f);
        // The pointer stays on this button, so the second click below hits it again and ends the
        // pause.
        PointAt(GUIPiece.Get<GUIPiece_GamePauseToggle>()!.pauseButton!.Object);
        ClickThere();
        Seconds(1);
        Assert.Equal(0, gauge.iconSprite.FinalAlpha);
        ClickThere();
        Seconds(1);
        Assert.True(gauge.iconSprite.FinalAlpha > 0.9f);
    }

    [Fact]
    public void Whoever_looks_elsewhere_as_the_ride_begins_or_as_he_is_caught_finds_it_waiting()
    {
        OpenGame();
        Press(GUIPiece.Get<GUIPiece_CommonGoButton>()!.button);
        // Focus goes while the ride is still on its way in; the mission must then be found paused
        // within its first 20 metres.
        Platform.IsFocused = false;
        Seconds(6);
        Assert.True(Mission.Instance is { IsPaused: true, CurrentDistance: < 20 });

        Platform.IsFocused = true;
        Seconds(1);
        Mission.Instance.Resume();
        WaitFor<GUIScreen_Game>(2);
        MoveAFinger();
        Seconds(2);
        LetYourselfBeCaught();
        Platform.IsFocused = false;
        // Twenty seconds without focus must leave the offer open, whereas ten with focus are
        // enough to end it, so its time has to stand still meanwhile.
        Seconds(20);
        Assert.Equal(GUIScreen_GameDead.State.WaitingForSecondChance, Assert.IsType<GUIScreen_GameDead>(GUIScreenManager.CurrentScreen).CurrentState);
        Platform.IsFocused = true;
        Seconds(10);
        Assert.IsNotType<GUIScreen_GameDead>(GUIScreenManager.CurrentScreen);
    }

    [Theory]
    [InlineData("Minute"), InlineData("Dares"), InlineData("Show")]
    public void A_photo_of_ones_own_shows_nothing_but_him_and_brings_back_what_was_there(string name)
    {
        OpenGame();
        MissionManager.Instance!.StartTemporaryMission(MissionManager.Instance.eventMissions.Find(ride => ride.Name == "Mission_Event_" + name)!);
        WaitFor<GUIScreen_Game>(10);
        Seconds(5);
        StuntManager.Instance!.Combo = 5;
        var (clock, dare, combo) = (GUIPiece.Get<GUIPiece_GameTimer>()!, GUIPiece.Get<GUIPiece_GameChallengeAttack>()!.challengeTransition!,
            GUIPiece.Get<GUIPiece_GameScore>()!.comboTransition!);
        Assert.Equal((name != "Dares", name == "Dares"), (clock.IsShowing, dare.IsShowing));
        PointAt(GUIPiece.Get<GUIPiece_GamePauseToggle>()!.photoButton!.Object);
        ClickThere();
        Seconds(1);
        Assert.Equal((false, false, false), (clock.IsShowing, dare.IsShowing, combo.IsShowing));
        GUIScreenManager.CurrentScreen!.OnBack();
        WaitFor<GUIScreen_Game>(2);
        // Clock and dare return as they were before the photo; the combo is expected back only in
        // Show.
        Assert.Equal((name != "Dares", name == "Dares", name == "Show"), (clock.IsShowing, dare.IsShowing, combo.IsShowing));
    }

    /// <summary>
    /// Matches runs of digits, commas and points, so 12.5 and 1,300 each shrink to a single #.
    /// </summary>
    [GeneratedRegex(@"[\d,.]+")]
    private static partial Regex Figures();

    /// <summary>
    /// Called once a second with 0 to 16. Seconds without a case do no more than place the hunter,
    /// and that only from 6 on.
    /// </summary>
    static void Happen(int second, Player rider)
    {
        var (score, pennant) = (GUIPiece.Get<GUIPiece_GameScore>()!, GUIPiece.Get<GUIPiece_GameNotification>()!);
        switch (second)
        {
            case 5:
                ((Mission_Singleplayer)Mission.Instance!).AddScore(123_456, false);
                Perform();
                break;
            case 6:
                GUIPiece.Get<GUIPiece_GameTrickShotPhoto>()!.ShowPhoto(0, isLargePhoto: false);
                break;
            case 7:
                pennant.SetTargetScores([new() { Score = 100_000_000, DisplayName = "Your best" }]);
                pennant.ShowForPause();
                pennant.ShowForGame();
                SaveGameManager.AddCoins(2000);
                break;
            case 8:
                Mission.Instance!.startingBoosters.Find(static booster => booster is Item_CoinMagnet)!.FreeUse();
                GUIPiece.Get<GUIPiece_GameBooster>()!.Show();
                break;
            case 9:
                Perform();
                break;
            case 11:
                CommentManager.Instance!.ShowMessage(new CommentMessage { text = "CREDITS", expression = CommentExpression.Talk_Wide }, 2, false);
                break;
            case 14:
                Perform();
                break;
        }

        // With the hunter at his heels he rides further on in the picture.
        if (second >= 6) Threat.Instance!.PlaceBehind(rider, 25);

        void Perform()
        {
            // The first name comes twice with different points, so a repeated stunt is shown as
            // well.
            foreach (var (name, points) in new[] { ("STUNT_BACKFLIP_1", 500), ("STUNT_TRICK_STAR", 1200), ("STUNT_BACKFLIP_1", 100) })
                score.AddStuntPoints(points, 3, name, true, static (_, _) => { });
        }
    }

    /// <summary>
    /// Joins what Legible finds by itself with what covers the rider, so that both age in the same
    /// way. Needs a ride with camera and player in place.
    /// </summary>
    static IEnumerable<string> Faults()
    {
        var rider = MainCamera.Instance!.Camera!.WorldToViewport(Player.Instance!.Object.Position + Vector3.UnitY);
        // Turns shares of the viewport, where 0.5 is the middle, into canvas units from the
        // centre: on a canvas 1280 wide, X 0.75 lies 320 to the right.
        var place = Canvas.Centre + new Vector3((rider.X - 0.5f) * Canvas.Width, (rider.Y - 0.5f) * Canvas.Height, 0);
        return Legible.Faults().Concat(Legible.Over(place, GUIPiece.Get<GUIPiece_GameTrickShotTimer>()?.Object,
            GUIPiece.Get<GUIPiece_GameCoinCount>()?.addedCoinsContainer));
    }
}
