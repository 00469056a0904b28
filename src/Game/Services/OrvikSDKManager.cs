namespace Vornhale.Game;

/// <summary>The publisher's services: login, switches, adverts, dialogs. Answered on this computer.</summary>
public sealed partial class OrvikSDKManager : Singleton<OrvikSDKManager>
{
    /// <summary>What a video is watched for.</summary>
    public enum VideoStatus { RELIVE = 0, DOUBLECOIN = 1, CHANGEMISSION = 2, BUFFER = 3, FREETOKEN = 4 }

    public enum EventKind { NONE = 0, CLICK = 1, CLICK_PURCHASE = 2, PURCHASE_SUCCESS = 3 }

    public const string ON_VALUE = "on";

    /// <summary>Colours of an offer that cannot be had now, and of one that can.</summary>
    public static readonly Colour darkColor = new(0.3764706f, 0.3764706f, 0.3764706f), lightColor = Colour.White;

    /// <summary>Seconds until the next free-coin video.</summary>
    public int Interval_VideoTime = -1;

    /// <summary>The time until the next video as it was written last. Nothing asks for it.</summary>
    public string formatTime = "";

    /// <summary>Completed challenges send no events while this is on.</summary>
    public bool SkipTrack;
    public Action<bool>? ShareCallback;

    /// <summary>Of no effect: the gifts themselves know which have been offered.</summary>
    public int PushCount;

    public static VideoStatus videoStatus;

    /// <summary>Empty: this edition has no channels of its own.</summary>
    public static string channelName = "";

    /// <inheritdoc cref="Instance"/>
    public static OrvikSDKManager? instance => Instance;
}
