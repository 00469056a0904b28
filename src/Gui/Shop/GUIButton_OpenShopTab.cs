namespace Vornhale.Gui;

/// <summary>Opens the shop on one set of items.</summary>
public sealed class GUIButton_OpenShopTab : GUIButton
{
    public string itemSetName = "";

    protected override void DoClick()
    {
        if (GUIScreen.Get<GUIScreen_HubShop>() is not { } shop) return;
        shop.SelectItemSet(itemSetName);
        shop.SetPruductTabs(false);
        GUIScreen_HubScreenTransition.TransitionTo(shop, "shop");
    }
}
