/*
 * Shows each screen over a ride in progress and pictures it, mostly in several window sizes. SetUp
 * builds the place, copies the pieces and screens under the screen manager's object and only then
 * starts the ride; every scene calls it first. The result and title scenes also click through
 * their screens and check what the clicks led to.
 */
using Vornhale.Content.Tests;

namespace Vornhale.Playthrough;

/// <summary>The screens of a run, over a run.</summary>
public sealed class ScreenScenes : SceneTest
{
    static readonly string[] s_screens = ["GamePause", "GameDead", "GameOver", "Title"];
    static readonly string[] s_pieces = ["GameScore", "GameCoinCount", "GameDistance", "GameBooster", "GamePauseToggle", "Tip", "CommonGoButton"];

    /// <summary>
    /// The copies get half a second of frames before the ride starts, so they are already standing
    /// when it begins.
    /// </summary>
    static void SetUp()
    {
        PlaceRun.SetUp();
        new SceneObject("Time").Add<TimeScaleManager>();
        var parent = GUIScreenManager.Instance!.Object;
        foreach (var name in s_pieces) AssetStore.Load<SceneObject>("Pieces/" + name)!.Copy(parent).SetActive(true);
        foreach (var name in s_screens) AssetStore.Load<SceneObject>("Screens/" + name)!.Copy(parent).SetActive(true);
        Stage.Step(0.5);
        PlaceRun.Start();
    }

    [Scene]
    public void The_display_of_a_run()
    {
        SetUp();
        Stage.Step(2);
        var score = GUIPiece.Get<GUIPiece_GameScore>()!;
        score.Show();
        GUIPiece.Get<GUIPiece_GameDistance>()!.Show();
        GUIPiece.Get<GUIPiece_GamePauseToggle>()!.Show();
        var coins = GUIPiece.Get<GUIPiece_GameCoinCount>()!;
        coins.Show();
        coins.SetCoinCount(87);
        score.SetScore(48267, false);
        StuntManager.Instance!.SetTemporaryMaxCombo(6);
        StuntManager.Instance.Combo = 3;
        var added = 0;
        // The callback adds up what is paid out: this stunt is worth 200 * 3 = 600, the next 100 *
        // 4 = 400.
        score.AddStuntPoints(200, 3, "STUNT_BACKFLIP_1", true, (points, combo) => added += points * combo);
        score.AddStuntPoints(100, 4, "STUNT_TRICK_STAR", false, (points, combo) => added += points * combo);
        Stage.Step(0.6);
        PictureInEveryWindow("display");
        Assert.Equal("48,267", score.pointsLabel!.text);
        Stage.Step(0.9);
        // Only the first stunt has paid by now. BreakCombo pays the waiting 400 within the call,
        // with no frame between, which makes 1000.
        Assert.Equal(600, added);
        score.BreakCombo();
        Assert.Equal(1000, added);
        Stage.Step(0.1);
        Picture("broken");
    }

    [Scene]
    public void Paused()
    {
        SetUp();
        Stage.Step(1);
        GUIScreenManager.PushScreen<GUIScreen_GamePause>();
        Stage.Step(1);
        PictureInEveryWindow("pause");
    }

    [Scene]
    public void Caught()
    {
        SetUp();
        Stage.Step(1);
        GUIScreenManager.PushScreen<GUIScreen_GameDead>();
        Stage.Step(2.5);
        PictureInEveryWindow("caught");
    }

    [Scene]
    public void The_result()
    {
        SetUp();
        Stage.Step(1);
        SaveGameManager.CreateMission("test", LeaderboardUnits.Point, LeaderboardSorting.Descending);
        new SceneObject("Scores").Add<LeaderboardManager>().AddLeaderboardGroup("test", Mission.Instance!);
        GUIScreenManager.SetScreen<GUIScreen_GameOver>();
        var screen = GUIScreen.Get<GUIScreen_GameOver>()!;
        Stage.Step(0.5);
        screen.missionNameLabel!.text = "Frost Peaks";
        Show(48260);
        PictureInEveryWindow("score");
        Submit();
        Picture("alone");
        foreach (var (name, score) in new[] { ("Rolf", 40115), ("Ada", 61900), ("Kim", 12000) })
            SaveGameManager.AddLeaderboardEntry("test", Entry(name, score));
        // The same score comes a second time, now among others. In descending order the list is
        // 61900, 48260, 48260, 40115, 12000.
        Show(48260);
        Submit();
        PictureInEveryWindow("list");
        // Three entries were added by code and two by Submit. The player's equal scores both stay.
        Assert.Equal(5, SaveGameManager.GetLeaderboard("test")!.EntryCount);

        // Ten were better.
        for (var i = 0; i < 10; i++) SaveGameManager.AddLeaderboardEntry("test", Entry("Alexandra the Greatest " + i, 70000 + i * 123456));
        // The ten scores run from 70000 to 1181104, and all earlier ones are above 1480 as well,
        // so this result comes last.
        Show(1480);
        Submit();
        Picture("missed");

        static SaveGameLeaderboardEntry Entry(string name, int score) =>
            SaveGameManager.GenerateLeaderboardEntry(name == "Ada" ? "avatar_goat" : "avatar_skier", name, score, Difficulty.Hard, "");

        // The list of the last round is hidden at once, so that the screen starts again from the
        // score.
        void Show(int score)
        {
            screen.leaderboardTransition!.SnapHide();
            screen.Setup(score, 1200, 87, "test", Entry(SaveGameManager.LocalPlayerName, score), 0);
            Stage.Step(1.5);
        }

        // Clicks twice in a row. The count of 5 above holds only if the second click adds no entry
        // of its own.
        void Submit()
        {
            Click(screen.submitButton!);
            Click(screen.submitButton!);
            Stage.Step(1);
        }
    }

    [Scene]
    public void The_title()
    {
        SetUp();
        // The rider and the threat of the ride are removed before the title's own world is placed.
        PlayerManager.RemovePlayer(PlayerManager.PlayerType.Human_Local);
        Threat.Instance!.Object.Destroy();
        AssetStore.Load<SceneObject>("World/Title")!.Copy().SetActive(true);
        Title.Show(false);
        GUIScreenManager.SetScreen<GUIScreen_Title>();
        Stage.Step(1.5);
        PictureInEveryWindow("title");
        Stage.Step(0.9);
        Picture("reveal");
        var title = GUIScreen.Get<GUIScreen_Title>()!;
        Click(title.settingsButton!);
        Stage.Step(0.6);
        PictureInEveryWindow("settings");
        Click(title.languages.button!);
        Stage.Step(0.6);
        PictureInEveryWindow("languages");
        // One step back from the languages must be accepted, as the next click goes to another
        // button of the settings.
        Assert.True(title.OnBack());
        Stage.Step(0.5);
        Click(title.generalSettings.button!);
        Stage.Step(0.6);
        PictureInEveryWindow("sound");
        // Both steps back are taken with no frame between, so the picture shows where they lead
        // together.
        title.OnBack();
        title.OnBack();
        Stage.Step(0.6);
        PictureInEveryWindow("quit");
    }
}
