namespace Vornhale.Gui;

/// <summary>Whether somebody takes photos of great moments.</summary>
public sealed class GUIButton_AutomaticPhotosToggle : GUIButton_SettingToggle
{
    protected override bool IsOn { get => !TrickShotManager.DisableAutomaticPhotos; set => TrickShotManager.DisableAutomaticPhotos = !value; }
}
