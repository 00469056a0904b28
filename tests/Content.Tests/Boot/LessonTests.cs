/*
 * Rides the first slope with made-up input and checks the lessons of flip, trick and eagle by
 * their step, the time scale and the sign on screen. RideOut gets a newcomer onto the slope, while
 * RideEagle skips the early lessons and rides until the eagle has him. From there Until runs
 * frames up to a given step, and Hold presses or releases the chosen device. The flip and trick
 * lessons stop time while they wait for a press; the one about the wind lets it run.
 */
using Step = Vornhale.Game.OrvikTutorialManager.OrvikTutorialStep;

namespace Vornhale.Content.Tests;

/// <summary>The first slope as newcomers ride it: whoever does as he is told lands on his skis, and nobody gets stuck.</summary>
public sealed class LessonTests : GameTest
{
    /// <summary>
    /// Presses and releases Return in turn, for at most 40 rounds, until the game screen is there.
    /// The key is let go at the end, or the ride would begin with it held.
    /// </summary>
    void RideOut()
    {
        AssetStore.Load<SceneObject>("Scenes/Start")!.Copy();
        for (var i = 0; i < 40 && GUIScreenManager.CurrentScreen is not GUIScreen_Game; i++)
        {
            Hold("key", Key.Return, i % 2 == 0);
            Seconds(0.25f);
        }
        Hold("key", Key.Return, false);
        WaitFor<GUIScreen_Game>(3);
    }

    /// <summary>
    /// Only the keyboard uses the key given; the pad always means Action1 and the mouse its left
    /// button. Three frames pass so that the game can notice the change.
    /// </summary>
    void Hold(string device, Key key, bool on)
    {
        if (device == "key") Platform.Devices.keys[(int)key] = on;
        else if (device == "pad") Platform.Devices.padButtons[(int)PadButton.Action1] = on;
        else Platform.Devices.leftButton = on;
        Frames(3);
    }

    /// <summary>
    /// Runs single frames of 1/60 second until the step is reached and returns the seconds it took,
    /// 0 if it was reached already. Fails if the time runs out first.
    /// </summary>
    static float Until(Step step, float seconds)
    {
        var passed = 0f;
        for (; passed < seconds && OrvikTutorialManager.Step != step; passed += 1 / 60f) Frames(1);
        Assert.Equal(step, OrvikTutorialManager.Step);
        return passed;
    }

    [Theory]
    [InlineData("key", false)]
    [InlineData("mouse", false)]
    [InlineData("pad", false)]
    [InlineData("key", true)]
    public void Hold_until_the_arc_closes_and_he_lands(string device, bool letsGoMeanwhile)
    {
        Platform.Devices.padConnected = device == "pad";
        Platform.Devices.mouse = new System.Numerics.Vector2(640, 200);
        var flips = 0;
        // Subscribed before the ride, so that no flip is missed; exactly one is expected in the
        // end.
        Player.Backflipped += _ => flips++;
        RideOut();
        Assert.InRange(Until(Step.OrvikTutorialStep_Rotating, 8), 2, 7);
        Frames(2);
        var place = Player.Instance!.Object.Position;
        Seconds(60);
        // A whole minute without a press must neither move him nor let time go on.
        Assert.Equal((0, place), (Time.Scale, Player.Instance.Object.Position));

        Hold(device, Key.Space, true);
        // Letting go too early does not finish the lesson: time stays at 0 until the key is held
        // again.
        if (letsGoMeanwhile)
        {
            Seconds(0.2f);
            Hold(device, Key.Space, false);
            Seconds(2);
            Assert.Equal(0, Time.Scale);
            Hold(device, Key.Space, true);
        }
        Until(Step.OrvikTutorialStep_RotateDone, 4);

        // He may hold on: that press turns him no further.
        Seconds(2.5f);
        Hold(device, Key.Space, false);
        // The type check tells a landing on skis from a fall, for Player_Tumble is ruled out.
        Assert.Equal((1, true, 1f), (flips, Player.Instance is Player_Skier and not Player_Tumble, Time.Scale));

        // Then a trick, by whatever he has at hand; a tap will do.
        Until(Step.OrvikTutorialStep_Up_Down_Left_Right, 30);
        Seconds(0.5f);

        // No booster is used up while time stands, not even after a pause.
        GUIScreenManager.Instance!.OnBack();
        WaitFor<GUIScreen_GamePause>(2);
        GUIScreenManager.Instance.OnBack();
        WaitFor<GUIScreen_Game>(2);
        Seconds(1.5f);
        Assert.Equal((0, false), (Time.Scale, GUIPiece.Get<GUIPiece_GameProp>()!.IsShowing));
        Hold(device, Key.Space, true);
        Hold(device, Key.Space, false);
        // The tap does both: it moves the lesson on to the eagle and performs the trick.
        Assert.Equal((Step.OrvikTutorialStep_EAGLE, true), (OrvikTutorialManager.Step, Player.Instance.IsPerformingTrick));
        Seconds(1);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void On_the_snow_the_lesson_of_the_flip_is_over_though_the_key_is_still_held()
    {
        RideOut();
        Until(Step.OrvikTutorialStep_Rotating, 8);

        // Nor does the sign of a booster keep him up there, which comes back after a photo.
        SaveGameManager.AddRewardItem("Item_Booster_SuperBlueBoost", 1);
        Assert.True(((Item_Booster)ItemManager.Instance!.GetItem("Item_Booster_SuperBlueBoost")!).UseUp());
        GUIPiece.Get<GUIPiece_GameBooster>()!.Show();
        Seconds(0.5f);
        Hold("key", Key.Space, true);
        Assert.Equal((true, 1f), (Screens.Current.IsBoosterShown, Time.Scale));
        // Throws him down onto the snow, where the lesson has to end by itself, as the key is
        // never let go.
        Player.Instance!.Actor!.Velocity = new(30, -90);
        Seconds(1);
        Assert.Equal((false, 1f), (OrvikTutorialManager.isShow(), Time.Scale));
    }

    [Fact]
    public void The_sign_leaves_pause_and_camera_alone_and_comes_back_with_the_ride()
    {
        RideOut();
        Until(Step.OrvikTutorialStep_Rotating, 8);
        Seconds(0.5f);
        // Going back opens the pause from the ride, and returns to the ride from pause or photo;
        // so the same action stands in three rows.
        Action back = GUIScreenManager.Instance!.OnBack, camera = TrickShotManager.Instance!.TakePauseTrickShot;
        foreach (var (go, screen, isThere) in new (Action, Type, bool)[]
        {
            (back, typeof(GUIScreen_GamePause), false), (back, typeof(GUIScreen_Game), true),
            (camera, typeof(GUIScreen_GamePhoto), false), (back, typeof(GUIScreen_Game), true),
        })
        {
            go();
            Seconds(1);
            Assert.IsType(screen, GUIScreenManager.CurrentScreen);
            // The hand hides below another screen, yet the lesson goes on and time stays at 0 in
            // all four rows.
            Assert.Equal(isThere, GUITransitionUtils.AreAnyShowing(GUIPiece.Get<GUIPiece_OrvikTutorialHand>()!.LocalTransitions));
            Assert.Equal((true, 0f), (OrvikTutorialManager.isShow(), Time.Scale));
        }
    }

    [Theory]
    [InlineData(Step.OrvikTutorialStep_Rotating, Step.OrvikTutorialStep_Rotate)]
    [InlineData(Step.OrvikTutorialStep_Up_Down_Left_Right, Step.OrvikTutorialStep_Up_Down_Left_Right_Pre)]
    public void Whoever_goes_home_in_the_middle_gets_the_lesson_again(Step broken, Step again)
    {
        RideOut();
        Until(Step.OrvikTutorialStep_Rotating, 8);
        if (broken != Step.OrvikTutorialStep_Rotating)
        {
            Hold("key", Key.Space, true);
            Until(Step.OrvikTutorialStep_RotateDone, 4);
            Hold("key", Key.Space, false);
            Until(broken, 30);
        }
        Seconds(0.5f);
        GUIScreenManager.Instance!.OnBack();
        WaitFor<GUIScreen_GamePause>(2);
        Mission.Instance!.Abort();
        Frames(5);
        Assert.Equal(again, OrvikTutorialManager.Step);
        Seconds(3);
        // Time has to run again after the abort, or whatever comes next would stand still with the
        // lesson's 0.
        Assert.Equal((1, false), (Time.Scale, OrvikTutorialManager.isShow()));
    }

    /// <summary>
    /// Sets the step by hand and starts from the given mount, which has to be selected before Go.
    /// Ends on the eagle, with its lesson showing.
    /// </summary>
    void RideEagle(string mount)
    {
        OpenGame();
        SaveGameManager.SetProperty("mission_run_count", 1);
        SaveGameManager.AddRewardItem("Item_Booster_Magnet", 1);
        OrvikTutorialManager.Step = Step.OrvikTutorialStep_EAGLE;
        Mission.Instance!.SelectStartingMount(Mission.Instance.startingMounts.Find(one => one.Name == mount)!);
        Go();
        Threat.Instance!.Object.Get<Impatience>()!.patience = 999;
        // Waits at most 2400 frames, which is 40 seconds. Player.Instance is read anew each time
        // because another player takes over, and the timer is set each frame so that it cannot run
        // out on the way.
        for (var i = 0; i < 60 * 40 && Player.Instance!.Name != "Player_Eagle"; i++)
        {
            Player.Instance.InvulnerabilityTimer = 1;
            Frames(1);
        }
        Assert.Equal("Player_Eagle", Player.Instance!.Name);

        // It climbs by itself, until it has had enough of him.
        Until(Step.OrvikTutorialStep_EAGLE_ING, 30);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_sign_of_the_wind_can_be_read_though_the_first_tap_comes_at_once(bool minimises)
    {
        RideEagle("skis");
        Hold("key", Key.Space, true);
        // The lesson counts as learnt at once, but its sign stays up for a while; the rest of the
        // test is about that while.
        Assert.Equal(Step.OrvikTutorialStep_EAGLEDone, OrvikTutorialManager.Step);

        // A pause takes nothing from the time to read it.
        GUIScreenManager.Instance!.OnBack();
        WaitFor<GUIScreen_GamePause>(2);
        Seconds(1);
        GUIScreenManager.Instance.OnBack();
        WaitFor<GUIScreen_Game>(2);
        Seconds(0.4f);
        Assert.True(OrvikTutorialManager.isShow());
        Platform.IsMinimised = minimises;
        // Minimised, the sign has to go within three frames; otherwise it gets another second.
        Seconds(minimises ? 0.05f : 1);
        Assert.Equal((Step.OrvikTutorialStep_EAGLEDone, false), (OrvikTutorialManager.Step, OrvikTutorialManager.isShow()));
    }

    /// <param name="mount">Whoever sets out on the yeti gets off first.</param>
    [Theory]
    [InlineData("skis", true)]
    [InlineData("yeti", false)]
    public void The_eagle_waits_in_the_next_run_until_one_has_learnt_about_the_wind(string mount, bool taps)
    {
        RideEagle(mount);
        Seconds(1);
        Assert.Equal((1, true), (Time.Scale, OrvikTutorialManager.isShow()));

        // After a pause the boosters do not lie below its sign.
        GUIScreenManager.Instance!.OnBack();
        WaitFor<GUIScreen_GamePause>(2);
        GUIScreenManager.Instance.OnBack();
        WaitFor<GUIScreen_Game>(2);
        Seconds(0.3f);
        Assert.Equal((true, false), (OrvikTutorialManager.isShow(), GUIPiece.Get<GUIPiece_GameProp>()!.transition!.IsShowing));
        if (!taps)
        {
            // On the snow there is nothing to glide on: another eagle will tell him.
            Until(Step.OrvikTutorialStep_EAGLE, 20);
            Assert.False(OrvikTutorialManager.isShow());
            return;
        }
        Hold("key", Key.Space, true);
        Assert.Equal(Step.OrvikTutorialStep_EAGLEDone, OrvikTutorialManager.Step);
        Seconds(1);
        Assert.False(OrvikTutorialManager.isShow());
    }
}
