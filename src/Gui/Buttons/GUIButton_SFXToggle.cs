namespace Vornhale.Gui;

/// <summary>Switches sound effects on and off.</summary>
public sealed class GUIButton_SFXToggle : GUIButton
{
    public SceneObject? activeSprite, inactiveSprite;

    protected override void DoClick()
    {
        if (SoundManager.Instance is { } sounds) sounds.SFXEnabled = !sounds.SFXEnabled;
        Refresh();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Refresh();
    }

    void Refresh()
    {
        var isOn = SoundManager.Instance is { SFXEnabled: true };
        activeSprite?.SetActive(isOn);
        inactiveSprite?.SetActive(!isOn);
        if (toggleMode == ToggleMode.Toggle) IsSelected = isOn;
    }
}
