/*
 * Follows one match from the challenge's intro through play, pause and result to the podium,
 * waiting for each page before it acts on it.
 */
using Vornhale.Desktop;

namespace Vornhale.Playthrough;

/// <summary>What a match shows, in a window in which the others are made up.</summary>
public sealed class MatchScenes : SceneTest
{
    [Scene]
    public void From_the_first_dare_to_the_cocoa()
    {
        Showcase.Place("Scenes/Match/FrostPeaks");
        WaitFor<GUIScreen_GameNetChallengeIntro>(25);
        Stage.Step(0.9);
        PictureInEveryWindow("dare");
        WaitFor<GUIScreen_Game>(4);
        Stage.Step(0.5);
        // The pause is set on the server's blackboard, not by a key; OnBack has to leave it before
        // the result is waited for.
        NetServer.Instance!.ServerBlackboard.SetIsPaused(true, 11, NetPauseReason.UserInput);
        WaitFor<GUIScreen_GamePause>(3);
        Stage.Step(0.6);
        PictureInEveryWindow("pause");
        GUIScreenManager.Instance!.OnBack();
        WaitFor<GUIScreen_GameNetChallengeResult>(30);
        Stage.Step(1.7);
        PictureInEveryWindow("paid");
        // Points for the same 11 as above bring on the podium.
        NetServer.Instance.ServerBlackboard.AddPoints(11, 6);
        WaitFor<GUIScreen_GameNetPodium>(12);
        Stage.Step(3);
        PictureInEveryWindow("podium");
    }
}
