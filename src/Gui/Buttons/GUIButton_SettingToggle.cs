namespace Vornhale.Gui;

/// <summary>Switches something on and off that others own, and shows how it stands.</summary>
public abstract class GUIButton_SettingToggle : GUIButton
{
    public SceneObject? activeSprite, inactiveSprite;

    protected abstract bool IsOn { get; set; }

    protected override void DoClick()
    {
        IsOn = !IsOn;
        Refresh();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Refresh();
    }

    void Refresh()
    {
        var isOn = IsOn;
        activeSprite?.SetActive(isOn);
        inactiveSprite?.SetActive(!isOn);
        if (toggleMode == ToggleMode.Toggle) IsSelected = isOn;
    }
}
