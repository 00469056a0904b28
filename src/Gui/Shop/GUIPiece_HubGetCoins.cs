using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Tells the player that the purse holds too little.</summary>
public sealed class GUIPiece_HubGetCoins : GUIDialog
{
    public Sound?[] showSounds = [];
    public GUIButton? earnButton, cancelButton;
    public float cancelButtonEarnOffsetX = -420;
    public Label? TokenLabel;

    public Label? messageLabel;

    Vector3 m_getCoinsCancelButtonInitialPos;
    bool showAd;
    float m_videoTime;
    int m_secondsLeft;
    Action? cancelClick;

    protected override GUIButton? SafeAnswer => cancelButton;

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(earnButton, OnButtonClicked);
        GUIUtils.Listen(cancelButton, OnButtonClicked);
        m_getCoinsCancelButtonInitialPos = cancelButton?.Object.LocalPosition ?? Vector3.Zero;
    }

    /// <param name="isToken">Otherwise coins are lacking.</param>
    /// <param name="cancelAction">When the player leaves without having watched anything.</param>
    public void ShowCoinOrToken(bool isToken, Action? cancelAction)
    {
        Show();
        cancelClick = cancelAction;
        showAd = isToken && OrvikSDKManager.HasAdVideo();
        GUIUtils.SetTerm(messageLabel, isToken ? GameConst.Tip.TOKEN_NOT_ENOUGH : GameConst.Tip.COIN_NOT_ENOUGH);
        if (showAd) ResetAd();
        if (cancelButton is not null)
            cancelButton.Object.LocalPosition = m_getCoinsCancelButtonInitialPos + (showAd ? new Vector3(cancelButtonEarnOffsetX, 0, 0) : Vector3.Zero);
        earnButton?.Object.SetActive(showAd);
        SoundManager.Instance?.PlayRandomSound(showSounds, SoundGroup.UI);
    }

    /// <summary>Tells a player who cannot pay for something how much is missing, and shakes the purse.</summary>
    public static void ShowFor(Item item)
    {
        var purse = GUIPiece.Get<GUIPiece_HubCoinCount>();
        if (item.IsPaidWithTokens) purse?.ShowOutOfTokens();
        else purse?.ShowOutOfCoins();
        if (item.IsPaidWithTokens) ShowForTokens(item.Price);
        else ShowMissing(GameConst.Tip.COIN_NOT_ENOUGH, "COINS_MISSING", item.Price - SaveGameManager.Coins);
    }

    /// <summary>The same where no purse stands beside it.</summary>
    public static void ShowForTokens(int price) => ShowMissing(GameConst.Tip.TOKEN_NOT_ENOUGH, "TOKENS_MISSING", price - SaveGameManager.Tokens);

    static void ShowMissing(string title, string term, int missing)
    {
        GameTools.PopWindows(title, "", null);
        GUIUtils.SetTerm(GUIPiece.Get<GUIPiece_HubGetCoins>()?.messageLabel, term, missing.ToString("N0", Localisation.NumberFormat));
    }

    /// <summary>The video button counts down to the next one.</summary>
    public void ResetAd()
    {
        var videos = OrvikSDKManager.Instance;
        m_videoTime = videos?.GetVideoWatchedCount() > 0 ? Time.RealNow + videos.videoTimeInterval : 0;
        m_secondsLeft = -1;
        ShowCountdown();
    }

    void ShowCountdown()
    {
        var seconds = Math.Max(0, (int)MathF.Ceiling(m_videoTime - Time.RealNow));
        if (seconds == m_secondsLeft) return;
        m_secondsLeft = seconds;
        if (seconds == 0) GUIUtils.SetTerm(TokenLabel, "EARN_COINS");
        else if (TokenLabel is not null) TokenLabel.text = OrvikSDKManager.Instance!.GetformatTime(seconds);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (showAd) ShowCountdown();
    }

    void OnButtonClicked(GUIButton button)
    {
        if (button == earnButton) OrvikSDKManager.ShowAdVideo(OrvikSDKManager.VideoStatus.FREETOKEN);
        else Cancel();
        Hide();
    }

    /// <summary>Closing it by a key is a way to cancel, too.</summary>
    public override bool OnBack()
    {
        Cancel();
        return base.OnBack();
    }

    void Cancel()
    {
        var action = cancelClick;
        cancelClick = null;
        action?.Invoke();
    }

    public void OnEarnCoinsButtonClicked(GUIButton button) => GUIScreen.Get<GUIScreen_HubOffer>()?.ShowForZone("offer_shop");
}
