/*
 * Plays the screens that lead to an advert and checks that the player gets back to Home with the
 * right number of coins. Advert finishes the moment it is asked to show; the constructor builds
 * the screens around it, and ComesHome unwraps whatever gift turns up on the way. The last test
 * leaves these screens alone and drives two test networks through the queue, the caps and the
 * ignored zones of AdManager.
 */
namespace Vornhale.Gui.Tests;

/// <summary>The screens that adverts would open, with a made-up advert: its reward comes once, and one always gets out.</summary>
public sealed class AdvertTests : GameTest
{
    sealed class Advert : AdManager
    {
        public bool canShow = true;
        public Reward? reward;

        protected override bool HasRewards => reward is not null;

        protected override bool CanShowAdForZone(string zoneId, AdType adType) => canShow;

        protected override void DoShowAdForZone(string zoneId, AdType adType)
        {
            // The reward has to exist before the finish is reported, since HasRewards answers from
            // this field and may be asked as soon as the news is out.
            reward = SceneObject.NewTemplate("sack").Add<Reward_Coins>();
            HandleShowAdFinished(true);
        }

        protected override void DoGetRewards(List<Reward> rewards)
        {
            if (reward is not null) rewards.Add(reward);
            // Forgotten once handed over, so a second request yields nothing and HasRewards turns
            // false.
            reward = null;
        }
    }

    sealed class Home : GUIScreen;

    readonly Advert m_advert;
    readonly GUIScreen_HubGift m_gift;
    readonly GUIScreen_HubOffer m_offer;
    readonly GUIPiece_Gift m_parcel;

    public AdvertTests()
    {
        Make<SaveGameManager>();
        m_advert = Make<Advert>();
        Canvas.MakeCamera(new SceneObject("Canvas"));
        var manager = new SceneObject("Screens") { Layer = Canvas.Layer }.Add<GUIScreenManager>();
        manager.initialScreen = SceneObject.NewTemplate("Home").Add<Home>();
        var parcel = SceneObject.NewTemplate("Gift").Add<GUIPiece_Gift>();
        parcel.giftButton = new SceneObject("Parcel", parcel.Object).Add<GUIButton>();
        parcel.continueButton = new SceneObject("On", parcel.Object).Add<GUIButton>();
        m_parcel = parcel.Object.Copy(manager.Object).Get<GUIPiece_Gift>()!;
        new SceneObject("Way", manager.Object).Add<GUIScreen_HubScreenTransition>();
        m_offer = new SceneObject("Offer", manager.Object).Add<GUIScreen_HubOffer>();

        var template = SceneObject.NewTemplate("GiftScreen").Add<GUIScreen_HubGift>();
        template.watchVideoButton = new SceneObject("Watch", template.Object).Add<GUIButton>();
        template.backButtonTransition = new SceneObject("Back", template.Object).Add<GUITransition>();
        template.backButtonTransition.autoShow = false;
        m_gift = (GUIScreen_HubGift)GUIScreenManager.GetScreenInstance(template)!;
        Seconds(1);
    }

    /// <summary>Whatever came is unwrapped on the way.</summary>
    void ComesHome(int coins)
    {
        // Both buttons are clicked in each round whether or not a parcel is open, so the tests
        // need not know when one appears. The repeated clicks also test single payment: a second
        // payout would push the coins past the 100 expected.
        for (var i = 0; i < 8; i++)
        {
            Seconds(0.5f);
            Click(m_parcel.giftButton);
            Click(m_parcel.continueButton);
        }
        Assert.Equal(("Home", coins), (GUIScreenManager.CurrentScreen?.Name, SaveGameManager.Coins));
    }

    [Fact]
    public void Whoever_watches_is_paid_once_and_leaves()
    {
        GUIScreenManager.PushScreen(m_gift);
        Seconds(1);
        Click(m_gift.watchVideoButton);
        ComesHome(100);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Without_an_advert_one_gets_out(bool skips)
    {
        m_advert.canShow = false;
        // Two ways past the missing advert: with the prompt skipped the screen has to leave
        // unaided, otherwise going back has to be accepted.
        if (skips) m_gift.SkipPrompt();
        GUIScreenManager.PushScreen(m_gift);
        Seconds(1);
        if (!skips) Assert.True(m_gift.OnBack());
        ComesHome(0);
        GUIScreenManager.PushScreen(m_offer);
        Seconds(0.3f);
        // The offer refuses to go back this early, yet it has to close by itself with nothing
        // paid.
        Assert.False(m_offer.OnBack());
        ComesHome(0);
    }

    [Fact]
    public void What_an_offer_brings_is_handed_over_in_its_place()
    {
        GUIScreenManager.PushScreen(m_offer);
        ComesHome(100);
    }

    [Fact]
    public void Networks_take_turns_until_they_are_spent()
    {
        Make<AnalyticsManager_None>();
        var (first, second) = (Network("a"), Network("b"));
        // b and a each use up their one showing per cycle, the next cycle brings both again, and
        // then a has reached its session cap of 2. From there b follows itself, as its -1 sets no
        // limit, which gives bababb. The name nobody matches no network made here and is passed
        // over.
        AdManager.SetConfig(new()
        {
            Queue = ["nobody", "b", "a"],
            IgnoredZones = ["quiet"],
            ManagerConfigDict = new() { ["a"] = new() { cycleCap = 1, sessionCap = 2 }, ["b"] = new() { cycleCap = 1, sessionCap = -1 } },
        });
        var shown = "";
        for (var i = 0; i < 6; i++)
        {
            Assert.True(AdManager.CanShowAd("zone", AdType.Video));
            AdManager.ShowAd("zone", AdType.Video, wasShown => shown += wasShown ? "" : "!");

            // Whoever asks meanwhile changes nothing.
            AdManager.CanShowAd("elsewhere", AdType.Offer);
            shown += AnalyticsOf("ad_start");
            Assert.True(AdManager.IsShowingAd);
            Seconds(5);
            Assert.False(AdManager.IsShowingAd);
        }
        Assert.Equal("bababb", shown);
        Assert.False(AdManager.CanShowAd("quiet", AdType.Video));
        first.testCanShowVideo = second.testCanShowVideo = false;
        Frames(1);
        // No time passes before the check: when no network can show, the callback has to run
        // within the call.
        AdManager.ShowAd("zone", AdType.Video, wasShown => shown = wasShown ? "shown" : "none");
        Assert.Equal("none", shown);

        static AdManager_Test Network(string id)
        {
            var network = Make<AdManager_Test>(id);
            network.testId = id;
            return network;
        }

        static object? AnalyticsOf(string name) => AnalyticsManager.RecentEvents.Last(one => one.Name == name).KeyValueParams[5];
    }
}
