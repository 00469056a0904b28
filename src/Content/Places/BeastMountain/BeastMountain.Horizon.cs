/*
 * Builds everything seen behind the track: a fixed backdrop with moon, hills and mist, and single
 * pieces that pass by. Horizon puts the backdrop together and names the bats by their asset path,
 * so that path and the one on Bats must agree. Church, Town and Oak each hand a drawing function
 * to Passing.New, with a layer and a range of distances, and all three share Rise. Their shapes
 * reach well below their own origin, so that no gap shows under them. AddOutline also draws the
 * bats that are startled in the crypt.
 */
using System.Numerics;

namespace Vornhale.Content;

// The moon, hills that fade into each other, and whoever lives between them.
static partial class BeastMountain
{
    static readonly Colour s_wall = Colour.Hex("#4E4088"), s_roof = Colour.Hex("#2A1F50"), s_window = Colour.Hex("#FFC24A");

    static SceneObject Horizon()
    {
        // Each mist stands 20 nearer than its hills, 680 before 700 and 400 before 420, so it
        // veils that range and not the nearer one. The moon at 930 is behind them all.
        var horizon = Backdrop.New("horizon", Scenery + "bats")
            .Stars(Colour.Hex("#D8CCFF"))
            .Range("far hills", 700, -60, 0.1f, Backdrop.Hills(5, 60), Colour.Hex("#8A76C4"), Colour.Hex("#7A66B8"))
            .Range("near hills", 420, -72, 0.3f, Backdrop.Hills(2, 44), Colour.Hex("#7864B4"), Colour.Hex("#6A56A4"))
            .Mist(680, -8, 70, Colour.Hex("#A594E4"))
            .Mist(400, -34, 44, Colour.Hex("#B8A8F0"));
        AddMoon(horizon.Node("moon", new(265, 64, 930)));
        return horizon.Through((Churchyard(), Moonlight()), (Marsh(), WillOTheWisp()), (Crypt(), Witching()));
    }

    /// <summary>A moon so large that people duck.</summary>
    static void AddMoon(SceneObject moon)
    {
        const float radius = 78;
        // The halo's order of 2112 is lower than the moon's 2115, so the moon is drawn over its
        // own glow.
        SoftLight.AddHalo(moon, "glow", new(0, 0, 12), new(3.2f * radius), Colour.Hex("#9C82F0"), 0.9f, order: 2112);
        moon.Mesh(m =>
        {
            // The spots are given as fractions of the radius: the first lies at (-32.8, 23.4) and
            // is 15.6 in radius. Distance from the middle plus size has to stay below 1, or a spot
            // sticks out over the rim; the furthest comes to about 0.86. They sit 2 nearer than
            // the disc, so that they show on it.
            Disc(m, Vector3.Zero, radius, 40, Colour.Hex("#FFF6DA"));
            foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-0.42f, 0.3f, 0.2f), (0.44f, 0.04f, 0.22f), (-0.1f, -0.16f, 0.13f),
                (-0.56f, -0.32f, 0.12f), (0.06f, -0.62f, 0.16f), (-0.2f, 0.66f, 0.09f), (0.2f, 0.5f, 0.12f), (0.66f, -0.42f, 0.08f)])
                Disc(m, new(x * radius, y * radius, -2), size * radius, 9, Colour.Hex("#F2E2C0"));
        }, new Material("Moon", Shading.Plain) { DrawOrder = 2115 });

        static void Disc(FacetMesh m, Vector3 middle, float radius, int sides, Colour colour)
        {
            // A fan of triangles. The last one ends at Rim(sides), a full turn on and so back at
            // the first point, which closes the circle.
            for (var i = 0; i < sides; i++) m.Triangle(middle, Rim(i), Rim(i + 1), colour, -Vector3.UnitZ);

            Vector3 Rim(int side)
            {
                var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
                return middle + radius * new Vector3(cos, sin, 0);
            }
        }
    }

    /// <summary>Bats that cross the sky now and then.</summary>
    [Asset(Scenery + "bats")]
    static SceneObject Bats()
    {
        var flock = Make.Template("bats");
        var clip = new Clip("flap", 0.44f, loops: true);
        for (var i = 0; i < 5; i++)
        {
            // The clip finds a bat by the name of its node, so both have to use the same one.
            var name = "bat_" + i;
            AddOutline(flock.Node(name, new(i * 3.1f - 6, 2.4f * FacetMesh.Hash(i, 2), FacetMesh.Hash(i, 3))), 1.5f + 0.7f * FacetMesh.Hash(i, 5));
            // Shifts the heights of the flap and not its times. The first bat goes from 1 to -0.5
            // and the fourth from -0.32 to 0.82, so one rises as the other sinks; the fifth
            // repeats the first. The last key equals the first, which keeps the loop smooth.
            var start = 0.11f * (i % 4);
            clip.Scale(name, (0, new(1, 1 - start * 4, 1)), (0.22f, new(1, -0.5f + start * 4, 1)), (0.44f, new(1, 1 - start * 4, 1)));
        }
        return flock.Plays(clip).With<SkyObject>(bat =>
        {
            (bat.radius, bat.spawnEdge, bat.spawnDelay) = (9, SkyObject.SpawnEdge.Right, new FloatRange(5, 14));
            (bat.verticalRatio, bat.depth, bat.speed, bat.verticalSpeed) =
                (new FloatRange(0.1f, 0.34f), new FloatRange(60, 90), new FloatRange(10, 15), new FloatRange(2, 5));
        });
    }

    /// <summary>
    /// Two-sided, because flapping turns a bat upside down through a negative height, and its left
    /// wing mirrors the right. Either way its triangles may face away from the viewer.
    /// </summary>
    static readonly Material s_outline = new("Outline", Shading.Unlit) { IsTwoSided = true };

    /// <summary>A bat's outline, flat as if cut out of paper.</summary>
    static void AddOutline(SceneObject bat, float size) => bat.Mesh(m =>
    {
        var night = Colour.Hex("#1C1238");
        m.Boulder(Vector3.Zero, new(0.3f * size, 0.42f * size, 0.1f), night, 1, 4, 7, 0);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Cone(new(side * 0.14f * size, 0.3f * size, 0), 0.1f * size, 0.32f * size, night, 3);
            // Points are given for a bat of size 1 and multiplied, so its wings span 3.8 times the
            // size. Each wing is a fan of three triangles from the wrist and one more that joins
            // it to the body.
            Vector3 root = new(side * 0.2f * size, 0.16f * size, 0), wrist = new(side * 0.9f * size, 0.62f * size, 0),
                tip = new(side * 1.9f * size, 0.1f * size, 0);
            Vector3 first = new(side * 1.2f * size, -0.02f * size, 0), second = new(side * 0.7f * size, -0.16f * size, 0),
                low = new(side * 0.2f * size, -0.26f * size, 0);
            m.Triangle(wrist, tip, first, night, -Vector3.UnitZ);
            m.Triangle(wrist, first, second, night, -Vector3.UnitZ);
            m.Triangle(wrist, second, root, night, -Vector3.UnitZ);
            m.Triangle(root, second, low, night, -Vector3.UnitZ);
        }
    }, s_outline);

    // ---- what riders pass ----

    static readonly Colour s_rime = Colour.Hex("#B9A8F0");

    /// <summary>Windows in the church's roofs: somebody is up, and is lighting his way to the bell.</summary>
    static readonly (float X, float Y, float Size)[] s_dormers = [(-3.4f, 31.5f, 2.2f), (7, 20, 1.7f), (15, 20, 1.7f)];

    /// <summary>
    /// Kept away from the crypts by their slopes' names, as the oak is. The bell does not sound
    /// when the church appears: the clip calls for it two seconds into each round.
    /// </summary>
    [Asset(Scenery + "church")]
    static SceneObject Church() => Passing.New("church", BackgroundLayer.Near, 44, 62, new(620, 1300), church =>
    {
        church.Mesh(m =>
        {
            m.Haze = (Colour.Hex("#7F6CC0"), 0.2f);
            // The walls reach down to -33, as the tower's do, and up to 17. The roof begins at 16,
            // so that the two overlap and no sky shows between them.
            m.Box(new(10, -8, 0), new(20, 50, 8), s_wall, 0.02f);
            m.Prism([new(-1.5f, 16), new(3, 25), new(18, 24.4f), new(21.5f, 16.4f)], 9, s_roof);
            m.Box(new(-4, -3, -1), new(8.6f, 60, 8), s_wall, -0.02f);
            // Four sides, turned by 45 degrees so that a flat one faces the viewer, like the
            // tower's wall. Spire, eaves and cross stand at x -3.4 and not at the tower's -4,
            // since a lean of 0.02 over the 30 units from its middle to its top makes 0.6.
            m.Cone(new(-3.4f, 26.6f, -1), 7.4f, 24, s_roof, 4, MathF.PI / 4);

            // The first part to show above the crest has to look like a steeple: snow on its eaves, gold on its top.
            m.Box(new(-3.4f, 26.4f, -1), new(11.6f, 1, 11.4f), s_rime);
            m.Prism([new(-1.6f, 15.6f), new(-1.5f, 16.8f), new(21.5f, 17.2f), new(21.7f, 16)], 9.4f, s_rime);
            m.Boulder(new(-3.4f, 50.6f, -1), new(0.9f), s_window, 1, 5, 8, 0);
            m.Limb(new(-3.4f, 51, -1), new(-3, 58, -1), 0.42f, 0.34f, s_window, 4);
            m.Limb(new(-5.6f, 55, -1), new(-0.9f, 55.3f, -1), 0.36f, 0.36f, s_window, 4);
            // Walls, panes and glow of the dormers all come from one list, so a change there moves
            // the three together.
            foreach (var (x, y, size) in s_dormers)
                m.Prism([new(x - 0.8f * size, y - size), new(x + 0.8f * size, y - size), new(x + 0.8f * size, y + 0.5f * size), new(x, y + 1.5f * size),
                    new(x - 0.8f * size, y + 0.5f * size)], 3, s_wall, -4.6f);
        });
        church.Node("light", Vector3.Zero).Mesh(m =>
        {
            // Each pane has to stand a little before its own wall or it vanishes inside: the
            // nave's front is at -4, the tower's at -5 and the dormers' at -6.1.
            foreach (var x in (ReadOnlySpan<float>)[4, 10, 16]) Pane(m, new(x, 5.4f, -4.3f), 2.4f, 6);
            Pane(m, new(-4, 18, -5.3f), 2.3f, 4.4f);
            foreach (var (x, y, size) in s_dormers) Pane(m, new(x, y, -6.3f), size, 1.6f * size);
        }, Make.Shining);
        // The glow lies nearer still than the panes: -4.8 for the nave, -5.8 for the tower and
        // -6.6 for the dormers.
        church.Node("glow", new(0, 0, -4.8f)).Mesh(m =>
        {
            foreach (var x in (ReadOnlySpan<float>)[4, 10, 16]) Halo.Draw(m, new(x, 6, 0), 6, Colour.Hex("#FF9A5A"));
            Halo.Draw(m, new(-4, 18.4f, -1), 5, Colour.Hex("#FF9A5A"));
            foreach (var (x, y, size) in s_dormers) Halo.Draw(m, new(x, y, -1.8f), 2.2f * size, Colour.Hex("#FF9A5A"));
        }, Halo.Light);

        // The bell strikes every nine seconds, whatever the hour.
        church.Sounds("church_bell", isPlaced: true, playsAtOnce: false).Plays(new Clip("strike", 9, loops: true).At(2, nameof(SoundEffect.PlaySound)));
    }, Rise).NotOver(Crypt().Select(slope => slope.Name));

    /// <summary>
    /// A window with a pointed top. Its sides end at 0.2 of the height above the middle and its tip
    /// at half: the nave's panes, 6 high around 5.4, go from 2.4 by way of 6.6 to 8.4.
    /// </summary>
    static void Pane(FacetMesh m, Vector3 middle, float width, float height) =>
        m.Prism([new(middle.X - width / 2, middle.Y - height / 2), new(middle.X + width / 2, middle.Y - height / 2),
            new(middle.X + width / 2, middle.Y + height * 0.2f), new(middle.X, middle.Y + height / 2), new(middle.X - width / 2, middle.Y + height * 0.2f)],
            0.3f, s_window, middle.Z);

    /// <summary>A town that huddles together in the mist, each house a little lower than the last. Some of its lamps are out.</summary>
    [Asset(Scenery + "town")]
    static SceneObject Town()
    {
        const int houses = 10;
        return Passing.New("town", BackgroundLayer.Far, 90, 70, new(450, 1000), town =>
        {
            town.Layer = Layers.Vexo_Background;
            town.Mesh(m =>
            {
                m.Haze = (Colour.Hex("#9484CC"), 0.5f);
                for (var i = 0; i < houses; i++)
                {
                    // House depends on nothing but the number, so the walls here and the lamps
                    // below agree on where each house stands.
                    var (x, foot, width, height) = House(i);
                    var (lean, back) = (0.1f * (FacetMesh.Hash(i, 9) - 0.5f), 5 * FacetMesh.Hash(i, 4));
                    // Goes 8 deeper than the foot, while its top stays at foot + height. The roof
                    // starts 0.4 below that, so no gap opens as the house leans.
                    m.Box(new(x, foot + height / 2 - 4, back), new(width, height + 8, 5), s_wall, lean);
                    m.Prism([new(x - width * 0.64f, foot + height - 0.4f), new(x + 0.6f, foot + height + width * 0.9f),
                        new(x + width * 0.64f, foot + height - 0.4f)], 7, s_roof, back);
                    if (i % 3 == 0) m.Box(new(x + width * 0.3f, foot + height + width * 0.6f, back + 1), new(0.9f, 3.4f, 0.9f), s_roof);
                }
            });
            var light = town.Node("light", Vector3.Zero).Mesh(m =>
            {
                for (var i = 0; i < houses; i++)
                    for (var k = 0; k < 2; k++)
                    {
                        var (x, foot, width, height) = House(i);
                        // The hash for being lit takes k + 20 and the one for the height takes k,
                        // so that the two do not go hand in hand. This mesh sets no haze, so a
                        // quarter of mist is mixed into the lamp's colour instead.
                        if (FacetMesh.Hash(i, k + 20) > 0.35f)
                            m.Box(new(x + (k - 0.5f) * width * 0.44f, foot + height * (0.4f + 0.4f * FacetMesh.Hash(i, k)), -3.4f), new(0.9f, 1.4f, 0.2f),
                                Colour.Lerp(s_window, Colour.Hex("#A594E4"), 0.25f));
                    }
            }, Make.Shining);
            light.Layer = Layers.Vexo_Background;
        }, Rise);

        static (float X, float Foot, float Width, float Height) House(int i)
        {
            // Houses stand 5.8 apart, from -26 to 26.2, and each foot is 0.47 * 5.8, or about 2.7,
            // lower than the one before.
            var x = i * 5.8f - 26;
            return (x, -1 - 0.47f * x, 4.2f + 2.2f * FacetMesh.Hash(i, 6), 4 + 4.6f * FacetMesh.Hash(i, 3));
        }
    }

    /// <summary>An old tree on the crest, with more fingers than anybody would like.</summary>
    [Asset(Scenery + "oak")]
    static SceneObject Oak() => Passing.New("oak", BackgroundLayer.Near, 22, 52, new(420, 950), oak => oak.Mesh(m =>
    {
        m.Haze = (Colour.Hex("#7F6CC0"), 0.12f);
        // The trunk starts 6 below the origin, so that its foot stays out of sight behind the
        // crest.
        Branch(m, new(0, -6, 0), new(1.6f, 9, 0), 1.7f, 1, 0, 1.25f);
    }), Rise).NotOver(Crypt().Select(slope => slope.Name));
}
