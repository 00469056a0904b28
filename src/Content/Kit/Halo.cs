using System.Numerics;

namespace Vornhale.Content;

/// <summary>The light around a lamp, as a disc that faces the viewer.</summary>
static class Halo
{
    /// <summary>No glow: before pale ground one would not see it.</summary>
    public static readonly Material Light = new("Lamp light", Shading.Plain) { IsTransparent = true, IsTwoSided = true, DrawOrder = 2470 };

    public static void Draw(FacetMesh m, Vector3 at, float radius, Colour colour)
    {
        const int sides = 10;
        ReadOnlySpan<(float From, float To, float Strength)> rings = [(0, 0.3f, 0.6f), (0.3f, 0.6f, 0.3f), (0.6f, 1, 0.12f)];
        foreach (var (from, to, strength) in rings)
            for (var i = 0; i < sides; i++)
            {
                Vector3 a = Way(i), b = Way(i + 1);
                m.Quad(at + a * from, at + b * from, at + b * to, at + a * to, colour.WithAlpha(strength), -Vector3.UnitZ);
            }

        Vector3 Way(int side)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            return new Vector3(cos, sin, 0) * radius;
        }
    }
}
