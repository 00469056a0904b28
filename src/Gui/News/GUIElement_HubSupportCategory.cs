namespace Vornhale.Gui;

/// <summary>What a letter can be about.</summary>
public sealed class GUIElement_HubSupportCategory : GUIElement_Base
{
    public Label? nameLabel;
    public GUIButton? button;
}
