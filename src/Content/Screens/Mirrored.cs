namespace Vornhale.Content;

/// <summary>For what has its place before or behind the rider: when a run goes the other way, it changes sides with him.</summary>
static class Mirrored
{
    /// <param name="middle">From the corner to where the words begin. The corner itself is in the middle of them, so that on the other side they are as far from the edge.</param>
    /// <returns>A place that is never mirrored itself, or nobody could read what stands there.</returns>
    public static SceneObject ChangesSides(this SceneObject corner, float middle = 0) => corner.With<GUIMirrorFlip>().AddNode("Readable", middle, 0).With<GUIMirrorFlip>();
}
