using System.Numerics;

namespace Vornhale.Gui;

/// <summary>
/// Tells players what they have won, or why there is nothing for them now. Fill in the rewards first, then show the dialog. Those that are not filled in stay
/// hidden.
/// </summary>
public sealed class GUIPiece_Reward : GUIDialog
{
    public GUIButton? collectButton;
    public Label? messageText;
    public GUITransition? spriteIcon, tokens, coins;
    public Label? coinsCount, tokenCount;

    /// <summary>Lays out the tokens and coins.</summary>
    public Grid? amounts;

    /// <summary>How much further down the message goes if there are no coins or tokens below it.</summary>
    const float WithoutAmount = 70;

    Vector3? m_messagePlace;

    protected override GUIButton? SafeAnswer => collectButton;

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(collectButton, onCollectButtonClick);
    }

    protected override void OnShowing()
    {
        base.OnShowing();

        // Hides what is left of the last gift, as it may still be fading out.
        foreach (var part in (ReadOnlySpan<GUITransition?>)[coins, tokens])
            if (part is { IsShowing: false }) part.SnapHide();
        amounts?.Reposition();
        if (messageText is null) return;
        m_messagePlace ??= messageText.Object.LocalPosition;
        var isCounted = coins is { IsShowing: true } || tokens is { IsShowing: true };
        messageText.Object.LocalPosition = m_messagePlace.Value - new Vector3(0, isCounted ? 0 : WithoutAmount, 0);
    }

    public void changeMessageText(string text)
    {
        if (messageText is not null) messageText.text = text;
    }

    public void setToken(int count) => Set(tokenCount, tokens, count);

    public void setCoins(int count) => Set(coinsCount, coins, count);

    public void spriteIconShow() => spriteIcon?.Show();

    public void onCollectButtonClick(GUIButton button) => Hide();

    static void Set(Label? label, GUITransition? part, int count)
    {
        if (label is not null) label.text = count.ToString("N0", Localisation.NumberFormat);
        part?.Show();
    }
}
