/*
 * Answers the four questions of the first start in their fixed order and rides on to the first
 * lesson. Each question is awaited by the screen's state, pictured, and then answered with its
 * button.
 */
using Vornhale.Desktop;
using State = Vornhale.Gui.GUIScreen_Tutorials.State;

namespace Vornhale.Playthrough;

/// <summary>The very first start, up to the first flip.</summary>
public sealed class MorningScenes : SceneTest
{
    [Scene]
    public void Four_questions_and_a_flip()
    {
        Showcase.Place("Scenes/Start");
        Stage.Step(0.5);
        var screen = GUIScreen.Get<GUIScreen_Tutorials>()!;
        foreach (var (question, answer) in new[] { (State.ChoosingCostume, screen.femaleButton), (State.PlayName, screen.SureEditName),
            (State.ChoosingEquipment, screen.snowboardButton), (State.ChoosingDifficulty, screen.hardButton) })
        {
            // Asks every 0.1 seconds for at most 4 seconds; the check below reports a question
            // that did not come.
            for (var i = 0; i < 40 && screen.CurrentState != question; i++) Stage.Step(0.1);
            Assert.Equal(question, screen.CurrentState);
            Stage.Step(1);
            PictureInEveryWindow(question.ToString());
            // Left unanswered this long, the screen must hesitate; the name question is exempt.
            if (question != State.PlayName)
            {
                Stage.Step(5.8);
                Assert.True(screen.IsHesitating);
                PictureInEveryWindow("waiting for " + question);
            }
            Press(answer);
            Stage.Step(0.1);
            Assert.True(screen.femaleModel!.Object.IsActive);
        }
        WaitFor<GUIScreen_Game>(8);
        for (var i = 0; i < 100 && !OrvikTutorialManager.isShow(); i++) Stage.Step(0.1);
        Stage.Step(1);
        PictureInEveryWindow("flip");
        // The lesson stops the game's time while it shows.
        Assert.Equal(0, Time.Scale);
    }
}
