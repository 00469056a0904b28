/*
 * Clicks through the map's tabs for mount, direction and music, sets out, then starts the game
 * anew and rides again. The second ride must have the same place, mount, mirrored camera and
 * music, so the choices have to survive in what was saved.
 */
namespace Vornhale.Content.Tests;

/// <summary>The place, the mount, the direction and the music that players choose on the map.</summary>
public sealed class ChosenRideTests : GameTest
{
    void Click(GUIButton? button)
    {
        PointAt(button!.Object);
        ClickThere();
        Seconds(1);
    }

    [Fact]
    public void What_was_chosen_on_the_map_is_what_one_rides_even_after_a_restart()
    {
        OpenGame();
        var place = MissionManager.Instance!.mainMissions[1].Name;
        // With one of it owned, the place can be chosen rather than bought.
        SaveGameManager.AddRewardItem(place, 1);
        SaveGameManager.SetProperty(GUIScreen_HubMainMissions.ShownIntroKey, 1);
        Click(GUIScreen.Get<GUIScreen_Title>()!.locationButton);
        WaitFor<GUIScreen_HubMainMissions>(4);
        Seconds(1);
        var map = GUIScreen.Get<GUIScreen_HubMainMissions>()!;
        Click(map.missionRightButton);
        Seconds(1);
        Click(map.startingMountTab.button);
        Click(map.startingMountTab.list!.GetElementAt<GUIElement_HubMissionStartingMount>(2)!.button);
        Click(map.directionTab.button);
        Click(map.directionTab.reverse.button);
        Click(map.musicTrackTab.button);
        Click(map.musicTrackTab.list!.GetElementAt<GUIElement_HubMissionMusicTrack>(3)!.button);
        Click(map.missionButtons.selectButton);
        Until(() => GUIScreenManager.CurrentScreen is GUIScreen_Title);
        Assert.Equal(place, Mission.Instance!.Name);

        NextGame();
        OpenGame();
        var bodies = new List<string>();
        // Listens before setting out, because the first body added is the mount that he starts
        // with.
        PlayerManager.PlayerAdded += (body, _) => bodies.Add(body.Name);
        Go();
        var ride = Mission.Instance!;
        Assert.Equal((place, "bed", true), (ride.Name, bodies[0], MainCamera.Instance!.FlipHorizontal));
        // Entry 3 was clicked in the list, so the sound must now play the clip from the folder of
        // musicTracks[3].
        Assert.Same(AssetStore.Load<SoundClip>(ride.musicTracks[3].Name + "/music_run"), AssetStore.Load<Sound>("Sounds/music_run")!.clip);
    }
}
