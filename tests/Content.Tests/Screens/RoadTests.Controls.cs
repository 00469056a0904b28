/*
 * Plays rides by keys, pad, mouse and window focus and checks which screen, selection, jump or
 * payment comes of it. The tests write the simulated device state in Platform, let frames run by
 * Frames, Seconds or WaitFor, and then read the global singletons of the game. A key or button
 * written as down stays down until it is written as up, so the number of frames between the two
 * writes is the length of the press. Save state and mirror mode are set before the part of the
 * ride that depends on them. Much of it is about timing: a press meant for one screen must not act
 * on the next.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

// Keys, pad and window on that road.
public sealed partial class RoadTests
{
    [Fact]
    public void Another_window_pauses_the_run_even_while_it_opens()
    {
        Press(GUIPiece.Get<GUIPiece_CommonGoButton>()!.button);
        // Stops at the first frame in which the ride is the current screen, so that focus is lost
        // while it may still be opening. Waiting longer would miss that moment.
        for (var i = 0; i < 600 && GUIScreenManager.CurrentScreen is not GUIScreen_Game; i++) Frames(1);
        Platform.IsFocused = false;
        WaitFor<GUIScreen_GamePause>(3);
        Platform.IsFocused = true;
        Seconds(1);
        // Focus has been back for a second and time still stands: only the step back out of the
        // pause sets it going.
        Assert.Equal(0, Time.Scale);
        GUIScreenManager.Instance!.OnBack();
        WaitFor<GUIScreen_Game>(2);
        Frames(2);
        Assert.Equal(1, Time.Scale);
    }

    [Theory]
    [InlineData("pad", true), InlineData("pad, then keys", false)]
    public void A_ride_is_paused_once_when_the_pad_in_use_disappears(string used, bool isPaused)
    {
        Platform.Devices.padConnected = true;
        Go();
        Tap(true, Key.None, PadButton.Action1);
        // The last tap decides which device is in use. After this one it is the keyboard, so
        // losing the pad must not pause the ride.
        if (used != "pad") Tap(false, Key.Space, PadButton.Action1);
        Platform.Devices.padConnected = false;
        Seconds(1);
        Assert.Equal(isPaused, Mission.Instance!.IsPaused);

        // He goes on by keys.
        Mission.Instance.Resume();
        // The pad is still missing, yet a second later the ride must be on screen, so the same
        // loss does not pause it again.
        Seconds(1);
        Assert.IsType<GUIScreen_Game>(GUIScreenManager.CurrentScreen);
    }

    [Fact]
    public void A_jump_waits_for_the_window_and_no_key_sticks()
    {
        Go();
        Platform.Devices.keys[(int)Key.Space] = true;
        // Twelve frames are enough for the held key to lift the rider off the ground, so the pause
        // catches him in mid-jump.
        Frames(12);
        Assert.Equal((1, false), (Player.Instance!.LiftInput, Player.Instance.Actor!.OnGround));
        Platform.IsFocused = false;
        WaitFor<GUIScreen_GamePause>(3);
        var place = Player.Instance.Object.Position;
        Seconds(60);
        // Let go before focus returns, so the game has no focused frame in which it could see the
        // key come up.
        Platform.Devices.keys[(int)Key.Space] = false;
        Platform.IsFocused = true;
        Frames(30);
        // Neither a minute without focus nor half a second with it may move him while the pause is
        // open.
        Assert.Equal(place, Player.Instance.Object.Position);
        GUIScreenManager.Instance!.OnBack();
        WaitFor<GUIScreen_Game>(2);
        Seconds(0.5f);
        // The release happened during the pause and must still count, or he would go on jumping
        // with no key held.
        Assert.Equal(0, Player.Instance!.LiftInput);
        Assert.True(Player.Instance.Object.Position.X > place.X + 5);
    }

    [Fact]
    public void A_quick_pull_with_the_mouse_is_a_jump_with_a_trick()
    {
        Go();
        Platform.Devices.mouse = new(Platform.Width / 2f, Platform.Height / 2f);
        // Lets the game take in the new pointer position first, so the jump to the middle is not
        // part of the pull.
        Frames(2);
        Platform.Devices.leftButton = true;
        Frames(1);
        // Four steps of 14 make a pull of 56 pixels within four frames, with the button held
        // throughout.
        for (var i = 0; i < 4; i++)
        {
            Platform.Devices.mouse += new Vector2(0, 14);
            Frames(1);
        }
        Platform.Devices.leftButton = false;
        for (var i = 0; i < 25 && !Player.Instance!.IsPerformingTrick; i++) Frames(1);
        Assert.True(Player.Instance!.IsPerformingTrick);

        // In the air, an arrow or a letter is enough.
        foreach (var key in (ReadOnlySpan<Key>)[Key.Left, Key.A])
        {
            // Lifted by 60 units so that he stays in the air long enough for the last trick to end
            // and a new one to begin.
            Player.Instance.Object.Position += 60 * Vector3.UnitY;
            // The former trick has to be over first, or the check after the tap would only see
            // that one.
            for (var i = 0; i < 120 && Player.Instance.IsPerformingTrick; i++) Frames(1);
            Assert.False(Player.Instance.IsPerformingTrick);
            Tap(isPad: false, key, PadButton.Left);
            Assert.True(Player.Instance.IsPerformingTrick);
        }
    }

    /// <summary>Neither the offer to be dug out in a narrow window nor, in a run to the left, the purse.</summary>
    [Theory]
    [InlineData(1024, 768, false), InlineData(1280, 720, true)]
    public void Nothing_lies_on_a_long_score(int width, int height, bool isMirrored)
    {
        (Platform.Width, Platform.Height) = (width, height);
        Mission.Instance!.MirrorMode = isMirrored;
        Go();
        SceneObject other;
        if (isMirrored)
        {
            // In the mirrored case the purse is the thing that might cover the score. It is given
            // a coin and shown by hand.
            SaveGameManager.AddCoins(1);
            other = GUIPiece.Get<GUIPiece_GameCoinCount>()!.coinsContainer!;
            GUIPiece.Get<GUIPiece_GameCoinCount>()!.Show();
        }
        else
        {
            LetYourselfBeCaught();
            WaitFor<GUIScreen_GameDead>(1);
            other = GUIScreen.Get<GUIScreen_GameDead>()!.secondChanceTransition!.Object;
        }
        Seconds(1.2f);
        // The thing must really be there, as one that is hidden would make the comparison below
        // worthless.
        Assert.True(other.IsActive);
        var score = GUIPiece.Get<GUIPiece_GameScore>()!;
        // Written straight into the label after the wait, so the width of a long score is measured
        // without having to earn it.
        score.pointsLabel!.text = "140,196";
        // Both bounds are taken relative to the score's object, which makes them comparable.
        var (digits, thing) = (Widget.BoundsOf(score.pointsLabel.Object, score.Object), Widget.BoundsOf(other, score.Object));
        // Two rectangles overlap only if they do so on both axes. With digits from 0 to 100 and
        // the thing from 120 to 200 in X, 100 > 120 fails and the heights no longer matter. Edges
        // that merely touch are allowed.
        Assert.False(digits.Max.X > thing.Min.X && digits.Min.X < thing.Max.X && digits.Max.Y > thing.Min.Y && digits.Min.Y < thing.Max.Y);
    }

    [Fact]
    public void A_newcomer_is_told_each_move_until_he_makes_it()
    {
        // Whatever the file says, the run goes on.
        Preferences.SetInt("known_moves", -1);
        Go();
        // Set back to 0 before the next game starts, so that one begins with a rider who knows
        // nothing.
        Preferences.SetInt("known_moves", 0);
        NextGame();
        Start();
        Go();
        Assert.True(IsTold());
        Platform.Devices.keys[(int)Key.Space] = true;
        Frames(6);
        Platform.Devices.keys[(int)Key.Space] = false;
        Assert.False(IsTold());
        // Saved before the next game, which must then know the jump: IsTold is expected to be
        // false in all the falls below.
        Preferences.Save();
        NextGame();
        Start();
        Go();

        // How to get up, in each fall, until he has tapped himself up.
        foreach (var (taps, isTold) in new[] { (0, true), (5, true), (0, false) })
        {
            Player.Instance!.TakeDamage(Player.DamageFlags.IgnoreInvulnerability);
            Seconds(0.3f);
            Assert.Equal(isTold, GUIPiece.Get<GUIPiece_GameHint>()!.getUp!.transition!.IsShowing);
            Assert.False(IsTold());
            // One tap is two steps, down on even i and up on odd i. Five taps take ten steps of 6
            // frames, and the key ends up released.
            for (var i = 0; i < taps * 2; i++)
            {
                Platform.Devices.keys[(int)Key.Space] = i % 2 == 0;
                Frames(6);
            }
            // Waits until the tumbling body has been replaced, for 600 frames at most; by then the
            // hint must be gone.
            for (var i = 0; i < 600 && Player.Instance is Player_Tumble; i++) Frames(1);
            Frames(2);
            Assert.False(GUIPiece.Get<GUIPiece_GameHint>()!.getUp!.transition!.IsShowing);
            // Falls cost headway, so the hunter is moved 60 units back before the next one.
            Threat.Instance!.Object.Position -= new Vector3(60, 0, 0);
            Seconds(1.2f);
        }

        static bool IsTold() => GUIPiece.Get<GUIPiece_GameHint>()!.jump!.transition!.IsShowing;
    }

    /// <summary>
    /// A pad that is merely connected adds its sign to that of the keys. Only after a tap on it do
    /// the keys lose theirs.
    /// </summary>
    [Theory]
    [InlineData("", true, false), InlineData("connected", true, true), InlineData("in use", false, true)]
    public void The_sign_of_a_move_shows_what_one_plays_with(string pad, bool hasKeys, bool hasPad)
    {
        Platform.Devices.padConnected = pad.Length > 0;
        if (pad == "in use") Tap(true, Key.None, PadButton.Up);
        Go();
        var jump = GUIPiece.Get<GUIPiece_GameHint>()!.jump!;
        // Waits for the row to be fully shown, for at most 300 frames, because its signs are read
        // right afterwards.
        for (var i = 0; i < 300 && !jump.transition!.IsShown; i++) Frames(1);
        Assert.Equal((hasKeys, hasPad), (jump.keySigns!.IsActive, jump.padSign!.IsActive));
    }

    [Theory]
    [InlineData("eagle", "HINT_CLIMB")]
    [InlineData("rocket", "HINT_CLIMB")]
    [InlineData("skier_stuck", "HINT_BREAK_FREE")]
    [InlineData("skier_frozen", "HINT_BREAK_FREE")]
    [InlineData("horse", "")]
    public void Each_body_is_told_what_the_key_does_for_it(string body, string term)
    {
        Preferences.SetInt("known_moves", 1);
        Go();
        var rider = Player.Instance!;
        rider.Mount(AssetStore.Load<Player>("Players/" + body)!, rider.Object.Position, rider.Object.Rotation, false, Vector2.Zero, null, true);
        Seconds(0.4f);
        var hint = GUIPiece.Get<GUIPiece_GameHint>()!;
        // All five rows are looked at and the names of those showing are joined, so a row too many
        // fails just as a missing one does. The empty term for the horse means that none may show.
        var shown = new[] { hint.jump, hint.getUp, hint.breakFree, hint.climb, hint.soar }.Where(move => move!.transition!.IsShowing)
            .Select(move => move!.transition!.Object.Name);
        Assert.Equal(term, string.Join(", ", shown));
    }

    [Fact]
    public void To_the_left_what_the_key_does_stands_above_the_combo()
    {
        Mission.Instance!.MirrorMode = true;
        Preferences.SetInt("known_moves", 1);
        Go();
        var (row, combo) = (GUIPiece.Get<GUIPiece_GameHint>()!.getUp!, GUIPiece.Get<GUIPiece_GameScore>()!.comboTransition!);
        // Both are shown by hand, so the test need not bring about a fall and a combo at the same
        // time.
        row.transition!.Show();
        combo.Show();
        Seconds(1);
        var page = GUIPiece.Get<GUIPiece_GameScore>()!.Object;
        // Y grows upwards here: the lower edge of the key must lie above the upper edge of the
        // combo, both measured on the same page.
        Assert.True(Widget.BoundsOf(row.key!, page).Min.Y > Widget.BoundsOf(combo.Object, page).Max.Y);
    }

    [Theory]
    [InlineData("key")]
    [InlineData("pad")]
    [InlineData("mouse")]
    public void Hammering_while_a_rocket_burns_uses_no_other_and_opens_no_camera(string device)
    {
        const string rocket = "Item_Booster_PocketRocket", magnet = "Item_Booster_Magnet";
        SaveGameManager.AddRewardItem(magnet, 1);
        SaveGameManager.AddRewardItem(rocket, 3);
        Platform.Devices.padConnected = device == "pad";
        Mission.Instance!.Begin();
        WaitFor<GUIScreen_GameLoad>(3);
        WaitFor<GUIScreen_Game>(2);
        // The boosters can be used only once their bar is there, so the hammering starts when it
        // is fully shown.
        for (var i = 0; i < 900 && GUIPiece.Get<GUIPiece_GameProp>() is not { transition.IsShown: true }; i++) Frames(1);
        for (var start = Time.Now; Time.Now < start + 3.4f;)
        {
            if (device == "mouse") Click();
            else Press(Key.B, PadButton.Action3);
            // Checked after each press, so a camera or pause that opens fails at once, even if it
            // would have closed again by the end.
            Assert.IsType<GUIScreen_Game>(GUIScreenManager.CurrentScreen);
        }
        // Of three rockets exactly one is spent during 3.4 seconds of presses, and the magnet is
        // left alone.
        Assert.Equal((2, 1), (Left(rocket), Left(magnet)));

        static int Left(string booster) => SaveGameManager.GetItem(booster).Count;

        // Picks the pad or the keyboard by the device under test; the mouse goes through Click
        // instead.
        void Press(Key key, PadButton button) => Tap(device == "pad", key, button);

        void Click()
        {
            var list = GUIPiece.Get<GUIPiece_GameProp>()!.boosterList!;
            if (list.FindElement<GUIElement_GameBooster>(one => one.BoosterItem?.Name == rocket)?.button is not { } button) return;
            PointAt(button.Object);
            ClickThere();
        }
    }

    [Theory]
    [InlineData(Key.Space)]
    [InlineData(Key.Return)]
    public void A_click_where_a_booster_has_slid_under_the_mouse_is_a_jump_unless_the_player_jumps_by_key(Key key)
    {
        const string rocket = "Item_Booster_PocketRocket";
        SaveGameManager.AddRewardItem(rocket, 4);
        Mission.Instance!.Begin();
        WaitFor<GUIScreen_Game>(5);
        var bar = GUIPiece.Get<GUIPiece_GameProp>()!;
        WaitForBar();
        PointAt(bar.boosterList!.FindElement<GUIElement_GameBooster>(one => one.BoosterItem?.Name == rocket)!.button!.Object);
        // The pointer has just been moved onto the rocket, so the click uses it: no jump, and 4
        // becomes 3.
        Assert.Equal((0, 3), Click());
        // The bar has gone and come back under a pointer that has not moved. The click is now a
        // jump and the rocket stays, so still 3.
        Assert.Equal((1, 3), ClickWhenItIsBack());
        // Once he has jumped by key, a click is no longer needed for jumping, so both clicks below
        // use a rocket: 3 becomes 2, then 1.
        Tap(isPad: false, key, PadButton.Action1);
        Assert.Equal((0, 2), Click());
        Assert.Equal((0, 1), ClickWhenItIsBack());

        void WaitForBar()
        {
            for (var i = 0; i < 900 && bar is not { transition.IsShown: true }; i++) Frames(1);
        }

        // The bar makes way while the rocket burns.
        (int Jumps, int Left) ClickWhenItIsBack()
        {
            // Outlasts the burning rocket first; without this the wait for the bar could end
            // before the bar has gone.
            Seconds(4);
            WaitForBar();
            return Click();
        }

        (int Jumps, int Left) Click()
        {
            Platform.Devices.leftButton = true;
            Frames(2);
            // Read while the button is still down, because the count falls back when the press
            // ends.
            var jumps = GUIScreenManager.FallThroughPressCount;
            Platform.Devices.leftButton = false;
            Frames(2);
            return (jumps, SaveGameManager.GetItem(rocket).Count);
        }
    }

    [Theory]
    [InlineData("key")]
    [InlineData("mouse")]
    [InlineData("pad")]
    public void A_jump_held_while_caught_is_over_when_it_is_let_go(string device)
    {
        Platform.Devices.padConnected = device == "pad";
        Go();
        Hold(true);
        // The press reached no button and so counts as one jump, with full lift.
        Assert.Equal((1, 1f), (GUIScreenManager.FallThroughPressCount, Player.Instance!.LiftInput));
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameOver>(9);
        Seconds(1);
        // Let go on another screen than the one it was pressed on. The count must drop to 0 all
        // the same, and the release must not set off anything on the result.
        Hold(false);
        Assert.Equal(0, GUIScreenManager.FallThroughPressCount);
        Assert.IsType<GUIScreen_GameOver>(GUIScreenManager.CurrentScreen);

        void Hold(bool on)
        {
            // Same spot for all three devices, so only the mouse case depends on what lies there.
            Platform.Devices.mouse = new System.Numerics.Vector2(640, 100);
            if (device == "key") Platform.Devices.keys[(int)Key.Return] = on;
            else if (device == "pad") Platform.Devices.padButtons[(int)PadButton.Action1] = on;
            else Platform.Devices.leftButton = on;
            Frames(3);
        }
    }

    [Fact]
    public void A_jump_is_heard_in_the_same_frame()
    {
        Go();
        while (Player.Instance!.Actor is not { OnGround: true }) Frames(1);
        Platform.Devices.keys[(int)Key.Space] = true;
        // Runs a single frame of one fixed step, since the jump must show in the very frame that
        // sees the key.
        Runtime.Frame(Time.FixedDelta);
        var pressed = Player.Instance.Actor.Velocity.Y;
        // The second frame only supplies the figure for the message; the check uses the velocity
        // taken before it.
        Runtime.Frame(Time.FixedDelta);
        Assert.True(pressed > 0, $"{pressed}, then {Player.Instance.Actor.Velocity.Y}");
    }

    [Fact]
    public void Two_keys_that_meet_on_different_things_leave_no_jump_behind()
    {
        Go();
        var keys = Platform.Devices.keys;
        // Return goes down in the ride, where it is a jump, and stays down while Escape opens the
        // pause.
        Hold(Key.Return, true);
        Tap(isPad: false, Key.Escape, PadButton.Action2);
        WaitFor<GUIScreen_GamePause>(2);
        Seconds(0.5f);
        // Space goes down on the pause instead. The two keys are then let go in the order of their
        // presses, and neither may leave a jump behind in the ride that follows.
        Hold(Key.Space, true);
        Hold(Key.Return, false);
        Hold(Key.Space, false);
        WaitFor<GUIScreen_Game>(2);
        Assert.Equal((0, 0f), (GUIScreenManager.FallThroughPressCount, Player.Instance!.LiftInput));

        void Hold(Key key, bool isHeld)
        {
            keys[(int)key] = isHeld;
            Frames(3);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Return_ends_a_pause_wherever_the_mouse_was_in_the_ride_unless_it_points_at_something_now(bool points)
    {
        Go();
        var pause = GUIScreen.Get<GUIScreen_GamePause>()!;
        Escape<GUIScreen_GamePause>();
        // Leaves the pointer where the music button is. It rests there through the ride and into
        // the next pause.
        PointAt(pause.musicButton!.Object);
        Escape<GUIScreen_Game>();
        Escape<GUIScreen_GamePause>();
        if (points)
        {
            // The pointer already lies on the music button, so it goes to another one first; only
            // then does its return count as pointing.
            PointAt(pause.resumeButton!.Object);
            PointAt(pause.musicButton.Object);
        }
        Tap(isPad: false, Key.Return, PadButton.Action1);
        Seconds(1);
        // Without pointing, Return closes the pause and the music stays on. With it, the pause
        // stays open and the music goes off.
        Assert.Equal((points, !points), (pause.IsOpen, SoundManager.Instance!.MusicEnabled));

        void Escape<T>() where T : GUIScreen
        {
            Tap(isPad: false, Key.Escape, PadButton.Action2);
            WaitFor<T>(2);
            Seconds(0.5f);
        }
    }

    /// <summary>He may still mean the way there.</summary>
    [Theory]
    [InlineData("map", false)]
    [InlineData("shop", false)]
    [InlineData("map", true)]
    public void Whoever_hammers_Return_pays_no_price_before_he_can_have_seen_it(string page, bool beginsAsItComes)
    {
        NextGame();
        OpenGame();
        SaveGameManager.SetProperty(GUIScreen_HubMainMissions.ShownIntroKey, 1);
        SaveGameManager.AddCoins(500_000);
        var (map, shop) = (GUIScreen.Get<GUIScreen_HubMainMissions>()!, GUIScreen.Get<GUIScreen_HubShop>()!);
        map.SelectMission(MissionManager.Instance!.mainMissions[1]);
        shop.SelectItem(ItemManager.Instance!.GetItem("Item_Costume_Glacier"));
        Assert.True(GUIScreen_HubScreenTransition.TransitionTo(page == "map" ? map : shop, page));
        var (price, framesSeen) = (page == "map" ? GUIPiece.Get<GUIPiece_HubMissionButtons>()!.BuyButtonLeft! : shop.itemPedestal!.buyButton!, 0);
        for (var frame = 0; frame < 600 && SaveGameManager.Coins == 500_000; frame++)
        {
            // Held for 4 of 10 frames, about six presses a second. In the third case the hammering
            // starts only when the price is there, so no earlier press is under way.
            Platform.Devices.keys[(int)Key.Return] = frame % 10 < 4 && (price.IsActiveAndEnabled || !beginsAsItComes);
            Frames(1);
            if (price.IsActiveAndEnabled) framesSeen++;
        }
        // At 60 frames a second the price must have been visible for about 1.4 to 2.2 seconds when
        // it is paid. Never being paid fails too, as the count would then run past 130 or stay at
        // 0.
        Assert.InRange(framesSeen, 85, 130);
    }

    [Fact]
    public void Whoever_hammers_the_keys_of_the_camera_still_gets_his_photo()
    {
        Go();
        TrickShotManager.Instance!.TakePauseTrickShot();
        WaitFor<GUIScreen_GamePhoto>(2);
        Seconds(1);
        // Four presses, one frame down and one up, pass within 8 frames. Up among them must not
        // keep Return from taking the photo.
        foreach (var key in (ReadOnlySpan<Key>)[Key.Return, Key.Up, Key.Return, Key.Return])
        {
            Platform.Devices.keys[(int)key] = true;
            Frames(1);
            Platform.Devices.keys[(int)key] = false;
            Frames(1);
        }
        Seconds(1);
        Assert.NotEqual(GUIScreen_GamePhoto.State.BeforeShot, GUIScreen.Get<GUIScreen_GamePhoto>()!.CurrentState);
    }

    [Fact]
    public void Who_pauses_halfway_through_a_flip_gets_his_photo_upside_down()
    {
        Go();
        var template = AssetStore.Load<Mission>("Missions/Main_Moon")!.challenges.Find(goal => goal is Challenge_Photo { photoRequirements.isUpsideDown: true })!;
        // The goal belongs to another mission, so a copy is hung on the running one and loaded by
        // hand.
        var goal = template.Object.Copy(Mission.Instance!.Object).Get<Challenge_Photo>()!;
        goal.Load();
        Player.Instance!.Object.Position += 60 * System.Numerics.Vector3.UnitY;
        Platform.Devices.keys[(int)Key.Space] = true;
        // Holds the flip until the rider's attitude suits the goal, then pauses at once. A few
        // frames more would turn him out of it.
        for (var i = 0; i < 120 && !goal.Suits(Player.Instance); i++) Frames(1);
        Tap(false, Key.Escape, PadButton.Action2);
        Platform.Devices.keys[(int)Key.Space] = false;
        WaitFor<GUIScreen_GamePause>(2);
        Tap(false, Key.Down, PadButton.Down);
        Tap(false, Key.Return, PadButton.Action1);
        WaitFor<GUIScreen_GamePhoto>(2);
        Seconds(0.5f);
        Tap(false, Key.Return, PadButton.Action1);
        // The goal is completed only after the shot, and the camera then returns to the pause it
        // was opened from.
        Until(() => goal.IsComplete);
        WaitFor<GUIScreen_GamePause>(2);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Keys_or_pad_alone_go_the_whole_road(bool isPad)
    {
        Platform.Devices.padConnected = isPad;
        Tap(Key.Return, PadButton.Action1);
        // A second press follows only if the first has not already set something going that blocks
        // input.
        if (!GUIScreenManager.IsBlocked) Tap(Key.Return, PadButton.Action1);
        WaitFor<GUIScreen_Game>(8);

        // The pointer rests on the pause button meanwhile.
        Platform.Devices.mouse = new System.Numerics.Vector2(1230, 670);
        Seconds(1);
        Tap(Key.Escape, PadButton.Action2);
        WaitFor<GUIScreen_GamePause>(2);
        Tap(Key.Down, PadButton.Down);
        for (var i = 0; i < 3; i++) Tap(Key.Left, PadButton.Left);
        var (pause, tip) = (GUIScreen.Get<GUIScreen_GamePause>()!, GUIPiece.Get<GUIPiece_Tip>()!);
        Assert.Same(pause.homeButton!.Object, UiInput.Selected);

        // Whoever presses twice has not answered the question. Esc closes it and nothing else, and the arrows stay within it.
        Tap(Key.Return, PadButton.Action1);
        Tap(Key.Return, PadButton.Action1);
        // The first Return brings up the question and the second comes too soon to answer it, so
        // it is still open and the run goes on.
        Assert.True(tip.IsShowing && Mission.Instance!.IsRunning);
        Tap(Key.Escape, PadButton.Action2);
        Assert.Equal((false, true), (tip.IsShowing, pause.IsOpen));
        Seconds(0.5f);
        // The selection moves on before the question is called up again; the yes given below then
        // leads to the ride screen.
        Tap(Key.Right, PadButton.Right);
        Tap(Key.Return, PadButton.Action1);
        // More arrows than the question has use for, to show that none of them escapes to the
        // pause behind it.
        foreach (var (key, button) in new[] { (Key.Up, PadButton.Up), (Key.Left, PadButton.Left), (Key.Left, PadButton.Left), (Key.Up, PadButton.Up),
            (Key.Right, PadButton.Right) }) Tap(key, button);
        Assert.Same(tip.SureButton!.Object, UiInput.Selected);
        // Gives the question time to be read, as a quicker press would not count as an answer.
        Seconds(0.4f);
        Tap(Key.Return, PadButton.Action1);
        Frames(30);
        WaitFor<GUIScreen_Game>(8);
        Tap(Key.Space, PadButton.Action1);
        Seconds(2);
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameOver>(9);
        Seconds(1);
        Tap(Key.Return, PadButton.Action1);
        Seconds(0.5f);

        // A look at the parcels leads to none of them again.
        var result = GUIScreen.Get<GUIScreen_GameOver>()!;
        UiInput.Selected = result.giftButton!.Object;
        Tap(Key.Return, PadButton.Action1);
        Seconds(1);
        Assert.True(GUIPiece.Get<GUIPiece_GiftList>()!.IsShowing);
        Tap(Key.Escape, PadButton.Action2);
        Seconds(1);
        // Back from the list, the selection is on restart and not on the parcels, so another
        // Return would not open them again.
        Assert.Same(result.restartButton!.Object, UiInput.Selected);
        Tap(Key.Left, PadButton.Left);
        Tap(Key.Return, PadButton.Action1);
        Frames(30);
        WaitFor<GUIScreen_Title>(8);

        // Fixes the device for the whole road, so that no step can slip over to the other one.
        void Tap(Key key, PadButton button) => base.Tap(isPad, key, button);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Keys_or_pad_alone_lead_back_from_the_empty_album(bool isPad)
    {
        Platform.Devices.padConnected = isPad;
        var result = RideToResult();
        Seconds(0.5f);
        Tap(isPad, Key.Return, PadButton.Action1);
        Seconds(1);
        UiInput.Selected = result.photosButton!.Object;
        Tap(isPad, Key.Return, PadButton.Action1);
        WaitFor<GUIScreen_HubPhotos>(3);
        Seconds(1);
        Assert.Empty(ScreenshotManager.Instance!.Screenshots);
        // With no photo to select, Up has to reach the back button, or there would be no way out
        // without a mouse.
        Tap(isPad, Key.Up, PadButton.Up);
        Assert.IsType<GUIButton_Back>(UiInput.Selected?.Get<GUIButton>());
        Tap(isPad, Key.Return, PadButton.Action1);
        WaitFor<GUIScreen_GameOver>(3);
    }

    /// <summary>Who hammers on wants to ride on: the rescue that costs nothing is taken, once it can be read.</summary>
    [Fact]
    public void Hammering_takes_the_free_rescue()
    {
        Tap();
        WaitFor<GUIScreen_Game>(8);
        Seconds(1);
        LetYourselfBeCaught();
        // Three taps of 10 frames are half a second, too soon for the offer to be taken. The 13
        // below bring it to 160 frames, about 2.7 seconds, and by then it must have been used.
        for (var i = 0; i < 3; i++) Tap();
        Assert.Equal(0, SaveGameManager.FreeResurge);
        for (var i = 0; i < 13; i++) Tap();
        Assert.Equal(1, SaveGameManager.FreeResurge);
        Assert.IsType<GUIScreen_Game>(GUIScreenManager.CurrentScreen);
    }

    /// <summary>He clicks seven times a second where the price of his rescue comes. A calm click counts sooner, and at once if the pointer has gone there.</summary>
    [Theory]
    [InlineData(false, false, 1.5f)]
    [InlineData(true, false, 1)]
    [InlineData(false, true, 0.5f)]
    [InlineData(true, true, 0.5f)]
    public void Whoever_taps_on_as_he_is_caught_pays_nothing_before_he_can_have_seen_it(bool isCalm, bool hasMoved, float paidAfter)
    {
        // Marks the free rescue as used, so that this one has a price.
        SaveGameManager.FreeResurge = 1;
        SaveGameManager.AddTokens(20);
        Go();
        var price = GUIScreen.Get<GUIScreen_GameDead>()!.buyButton!;
        Platform.Devices.mouse = new Vector2(984, hasMoved ? 360 : 190);
        LetYourselfBeCaught();
        for (var frame = 0; frame < 300 && SaveGameManager.Tokens == 20; frame++)
        {
            // With hasMoved the pointer comes from 360 to the price only now, which counts as
            // going there. Otherwise it has been at 190 all along and nothing changes.
            if (frame == 30) Platform.Devices.mouse.Y = 190;
            // The calm player clicks about 0.5 and 1 second after the price has come. Unmoved, his
            // first click is ignored and the second pays; after a move the first one does. The
            // other holds for 4 of 8 frames.
            Platform.Devices.leftButton = isCalm ? Time.RealNow - price.ShownTime is (> 0.5f and < 0.6f) or (> 1 and < 1.1f) : frame % 8 < 4;
            Frames(1);
        }
        // The loop ends with the payment, so this is the time from the price's appearance to its
        // being paid, with 0.2 seconds of tolerance.
        Assert.InRange(Time.RealNow - price.ShownTime, paidAfter, paidAfter + 0.2f);
    }

    /// <summary>Up is a trick, too, and leads from the rescue to the cross.</summary>
    [Theory]
    [InlineData(0, "Revive")]
    [InlineData(1, "icon cross")]
    public void A_trick_that_comes_too_late_neither_refuses_a_free_rescue_nor_chooses_a_dear_one(int rescues, string selected)
    {
        SaveGameManager.FreeResurge = rescues;
        SaveGameManager.AddTokens(20);
        Go();
        LetYourselfBeCaught();
        // Four presses of 9 frames, one every 24, all within 1.6 seconds. None of them may move
        // the selection.
        for (var frame = 0; frame < 96; frame++)
        {
            Platform.Devices.keys[(int)(rescues == 0 ? Key.Up : Key.Down)] = frame % 24 < 9;
            Frames(1);
        }
        Assert.Equal(selected, UiInput.Selected?.Name);

        // Who has had time to look may choose.
        Seconds(1);
        Tap(false, rescues == 0 ? Key.Up : Key.Down, PadButton.Up);
        Assert.NotEqual(selected, UiInput.Selected?.Name);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_still_jumps_as_the_result_comes_sees_what_he_has_won(bool isMouse)
    {
        Go();
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameDead>(1);
        // Turns the rescue down, which leads on to the result.
        GUIScreenManager.Instance!.OnBack();
        var (result, stands, standsLongest) = (GUIScreen.Get<GUIScreen_GameOver>()!, 0, 0);
        // Formatted like the label, with separators and no decimals, so that the texts can be
        // compared.
        var score = $"{Mission.Instance!.Score:N0}";

        // Where the button slides to.
        Platform.Devices.mouse = new Vector2(640, 106);
        for (var frame = 0; frame < 180 && result.leaderboardTransition is { IsShowing: false }; frame++)
        {
            var isHeld = frame % 20 < 4;
            if (isMouse) Platform.Devices.leftButton = isHeld;
            else Platform.Devices.keys[(int)Key.Space] = isHeld;
            Frames(1);
            // Counts frames in a row with the final score at full size, and starts again at 0 when
            // either is missing.
            stands = result.IsOpen && result.new_HighScoreLabel!.text == score && result.new_NewScore!.LocalScale.X > 0.99f ? stands + 1 : 0;
            standsLongest = Math.Max(standsLongest, stands);
        }
        Assert.True(result.leaderboardTransition!.IsShowing);
        // The score must stand for a quarter of a second to a second: long enough to be seen, and
        // yet not held up by the presses.
        Assert.InRange(standsLongest, 15, 60);
    }

    [Fact]
    public void The_results_are_no_dead_end_for_whoever_never_stops_hammering()
    {
        Go();
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameDead>(1);
        GUIScreenManager.Instance!.OnBack();
        WaitFor<GUIScreen_GameOver>(4);
        // Sixty taps of 10 frames give him ten seconds to get from the result to a new ride.
        for (var i = 0; i < 60 && GUIScreenManager.CurrentScreen is not GUIScreen_Game; i++) Tap();
        Assert.IsType<GUIScreen_Game>(GUIScreenManager.CurrentScreen);
    }

    /// <summary>
    /// One press of the jump key, 5 frames down and 5 up. In a row this makes six presses a second,
    /// and the key is left released.
    /// </summary>
    void Tap()
    {
        foreach (var isHeld in new[] { true, false })
        {
            Platform.Devices.keys[(int)Key.Space] = isHeld;
            Frames(5);
        }
    }

    /// <summary>By the key of the jump, in game time; Esc first if he knows that way.</summary>
    [Theory]
    [InlineData(7, false, 3.2f)]
    [InlineData(3, true, 3)]
    [InlineData(1, false, 6)]
    public void From_caught_to_riding_again(int pressesASecond, bool byEscape, float atMost)
    {
        // With another mountain to save up for, as nearly always.
        NextGame();
        OpenGame();
        Seconds(0.6f);
        SaveGameManager.AddRewardItem("Item_Booster_Magnet", 2);
        SaveGameManager.FreeResurge = 1;
        SaveGameManager.AddTokens(20);
        Go();
        LetYourselfBeCaught();
        // Whole-number division: 7 presses a second give an interval of 8 frames, 3 give 20 and 1
        // gives 60.
        var (frames, way, interval) = (0, "", 60 / pressesASecond);
        // The ride counts as begun only when its screen is current and a player exists, so frames
        // covers the whole way from being caught.
        for (var last = ""; GUIScreenManager.CurrentScreen is not GUIScreen_Game || Player.Instance is null; frames++)
        {
            Platform.Devices.keys[(int)Key.Escape] = byEscape && frames is > 20 and < 24;
            // Down for the last 4 frames of an interval, so the first press never falls on frame
            // 0: with an interval of 8 it begins at frame 4.
            Platform.Devices.keys[(int)Key.Space] = frames % interval >= interval - 4;
            Frames(1);
            // The old name on the left is read before the assignment on the right replaces it, so
            // a line is added only when the screen changes. The trail is the message if the test
            // fails.
            if (last != (last = GUIScreenManager.CurrentScreen!.Name)) way += $"{frames / 60f:0.00} {last}; ";
            Assert.True(frames < 900, way);
        }
        Assert.True(frames <= atMost * 60, $"{frames / 60f:0.00} s: {way}");

        // Nobody spends them by his usual press.
        Assert.Equal(20, SaveGameManager.Tokens);
    }

    /// <summary>Faults in hooks fail the test, whoever threw them.</summary>
    [Fact]
    public void Minutes_of_wild_keys_break_nothing()
    {
        Go();
        // A fixed seed gives the same row of throws in each run, so a failure can be repeated.
        var dice = new Random(1);
        var keys = new[] { Key.Space, Key.Up, Key.Left, Key.Down, Key.Right };
        var kinds = new HashSet<string>();
        for (var frame = 0; frame < 60 * 400; frame++)
        {
            // About three times a second one of the keys flips between down and up, so several may
            // be held at once and for any length of time.
            if (dice.Next(20) == 0) Platform.Devices.keys[(int)keys[dice.Next(keys.Length)]] ^= true;
            // Thrown anew for each frame, so focus is mostly lost for a single frame, on average
            // once in 3000.
            Platform.IsFocused = dice.Next(3000) > 0;
            if (dice.Next(2000) == 0) Platform.Width = dice.Next(700, 2400);
            Frames(1);
            if (Player.Instance is { } rider) kinds.Add(rider.Object.Name);
            // Helps along only about once a second; in between, the wild keys are left alone with
            // whatever screen is open.
            if (dice.Next(60) > 0) continue;
            // A pause is left and a rescue is bought. While the rescue screen is still moving
            // nothing is done, and a later throw tries again.
            if (GUIScreenManager.CurrentScreen is GUIScreen_GamePause) GUIScreenManager.Instance!.OnBack();
            else if (GUIScreenManager.CurrentScreen is GUIScreen_GameDead { IsTransitioning: false } dead) Press(dead.buyButton);
            else if (GUIScreenManager.CurrentScreen is not (GUIScreen_Game or GUIScreen_GameDead)) Again();
        }

        // On skis, tumbling, caught, revived, and with somebody.
        Assert.InRange(kinds.Count, 5, 20);
        // More than one run shows that the way back into the ride has worked.
        Assert.InRange(Mission.OverallRunCount, 2, 40);

        // From wherever the keys have led: gifts, photos or the stars may lie over the result, and some keys have gone home.
        void Again()
        {
            // Keys still held from the wild part would mix with the presses below.
            foreach (var key in keys) Platform.Devices.keys[(int)key] = false;
            // A pause ends the loop as well, because the caller knows how to leave it.
            for (var tries = 0; GUIScreenManager.CurrentScreen is not (GUIScreen_Game or GUIScreen_GamePause); tries++)
            {
                // A hundred tries of half a second each; after that the screen and dialog it is
                // stuck on are named.
                Assert.True(tries < 100, $"{GUIScreenManager.CurrentScreen} {GUIScreenManager.TopDialog}");
                Seconds(0.5f);
                switch (GUIScreenManager.CurrentScreen)
                {
                    // The order of the cases matters: the stars are dealt with first, even under a
                    // gift, then any other dialog is closed, so the cases below meet none.
                    case GUIScreen_Rank { IsTransitioning: false } rank when GUIScreenManager.TopDialog is null or GUIPiece_Gift:
                        SeeResults();
                        Press(rank.restartButton);
                        break;
                    case var _ when GUIScreenManager.TopDialog is { } dialog:
                        dialog.OnBack();
                        break;
                    case GUIScreen_GameOver { submitButtonTransition.IsShowing: true } over:
                        // The press that hurries the score leads no further, and the last key may have been one.
                        Tap();
                        Press(over.submitButton);
                        break;
                    case GUIScreen_GameOver over:
                        // Goes on by the next button where it is offered, and restarts otherwise.
                        Press(over.nextButtonTransition is { IsShowing: true } ? over.nextButton : over.restartButton);
                        break;
                    case GUIScreen_Title:
                        Press(GUIPiece.Get<GUIPiece_CommonGoButton>()!.button);
                        break;
                    default:
                        GUIScreenManager.Instance!.OnBack();
                        break;
                }
            }
        }
    }
}
