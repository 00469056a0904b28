namespace Vornhale.Gui;

/// <summary>Tells what was won. Fill it, then show it.</summary>
public sealed class GUIPiece_Reward : GUIPiece
{
    public GUIButton? collectButton;
    public Label? messageText;
    public GUITransition? spriteIcon, tokens, coins;
    public Label? coinsCount, tokenCount;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (collectButton is not null) collectButton.Clicked += onCollectButtonClick;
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
