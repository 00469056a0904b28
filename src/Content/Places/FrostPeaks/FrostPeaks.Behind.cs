/*
 * Builds the scenery that riders pass in these mountains, and the gate they ride through, out of
 * simple shapes. Lift(), Chapel(), Balloon() and Arch() are assets of their own, while WithInn()
 * adds the inn to ridges that it is given. Lit windows get a node of their own because they need
 * the shining material. The lift is the one piece with a component written here: each LiftWire
 * remembers the last mast in a static field, and the next mast to be enabled strings its wire back
 * to it.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

// What riders pass: a lift that no skier takes, a chapel, balloons, somebody who is late for breakfast. And the gate.
static partial class FrostPeaks
{
    static readonly Colour s_steel = Colour.Hex("#8A86B8"), s_wire = Colour.Hex("#6A6AA4");

    /// <summary>A lift that runs along the crest, from mast to mast.</summary>
    [Asset(Scenery + "lift")]
    static SceneObject Lift() => Passing.New("lift", BackgroundLayer.Far, 70, 78, default, lift =>
    {
        lift.Mesh(m =>
        {
            // The mast reaches 24 below its origin, so its foot stays hidden where the ground
            // falls away.
            m.Limb(new(0, -24, 0), new(0, 15, 0), 0.75f, 0.5f, s_steel, 6);
            m.Box(new(0, 15, 0), new(0.9f, 0.6f, 6.4f), s_steel);
            m.Box(new(0, 15.5f, 0), new(1.1f, 0.4f, 6.6f), Snow);
            m.Box(new(0, 10.5f, -0.6f), new(1.6f, 1.6f, 0.2f), Sun);
        });
        // Exactly one unit long and along x, because LiftWire turns it and stretches it by the
        // distance to the other mast. It looks up this node and the gondola by name.
        lift.Node("wire", new(0, 14.6f, -2.8f)).Mesh(m => m.Limb(Vector3.Zero, Vector3.UnitX, 0.13f, 0.13f, s_wire, 4));
        var gondola = lift.Node("gondola", Vector3.Zero);
        gondola.With<RandomChild>(next =>
        {
            // Four cabins with a chance of 3 each stand against the yeti's 1, so he has one share
            // in thirteen.
            foreach (var paint in (ReadOnlySpan<Colour>)[Coat, Sun, SpruceLight, Token])
                next.chanceOverrides.Add(new() { child = gondola.Node("cabin", Vector3.Zero).Mesh(m => DrawCabin(m, paint)), chance = 3 });

            // The yeti weighs his cabin down, more or less, depending on whether he has had his breakfast.
            next.chanceOverrides.Add(new()
            {
                child = gondola.Node("yeti", Vector3.Zero).Mesh(DrawFullCabin), chance = 1, randomOffset = new(0, -1.2f, 0, -0.4f)
            });
        });
        // Comes after the wire and the gondola, which OnCreated has to find.
        lift.With<LiftWire>();
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            lift.Hung("Guadeng_" + (side < 0 ? "l" : "r"), new(0, 12.9f, 2.8f * side), m => Festive.Lantern(m, Vector3.Zero, 1.3f));
    });

    /// <summary>
    /// The origin is the point on the wire, and everything hangs below it. That is why the gondola
    /// can simply be moved along the wire.
    /// </summary>
    static void DrawCabin(FacetMesh m, Colour paint)
    {
        m.Limb(new(0, 0, 0), new(0, -2.2f, 0), 0.12f, 0.12f, s_wire, 4);
        // The top of the cabin lies at -3.7 + 1.5 = -2.2, just where the hanger ends.
        m.Boulder(new(0, -3.7f, 0), new(1.9f, 1.5f, 1.2f), paint, 2, 5, 8, 0);
        // The window band reaches to z = -1.25, a little further than the cabin's 1.2, or it would
        // vanish inside.
        m.Box(new(0, -3.4f, -1), new(2.4f, 1.1f, 0.5f), Cream);
        m.Boulder(new(0, -2.3f, 0), new(1.6f, 0.3f, 1.1f), Snow, 3, 4, 8, 0.05f);
    }

    /// <summary>A cabin of the lift with a yeti in it.</summary>
    static void DrawFullCabin(FacetMesh m)
    {
        DrawCabin(m, Sun);
        // Lengthens the hanger upwards by 1.2, as much as the yeti's offset can lower the cabin,
        // so it still reaches the wire.
        m.Limb(new(0, 0, 0), new(0, 1.2f, 0), 0.12f, 0.12f, s_wire, 4);
        m.Boulder(new(0.2f, -3.2f, -1.2f), new(1, 0.95f, 0.5f), Fur, 5, 6, 9, 0.08f);
        m.Boulder(new(0.35f, -3.3f, -1.55f), new(0.6f, 0.5f, 0.3f), Hide, 3, 5, 8, 0);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // Face and eyes each sit a little nearer to the viewer than what they lie on.
            m.Boulder(new(0.35f + side * 0.25f, -3.1f, -1.82f), new(0.11f, 0.13f, 0.06f), Dark, 1, 4, 6, 0);
            m.Limb(new(side * 1.6f, -3.3f, -0.6f), new(side * 2.1f, -5.6f, -0.6f), 0.42f, 0.5f, Fur, 7);
            // The legs end at -6.2 and the cabin at -5.2, so his feet stick out through the floor.
            m.Limb(new(side * 0.7f, -4.9f, 0), new(side * 0.8f, -6.2f, 0), 0.45f, 0.5f, FurShade, 7);
        }
    }

    /// <summary>Adds the inn, which stands on a needle of rock. Breakfast is served until nine, and so far nobody has made it.</summary>
    static SceneObject WithInn(SceneObject ridges)
    {
        const float period = Backdrop.Period, place = 300, top = 62;
        Colour rock = Colour.Hex("#A8A0D4"), sunny = Colour.Hex("#EADCEE"), wall = Colour.Hex("#9C86B8"), roof = Colour.Hex("#7A6CA8");
        // The period has to be the one by which the copies below are spaced, or the inn would jump
        // when the scenery wraps round.
        var inn = ridges.Far().Node("inn", new(0, 0, 500)).With<PassingScenery>(passing => (passing.period, passing.share) = (period, 0.2f));
        inn.Node("needle", Vector3.Zero).Mesh(m =>
        {
            m.HasNoBack = true;
            // Draws the inn at its place and again one period to either side, so that a copy is
            // already there when the scenery wraps.
            for (var x = place - period; x < 2 * period; x += period)
            {
                for (var i = 0; i < 6; i++)
                {
                    // Each piece starts 22 lower and is 6.5 wider than the one above, from 40 down
                    // to -70. Its top is wider than the foot of the piece above, 15.05 against
                    // 12.76 for the first two, which leaves ledges in the rock.
                    float low = top - 22 * (i + 1), wide = 11 + 6.5f * i;
                    m.Cone(new(x + 1.5f * i, low, 0), wide * 1.16f, 22, Colour.Lerp(sunny, rock, 0.25f * i), 7, i * 0.7f, wide * 0.86f);
                }
                m.Boulder(new(x, top, 0), new(11, 2.6f, 9), Snow, 3, 4, 9, 0.1f);
                m.Box(new(x + 1, top + 5, 0), new(12, 8, 8), wall);
                m.Prism([new(x - 6.4f, top + 8.6f), new(x + 1, top + 15), new(x + 8.4f, top + 8.6f)], 9, roof);
                m.Box(new(x - 6, top + 8, 0), new(5, 15, 6), wall);
                // Turned by an eighth of a circle, as the edges of a four-sided cone would
                // otherwise point at the middle of the walls.
                m.Cone(new(x - 6, top + 15.4f, 0), 4.4f, 11, roof, 4, MathF.PI / 4);

                // Eleven hundred steps, and no handrail.
                for (var i = 0; i < 9; i++)
                {
                    // Every other flight leans the other way, which makes a zigzag of them.
                    var side = i % 2 == 0 ? 1 : -1;
                    m.Box(new(x + side * (3 + 0.6f * i), top - 6 - 9 * i, -10 - 5.5f * i), new(9 + 2 * i, 0.9f, 1.4f), Snow, 0.42f * side);
                }
            }
        }, new Material("Inn") { Emission = 0.2f });
        inn.Node("windows", Vector3.Zero).Mesh(m =>
        {
            // Must run over the same places as the loop for the needle, or some of the copies
            // would have dark windows.
            for (var x = place - period; x < 2 * period; x += period)
                foreach (var (across, up) in (ReadOnlySpan<(float, float)>)[(-6, 11), (-1, 5), (2.4f, 5), (5.6f, 5)])
                    m.Box(new(x + across, top + up, -4.4f), new(1.7f, 2.3f, 0.2f), Flame);
        }, Make.Shining);
        return ridges;
    }

    /// <summary>A chapel with lit windows, and a roof that has seen a few winters.</summary>
    [Asset(Scenery + "chapel")]
    static SceneObject Chapel() => Passing.New("chapel", BackgroundLayer.Near, 30, 58, new(700, 1600), chapel =>
    {
        chapel.Mesh(m =>
        {
            Colour wall = Colour.Hex("#E9D7E6"), shade = Colour.Hex("#C9B6DC"), roof = Colour.Hex("#7C6AA8");
            m.Haze = (Colour.Hex("#D9BFE6"), 0.25f);
            m.Box(new(4, -2, 0), new(11, 16, 7), wall);
            m.Prism([new(-2, 6), new(4, 11), new(10, 6)], 8, roof, 0);
            foreach (var eaves in (ReadOnlySpan<float>)[-2.4f, 10.4f]) m.Prism([new(eaves, 6.2f), new(4, 11.8f), new(4, 10.9f)], 8.4f, Snow, 0);
            m.Box(new(-4, 2, 0), new(5, 24, 5), shade);
            m.Cone(new(-4, 14, 0), 4, 10, roof, 4, MathF.PI / 4);
            // At this height the roof beneath has a radius of about 2.16, so 2.3 lets the snow lie
            // just outside it.
            m.Cone(new(-4, 18.6f, 0), 2.3f, 5.8f, Snow, 4, MathF.PI / 4);
            m.Limb(new(-4, 23.5f, 0), new(-4, 26, 0), 0.15f, 0.15f, Sun, 5);
            m.Boulder(new(-4, 26, 0), new(0.4f), Sun, 1, 4, 7, 0);
        });
        chapel.Node("light", Vector3.Zero).Mesh(m =>
        {
            foreach (var x in (ReadOnlySpan<float>)[1.5f, 6.5f]) m.Box(new(x, 2.2f, -3.6f), new(1.6f, 3, 0.2f), Flame);
            // A turn of 0.785, about an eighth of a circle, stands the square window on its
            // corner.
            m.Box(new(-4, 10.5f, -2.6f), new(1.7f, 1.7f, 0.2f), Flame, 0.785f);
        }, Make.Shining);
    }).NotOver(Crags().Concat(Glacier()).Select(slope => slope.Name));

    [Asset(Scenery + "balloon")]
    static SceneObject Balloon() => Passing.Aloft("balloon", 60, 330, 95, new(900, 2200), balloon =>
    {
        balloon.With<Hover>(hover => (hover.hoverMagnitude, hover.hoverFrequencyMax) = (6, 0.3f)).Mesh(m =>
        {
            m.Haze = (s_balloonAir, 0.35f);
            // The ropes start at -15, the lower rim of the silk, and end at -20, just inside the
            // top of the basket.
            foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Limb(new(side * 2.2f, -15, 0), new(side * 1.6f, -20, 0), 0.16f, 0.16f, WoodDark, 4);
            m.Box(new(0, -21.6f, 0), new(4, 3, 4), Wood);
        });
        // The silk is a separate mesh without haze of its own; its textures bring the haze along
        // through Aloft.
        balloon.Node("silk", Vector3.Zero).Mesh(Silk(), new Material("Balloon") { MainTexture = s_silks[0] })
            .With<RandomTexture>(silk => silk.textures = [.. s_silks]);
    });

    /// <summary>
    /// Has to stay above s_silks, whose pictures are painted with it while the static fields are
    /// set up.
    /// </summary>
    static readonly Colour s_balloonAir = Colour.Hex("#EBC8DC");

    /// <summary>
    /// Mixes in the same 0.35 that Balloon() sets as haze for the basket, so both seem equally far
    /// away.
    /// </summary>
    static Colour Aloft(Colour colour) => Colour.Lerp(colour, s_balloonAir, 0.35f);

    /// <summary>Pictures on the balloons' silks, each sewn by a different person. The middle of a picture faces the track.</summary>
    static readonly Texture[] s_silks = [Stripes(Coat, Cream), Stripes(Token, Cream), Sleepyhead()];

    static Texture Stripes(Colour one, Colour other)
    {
        var silk = new Painting(160, 64, Aloft(one));
        // Stripes 16 wide at every 32 fill the 160 with five of each colour. The height of 66 goes
        // past both edges, so no rim shows.
        for (var i = 0; i < 5; i++) silk.Paint(Shape.Box(i * 32 + 8, 32, 16, 66), Aloft(other));
        // The name holds only the first colour, so two pairs of stripes need different first
        // colours to have different names.
        return silk.Texture("balloon_stripes_" + one.ToRgba32());
    }

    /// <summary>
    /// Everything mirrors around x = 80, the middle of the picture: the eyes run from 54 to 72 and
    /// from 88 to 106.
    /// </summary>
    static Texture Sleepyhead() => new Painting(160, 64, Aloft(Cream))
        .Paint(Shape.Path("M54 40C57 31 69 31 72 40M88 40C91 31 103 31 106 40", 2), Aloft(Dark)).Paint(Shape.Circle(80, 23, 4), Aloft(Dark))
        .Paint(Shape.Circle(51, 27, 6), Aloft(Coat)).Paint(Shape.Circle(109, 27, 6), Aloft(Coat)).Texture("balloon_sleepyhead");

    static Mesh Silk()
    {
        const int gores = 10, rings = 7;
        var mesh = new FacetMesh();
        for (var i = 0; i < gores; i++)
        {
            var (from, to) = (i * MathF.Tau / gores, (i + 1) * MathF.Tau / gores);
            // The last argument adds up two points in the middle of the gore and so gives a
            // direction that leads outwards.
            for (var ring = 0; ring < rings; ring++)
                mesh.Quad(On(from, ring), On(to, ring), On(to, ring + 1), On(from, ring + 1), Colour.White,
                    On((from + to) / 2, ring) + On((from + to) / 2, ring + 1));
        }
        // The picture is laid on from the front by x and y alone: x from -13 to 13 becomes 0 to 1,
        // so a point at 6.5 gets 0.75. The 13, 15 and 29 must match those in On.
        var silk = mesh.Build("silk");

        // Only the half that can be seen carries the picture; the other half carries its reflection.
        silk.texCoords = Array.ConvertAll(silk.positions, at => new Vector2(0.5f + 0.5f * at.X / 13, (at.Y + 15) / 29));
        return silk;

        static Vector3 On(float turn, int ring)
        {
            var (sin, cos) = MathF.SinCos(turn);
            var up = ring / (float)rings;
            // The sine reaches zero at the top and closes the silk; at the bottom the 0.06 leaves
            // an opening about 2.5 in radius. Max is needed because rounding can make the sine of
            // pi slightly negative, and a fractional power of that is not a number. The last
            // factor moves the widest part upwards.
            var width = 13 * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * (0.06f + 0.94f * up))), 0.7f) * (0.62f + 0.38f * up);
            return new Vector3(cos * width, -15 + 29 * up, sin * width);
        }
    }

    /// <summary>Pennants across the track: anyone who gets here has earned them, and had better not look up.</summary>
    [Asset(Scenery + "gate")]
    static SceneObject Arch()
    {
        const float height = 9, sag = 1.4f;
        var foot = Gate.FarFoot;
        return Gate.New("gate", m => DrawMast(m, height), m =>
        {
            DrawMast(m, height);
            Vector3 from = new(0, height, 0), to = from + Gate.Across;
            const int parts = 9;
            for (var i = 0; i < parts; i++)
            {
                // The pennants hang from a rope that sags by almost 1.4 in the middle, so with
                // masts of equal height the lowest tip is at about 9 - 1.38 - 1.5 = 6.1.
                Vector3 a = Along(i), b = Along(i + 1), tip = (a + b) / 2 - new Vector3(0, 1.5f, 0);
                m.Limb(a, b, 0.06f, 0.06f, WoodDark, 4);
                // Drawn once for each side, with opposite normals, so that the pennant also shows
                // from behind.
                foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                    m.Triangle(Vector3.Lerp(a, b, 0.1f), Vector3.Lerp(a, b, 0.9f), tip, (i % 3) switch { 0 => Coat, 1 => Cream, _ => Sun },
                        new Vector3(0, 0, side));
            }

            // The sine is zero at both ends, so the rope meets the mast tops. The icicles get the
            // same sag in order to follow it.
            Vector3 Along(int i) => Vector3.Lerp(from, to, i / (float)parts) - new Vector3(0, sag * MathF.Sin(MathF.PI * i / parts), 0);
        }).HungWithIcicles(foot + new Vector3(0, height, 0), foot + new Vector3(0, height, 0) + Gate.Across, 9, sag);
    }

    static void DrawMast(FacetMesh m, float height)
    {
        const int parts = 7;
        // Starts at -1 to put one more piece below the ground, which hides the foot on uneven
        // snow.
        for (var i = -1; i < parts; i++) m.Limb(new(0, i * height / parts, 0), new(0, (i + 1) * height / parts, 0), 0.24f, 0.24f, i % 2 == 0 ? Coat : Cream, 7);
        m.Boulder(new(0, height + 0.2f, 0), new(0.5f), Sun, 1, 5, 8, 0);
        m.Boulder(new(0, 0.1f, 0), new(0.9f, 0.5f, 0.9f), Snow, 4, 4, 8, 0.1f);
    }

    /// <summary>Strings this mast's wire to the mast before it, and lets the gondola run along the wire.</summary>
    sealed class LiftWire : Component
    {
        /// <summary>Greatest distance between two masts of one line.</summary>
        const float Longest = 90;

        /// <summary>Share of the way between two masts that a gondola covers in a second.</summary>
        const float Pace = 0.06f;

        /// <summary>
        /// The mast enabled last, shared by all masts. The order in which they are enabled is
        /// therefore the order of the line.
        /// </summary>
        static LiftWire? s_last;

        SceneObject m_wire = null!, m_gondola = null!;
        /// <summary>
        /// From this mast to the one before it, or zero if there is none.
        /// </summary>
        Vector3 m_way;

        protected override void OnCreated() => (m_wire, m_gondola) = (Object.Find("wire")!, Object.Find("gondola")!);

        protected override void OnEnabled()
        {
            // A mast that is gone or switched off can't hold a wire. A mast enabled twice in a row
            // finds itself here and gets a distance of zero.
            m_way = s_last.OrNull() is { IsActiveAndEnabled: true } last ? last.Object.Position - Object.Position : Vector3.Zero;
            var length = m_way.Length();
            // The lower bound rules out that zero, which has no direction to turn the wire to.
            var hangs = length is > 1 and < Longest;
            m_wire.SetActive(hangs);

            // No gondola in a match: in the lobby, the players sit on a chairlift, and nobody should take the gondola for a part of it.
            m_gondola.SetActive(hangs && Game.Mission.Instance is not { IsMultiplayer: true });
            // Must happen before the return: the first mast has no wire, and if it weren't
            // remembered, no later mast would ever find a neighbour.
            s_last = this;
            if (!hangs) return;
            // Only x and y count for the angle, so the masts of a line need to stand at the same
            // depth.
            m_wire.LocalRotation = Rotations.AboutZ(GeometryUtils.RotationFromRight(new Vector2(m_way.X, m_way.Y)));
            m_wire.LocalScale = new Vector3(length, 1, 1);
        }

        protected override void OnDestroyed()
        {
            // A later mast may have taken over by now, and its entry has to stay.
            if (ReferenceEquals(s_last, this)) s_last = null;
        }

        /// <summary>
        /// The share falls from 1 to 0 in 1 / 0.06, about 17 seconds, so the gondola comes from the
        /// mast before and then starts again. All masts use the same clock: when one gondola
        /// arrives here, that of the next mast sets out from here.
        /// </summary>
        protected override void OnFrame() => m_gondola.LocalPosition = m_wire.LocalPosition + m_way * (1 - Time.Now * Pace % 1);
    }
}
