using Vornhale.Desktop;
using Vornhale.Engine;
using Vornhale.Game;

namespace Vornhale.Playthrough;

/// <summary>The whole road, as a stranger goes it: start, title, run, caught, result, and on.</summary>
public sealed class RoadScenes : SceneTest
{
    static void Begin()
    {
        Showcase.Place("Scenes/Start");
        WaitFor<GUIScreen_Title>(4);
        Stage.Step(0.6);
    }

    static void WaitFor<T>(double seconds) where T : GUIScreen
    {
        for (var t = 0.0; t < seconds && GUIScreenManager.CurrentScreen is not T { IsTransitioning: false }; t += 0.1) Stage.Step(0.1);
        Assert.IsType<T>(GUIScreenManager.CurrentScreen);
    }

    /// <summary>Twice at once, as impatient people do.</summary>
    static void Press(GUIButton? button)
    {
        for (var i = 0; i < 2; i++)
        {
            button!.OnPress(true);
            button.OnPress(false);
        }
    }

    static void Go()
    {
        Press(GUIPiece.Get<GUIPiece_CommonGoButton>()!.button);
        WaitFor<GUIScreen_Game>(8);
        Stage.Step(2);
    }

    /// <summary>Holds the rider until the avalanche is there.</summary>
    static void LetYourselfBeCaught()
    {
        Player.Instance!.Object.Get<Body>()!.Simulated = false;
        Threat.Instance!.Object.Position = Threat.Instance.Object.Position with { X = Player.Instance.Object.Position.X - 30 };
        for (var i = 0; i < 200 && GUIScreenManager.CurrentScreen is GUIScreen_Game; i++) Stage.Step(0.1);
    }

    [Scene]
    public void From_the_start_to_the_result_and_home()
    {
        Begin();
        Picture("1 title");
        Go();
        Picture("2 run");
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameDead>(1);
        Stage.Step(2);
        Picture("3 caught");
        WaitFor<GUIScreen_GameOver>(9);
        Stage.Step(1);
        Picture("4 score");
        var id = Mission.Instance!.MissionId;
        Press(GUIScreen.Get<GUIScreen_GameOver>()!.submitButton);
        Stage.Step(1);
        Picture("5 list");
        Assert.Equal(1, SaveGameManager.GetLeaderboard(id)!.EntryCount);
        Press(GUIScreen.Get<GUIScreen_GameOver>()!.homeButton);
        Stage.Step(0.5);
        WaitFor<GUIScreen_Title>(8);
        Stage.Step(0.6);
        Picture("6 home");
        Assert.Equal((1, 1f), (Mission.OverallRunCount, Time.Scale));
    }

    [Scene]
    public void Dug_out_and_flying()
    {
        Begin();
        Go();
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameDead>(1);
        Stage.Step(1.5);
        Press(GUIScreen.Get<GUIScreen_GameDead>()!.buyButton);
        WaitFor<GUIScreen_Game>(3);
        Stage.Step(1);
        Picture("7 flying");
        Player.Instance!.LiftInput = 1;
        Stage.Step(1.5);
        Picture("8 higher");
        Player.Instance!.LiftInput = 0;
        Stage.Step(11.5);
        Picture("9 cough");
        Stage.Step(2.2);
        Picture("10 released");
    }
}
