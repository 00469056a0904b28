using System.Reflection;
using Vornhale.Engine;
using Vornhale.Game;
using Vornhale.Support;

namespace Vornhale.Benchmarks;

/// <summary>The longest frame while the shop opens, from tab to tab and from thing to thing, and what it costs at rest.</summary>
static class ShopFigures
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
        while (GUIScreen.Get<GUIScreen_Title>() is not { IsOpen: true, TimeSinceOpen: > 2 }) Figure.Longest(1);

        var shop = GUIScreen.Get<GUIScreen_HubShop>()!;
        for (var round = 1; round <= 2; round++)
        {
            shop.Open();
            Figure.Print($"shop.{round}.open.longest", Figure.Longest(150), "ms");
            for (var tab = 0; tab < shop.tabs.Length; tab++)
            {
                Figure.Press(shop.tabList!.GetElementAt<GUIElement_ShopTab>(tab)!.button!);
                Figure.Print($"shop.{round}.tab{tab}.longest", Figure.Longest(120), "ms");
            }
            Figure.Press(shop.tabList!.GetElementAt<GUIElement_ShopTab>(0)!.button!);
            Figure.Longest(120);
            var longest = 0.0;
            foreach (var item in ItemManager.Instance!.GetItemSet("costume")!.itemsList)
            {
                shop.SelectItem(item);
                longest = Math.Max(longest, Figure.Longest(90));
            }
            Figure.Print($"shop.{round}.item.longest", longest, "ms");
            for (var i = 0; i < 200; i++) Runtime.Frame(FrameLength);
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 200; i++) Runtime.Frame(FrameLength);
            Figure.Print($"shop.{round}.rest.allocated", (GC.GetAllocatedBytesForCurrentThread() - before) / 200.0, "bytes");
            shop.Close();
            Figure.Print($"shop.{round}.close.longest", Figure.Longest(120), "ms");
        }
        Runtime.Stop();
        Directory.Delete(platform.DataPath, recursive: true);
    }
}
