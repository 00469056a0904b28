namespace Vornhale.Game;

// One loaded picture serves all who show the photo.
public sealed partial class ScreenshotManager
{
    public void LoadImage(Material material, int screenshotId) { }

    public void LoadImage(Picture uiTexture, int screenshotId) { }

    public void UnloadImage(Material material, int screenshotId) { }

    public void UnloadImage(Picture uiTexture, int screenshotId) { }

    public void LoadThumbnailImage(Material material, int screenshotId) { }

    public void LoadThumbnailImage(Picture uiTexture, int screenshotId) { }

    public void UnloadThumbnailImage(Material material, int screenshotId) { }

    public void UnloadThumbnailImage(Picture uiTexture, int screenshotId) { }
}
