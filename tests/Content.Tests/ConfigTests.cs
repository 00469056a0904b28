namespace Vornhale.Content.Tests;

/// <summary>The tables and settings that come with the game.</summary>
public sealed class ConfigTests : GameTest
{
    [Fact]
    public void The_tables_are_read()
    {
        Assert.Equal(20, ShopValueManager.GetDataFromItemName("Item_Product_Func_relive_2")!.TokenCost);
        Assert.Equal(1, ShopValueManager.GetDataFromItemName("Mission_Main_FrostPeaks")!.Buff);
        Assert.Null(ShopValueManager.GetDataFromItemName("Item_Unheard_Of"));
        Assert.Equal(0, CSVDataMananger.Instance.GetChallengeData("Challenge_Ride500", "FrostPeaks")!.unlockLevel);
        Assert.Equal(("BeastMountain", "Moon"), (CSVDataMananger.GetChalType("Mission_Main_BeastMountain"), CSVDataMananger.GetChalType("costume_Moon")));
    }

    [Fact]
    public void The_settings_are_read()
    {
        Assert.Equal("Desktop", OrvikSDKManager.currentChannel);
        Assert.False(OrvikSDKManager.IsOpenFootballMapDefault);
    }
}
