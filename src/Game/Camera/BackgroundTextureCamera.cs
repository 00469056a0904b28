namespace Vornhale.Game;

/// <summary>Sees a part of the background that is drawn blurred.</summary>
public sealed class BackgroundTextureCamera : Component
{
    /// <summary>In the order in which they draw.</summary>
    public static List<BackgroundTextureCamera> Instances { get; } = [];

    public Camera? Camera => Object.Get<Camera>();

    public static int Compare(BackgroundTextureCamera a, BackgroundTextureCamera b) => (a.Camera?.order ?? 0).CompareTo(b.Camera?.order ?? 0);
}
