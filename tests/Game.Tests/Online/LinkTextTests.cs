using Vornhale.Engine;

namespace Vornhale.Game.Tests;

/// <summary>News and the links in them, and links that wait for their turn.</summary>
public sealed class LinkTextTests : GameTest
{
    sealed class Ways : IScreens
    {
        public bool isBlocked;
        public string taken = "";

        public bool IsBlocked => isBlocked;

        public void ShowNews() => taken += "news ";

        public void ShowMission(Mission mission) => taken += mission.Name + " ";

        public void ShowItem(Item item) => taken += item.Name + " ";
    }

    readonly Ways m_ways = new();

    public LinkTextTests()
    {
        Screens.Current = m_ways;
        Item Thing(string name) => SceneObject.NewTemplate(name).Add<Item_Plain>();
        Make<ItemManager>().itemSets = [new() { name = "things", itemsList = [Thing("piano"), Thing("ice")] }];
        Make<MissionManager>().mainMissions = [SceneObject.NewTemplate("ice").Add<TestMission>()];
        MissionManager.Instance!.Events = [new()];
        MissionManager.Instance.Events[0].FromHashtable(new() { ["id"] = "ball" });
    }

    [Theory]
    [InlineData("shop://piano", "TITLE_SHOP", "piano ")]
    [InlineData("shop://ice", "TITLE_SHOP", "ice ")]
    [InlineData("shop://nothing", null, "")]
    [InlineData("news://", "TITLE_NEWS", "news ")]
    [InlineData("event://ball", "NEWS_BUTTON_OPEN_EVENT", "")]
    [InlineData("event://other", null, "")]
    [InlineData("gift://a/b/1", null, "")]
    [InlineData("store://rate", "STORE_BUTTON_RATE", "")]
    [InlineData("store://Rate", "STORE_BUTTON_OPEN", "")]
    [InlineData("support://", "NEWS_BUTTON_REPLY", "")]
    [InlineData("https://example.org/a", "SUPPORT_WEBSITE", "")]
    [InlineData("HTTPS://example.org", null, "")]
    [InlineData("ftp://example.org", null, "")]
    [InlineData("", null, "")]
    public void A_link_leads_where_it_says(string url, string? text, string way)
    {
        var link = new OnlineNewsItem(new() { ["link_url"] = url }).Link;
        Assert.Equal((text, text is not null && (way.Length > 0 || link is DeepLink_URL)), (link?.Text, link is { LeadsSomewhere: true }));
        link?.Open();
        Assert.Equal((way, link is DeepLink_URL ? url : null), (m_ways.taken, Platform.OpenedPage));

        // A browser takes a moment.
        Assert.Equal(link is not DeepLink_URL, link is not { CanOpen: false });
        Seconds(1.1f);
        Assert.NotEqual(false, link?.CanOpen);
    }

    [Fact]
    public void News_are_for_their_version_and_store()
    {
        bool IsFor(string version, string stores) => new OnlineNewsItem(new() { ["ver"] = version, ["platform"] = stores }).IsValid;
        Assert.Equal((true, true, false, false),
            (IsFor("", ""), IsFor(AppInfo.Version[..3], "Other, " + AppInfo.StoreName), IsFor("0.1", ""), IsFor("", "Other")));
        var item = new OnlineNewsItem(new()
        {
            ["posted_date"] = "2016-03-01T12:20:30.123Z", ["image_url"] = "res://yeti", ["title"] = new string('x', 100),
            ["message"] = "a\nb\tc\u202e"
        });
        var posted = new DateTime(2016, 3, 1, 12, 20, 30, DateTimeKind.Utc).ToLocalTime().ToString("yyyy-MM-dd");
        Assert.Equal((posted, "yeti", null, 80, "a\nbc"), (item.PostedDate, item.ImageResourceName, item.ImageURL, item.Title.Length, item.Message));
        Assert.Equal("0001-01-01", new OnlineNewsItem([]).PostedDate);
    }

    [Fact]
    public void Links_of_notices_wait_for_a_free_moment()
    {
        var notices = Make<NotificationManager_None>();
        void Bring(string url) => notices.ProcessExtraData(DeepLink.GenerateData(url, false));
        Bring("news://");
        Assert.False(NotificationManager.CanOpenDeepLink());

        // They count for a few seconds after the player has come back.
        Platform.IsFocused = false;
        Frames(1);
        Platform.IsFocused = true;
        Frames(1);
        foreach (var url in (string[])["news://", "news://", "shop://nothing", "https://example.org", "shop://piano"]) Bring(url);
        DeepLink.CreateFromUrl("x");
        m_ways.isBlocked = true;
        Assert.Equal((true, false), (NotificationManager.CanOpenDeepLink(), NotificationManager.OpenNextDeepLink()));
        m_ways.isBlocked = false;
        while (NotificationManager.OpenNextDeepLink()) { }
        Assert.Equal(("news piano ", "https://example.org/"), (m_ways.taken, Platform.OpenedPage));
        Bring("shop://piano");
        Assert.False(NotificationManager.CanOpenDeepLink());
    }
}
