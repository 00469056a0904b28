using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>What stands behind the track: trees in groups with long morning shadows, rocks with snow on their heads, and a fringe of firs on the crest.</summary>
static class Hillside
{
    const float NearestTree = 11, Crest = 66;

    static readonly Colour s_shadow = Colour.Hex("#A2ACE8");

    // Paler than the rocks on the track, which hurt.
    static readonly Colour s_crag = Colour.Hex("#B2B2DC"), s_cragDark = Colour.Hex("#9C9ED0");

    /// <param name="trees">For a hundred units.</param>
    public static void Dress(FacetMesh mesh, SlopeLine line, float trees)
    {
        mesh.HasNoBack = true;
        var seed = line.Length + line.Height;
        var count = (int)(line.Length * trees / 100);
        for (var i = 0; i < count; i++)
        {
            // Trees keep company: each third one founds a group, the others stand close to it.
            var group = i - i % 3;
            var x = (group + 1.5f * FacetMesh.Hash(seed, group)) * line.Length / count + (i - group) * (2.2f + 2 * FacetMesh.Hash(i, seed + 1));
            var depth = NearestTree + 34 * FacetMesh.Hash(group, seed) + 7 * FacetMesh.Hash(seed + 2, i);
            AddTree(mesh, line, x, depth, 0.8f + 0.6f * FacetMesh.Hash(i * 3.7f, seed), i);
        }

        // Against the sky.
        for (var x = 4f; x < line.Length - 4; x += 7 + 15 * FacetMesh.Hash(x, seed)) AddTree(mesh, line, x, Crest + 8 * FacetMesh.Hash(seed, x), 0.9f + 0.5f * FacetMesh.Hash(x, 3), (int)x);
        for (var x = 12f; x < line.Length - 12; x += 30 + 70 * FacetMesh.Hash(x, seed + 4)) AddRocks(mesh, line, x, 20 + 30 * FacetMesh.Hash(seed + 5, x), seed + x);
    }

    static void AddTree(FacetMesh mesh, SlopeLine line, float x, float depth, float size, int turn)
    {
        x = Math.Clamp(x, 2.5f, line.Length - 2.5f);
        var height = size * (1 + 0.35f * FacetMesh.Hash(turn * 5.1f, x));
        AddShadow(mesh, line, x, depth, size * 1.35f, height * 5.2f);
        Trees.AddSpruce(mesh, new Vector3(x, SlopeBaker.Surface(line, x, depth) - 0.15f, depth), size, height, turn);
    }

    /// <summary>Away from the low sun, up the hill, pointed as what throws it.</summary>
    static void AddShadow(FacetMesh mesh, SlopeLine line, float x, float depth, float width, float length)
    {
        const int parts = 4;
        var way = Vector2.Normalize(new Vector2(-0.62f, 0.45f));
        var across = new Vector2(-way.Y, way.X) * width;
        var from = new Vector2(x, depth);
        for (var i = 0; i < parts; i++)
        {
            Vector2 a = from + way * (length * i / parts), b = from + way * (length * (i + 1) / parts);
            float wide = 1 - i / (float)parts, narrow = 1 - (i + 1f) / parts;
            mesh.Quad(On(a - across * wide), On(a + across * wide), On(b + across * narrow), On(b - across * narrow), s_shadow, Vector3.UnitY);
        }

        Vector3 On(Vector2 place)
        {
            var at = Math.Clamp(place.X, 0, line.Length);
            return new Vector3(at, SlopeBaker.Surface(line, at, place.Y) + 0.12f, place.Y);
        }
    }

    static void AddRocks(FacetMesh mesh, SlopeLine line, float x, float depth, float seed)
    {
        var size = 1.6f + 2.6f * FacetMesh.Hash(seed, 2);
        AddShadow(mesh, line, x, depth, size * 1.1f, size * 3);
        for (var i = 0; i < 3; i++)
        {
            var part = size * (1 - i * 0.3f);
            var at = x + (i == 0 ? 0 : (i * 2 - 3) * size * 1.1f);
            var height = part * (0.8f + 0.5f * FacetMesh.Hash(i, seed));
            mesh.Origin = new Vector3(at, SlopeBaker.Surface(line, Math.Clamp(at, 0, line.Length), depth) + height * 0.1f, depth - i * 0.6f);
            mesh.Boulder(Vector3.Zero, new Vector3(part * 1.15f, height, part), i == 1 ? s_cragDark : s_crag, (int)seed + i * 7, 4, 6, 0.26f);
            mesh.Boulder(new Vector3(0, height * 0.55f, -part * 0.12f), new Vector3(part * 1.05f, height * 0.6f, part * 0.95f), Snow, (int)seed + i * 7 + 3, 4, 7, 0.14f);
        }
        mesh.Origin = Vector3.Zero;
    }
}
