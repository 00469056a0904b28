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

        // What hangs over the track goes down with him, what it hung on stays.
        cornice.Child("lip", Vector3.Zero, o => o.Mesh(m => Draw(m, Pieces), Balls.Soft));
        var rest = cornice.Node("rest", Vector3.Zero).Mesh(m => Draw(m, 3), Balls.Soft);
        return cornice.With<SnowballTrigger>(wave =>
        {
            (wave.category, wave.width, wave.height, wave.replacementObject) = ("cornice", 4.5f, 9, rest);
            wave.hitEffect = AssetStore.Load<SceneObject>("Effects/burst_out");
        }).SweptAway("Effects/powder");
    }

    /// <summary>Like a wave that has forgotten to break, up to a part of its bow.</summary>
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

    /// <param name="depth">0 is the outer edge, 1 the inner one.</param>
    static Vector2 At(int i, float depth)
    {
        var share = i / (float)Pieces;
        var (sin, cos) = MathF.SinCos(MathUtils.Lerp(200, 8, share) * MathF.PI / 180);
        return new Vector2(0.4f, 2.2f) + new Vector2(cos * 1.12f, sin) * (5.6f - depth * MathUtils.Lerp(2.4f, 0.35f, share));
    }
}
