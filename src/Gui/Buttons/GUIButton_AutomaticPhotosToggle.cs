namespace Vornhale.Gui;

/// <summary>Switches the photos that the game takes of great moments by itself.</summary>
public sealed class GUIButton_AutomaticPhotosToggle : GUIButton_SettingToggle
{
    protected override bool IsOn { get => !TrickShotManager.DisableAutomaticPhotos; set => TrickShotManager.DisableAutomaticPhotos = !value; }
}
