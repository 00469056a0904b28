/*
 * Opens the hub through the title's world button, pictures the room, then visits the profile and
 * the event missions through the buttons standing in it. Each visit ends with a step back to the
 * hub, where the next one begins.
 */
using Vornhale.Desktop;

namespace Vornhale.Playthrough;

/// <summary>The room beside the start, and the pages that nothing else shows.</summary>
public sealed class CabinScenes : SceneTest
{
    [Scene]
    public void An_evening_at_home()
    {
        GUIScreen_Tutorials.SkipIntro();
        Showcase.Place("Scenes/Start");
        WaitFor<GUIScreen_Title>(4);
        Stage.Step(4.8);
        PictureInEveryWindow("hint");
        SaveGameManager.AddTokens(5);
        Press(GUIWorldHub.Instance!.hubButton!.Get<GUIButton>());
        WaitFor<GUIScreen_Hub>(3);

        // The lamps are lit beside the game.
        for (var i = 0; i < 120; i++)
        {
            Stage.Step(1 / 60.0);
            // The steps make two seconds of game time; the sleeps add about three real seconds for
            // work that runs beside the game.
            Thread.Sleep(25);
        }
        PictureInEveryWindow("cabin");
        var things = GUIWorldHub.Instance!.root!.GetAllBelow<GUIButton_PushHubScreen>();
        Show<GUIScreen_HubProfile>("mirror");
        Show<GUIScreen_HubEventMissions>("cabinet");

        void Show<T>(string name) where T : GUIScreen
        {
            // T finds the button by the screen it opens and also names the screen to wait for.
            Press(things.Find(thing => thing.screen is T));
            WaitFor<T>(3);
            Stage.Step(1.5);
            PictureInEveryWindow(name);
            Assert.True(GUIScreenManager.CurrentScreen!.OnBack());
            WaitFor<GUIScreen_Hub>(4);
            Stage.Step(0.5);
        }
    }
}
