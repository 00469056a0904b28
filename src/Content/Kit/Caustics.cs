using System.Numerics;

namespace Vornhale.Content;

/// <summary>Light that the waves gather: it dances on the keels of the ice and on what is above them.</summary>
static class Caustics
{
    const int Size = 96, Pictures = 20;

    /// <summary>Width of one picture, which repeats, and how far the light reaches to either side.</summary>
    const float Tile = 20, Reach = 260;

    static readonly Texture[] s_pictures = [.. Enumerable.Range(0, Pictures).Select(Picture)];

    /// <summary>Puts this light in front of the cut through a sea, on both sides of the waterline.</summary>
    /// <param name="depth">How far in front of the track.</param>
    public static SceneObject Dances(this SceneObject sea, float depth, Colour light)
    {
        // The light is brightest just below the waterline, and gone where the water gets dark.
        ReadOnlySpan<(float Y, float Strength)> rows = [(3, 0), (0.6f, 0.13f), (-0.6f, 0.26f), (-3.5f, 0.2f), (-9, 0)];
        var columns = (int)(2 * Reach / Tile);
        var mesh = new Mesh("caustics")
        {
            positions = new Vector3[rows.Length * 2], texCoords = new Vector2[rows.Length * 2],
            colours = new uint[rows.Length * 2], triangles = new int[6 * (rows.Length - 1)]
        };
        for (var i = 0; i < rows.Length; i++)
            for (var side = 0; side < 2; side++)
            {
                var at = 2 * i + side;
                mesh.positions[at] = new Vector3(side == 0 ? -Reach : Reach, rows[i].Y, 0);
                mesh.texCoords[at] = new Vector2(side * columns, rows[i].Y * 1.5f / Tile);
                mesh.colours[at] = light.WithAlpha(rows[i].Strength).ToRgba32();
                if (side == 0 || i == 0) continue;
                ReadOnlySpan<int> corners = [at - 3, at - 2, at, at - 3, at, at - 1];
                corners.CopyTo(mesh.triangles.AsSpan(6 * (i - 1)));
            }
        mesh.RecalculateBounds();
        return sea.With<CausticAnimator>(net => (net.m_sequence, net.m_fps) = (s_pictures, 11))
            .Child("caustics", new Vector3(0, 0, -depth), o => o.Mesh(mesh, new Material("Caustics", Shading.Glow) { IsTwoSided = true, DrawOrder = 2455 })
                .With<PassingScenery>(passing => (passing.share, passing.period) = (1, Tile)).With<Shown>());
    }

    /// <summary>Always shows the current one of the light's pictures.</summary>
    sealed class Shown : Component
    {
        Material? m_material;

        protected override void OnFrame() => (m_material ??= Object.Get<MeshRenderer>()!.OwnMaterial!).MainTexture = Material.Defaults.GetTexture("_Caustic");
    }

    /// <summary>
    /// Three waves that bend each other. Where they cancel out, a thin bright line is left; after the last picture, all of them are back where they began.
    /// </summary>
    static Texture Picture(int number)
    {
        var time = number * MathF.Tau / Pictures;
        var picture = Sea.Paint("caustic " + number, Size, Size, (u, v) =>
        {
            (u, v) = (u * MathF.Tau, v * MathF.Tau);
            var sum = MathF.Sin(2 * u + 1.4f * MathF.Sin(2 * v + time) + time) + MathF.Sin(3 * v + 1.2f * MathF.Sin(3 * u
                - time)) + MathF.Sin(2 * u - 3 * v + 1.1f * MathF.Sin(u + 2 * v + time) - time);
            var line = 1 - MathF.Min(1, MathF.Abs(sum) * 0.9f);
            var light = line * line;
            return new Colour(light, light, light);
        });
        picture.Repeats = true;
        return picture;
    }
}
