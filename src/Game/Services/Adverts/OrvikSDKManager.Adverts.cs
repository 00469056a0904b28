using System.Collections;

namespace Vornhale.Game;

// Videos that players are rewarded for watching. They would come from the publisher. This edition has no publisher, so no video is ever ready.
public sealed partial class OrvikSDKManager
{
    public enum AdEvent { LoadFailed = -1, Closed = 0, Finished = 1, Clicked = 2, Loaded = 3, Shown = 4, ShowFailed = 5, Other = 6 }

    float m_secondsOfInterval;

    public int videoTimeInterval => Interval_VideoTime;

    public static bool SwitchFullScreenAd() => IsOpenPauseAdvert || IsOpenEndAdvert || IsOpenIapAdvert;

    public static bool HasAdVideo()
    {
        if (Publisher.HasVideo) return true;
        EventWithSwitchScreenAndType("VIDEO_NORESOURCE", EventKind.NONE, "");
        EventWithJson("AD_STATE", "NO_AD");
        return false;
    }

    /// <summary>Shows a video. The publisher reports how it went to <see cref="OnVideo"/>. If there is nothing to show, the player is told at once.</summary>
    public static void ShowAdVideo(VideoStatus status)
    {
        videoStatus = status;
        if (status == VideoStatus.FREETOKEN && Instance?.CheckCanWatchVideo() != true) return;
        if (HasAdVideo())
        {
            Mixer.MasterVolume = 0;
            Publisher.ShowVideo();
        }
        else
        {
            Screens.Current.ExplainVideo("NO_VIDEO_NOW");
        }
    }

    public static void showInterstitialAd(VideoStatus vidStatus)
    {
        videoStatus = vidStatus;
        if (vidStatus != VideoStatus.FREETOKEN || SwitchFullScreenAd()) Publisher.ShowInterstitial();
    }

    // ---- free coins ----

    /// <summary>Whether the player may watch a free-coin video now. If not, they are told why.</summary>
    public bool CheckCanWatchVideo()
    {
        var reason = GetVideoWatchedCount() < 1 ? "NONE_VIDEO_ANDROID" : Interval_VideoTime >= 1 ? "Time_Interval_Text_ANDROID" : null;
        if (reason is null) return true;
        Screens.Current.ExplainVideo(reason);
        return false;
    }

    /// <summary>Free-coin videos left today.</summary>
    public int GetVideoWatchedCount()
    {
        if (SaveGameManager.VideoCountKey.Length > 0 && GiftManager.IsPassDay(SaveGameManager.VideoCountKey))
            (SaveGameManager.HasWatchedVideoCount, SaveGameManager.CanWatchVideoCount) = (0, -1);
        if (SaveGameManager.CanWatchVideoCount < 1) SaveGameManager.CanWatchVideoCount = VideoAdvertRewardCount;
        return SaveGameManager.CanWatchVideoCount - SaveGameManager.HasWatchedVideoCount;
    }

    public void SetVideoWatchedCount()
    {
        SaveGameManager.VideoCountKey = Now();
        SaveGameManager.HasWatchedVideoCount++;
        SaveGameManager.Save();
    }

    static string Now() => Time.Clock().ToString();

    /// <summary>Begins the wait until the next video.</summary>
    public void resetVedioTimeInterval() => (Interval_VideoTime, m_secondsOfInterval) = (VideoAdvertRewardIntervalTime, 0);

    /// <summary>Counts down the seconds until the next video, but not while the game is paused.</summary>
    protected override void OnFrame()
    {
        if (Interval_VideoTime < 1) return;
        m_secondsOfInterval += Time.Delta;
        if (m_secondsOfInterval < 1) return;
        m_secondsOfInterval--;
        Interval_VideoTime--;
    }

    /// <summary>Coins that a video brings for each unlocked mountain.</summary>
    public int GetVideoCount() => VideoAdvertRewardAmount;

    public int AdRewardCount() => VideoAdvertRewardAmount * GetUnlockedMission();

    public int GetUnlockedMission() => MissionManager.Instance?.mainMissions.FindAll(static mission => mission.Unlocked).Count ?? 0;

    void PayFreeCoins()
    {
        var coins = AdRewardCount();
        SaveGameManager.AddCoins(coins);
        EventWithJson("ADVIEW_REWARD_COUNT", "");
        resetVedioTimeInterval();
        SetVideoWatchedCount();
        Screens.Current.ShowVideoReward(coins);
    }

    /// <summary>Whether a promotion is due, which is once a day. Asking counts as having shown it.</summary>
    public bool GetPromotionStatus()
    {
        if (SaveGameManager.PromotionKey.Length > 0 && !GiftManager.IsPassDay(SaveGameManager.PromotionKey)) return false;
        SaveGameManager.PromotionKey = Now();
        SaveGameManager.Save();
        return true;
    }

    // ---- what the publisher reports ----

    public void OnVideo(AdEvent result)
    {
        Mixer.MasterVolume = 1;
        var finished = result == AdEvent.Finished;
        EventWithSwitchScreenAndType(finished ? "VIDEO_WATCH_FINISHED" : "VIDEO_WATCH_NOFINISHED", EventKind.NONE, "");
        if (result < 0 || (result >= AdEvent.Other && videoStatus != VideoStatus.RELIVE))
        {
            Screens.Current.ExplainVideo("REWARD_VIDEO_FAIL");
            EventWithJson("AD_STATE", "FAIL");
        }
        if (videoStatus != VideoStatus.FREETOKEN) Screens.Current.FinishVideo(videoStatus, finished, result is AdEvent.Closed or AdEvent.ShowFailed);
        else if (finished) PayFreeCoins();
        SaveGameManager.Save();
    }

    public void OnInterstitial(AdEvent result)
    {
        if (result == AdEvent.Shown && videoStatus == VideoStatus.FREETOKEN) PayFreeCoins();
    }

    public static void ShowBanner() { }

    public static void HideBanner() { }

    // ---- countdowns ----

    public string GetformatTime(int timer) => formatTime = $"{timer / 60:00}:{timer % 60:00}";

    /// <summary>Counts down on a label, and calls the action when it is over.</summary>
    public void GetformatTime(Label? label, int timer, Action? action)
    {
        StartRoutine(Count());

        IEnumerator Count()
        {
            while (timer >= 1)
            {
                timer--;
                yield return new WaitSeconds(1);
                if (label.OrNull() is not null) label!.text = GetformatTime(timer);
            }
            action?.Invoke();
        }
    }
}
