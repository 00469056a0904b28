namespace Vornhale.Gui;

/// <summary>Sets whether the game takes photos of great moments by itself.</summary>
public sealed class GUIButton_AutomaticPhotosToggle : GUIButton_SettingToggle
{
    protected override bool IsOn { get => !TrickShotManager.DisableAutomaticPhotos; set => TrickShotManager.DisableAutomaticPhotos = !value; }
}
