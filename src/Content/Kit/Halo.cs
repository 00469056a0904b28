using System.Numerics;

namespace Vornhale.Content;

/// <summary>The light around a lamp, as a disc that faces the viewer.</summary>
static class Halo
{
    /// <summary>Material of the disc. It is not <see cref="Shading.Glow"/>, which would not show against pale ground.</summary>
    public static readonly Material Light = new("Lamp light", Shading.Plain) { IsTransparent = true, IsTwoSided = true, DrawOrder = 2470 };

    public static void Draw(FacetMesh m, Vector3 at, float radius, Colour colour)
    {
        const int sides = 20, rings = 5;
        for (var ring = 0; ring < rings; ring++)
            for (var i = 0; i < sides; i++)
            {
                var (a, b, c, d) = (On(ring, i), On(ring, i + 1), On(ring + 1, i + 1), On(ring + 1, i));
                m.Blend(a, c, b);
                m.Blend(a, d, c);
            }

        (Vector3, Colour) On(int ring, int side)
        {
            var away = ring / (float)rings;
            return (at + Way(side) * away, colour.WithAlpha(0.66f * (1 - away) * (1 - away)));
        }

        Vector3 Way(int side)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            return new Vector3(cos, sin, 0) * radius;
        }
    }
}
