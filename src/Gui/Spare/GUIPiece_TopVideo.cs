/*
 * Offers an ad video for free tokens and shows a reward count. Creation and hiding both switch off
 * the sprites and most labels, so ShowRevive has to be called again for each new showing. A click
 * logs its source first and then starts the video.
 */
namespace Vornhale.Gui;

/// <summary>Offers coins for a video.</summary>
public sealed class GUIPiece_TopVideo : GUIPiece
{
    public Label? IntervalTime, IntervalText, RewardToken, TokenCount;
    public Sprite? reviveSprite, spriteBackground;

    protected override void OnCreated()
    {
        base.OnCreated();
        Clear();
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        Clear();
    }

    void Clear()
    {
        // TokenCount is not in the list, so it keeps its state. Parts that are not assigned are
        // skipped.
        foreach (var part in new Widget?[] { reviveSprite, spriteBackground, IntervalTime, IntervalText, RewardToken }) part?.Object.SetActive(false);
    }

    protected override void OnEnabled()
    {
        if (TokenCount is not null) TokenCount.text = (OrvikSDKManager.Instance?.AdRewardCount() ?? 0).ToString();
    }

    public void OnAdverButtonClicked(GUIButton button)
    {
        // Versus is checked first, so only PVP is logged if both screens are open. With neither
        // open, no CLICK_AD is sent.
        if (GUIScreen.Get<GUIScreen_HubVersus>() is { IsOpen: true }) OrvikSDKManager.EventWithJson("CLICK_AD", "PVP");
        else if (GUIScreen.Get<GUIScreen_HubShop>() is { IsOpen: true }) OrvikSDKManager.EventWithJson("CLICK_AD", "SHOP");
        OrvikSDKManager.EventWithSwitchScreenAndType("VIDEO", OrvikSDKManager.EventKind.CLICK, GUIScreenManager.CurrentScreen?.Name);
        OrvikSDKManager.ShowAdVideo(OrvikSDKManager.VideoStatus.FREETOKEN);
    }

    public void ShowRevive() => reviveSprite?.Object.SetActive(OnlineSwitchConfig.GetSwitchByKey(OnlineSwitchConfig.SWITCH_VIDEO_AD_ALL));

    public void SetRewardSprite(string spriteName) => GUIUtils.SetSprite(reviveSprite, spriteName);
}
