namespace Vornhale.Gui;

/// <summary>The price on the button that restarts an event: a number of tokens, or "free" after a ride with a poor score.</summary>
public sealed class GUIRestartPrice : Component
{
    public SceneObject? tokenRestartFreeObject, tokensObject;
    public Label? tokensLabel;

    /// <summary>Shows the price. Players who cannot pay can press the button all the same, and are told how much is missing.</summary>
    public void Show(Mission mission)
    {
        var price = mission.TokensToRestart;
        Object.SetActive(mission.tokensToPlay > 0);
        tokenRestartFreeObject?.SetActive(price == 0);
        tokensObject?.SetActive(price > 0);
        if (tokensLabel is not null) tokensLabel.text = price.ToString();
        if (Object.GetAbove<GUIButton>() is not { } button) return;
        (button.isDear, button.allowDisabledClicks, button.IsDisabled) = (price > 0, true, !mission.CanPayRestart);
    }
}
