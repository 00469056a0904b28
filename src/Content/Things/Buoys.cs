using System.Numerics;

namespace Vornhale.Content;

/// <summary>Buoys and lumps of ice that bob on the sea. <see cref="Afloat"/> puts the buoys there; the lumps float in channels that cross the track.</summary>
static class Buoys
{
    static readonly Colour s_red = Colour.Hex("#E8483A"), s_redShade = Colour.Hex("#A82C3C"), s_iron = Colour.Hex("#24365C"), s_lamp = Colour.Hex("#FFC25A");

    /// <summary>Makes a rule put its things on the water, wherever the water is higher than the ground.</summary>
    public static SpawnParams Afloat(this SpawnParams rule) => rule.Slope(-90, 90).Upright().With(r => r.offsetHeightFromOcean = true);

    /// <summary>A buoy that bobs, blinks and rings. Places put it on the water behind the track.</summary>
    [Asset("Course/buoy")]
    static SceneObject Build()
    {
        var buoy = Make.Template("buoy").With<Buoy>(b => (b.heightFilter, b.angleFilter, b.maxAngleOffset, b.centerOffset) = (5, 3, 24, -0.3f));
        buoy.Node("body", Vector3.Zero).Mesh(m =>
        {
            m.Cone(new(0, -1.1f, 0), 1.1f, 1.1f, s_redShade, 9, 0, 1.7f);
            m.Cone(Vector3.Zero, 1.7f, 0.8f, s_red, 9, 0, 1.35f);
            m.Cone(new(0, 0.8f, 0), 1.35f, 0.25f, Colour.Hex("#FFF8EA"), 9, 0, 1.2f);
            for (var i = 0; i < 4; i++)
            {
                var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 4);
                m.Limb(new(cos, 1, sin), new(0.42f * cos, 4.4f, 0.42f * sin), 0.13f, 0.1f, s_iron, 5);
            }
            m.Cone(new(0, 4.3f, 0), 0.75f, 0.22f, s_iron, 8, 0, 0.75f);
            m.Cone(new(0, 5.3f, 0), 0.7f, 0.5f, s_iron, 8);
        });
        var bell = buoy.Node("bell", new(0, 3.5f, 0)).Mesh(m => m.Cone(new(0, -1, 0), 0.52f, 0.85f, s_lamp, 8, 0, 0.24f));
        bell.Plays(new Clip("swing", 2.6f, loops: true).Ease(EaseKind.SineInOut).Turn("", (0, -16), (1.3f, 16), (2.6f, -16)));
        var lamp = buoy.Node("lamp", new(0, 4.9f, 0)).Mesh(m => m.Boulder(Vector3.Zero, new(0.42f, 0.46f, 0.42f), s_lamp, 1, 5, 8, 0), Make.Shining);
        SoftLight.AddHalo(lamp, "glow", new(0, 0, -0.6f), new(3.2f), s_lamp, 0.75f);
        lamp.Plays(new Clip("blink", 2.2f, loops: true).Ease(EaseKind.Linear)
            .Scale("glow", (0, Vector3.Zero), (1.2f, Vector3.Zero), (1.3f, Vector3.One), (1.7f, Vector3.One), (1.95f, Vector3.Zero), (2.2f, Vector3.Zero)));
        return buoy.Scaled(1.3f).Sounds("buoy", loop: true, isPlaced: true);
    }

    /// <summary>A bell that the waves ring at irregular intervals.</summary>
    [Asset("Sounds/buoy")]
    static Sound Bell() => Track.Cook("buoy", 7.3f, -24, t =>
    {
        foreach (var (at, volume) in (ReadOnlySpan<(float, float)>)[(0.1f, 0.8f), (1.45f, 0.5f), (3.2f, 0.9f), (3.75f, 0.3f), (5.6f, 0.6f)])
            t.Tone(at, 2.2f, 523, 523, volume, Wave.Bell, 0.003f, 5).Tone(at, 1.4f, 1318, 1318, volume * 0.3f, Wave.Bell, 0.003f, 7);
    }, seam: 1);

    /// <summary>A lump of ice, to be used as a stepping stone: it carries riders who land on it, and tilts a little.</summary>
    [Asset("Course/ice_lump")]
    static SceneObject Lump()
    {
        var lump = Make.Template("ice_lump", Layers.Platform_Player).With<Buoy>(b => (b.heightFilter, b.angleFilter, b.maxAngleOffset) = (4, 2, 7));
        lump.Edge(Surfaces.Ice, (-3.4f, 0.5f), (-2.6f, 1.1f), (2.6f, 1.3f), (3.4f, 0.7f));
        return lump.Child("ice", Vector3.Zero, ice => ice.Mesh(m =>
        {
            const int sides = 9;
            Colour top = Colour.Hex("#E4FAFA"), shade = Colour.Hex("#A9DCE8"), cut = Colour.Hex("#64C4D2"), keel = Colour.Hex("#3AAFC0");
            for (var i = 0; i < sides; i++)
            {
                Vector3 a = Rim(i), b = Rim(i + 1), down = new(0, -1.2f, 0), middle = new(0, 1.3f, 0);
                m.Triangle(middle, a, b, Colour.Lerp(top, shade, FacetMesh.Hash(i, 2)), Vector3.UnitY);
                m.Quad(a, b, b + down, a + down, cut, a + b);
                m.Triangle(a + down, b + down, new(0.4f, -2.8f, 0), keel, a + b - Vector3.UnitY);
            }

            static Vector3 Rim(int side)
            {
                var (sin, cos) = MathF.SinCos(side % sides * MathF.Tau / sides);
                return new(3.5f * cos, 0.95f + 0.12f * FacetMesh.Hash(side % sides, 7), 4.2f * sin * (0.85f + 0.3f * FacetMesh.Hash(side % sides, 3)));
            }
        }));
    }
}
