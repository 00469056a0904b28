using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>What is put up for the new year, and hidden until then: the place that has it looks for "newyear" and "Guadeng_" in the names.</summary>
static class Festive
{
    static readonly Colour s_red = Colour.Hex("#FF5A42");

    /// <summary>Little lanterns on a string that sags.</summary>
    public static SceneObject Garland(this SceneObject house, Vector3 from, Vector3 to, int count = 7, float sag = 1) =>
        house.Hung("newyear garland", Vector3.Zero, m =>
    {
        var last = from;
        for (var i = 1; i <= count; i++)
        {
            var t = i / (float)count;
            var at = Vector3.Lerp(from, to, t) - new Vector3(0, 4 * sag * t * (1 - t), 0);
            m.Limb(last, at, 0.05f, 0.05f, Dark, 4);
            last = at;
            if (i < count) Lantern(m, at - new Vector3(0, 0.55f, 0), 0.42f);
        }
    });

    public static SceneObject Hung(this SceneObject owner, string name, Vector3 at, Action<FacetMesh> draw)
    {
        owner.Node(name, at).Mesh(draw, Make.Shining).SetActive(false);
        return owner;
    }

    public static void Lantern(FacetMesh m, Vector3 at, float size)
    {
        m.Limb(at + new Vector3(0, 1.5f * size, 0), at, 0.08f * size, 0.08f * size, Dark, 4);
        m.Boulder(at, new(size, 0.85f * size, size), s_red, 1, 5, 9, 0);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            m.Limb(at + new Vector3(0, side * 0.72f * size, 0), at + new Vector3(0, side * 0.95f * size, 0), 0.5f * size, 0.5f * size, Sun, 8);
        m.Limb(at - new Vector3(0, 0.9f * size, 0), at - new Vector3(0, 1.7f * size, 0), 0.16f * size, 0.05f * size, Sun, 5);
    }
}
