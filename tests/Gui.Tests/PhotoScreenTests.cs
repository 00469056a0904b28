/*
 * Runs the photographer against the screens of a run, from the wish for a photo to the return of
 * normal time. The constructor builds the camera, the managers and the screens and opens
 * GUIScreen_Game; a test then begins with TakePauseTrickShot or, for the camera with wings, with
 * Collect. The photographer's state, the current screen and Time.Scale have to come back to rest
 * together, which is what the tests wait for. m_taken gathers the PhotoTaken events and so tells a
 * photo that was kept from a mere look through the finder.
 */
using Vornhale.Game.Quennet;

namespace Vornhale.Gui.Tests;

/// <summary>From the press on a camera, or from the one with wings, back to the run.</summary>
public sealed class PhotoScreenTests : GameTest
{
    sealed class Trickster : Player;

    sealed class Wings : Collectable;

    readonly GUIScreenManager m_screens;
    readonly GUIScreen_GamePhoto m_camera;
    readonly GUIPiece_GameTrickShotPhoto m_card;
    readonly TrickShotManager m_photographer;
    readonly List<(int Id, bool IsAutomatic)> m_taken = [];

    public PhotoScreenTests()
    {
        Canvas.MakeCamera(new SceneObject("Canvas"));
        var eye = new SceneObject("eye");
        eye.Add<Camera>();
        eye.Add<MainCamera>();
        Make<TimeScaleManager>();
        Make<ScreenshotManager>().defaultQualitySettings.imageHight = 256;
        TestMission.Begin();
        m_screens = Make<GUIScreenManager>();
        m_photographer = Make<TrickShotManager>();
        Add<GUIScreen_Game>(_ => { });
        Add<GUIScreen_GamePause>(_ => { });
        m_card = Add<GUIPiece_GameTrickShotPhoto>(card =>
            (card.photoPivot, card.photoShowNodeSmall, card.photoShowNodeLarge, card.photoHideNode, card.photo) =
                (Node(card, "pivot"), Node(card, "small"), Node(card, "large"), Node(card, "gone"), Node(card, "photo").Add<Picture>()));
        m_camera = Add<GUIScreen_GamePhoto>(camera =>
        {
            GUIButton Button(string name) => Node(camera, name).Add<GUIButton>();
            (camera.takePhotoButton, camera.takeVideoButton, camera.stopVideoButton, camera.rotateButton) =
                (Button("shutter"), Button("video"), Button("stop"), Button("turn"));
            camera.cameraToolTransition = Node(camera, "hand").Add<GUITransition>();
            // The tool must start hidden, because the test by keys takes its appearance as proof
            // that the rotate button worked.
            camera.cameraToolTransition.autoShow = false;
            camera.touchInteraction = Node(camera, "hands").Add<GUITouchInteraction>();
            camera.touchInteraction.dragSettings = [new() { name = "rotate" }, new() { name = "pan" }];
            // One length of two seconds. The recorder test relies on it: still recording after 1.5
            // seconds, then on to the preview without a click.
            camera.videoDurations = [2];
        });
        TrickShotManager.PhotoTaken += (id, isAutomatic) => m_taken.Add((id, isAutomatic));
        Frames(2);
        Assert.True(GUIScreenManager.SetScreen<GUIScreen_Game>());
        Seconds(0.6f);
    }

    static SceneObject Node(Component owner, string name) => new(name, owner.Object);

    T Add<T>(Action<T> setUp) where T : Component, new()
    {
        var template = SceneObject.NewTemplate(typeof(T).Name);
        // The fields are set on the template, so the copy below the screen manager has them when
        // it starts. The tests must use the returned copy and not the template.
        setUp(template.Add<T>());
        return template.Copy(m_screens.Object).Get<T>()!;
    }

    /// <summary>
    /// Raises the message of a pickup by name, with the category that concerns the photographer.
    /// The offer must begin at once, without a frame in between, and this also fails if an earlier
    /// photo is not over yet.
    /// </summary>
    void Collect()
    {
        var camera = Make<Wings>();
        camera.category = "trickshot";
        Tell<Collectable>("OnPlayerCollect", Make<Trickster>(), camera);
        Assert.Equal(TrickShotManager.State.Offering, m_photographer.CurrentState);
    }

    [Fact]
    public void From_the_pause_one_takes_a_photo_and_is_back_there()
    {
        GUIScreenManager.PushScreen<GUIScreen_GamePause>();
        Seconds(0.6f);
        m_photographer.TakePauseTrickShot();
        Seconds(0.6f);
        Assert.Equal((GUIScreen_GamePhoto.State.WaitingForUser, 0f), (m_camera.CurrentState, Time.Scale));
        Click(m_camera.takePhotoButton);

        // From here on it is taken: Escape does nothing, and then puts the card away.
        m_screens.OnBack();
        // A card that shows is not enough: its picture must be wider than one pixel, so that the
        // presses below meet a card with the photo on it.
        Until(() => m_card is { IsShowing: true, photo.texture.Width: > 1 });
        m_screens.OnBack();
        // This second press meets a card that is already leaving. It must not go through to the
        // pause, which is expected on top afterwards.
        m_screens.OnBack();
        Seconds(0.6f);
        Assert.False(m_card.IsShowing);
        Seconds(0.8f);
        Assert.IsType<GUIScreen_GamePause>(GUIScreenManager.CurrentScreen);
        // False marks a photo that the player took himself, and the id must be that of the one
        // stored screenshot.
        Assert.Equal([(ScreenshotManager.Instance!.Screenshots.Single().screenshotId, false)], m_taken);
        // The photographer is done, yet time stays at 0 because the pause is open again. Only
        // closing the pause below brings it back to 1.
        Assert.Equal((0f, TrickShotManager.State.None), (Time.Scale, m_photographer.CurrentState));
        GUIScreenManager.PopScreen();
        Seconds(0.8f);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void By_keys_the_press_that_puts_a_tool_down_leads_to_the_shutter()
    {
        m_photographer.TakePauseTrickShot();
        Seconds(0.6f);
        UiInput.Scheme = ControlScheme.Controller;
        Click(m_camera.rotateButton);
        Seconds(0.6f);
        Assert.True(m_camera.cameraToolTransition!.IsShown);
        // One press, held for a single frame. It may only close the tool and move the selection to
        // the shutter; the state checked below shows that it has not released the shutter as well.
        Platform.Devices.keys[(int)Key.Return] = true;
        Frames(1);
        Platform.Devices.keys[(int)Key.Return] = false;
        Seconds(0.6f);
        Assert.True(m_camera.cameraToolTransition.IsHidden);
        Assert.Same(m_camera.takePhotoButton!.Object, UiInput.Selected);
        Assert.Equal(GUIScreen_GamePhoto.State.WaitingForUser, m_camera.CurrentState);
    }

    [Fact]
    public void Arrows_and_cross_turn_the_view_and_a_stick_that_nobody_touches_does_not()
    {
        m_screens.Object.Add<GUICustomInput>();
        (Platform.Devices.padConnected, Platform.Devices.padStick) = (true, new(0.1f, 0.1f));
        m_photographer.TakePauseTrickShot();
        Seconds(0.6f);
        UiInput.Scheme = ControlScheme.Controller;
        Click(m_camera.rotateButton);
        // The default key presses entry 0, which must turn nothing, and the stick resting at 0.1
        // on both axes must count as untouched.
        Assert.Equal((0, 0), Turn(default, false));
        Assert.Equal((1, 0), Turn(Key.Right, false));
        Assert.Equal((0, 1), Turn(Key.Up, true));

        // The first view is another one each time, and may lie at an end.
        (int, int) Turn(Key key, bool isPad)
        {
            var hands = m_camera.touchInteraction!;
            // From 0 there is room to turn either way. Only the sign is returned, since how far
            // half a second turns the view does not matter here.
            hands.ResetDrag(0, 0);
            // Keys and pad buttons are matched by their names, so Key.Up finds PadButton.Up. A key
            // without a namesake would throw.
            if (isPad) Platform.Devices.padButtons[(int)Enum.Parse<PadButton>(key.ToString())] = true;
            else Platform.Devices.keys[(int)key] = true;
            Seconds(0.5f);
            Array.Clear(Platform.Devices.padButtons);
            Array.Clear(Platform.Devices.keys);
            // One frame with everything released, so that the next call begins with a fresh press.
            Frames(1);
            return (MathF.Sign(hands.DragX!), MathF.Sign(hands.DragY!));
        }
    }

    [Fact]
    public void The_card_makes_way_for_whoever_has_to_read_how_he_gets_up()
    {
        var hint = Add<GUIPiece_GameHint>(piece => piece.getUp = new() { transition = Node(piece, "get up").Add<GUITransition>() });
        Frames(2);
        hint.Show();
        // Hidden first, so that nothing keeps the card from opening. Showing it again must then
        // drive the card away.
        hint.getUp!.transition!.Hide();
        m_card.ShowPhoto(1, false);
        Seconds(0.6f);
        Assert.True(m_card.IsShowing);
        hint.getUp.transition.Show();
        Seconds(0.6f);
        Assert.False(m_card.IsShowing);
    }

    [Fact]
    public void A_ghost_is_there_only_for_those_who_look_through_the_finder()
    {
        var ghost = Make<MeshRenderer>();
        ghost.SharedMaterial = new Material("ghost") { IsTransparent = true };
        ghost.Object.Add<GhostAlpha>();
        Frames(2);
        Assert.Equal(0, ghost.OwnMaterial!.Colour.A);
        m_photographer.TakePauseTrickShot();
        Seconds(0.5f);
        // About half visible in the finder, and exactly 0 before and after. The alpha is read from
        // the renderer's own material and not from the shared one.
        Assert.InRange(ghost.OwnMaterial.Colour.A, 0.4f, 0.6f);
        m_screens.OnBack();
        Seconds(1.5f);
        Assert.Equal(0, ghost.OwnMaterial.Colour.A);
    }

    [Fact]
    public void Whoever_looks_and_goes_has_taken_nothing()
    {
        m_photographer.TakePauseTrickShot();
        Seconds(0.6f);
        m_screens.OnBack();
        Seconds(1.2f);
        Assert.IsType<GUIScreen_Game>(GUIScreenManager.CurrentScreen);
        Assert.Equal((1f, 0, 0), (Time.Scale, m_taken.Count, ScreenshotManager.Instance!.Screenshots.Count));
    }

    [Fact]
    public void A_photo_that_cannot_be_kept_lets_the_run_go_on()
    {
        // A file takes the place of the data folder, so nothing can be saved below it. This works
        // only while no folder of that name exists.
        File.WriteAllText(Platform.DataPath, "");
        try
        {
            m_photographer.TakePauseTrickShot();
            Seconds(0.6f);
            Click(m_camera.takePhotoButton);
            Until(() => GUIScreenManager.CurrentScreen is GUIScreen_Game && Time.Scale == 1);
            Assert.Empty(m_taken);
        }
        finally { File.Delete(Platform.DataPath); }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_winged_camera_stops_time_for_a_trick(bool doesTrick)
    {
        var (tricks, ring) = (0, Add<GUIPiece_GameTrickShotTimer>(_ => { }));
        TrickShotManager.TrickShotTaken += () => tricks++;
        Collect();
        Seconds(0.5f);
        Assert.True(ring.IsShowing);
        // The photo is taken with or without a trick. The trick only decides whether
        // TrickShotTaken is raised once or not at all.
        if (doesTrick) Tell<Player>("TrickStarted", Player.Instance, new Player.Trick());
        Until(() => m_photographer.CurrentState == TrickShotManager.State.Photographing);
        Assert.Equal(0, Time.Scale);

        // Afterwards, time gathers speed again.
        Until(() => Time.Scale > 0);
        // Catches the first value above 0, so a leap straight back to full speed would fail here.
        Assert.InRange(Time.Scale, 0, 0.2f);
        Until(() => m_photographer.CurrentState == TrickShotManager.State.None);
        Until(() => GUIScreenManager.CurrentScreen is GUIScreen_Game && Time.Scale == 1);
        Assert.Equal((1, true, doesTrick ? 1 : 0), (m_taken.Count, m_taken[0].IsAutomatic, tricks));

        // The pause is framed by the same screen, which must not take it for another one of these.
        Assert.False(m_camera.IsAutomaticPhoto);
    }

    // Seconds after the camera was taken: it is on offer, time slows down, the finder opens, the photo is taken, time returns.
    [Theory]
    [InlineData(0.3f)]
    [InlineData(1.6f)]
    [InlineData(1.85f)]
    [InlineData(2.3f)]
    [InlineData(2.6f)]
    public void Caught_paused_or_over_at_any_moment_the_game_goes_on(float moment)
    {
        // The three rounds share one photographer. Each has to leave it in None with time at 1, or
        // the next one starts from a false state.
        foreach (var what in (ReadOnlySpan<string>)["caught", "paused", "over"])
        {
            var killed = 0;
            // The variable belongs to one round, so handlers left from earlier rounds raise their
            // own counters and not this one.
            Mission.PlayerKilled += () => killed++;
            Collect();
            Seconds(moment);
            switch (what)
            {
                case "caught":
                    // If the photographer holds the catch back, he has to bring it about later
                    // himself; if not, it happens here. Either way one death is expected at the
                    // end, neither lost nor doubled.
                    if (!m_photographer.DelaysCatch()) Mission.Instance!.AfterCatch();
                    break;
                // The pause may be refused, depending on the moment. The case then does not match,
                // and the round goes on without a pause.
                case "paused" when GUIScreenManager.PushScreen<GUIScreen_GamePause>():
                    Seconds(0.6f);
                    GUIScreenManager.PopToScreen(GUIScreen.Get<GUIScreen_Game>());
                    break;
                case "over":
                    Tell<Mission>("Stopped");
                    Screens.Insist(m_screens, GUIScreenManager.SetScreen<GUIScreen_Game>);
                    break;
            }
            // The screen must also have finished its transition, so that the next Collect meets a
            // run at rest.
            Until(() => GUIScreenManager.CurrentScreen is GUIScreen_Game { IsTransitioning: false }
                && m_photographer.CurrentState == TrickShotManager.State.None && Time.Scale == 1);
            Frames(2);
            Assert.Equal(what == "caught" ? 1 : 0, killed);
        }
    }

    [Fact]
    public void A_recorder_films_the_ride_while_it_goes_on()
    {
        Make<ReplayManager_Test>();
        m_photographer.TakePauseTrickShot();
        Seconds(0.6f);
        Click(m_camera.takeVideoButton);
        Until(() => m_camera.CurrentState == GUIScreen_GamePhoto.State.Recording);
        // A photo stops time, but a film needs the ride to move: the scale is 1 while recording
        // and 0 again for the preview.
        Assert.Equal(1, Time.Scale);
        Seconds(1.5f);
        Assert.Equal(GUIScreen_GamePhoto.State.Recording, m_camera.CurrentState);
        Until(() => m_camera.CurrentState == GUIScreen_GamePhoto.State.PreviewingRecording);
        Assert.Equal(0, Time.Scale);
        Until(() => GUIScreenManager.CurrentScreen is GUIScreen_Game && Time.Scale == 1);
        Assert.Empty(m_taken);
    }
}
