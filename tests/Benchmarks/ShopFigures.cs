/*
 * Opens the shop twice, presses through its tabs and selects each costume, printing the longest
 * frame of each step; the second round shows what remains once everything has been shown before.
 */
using Vornhale.Game;

namespace Vornhale.Benchmarks;

/// <summary>The longest frame while the shop opens, from tab to tab and from thing to thing, and what it costs at rest.</summary>
static class ShopFigures
{
    public static void Run()
    {
        using var game = WholeGame.AtTitle(2);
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
            // Back to the first tab before things are selected. The result of these 120 frames is
            // dropped, so that the change of tab does not count as the cost of an item.
            Figure.Press(shop.tabList!.GetElementAt<GUIElement_ShopTab>(0)!.button!);
            Figure.Longest(120);
            var longest = 0.0;
            foreach (var item in ItemManager.Instance!.GetItemSet("costume")!.itemsList)
            {
                shop.SelectItem(item);
                longest = Math.Max(longest, Figure.Longest(90));
            }
            Figure.Print($"shop.{round}.item.longest", longest, "ms");
            // Measured with the last costume still selected and the shop open.
            Figure.PrintRest($"shop.{round}");
            shop.Close();
            Figure.Print($"shop.{round}.close.longest", Figure.Longest(120), "ms");
        }
    }
}
