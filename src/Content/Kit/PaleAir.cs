using System.Numerics;

namespace Vornhale.Content;

/// <summary>Thin mist behind the rider. It makes dark things on the hillside paler, so that he stands out.</summary>
sealed class PaleAir : Component
{
    /// <summary>Behind the track, and in front of the plants on the hillside.</summary>
    const float Depth = 6.5f;

    /// <summary>Distances from the camera at which the mist is all there, and at which it is gone: in a close-up, nobody needs it.</summary>
    const float There = 92, Gone = 66;

    static readonly Vector2 s_size = new(15, 10.5f);

    public static SceneObject New(Colour colour)
    {
        var o = Make.Template("pale air").With<PaleAir>();
        SoftLight.AddHalo(o, "mist", new Vector3(0, 0, Depth), s_size, colour, 0.8f, 2440, Shading.Plain);
        return o;
    }

    protected override void OnAfterFrame()
    {
        var mist = Object[0];
        if (Player.Instance is not { } rider || Camera.Main is not { } view)
        {
            mist.LocalScale = Vector3.Zero;
            return;
        }
        var place = rider.Object.Position;
        var share = MathUtils.Clamp01((place.Z - view.Object.Position.Z - Gone) / (There - Gone));
        Object.Position = place + new Vector3(1, 2.4f, 0);
        mist.LocalScale = new Vector3(s_size.X, 1, s_size.Y) * share;
    }
}
