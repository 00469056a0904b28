namespace Vornhale.Gui;

// The publisher's adverts after a run, and double the coins for watching a video. This screen has no button for the video.
public sealed partial class GUIScreen_GameOver
{
    float m_nextAdvertTime;

    /// <summary>Shows the adverts. The one that fills the screen does not come after every short run.</summary>
    void ShowAdverts()
    {
        if (OrvikSDKManager.IsOpenBannerAdvert) OrvikSDKManager.ShowBanner();
        if (!OrvikSDKManager.IsOpenEndAdvert || Time.RealNow < m_nextAdvertTime) return;
        m_nextAdvertTime = Time.RealNow + OrvikSDKManager.PEIAdvertIntervalTime;
        OrvikSDKManager.showInterstitialAd(default);
    }

    public void CallbackVedioReward(bool finished)
    {
        if (!finished || Mission.Instance is not { RewardVideo: true } mission) return;
        mission.RewardVideo = false;
        var coins = SaveGameManager.CurrentMissionTotalCoins;
        SaveGameManager.AddCoins(coins);
        WriteGain(new_RewardCoin, coins, factor: 2);
        if (GUIPiece.Get<GUIPiece_Reward>() is not { } page) return;
        page.changeMessageText("");
        page.setCoins(coins);
        page.Show();
    }
}
