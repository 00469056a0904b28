namespace Vornhale.Gui;

/// <summary>The tokens alone.</summary>
public sealed class GUIPiece_HubTokenCount : GUIPiece
{
    public GUIButton? button;
    public Label? tokenCountLabel;

    /// <summary>On which the shop opens.</summary>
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
