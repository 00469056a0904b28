namespace Vornhale.Gui;

/// <summary>Four things of the shop on one picture; it leads to the first that the player does not own. Nobody opens it.</summary>
public sealed class GUIPiece_PushGift : GUIDialog
{
    const int Advertised = 4;

    public GUIButton? closeButton, m_EnterButton;
    public GUITransition? m_transition;
    public TextureResourceLoader? mTexture;
    public Item[] items = [];

    protected override GUIButton? SafeAnswer => closeButton;

    /// <summary>Whoever owns all of it is not asked.</summary>
    protected override void OnShowing()
    {
        base.OnShowing();
        if (items.Take(Advertised).All(static item => item.Unlocked))
        {
            Hide();
            return;
        }
        GUIUtils.Listen(closeButton, OnCloseDelegate);
        GUIUtils.Listen(m_EnterButton, ItemDelegate);
        m_transition?.Show();
        if (mTexture is not null) mTexture.TextureName = "Texture/gift/gift";
    }

    protected override void OnHiding()
    {
        base.OnHiding();
        if (closeButton is not null) closeButton.Clicked -= OnCloseDelegate;
        if (m_EnterButton is not null) m_EnterButton.Clicked -= ItemDelegate;
    }

    public void OnCloseDelegate(GUIButton button) => Hide();

    public void ItemDelegate(GUIButton button)
    {
        var item = Array.Find(items, static item => !item.Unlocked);
        Hide();
        if (item is not null) GUIScreen_HubShop.GoToItem(item.Name);
    }
}
