/*
 * Progress is written straight into the save or onto the goals, and the game's managers are then
 * asked what is still open, without a run being played. Goals are Challenge objects that hang on
 * shop items and on missions alike, and Mission.GenerateChallengeList picks those offered for the
 * current ride. The star item settles a single goal, namely the one its Challenge property points
 * to at that moment.
 */
namespace Vornhale.Content.Tests;

/// <summary>Which goals a ride offers, which are done, and what is still worth an explanation.</summary>
public sealed class OfferedGoalTests : GameTest
{
    [Fact]
    public void Every_goal_whose_star_was_bought_is_done_for_good()
    {
        OpenGame();
        var star = (Item_ChallengeStar)ItemManager.Instance!.GetItem("Item_ChallengeStar_1")!;
        // One star object serves for all goals by being pointed at each in turn, and its price is
        // paid in anew each time. The name stands on both sides only so that a failure tells which
        // goal it was.
        foreach (var goal in Goals())
        {
            SaveGameManager.AddTokens(star.Price);
            star.Challenge = goal;
            Assert.Equal((goal.Name, true, false), (goal.Name, star.Buy(), star.IsAvailable));
        }
        // Bought goals are complete but not yet finalised, so each must still be on the manager's
        // list, waiting for its star to be counted.
        Assert.Empty(Goals().Except(ChallengeManager.Instance!.GetAllUnfinalisedObjectives()));

        // So many stars are counted before the title opens.
        NextGame();
        AssetStore.Load<SceneObject>("Scenes/Start")!.Copy();
        WaitFor<GUIScreen_Rank>(6);
        // Goals are fetched again here, so this asks the managers of the second game and shows
        // that completion outlived the first.
        Assert.Equal([], Goals().Where(goal => !goal.IsComplete).Select(goal => goal.Name));

        static IEnumerable<Challenge> Goals() => ItemManager.Instance!.itemSets.SelectMany(set => set.itemsList).Concat(MissionManager.Instance!.mainMissions)
            .SelectMany(item => item.challenges);
    }

    /// <summary>All stars of this mountain but one were earned when less was enough for them.</summary>
    [Fact]
    public void Who_has_a_star_is_not_asked_again_though_it_takes_more_by_now()
    {
        OpenGame();
        foreach (var place in MissionManager.Instance!.mainMissions) SaveGameManager.AddRewardItem(place.Name, 1);
        var ride = Mission.Instance!;
        // Finalising everything and then reopening the mirror goal leaves exactly one star to
        // earn, and that one only in the other direction.
        foreach (var goal in ride.challenges) goal.IsFinalised = true;
        var open = ride.challenges.Find(static goal => goal.mirrorMode)!;
        open.IsFinalised = false;
        // Nothing is left for the forward ride, and WaitOtherWay says that the reverse one still
        // has something.
        Assert.Empty(ride.GenerateChallengeList());
        Assert.True(GUIElement_HubChallenge.WaitOtherWay(ride));

        var star = (Item_ChallengeStar)ItemManager.Instance!.GetItem("Item_ChallengeStar_1")!;
        // The filter points the star at each goal before asking, so the result lists the goals for
        // which it could still be bought.
        Assert.Equal([open], ride.challenges.Where(goal =>
        {
            star.Challenge = goal;
            return star.IsAvailable;
        }));

        SaveGameManager.SetProperty(GUIScreen_HubMainMissions.ShownIntroKey, 1);
        var map = GUIScreen.Get<GUIScreen_HubMainMissions>()!;
        GUIScreen_HubScreenTransition.TransitionTo(map, "map");
        WaitFor<GUIScreen_HubMainMissions>(3);
        Seconds(1);
        Press(map.directionTab.button);
        // Missing stars are the maximum less the current ones: none forward, and in reverse just
        // what the open goal brings.
        Assert.Equal([0, open.RewardStars], new[] { map.directionTab.forward, map.directionTab.reverse }
            .Select(way => way.starRef!.GetInstance<GUIElement_CommonStar>()!).Select(stars => stars.MaxStars - stars.CurrentStars));

        // Turning the ride round swaps both answers: the open goal is offered and nothing waits
        // the other way.
        ride.MirrorMode = true;
        Assert.Equal([open], ride.GenerateChallengeList());
        Assert.False(GUIElement_HubChallenge.WaitOtherWay(ride));
    }

    [Fact]
    public void Clothes_ask_for_nothing_that_the_mountain_does_not_have()
    {
        OpenGame();
        foreach (var (name, goal, here, elsewhere) in new[]
        {
            ("Item_Costume_Snowman", "Family", "FrostPeaks", "Moon"), ("Item_Costume_Box", "Parcel", "StormCanyon", "FossilValley"),
            ("Item_Equipment_Ski_Bread", "Breakfast", "NorthPole", "BeastMountain"),
            ("Item_Equipment_Snowboard_ChampionsCup", "Triple", "Moon", "StormCanyon"),
        })
        {
            var item = ItemManager.Instance!.GetItem(name)!;
            ItemManager.Instance.EquipItem(item);
            // The item's first two goals get a value of 2000 beforehand, so that they don't stand
            // in the way of the later one asked for below.
            foreach (var usual in item.challenges[..2]) SaveGameManager.SetChallengeValue(usual.Name, 2000);
            Assert.True(IsOffered(here), $"{goal} at {here}");
            Assert.False(IsOffered(elsewhere), $"{goal} at {elsewhere}");

            bool IsOffered(string place)
            {
                // Asking replaces the current mission, and the list comes from the new instance
                // one frame later. Snowman clothes must yield a goal ending in "Family" on
                // FrostPeaks and none on Moon.
                MissionManager.Instance!.CreateMissionInstance(AssetStore.Load<Mission>("Missions/Main_" + place)!);
                Frames(1);
                return Mission.Instance!.GenerateChallengeList().Exists(offered => offered.Name.EndsWith(goal, StringComparison.Ordinal));
            }
        }
    }

    [Fact]
    public void Nobody_is_told_that_he_can_afford_a_coat_who_wears_one()
    {
        OpenGame();
        var pages = TutorialManager.Instance!;
        Assert.False(pages.ShouldShowPageSet("clothes"));
        SaveGameManager.AddCoinsToCurrentDevice(5000);
        Assert.True(pages.ShouldShowPageSet("clothes"));
        // This purchase is the only step between the two opposite answers about the page.
        Assert.True(ItemManager.Instance!.GetItemSet("costume")!.itemsList.Find(coat => coat.Sale == Item.SaleState.ForSale)!.Buy());
        Assert.False(pages.ShouldShowPageSet("clothes"));
    }
}
