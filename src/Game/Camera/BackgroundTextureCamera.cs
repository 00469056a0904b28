namespace Vornhale.Game;

/// <summary>A camera for a part of the background that is drawn blurred.</summary>
public sealed class BackgroundTextureCamera : Component
{
    Camera? m_camera;

    /// <summary>All cameras of the blurred background, in the order in which they draw.</summary>
    public static List<BackgroundTextureCamera> Instances { get; } = [];

    public Camera? Camera => m_camera ??= Object.Get<Camera>();

    public static int Compare(BackgroundTextureCamera a, BackgroundTextureCamera b) => (a.Camera?.order ?? 0).CompareTo(b.Camera?.order ?? 0);

    protected override void OnCreated()
    {
        // The camera only draws when the renderer asks, and never by itself.
        if (Camera is { } camera) camera.Enabled = false;
        Instances.Add(this);
        Instances.Sort(Compare);
    }

    protected override void OnDestroyed() => Instances.Remove(this);
}
