using System.Numerics;

namespace Vornhale.Content;

// What visitors have left on the Moon, such as a satellite and a golf hole.
static partial class Moon
{
    [Asset(Scenery + "satellite")]
    static SceneObject Satellite() => Make.Template("satellite").Mesh(m =>
    {
        m.Limb(new(-0.8f, 0.4f, 0), new(0.9f, 4.4f, 0), 1.25f, 1.25f, s_gold, 8);
        m.Limb(new(0.9f, 4.4f, 0), new(1.1f, 4.9f, 0), 1.35f, 0.7f, s_white, 8);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            for (var i = 0; i < 3; i++)
            {
                // One wing points at the sky, the other one did not make it.
                Vector3 at = new(0.1f + side * (2.6f + 2.1f * i), 2.4f + (side > 0 ? -0.55f : 0.5f) * (i + 1), 0);
                m.Box(at, new(1.9f, 0.14f, 2.6f), i % 2 == 0 ? Colour.Hex("#3E6AD8") : Colour.Hex("#2E56B8"), side > 0 ? -0.26f : -0.24f);
            }
        m.Limb(new(1.1f, 4.9f, 0), new(1.9f, 6.9f, 0), 0.08f, 0.06f, s_shade, 5);
        m.Boulder(new(1.95f, 7, 0), new(0.28f), s_red, 1, 5, 7, 0);
        for (var i = -1; i <= 1; i++) m.Boulder(new(1.4f * i, -0.1f - 0.6f * i, 0), new(1.5f, 0.7f, 2), s_grey, 4 + i, 5, 9, 0.14f);
    }, s_bright);

    /// <summary>A golf hole, and the balls that missed it.</summary>
    [Asset(Scenery + "golf")]
    static SceneObject Golf() => Make.Template("golf").Mesh(m =>
    {
        m.Limb(new(0, -0.4f, 0), new(0, 6, 0), 0.12f, 0.1f, s_white, 5);
        m.Prism([new(0.1f, 6), new(0.1f, 4.2f), new(3, 5.3f)], 0.12f, s_red);
    }, s_bright).Child("balls", Vector3.Zero, balls => balls.Mesh(m =>
    {
        m.Limb(new(0, 0.02f, 0), new(0, 0.1f, 0), 1.1f, 1.1f, s_night, 9);
        for (var i = 0; i < 9; i++)
            m.Boulder(new(1.5f + 4.2f * FacetMesh.Hash(i, 3) - (i % 3 == 0 ? 6.6f : 0), 0.2f, 2.4f * FacetMesh.Hash(i, 5) - 1.6f), new(0.34f), s_white, 1, 5,
                7, 0);
    }, s_bright).With<LiesOnSlope>());

    /// <summary>An astronaut who is making an angel in the dust, as people do in snow.</summary>
    [Asset(Scenery + "dust_angel")]
    static SceneObject DustAngel() => Make.Template("dust_angel").Mesh(m =>
    {
        // Upright enough to be seen from the track.
        const float steep = 0.75f;
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            for (var i = 0; i < 5; i++)
            {
                var (sin, cos) = MathF.SinCos(0.9f - 0.42f * i);
                m.Triangle(Lie(0, 0.6f, 0), Lie(side * 3.6f * cos, 0.6f + 3.6f * sin, 0),
                    Lie(side * 3.6f * MathF.Cos(0.9f - 0.42f * (i + 1)), 0.6f + 3.6f * MathF.Sin(0.9f - 0.42f * (i + 1)), 0), i % 2 == 0 ? s_shade : s_grey,
                    -Vector3.UnitZ);
            }
            m.Limb(Lie(side * 0.5f, 0.9f, 0.3f), Lie(side * 2.4f, 1.9f, 0.3f), 0.42f, 0.34f, s_white, 7);
            m.Limb(Lie(side * 0.4f, -1, 0.3f), Lie(side * 1.1f, -3, 0.3f), 0.46f, 0.42f, s_white, 7);
        }
        m.Limb(Lie(0, -1.1f, 0.4f), Lie(0, 1, 0.4f), 0.85f, 0.8f, s_white, 9);
        m.Boulder(Lie(0, 2, 0.5f), new(0.85f), s_white, 1, 7, 10, 0);
        m.Boulder(Lie(0, 2, 0.9f), new(0.62f, 0.5f, 0.5f), s_gold, 1, 6, 9, 0);

        static Vector3 Lie(float x, float up, float off) => new(x, 1.9f + up * steep + off * 0.3f, up * (1 - steep) - off);
    }, s_bright);
}
