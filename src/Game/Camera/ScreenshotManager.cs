namespace Vornhale.Game;

/// <summary>The album of the player's photos. Each is a plain picture file beside his progress.</summary>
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
        /// <summary>When it was taken: seconds since 1970, to be read without a sign. After January 2038 it looks as if it were below 0.</summary>
        public int screenshotId;
        public string imageName = "";

        /// <summary>0 when nobody has looked yet.</summary>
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

    /// <summary>Texts for whatever the platform shares by. Of no effect here.</summary>
    public string shareText = "SHARE_PHOTO_TEXT", shareTitle = "SHARE_PHOTO_TITLE", shareNativePromptText = "SHARE_PHOTO_NATIVEPROMPT";

    /// <summary>The oldest first.</summary>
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

    /// <summary>Photos are plain files: whoever wants to share one takes it from the folder.</summary>
    public static bool IsSharingAvailable() => false;

    /// <summary>Hands the photo to whatever the platform shares by; here there is nothing of that kind.</summary>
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

    /// <summary>A photo whose files cannot be deleted stays in the album.</summary>
    public void DeleteImage(int screenshotId)
    {
        if (Find(screenshotId) is not { } photo) return;
        var isGone = DataFolder.Delete(photo.imageName);
        if (!DataFolder.Delete(photo.thumbnailName) || !isGone) return;
        Screenshots.Remove(photo);
        SaveIndex();
    }
}
