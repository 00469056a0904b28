namespace Vornhale.Gui;

/// <summary>One of the subjects that a letter can have.</summary>
public sealed class GUIElement_HubSupportCategory : GUIElement_Base
{
    public Label? nameLabel;
    public GUIButton? button;
}
