/*
 * Checks the small services around the game: switches and numbers from services.json, the opening
 * of web pages, and the events kept in memory. SetSettings writes the file and has to run before
 * the first switch is read.
 */
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class ServicesTests : GameTest
{
    /// <summary>
    /// Gives the test a package folder of its own. With null the folder is there but the file is
    /// missing.
    /// </summary>
    void SetSettings(string? json)
    {
        Platform.PackagePath = Path.Combine(Platform.DataPath, "package");
        Directory.CreateDirectory(Path.Combine(Platform.PackagePath, "Config"));
        if (json is not null) File.WriteAllText(Path.Combine(Platform.PackagePath, "Config", "services.json"), json);
    }

    [Fact]
    public void Switches_numbers_and_channel_come_from_the_settings()
    {
        // Some editors put a byte order mark in front.
        SetSettings("\uFEFF" + """
            {"channel": "XDYX", "parameters": {"a": "on", "b": "ON", "LuckyViewSwitch": "true", "BannerAdvertSwitch": "1", "EndAdvertSwitch": "off",
             "PEIAdvertIntervalTime": "2.5", "VideoAdvertRewardCount": "abc", "KickoraMapIsUsedByDefault": "off"}}
            """);
        // This way of asking takes exactly "on": capitals and a missing key both count as off.
        Assert.True(OnlineSwitchConfig.GetSwitchByKey("a") && !OnlineSwitchConfig.GetSwitchByKey("b") && !OnlineSwitchConfig.GetSwitchByKey("c"));
        // The named switches also take "true" and "1".
        Assert.True(OrvikSDKManager.IsOpenLuckyView && OrvikSDKManager.IsOpenBannerAdvert && !OrvikSDKManager.IsOpenEndAdvert
            && !OrvikSDKManager.IsOpenFootballMapDefault);
        // "abc" is no number, so the default of 10 holds.
        Assert.Equal((2.5f, 10), (OrvikSDKManager.PEIAdvertIntervalTime, OrvikSDKManager.VideoAdvertRewardCount));
        Assert.True(OrvikSDKManager.IS_SPLASH_STORE && !OrvikSDKManager.IS_4399);
    }

    [Theory]
    [InlineData(null), InlineData("nonsense"), InlineData("[]")]
    public void Without_settings_the_defaults_hold_and_the_log_has_one_line(string? json)
    {
        SetSettings(json);
        var lines = 0;
        // Listens before the first value is asked for. Three values are read and one line comes,
        // so a failed reading is not repeated.
        Log.Line += (_, _) => lines++;
        Assert.True(OrvikSDKManager.IsOpenFootballMapDefault && !OrvikSDKManager.IsOpenBannerAdvert);
        Assert.Equal((10f, 1), (OrvikSDKManager.PEIAdvertIntervalTime, lines));
    }

    /// <summary>
    /// The space is escaped on the way, and a local file, a program or an empty address opens
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData("https://example.invalid/a b", "https://example.invalid/a%20b"), InlineData("file:///etc/passwd", null), InlineData("calc.exe", null),
        InlineData("", null)]
    public void Only_pages_are_opened(string address, string? opened)
    {
        OrvikSDKManager.OpenWebPage(address);
        Assert.Equal(opened, Platform.OpenedPage);
    }

    [Fact]
    public void Events_stay_in_memory_and_values_can_be_made_coarse()
    {
        // Before a manager exists the value stays exact and the event sent next is dropped.
        Assert.Equal("250", AnalyticsManager.GetBucketValue(250, 100));
        AnalyticsManager.SendEvent("lost");
        Make<AnalyticsManager_None>();
        Frames(1);
        OrvikSDKManager.EventWithSwitchScreenAndType("CLICK_SHOP", OrvikSDKManager.EventKind.NONE, "GUIScreen_Hub");
        Assert.Equal(["app_start", "CLICK_SHOPIN_GUIScreen_Hub"], AnalyticsManager.RecentEvents.Select(e => e.Name));
        // Values go down to the full hundred, 250 to 200. Zero and what lies below the first step
        // have names of their own.
        Assert.Equal(["none", "<100", "200"], ((float[])[0, 42, 250]).Select(v => AnalyticsManager.GetBucketValue(v, 100)));
        // More events than the list holds: 100 remain and the newest is the last.
        for (var i = 0; i < 200; i++) AnalyticsManager.SendEvent("e" + i);
        Assert.Equal((100, "e199"), (AnalyticsManager.RecentEvents.Count, AnalyticsManager.RecentEvents[^1].Name));
    }
}
