using System.Numerics;

namespace Vornhale.Content;

/// <summary>The light around a lamp, as a disc that faces the viewer.</summary>
static class Halo
{
    /// <summary>No glow: before pale ground one would not see it.</summary>
    public static readonly Material Light = new("Lamp light", Shading.Plain) { IsTransparent = true, IsTwoSided = true, DrawOrder = 2470 };

    public static void Draw(FacetMesh m, Vector3 at, float radius, Colour colour)
    {
        // So many rings that none of them can be seen.
        const int sides = 20, rings = 9;
        for (var ring = 0; ring < rings; ring++)
        {
            float from = ring / (float)rings, to = from + 1f / rings, away = (from + to) / 2;
            for (var i = 0; i < sides; i++)
            {
                Vector3 a = Way(i), b = Way(i + 1);
                m.Quad(at + a * from, at + b * from, at + b * to, at + a * to, colour.WithAlpha(0.66f * (1 - away) * (1 - away)), -Vector3.UnitZ);
            }
        }

        Vector3 Way(int side)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            return new Vector3(cos, sin, 0) * radius;
        }
    }
}
