namespace Vornhale.Game;

/// <summary>The album of the player's photos. Each is a plain picture file next to the saved progress.</summary>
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
        /// <summary>When it was taken: seconds since 1970, to be read as an unsigned number. After January 2038 it looks negative.</summary>
        public int screenshotId;
        public string imageName = "";

        /// <summary>0 for a photo that was found in the folder, but not in the list.</summary>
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

    /// <summary>Texts for the platform's way of sharing. They have no effect here.</summary>
    public string shareText = "SHARE_PHOTO_TEXT", shareTitle = "SHARE_PHOTO_TITLE", shareNativePromptText = "SHARE_PHOTO_NATIVEPROMPT";

    /// <summary>All photos, oldest first.</summary>
    public List<Screenshot> Screenshots { get; } = [];

    public bool HighQualityPhotosEnabled
    {
        get => Preferences.GetInt("high_quality_photos") == 1;
        set => Preferences.SetInt("high_quality_photos", value ? 1 : 0, isChosen: true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        LoadIndex();
        StartRoutine(LoadPictures());
    }

    Screenshot? Find(int screenshotId) => Screenshots.Find(photo => photo.screenshotId == screenshotId);

    /// <summary>Always false. Photos are plain files, so players who want to share one can take it from the folder.</summary>
    public static bool IsSharingAvailable() => false;

    /// <summary>Has no effect, as the platform offers no way to share a photo.</summary>
    public void ShareScreenshot(int screenshotId) { }

    public string GetImageFullPath(int screenshotId) => GetFullPath(Find(screenshotId)?.imageName);

    public string GetThumbnailImageFullPath(int screenshotId) => GetFullPath(Find(screenshotId)?.thumbnailName);

    static string GetFullPath(string? name) => string.IsNullOrEmpty(name) ? "" : Runtime.Platform.System.DataPath + "/" + name;

    public void AddScreenshotViewCount(int screenshotId)
    {
        if (Find(screenshotId) is not { } photo) return;
        photo.viewCount++;
        SaveIndex();
    }

    public void MarkAllScreenshotsViewed()
    {
        var hasNew = false;
        foreach (var photo in Screenshots)
        {
            if (photo.viewCount != 0) continue;
            photo.viewCount = 1;
            hasNew = true;
        }
        if (hasNew) SaveIndex();
    }

    /// <summary>Deletes a photo. If its files cannot be deleted, it stays in the album.</summary>
    public void DeleteImage(int screenshotId)
    {
        if (Find(screenshotId) is not { } photo) return;
        var isGone = DataFolder.Delete(photo.imageName);
        if (!DataFolder.Delete(photo.thumbnailName) || !isGone) return;
        Screenshots.Remove(photo);
        SaveIndex();
    }
}
