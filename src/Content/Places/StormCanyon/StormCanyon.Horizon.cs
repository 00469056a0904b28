/*
 * Builds the distant scenery, which slides past in layers and repeats. Horizon starts from a
 * Backdrop with ranges and mist, then AddPillars, AddThunder and AddViaduct each hang nodes of
 * their own on it, and Through pairs the stretches of the course with their light. Those nodes
 * carry a PassingScenery with the same Period and a share of their own. Their repeated shapes must
 * therefore look the same one Period apart, which is why the hashes that shape them take the index
 * within a period, and never the period itself.
 */
using System.Numerics;

namespace Vornhale.Content;

// The horizon: mesas, pillars, a viaduct, and storm clouds with silent lightning.
static partial class StormCanyon
{
    /// <summary>
    /// The horizon repeats after <c>Period</c> units, like the ranges of a backdrop. It reaches <c>Reach</c> units to the left, and one period further to the
    /// right.
    /// </summary>
    const float Period = Backdrop.Period, Reach = 950;

    static readonly Material s_cloud = new("Thunderhead") { Emission = 0.25f };

    static SceneObject Horizon()
    {
        // Depth and share go together over all layers: 860 has 0.05, 640 has 0.14, 420 has 0.27
        // and 265 has 0.46. A new layer has to fit into that order, or it will seem to pass at the
        // wrong distance.
        var horizon = Backdrop.New("horizon", "Course/birds")
            .Range("far tables", 800, -44, 0.1f, Backdrop.Tables(7, 56), Colour.Hex("#E8B49A"), Colour.Hex("#CE9890"))
            .Range("near dunes", 400, -70, 0.35f, Backdrop.Hills(5, 40), Colour.Hex("#E6B490"), Colour.Hex("#CC9884"))
            .Range("canyon", 265, -122, 0.46f, Backdrop.Tables(11, 62), Colour.Hex("#EAAA88"), Colour.Hex("#CC8674"))
            .Mist(255, -112, 40, Colour.Hex("#F0BC9C"))
            .Mist(780, -8, 50, Colour.Hex("#F7BE98"))
            .Mist(380, -34, 36, Colour.Hex("#F2C2A0"));
        AddPillars(horizon, "far pillars", 640, 0.14f, 5, Colour.Hex("#E2A488"), Colour.Hex("#B47070"));
        AddPillars(horizon, "near pillars", 460, 0.24f, 3, Colour.Hex("#DE9474"), Colour.Hex("#A65C5C"));
        AddThunder(horizon);
        AddViaduct(horizon);
        return horizon.Through((Plain(), Dusk()), (Canyon(), Embers()), ([Railway()], BlueHour()), (Town(), StormLight()));
    }

    /// <summary>Slender pillars with flat tops, and belts of a different stone.</summary>
    static void AddPillars(SceneObject horizon, string name, float depth, float pace, int count, Colour light, Colour shade)
    {
        var pillars = new FacetMesh { HasNoBack = true };
        // Five periods are tried, and whatever lies outside the reach is skipped below.
        for (var period = -2; period <= 2; period++)
            for (var i = 0; i < count; i++)
            {
                // Each pillar has a slot of Period / count to itself, and the hash shifts it
                // within that. With five pillars, i = 2 and a hash of 0.5, it stands at 0.46 of
                // the period.
                var x = period * Period + (i + 0.6f * FacetMesh.Hash(i, depth)) * Period / count;
                if (x < -Reach || x > Reach + Period) continue;
                DrawPillar(pillars, new(x, -90, 0), 11 + 9 * FacetMesh.Hash(i, depth + 1), 120 + 76 * FacetMesh.Hash(depth, i), i + depth, light, shade);

                // Some pillars have a slimmer brother.
                if (FacetMesh.Hash(i, depth + 4) > 0.3f)
                    DrawPillar(pillars, new(x + 34, -90, 8), 8, 96 + 40 * FacetMesh.Hash(depth, i + 3), i + depth + 9, light, shade);
            }
        horizon.Node(name, new Vector3(0, 0, depth)).Mesh(pillars.Build(name), new Material(name) { Emission = 0.2f })
            .With<PassingScenery>(passing => (passing.period, passing.share) = (Period, pace));
    }

    static void DrawPillar(FacetMesh m, Vector3 foot, float width, float height, float seed, Colour light, Colour shade)
    {
        const int sides = 6, rings = 7;
        for (var ring = 0; ring < rings; ring++)
            for (var side = 0; side < sides; side++)
            {
                Vector3 a = On(ring, side), b = On(ring, side + 1), c = On(ring + 1, side + 1), d = On(ring + 1, side);
                // Rings 1 and 4 make the dark belts. The vector after the colour points from the
                // pillar's axis to the middle of the face, with its height taken out, so that it
                // is level.
                m.Quad(a, b, c, d, Colour.Lerp(light, shade, ring % 3 == 1 ? 0.75f : 0.2f + 0.2f * FacetMesh.Hash(ring, seed)),
                    (a + c) / 2 - foot - new Vector3(0, (a.Y + c.Y) / 2 - foot.Y, 0));
            }
        for (var side = 0; side < sides; side++) m.Triangle(foot + new Vector3(0, height, 0), On(rings, side), On(rings, side + 1), light, Vector3.UnitY);

        Vector3 On(int ring, int side)
        {
            // Side 6 is side 0 again. Without this the hash below would give it another reach, and
            // the pillar would gape at the seam.
            side %= sides;
            var (sin, cos) = MathF.SinCos((side + 0.5f) * MathF.Tau / sides);
            // Before the hash roughens it, the reach is 1.3 widths at the foot, 1.16 at ring 1 and
            // 0.96 from ring 3 on. The topmost ring juts out again to 1.06, as a cap.
            var reach = width * (1.3f - 0.34f * MathF.Min(1, ring / 2.5f) + (ring == rings ? 0.1f : 0)) * (0.86f + 0.28f * FacetMesh.Hash(seed + side, ring));
            return foot + new Vector3(cos * reach, height * ring / rings, sin * reach);
        }
    }

    /// <summary>
    /// Adds a viaduct in each period, and on it the Thursday train, which has been there all week, looking for the other end of the line.
    /// </summary>
    static void AddViaduct(SceneObject horizon)
    {
        // The train's path depends on these lengths. It is about 37 long, and covers -131 to -94
        // at the start and 95 to 132 at the end, which is inside the rocks centred at -113 and
        // 113. So nobody sees it jump back when the clip loops. A longer train needs bigger rocks.
        const float half = 96, deck = 13, seconds = 46;
        const int bays = 7;
        Colour light = Colour.Hex("#D8957A"), shade = Colour.Hex("#B47068");
        var line = horizon.Node("viaduct", new(0, 0, 420)).With<PassingScenery>(passing => (passing.period, passing.share) = (Period, 0.27f));
        line.Node("bridge", Vector3.Zero).Mesh(m =>
        {
            m.HasNoBack = true;
            foreach (var x in s_viaducts)
            {
                m.Box(new(x, deck - 1.2f, 0), new(2 * half, 2.4f, 6), light);
                // Each bay is 192 / 7, or about 27.4, wide. DrawArch takes half of that, and hangs
                // from the underside of the deck.
                for (var i = 0; i < bays; i++) DrawArch(m, new(x - half + (i + 0.5f) * 2 * half / bays, deck - 2.4f, 0), half / bays, light, shade);

                // The railway comes out of one rock, and goes into another.
                foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                    DrawPillar(m, new(x + side * (half + 17), -90, -4), 25, 128 + 9 * side, 3 + side, Colour.Hex("#DC9678"), Colour.Hex("#A86262"));
            }
        }, new Material("Viaduct") { Emission = 0.2f });

        // Each viaduct has a train, or it would appear out of nothing when the horizon repeats.
        line.Node("train", Vector3.Zero).Mesh(m =>
        {
            foreach (var x in s_viaducts)
            {
                m.Origin = new(x, 0, 0);
                DrawTrain(m);
            }
        }, new Material("Far train") { Emission = 0.35f }).Plays(new Clip("run", seconds, loops: true)
            .Ease(EaseKind.Linear).Move("", (0, new(-half - 8, deck, 0)), (seconds, new(half + 26, deck, 0))));
    }

    /// <summary>Half a pier, an arch and half a pier.</summary>
    static void DrawArch(FacetMesh m, Vector3 top, float half, Colour light, Colour shade)
    {
        const int parts = 8;
        const float pier = 0.26f;
        for (var i = 0; i < parts; i++)
        {
            // Fills what is between the curve and the deck, strip by strip; the opening itself is
            // simply left out.
            Vector3 a = On(i), b = On(i + 1);
            m.Quad(a, b, new(b.X, top.Y, -2), new(a.X, top.Y, -2), light, -Vector3.UnitZ);
        }
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // The outer edge is plumb, so that it meets the half pier of the next bay, while the
            // inner one spreads by 1.4 towards the foot. Where two bays meet, the pier is shaded
            // on its left half and light on its right.
            float outer = top.X + side * half, inner = top.X + side * half * (1 - pier);
            m.Quad(new(outer, top.Y, -2), new(inner, top.Y, -2), new(inner - 1.4f * side, -90, -2), new(outer, -90, -2), side < 0 ? light : shade,
                -Vector3.UnitZ);
            m.Box(new((outer + inner) / 2, top.Y - half, -2), new(half * pier + 1.2f, 1.4f, 1), shade);
        }

        Vector3 On(int at)
        {
            // Runs from the left end to the right one as the cosine falls from 1 to -1. The crown
            // stays 0.14 of the half width below the deck.
            var (up, along) = MathF.SinCos(MathF.PI * at / parts);
            return new(top.X - half * (1 - pier) * along, top.Y - half + 0.86f * half * up, -2);
        }
    }

    /// <summary>Where the viaducts are: one in each period that is in reach.</summary>
    static readonly float[] s_viaducts = [370 - Period, 370, 370 + Period];

    /// <summary>The train runs to the right, and its smoke stays behind.</summary>
    static void DrawTrain(FacetMesh m)
    {
        Colour iron = Colour.Hex("#5C4260"), red = Colour.Hex("#B45A54"), smoke = Colour.Hex("#F0D0C4");
        m.HasNoBack = true;
        m.Limb(new(2, 3, 0), new(10, 3, 0), 2, 2, iron, 7);
        m.Box(new(0, 3.8f, 0), new(4, 6, 3), red);
        m.Box(new(8.4f, 6, 0), new(1.4f, 3, 1.4f), iron);
        for (var i = 0; i < 2; i++)
        {
            // Carriages are 11 long and 12.5 apart, which leaves a gap of 1.5 between them.
            m.Box(new(-9 - 12.5f * i, 3.2f, 0), new(11, 5, 3), i == 1 ? red : Colour.Hex("#7C5A78"));
            for (var window = 0; window < 4; window++) m.Box(new(-12.6f - 12.5f * i + 2.4f * window, 4, -1.7f), new(1.3f, 1.5f, 0.2f), s_lamp);
        }
        for (var i = 0; i < 5; i++) m.Boulder(new(7 - 6 * i, 10 + 1.5f * i, 0), new(2.2f + 0.9f * i, 1.7f + 0.5f * i, 2), smoke, i, 4, 7, 0.12f);
    }

    /// <summary>Heavy storm clouds, with lightning now and then. The thunder is too far away to be heard.</summary>
    static void AddThunder(SceneObject horizon)
    {
        var sky = horizon.Node("thunder", new(0, 0, 860)).With<PassingScenery>(passing => (passing.period, passing.share) = (Period, 0.05f));
        sky.Node("heads", Vector3.Zero).Mesh(m =>
        {
            m.HasNoBack = true;
            for (var period = -2; period <= 2; period++)
                for (var i = 0; i < 12; i++)
                {
                    // Only i goes into the hashes, so a cloud has the same size and height in
                    // every period.
                    float x = period * Period + i * Period / 12, size = 44 + 40 * FacetMesh.Hash(i, 5), high = 142 + 44 * FacetMesh.Hash(i, 2);
                    if (x < -Reach || x > Reach + Period) continue;
                    m.Boulder(new(x, high, 10 * (i % 3)), new(size * 1.5f, size * 0.62f, 30),
                        Colour.Lerp(Colour.Hex("#3B3264"), Colour.Hex("#6C568E"), FacetMesh.Hash(i, 7)), i, 6, 9, 0.12f);
                    m.Boulder(new(x + 20, high - size * 0.4f, -18), new(size, size * 0.3f, 24),
                        Colour.Lerp(Colour.Hex("#7A5E92"), Colour.Hex("#C4889A"), FacetMesh.Hash(i, 8)), i + 20, 5, 8, 0.12f);
                }
        }, s_cloud);

        // Three bolts, one after another.
        const float length = 17;
        // One clip moves all three bolts. The loop adds a track for each, which finds its node by
        // name, and the clip is played only when all tracks are in it.
        var strikes = new Clip("lightning", length, loops: true).Ease(EaseKind.Linear);
        for (var i = 0; i < 3; i++)
        {
            var name = "bolt_" + i;
            sky.Node(name, new(-210 + 230 * i, 136, -30)).Mesh(m => DrawBolt(m, i), Make.Shining);
            // The bolts strike at 2.2, 7.3 and 12.4 seconds. Each flashes twice: the first is
            // fully there from 2.22 to 2.29, and again from 2.38 to 2.54. All are back at scale
            // zero well before the loop ends.
            var at = 2.2f + 5.1f * i;
            strikes.Scale(name, (0, Vector3.Zero), (at, Vector3.Zero), (at + 0.02f, Vector3.One), (at + 0.09f, Vector3.One), (at + 0.1f, Vector3.Zero),
                (at + 0.17f, Vector3.Zero), (at + 0.18f, Vector3.One), (at + 0.34f, Vector3.One), (at + 0.36f, Vector3.Zero), (length, Vector3.Zero));
        }
        sky.Plays(strikes);
    }

    static void DrawBolt(FacetMesh m, int seed)
    {
        m.HasNoBack = true;
        var at = Vector3.Zero;
        for (var i = 0; i < 8; i++)
        {
            var next = at + new Vector3((i % 2 * 2 - 1) * (7 + 9 * FacetMesh.Hash(i, seed)), -26, 0);
            // A piece ends as wide as the next begins: 2.34 after the first. The last one ends at
            // 0.52, so the width never reaches zero.
            float from = 2.6f - 0.26f * i, to = 2.34f - 0.26f * i;
            m.Quad(at - new Vector3(from, 0, 0), at + new Vector3(from, 0, 0), next + new Vector3(to, 0, 0), next - new Vector3(to, 0, 0),
                Colour.Hex("#FFF2B0"), -Vector3.UnitZ);
            if (i is 2 or 4)
            {
                // Pieces 2 and 4 both lead to the left, and the negative factor sends their
                // branches 30 to the right.
                var end = next + new Vector3((i % 2 * 2 - 1) * -30, -34, 0);
                m.Triangle(next - new Vector3(1, 0, 0), next + new Vector3(1, 0, 0), end, Colour.Hex("#FFE066"), -Vector3.UnitZ);
            }
            at = next;
        }
    }
}
