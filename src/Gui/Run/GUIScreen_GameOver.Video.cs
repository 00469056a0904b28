namespace Vornhale.Gui;

// What the publisher shows after a run, and twice the coins for a video. No button asks for one here.
public sealed partial class GUIScreen_GameOver
{
    float m_nextAdvertTime;

    /// <summary>A full screen, but not after every short run.</summary>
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
