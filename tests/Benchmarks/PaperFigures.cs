
namespace Vornhale.Benchmarks;

/// <summary>The longest frame while the paper and a letter open and close, and what the paper costs at rest.</summary>
static class PaperFigures
{
    public static void Run()
    {
        using var game = WholeGame.AtTitle(5);
        for (var round = 1; round <= 2; round++)
            foreach (var page in new GUIScreen[] { GUIScreen.Get<GUIScreen_HubNews>()!, GUIScreen.Get<GUIScreen_HubSupport>()! })
            {
                var name = $"paper.{round}.{(page is GUIScreen_HubNews ? "news" : "letter")}";
                GUIScreen_HubScreenTransition.TransitionTo(page, "news");
                Figure.Print(name + ".open.longest", Figure.Longest(180), "ms");
                Figure.PrintRest(name);
                GUIScreenManager.Instance!.OnBack();
                Figure.Print(name + ".close.longest", Figure.Longest(120), "ms");
            }
    }
}
