/*
 * Passes the toggle on to the sound manager's music flag; without a manager it reads as off.
 */
namespace Vornhale.Gui;

/// <summary>Switches the music on and off.</summary>
public sealed class GUIButton_MusicToggle : GUIButton_SettingToggle
{
    protected override bool IsOn
    {
        get => SoundManager.Instance is { MusicEnabled: true };
        set { if (SoundManager.Instance is { } sounds) sounds.MusicEnabled = value; }
    }
}
