/*
 * Sets the clock to a day in or after the Easter season, opens the game, and looks for eggs first
 * on the map and then on a ride.
 */
namespace Vornhale.Content.Tests;

/// <summary>Eggs on the slope and on the map, in their days.</summary>
public sealed class EasterTests : GameTest
{
    static GUIScreen_HubMainMissions Map => GUIScreen.Get<GUIScreen_HubMainMissions>()!;

    /// <summary>
    /// Null when no egg hangs there. More than one makes SingleOrDefault throw.
    /// </summary>
    static GUIButton_MapEasterEgg? OpenMap()
    {
        Assert.True(GUIScreen_HubScreenTransition.TransitionTo(Map, "map"));
        WaitFor<GUIScreen_HubMainMissions>(3);
        Seconds(1);
        return All<GUIButton_MapEasterEgg>(includeInactive: false).SingleOrDefault();
    }

    [Theory]
    [InlineData(3, 26, true)]
    [InlineData(3, 30, false)]
    public void Eggs_come_until_Easter_Monday(int month, int day, bool hasEggs)
    {
        // Set before the game opens, so that its start already sees the date. Easter Sunday 2027
        // is 28 March: the 26th lies before it, the 30th is the day after Monday.
        Time.Clock = () => new DateTime(2027, month, day, 12, 0, 0);
        OpenGame();
        SaveGameManager.SetProperty(GUIScreen_HubMainMissions.ShownIntroKey, 1);
        var found = 0;
        Collectable_EasterEgg.EasterEggCollected += () => found++;
        var coins = SaveGameManager.Coins;
        var egg = OpenMap();
        Assert.Equal(hasEggs, egg is not null);
        if (egg is not null)
        {
            Press(egg);
            Assert.Equal((coins + 25, 1), (SaveGameManager.Coins, found));
            Assert.Contains(All<FXEmissionController>(includeInactive: false), glitter => glitter.Object.Position == egg.Object.Position);
            GUIScreenManager.Instance!.OnBack();
            WaitFor<GUIScreen_Title>(5);
            // An egg once taken must not hang there again.
            Assert.Null(OpenMap());
        }
        GUIScreenManager.Instance!.OnBack();
        WaitFor<GUIScreen_Title>(5);

        Mission.Instance!.Begin();
        WaitFor<GUIScreen_Game>(15);
        Threat.Instance!.Object.SetActive(false);
        var hasMetSome = false;
        // At most 3600 frames, a minute of riding, used up in full when no egg may come.
        for (var i = 0; i < 60 * 60 && !hasMetSome; i++)
        {
            if (Player.Instance is { } rider) rider.InvulnerabilityTimer = 1;
            Frames(1);
            hasMetSome = All<Collectable_EasterEgg>(includeInactive: false).Count > 0;
        }
        Assert.Equal(hasEggs, hasMetSome);
    }
}
