namespace Vornhale.Gui;

/// <summary>Opens the shop on one set of items.</summary>
public sealed class GUIButton_OpenShopTab : GUIButton
{
    public string itemSetName = "";
}
