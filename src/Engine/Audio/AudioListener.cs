namespace Vornhale.Engine;

/// <summary>
/// The player's ears. There is at most one listener, on an object of its own, not the camera's. Without it, sounds that have a place are silent.
/// </summary>
public sealed class AudioListener : Component
{
    static AudioListener? s_current;

    /// <summary>
    /// 1, or -1 if the view is mirrored, and in between while it is flipping. Whatever is seen on the left is therefore also heard on the left.
    /// </summary>
    public float side = 1;

    internal static AudioListener? Current => s_current.OrNull();

    protected override void OnEnabled() => s_current = this;

    protected override void OnDisabled()
    {
        if (ReferenceEquals(s_current, this)) s_current = null;
    }
}
