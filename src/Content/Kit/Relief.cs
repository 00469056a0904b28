using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Pictures in the cut face: <c>Relief.New("boot", 1.5f, 24, m => ...)</c>. Draw them as solid figures, around their middle; they are pressed flat. Use colours
/// close to those of the layers down there, with one warm spot at most: the pictures are for those who look twice.
/// </summary>
static class Relief
{
    const float Thickness = 0.12f;

    static readonly Material s_quiet = new("Relief") { Emission = 0.55f },
        s_clear = new("Clear ice", Shading.Plain) { IsTransparent = true, IsTwoSided = true, DrawOrder = 2500 };

    /// <param name="tilt">Degrees by which the figure is tilted; 0 for what stands as it was built.</param>
    public static SceneObject New(string name, float size, float tilt, Action<FacetMesh> draw)
    {
        var o = Make.Template(name);
        var figure = o.Node("figure", new Vector3(0, 0, -0.6f)).Mesh(draw, s_quiet);
        (figure.LocalEulerAngles, figure.LocalScale) = (new Vector3(0, 0, tilt), new Vector3(size, size, size * Thickness));

        // What fell lies differently each time; what was built stands as it was built.
        if (tilt != 0) figure.With<RandomEulerRotation>(r => r.rotationRange = new(0, 0, -15, 0, 0, 15)).With<RandomScale>(r => r.scale = new(0.8f, 1.08f));
        return o;
    }

    /// <summary>Like <see cref="New"/>, but set in a window of clear ice.</summary>
    /// <param name="window">Outline of the window, in the same units as the figure. It has to be convex.</param>
    public static SceneObject InIce(string name, float size, float tilt, Vector2[] window, Action<FacetMesh> draw)
    {
        var thing = New(name, size, tilt, draw);

        // The window is behind the figure, and still in front of the cut face.
        thing[0].LocalPosition = new Vector3(0, 0, -1.3f);
        thing[0].Node("ice", Vector3.Zero).Mesh(m =>
        {
            m.Prism(window, 0.1f, Colour.Hex("#A8C8FF").WithAlpha(0.26f), 6);

            // A gleam along the window's left edge.
            Vector2 low = window[0], corner = window[1], high = window[2];
            m.Prism([Vector2.Lerp(low, corner, 0.5f) * 0.93f, corner * 0.93f, Vector2.Lerp(corner, high, 0.7f) * 0.93f,
                Vector2.Lerp(corner, high, 0.7f) * 0.8f], 0.1f, Colour.Hex("#E6F2FF").WithAlpha(0.3f), -12);
        }, s_clear);
        return thing;
    }

    /// <summary>A bent limb: trunks, tusks, tails.</summary>
    public static void Curve(this FacetMesh m, Vector3 from, Vector3 pull, Vector3 pullBack, Vector3 to, float fromRadius, float toRadius, Colour colour,
        int parts = 7)
    {
        var last = from;
        for (var i = 1; i <= parts; i++)
        {
            float t = i / (float)parts, u = 1 - t;
            var next = from * (u * u * u) + pull * (3 * u * u * t) + pullBack * (3 * u * t * t) + to * (t * t * t);

            // A little too long, or light would fall through the bends.
            m.Limb(last, Vector3.Lerp(last, next, 1.12f), MathUtils.Lerp(fromRadius, toRadius, t - 1f / parts), MathUtils.Lerp(fromRadius, toRadius, t), colour,
                6);
            last = next;
        }
    }
}
