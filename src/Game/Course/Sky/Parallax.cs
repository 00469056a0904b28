using System.Numerics;

namespace Vornhale.Game;

/// <summary>Moves its object along with the camera, but only by a share of the distance, so that it seems far away.</summary>
public sealed class Parallax : Component
{
    public float parallaxScale = 0.5f;

    protected override void OnFrame()
    {
        if (MainCamera.Instance is not { } camera) return;

        // The camera's distance and the object's are both measured from where the course began. Otherwise things left behind would come back whenever the world
        // is shifted.
        var shift = Location.Instance?.AccumulatedOriginOffset ?? Vector2.Zero;
        var eye = camera.Object.Position;
        Object.Position = new Vector3((eye.X - shift.X) * parallaxScale + shift.X, (eye.Y - shift.Y) * parallaxScale + shift.Y, Object.Position.Z);
    }
}
