/*
 * Offers a video in return for a free token, or just a close button when videos are switched off.
 */
namespace Vornhale.Gui;

/// <summary>A mountain is still closed; a video would bring coins.</summary>
public sealed class GUIPiece_NoToken : GUIPiece
{
    public GUIButton? adverButton, closeButton;

    protected override void OnCreated()
    {
        base.OnCreated();
        // The switch is read once, at creation, so a later change does not reach this piece.
        if (OnlineSwitchConfig.GetSwitchByKey(OnlineSwitchConfig.SWITCH_VIDEO_AD_ALL)) GUIUtils.Listen(adverButton, OnAdverButtonClicked);
        else adverButton?.Object.SetActive(false);
        GUIUtils.Listen(closeButton, OnCloseButtonClicked);
    }

    public void OnAdverButtonClicked(GUIButton button) => OrvikSDKManager.ShowAdVideo(OrvikSDKManager.VideoStatus.FREETOKEN);

    public void OnCloseButtonClicked(GUIButton button) => Hide();
}
