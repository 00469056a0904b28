namespace Vornhale.Gui;

/// <summary>Whether photos are kept large.</summary>
public sealed class GUIButton_LargePhotosToggle : GUIButton_SettingToggle
{
    protected override bool IsOn
    {
        get => ScreenshotManager.Instance is { HighQualityPhotosEnabled: true };
        set { if (ScreenshotManager.Instance is { } photos) photos.HighQualityPhotosEnabled = value; }
    }
}
