using System.Reflection;
using Vornhale.Engine;
using Vornhale.Game;
using Vornhale.Support;

namespace Vornhale.Benchmarks;

/// <summary>The longest frame while the paper and a letter open and close, and what the paper costs at rest.</summary>
static class PaperFigures
{
    const double FrameLength = 1 / 60.0;

    public static void Run()
    {
        StaticFields.Keep();
        AssetStore.Register(Assembly.Load("Vornhale.Content"));
        var platform = new HeadlessPlatform { DataPath = Path.Combine(Path.GetTempPath(), "vornhale-" + Environment.ProcessId) };
        Runtime.Start(platform, ScriptOrder.Options);
        GUIScreen_Tutorials.SkipIntro();
        AssetStore.Load<SceneObject>("Scenes/Start")!.Copy();
        while (GUIScreen.Get<GUIScreen_Title>() is not { IsOpen: true, TimeSinceOpen: > 5 }) Figure.Longest(1);

        for (var round = 1; round <= 2; round++)
            foreach (var page in new GUIScreen[] { GUIScreen.Get<GUIScreen_HubNews>()!, GUIScreen.Get<GUIScreen_HubSupport>()! })
            {
                var name = $"paper.{round}.{(page is GUIScreen_HubNews ? "news" : "letter")}";
                GUIScreen_HubScreenTransition.TransitionTo(page, "news");
                Figure.Print(name + ".open.longest", Figure.Longest(180), "ms");
                var before = GC.GetAllocatedBytesForCurrentThread();
                for (var i = 0; i < 200; i++) Runtime.Frame(FrameLength);
                Figure.Print(name + ".rest.allocated", (GC.GetAllocatedBytesForCurrentThread() - before) / 200.0, "bytes");
                GUIScreenManager.Instance!.OnBack();
                Figure.Print(name + ".close.longest", Figure.Longest(120), "ms");
            }
        Runtime.Stop();
        Directory.Delete(platform.DataPath, recursive: true);
    }

    /// <summary>At the pace of a screen: what is built beside the game takes its time, too.</summary>
}
