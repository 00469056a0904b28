/*
 * Gathers the keys under which settings are looked up, so that callers need not repeat the
 * strings. The looking up itself is left to OrvikSDKManager: GetSwitchByKey answers yes or no, and
 * GetOnlineParams supplies the values that debugPrint logs. Nothing is stored here, so each call
 * asks again.
 */
namespace Vornhale.Game;

/// <summary>Names of switches and numbers in "Config/services.json".</summary>
public static class OnlineSwitchConfig
{
    public const string ON_VALUE = "on";
    /// <summary>
    /// A number to use directly, unlike RATING_MinRunsSinceLastRating below, which is only the key
    /// to look one up.
    /// </summary>
    public const int MinRunsSinceLastRating = 2;
    public const string SWITCH_RATING = "Rating_Switch";
    public const string RATING_MinRunsSinceLastRating = "RATING_MinRunsSinceLastRating";
    public const string SWITCH_VIDEO_AD_ALL = "VideoAd_All";
    public const string SWITCH_CMTY_NOTIFICATION_DAY_ONCE = "CMTY_Notification_day_once";
    public const string SWITCH_COMMUNITY = "OrvikSDK_CmtyPlay";
    public const string SWITCH_MORE = "OrvikSDK_GMG";
    public const string SWITCH_ShowVideo_Reward = "IsShowReward";
    public const string SWITCH_SNS = "Switch_SNS";
    public const string SWITCH_GMG_OPEN_INTERVAL = "OrvikSDK_GMG_Interval";
    public const string SWITCH_GMG_FORCEPOP = "OrvikSDK_GMG_FORCEPOP";
    public const string Interstital_Interval_Count = "Interstital_Interval_Count";
    public const string Interval_AdVideo_Time = "Interval_AdVideo_Time";
    public const string LUCKYVIEW_VIDEO_COUNT = "LUCKYVIEW_VIDEO_COUNT";
    public const string OnlineMode = "OnlineMode";

    public static bool GetSwitchByKey(string key) => OrvikSDKManager.GetSwitchByKey(key);

    /// <summary>Writes the values of most of these settings to the log.</summary>
    public static void debugPrint()
    {
        Print("SWITCH_RATING:", SWITCH_RATING);
        Print("RATING_MinRunsSinceLastRating:", RATING_MinRunsSinceLastRating);
        Print("SWITCH_VIDEO_AD_ALL:", SWITCH_VIDEO_AD_ALL);
        Print("SWITCH_COMMUNITY:", SWITCH_COMMUNITY);
        Print("SWITCH_MORE:", SWITCH_MORE);
        Print("SWITCH_ShowVideo_Reward:", SWITCH_ShowVideo_Reward);
        Print("SWITCH_SNS:", SWITCH_SNS);
        Print("SWITCH_GMG_OPEN_INTERVAL:", SWITCH_GMG_OPEN_INTERVAL);
        Print("SWITCH_GMG_FORCEPOP:", SWITCH_GMG_FORCEPOP);
        Print("Interstital_Interval_Count:", Interstital_Interval_Count);
        Print("Interval_AdVideo_Time:", Interval_AdVideo_Time);

        // The label is the constant's name, not its key: "SWITCH_COMMUNITY:" is followed by the
        // value found under "OrvikSDK_CmtyPlay". A new constant is logged only if it gets its own
        // Print line above.
        static void Print(string label, string key) => Log.Info(label + OrvikSDKManager.GetOnlineParams(key));
    }
}
