namespace Vornhale.Gui;

/// <summary>Sets whether flying cameras appear on the course, which take photos by themselves.</summary>
public sealed class GUIButton_AutomaticPhotosToggle : GUIButton_SettingToggle
{
    protected override bool IsOn { get => !TrickShotManager.DisableAutomaticPhotos; set => TrickShotManager.DisableAutomaticPhotos = !value; }
}
