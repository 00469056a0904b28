/*
 * Checks how a suit changes the mountain: when the dress goes on and comes off, and which rules it
 * brings. Two tests play through the shop and the results screen and look at the current Location;
 * the other two only read the templates of the places and the rules in their
 * FrostPeaksEnvironmentModifier. Dressed tells from the names of the rules whether the New Year
 * dress is on.
 */
namespace Vornhale.Content.Tests;

/// <summary>What a mountain puts on together with the player.</summary>
public sealed class DressTests : GameTest
{
    /// <summary>
    /// Read anew at each use, so it follows Location.Instance when another place takes over.
    /// </summary>
    static string[] Dressed => [.. Location.Instance!.spawnSettings.spawnParams.Select(rule => rule.Name)
        .Where(name => name.EndsWith("newyear", StringComparison.Ordinal))];

    /// <summary>Whoever leaves the shop at once is not told of his suit, and finds the mountain dressed all the same.</summary>
    [Fact]
    public void A_suit_dresses_the_mountain_as_soon_as_it_is_worn()
    {
        OpenGame();
        var shop = GUIScreen.Get<GUIScreen_HubShop>()!;
        // The order matters: the second suit has to take off again what the first one brought,
        // both the rules and the sound of the wind.
        foreach (var suit in new[] { SuitManager.SuitType.NewYear, SuitManager.SuitType.FreshSuit })
        {
            Assert.True(GUIScreen_HubScreenTransition.TransitionTo(shop, "shop"));
            WaitFor<GUIScreen_HubShop>(4);
            foreach (var item in SuitManager.Instance!.Suits.Single(one => one.SuitType == suit).RequiredItems) ItemManager.Instance!.EquipItem(item);
            GUIScreenManager.Instance!.OnBack();
            WaitFor<GUIScreen_Title>(5);
            Assert.Equal(suit == SuitManager.SuitType.NewYear, Dressed.Length > 0);
            Assert.Equal(suit == SuitManager.SuitType.NewYear ? "wind_newyear" : "wind", AssetStore.Load<Sound>("Sounds/wind")!.clip!.Name);
        }
    }

    [Fact]
    public void Results_keep_their_mountain_whatever_is_put_on_in_between_and_the_next_one_goes_with_it()
    {
        OpenGame();
        WantNoOtherPlace();
        Go();
        // Kept to compare by reference: the visit to the shop must leave this very object in
        // place, and only the restart may bring a dressed one.
        var ridden = Location.Instance;
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameOver>(9);
        GUIScreenManager.PushScreen<GUIScreen_Rank>();
        SeeResults();
        var results = GUIScreen.Get<GUIScreen_Rank>()!;
        Press(results.shopButton);
        WaitFor<GUIScreen_HubShop>(4);
        foreach (var item in SuitManager.Instance!.Suits.Single(one => one.SuitType == SuitManager.SuitType.NewYear).RequiredItems)
            ItemManager.Instance!.EquipItem(item);
        GUIScreenManager.Instance!.OnBack();
        WaitFor<GUIScreen_Rank>(5);
        Assert.Same(ridden, Location.Instance);
        Seconds(1);
        Press(results.restartButton);
        WaitFor<GUIScreen_Game>(9);
        Assert.NotEmpty(Dressed);
    }

    [Fact]
    public void Nothing_that_a_suit_brings_stands_where_things_are_laid_by_hand()
    {
        foreach (var place in AssetStore.LoadAll<Location>("Common/Locations/location_"))
        {
            if (place.Object.Get<FrostPeaksEnvironmentModifier>() is not { } dress) continue;
            // A curve that is on the black list of all rules of a place is taken for a stretch
            // laid by hand. With the lists {a, b}, {a} and {a, c} only a remains.
            var laid = place.spawnSettings.spawnParams.Select(rule => rule.blackListCurves.AsEnumerable()).Aggregate(Enumerable.Intersect).ToHashSet();
            Assert.NotEmpty(laid);
            // Assert.Subset takes the larger set first: each rule of the dress has to avoid all
            // the laid curves, and may avoid more.
            Assert.All([.. dress.trees, .. dress.rocks_01.m_rocks, .. dress.rocks_02.m_rocks], rule => Assert.Subset(rule.blackListCurves.ToHashSet(), laid));
        }
    }

    /// <summary>All who ride a match together have one course, whatever each of them wears.</summary>
    [Fact]
    public void A_suit_changes_what_stands_there_but_not_where()
    {
        // Places without a modifier yield null here, and OfType drops them.
        var dresses = AssetStore.LoadAll<Location>("Common/Locations/location_").Select(place => place.Object.Get<FrostPeaksEnvironmentModifier>())
            .OfType<FrostPeaksEnvironmentModifier>();
        // Rules of one group can stand in for each other, so they must share one rhythm. Fewer
        // than two, and not exactly one, lets an empty group pass.
        Assert.All(dresses.SelectMany(dress => new[] { dress.trees, dress.rocks_01.m_rocks, dress.rocks_02.m_rocks }), kinds =>
            Assert.True(kinds.Select(Rhythm).Distinct().Count() < 2, kinds.FirstOrDefault()?.Name));

        // The values that decide where a thing may stand. They are returned as a tuple, which
        // Distinct compares by content, so two rules with equal numbers count as one rhythm.
        static object Rhythm(SpawnParams rule) =>
            (rule.minSeparation, rule.maxSeparation, rule.requiredDistance, rule.leftClearance, rule.rightClearance, rule.minSlope, rule.maxSlope,
            rule.groupChance);
    }
}
