/*
 * Builds the valley station from generated meshes: sky, forest, house, wheel, bench shadow and two
 * lanterns, hung below one node. Build calls the Add methods and returns that node, which Move
 * later takes to send everything but the sky on its way. Move finds the parts by name and works
 * out their places afresh from the time, so it keeps no state between calls. AddSky, AddWheel and
 * AddPylon are public and can be used without Build. A larger z lies further away, which is why
 * the sky faces -z.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>The valley station of the lift in lamplight. The bench hangs at the origin; one unit is a metre.</summary>
static class LiftStation
{
    static readonly Colour s_night = Colour.Hex("#202A7A"), s_dusk = Colour.Hex("#5E6CD8"), s_beam = Colour.Hex("#C97C50"), s_beamDark = Colour.Hex("#A55F48"),
        s_post = Colour.Hex("#9C5E50"), s_snow = Colour.Hex("#C3C6FF"), s_snowFar = Colour.Hex("#9D9FF6"), s_snowNear = Colour.Hex("#BDB4FA"),
        s_lantern = Colour.Hex("#FFE9A0");

    /// <summary>Height of the ground, height of the beam, and how far the lanterns are from the middle.</summary>
    const float Ground = -6.9f, Beam = 2.1f, LanternX = 7.2f;

    /// <summary>
    /// Fog starts 500 units away while the scene is only about 40 deep, so it is the paint in
    /// AddForest, not the fog, that makes the distant trees paler.
    /// </summary>
    public static readonly Lighting Light = new()
    {
        sunDirection = Vector3.Normalize(new(-0.35f, 0.45f, -0.82f)), sunColour = new(1.1f, 0.78f, 0.5f),
        shadeBelow = new(0.34f, 0.34f, 0.66f), shadeAbove = new(0.44f, 0.48f, 0.9f), ambientStrength = 0.85f, fogStart = 500, fogEnd = 1000,
    };

    /// <summary>
    /// The names given to the children matter: Move skips "sky", treats "forest" on its own and
    /// looks up the lanterns in Rest. Renaming one here means renaming it there as well.
    /// </summary>
    public static SceneObject Build(SceneObject parent)
    {
        var o = parent.Node("station", Vector3.Zero);
        AddSky(o);
        AddForest(o);
        AddHouse(o);
        AddWheel(o);
        SoftLight.AddPool(o, "bench shadow", new(0, Ground - 0.55f, 0), 6.4f, Colour.Hex("#3A3C9A"), 0.55f, 2400, Shading.Plain).LocalScale = new(1, 1, 0.35f);
        AddLantern(o, "lantern left", new(-LanternX, Beam - 0.5f, 1.5f));
        AddLantern(o, "lantern right", new(LanternX, Beam - 0.5f, 1.5f));
        return o;
    }

    public static void AddSky(SceneObject o) => o.Node("sky", new(0, 0, 40)).Mesh(m =>
    {
        const int rows = 60;
        // The bands run from y -14 up to 22. Dusk turns into night between -9 and 11: the band
        // with low = 1 gets (1 + 9) / 20 = 0.5, an even mix, and the clamp keeps the bands beyond
        // either end in one plain colour.
        for (var i = 0; i < rows; i++)
        {
            float low = -14 + i * 0.6f, high = low + 0.6f;
            m.Quad(new(-60, low, 0), new(60, low, 0), new(60, high, 0), new(-60, high, 0), Colour.Lerp(s_dusk, s_night, Math.Clamp((low + 9) / 20, 0, 1)),
                -Vector3.UnitZ);
        }
        // Place and size of each star come from a hash of its number, so the same sky appears at
        // every build.
        for (var i = 0; i < 46; i++)
        {
            Vector3 at = new((FacetMesh.Hash(i, 1) - 0.5f) * 70, 1 + FacetMesh.Hash(i, 2) * 15, -0.2f);
            var size = 0.05f + 0.07f * FacetMesh.Hash(i, 3);
            m.Quad(at + new Vector3(-size, 0, 0), at + new Vector3(0, -size, 0), at + new Vector3(size, 0, 0), at + new Vector3(0, size, 0),
                Colour.Hex("#E6E9FF"), -Vector3.UnitZ);
        }

        // The mountain that the lift goes up.
        m.Triangle(new(10, -10, -1), new(52, -10, -1), new(27, 13, -1), Colour.Hex("#6F7CE0"), -Vector3.UnitZ);
        // The paler side of the mountain lies 0.1 nearer than the full triangle, as two faces at
        // the same depth would flicker where they overlap.
        m.Triangle(new(27, 13, -1.1f), new(52, -10, -1.1f), new(30, -10, -1.1f), Colour.Hex("#8E97F0"), -Vector3.UnitZ);
    }, new Material("night", Shading.Plain));

    /// <summary>Adds the snow, and rows of trees that get paler the further away they are.</summary>
    static void AddForest(SceneObject o) => o.Node("forest", Vector3.Zero).Mesh(m =>
    {
        // From the furthest row to the nearest, at z 28, 20 and 12. The further rows are wider, so
        // that their ends stay out of view, and are mixed with 0.6, 0.3 and 0 of the dusk colour.
        for (var row = 2; row >= 0; row--)
        {
            float z = 12 + row * 8, step = 4.6f + row * 0.9f;
            for (var x = -26f - row * 6; x < 26 + row * 6; x += step)
            {
                // One hash gives a tree both its size and its turn, and a second one shifts it
                // sideways, so that the even steps of x do not show.
                var luck = FacetMesh.Hash(x, row);
                float size = 0.62f + 0.5f * luck, at = x + 2.2f * FacetMesh.Hash(row, x);
                for (var tier = 0; tier < 4; tier++)
                {
                    var paint = Colour.Lerp(Colour.Hex(tier % 2 == 0 ? "#3A4BC0" : "#4A60DC"), s_dusk, row * 0.3f);
                    m.Cone(new(at, Ground + 0.4f + tier * 1.75f * size, z), (2.1f - tier * 0.45f) * size, 3.1f * size, paint, 7, luck * 6);
                }
            }
        }
        // A ridge of 16 pieces, each 5 wide, from x -40 to 40. A piece ends at the height hashed
        // from i + 1, which is where the next one starts, so the ridge has no gaps.
        for (var i = 0; i < 16; i++)
        {
            float x = -40 + i * 5, rise = 0.7f * FacetMesh.Hash(i, 7), next = 0.7f * FacetMesh.Hash(i + 1, 7);
            m.Quad(new(x, Ground + rise, 16), new(x + 5, Ground + next, 16), new(x + 5, Ground - 0.5f, 3), new(x, Ground - 0.5f, 3), s_snowFar,
                new(0, 1, -0.4f));
        }

        // The snow is made of many thin strips, so that nobody sees where one piece ends and the next one begins.
        const int strips = 40;
        // The first strip starts on the front edge of the ridge, at z 3 and Ground - 0.5, and in
        // the same colour, which hides the seam. The near colour is reached in full from strip 14
        // on, since 3 * 14 / 40 is above 1.
        for (var i = 0; i < strips; i++)
            m.Quad(Snow(i), Snow(i) with { X = 40 }, Snow(i + 1) with { X = 40 }, Snow(i + 1),
                Colour.Lerp(s_snowFar, s_snowNear, MathF.Min(1, 3f * i / strips)), new(0, 1, -0.4f));

        // Left end of the line between two strips. Neighbours take their shared edge from the same
        // number, so they meet exactly.
        static Vector3 Snow(int strip) => new(-40, Ground - 0.5f - 19.5f * strip / strips, 3 - 10f * strip / strips);
    }, new Material("forest", Shading.Plain));

    static void AddHouse(SceneObject o)
    {
        o.Node("house", Vector3.Zero).Mesh(m =>
        {
            m.Box(new(0, Beam, 1.6f), new(44, 1.15f, 1.1f), s_beam);
            m.Box(new(0, Beam - 0.62f, 1.5f), new(44, 0.14f, 1.2f), s_beamDark);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                // The post is centred halfway between ground and beam, at -2.4, and is 9 high, so
                // it reaches from -6.9 to 2.1.
                m.Box(new(side * 9.5f, (Beam + Ground) / 2, 1.7f), new(0.95f, Beam - Ground, 0.9f), s_post);
                m.Limb(new(side * 9.4f, Beam - 2.7f, 1.5f), new(side * 7.3f, Beam - 0.5f, 1.5f), 0.24f, 0.24f, s_beam, 4);
            }
        }, new Material("station", Shading.Lit) { Emission = 0.14f });
        o.Node("roof snow", Vector3.Zero).Mesh(m =>
        {
            for (var i = 0; i < 7; i++)
                m.Boulder(new(-19 + i * 6.3f, Beam + 0.62f, 1.4f), new(3.3f, 0.42f + 0.16f * FacetMesh.Hash(i, 2), 0.8f), s_snow, i, 5, 11, 0.08f);
        }, new Material("station snow") { Emission = 0.3f });
    }

    /// <summary>Adds the wheel that the rope runs round. The stages that use it make it turn.</summary>
    public static void AddWheel(SceneObject o)
    {
        o.Node("axle", Vector3.Zero).Mesh(m => m.Limb(new(0, Beam, 1), new(0, 0.8f, 1), 0.45f, 0.36f, Colour.Hex("#3A2C50"), 6));
        // The tilt has a node of its own, so that the wheel below it can be turned about its own
        // axis without losing the slant.
        var tilt = o.Node("wheel tilt", new(0, 0.95f, 1));
        tilt.LocalEulerAngles = new(-9, 0, 0);
        tilt.Node("wheel", Vector3.Zero).Mesh(m =>
        {
            const int parts = 28;
            for (var i = 0; i < parts; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / parts);
                // Each piece of the rim stops at nine tenths of its step, which leaves a narrow
                // notch before the next.
                var (nextSin, nextCos) = MathF.SinCos((i + 0.9f) * MathF.Tau / parts);
                m.Limb(new(cos * 3.1f, 0, sin * 3.1f), new(nextCos * 3.1f, 0, nextSin * 3.1f), 0.24f, 0.24f, i % 2 == 0 ? Colour.Hex("#E23A36")
                    : Colour.Hex("#C42C34"), 6);
                // Of the 28 pieces, numbers 0, 7, 14 and 21 get a spoke, a quarter turn apart.
                if (i % 7 == 0) m.Limb(Vector3.Zero, new(cos * 3, 0, sin * 3), 0.1f, 0.1f, Colour.Hex("#4E2C50"), 5);
            }
        }, new Material("lift wheel") { Emission = 0.16f });
    }

    /// <summary>A pylon that goes by on the way up.</summary>
    public static SceneObject AddPylon(SceneObject o)
    {
        var pylon = o.Node("pylon", Vector3.Zero).Mesh(m =>
        {
            m.Limb(new(0, Ground - 4, 0), new(0, 3.4f, 0), 0.62f, 0.42f, Colour.Hex("#6A5A7E"), 8);
            m.Box(new(0, 1.5f, 0), new(2.6f, 0.34f, 0.7f), s_beam);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                m.Limb(new(side * 0.9f, 1.1f, -0.6f), new(side * 0.9f, 1.1f, 0.1f), 0.36f, 0.36f, Colour.Hex("#3A2C50"), 12);
        }, new Material("pylon") { Emission = 0.14f });
        // The pylon starts switched off, and whoever asked for it has to switch it on when it
        // should go by.
        pylon.SetActive(false);
        return pylon;
    }

    /// <summary>Slides the house and the wheel away and makes the forest sink, as the lift goes up.</summary>
    /// <param name="station">What <see cref="Build"/> has made.</param>
    /// <param name="seconds">Since the lift set off.</param>
    public static void Move(SceneObject station, float seconds)
    {
        // The distance grows with the square of the time, so the lift gathers speed. After 2
        // seconds it is 36: the house is at x -36, the left lantern at -43.2, and the forest has
        // moved only to -4.32 and sunk by 1.6. The limits stop the forest at -7.2 and -4, and the
        // other parts 80 from their rest.
        var way = seconds * seconds * 9;
        for (var i = 0; i < station.ChildCount; i++)
        {
            var part = station[i];
            if (part.Name is "sky") continue;
            part.LocalPosition = part.Name == "forest" ? new(-MathF.Min(way, 60) * 0.12f, -MathF.Min(seconds, 5) * 0.8f, 0)
                : part.LocalPosition with { X = Rest(part) - MathF.Min(way, 80) };
        }
    }

    /// <summary>
    /// Where a part stands before the lift moves. Move overwrites x instead of adding to it, so a
    /// part built away from x 0 needs an entry here, or it jumps to the middle on the first call.
    /// </summary>
    static float Rest(SceneObject part) => part.Name switch { "lantern left" => -LanternX, "lantern right" => LanternX, _ => 0 };

    /// <summary>
    /// The hook is the origin of the lamp and everything hangs down from it, so moving this one
    /// node takes the flame and its glow along.
    /// </summary>
    static void AddLantern(SceneObject o, string name, Vector3 hook)
    {
        var lamp = o.Node(name, hook);
        lamp.Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(0, -1.75f, 0), 0.035f, 0.035f, s_post, 4);
            m.Cone(new(0, -2.1f, 0), 0.46f, 0.36f, s_beamDark, 6);
            m.Limb(new(0, -2.95f, 0), new(0, -3.02f, 0), 0.34f, 0.34f, s_beamDark, 6);
        });
        // The flame is a node of its own because it needs the shining material, while the iron
        // around it does not. It fills the space between the roof at -2.1 and the plate at -2.95.
        lamp.Node("flame", new(0, -2.12f, 0)).Mesh(m => m.Limb(Vector3.Zero, new(0, -0.84f, 0), 0.33f, 0.27f, s_lantern, 6), Make.Shining);
        SoftLight.AddHalo(lamp, "lantern light", new(0, -2.5f, -0.6f), new(3.2f, 3.2f), Colour.Hex("#FFC46A"), 0.55f);
    }
}
