namespace Vornhale.Game;

/// <summary>The album of the player's photos. Empty until photos can be taken.</summary>
public sealed partial class ScreenshotManager : Singleton<ScreenshotManager>
{
    public sealed class QualitySettings
    {
        public int imageHight = 1024;
        public int antiAliasing = 1;
        public int jpgEncodeQuality = 90;
    }

    public sealed class Screenshot
    {
        public int screenshotId;
        public string imageName = "";
        public int imageWidth, imageHeight;
        public string thumbnailName = "";
        public int thumbnailWidth, thumbnailHeight;
        public string mission = "";
        public string costume = "";
        public int score;
        public int viewCount;
    }

    public float aspectRatio = 1;
    public QualitySettings defaultQualitySettings = new(), highQualitySettings = new();
    public int thumbnailImageSize = 256;
    public string shareText = "SHARE_PHOTO_TEXT", shareTitle = "SHARE_PHOTO_TITLE", shareNativePromptText = "SHARE_PHOTO_NATIVEPROMPT";

    public List<Screenshot> Screenshots { get; } = [];

    public bool HighQualityPhotosEnabled
    {
        get => Preferences.GetInt("high_quality_photos") == 1;
        set => Preferences.SetInt("high_quality_photos", value ? 1 : 0);
    }

    public static bool IsSharingAvailable() => false;

    public void ShareScreenshot(int screenshotId) { }

    public string GetImageFullPath(int screenshotId) => "";

    public string GetThumbnailImageFullPath(int screenshotId) => "";

    /// <summary>Answers with the photo's id, 0 when none was taken.</summary>
    public void TakeScreenshot(Action<int>? screenshotTakenCallback, float xOffsetPercentage, Func<CameraTarget>? mainCameraTargetCallback) =>
        screenshotTakenCallback?.Invoke(0);

    public void AddScreenshotViewCount(int screenshotId) { }

    public void MarkAllScreenshotsViewed() { }

    public void DeleteImage(int screenshotId) { }
}
