/*
 * Draws new year decorations out of FacetMesh shapes. Lantern, Streamer and PartyHat add their
 * facets to a mesh that the caller passes in, so that several can share one. Garland and
 * GlowingLantern make nodes instead: a garland goes through Hung and starts inactive, while a
 * glowing lantern is not switched off and pairs its own mesh with the shared Shine.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// Decoration for the new year. What <see cref="Hung"/> adds is hidden until the player is dressed for it: a place finds it by "newyear" or "Guadeng_" in its
/// name.
/// </summary>
static partial class Festive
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
            // The string follows a parabola: no drop at either end, and the full sag at t = 0.5,
            // where 4 * 0.5 * 0.5 = 1.
            var at = Vector3.Lerp(from, to, t) - new Vector3(0, 4 * sag * t * (1 - t), 0);
            m.Limb(last, at, 0.05f, 0.05f, Dark, 4);
            last = at;
            // The last piece of string ends at the far support, so 7 pieces carry 6 lanterns.
            if (i < count) Lantern(m, at - new Vector3(0, 0.55f, 0), 0.42f);
        }
    });

    /// <summary>
    /// Returns the owner rather than the new node, so that calls can be chained.
    /// </summary>
    public static SceneObject Hung(this SceneObject owner, string name, Vector3 at, Action<FacetMesh> draw)
    {
        owner.Node(name, at).Mesh(draw, Make.Shining).SetActive(false);
        return owner;
    }

    /// <summary>A paper lantern with golden ribs.</summary>
    public static void Lantern(FacetMesh m, Vector3 at, float size)
    {
        m.Limb(at + new Vector3(0, 1.5f * size, 0), at, 0.08f * size, 0.08f * size, Dark, 4);
        m.Boulder(at, new(size, 0.85f * size, size), s_red, 1, 5, 9, 0);
        // The ribs run from 36 to 144 degrees, measured from the top, and leave both ends to the
        // golden caps.
        for (var rib = 0; rib < 8; rib++)
            for (var part = 1; part < 4; part++)
                m.Quad(On(rib - 0.1f, part), On(rib + 0.1f, part), On(rib + 0.1f, part + 1), On(rib - 0.1f, part + 1), Sun, On(rib, part + 0.5f) - at);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            m.Limb(at + new Vector3(0, side * 0.72f * size, 0), at + new Vector3(0, side * 0.98f * size, 0), 0.56f * size, 0.5f * size, Sun, 8);
        m.Limb(at - new Vector3(0, 0.9f * size, 0), at - new Vector3(0, 1.2f * size, 0), 0.1f * size, 0.1f * size, Sun, 5);
        m.Limb(at - new Vector3(0, 1.2f * size, 0), at - new Vector3(0, 2 * size, 0), 0.12f * size, 0.26f * size, s_red, 6);

        // The factor 1.03 keeps the ribs just outside the paper. They are 45 degrees apart, and
        // the half step puts the viewer's side between two of them.
        Vector3 On(float rib, float part)
        {
            var (sin, cos) = MathF.SinCos((rib + 0.5f) * MathF.Tau / 8);
            var (reach, up) = MathF.SinCos(part * MathF.PI / 5);
            return at + new Vector3(cos * reach, 0.85f * up, sin * reach) * 1.03f * size;
        }
    }

    /// <summary>The glow around a lantern of size 1.</summary>
    public static readonly Mesh Shine = MakeShine();

    static Mesh MakeShine()
    {
        var m = new FacetMesh();
        Halo.Draw(m, Vector3.Zero, 2.7f, Colour.Hex("#FFD34A"));
        return m.Build("shine");
    }

    public static void GlowingLantern(SceneObject parent, Vector3 at, float size)
    {
        parent.Node("lantern", at).Mesh(m => Lantern(m, Vector3.Zero, size), Make.Shining);
        // The glow stands slightly behind the lantern, and its scale fits the one shared mesh to
        // each size.
        parent.Node("glow", at + new Vector3(0, 0, 0.4f)).Mesh(Shine, Halo.Light).LocalScale = new(size);
    }

    static readonly Colour s_pink = Colour.Hex("#FF6FB0"), s_blue = Colour.Hex("#3F6CE8");

    /// <summary>A paper streamer in two colours, which curls as it hangs.</summary>
    public static void Streamer(FacetMesh m, Vector3 top, int kind, int curls)
    {
        const float curl = 0.42f;
        var (front, back) = (kind % 3) switch { 0 => (s_pink, FreshSnow), 1 => (Sun, s_red), _ => (s_blue, TokenLight) };
        for (var i = 0; i < curls; i++)
        {
            // Pieces alternate in direction, so each starts at the x where the one before ended,
            // 0.42 lower.
            float from = i % 2 == 0 ? -0.2f : 0.2f, low = -curl * i;
            Vector3 a = top + new Vector3(from, low, 0), b = top + new Vector3(-from, low - curl, 0.12f * (i % 2)), wide = new(0, 0.34f, 0);
            // The same corners are drawn twice with opposite directions, because a facet has only
            // one visible side.
            m.Quad(a, a - wide, b - wide, b, i % 2 == 0 ? front : back, -Vector3.UnitZ);
            m.Quad(a, a - wide, b - wide, b, i % 2 == 0 ? front : back, Vector3.UnitZ);
        }
    }

    /// <summary>A striped party hat with a bobble and a brim of paper.</summary>
    public static void PartyHat(FacetMesh m, Vector3 brow, Vector3 tip, float radius)
    {
        const int stripes = 5;
        // Each stripe ends with the radius that the next one starts with. The last shrinks to 0,
        // where FacetMesh drops the empty triangles. Brow and tip must differ, or Limb has no
        // direction to follow.
        for (var i = 0; i < stripes; i++)
            m.Limb(Vector3.Lerp(brow, tip, i / (float)stripes), Vector3.Lerp(brow, tip, (i + 1f) / stripes), radius * (1 - i / (float)stripes),
                radius * (1 - (i + 1f) / stripes), i % 2 == 0 ? s_blue : Sun, 10);
        // The brim is laid out in x and z, so it stays level even if the hat leans.
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9);
            m.Boulder(brow + new Vector3(cos, 0.05f, sin) * radius, new(0.3f * radius), s_pink, i, 4, 6, 0);
        }
        m.Boulder(tip, new(0.36f * radius), s_pink, 3, 4, 7, 0.3f);
    }
}
