/*
 * Checks the tables, missions, items and settings that come with the game against one another.
 * Names tie them together: a mission or goal is looked up in the tables by its own name, and its
 * texts by their terms. CheckGoals does this for places and for things on sale alike, each with
 * the kind under which its goals are listed. Failures carry the name of the culprit, since one
 * test covers many assets.
 */
namespace Vornhale.Content.Tests;

/// <summary>The tables and settings that come with the game.</summary>
public sealed class ConfigTests : GameTest
{
    [Fact]
    public void The_tables_are_read()
    {
        Assert.Equal(20, ShopValueManager.GetDataFromItemName("Item_Product_Func_relive_2")!.TokenCost);
        Assert.Equal(1, ShopValueManager.GetDataFromItemName("Mission_Main_FrostPeaks")!.Buff);
        // An unknown name gives null and does not throw, which the check of the prices below
        // relies on.
        Assert.Null(ShopValueManager.GetDataFromItemName("Item_Unheard_Of"));
        Assert.Equal(0, CSVDataMananger.Instance.GetChallengeData("Challenge_Ride500", "FrostPeaks")!.unlockLevel);
        // In both cases the result is what follows the last underscore. For places it serves as
        // the kind that is handed to CheckGoals.
        Assert.Equal(("BeastMountain", "Moon"), (CSVDataMananger.GetChalType("Mission_Main_BeastMountain"), CSVDataMananger.GetChalType("costume_Moon")));
    }

    [Fact]
    public void Every_ride_of_the_cabinet_has_its_week()
    {
        var rides = AssetStore.Load<MissionManager>("Managers/MissionManager")!.eventMissions;
        var weeks = new HashSet<string>();
        // The clock reads the count each time it is asked, so every name that is added moves it on
        // by seven days.
        Time.Clock = () => new DateTime(2026, 1, 5).AddDays(7 * weeks.Count);
        // Ends at the first name that comes up again. Each ride must have had its week by then, or
        // the two lists differ.
        while (weeks.Add(EventOfTheWeek)) { }
        Assert.Equal(rides.Select(ride => ride.Name).Order(), weeks.Order());
    }

    [Fact]
    public void Every_place_has_its_price_and_its_words_and_what_its_goals_ask_for()
    {
        foreach (var mission in AssetStore.Load<MissionManager>("Managers/MissionManager")!.mainMissions)
        {
            Assert.True(ShopValueManager.GetDataFromItemName(mission.Name) is not null, $"{mission.Name} has no row in the table of prices");
            // What is no number costs nothing.
            Assert.True(int.TryParse(ExcelDataManager.instance.GetCellInfo(mission.Name, "COIN_AND"), out _), $"{mission.Name} has no price");
            Assert.True(Localisation.TryGet(mission.DisplayName, out _), mission.DisplayName);
            CheckGoals(mission, CSVDataMananger.GetChalType(mission.Name)!);
            // The stars of all goals of a place together.
            Assert.InRange(mission.challenges.Sum(goal => goal.rewardStars), 25, 27);

            var rules = AssetStore.Load<SceneObject>("Common/Locations/" + mission.locationName)!.Get<Location>()!.spawnSettings;
            // A modifier that changes how far apart a category is spawned needs a rule for that
            // category in this place. The NPCs layer has its own list of rules; every other layer
            // is looked up in the common one.
            foreach (var more in mission.challenges.SelectMany(goal => goal.modifiers)
                .SelectMany(one => one.Object.Components.OfType<Modifier_SpawnParamsSeparationMultiplier>()))
                Assert.True((more.spawnLayer == SpawnLayer.NPCs ? rules.npcSpawnParams : rules.spawnParams).Exists(rule => rule.category == more.category),
                    $"{mission.Name} has no {more.category}");
        }
    }

    [Fact]
    public void Costumes_and_boards_for_sale_have_goals_for_six_stars()
    {
        foreach (var kind in (string[])["costume", "equipment"])
            foreach (var item in AssetStore.LoadAll<Item>($"Items/{kind}/"))
            {
                CheckGoals(item, kind);
                // The name stands on both sides only so that a failure shows it. What costs coins
                // has goals for six stars, what costs none has no stars.
                Assert.Equal((item.Name, item.ownValueData!.CoinCost > 0 ? 6 : 0), (item.Name, item.MaxStars));
            }
    }

    static void CheckGoals(Item item, string kind)
    {
        foreach (var goal in item.challenges)
        {
            Assert.True(Localisation.TryGet(goal.description, out _), goal.description);
            // Either there is a message, or none of the conditions for giving one is set.
            Assert.True(goal.tipMessages is { messages.Count: > 0 } or { playerCategories.Length: 0, lastContactMaterial: null, displayAfterTime: 0 },
                $"{goal.Name} says when its tip is given, but has none");

            // Without its row nobody is ever asked for it.
            Assert.Equal((goal.Name, kind), (goal.Name, CSVDataMananger.Instance.GetChallengeData(goal.Name, kind)?.key));
        }
    }

    [Fact]
    public void The_settings_are_read()
    {
        Assert.Equal("Desktop", OrvikSDKManager.currentChannel);
        Assert.False(OrvikSDKManager.IsOpenFootballMapDefault);
    }
}
