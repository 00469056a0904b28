namespace Vornhale.Gui;

/// <summary>Switches a setting on and off, and shows whether it is on. The setting itself is stored elsewhere.</summary>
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
