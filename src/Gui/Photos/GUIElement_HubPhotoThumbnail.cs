using System.Numerics;

namespace Vornhale.Gui;

/// <summary>
/// A photo on the strip of the album, loaded once it has been in view for a moment. It is freed some time after it has left, unless it is selected.
/// </summary>
public sealed class GUIElement_HubPhotoThumbnail : GUIElement_Base
{
    /// <summary>
    /// LazyLoadVisibleOffset: how far beyond the window's edges a photo still counts as in view, in widths of the window. LazyLoadVisibleTime: seconds in view
    /// after which it is loaded. LazyLoadInvisibleTime: seconds out of view after which it is freed.
    /// </summary>
    public const float LazyLoadVisibleOffset = 0.6f, LazyLoadVisibleTime = 0.6f, LazyLoadInvisibleTime = 5;

    public Picture? thumbnailTexture;
    public GUIButton? button;

    /// <summary>Shown as long as there is no picture.</summary>
    public SceneObject? loadingObject;
    public PrefabReference? newObject;
    public float selectedScale = 1.1f;
    public Colour selectedColour = new(1, 0.9216f, 0.0157f);

    Texture? m_originalTexture;
    bool m_isImageLoaded, m_isSelected;
    float m_visibleTimer, m_invisibleTimer;

    public int ScreenshotId { get; set; }

    public bool IsSelected
    {
        get => m_isSelected;
        set
        {
            if (m_isSelected == value) return;
            m_isSelected = value;
            if (button?.sprite is { } face) face.colour = value ? selectedColour : Colour.White;
            IsNew = false;
            Object.LocalScale = new Vector3(value ? selectedScale : 1);
        }
    }

    public bool IsNew
    {
        get => Sticker is { IsShowing: true };
        set { if (Sticker is { } sticker) sticker.IsShowing = value; }
    }

    GUINewSticker? Sticker => newObject?.GetInstance<GUINewSticker>();

    protected override void OnCreated() => m_originalTexture = thumbnailTexture?.texture;

    protected override void OnEnabled()
    {
        m_isImageLoaded = false;
        m_visibleTimer = m_invisibleTimer = 0;
    }

    protected override void OnDisabled() => UnloadThumbnail();

    protected override void OnFrame()
    {
        // Shown until the photo is loaded, which takes a moment.
        loadingObject?.SetActive(thumbnailTexture?.texture == m_originalTexture || thumbnailTexture?.texture == Texture.Nothing);
        if (ShoudLoadImage())
        {
            if (m_isImageLoaded) return;
            m_visibleTimer += Time.RealDelta;
            m_invisibleTimer = 0;
            if (m_visibleTimer >= LazyLoadVisibleTime) LoadThumbnail();
        }
        else if (m_isImageLoaded)
        {
            m_visibleTimer = 0;
            m_invisibleTimer += Time.RealDelta;
            if (m_invisibleTimer >= LazyLoadInvisibleTime && !m_isSelected) UnloadThumbnail();
        }
    }

    public void LoadThumbnail()
    {
        if (thumbnailTexture is not null) ScreenshotManager.Instance?.LoadThumbnailImage(thumbnailTexture, ScreenshotId);
        m_isImageLoaded = true;
    }

    public void UnloadThumbnail()
    {
        if (thumbnailTexture is not null)
        {
            ScreenshotManager.Instance?.UnloadThumbnailImage(thumbnailTexture, ScreenshotId);
            thumbnailTexture.texture = m_originalTexture;
        }
        m_isImageLoaded = false;
    }

    public bool ShoudLoadImage() => WorldToViewportSpace(Object.Position).X is >= -LazyLoadVisibleOffset and <= 1 + LazyLoadVisibleOffset;

    public static Vector3 WorldToViewportSpace(Vector3 position) => Canvas.Camera.OrNull()?.WorldToViewport(position) ?? Vector3.Zero;
}
