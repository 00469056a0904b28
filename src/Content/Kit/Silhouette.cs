using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Large dark things that rush past between the rider and the viewer, and show how fast he is. Their origin is level with the track, or lower near a cliff.
/// Whatever is above the origin can hide the rider for a moment, so only tips may be there. The rest reaches down below the edge of the screen.
/// </summary>
static class Silhouette
{
    /// <summary>The height down to which silhouettes have to be drawn.</summary>
    public const float Foot = -30;

    /// <param name="shade">The colour into which everything fades.</param>
    /// <param name="share">How far they fade, from 0 to 1: at least by half.</param>
    public static SceneObject New(string name, Colour shade, float share, Action<FacetMesh> draw)
    {
        var o = Make.Template(name);
        o.Node("figure", Vector3.Zero).Mesh(m =>
        {
            (m.HasNoBack, m.Haze) = (true, (shade, share));
            draw(m);
        });
        return o.With<StepsAside>();
    }
}

/// <summary>Sinks out of view when the camera comes close, as it does on the title and when somebody is caught.</summary>
sealed class StepsAside : Component
{
    /// <summary>Distances from the camera at which all of the thing is in view, and at which it is gone.</summary>
    const float There = 48, Gone = 32;

    protected override void OnFrame()
    {
        if (Camera.Main is not { } view) return;
        var distance = Object.Position.Z - view.Object.Position.Z;
        Object[0].LocalPosition = new Vector3(0, 2 * Silhouette.Foot * MathUtils.Clamp01((There - distance) / (There - Gone)), 0);
    }
}
