using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Tells the player that there are too few coins or tokens in the purse.</summary>
public sealed class GUIPiece_HubGetCoins : GUIDialog
{
    public Sound?[] showSounds = [];
    public GUIButton? earnButton, cancelButton;
    public float cancelButtonEarnOffsetX = -420;
    public Label? TokenLabel;

    public Label? messageLabel, hintLabel;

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

    /// <param name="isToken">True if tokens are missing, false if coins are.</param>
    /// <param name="cancelAction">Called if the player closes the dialog without watching a video.</param>
    public void ShowCoinOrToken(bool isToken, Action? cancelAction)
    {
        Show();
        cancelClick = cancelAction;
        showAd = isToken && OrvikSDKManager.HasAdVideo();
        GUIUtils.SetTerm(messageLabel, isToken ? GameConst.Tip.TOKEN_NOT_ENOUGH : GameConst.Tip.COIN_NOT_ENOUGH);
        var canBuyCoins = !isToken && Reward_Coins.Container is { Sale: Item.SaleState.ForSale, IsAffordable: true };
        GUIUtils.SetTerm(hintLabel, canBuyCoins ? "COINS_FOR_TOKENS" : "SHOP_ONLY_A_MOTH");
        if (showAd) ResetAd();
        if (cancelButton is not null)
            cancelButton.Object.LocalPosition = m_getCoinsCancelButtonInitialPos + (showAd ? new Vector3(cancelButtonEarnOffsetX, 0, 0) : Vector3.Zero);
        earnButton?.Object.SetActive(showAd);
        SoundManager.Instance?.PlayRandomSound(showSounds, SoundGroup.UI);
    }

    /// <summary>Tells a player who cannot pay for something how much is missing, and makes the purse pulse.</summary>
    public static void ShowFor(Item item)
    {
        var purse = GUIPiece.Get<GUIPiece_HubCoinCount>();
        if (item.IsPaidWithTokens) purse?.ShowOutOfTokens();
        else purse?.ShowOutOfCoins();
        if (item.IsPaidWithTokens) ShowForTokens(item.Price);
        else ShowMissing(GameConst.Tip.COIN_NOT_ENOUGH, "COINS_MISSING", item.Price - SaveGameManager.Coins);
    }

    /// <summary>Tells the player how many tokens are missing for a price. Leaves the purse alone, as there may be none on screen.</summary>
    public static void ShowForTokens(int price) => ShowMissing(GameConst.Tip.TOKEN_NOT_ENOUGH, "TOKENS_MISSING", price - SaveGameManager.Tokens);

    static void ShowMissing(string title, string term, int missing)
    {
        GameTools.PopWindows(title, "", null);
        GUIUtils.SetTerm(GUIPiece.Get<GUIPiece_HubGetCoins>()?.messageLabel, term, missing.ToString("N0", Localisation.NumberFormat));
    }

    /// <summary>Would make the video button count down to the next video, but nothing sets that button.</summary>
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

    /// <summary>Closing the dialog with a key counts as cancelling, too.</summary>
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
