namespace Vornhale.Gui;

/// <summary>Holds the figure and the button of a mount to start on.</summary>
public sealed class GUIWorldHubStartingMount : Component
{
    public ModelRenderer? modelRenderer;
    public GUIButton? button;
}
