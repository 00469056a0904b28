namespace Vornhale.Gui;

/// <summary>Follows a thing in the cabin and opens the page behind it.</summary>
public sealed class GUIButton_WorldHubObject : GUIButton
{
    public GUIScreen? screen;
    public string backgroundName = "profile";
    public SceneObject? target;
}
