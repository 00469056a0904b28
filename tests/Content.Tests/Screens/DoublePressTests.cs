/*
 * Presses a key or pad button twice in a row where a press has consequences, and then once more
 * after a rest. The first theory selects a button that buys, deletes a picture, removes a friend
 * or sends a letter: the hasty pair must change nothing and the later press must work. The second
 * does the same with the pause, which the second press must not end.
 */
namespace Vornhale.Content.Tests;

/// <summary>Hasty hands, trembling hands and worn keys press twice.</summary>
public sealed class DoublePressTests : GameTest
{
    [Theory]
    [InlineData("map", false)]
    [InlineData("map", true, 0.5f)]
    [InlineData("photos", false)]
    [InlineData("photos", false, 1.6f)]
    [InlineData("profile", false)]
    [InlineData("support", true)]
    public void The_second_press_pays_deletes_forgets_and_sends_nothing_and_a_calm_one_does(string page, bool isPad, float heldFor = 0.05f)
    {
        Platform.Devices.padConnected = isPad;
        Directory.CreateDirectory(Platform.DataPath);
        // One picture and one friend are there, so a single deletion already brings a count down
        // to zero.
        File.WriteAllBytes(Path.Combine(Platform.DataPath, "vornhale_screenshot_1700000001.jpg"), Jpeg.Write(new uint[16 * 16], 16, 16, 90));
        OnlineClient.ChosenServer = "https://example.org";
        OpenGame();
        SaveGameManager.SetProperty(GUIScreen_HubMainMissions.ShownIntroKey, 1);
        SaveGameManager.AddCoins(5000);
        SaveGameManager.AddFriend("ann", "Ann");
        OnlineManager.Instance!.FriendPlayers.Add(new() { id = "ann", name = "Ann", stars = 10 });

        var (map, album, profile, letter) = (GUIScreen.Get<GUIScreen_HubMainMissions>()!, GUIScreen.Get<GUIScreen_HubPhotos>()!,
            GUIScreen.Get<GUIScreen_HubProfile>()!, GUIScreen.Get<GUIScreen_HubSupport>()!);
        // This place is not owned yet, so its button costs coins, and 5000 are there to be spent.
        map.SelectMission(MissionManager.Instance!.mainMissions[1]);
        profile.SetCurrentTab(profile.friendsTab);
        Assert.True(GUIScreen_HubScreenTransition.TransitionTo(page switch { "map" => map, "photos" => album, "profile" => profile, _ => letter }, page));
        Seconds(4);
        if (page == "support")
        {
            Click(letter.categoryList!.GetElementAt<GUIElement_HubSupportCategory>(0)!.button);
            letter.bodyInput!.Value = "Dear";
        }
        // With this scheme the key goes to whatever is selected, and the pointer plays no part.
        UiInput.Scheme = ControlScheme.Controller;
        UiInput.Selected = page switch
        {
            "map" => map.missionHeader.missionButton!.Object,
            "photos" => album.deleteButton!.Object,
            "profile" => profile.friendsTab.friendList!.FindElement<GUIElement_HubFriendsPlayer>(row => row.Player!.id == "ann")!.selectToggleButton!.Object,
            _ => letter.bodyInput!.Object,
        };
        Seconds(0.5f);
        Assert.Equal((true, true), (IsUntouched(), UiInput.Selected is not null));
        // Both presses last heldFor seconds. At 1.6 a single one outlasts the half second of rest
        // below, so time since the key went down cannot be what makes a press calm.
        for (var i = 0; i < 2; i++) Tap(isPad, Key.Return, PadButton.Action1, heldFor);
        Seconds(0.5f);
        Assert.True(IsUntouched());
        Tap(isPad, Key.Return, PadButton.Action1);
        Assert.False(IsUntouched());

        // Any one of the four changes makes this false, so every page can share the same check.
        // Coins may grow, but must not fall below 5000.
        bool IsUntouched() => SaveGameManager.Coins >= 5000 && ScreenshotManager.Instance!.Screenshots.Count == 1 && SaveGameManager.Friends.Count == 1
            && letter.CurrentState != GUIScreen_HubSupport.State.Sending;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_pause_outlasts_the_second_press_and_a_calm_one_ends_it(bool isPad)
    {
        Platform.Devices.padConnected = isPad;
        OpenGame();
        WantNoOtherPlace();
        Go();
        // The first press opens the pause. The second, held for 0.8 seconds as well, must leave it
        // open.
        for (var i = 0; i < 2; i++) Tap(isPad, Key.Escape, PadButton.Action2, 0.8f);
        Assert.True(GUIScreen.Get<GUIScreen_GamePause>()!.IsOpen);
        Seconds(0.3f);
        Tap(isPad, Key.Escape, PadButton.Action2);
        WaitFor<GUIScreen_Game>(2);

        // A pad may lie on its buttons: then the key that has begun the pause is never let go.
        Platform.Devices.keys[(int)Key.Escape] = !isPad;
        // Only the device under test is held down, and it stays so to the end. The pause must open
        // once and, after the click on resume, not come back at once.
        Platform.Devices.padButtons[(int)PadButton.Action2] = isPad;
        WaitFor<GUIScreen_GamePause>(2);
        Click(GUIScreen.Get<GUIScreen_GamePause>()!.resumeButton);
        WaitFor<GUIScreen_Game>(2);
    }
}
