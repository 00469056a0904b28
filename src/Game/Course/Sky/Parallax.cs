using System.Numerics;

namespace Vornhale.Game;

/// <summary>Goes along with the camera for a part of its way, and so seems far off.</summary>
public sealed class Parallax : Component
{
    public float parallaxScale = 0.5f;

    protected override void OnFrame()
    {
        if (MainCamera.Instance is not { } camera) return;

        // Both ways count from where the course began; or what was left behind would come back whenever the world is shifted.
        var shift = Location.Instance?.AccumulatedOriginOffset ?? Vector2.Zero;
        var eye = camera.Object.Position;
        Object.Position = new Vector3((eye.X - shift.X) * parallaxScale + shift.X, (eye.Y - shift.Y) * parallaxScale + shift.Y, Object.Position.Z);
    }
}
