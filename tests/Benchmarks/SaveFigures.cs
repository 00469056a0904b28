using Vornhale.Engine;
using Vornhale.Game;

namespace Vornhale.Benchmarks;

static class SaveFigures
{
    /// <summary>The profile of somebody who has played for years: what a save takes of a frame and until it is on the disk, and what loading takes of the
    /// start.</summary>
    public static void Run()
    {
        var platform = new HeadlessPlatform();
        Runtime.Start(platform, ScriptOrder.Options);
        new SceneObject("save game").Add<SaveGameManager>();
        for (var i = 0; i < 20_000; i++) SaveGameManager.AddCoins(1, "t" + i);
        Print("save.frame.median", Save, Wait);
        Print("save.write.median", () =>
        {
            Save();
            Wait();
        });
        var file = SaveGameManager.CurrentSaveGame.CompressedBytes!;
        Print("save.read.median", () => new SaveGame().Load(file));
        Runtime.Stop();
        Directory.Delete(platform.DataPath, recursive: true);
    }

    static void Save()
    {
        SaveGameManager.AddExternalModification();
        SaveGameManager.Save();
    }

    static void Wait() => _ = SaveGameManager.CurrentSaveGame.CompressedBytes;

    static void Print(string name, Action action, Action? between = null)
    {
        var times = new double[21];
        for (var i = 0; i < times.Length; i++)
        {
            times[i] = Figure.Measure(0, 1, action)[0];
            between?.Invoke();
        }
        Array.Sort(times);
        Figure.Print(name, times[10], "ms");
    }
}
