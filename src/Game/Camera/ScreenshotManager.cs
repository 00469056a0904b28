namespace Vornhale.Game;

/// <summary>The album of the player's photos. Empty until photos can be taken.</summary>
public sealed class ScreenshotManager : Singleton<ScreenshotManager>
{
    public sealed class Screenshot
    {
        public int screenshotId;
        public string imageName = "";
        public string thumbnailName = "";
        public string mission = "";
        public string costume = "";
        public int score;
        public int viewCount;
    }

    public float aspectRatio = 1;

    public List<Screenshot> Screenshots { get; } = [];

    public bool HighQualityPhotosEnabled
    {
        get => Preferences.GetInt("high_quality_photos") == 1;
        set => Preferences.SetInt("high_quality_photos", value ? 1 : 0);
    }

    public static bool IsSharingAvailable() => false;

    /// <summary>Answers with the photo's id, 0 when none was taken.</summary>
    public void TakeScreenshot(Action<int>? screenshotTakenCallback, float xOffsetPercentage, Func<CameraTarget>? mainCameraTargetCallback) =>
        screenshotTakenCallback?.Invoke(0);

    public void AddScreenshotViewCount(int screenshotId) { }

    public void MarkAllScreenshotsViewed() { }

    public void DeleteImage(int screenshotId) { }
}
