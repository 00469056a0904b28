namespace Vornhale.Gui;

/// <summary>Tells the player that the purse holds too little.</summary>
public sealed class GUIPiece_HubGetCoins : GUIPiece
{
    public Sound?[] showSounds = [];
    public GUIButton? earnButton, cancelButton;
    public float cancelButtonEarnOffsetX = -420;
    public Label? TokenLabel;

    public void ShowCoinOrToken(bool isToken, Action? cancelAction) { }

    public void ResetAd() { }
}
