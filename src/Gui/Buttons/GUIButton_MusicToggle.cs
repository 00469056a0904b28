namespace Vornhale.Gui;

/// <summary>Switches the music on and off.</summary>
public sealed class GUIButton_MusicToggle : GUIButton
{
    public SceneObject? activeSprite, inactiveSprite;

    protected override void DoClick()
    {
        if (SoundManager.Instance is { } sounds) sounds.MusicEnabled = !sounds.MusicEnabled;
        Refresh();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Refresh();
    }

    void Refresh()
    {
        var isOn = SoundManager.Instance is { MusicEnabled: true };
        activeSprite?.SetActive(isOn);
        inactiveSprite?.SetActive(!isOn);
        if (toggleMode == ToggleMode.Toggle) IsSelected = isOn;
    }
}
