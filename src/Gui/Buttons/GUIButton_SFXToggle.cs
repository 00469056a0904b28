/*
 * Passes the toggle on to the sound manager's effects flag; without a manager it reads as off.
 */
namespace Vornhale.Gui;

/// <summary>Switches sound effects on and off.</summary>
public sealed class GUIButton_SFXToggle : GUIButton_SettingToggle
{
    protected override bool IsOn
    {
        get => SoundManager.Instance is { SFXEnabled: true };
        set { if (SoundManager.Instance is { } sounds) sounds.SFXEnabled = value; }
    }
}
