namespace Vornhale.Gui;

/// <summary>The counter of the tokens alone, without coins and stars.</summary>
public sealed class GUIPiece_HubTokenCount : GUIPiece
{
    public GUIButton? button;
    public Label? tokenCountLabel;

    /// <summary>The item that the shop opens on after a click on the tokens.</summary>
    public Item? defaultTokenPack;

    int m_tokenCount;

    public void UpdateTokenCount()
    {
        m_tokenCount = SaveGameManager.Tokens;
        if (tokenCountLabel is not null) tokenCountLabel.text = m_tokenCount.ToString("N0", Localisation.NumberFormat);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(button, OnButtonClicked);
    }

    protected override void OnShowing()
    {
        base.OnShowing();
        UpdateTokenCount();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (m_tokenCount != SaveGameManager.Tokens) UpdateTokenCount();
    }

    void OnButtonClicked(GUIButton clicked)
    {
        if (GUIScreen.Get<GUIScreen_HubShop>() is not { } shop) return;
        shop.SelectItem(defaultTokenPack);
        shop.SetPruductTabs(true);
        shop.Open();
    }
}
