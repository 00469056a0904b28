namespace Vornhale.Gui;

/// <summary>Shows one of two objects, as its own is selected or not.</summary>
public sealed class GUISelectedToggle : Component, IUiEvents
{
    public SceneObject? defaultObject, selectedObject;

    protected override void OnCreated() => OnSelect(false);

    public void OnSelect(bool isSelected)
    {
        defaultObject?.SetActive(!isSelected);
        selectedObject?.SetActive(isSelected);
    }
}
