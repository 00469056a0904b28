using Vornhale.Engine;
using Vornhale.Game;

namespace Vornhale.Benchmarks;

static class SaveFigures
{
    /// <summary>The profile of somebody who has played for years. Saving holds up a frame, loading the start.</summary>
    public static void Run()
    {
        var platform = new HeadlessPlatform();
        Runtime.Start(platform, ScriptOrder.Options);
        new SceneObject("save game").Add<SaveGameManager>();
        for (var i = 0; i < 20_000; i++) SaveGameManager.AddCoins(1, "t" + i);
        Print("save.write.median", () =>
        {
            SaveGameManager.AddExternalModification();
            SaveGameManager.Save();
        });
        var file = SaveGameManager.CurrentSaveGame.CompressedBytes!;
        Print("save.read.median", () => new SaveGame().Load(file));
        Runtime.Stop();
        Directory.Delete(platform.DataPath, recursive: true);
    }

    static void Print(string name, Action action) => Figure.Print(name, Figure.Measure(3, 21, action)[10], "ms");
}
