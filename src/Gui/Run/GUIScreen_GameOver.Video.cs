namespace Vornhale.Gui;

// Twice the coins for a video. No button asks for one here.
public sealed partial class GUIScreen_GameOver
{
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
