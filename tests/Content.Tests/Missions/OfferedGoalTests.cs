namespace Vornhale.Content.Tests;

/// <summary>Which goals a ride offers, which are done, and what is still worth an explanation.</summary>
public sealed class OfferedGoalTests : GameTest
{
    [Fact]
    public void Every_goal_whose_star_was_bought_is_done_for_good()
    {
        OpenGame();
        var star = (Item_ChallengeStar)ItemManager.Instance!.GetItem("Item_ChallengeStar_1")!;
        foreach (var goal in Goals())
        {
            SaveGameManager.AddTokens(star.Price);
            star.Challenge = goal;
            Assert.Equal((goal.Name, true, false), (goal.Name, star.Buy(), star.IsAvailable));
        }

        // So many stars are counted before the title opens.
        NextGame();
        AssetStore.Load<SceneObject>("Scenes/Start")!.Copy();
        WaitFor<GUIScreen_Rank>(6);
        Assert.Equal([], Goals().Where(goal => !goal.IsComplete).Select(goal => goal.Name));

        static IEnumerable<Challenge> Goals() => ItemManager.Instance!.itemSets.SelectMany(set => set.itemsList).Concat(MissionManager.Instance!.mainMissions)
            .SelectMany(item => item.challenges);
    }

    [Fact]
    public void Clothes_ask_for_nothing_that_the_mountain_does_not_have()
    {
        OpenGame();
        foreach (var (name, goal, here, elsewhere) in new[]
        {
            ("Item_Costume_Snowman", "Family", "FrostPeaks", "Moon"), ("Item_Costume_Box", "Parcel", "StormCanyon", "FossilValley"),
            ("Item_Equipment_Ski_Bread", "Breakfast", "NorthPole", "BeastMountain"),
        })
        {
            var item = ItemManager.Instance!.GetItem(name)!;
            ItemManager.Instance.EquipItem(item);
            foreach (var usual in item.challenges[..2]) SaveGameManager.SetChallengeValue(usual.Name, 2000);
            Assert.True(IsOffered(here), $"{goal} at {here}");
            Assert.False(IsOffered(elsewhere), $"{goal} at {elsewhere}");

            bool IsOffered(string place)
            {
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
        Assert.True(ItemManager.Instance!.GetItemSet("costume")!.itemsList.Find(coat => coat.Sale == Item.SaleState.ForSale)!.Buy());
        Assert.False(pages.ShouldShowPageSet("clothes"));
    }
}
