/*
 * Runs OrvikSDKManager between a made-up publisher and made-up screens. Calls to the publisher are
 * noted in its asked list and calls to the screens in m_told, while the tests play the answers
 * back through OnVideo, OnLogin and OnDisconnected. The constructor sets both sides before it
 * makes the manager. Most checks compare the noted texts in order, so wording and sequence count.
 */
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

/// <summary>Videos, logins and hours of play of a made-up publisher.</summary>
public sealed class PublisherTests : GameTest, IScreens
{
    /// <summary>
    /// Notes requests instead of carrying them out, and answers the age and online questions at
    /// once from its public fields. A test changes a field to play a lost network, a missing video
    /// or a full server.
    /// </summary>
    sealed class MadeUp : IPublisher
    {
        public bool hasNetwork = true, hasVideo = true, isWelcome = true;
        public OrvikSDKManager.PlayAction age = OrvikSDKManager.PlayAction.Resume;
        public readonly List<string> asked = [];

        bool IPublisher.HasNetwork => hasNetwork;
        string IPublisher.DeviceId => "device";
        bool IPublisher.HasVideo => hasVideo;

        void IPublisher.ShowVideo() => asked.Add("video");
        void IPublisher.ShowInterstitial() => asked.Add("interstitial");
        void IPublisher.LogIn(int type) => asked.Add("login " + type);
        void IPublisher.Submit(string playerId) => asked.Add("submit " + playerId);
        void IPublisher.CheckAge(string playerId, Action<OrvikSDKManager.PlayAction> answered) => answered(age);
        void IPublisher.ReportOnline(Action<bool, string> answered) => answered(isWelcome, "full");
    }

    readonly MadeUp m_publisher = new();
    readonly OrvikSDKManager m_services;
    readonly List<string> m_told = [];

    public PublisherTests()
    {
        OrvikSDKManager.Publisher = m_publisher;
        Screens.Current = this;
        Make<SaveGameManager>();
        Make<MissionManager>().mainMissions = [.. Enumerable.Range(0, 3).Select(i => SceneObject.NewTemplate("mission " + i).Add<Mission_Escape>())];
        m_services = Make<OrvikSDKManager>();
    }

    void IScreens.ExplainVideo(string term) => m_told.Add(term);
    void IScreens.ShowVideoReward(int coins) => m_told.Add("coins " + coins);
    void IScreens.FinishVideo(OrvikSDKManager.VideoStatus purpose, bool finished, bool hasFailed) => m_told.Add($"{purpose} {finished} {hasFailed}");
    void IScreens.ContinueGame(bool isRelogin) => m_told.Add("continue " + isRelogin);
    void IScreens.SetStartGameButton(bool isRelogin, bool isShown) => m_told.Add($"button {isRelogin} {isShown}");
    /// <summary>
    /// Confirms at once, as if the player had pressed the button, so whatever hangs on the
    /// confirmation happens within the same call.
    /// </summary>
    void IScreens.ShowNotice(string text, Action? onConfirmed)
    {
        m_told.Add(text);
        onConfirmed?.Invoke();
    }

    /// <summary>
    /// Empties the list as it reads it, so each check sees what has been told since the one before.
    /// </summary>
    string Told()
    {
        var told = string.Join(", ", m_told);
        m_told.Clear();
        return told;
    }

    [Fact]
    public void Free_coins_come_ten_times_a_day_and_a_minute_apart()
    {
        var day = new DateTime(2027, 1, 1, 20, 0, 0);
        // The clock stands still at this day and hour until day is set anew. The minute between
        // two videos passes through Seconds.
        Time.Clock = () => day;
        var reward = 100 * m_services.GetUnlockedMission();
        for (var i = 1; i <= 10; i++)
        {
            OrvikSDKManager.ShowAdVideo(OrvikSDKManager.VideoStatus.FREETOKEN);
            // The sound is off while the video runs, and comes back with its result.
            Assert.Equal((i, 0f), (m_publisher.asked.Count, Mixer.MasterVolume));
            m_services.OnVideo(OrvikSDKManager.AdEvent.Finished);
            Assert.Equal(("coins " + reward, 1f, i * reward, 10 - i), (Told(), Mixer.MasterVolume, SaveGameManager.Coins, m_services.GetVideoWatchedCount()));
            // A second request at once is turned down before it reaches the publisher: in the next
            // round the count is 2 and not 3.
            if (i == 1)
            {
                OrvikSDKManager.ShowAdVideo(OrvikSDKManager.VideoStatus.FREETOKEN);
                Assert.Equal("Time_Interval_Text_ANDROID", Told());
            }
            Seconds(61);
        }
        // The minute is over, so it is the tenth video that stands in the way. The publisher has
        // still been asked 10 times.
        OrvikSDKManager.ShowAdVideo(OrvikSDKManager.VideoStatus.FREETOKEN);
        Assert.Equal(("NONE_VIDEO_ANDROID", 10), (Told(), m_publisher.asked.Count));
        day = day.AddDays(1);
        Assert.Equal(10, m_services.GetVideoWatchedCount());
    }

    [Fact]
    public void A_result_goes_to_whoever_asked()
    {
        // A video closed early counts as failed, one that could not be loaded does not but brings
        // a notice first. Free coins have no screen waiting, so closing theirs tells nobody
        // anything.
        foreach (var (purpose, result, told) in new[]
        {
            (OrvikSDKManager.VideoStatus.RELIVE, OrvikSDKManager.AdEvent.Closed, "RELIVE False True"),
            (OrvikSDKManager.VideoStatus.DOUBLECOIN, OrvikSDKManager.AdEvent.Finished, "DOUBLECOIN True False"),
            (OrvikSDKManager.VideoStatus.BUFFER, OrvikSDKManager.AdEvent.LoadFailed, "REWARD_VIDEO_FAIL, BUFFER False False"),
            (OrvikSDKManager.VideoStatus.FREETOKEN, OrvikSDKManager.AdEvent.Closed, ""),
        })
        {
            OrvikSDKManager.ShowAdVideo(purpose);
            m_services.OnVideo(result);
            // No coins in any row: even the finished DOUBLECOIN video just reports to its screen.
            Assert.Equal((told, 1f, 0), (Told(), Mixer.MasterVolume, SaveGameManager.Coins));
        }
        // Without a video the sound must not be switched off, since no result would come to switch
        // it on again.
        m_publisher.hasVideo = false;
        OrvikSDKManager.ShowAdVideo(OrvikSDKManager.VideoStatus.RELIVE);
        Assert.Equal(("NO_VIDEO_NOW", 1f), (Told(), Mixer.MasterVolume));

        // Nobody pays for an advert that no switch allows.
        OrvikSDKManager.showInterstitialAd(OrvikSDKManager.VideoStatus.FREETOKEN);
        Assert.DoesNotContain("interstitial", m_publisher.asked);
    }

    [Fact]
    public void A_login_leads_into_the_game_or_says_why_not()
    {
        m_services.Login(false, null);
        m_services.OnLogin(OrvikSDKManager.AccountResult.Failed, null);
        Assert.Equal("LOGIN_FAILED, button False True", Told());
        m_services.OnLogin(OrvikSDKManager.AccountResult.Succeeded, new());
        Assert.Equal(["login 1", "submit device"], m_publisher.asked);
        // The game goes on about a second after the login, not within the call.
        Seconds(1.1f);
        Assert.Equal("continue False", Told());

        // Without a network the publisher is not asked and the game goes on at once.
        m_publisher.hasNetwork = false;
        m_services.Login(true, null);
        Assert.Equal("continue True", Told());

        // A server that is full ends the game, and the login that was about to go through.
        m_services.OnLogin(OrvikSDKManager.AccountResult.Succeeded, new());
        m_publisher.isWelcome = false;
        m_services.OnDisconnected();
        // Long enough for the login above to go through. Only "full" is told, so the refusal has
        // cancelled the waiting continuation.
        Seconds(1.1f);
        Assert.Equal(("full", true, true), (Told(), OrvikSDKManager.IsForceExit, Runtime.IsQuitting));
    }
}
