using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Large dark things that rush past between the rider and the viewer; nothing shows his speed better. Their origin is the height of the track: what rises
/// above it covers him for a blink, so only tips may. They reach down out of the picture.
/// </summary>
static class Silhouette
{
    /// <summary>Height down to which they have to be drawn.</summary>
    public const float Foot = -30;

    /// <param name="shade">Everything fades into it.</param>
    /// <param name="share">So far that little is left of their own colours.</param>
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

/// <summary>Sinks out of the picture when the view comes close, as it does on the title and when somebody is caught.</summary>
sealed class StepsAside : Component
{
    /// <summary>Distance from the view at which it is all there, and at which it is gone.</summary>
    const float There = 48, Gone = 32;

    protected override void OnFrame()
    {
        if (Camera.Main is not { } view) return;
        var distance = Object.Position.Z - view.Object.Position.Z;
        Object[0].LocalPosition = new Vector3(0, 2 * Silhouette.Foot * MathUtils.Clamp01((There - distance) / (There - Gone)), 0);
    }
}
