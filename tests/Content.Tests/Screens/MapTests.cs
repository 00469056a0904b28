/*
 * Drives the map screen with pointer, keys and pad, from the title and back. Each test gets an
 * extra mountain, m_away, which costs 300 coins and is added behind the game's own, so that
 * buying, browsing and setting out have a place that is not owned yet. Open goes there through the
 * screen transition and checks that the world is no longer drawn and the camera has arrived. The
 * tests then read coins, selection, mission and transitions, mostly after a wait, as the
 * animations take their time.
 */
namespace Vornhale.Content.Tests;

/// <summary>The table with the small worlds, from the title and back.</summary>
public sealed class MapTests : GameTest
{
    /// <summary>
    /// Made anew for each test, so a purchase in one does not carry over to the next.
    /// </summary>
    readonly Mission m_away = SceneObject.NewTemplate("Mission_Main_Away").Add<Mission_Escape>();

    public MapTests()
    {
        // The game has to be open first, since the mission list and the saved properties used
        // below belong to it.
        OpenGame();
        (m_away.locationName, m_away.mapCameraNode, m_away.ownValueData) = ("location_trial", "moon", new ShopValueData { CoinCost = 300 });
        m_away.Object.Add<RunDisplay_Escape>();
        MissionManager.Instance!.mainMissions.Add(m_away);
        SaveGameManager.SetProperty(GUIScreen_HubMainMissions.ShownIntroKey, 1);
    }

    static GUIScreen_HubMainMissions Map => GUIScreen.Get<GUIScreen_HubMainMissions>()!;

    /// <summary>
    /// Needs m_away in the mission list. Selecting it beforehand makes the map open on it rather
    /// than on the current place.
    /// </summary>
    void Open()
    {
        Map.SelectMission(m_away);
        Assert.True(GUIScreen_HubScreenTransition.TransitionTo(Map, "map"));
        WaitFor<GUIScreen_HubMainMissions>(3);
        Seconds(1);
        Assert.False(MainCamera.Instance!.IsDrawingEnabled);

        // One stands before the place in view.
        Assert.Equal(Map.mapModel!.FindNode("view_moon", true)!.Position, Map.mapModel.FindNode("camera", true)!.Position);
    }

    /// <summary>
    /// A text with MISSION_ in it would be a bare key without a translation. The mountain made up
    /// here is left out.
    /// </summary>
    [Fact]
    public void Every_place_says_what_awaits_one_there() =>
        Assert.All(MissionManager.Instance!.mainMissions.Where(mission => mission != m_away), mission =>
            Assert.DoesNotContain("MISSION_", mission.Description));

    /// <summary>The pointer still rests on the purse then, and a key there would lead on to buying.</summary>
    [Fact]
    public void After_a_look_into_the_shop_the_first_key_is_for_the_map_and_buys_nothing()
    {
        // Enough for the mountain, so a key that slipped through to a purchase would show in the
        // coins.
        SaveGameManager.AddCoins(5000);
        Open();
        PointAt(GUIPiece.Get<GUIPiece_HubCoinCount>()!.tokenButton!.Object);
        ClickThere();
        WaitFor<GUIScreen_HubShop>(3);
        Seconds(1);
        Tap(false, Key.Escape, PadButton.Action2);
        WaitFor<GUIScreen_HubMainMissions>(3);
        Seconds(1);
        Tap(false, Key.Space, PadButton.Action1);
        Seconds(1);
        // The key has only brought the selection to the buy button. A second one would be needed
        // to pay.
        Assert.Equal((GUIPiece.Get<GUIPiece_HubMissionButtons>()!.BuyButtonLeft!.Object, 5000), (UiInput.Selected, SaveGameManager.Coins));
    }

    [Fact]
    public void A_place_is_bought_once_and_ridden_at_once()
    {
        // In the last ride somebody has dug him out.
        var rescue = GUIScreen.Get<GUIScreen_GameDead>()!;
        // Set as if left over from an earlier ride. It must be false again when the new ride has
        // begun.
        rescue.UseResurge = true;
        // One coin short of the price, so the button looks switched off and a press offers coins
        // instead of selling.
        SaveGameManager.AddCoins(299);
        Open();
        var buy = GUIPiece.Get<GUIPiece_HubMissionButtons>()!.BuyButtonLeft;
        UiInput.Selected = buy!.Object;
        Frames(2);
        Assert.Equal(("button off focused", "300"), (buy.sprite!.spriteName, GUIPiece.Get<GUIPiece_HubMissionButtons>()!.CostLabel!.text));
        Press(buy);
        Assert.True(!m_away.Unlocked && SaveGameManager.Coins == 299 && GUIPiece.Get<GUIPiece_HubGetCoins>()!.IsShowing);
        GUIPiece.Get<GUIPiece_HubGetCoins>()!.Hide();
        Seconds(0.5f);

        // 299 and 301 make 600, and after the price of 300 there must be 300 left.
        SaveGameManager.AddCoins(301);
        Frames(2);
        Assert.Equal("button buy focused", buy.sprite.spriteName);
        Press(buy);
        Assert.Equal((true, 300), (m_away.Unlocked, SaveGameManager.Coins));

        // What has just been unveiled is not pulled away again, nor does a sign that is just leaving lead on.
        Press(Map.placeSigns!.GetElementAt<GUIElement_HubMainMissionOverlay>(0)!.button);
        Seconds(1.2f);
        // A swing that would otherwise browse on must not move the map away from the place just
        // bought.
        Map.touchInteraction!.ResetDrag(-20, 0);
        Frames(2);
        Assert.Same(m_away, Map.CurrentMission);
        Click(Map.goButton);

        // There is something hot before he goes.
        var samovar = GUIPiece.Get<GUIPiece_OrvikVideo>()!;
        // Sleeping gives real time to what does not keep to the frames. After 2000 rounds the loop
        // gives up, and the press below then fails the test.
        for (var wait = 0; wait < 2000 && !samovar.IsShown; wait++)
        {
            Frames(1);
            Thread.Sleep(2);
        }

        // The table may still swing behind it: he rides where he has paid.
        Map.touchInteraction.ResetDrag(-20, 0);
        // Two frames let the swing take effect before he goes, so that a change of place would
        // show in the location at the end.
        Frames(2);
        Press(samovar.m_GOButton);
        for (var wait = 0; wait < 2000 && GUIScreenManager.CurrentScreen is not GUIScreen_Game; wait++)
        {
            Frames(1);
            Thread.Sleep(2);
        }
        Assert.IsType<GUIScreen_Game>(GUIScreenManager.CurrentScreen);
        // He is in the place that he paid for, the world is drawn again, and the old rescue is
        // forgotten.
        Assert.Equal(("location_trial", true, false), (Location.Instance!.Name, MainCamera.Instance!.IsDrawingEnabled, rescue.UseResurge));
    }

    [Fact]
    public void Whoever_turns_back_just_as_he_sets_out_for_a_new_place_is_offered_nothing_on_the_way_home()
    {
        SaveGameManager.AddCoins(600);
        Open();
        Press(GUIPiece.Get<GUIPiece_HubMissionButtons>()!.BuyButtonLeft);
        Seconds(1.2f);
        Press(Map.goButton);
        // Turning back is still allowed right after the press, as nothing has been loaded yet.
        Assert.True(Map.OnBack());
        Seconds(1);
        // Neither a dialog nor the unveiling may be left over once he is on the way home.
        Assert.Equal((null, false), (GUIScreenManager.TopDialog, Map.unLockTransition!.IsShowing));
    }

    [Theory]
    [InlineData(1280, 720), InlineData(1024, 768), InlineData(720, 900)]
    public void Keys_and_a_press_on_the_mountain_in_view_lead_to_its_price_and_pay_nothing(int width, int height)
    {
        (Platform.Width, Platform.Height) = (width, height);
        // Exactly the price, so that a purchase by mistake would succeed and be noticed.
        SaveGameManager.AddCoins(300);
        Open();
        UiInput.Selected = Map.missionHeader.missionButton!.Object;
        Map.missionHeader.missionButton.Navigate(GUINavigationDir.Down, isRepeat: false);
        var price = GUIPiece.Get<GUIPiece_HubMissionButtons>()!.BuyButtonLeft!;
        Assert.Same(price.Object, UiInput.Selected);

        // The mountain stands in the model, so its place on the screen is worked out through the
        // map's own camera. The point lies 2.5 above its foot, and so on the mountain at each
        // window size.
        var eye = Map.mapModel!.FindNode("camera_offset", true)!.Get<Camera>()!;
        var seen = eye.WorldToScreen(Map.mapModel.FindNode("location_moon", true)!.Position + new System.Numerics.Vector3(0, 2.5f, 0));
        // Pressed 50 pixels away and let go on the mountain. That is a drag and no press, so it
        // must not lead to the price.
        Point(seen.Y - 50);
        Hold(true);
        Point(seen.Y);
        Hold(false);
        Assert.NotSame(price.Object, UiInput.Selected);
        Seconds(1);
        Assert.True(Platform.ShowsHand);

        // It is pointed out each time, for it bounces.
        for (var press = 0; press < 2; press++)
        {
            Hold(true);
            Hold(false);
            Assert.Same(price.Object, UiInput.Selected);
            Assert.True(price.IsFocused && price.content!.LocalScale.X > 1.01f);
            Seconds(1);
        }
        Assert.Equal((false, 300), (m_away.Unlocked, SaveGameManager.Coins));

        // Once it is the player's, the same press is the way there.
        Press(price);
        Seconds(1.2f);
        // Buying does not set out by itself. Only the next press on the mountain starts the
        // loading.
        Assert.False(MissionManager.Instance!.IsLoadingMission);
        Hold(true);
        Hold(false);
        Assert.True(MissionManager.Instance.IsLoadingMission);

        // From then on there is no way back.
        Assert.False(Map.OnBack());

        void Point(float y)
        {
            Platform.Devices.mouse = new(seen.X, y);
            Frames(3);
        }

        // Three frames for each change, so that the game sees the button down and up as separate
        // steps.
        void Hold(bool isHeld)
        {
            Platform.Devices.leftButton = isHeld;
            Frames(3);
        }
    }

    [Fact]
    public void On_the_first_visit_a_mountain_can_be_pressed_as_well_as_its_sign()
    {
        // Undoes what the constructor has set, so the map greets him as on a first visit.
        SaveGameManager.SetProperty(GUIScreen_HubMainMissions.ShownIntroKey, 0);
        Assert.True(GUIScreen_HubScreenTransition.TransitionTo(Map, "map"));
        WaitFor<GUIScreen_HubMainMissions>(3);
        Seconds(2);
        Assert.True(Map.IsWelcoming);
        var eye = Map.mapModel!.FindNode("camera_offset", true)!.Get<Camera>()!;
        var seen = eye.WorldToScreen(Map.mapModel.FindNode("location_moon", true)!.Position + new System.Numerics.Vector3(0, 2.5f, 0));
        Platform.Devices.mouse = new(seen.X, seen.Y);
        // Begins with the button up, so the pointer rests on the mountain for a few frames before
        // the press.
        foreach (var isHeld in new[] { false, true, false })
        {
            Platform.Devices.leftButton = isHeld;
            Frames(3);
        }
        // The press has ended the greeting, just as the sign would have.
        Assert.False(Map.IsWelcoming);

        // The Pole's world stands right beside it, and only seems to be as broad above as below.
        Assert.Equal("moon", Map.CurrentMission!.mapCameraNode);
    }

    [Fact]
    public void Whoever_has_browsed_on_no_longer_buys_what_he_saw_before()
    {
        // He could pay for m_away, so only the change of place keeps his coins together.
        SaveGameManager.AddCoins(300);
        Open();
        Press(Map.missionLeftButton);
        // Three frames are far less than the camera needs, so the button is pressed while the map
        // is still moving.
        Frames(3);
        Press(GUIPiece.Get<GUIPiece_HubMissionButtons>()!.BuyButtonLeft);
        Assert.Equal((false, 300), (m_away.Unlocked, SaveGameManager.Coins));
    }

    [Fact]
    public void Browsed_in_haste_and_past_the_end_the_camera_still_stops_at_the_place_in_view()
    {
        Open();
        // The presses come faster than the camera travels, and go on after the first mountain is
        // reached.
        for (var i = 0; i < 6; i++)
        {
            Press(Map.missionLeftButton);
            Seconds(0.2f);
        }
        Seconds(2);
        var first = MissionManager.Instance!.mainMissions[0];
        // The text changes at once but the camera follows, so both are compared with the first
        // mission: one could be right while the other has run too far.
        var (camera, view) = (Map.mapModel!.FindNode("camera_offset", true)!, Map.mapModel.FindNode("view_" + first.mapCameraNode, true)!);
        Assert.Equal(first.Description, Map.missionHeader.descriptionLabel!.text);
        Assert.Equal(view.Position, camera.Position);
    }

    [Fact]
    public void Whoever_browses_on_from_an_open_window_leaves_no_parcel_hanging_there()
    {
        var canyon = MissionManager.Instance!.mainMissions[1];
        // Owned without having been bought on the map, which is why a gift waits there.
        SaveGameManager.GetItem(canyon.Name).Count = 1;
        Map.SelectMission(canyon);
        Assert.True(GUIScreen_HubScreenTransition.TransitionTo(Map, "map"));
        WaitFor<GUIScreen_HubMainMissions>(3);
        Seconds(1);
        Assert.True(Map.missionGiftTransition!.IsShowing);
        Click(Map.musicTrackTab.button);
        Assert.Equal((true, false), (Map.HasOpenTab, Map.missionGiftTransition.IsShowing));
        Click(Map.missionLeftButton);
        // Browsing closes the window, and the gift that it had hidden must not come back with it.
        Assert.Equal((false, false), (Map.HasOpenTab, Map.missionGiftTransition.IsShowing));
    }

    [Theory]
    [InlineData(1280, 720), InlineData(640, 720)]
    public void Each_round_button_says_what_it_does_while_it_is_chosen_and_where_it_can_be_read(int width, int height)
    {
        (Platform.Width, Platform.Height) = (width, height);
        // Without m_away the list holds only the game's own places, and he starts at the first,
        // which has the round buttons.
        MissionManager.Instance!.mainMissions.Remove(m_away);
        Map.SelectMission(MissionManager.Instance.mainMissions[0]);
        Assert.True(GUIScreen_HubScreenTransition.TransitionTo(Map, "map"));
        WaitFor<GUIScreen_HubMainMissions>(3);
        Seconds(1);
        var row = Map.directionTab.button!.Object.Parent!.Get<GUINamedButtons>()!;
        // Names differ in length from one language to the next, so each is checked for texts that
        // collide or run off the window.
        foreach (var (language, _) in TextTable.Languages)
        {
            LocManager.SetLanguage(language);
            foreach (var (button, term) in row.buttons.Zip(row.names))
            {
                PointAt(button.Object);
                Assert.True(Localisation.TryGet(term, out var name));
                Assert.Equal((true, name), (row.nameTag!.IsActive, row.nameLabel!.text));
                Assert.Empty(Legible.Faults());
            }
        }
        // Opening a tab puts more on the screen, so the texts are checked again with each window
        // open, in the last language set.
        foreach (var button in row.buttons)
        {
            PointAt(button.Object);
            ClickThere();
            Seconds(1);
            Assert.Equal((true, true), (Map.HasOpenTab, row.nameTag!.IsActive));
            Assert.Empty(Legible.Faults());
        }
        // From here on the name follows the selection and not the pointer, which still rests on
        // the last button.
        UiInput.Scheme = ControlScheme.Controller;
        UiInput.Selected = Map.missionHeader.missionButton!.Object;
        Assert.False(row.nameTag!.IsActive);
        UiInput.Selected = Map.musicTrackTab.button!.Object;
        Assert.True(row.nameTag.IsActive);

        // The next mountain is not his yet, and has no such buttons.
        Press(Map.missionRightButton);
        Seconds(2);
        Assert.False(row.nameTag.IsActive);
    }

    [Fact]
    public void A_place_that_the_map_does_not_know_is_shown_all_the_same()
    {
        (m_away.mapCameraNode, m_away.iconName) = ("nowhere", "nothing");
        Map.SelectMission(m_away);
        Assert.True(GUIScreen_HubScreenTransition.TransitionTo(Map, "map"));
        WaitFor<GUIScreen_HubMainMissions>(3);
        Seconds(1);
        Assert.Equal(m_away.Description, Map.missionHeader.descriptionLabel!.text);
        Press(Map.missionLeftButton);
        Seconds(2);
        Assert.NotEqual(m_away.Description, Map.missionHeader.descriptionLabel!.text);
    }

    [Fact]
    public void Back_leads_from_the_map_to_the_title_and_the_world_is_drawn_again()
    {
        Open();
        var price = Map.placeSigns!.GetElementAt<GUIElement_HubMainMissionOverlay>(0)!.transition!;
        Assert.True(price.IsShowing);
        Map.OnBack();
        // The sign has to go within two frames, long before the title appears.
        Frames(2);
        Assert.False(price.IsShowing);
        WaitFor<GUIScreen_Title>(4);
        Seconds(0.5f);
        Assert.True(MainCamera.Instance!.IsDrawingEnabled);
        Assert.False(GUIPiece.Get<GUIPiece_HubScreenBackground>()!.IsShowing);
        Assert.False(GUIPiece.Get<GUIPiece_HubMissionButtons>()!.IsShowing);

        // The map hides the world the second time, too.
        Open();
    }
}
