/*
 * Shares the selected photo through a popup, handles the network and album buttons, and pays a
 * reward for the first share. OnShareClicked opens the popup and enters State.Sharing;
 * PerformSharing hands the photo over and moves on to State.FinishSharing; FinishSharing closes
 * the popup and returns to IdlePhoto. The network buttons meet in ShareWithNetwork and leave the
 * state alone. CallbackShareReward also leads to State.FinishSharing, whether or not sharing
 * succeeded.
 */
namespace Vornhale.Gui;

// Sharing photos, on platforms that support it. Elsewhere the buttons stay hidden.
public sealed partial class GUIScreen_HubPhotos
{
    /// <summary>
    /// Tokens for the first share. The same amount is added to the save game, reported and shown,
    /// so the three agree.
    /// </summary>
    const int ShareReward = 50;

    public GUIButton? shareQqButton, ShareWechatMomentButton, shareSinaButton, shareWeichatContactButton, savePhotoToAlbumButton;
    public GUITransition? shareQqButtonTransition, ShareWechatMomentButtonTransition, shareSinaButtonTransition, shareWeichatContactButtonTransition;

    /// <summary>Terms for the texts that a network would be sent with a photo. They have no effect here.</summary>
    public string[] shareTextArray = [];
    public GUITransition? shareDescribeTransition;

    void SetUpSharing()
    {
        GUIUtils.Listen(shareQqButton, OnShareQqClicked);
        GUIUtils.Listen(ShareWechatMomentButton, OnShareWeimonClicked);
        GUIUtils.Listen(shareSinaButton, OnShareSinaClicked);
        GUIUtils.Listen(shareWeichatContactButton, OnShareWeiConClicked);
        GUIUtils.Listen(savePhotoToAlbumButton, OnSavePhotoToAlbumClicked);
    }

    public void hideSNSShare()
    {
        shareQqButtonTransition?.Hide();
        ShareWechatMomentButtonTransition?.Hide();
        shareSinaButtonTransition?.Hide();
        shareWeichatContactButtonTransition?.Hide();
    }

    /// <summary>
    /// Asks nothing about the platform: the network buttons are hidden in any case.
    /// </summary>
    public void checkSNSShare() => hideSNSShare();

    void OnShareClicked(GUIButton button)
    {
        if (!ScreenshotManager.IsSharingAvailable()) return;
        sharingPopup?.Show();
        // The focus moves into the popup, so that keys do not go on working the screen behind it.
        UiInput.Selected = sharingPopup?.Object;
        m_stateMachine.SetState(State.Sharing, false);
        AnalyticsManager.SendEvent("photo_share_clicked");
    }

    /// <summary>
    /// Does not wait for an outcome. The state moves on even if no photo is selected, so the popup
    /// is not left waiting.
    /// </summary>
    public void PerformSharing()
    {
        if (Thumbnail(m_selectedIndex) is { } chosen) ScreenshotManager.Instance?.ShareScreenshot(chosen.ScreenshotId);
        m_stateMachine.SetState(State.FinishSharing, false);
    }

    public void FinishSharing()
    {
        sharingPopup?.Hide();
        m_stateMachine.SetState(State.IdlePhoto, false);
        // The popup that held the focus is gone, so the focus goes back to the large photo.
        UiInput.Selected = photoButton?.Object;
    }

    public void OnShareQqClicked(GUIButton button) => ShareWithNetwork();

    public void OnShareWeimonClicked(GUIButton button) => ShareWithNetwork();

    public void OnShareSinaClicked(GUIButton button) => ShareWithNetwork();

    public void OnShareWeiConClicked(GUIButton button) => ShareWithNetwork();

    /// <summary>Only logs what a network would be sent, as none can be reached yet.</summary>
    void ShareWithNetwork()
    {
        if (Thumbnail(m_selectedIndex) is not { } chosen) return;
        AnalyticsManager.SendEvent("photo_share_clicked");
        Log.Info("imageName" + ScreenshotManager.Instance?.GetImageFullPath(chosen.ScreenshotId) + "\n");
    }

    /// <summary>
    /// Passes on the file's full path, not the photo's id. Without a selected photo nothing is
    /// called.
    /// </summary>
    public void OnSavePhotoToAlbumClicked(GUIButton button)
    {
        if (Thumbnail(m_selectedIndex) is { } chosen)
            OrvikSDKManager.SaveSharePhotoToAlbum(ScreenshotManager.Instance?.GetImageFullPath(chosen.ScreenshotId) ?? "");
    }

    /// <summary>Rewards the first photo that is shared, once in a save game.</summary>
    public void CallbackShareReward(bool success)
    {
        // IsFristShare is 0 until the reward is paid and 1 afterwards: the first success adds 50
        // tokens, a second adds none.
        if (success && SaveGameManager.IsFristShare == 0)
        {
            AnalyticsManager.SendEvent("CLICK_SHARD_");
            SaveGameManager.AddTokens(ShareReward);
            OrvikDataAnalytics.TrackReward(ShareReward, "PHOTO_REWARD", OrvikDataAnalytics.CurrencyType.TOKEN);
            // The tokens are already added, so without this piece only the message is missing.
            if (GUIPiece.Get<GUIPiece_Reward>() is { } reward)
            {
                reward.setToken(ShareReward);
                reward.changeMessageText(GUIUtils.GetTermTranslation("REWARD_VIDEO_SUCCESS"));
                reward.Show();
            }
            // Set before the save below, so that the tokens and the mark that they were paid are
            // stored together.
            SaveGameManager.IsFristShare = 1;
        }
        SaveGameManager.Save();
        SaveGameManager.Synchronise(false);
        shareDescribeTransition?.Hide();
        m_stateMachine.SetState(State.FinishSharing, false);
    }
}
