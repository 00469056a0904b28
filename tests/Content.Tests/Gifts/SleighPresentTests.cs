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
        mission.PendingCoinCount = 7;
        var seen = new HashSet<string>();
        for (var i = 0; i < 60; i++)
        {
            var (coins, chance) = (SaveGameManager.Coins, Rng.State);
            present.ShowAddedGift(Player.Instance!.Object.Position + new Vector3(3, 0, 0));
            Assert.Equal(chance, Rng.State);
            seen.Add(present.addedCoinCountText!.text);
            if (SaveGameManager.Coins == coins) continue;
            Assert.Equal((coins + 100, $"{SaveGameManager.Coins + mission.PendingCoinCount:N0}"),
                (SaveGameManager.Coins, GUIPiece.Get<GUIPiece_GameCoinCount>()!.coinCountText!.text));
        }
        Assert.Equal(4, seen.Count);
        Seconds(present.addedCoinsShowDuration + 0.2f);
        Assert.False(present.addedCoinsContainer!.ActiveSelf);
    }
}
