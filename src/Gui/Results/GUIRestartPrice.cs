namespace Vornhale.Gui;

/// <summary>On the button that begins an event anew: its price in tokens, or that it is free, as long as the last ride was not worth much.</summary>
public sealed class GUIRestartPrice : Component
{
    public SceneObject? tokenRestartFreeObject, tokensObject;
    public Label? tokensLabel;

    /// <summary>Writes the price. Whoever cannot pay may press all the same, and is told how much is missing.</summary>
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
