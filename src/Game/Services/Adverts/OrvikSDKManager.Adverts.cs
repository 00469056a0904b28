namespace Vornhale.Game;

// Adverts. No video is ever ready.
public sealed partial class OrvikSDKManager
{
    public int videoTimeInterval => Interval_VideoTime;

    public static bool HasAdVideo() => false;

    /// <summary>Tells whoever asked that there was nothing to show.</summary>
    public static void ShowAdVideo(VideoStatus status) => videoStatus = status;

    public static void showInterstitialAd(VideoStatus vidStatus) => videoStatus = vidStatus;

    public static bool SwitchFullScreenAd() => IsOpenPauseAdvert || IsOpenEndAdvert || IsOpenIapAdvert;

    public bool CheckCanWatchVideo() => false;

    /// <summary>Free-coin videos left today.</summary>
    public int GetVideoWatchedCount() => 0;

    public int GetVideoCount() => VideoAdvertRewardAmount;

    public static void ShowBanner() { }

    public static void HideBanner() { }

    public string GetformatTime(int timer) => formatTime = $"{timer / 60:00}:{timer % 60:00}";
}
