namespace Vornhale.Game;

/// <summary>Goes along with the camera for a part of its way, and so seems far off.</summary>
public sealed class Parallax : Component
{
    public float parallaxScale = 0.5f;
}
