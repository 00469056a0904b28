using System.Numerics;

namespace Vornhale.Content;

/// <summary>Draws one plant, or whatever else there are many of.</summary>
/// <param name="turn">Radians about its stem.</param>
delegate void Plant(FacetMesh mesh, Vector3 foot, float width, float height, float turn);

/// <summary>What rises behind the track, while it is being dressed: <c>hill => hill.Groups(Trees.AddSpruce).Crest(Trees.AddSpruce)</c>.</summary>
sealed class Hillside(FacetMesh mesh, SlopeLine line, Land land)
{
    const float NearestPlant = 11, CrestDepth = 66;

    // Two pieces are hardly ever as long and as steep as each other.
    readonly float m_seed = line.Length + line.Height;

    /// <summary>For shapes of your own; <see cref="On"/> tells where the ground is.</summary>
    public FacetMesh Mesh => mesh;

    public float Length => line.Length;

    /// <summary>A point of the ground; the piece begins at x = 0.</summary>
    public Vector3 On(float x, float depth)
    {
        x = Math.Clamp(x, 0, line.Length);
        return new Vector3(x, SlopeBaker.Surface(line, land, x, depth), depth);
    }

    /// <summary>Plants keep company: each third one founds a group, the others stand close to it. The land says how many there are.</summary>
    public Hillside Groups(Plant plant)
    {
        var count = (int)(line.Length * land.Growth / 100);
        for (var i = 0; i < count; i++)
        {
            var group = i - i % 3;
            var x = (group + 1.5f * FacetMesh.Hash(m_seed, group)) * line.Length / count + (i - group) * (2.2f + 2 * FacetMesh.Hash(i, m_seed + 1));
            var depth = NearestPlant + 34 * FacetMesh.Hash(group, m_seed) + 7 * FacetMesh.Hash(m_seed + 2, i);
            Add(plant, x, depth, 0.8f + 0.6f * FacetMesh.Hash(i * 3.7f, m_seed), i);
        }
        return this;
    }

    /// <summary>A fringe against the sky.</summary>
    public Hillside Crest(Plant plant)
    {
        for (var x = 4f; x < line.Length - 4; x += 7 + 15 * FacetMesh.Hash(x, m_seed))
            Add(plant, x, CrestDepth + 8 * FacetMesh.Hash(m_seed, x), 0.9f + 0.5f * FacetMesh.Hash(x, 3), (int)x);
        return this;
    }

    /// <summary>Three crags side by side, now and then. Paler than what hurts on the track.</summary>
    /// <param name="cap">Snow, sand or moss on their heads.</param>
    public Hillside Crags(Colour light, Colour dark, Colour cap)
    {
        for (var x = 12f; x < line.Length - 12; x += 30 + 70 * FacetMesh.Hash(x, m_seed + 4)) AddCrags(x, 20 + 30 * FacetMesh.Hash(m_seed + 5, x), m_seed + x, light, dark, cap);
        return this;
    }

    void Add(Plant plant, float x, float depth, float size, int turn)
    {
        x = Math.Clamp(x, 2.5f, line.Length - 2.5f);
        var height = size * (1 + 0.35f * FacetMesh.Hash(turn * 5.1f, x));
        Shadow(x, depth, size * 1.35f, height * 5.2f);
        plant(mesh, On(x, depth) - new Vector3(0, 0.15f, 0), size, height, turn);
    }

    /// <summary>Away from the low sun, up the hill, pointed as what throws it.</summary>
    public void Shadow(float x, float depth, float width, float length)
    {
        const int parts = 4;
        var way = Vector2.Normalize(new Vector2(-0.62f, 0.45f));
        var across = new Vector2(-way.Y, way.X) * width;
        var from = new Vector2(x, depth);
        for (var i = 0; i < parts; i++)
        {
            Vector2 a = from + way * (length * i / parts), b = from + way * (length * (i + 1) / parts);
            float wide = 1 - i / (float)parts, narrow = 1 - (i + 1f) / parts;
            mesh.Quad(Above(a - across * wide), Above(a + across * wide), Above(b + across * narrow), Above(b - across * narrow), land.Shadow, Vector3.UnitY);
        }

        Vector3 Above(Vector2 place) => On(place.X, place.Y) + new Vector3(0, 0.12f, 0);
    }

    void AddCrags(float x, float depth, float seed, Colour light, Colour dark, Colour cap)
    {
        var size = 1.6f + 2.6f * FacetMesh.Hash(seed, 2);
        Shadow(x, depth, size * 1.1f, size * 3);
        for (var i = 0; i < 3; i++)
        {
            var part = size * (1 - i * 0.3f);
            var at = x + (i == 0 ? 0 : (i * 2 - 3) * size * 1.1f);
            var height = part * (0.8f + 0.5f * FacetMesh.Hash(i, seed));
            mesh.Origin = new Vector3(at, On(at, depth).Y + height * 0.1f, depth - i * 0.6f);
            mesh.Boulder(Vector3.Zero, new Vector3(part * 1.15f, height, part), i == 1 ? dark : light, (int)seed + i * 7, 4, 6, 0.26f);
            mesh.Boulder(new Vector3(0, height * 0.55f, -part * 0.12f), new Vector3(part * 1.05f, height * 0.6f, part * 0.95f), cap, (int)seed + i * 7 + 3, 4, 7, 0.14f);
        }
        mesh.Origin = Vector3.Zero;
    }
}
