using System.Collections;
using System.Numerics;

namespace Vornhale.Game;

// Taking photos, from the shutter to the file.
public sealed partial class ScreenshotManager
{
    /// <summary>Photos that have been taken, but are not in the album yet.</summary>
    readonly List<int> m_idsUnderWay = [];

    /// <summary>Takes a photo. The callback gets its id once it is safely stored, or 0 if that failed.</summary>
    /// <param name="screenshotTakenCallback">Gets the photo's id, or 0.</param>
    /// <param name="xOffsetPercentage">How far right of the middle the photo lies, as a fraction of the window's width.</param>
    /// <param name="mainCameraTargetCallback">Returns the view to take the photo from; null for what the player sees.</param>
    public void TakeScreenshot(Action<int>? screenshotTakenCallback, float xOffsetPercentage, Func<CameraTarget>? mainCameraTargetCallback)
    {
        var target = mainCameraTargetCallback?.Invoke();

        // Turns the figures' heads towards the photo's viewpoint one frame before the photo is drawn. The camera itself is back in its place before this frame
        // is drawn, so Draw has to move it again.
        if (target is not null) MainCamera.Instance?.SnapToTemporaryTarget(target);
        StartRoutine(Take(screenshotTakenCallback, xOffsetPercentage, target));
    }

    IEnumerator Take(Action<int>? answer, float xOffset, CameraTarget? target)
    {
        yield return null;
        yield return WaitEndOfFrame.Instance;
        var quality = HighQualityPhotosEnabled ? highQualitySettings : defaultQualitySettings;
        int width = (int)(quality.imageHight * aspectRatio), height = quality.imageHight;
        if (Draw(quality, width, xOffset, target) is not { } pixels)
        {
            answer?.Invoke(0);
            yield break;
        }

        var mission = Mission.Instance;
        var id = NextId();
        var photo = new Screenshot
        {
            screenshotId = id, imageName = ImageNameOf(id), imageWidth = width, imageHeight = height,
            thumbnailName = ThumbnailNameOf(id), thumbnailWidth = thumbnailImageSize, thumbnailHeight = thumbnailImageSize,
            mission = mission?.Name ?? "", costume = ItemManager.Instance?.GetItemSet("costume")?.EquippedItem?.Name ?? "", score = mission?.Score ?? 0,
        };
        m_idsUnderWay.Add(id);
        var (thumbnail, size) = (new uint[thumbnailImageSize * thumbnailImageSize], thumbnailImageSize);
        var image = DataFolder.WriteLater(photo.imageName, () => Jpeg.Write(pixels, width, height, quality.jpgEncodeQuality));
        var small = DataFolder.WriteLater(photo.thumbnailName, () =>
        {
            Shrink(pixels, width, height, thumbnail, size);
            return Jpeg.Write(thumbnail, size, size, quality.jpgEncodeQuality);
        });
        while (!small.IsDone) yield return null;
        m_idsUnderWay.Remove(id);
        if (image.HasWorked && small.HasWorked)
        {
            Screenshots.Add(photo);
            var index = SaveIndex();
            while (!index.IsDone) yield return null;
            if (index.HasWorked)
            {
                m_references.Add(new(photo)
                {
                    image = Show(photo.imageName, pixels, width, height),
                    thumbnail = Show(photo.thumbnailName, thumbnail, size, size)
                });
                answer?.Invoke(id);
                yield break;
            }
            Screenshots.Remove(photo);
        }

        // Deletes both files, or what is left of the photo would come back at the next start.
        DataFolder.Delete(photo.imageName);
        DataFolder.Delete(photo.thumbnailName);
        answer?.Invoke(0);
    }

    int NextId()
    {
        var id = (int)new DateTimeOffset(Time.Clock()).ToUnixTimeSeconds();
        while (Find(id) is not null || m_idsUnderWay.Contains(id)) id++;
        return id;
    }

    /// <summary>Draws the world once more, at the photo's own size. The window may be narrower than the photo.</summary>
    static uint[]? Draw(QualitySettings quality, int photoWidth, float xOffset, CameraTarget? target)
    {
        if (MainCamera.Instance is not { Camera: { } camera } main) return null;
        if (target is not null) main.SnapToTemporaryTarget(target);
        var window = Runtime.Platform.Window;
        var width = Math.Max(photoWidth, window.Width * quality.imageHight / Math.Max(1, window.Height));
        var left = Math.Clamp((int)(xOffset * width + (width * 0.5f - photoWidth / 2)), 0, width - photoWidth);
        var (before, picture) = (camera.target, new RenderTexture("photo", photoWidth, quality.imageHight, quality.antiAliasing));

        // Whatever lies outside the photo is not drawn at all: in a normal window, that would be nearly half of the work and of the memory.
        camera.target = new RenderTexture("window", width, quality.imageHight);
        var (scale, middle) = (width / (float)photoWidth, (2f * left + photoWidth) / width - 1);
        camera.customProjection = camera.ProjectionMatrix * new Matrix4x4(scale, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, -scale * middle, 0, 0, 1);
        camera.target = picture;
        SkyDomeCamera.Instance?.DrawInto(picture);
        camera.Draw();
        (camera.target, camera.customProjection) = (before, null);

        var pixels = Runtime.Platform.Graphics.ReadPixels(picture, 0, 0, photoWidth, quality.imageHight);
        Runtime.Platform.Graphics.Release(picture);
        if (target is not null) main.RevertFromTemporaryTarget();

        // A photo is opaque, whatever shone through while it was drawn.
        for (var i = 0; i < pixels.Length; i++) pixels[i] |= 0xFF000000;
        return pixels;
    }

    /// <summary>Makes the thumbnail. If the photo is not square, this shows its middle.</summary>
    static void Shrink(uint[] pixels, int width, int height, uint[] thumbnail, int size)
    {
        int side = Math.Min(width, height), left = (width - side) / 2, top = (height - side) / 2;
        for (var y = 0; y < size; y++)
            for (var x = 0; x < size; x++)
                thumbnail[y * size + x] = pixels[(top + y * side / size) * width + left + x * side / size];
    }
}
