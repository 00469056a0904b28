namespace Vornhale.Gui;

/// <summary>A photo on the strip of the album, loaded while it is in view.</summary>
public sealed class GUIElement_HubPhotoThumbnail : GUIElement_Base
{
    public const float LazyLoadVisibleOffset = 0.6f, LazyLoadVisibleTime = 0.6f, LazyLoadInvisibleTime = 5;

    public Picture? thumbnailTexture;
    public GUIButton? button;
    public SceneObject? loadingObject;
    public PrefabReference? newObject;
    public float selectedScale = 1.1f;
    public Colour selectedColour = new(1, 0.9216f, 0.0157f);

    public int ScreenshotId { get; set; }

    public bool IsSelected { get; set; }

    public bool IsNew { get; set; }

    public void LoadThumbnail() { }

    public void UnloadThumbnail() { }

    public bool ShoudLoadImage() => false;
}
