/*
 * Runs whole games from the title and checks what a start, a run or a closed window leaves behind.
 * The constructor opens a game before each test case, and tests about saving start further ones on
 * the same data folder. Those compare coins, distances or the time of the file before and after;
 * the others watch the tip for failed saving and the effects at the start.
 */
namespace Vornhale.Content.Tests;

/// <summary>The whole game, as it starts and rests at its title.</summary>
public sealed class StartTests : GameTest
{
    public StartTests() => OpenGame();

    [Fact]
    public void Starts_without_a_run_change_nothing()
    {
        SaveGameManager.AddCoins(7);
        SaveGameManager.UpdateBestDistance(Mission.Instance!.MissionId, 321);
        // Null in the first round, whose time is then compared with itself; the three later rounds
        // have to match it.
        DateTime? written = null;
        foreach (var language in new[] { "en", "en", "de", "zh" })
        {
            Platform.LanguageCode = language;
            NextGame();
            OpenGame();
            // Chinese falls back to English here, just as it reads for English itself.
            Assert.Equal(language == "de" ? "de" : "en", Localisation.LanguageCode);
            Assert.Equal((7, 321), (SaveGameManager.Coins, SaveGameManager.GetBestDistance(Mission.Instance!.MissionId)));
            Assert.Single((List<object?>)SaveGameManager.CurrentSaveGame.ToHashtable()["devices"]!);
            // Grouped by type and name, each manager may be there once, so a restart must not
            // leave a second one.
            foreach (var managers in GameStartManagers().GroupBy(manager => (manager.GetType(), manager.Name))) Assert.Single(managers);

            // What the first start had to add is there by now; later ones leave the file alone.
            var time = File.GetLastWriteTimeUtc(Path.Combine(Platform.DataPath, "default.savegame"));
            Assert.Equal(written ?? time, time);
            written = time;
        }

        static IEnumerable<Component> GameStartManagers() => All<GameStart>().Single().Object.Children.SelectMany(manager => manager.Components);
    }

    [Theory]
    [InlineData(0), InlineData(3), InlineData(120)]
    public void A_run_counts_though_the_window_is_closed_right_after_it(int framesLater)
    {
        Mission.Instance!.Begin();
        WaitFor<GUIScreen_Game>(8);
        MoveAFinger();
        Seconds(3);
        Mission.Instance.AddCoins(5);

        // No present today.
        SaveGameManager.CurrentLogin = Time.Clock().Day;
        // Read before Finish, while the run still holds its distance and its coins.
        var (mission, distance, coins) = (Mission.Instance.MissionId, Mission.Instance.CurrentDistance, Mission.Instance.PendingCoinCount);
        Mission.Instance.Finish();
        Assert.Contains(OnlineManager.Instance!.PlayerName, GameManager.Instance!.defaultNames);
        Frames(framesLater);
        Platform.CloseRequested = true;
        Frames(1);
        Platform.CloseRequested = false;
        Runtime.Stop();
        // The same Platform means the same data folder, so the new game can only know the run from
        // what was saved.
        Runtime.Start(Platform, ScriptOrder.Options);
        OpenGame();
        // Keeps the comparison below from passing with nothing earned and nothing saved, as 0
        // equals 0.
        Assert.True(distance > 20 && coins >= 5);
        Assert.Equal((coins, distance), (SaveGameManager.Coins, SaveGameManager.GetBestDistance(mission)));
    }

    [Fact]
    public void Whoever_cannot_save_is_told_once()
    {
        var tip = GUIPiece.Get<GUIPiece_Tip>()!;
        var folder = Platform.DataPath;
        Assert.True(DataFolder.Write("wall", []));
        // Waits until the file is written, for the next line turns its path into the data folder.
        // As a folder cannot lie inside a file, saving then fails.
        _ = DataFolder.Names;
        Platform.DataPath = Path.Combine(folder, "wall");
        for (var time = 0; time < 2; time++)
        {
            // Whoever asks for the names waits for all that is being written.
            SaveGameManager.AddCoins(1);
            SaveGameManager.Save();
            _ = DataFolder.Names;
            Frames(3);
            // The first failure shows the tip; after it was hidden, the second must not bring it
            // back.
            Assert.Equal(time == 0, tip.IsShowing);
            tip.Hide();
        }
        Platform.DataPath = folder;
    }

    [Fact]
    public void Wind_and_drifting_snow_have_the_start_to_themselves_until_somebody_sets_out()
    {
        // The second round shows that wind and snow are back after an aborted run, and that they
        // stop again.
        for (var run = 0; run < 2; run++)
        {
            var start = Assert.Single(All<DisableOnGameStart>());
            Seconds(0.5f);
            Assert.True(start.Object.IsActive && start.particles.TrueForAll(p => p.Count > 10) && start.sounds.TrueForAll(s => s.AudioSource!.IsPlaying));
            Mission.Instance!.Begin();
            WaitFor<GUIScreen_Game>(8);
            Assert.False(start.Object.IsActive || start.sounds.Exists(s => s.AudioSource!.IsPlaying));
            Mission.Instance.Abort();
            Frames(30);
            WaitFor<GUIScreen_Title>(9);
        }
    }
}
