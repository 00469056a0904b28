/*
 * Hands the outcome of a video to the screen or piece that its purpose belongs to, and fills the
 * pages that explain or reward it before showing them. Only RELIVE is also told whether the video
 * failed. An outcome with another purpose, or whose receiver does not exist, is ignored.
 */
namespace Vornhale.Gui;

// What happens after a video, or if there is none.
public sealed partial class GUIScreenManager
{
    void IScreens.FinishVideo(OrvikSDKManager.VideoStatus purpose, bool finished, bool hasFailed)
    {
        if (purpose == OrvikSDKManager.VideoStatus.RELIVE) GUIScreen.Get<GUIScreen_GameDead>()?.CallbackVedioReward(finished, hasFailed);
        else if (purpose == OrvikSDKManager.VideoStatus.DOUBLECOIN) GUIScreen.Get<GUIScreen_GameOver>()?.CallbackVedioReward(finished);
        else if (purpose == OrvikSDKManager.VideoStatus.BUFFER) GUIPiece.Get<GUIPiece_OrvikVideo>()?.CallbackVedioReward(finished);
    }

    void IScreens.ExplainVideo(string term)
    {
        if (GUIPiece.Get<GUIPiece_Reward>() is not { } page) return;
        page.changeMessageText(GUIUtils.GetTermTranslation(term));
        page.Show();
    }

    void IScreens.ShowVideoReward(int coins)
    {
        if (GUIPiece.Get<GUIPiece_VideoReward>() is not { } page) return;
        page.SetValue(coins);
        page.Show();
    }
}
