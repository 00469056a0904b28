using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>An overhanging lip of snow. It waits for somebody, breaks off over him and rolls him up.</summary>
static class Cornice
{
    const int Pieces = 12;

    [Asset("Course/cornice")]
    static SceneObject Build()
    {
        var cornice = Make.Template("cornice", Layers.Hazard);

        // The part that hangs over the track goes down with him; the part that it hung on stays.
        cornice.Child("lip", Vector3.Zero, o => o.Mesh(m => Draw(m, Pieces), Balls.Soft));
        var rest = cornice.Node("rest", Vector3.Zero).Mesh(m => Draw(m, 3), Balls.Soft);
        return cornice.RollsUp(rest, "cornice", "Effects/burst_out", 4.5f, 9).SweptAway("Effects/powder");
    }

    /// <summary>Draws the cornice, like a wave that has forgotten to break, up to this many pieces of its curve.</summary>
    static void Draw(FacetMesh m, int pieces)
    {
        for (var i = 0; i < pieces; i++)
        {
            var share = i / (float)Pieces;
            m.Prism([At(i, 0), At(i + 1, 0), At(i + 1, 1), At(i, 1)], 4.2f - share, Colour.Lerp(FreshSnow, SnowShade, i % 2 * 0.45f), 3.4f);
            m.Prism([At(i, 0.8f), At(i + 1, 0.8f), At(i + 1, 1.12f), At(i, 1.12f)], 3.4f - share, Ice, 3.2f);
        }
        for (var i = 0; i < pieces; i++)
        {
            var size = 1.7f - i * 0.07f;
            m.Boulder(new(At(i, 0.22f), 1.2f + i % 2 * 0.5f), new(size, size * 0.8f, 0.9f), Colour.Lerp(FreshSnow, SnowShade, i % 3 * 0.2f), i, 5, 8, 0.08f);
        }
        for (var i = 4; i < pieces; i++) m.Cone(new(At(i, 1.05f), 2.2f + i % 2), 0.26f, -0.8f - 0.7f * FacetMesh.Hash(i), Colour.Hex("#D8F6FF"), 5);
    }

    /// <summary>The cornice creaks, and a little of it comes down already.</summary>
    [Asset("Sounds/cornice")]
    static Sound Creaking() => Track.Cook("cornice", 1.4f, -17, t =>
    {
        t.Tone(0, 0.5f, 78, 118, 0.5f, Wave.Saw, 0.1f, 1, tremble: 0.12f).Tone(0.55f, 0.6f, 104, 58, 0.5f, Wave.Saw, 0.05f, 2, tremble: 0.16f);
        for (var i = 0; i < 7; i++) t.Noise(0.2f + i * 0.13f, 0.1f, 2400 + i * 391 % 900, 1200, 0.3f, 0.3f, 0.004f, 5);
    });

    /// <param name="depth">0 is the outer edge, 1 the inner one.</param>
    static Vector2 At(int i, float depth)
    {
        var share = i / (float)Pieces;
        var (sin, cos) = MathF.SinCos(MathUtils.Lerp(200, 8, share) * MathF.PI / 180);
        return new Vector2(0.4f, 2.2f) + new Vector2(cos * 1.12f, sin) * (5.6f - depth * MathUtils.Lerp(2.4f, 0.35f, share));
    }
}
