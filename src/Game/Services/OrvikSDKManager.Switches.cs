namespace Vornhale.Game;

// The publisher's settings, and what differs between the channels through which the game is distributed.
public sealed partial class OrvikSDKManager
{
    public readonly struct OrvikChannel
    {
        public const string CHANNEL_4399 = "4399";
        public const string CHANNEL_OPPO_CHAOXIUXIAN = "OPPO01";
        public const string CHANNEL_UC = "UC";
        public const string CHANNEL_SPLASH_STORE = "XDYX";
    }

    public static bool IsOpenBannerAdvert => PublisherServices.GetBool("BannerAdvertSwitch", false);

    /// <summary>Whether courses are dressed for football while no suit is worn.</summary>
    public static bool IsOpenFootballMapDefault => PublisherServices.GetBool("KickoraMapIsUsedByDefault", true);

    public static bool IsOpen369Gift => PublisherServices.GetBool("369GIFT", false);

    public static bool IsOpenVideoAdvert => PublisherServices.GetBool("VideoAdvertSwitch", false);

    public static bool IsOpenPauseAdvert => PublisherServices.GetBool("PauseAdvertSwitch", false);

    public static bool IsOpenEndAdvert => PublisherServices.GetBool("EndAdvertSwitch", false);

    public static bool IsOpenIapAdvert => PublisherServices.GetBool("IapAdvertSwitch", false);

    public static bool IsOpenCommunityInterstitialNotification => PublisherServices.GetBool("CmtyInterstitialNotificationSwitch", false);

    public static bool IsOpenPushGiftAtTheDeath => PublisherServices.GetBool("PushGiftAtTheDeathSwitch", false);

    public static bool IsOpenPushGiftAtTheTitle => PublisherServices.GetBool("PushGiftAtTheTitleSwitch", false);

    public static bool IsOpenPushGiftBeforeStartGame => PublisherServices.GetBool("PushGiftBeforeStartGameSwitch", false);

    /// <summary>Whether extras are offered before runs.</summary>
    public static bool IsOpenLuckyView => PublisherServices.GetBool("LuckyViewSwitch", false);

    /// <summary>
    /// Whether extras are offered once a day to players who start from the title or the map. Those who ride again right after a run are not asked, as they just
    /// want to ride.
    /// </summary>
    public static bool IsOpenLuckyViewOnceADay => PublisherServices.GetBool("LuckyViewOnceADaySwitch", false);

    /// <summary>
    /// Whether players can write letters. By default, they can if there is a server, as somebody has to read the letters: the people who run it.
    /// </summary>
    public static bool IsOpenCustomerService => PublisherServices.GetBool("CustomerServiceSwitch", OnlineClient.Instance is { HasServer: true });

    public static bool IsOpenNoviceGift => PublisherServices.GetBool("NoviceGiftSwitch", false);

    /// <summary>Minimum seconds between two full-screen adverts of the same kind, such as those during a pause.</summary>
    public static float PEIAdvertIntervalTime => float.TryParse(PublisherServices.GetText("PEIAdvertIntervalTime", "10"), out var value) ? value : 10;

    /// <summary>Seconds between two free-coin videos.</summary>
    public static int VideoAdvertRewardIntervalTime => GetNumber("VideoAdvertRewardIntervalTime", 60);

    /// <summary>Coins that a free-coin video brings for each unlocked main mission.</summary>
    public static int VideoAdvertRewardAmount => GetNumber("VideoAdvertRewardAmount", 100);

    /// <summary>How many free-coin videos players can watch in a day.</summary>
    public static int VideoAdvertRewardCount => GetNumber("VideoAdvertRewardCount", 10);

    public static int CommunityInterstitialCount => GetNumber("CmtyInterstitialCount", 5);

    static int GetNumber(string key, int fallback) => GameUtils.StringToInt(PublisherServices.GetText(key, ""), fallback);

    /// <summary>Whether the setting of this name is exactly "on".</summary>
    public static bool GetSwitchByKey(string key) => PublisherServices.GetText(key, "off") == ON_VALUE;

    public static string GetOnlineParams(string key) => PublisherServices.GetText(key, "");

    public static bool IsOnlineMode() => GetOnlineParams(OnlineSwitchConfig.OnlineMode) == ON_VALUE;

    public static string GetWsitchByKeyValue(string key) => PublisherServices.GetText(key, "");

    /// <summary>Whether this edition may play sounds at all.</summary>
    public static bool getIsMusic() => true;

    public static bool isSupportCommunity() => false;

    public static string currentChannel => PublisherServices.ChannelCode;

    public static bool IS_4399 => currentChannel == OrvikChannel.CHANNEL_4399;

    public static bool IS_OPPO_CHAOXIUXIAN => currentChannel == OrvikChannel.CHANNEL_OPPO_CHAOXIUXIAN;

    public static bool IS_UC => currentChannel == OrvikChannel.CHANNEL_UC;

    public static bool IS_SPLASH_STORE => currentChannel == OrvikChannel.CHANNEL_SPLASH_STORE;

    public static bool needTXLogin() => currentChannel is "TXYYB" or "TXQQGJ" or "TXQQLLQ";

    public static bool isShowShare() => currentChannel is not ("360" or "MTHZ" or "Gionee");

    /// <summary>Whether the game refuses to start without a network. Only one channel demands this.</summary>
    public static bool CompulsoryNetworking() => currentChannel == OrvikChannel.CHANNEL_4399;

    /// <summary>Whether the game changes to the save file of a linked account at once. Otherwise, it does so at the next start.</summary>
    public static bool isSupportWechat() => channelName == "TXWX";

    public static bool ifShowLogin() => channelName == "360";

    public static bool isUseOPPO() => channelName == "Orvik";
}
