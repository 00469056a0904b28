/*
 * Opens dialogs and parcels in the running game and prints the longest frame of each step.
 * Everything is done in two rounds with the round in the figure's name, so that what only the
 * first opening costs can be told from what a repeat costs.
 */
using Vornhale.Engine;
using Vornhale.Game;

namespace Vornhale.Benchmarks;

/// <summary>The longest frame while something is opened: a calendar, a list, a look inside, and parcels of several kinds.</summary>
static class GiftFigures
{
    public static void Run()
    {
        using var game = WholeGame.AtTitle(2);
        var items = ItemManager.Instance!;
        SaveGameManager.CanAppendingReward = true;
        var gifts = GUIPiece.Get<GUIPiece_Gift>()!;
        var o = new SceneObject("gifts");
        var coins = o.Add<Reward_Coins>();
        var scarf = o.Add<Reward_Item>();
        scarf.Item = items.GetItem("Item_Scarf_Gran");
        (string Name, Reward Reward)[] parcels = [("coins", coins), ("scarf", scarf), ("ride", MissionManager.Instance!.mainMissions[0].startingMounts[^1])];
        for (var round = 1; round <= 2; round++)
        {
            Open("calendar", GUIPiece.Get<GUIPiece_NoviceAward>()!, static page => page.Show());
            Open("list", GUIPiece.Get<GUIPiece_GiftList>()!, static page => page.Show());
            Open("inside", GUIPiece.Get<GUIPiece_GiftPack>()!, page => page.Init(items.GetItem("Item_Gift_Newbie")));
            foreach (var (name, reward) in parcels)
            {
                gifts.ShowGift(reward, "", "");
                Print(name + ".arrives", 90);
                Figure.Press(gifts.NextButton!);
                Print(name + ".bursts", 90);
                Figure.Press(gifts.NextButton!);
                // The result is dropped on purpose: these frames let the parcel finish, so that
                // its end is not counted with the next one's arrival.
                Figure.Longest(120);
            }

            // Hiding the page gets sixty frames of its own, unprinted, for the same reason.
            void Open<T>(string name, T page, Action<T> show) where T : GUIDialog
            {
                show(page);
                Print(name + ".opens", 90);
                page.Hide();
                Figure.Longest(60);
            }

            void Print(string what, int frames) => Figure.Print($"gifts.{round}.{what}.longest", Figure.Longest(frames), "ms");
        }
    }
}
