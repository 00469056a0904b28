using System.Reflection;
using Vornhale.Engine;
using Vornhale.Game;

namespace Vornhale.Benchmarks;

/// <summary>The whole game without a window, on a new save; both end with this.</summary>
sealed class WholeGame : IDisposable
{
    public WholeGame()
    {
        StaticFields.Keep();
        AssetStore.Register(Assembly.Load("Vornhale.Content"));
        Runtime.Start(Platform, ScriptOrder.Options);
    }

    public HeadlessPlatform Platform { get; } = new();

    /// <summary>Once the title has been open for so many seconds.</summary>
    public static WholeGame AtTitle(float seconds)
    {
        var game = new WholeGame();
        GUIScreen_Tutorials.SkipIntro();
        game.Open();
        while (GUIScreen.Get<GUIScreen_Title>() is not { IsOpen: true } title || title.TimeSinceOpen <= seconds) Figure.Longest(1);
        return game;
    }

    public void Open() => AssetStore.Load<SceneObject>("Scenes/Start")!.Copy();

    public void Dispose()
    {
        Runtime.Stop();
        Directory.Delete(Platform.DataPath, recursive: true);
    }
}
