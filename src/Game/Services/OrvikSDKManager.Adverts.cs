/*
 * Lets callers go through the usual advert steps without effect: requests to show something return
 * at once, and checks for a video answer no.
 */
namespace Vornhale.Game;

// Adverts. No video is ever ready.
public sealed partial class OrvikSDKManager
{
    public int videoTimeInterval => Interval_VideoTime;

    public static bool HasAdVideo() => false;

    public static void ShowAdVideo(VideoStatus status) { }

    public static void showInterstitialAd(VideoStatus vidStatus) { }

    public static bool SwitchFullScreenAd() => false;

    public bool CheckCanWatchVideo() => false;

    public int GetVideoWatchedCount() => 0;

    public int GetVideoCount() => VideoAdvertRewardAmount;

    public int AdRewardCount() => 0;

    public void ShowBanner() { }

    public void HideBanner() { }

    /// <summary>
    /// Minutes are not carried into hours: 125 gives "02:05", 3600 gives "60:00". The text also
    /// stays in formatTime.
    /// </summary>
    public string GetformatTime(int timer) => formatTime = $"{timer / 60:00}:{timer % 60:00}";
}
