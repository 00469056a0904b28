/*
 * Reads the tables and settings that come with the game and compares a few known entries, then
 * goes through all main missions. For each it looks up the row of prices by the mission's name and
 * the words for its title and goals.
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
        // A name without a row gives null, and the check of the missions below counts on that.
        Assert.Null(ShopValueManager.GetDataFromItemName("Item_Unheard_Of"));
        Assert.Equal(0, CSVDataMananger.Instance.GetChallengeData("Challenge_Ride500", "FrostPeaks")!.unlockLevel);
        Assert.Equal(("BeastMountain", "Moon"), (CSVDataMananger.GetChalType("Mission_Main_BeastMountain"), CSVDataMananger.GetChalType("costume_Moon")));
    }

    [Fact]
    public void Every_place_has_its_price_and_its_words()
    {
        // Makes the assets of that assembly known before the mission manager is loaded from them.
        AssetStore.Register(System.Reflection.Assembly.Load("Vornhale.Content"));
        foreach (var mission in AssetStore.Load<MissionManager>("Managers/MissionManager")!.mainMissions)
        {
            Assert.True(ShopValueManager.GetDataFromItemName(mission.Name) is not null, $"{mission.Name} has no row in the table of prices");
            // The title goes through the same check as the goals, and the term itself is the
            // message when its words are missing.
            foreach (var term in mission.challenges.Select(goal => goal.description).Prepend(mission.DisplayName)) Assert.True(Localisation.TryGet(term, out _), term);
        }
    }

    [Fact]
    public void The_settings_are_read()
    {
        Assert.Equal("Desktop", OrvikSDKManager.currentChannel);
        Assert.False(OrvikSDKManager.IsOpenFootballMapDefault);
    }
}
