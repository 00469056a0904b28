namespace Vornhale.Gui;

// What comes of videos.
public sealed partial class GUIScreenManager
{
    void IScreens.FinishVideo(OrvikSDKManager.VideoStatus purpose, bool finished, bool hasFailed)
    {
        if (purpose == OrvikSDKManager.VideoStatus.RELIVE) GUIScreen.Get<GUIScreen_GameDead>()?.CallbackVedioReward(finished, hasFailed);
        else if (purpose == OrvikSDKManager.VideoStatus.DOUBLECOIN) GUIScreen.Get<GUIScreen_GameOver>()?.CallbackVedioReward(finished);
    }
}
