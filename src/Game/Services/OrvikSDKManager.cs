namespace Vornhale.Game;

/// <summary>The publisher's services: login, switches, adverts, dialogs. Answered on this computer.</summary>
public sealed partial class OrvikSDKManager : Component
{
    public delegate void LoginCallBack(string message);

    public const string ON_VALUE = "on";
    public const string QQWechatLogin_SUCCESS = "success";

    static OrvikSDKManager? s_instance;

    public Colour darkColor = new(0.3764706f, 0.3764706f, 0.3764706f);
    public Colour lightColor = Colour.White;

    /// <summary>Seconds until the next free-coin video.</summary>
    public int Interval_VideoTime = -1;
    public string formatTime = "";

    /// <summary>Completed challenges send no events while this is on.</summary>
    public bool SkipTrack;
    public Action<bool>? ShareCallback;

    /// <summary>Where the next offer of a gift goes on.</summary>
    public int PushCount;

    public static VideoStatus videoStatus;
    public static string channelName = "";
    public static bool IsForceExit;
    public static LoginCallBack? loginCallBack;

    public static OrvikSDKManager? Instance => s_instance.OrNull();

    /// <inheritdoc cref="Instance"/>
    public static OrvikSDKManager? instance => Instance;
}
