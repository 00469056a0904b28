/*
 * Shares each photo's full picture and thumbnail among the materials and widgets that show them.
 * The load methods only register a user and hand over a texture that is already there;
 * LoadPictures reads what is missing in the background and gives it to the users registered by
 * then. The unload methods clear the user and take it off its list, but release nothing:
 * LoadPictures does that on a later pass, once a list pair is empty.
 */
using System.Collections;
using System.Numerics;

namespace Vornhale.Game;

// Shows photos. Everything that shows the same picture shares one texture.
public sealed partial class ScreenshotManager
{
    /// <summary>A photo's pictures, and the materials and widgets that show them. A picture stays loaded for as long as any of them shows it.</summary>
    sealed class ScreenshotReference(Screenshot screenshot)
    {
        public readonly Screenshot screenshot = screenshot;
        public readonly List<Material> materials = [], thumbnailMaterials = [];
        public readonly List<Picture> uiTextures = [], thumbnailUITextures = [];
        /// <summary>
        /// Null means not loaded. A failed read stores a substitute instead, so it is not tried
        /// again while somebody still shows the picture.
        /// </summary>
        public Texture? image, thumbnail;
    }

    /// <summary>Stands in for a photo that cannot be read.</summary>
    public Texture? tornPicture;

    readonly List<ScreenshotReference> m_references = [];

    ScreenshotReference? FindReference(int screenshotId) => m_references.Find(reference => reference.screenshot.screenshotId == screenshotId);

    ScreenshotReference? MakeReference(int screenshotId)
    {
        if (FindReference(screenshotId) is { } known) return known;
        // An unknown photo gets no entry, and the load methods then leave the material or widget
        // as it is.
        if (Find(screenshotId) is not { } photo) return null;
        var reference = new ScreenshotReference(photo);
        m_references.Add(reference);
        return reference;
    }

    public void LoadImage(Material material, int screenshotId)
    {
        if (MakeReference(screenshotId) is { } reference) Bind(reference.materials, material, reference.image);
    }

    public void LoadImage(Picture uiTexture, int screenshotId)
    {
        if (MakeReference(screenshotId) is { } reference) Bind(reference.uiTextures, uiTexture, reference.image);
    }

    public void LoadThumbnailImage(Material material, int screenshotId)
    {
        if (MakeReference(screenshotId) is { } reference) Bind(reference.thumbnailMaterials, material, reference.thumbnail);
    }

    public void LoadThumbnailImage(Picture uiTexture, int screenshotId)
    {
        if (MakeReference(screenshotId) is { } reference) Bind(reference.thumbnailUITextures, uiTexture, reference.thumbnail);
    }

    public void UnloadImage(Material material, int screenshotId)
    {
        // Looks up without creating an entry, and the material is cleared below even if the photo
        // has none.
        FindReference(screenshotId)?.materials.Remove(material);
        material.MainTexture = null;
    }

    public void UnloadImage(Picture uiTexture, int screenshotId)
    {
        FindReference(screenshotId)?.uiTextures.Remove(uiTexture);
        uiTexture.texture = Texture.Nothing;
    }

    public void UnloadThumbnailImage(Material material, int screenshotId)
    {
        FindReference(screenshotId)?.thumbnailMaterials.Remove(material);
        material.MainTexture = null;
    }

    public void UnloadThumbnailImage(Picture uiTexture, int screenshotId)
    {
        FindReference(screenshotId)?.thumbnailUITextures.Remove(uiTexture);
        uiTexture.texture = Texture.Nothing;
    }

    void Bind(List<Material> users, Material material, Texture? texture)
    {
        // A user must be listed once only: unloading removes a single entry, and a second one
        // would keep the picture loaded.
        if (users.Contains(material)) return;
        users.Add(material);
        // If the picture is still missing, Hand assigns it when loading ends.
        if (texture is not null) Assign(material, texture);
    }

    static void Bind(List<Picture> users, Picture picture, Texture? texture)
    {
        if (users.Contains(picture)) return;
        users.Add(picture);
        if (texture is not null) picture.texture = texture;
    }

    /// <summary>Shows a photo in its frame. Frames have the shape of the photos that the game takes; of a wider photo, only the middle is shown.</summary>
    void Assign(Material material, Texture texture)
    {
        // With an aspectRatio of 1.6 and a photo of 2:1, part is 0.8 and the offset 0.1, so a
        // tenth is cut off at each side. Equal shapes give 1 and 0.
        var part = aspectRatio / (texture.Width / (float)texture.Height);
        material.MainTexture = texture;
        material.MainTextureOffset = new Vector2((1 - part) / 2, 0);
        material.MainTextureScale = new Vector2(part, 1);
    }

    // ---- loading ----

    IEnumerator LoadPictures()
    {
        while (true)
        {
            // Thumbnails come before full pictures, one at a time. Count is read anew at each
            // step, so a photo added during a wait is still reached in this pass.
            for (var i = 0; i < m_references.Count; i++)
            {
                var reference = m_references[i];
                if (reference.thumbnailMaterials.Count + reference.thumbnailUITextures.Count == 0) Free(ref reference.thumbnail);
                else if (reference.thumbnail is null)
                {
                    var (photo, size) = (reference.screenshot, thumbnailImageSize);
                    // The file is read and decoded off the main thread, from values taken
                    // beforehand. A thumbnail that cannot be read is made from the full picture.
                    var loading = Task.Run(() => Read(photo.thumbnailName) ?? ShrinkImage(photo, size));
                    while (IsBusy(loading)) yield return null;
                    // The lists are read after the wait, so users that joined meanwhile are served
                    // too. If all have left, the next pass frees the texture.
                    reference.thumbnail = Hand(loading.Result, reference.thumbnailMaterials, reference.thumbnailUITextures);
                }
            }
            for (var i = 0; i < m_references.Count; i++)
            {
                var reference = m_references[i];
                if (reference.materials.Count + reference.uiTextures.Count == 0) Free(ref reference.image);
                else if (reference.image is null)
                {
                    var name = reference.screenshot.imageName;
                    var loading = Task.Run(() => Read(name));
                    while (IsBusy(loading)) yield return null;
                    reference.image = Hand(loading.Result, reference.materials, reference.uiTextures);
                }
            }
            // Goes backwards so that removing an entry does not shift those still to be checked.
            // An entry that holds a texture must stay, or nothing would be left to release it
            // through.
            for (var i = m_references.Count - 1; i >= 0; i--)
                if (m_references[i] is
                    {
                        image: null, thumbnail: null, materials.Count: 0, uiTextures.Count: 0, thumbnailMaterials.Count: 0,
                        thumbnailUITextures.Count: 0
                    }) m_references.RemoveAt(i);
            // Without this, a pass with nothing to load would loop forever within one frame.
            yield return null;
        }
    }

    /// <summary>
    /// Whether there is still something to wait for: the photo's picture or, if it could not be read, the picture of a torn photo that is shown instead and has
    /// to be painted first.
    /// </summary>
    bool IsBusy(Task<Texture?> loading) => !loading.IsCompleted || (loading.Result is null && tornPicture is { IsReady: false });

    /// <summary>
    /// Gives null both for a file that cannot be read and for one that cannot be decoded, so
    /// callers need only one fallback.
    /// </summary>
    static Texture? Read(string name) =>
        DataFolder.Read(name) is { } bytes && Jpeg.Read(bytes, out var width, out var height) is { } pixels ? Show(name, pixels, width, height) : null;

    /// <summary>Makes the thumbnail of a photo that has none, as when somebody has copied only the photo itself.</summary>
    Texture? ShrinkImage(Screenshot photo, int size)
    {
        if (Read(photo.imageName) is not { } image) return null;
        var thumbnail = new uint[size * size];
        Shrink(image.Pixels, image.Width, image.Height, thumbnail, size);
        // Saved so that later reads find it. The texture returned below uses the pixels in memory
        // and does not wait for the file.
        DataFolder.WriteLater(photo.thumbnailName, () => Jpeg.Write(thumbnail, size, size, defaultQualitySettings.jpgEncodeQuality));
        return Show(photo.thumbnailName, thumbnail, size, size);
    }

    static Texture Show(string name, uint[] pixels, int width, int height) => new(name, width, height) { Pixels = pixels, isFinished = true };

    Texture Hand(Texture? loaded, List<Material> materials, List<Picture> pictures)
    {
        // The result is never null, which is what marks the picture as loaded.
        var texture = loaded ?? tornPicture ?? Texture.Nothing;
        foreach (var material in materials) Assign(material, texture);
        foreach (var picture in pictures) picture.texture = texture;
        return texture;
    }

    void Free(ref Texture? texture)
    {
        if (texture is null) return;
        // The torn picture and the empty texture may be in use by other entries, so only this
        // reference to them is dropped.
        if (texture != tornPicture && texture != Texture.Nothing) Runtime.Platform.Graphics.Release(texture);
        texture = null;
    }
}
