/*
 * Plays the game from its start scene through title, run, capture and what follows, and takes
 * pictures on the way. Begin skips the intro and waits for the title; the longer scenes then start
 * a run, have the rider caught and press the buttons of the screens that come up. Each wait comes
 * before the next screen is looked up.
 */
using Vornhale.Desktop;

namespace Vornhale.Playthrough;

/// <summary>The whole road, as a stranger goes it: start, title, run, caught, result, and on.</summary>
public sealed class RoadScenes : SceneTest
{
    static void Begin()
    {
        GUIScreen_Tutorials.SkipIntro();
        Showcase.Place("Scenes/Start");
        WaitFor<GUIScreen_Title>(4);
        Stage.Step(0.6);
    }

    [Scene]
    public void The_dawn_stays_until_the_title_stands()
    {
        GUIScreen_Tutorials.SkipIntro();
        Showcase.Place("Scenes/Start");
        var first = Stage.TakePicture();
        var dawn = Stage.TakePicture();

        // The first picture stands while the mountain is made: it is the dawn already, up to the marks, which fade in.
        Assert.InRange(Changes(first, dawn), 0, first.Pixels.Length / 50);
        while (!ScreenTransitionManager.Instance!.IsCovering) dawn = Stage.TakePicture();
        // The loop ends with the picture of the frame in which covering began. Picture runs one
        // frame more, and at most 1000 pixels may differ between the two.
        Assert.InRange(Changes(dawn, Picture("0 dawn")), 0, 1000);

        static int Changes(Image before, Image after) => before.Pixels.Zip(after.Pixels).Count(pair => pair.First != pair.Second);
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
        // SceneTest's constructor deletes the data folder, so the single entry is the score
        // submitted here.
        Assert.Equal(1, SaveGameManager.GetLeaderboard(id)!.EntryCount);
        Press(GUIScreen.Get<GUIScreen_GameOver>()!.nextButton);
        SeeResults();
        Stage.Step(1.5);
        PictureInEveryWindow("goals");
        Press(GUIScreen.Get<GUIScreen_Rank>()!.homeButton);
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
        // With the steps before, this makes 1 + 1.5 + 11.5 = 14 seconds since the game screen
        // returned; the release is pictured at about 16.2.
        Stage.Step(11.5);
        Picture("9 cough");
        Stage.Step(2.2);
        Picture("10 released");
    }
}
