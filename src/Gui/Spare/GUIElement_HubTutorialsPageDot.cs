/*
 * Switches the selected mark of a page dot on or off through a write-only property.
 */
namespace Vornhale.Gui;

/// <summary>Which page is open.</summary>
public sealed class GUIElement_HubTutorialsPageDot : GUIElement_Base
{
    public SceneObject? selectedObject, unselectedObject;
    public GUIButton? button;

    public bool IsSelected { set => selectedObject?.SetActive(value); }
}
