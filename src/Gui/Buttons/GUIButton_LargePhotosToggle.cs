/*
 * Passes the toggle on to the screenshot manager; without a manager it reads as off and changes
 * are dropped.
 */
namespace Vornhale.Gui;

/// <summary>Switches between large and small photos.</summary>
public sealed class GUIButton_LargePhotosToggle : GUIButton_SettingToggle
{
    protected override bool IsOn
    {
        get => ScreenshotManager.Instance is { HighQualityPhotosEnabled: true };
        set { if (ScreenshotManager.Instance is { } photos) photos.HighQualityPhotosEnabled = value; }
    }
}
