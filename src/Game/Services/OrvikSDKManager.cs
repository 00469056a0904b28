namespace Vornhale.Game;

/// <summary>The publisher's services: accounts, adverts, statistics, web pages and settings. This computer answers in the publisher's place.</summary>
public sealed partial class OrvikSDKManager : Singleton<OrvikSDKManager>
{
    /// <summary>What the player gets for watching a video.</summary>
    public enum VideoStatus { RELIVE = 0, DOUBLECOIN = 1, CHANGEMISSION = 2, BUFFER = 3, FREETOKEN = 4 }

    public enum EventKind { NONE = 0, CLICK = 1, CLICK_PURCHASE = 2, PURCHASE_SUCCESS = 3 }

    public const string ON_VALUE = "on";

    /// <summary>Colours of offers: dark for those that cannot be had now, light for those that can.</summary>
    public static readonly Colour darkColor = new(0.3764706f, 0.3764706f, 0.3764706f), lightColor = Colour.White;

    /// <summary>Seconds until the next free-coin video.</summary>
    public int Interval_VideoTime = -1;

    /// <summary>The time until the next video, as last shown. Nothing reads this field.</summary>
    public string formatTime = "";

    /// <summary>Would keep completed challenges from sending some of their events, but nothing sets this field.</summary>
    public bool SkipTrack;
    public Action<bool>? ShareCallback;

    /// <summary>Has no effect: the gift dialog itself remembers which gifts have had their turn.</summary>
    public int PushCount;

    public static VideoStatus videoStatus;

    /// <summary>Always empty. The channel of this edition is <see cref="currentChannel"/>.</summary>
    public static string channelName = "";

    /// <inheritdoc cref="Singleton{T}.Instance"/>
    public static OrvikSDKManager? instance => Instance;
}
