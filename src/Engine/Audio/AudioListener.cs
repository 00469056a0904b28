namespace Vornhale.Engine;

/// <summary>The ears; at most one, apart from the camera. Without ears nothing is heard of sounds that have a place.</summary>
public sealed class AudioListener : Component
{
    static AudioListener? s_current;

    /// <summary>1, or -1 while the picture is mirrored: what is seen on the left is heard there.</summary>
    public float side = 1;

    internal static AudioListener? Current => s_current.OrNull();

    protected override void OnEnabled() => s_current = this;

    protected override void OnDisabled()
    {
        if (ReferenceEquals(s_current, this)) s_current = null;
    }
}
