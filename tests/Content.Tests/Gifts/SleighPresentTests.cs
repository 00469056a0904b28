/*
 * Drives the present tag, the coin counter and the goat of a running game to check what they do
 * when the sleigh driver hands something over. Each test opens the game and starts a run first,
 * because the pieces, the rider and the mission are taken from live instances. Gifts are asked for
 * directly through ShowAddedGift, and the outcome is read back from the saved coins and tokens,
 * the texts and the place of the tag.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>What the sleigh driver hands over.</summary>
public sealed class SleighPresentTests : GameTest
{
    [Fact]
    public void Each_present_occurs_the_counter_keeps_the_coins_of_the_run_and_the_course_stays_the_same()
    {
        OpenGame();
        Go();
        var present = GUIPiece.Get<GUIPiece_SantaGift>()!;
        var mission = Mission.Instance!;
        // Seven coins not yet banked make the counter differ from the saved coins: with 100 saved
        // it has to read 107.
        mission.PendingCoinCount = 7;
        var seen = new HashSet<string>();
        for (var i = 0; i < 60; i++)
        {
            var (coins, chance) = (SaveGameManager.Coins, Rng.State);
            present.ShowAddedGift(Player.Instance!.Object.Position + new Vector3(3, 0, 0));
            // A gift must not use up random numbers of the course, so the state is compared around
            // the call.
            Assert.Equal(chance, Rng.State);
            seen.Add(present.addedCoinCountText!.text);
            if (SaveGameManager.Coins == coins) continue;
            Assert.Equal((coins + 100, $"{SaveGameManager.Coins + mission.PendingCoinCount:N0}"),
                (SaveGameManager.Coins, GUIPiece.Get<GUIPiece_GameCoinCount>()!.coinCountText!.text));
        }
        Assert.Equal((4, true, true), (seen.Count, SaveGameManager.Coins > 0, SaveGameManager.Tokens > 0));
        Seconds(present.addedCoinsShowDuration + 0.2f);
        Assert.False(present.addedCoinsContainer!.ActiveSelf);
    }

    [Fact]
    public void The_tag_starts_ahead_of_the_rider_and_on_screen_whichever_way_he_rides()
    {
        OpenGame();
        Go();
        var present = GUIPiece.Get<GUIPiece_SantaGift>()!;
        var tag = present.addedCoinsContainer!;
        foreach (var isMirrored in (ReadOnlySpan<bool>)[false, true])
        {
            MainCamera.Instance!.SnapFlipHorizontal(isMirrored);
            Frames(2);
            var rider = Player.Instance!.Object.Position;
            present.ShowAddedGift(rider);
            Assert.Equal(isMirrored, tag.LocalPosition.X < GUIUtils.WorldToLocalPosition(rider, present.addedCoinsPivot!).X);
            present.ShowAddedGift(rider + new Vector3(0, 100, 0));
            // A gift 100 units above him has to leave the tag 150 short of the canvas edge.
            Assert.Equal(Canvas.Height / 2 - 150, tag.Position.Y - Canvas.Centre.Y, 1f);
        }
    }

    [Fact]
    public void On_the_page_of_the_result_the_goat_says_nothing_about_its_driver()
    {
        OpenGame();
        Go();
        Mission.Instance!.Finish();
        WaitFor<GUIScreen_GameOver>(9);
        var goat = GUIPiece.Get<GUIPiece_Commentator>()!;
        // Whatever the goat is still saying has to end first, or the checks below would blame the
        // driver for it.
        for (var i = 0; i < 600 && goat.IsShowing; i++) Frames(1);
        var driver = Pool.Spawn(AssetStore.Load<SceneObject>("Creatures/sleigh_driver"))!;

        // He often keeps silent anyway.
        for (var i = 0; i < 40; i++)
        {
            Actor_Follower.m_SantaYetiAppear = false;
            driver.SetActive(false);
            driver.SetActive(true);
            Assert.False(goat.IsShowing);
        }
    }
}
