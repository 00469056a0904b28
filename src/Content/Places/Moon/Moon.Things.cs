/*
 * Builds the Moon's props from code: asset methods hand a drawing function to a template, rail,
 * gate or rock maker, and the function fills a FacetMesh with simple solids. The slope methods
 * (Pebble, Dents, Bowls, Wrinkles, Wheels) return nothing and write into the mesh their caller
 * passes in. Variation comes from FacetMesh.Hash, fed with indices, positions and hill lengths, so
 * the same input draws the same shape again. Colours and materials are shared static fields, so
 * changing one alters several props. The meteor is spread over a clip, a sound and a jolt, which
 * all count from the constant Fall and have to start together.
 */
using System.Numerics;

namespace Vornhale.Content;

// Things on the course and beside it, such as stones, pipelines, meteors, a garden under glass and a lander.
static partial class Moon
{
    /// <summary>
    /// The rail, the path of its stunt asset and the stunt itself all take this one string, so they
    /// stay matched when it changes.
    /// </summary>
    const string PipeKind = "pipeline";

    /// <summary>
    /// The things on the plain and the horizon are painted from this palette too, so a new shade
    /// here also shows far away.
    /// </summary>
    static readonly Colour s_dust = Colour.Hex("#D8DAE6"), s_grey = Colour.Hex("#A7AFC8"), s_shade = Colour.Hex("#6E7690"), s_night = Colour.Hex("#2C3350"),
        s_white = Colour.Hex("#F6F8FF");
    static readonly Colour s_cyan = Colour.Hex("#5CE1FF"), s_gold = Colour.Hex("#FFB23C"), s_red = Colour.Hex("#E8483A"), s_leaf = Colour.Hex("#58B36A"),
        s_pine = Colour.Hex("#2F9068");

    /// <summary>
    /// How clear the glass is comes from the alpha that DomeOfGlass writes into the vertex colours.
    /// This material only lets that alpha take effect, and shows panes from behind as well.
    /// </summary>
    static readonly Material s_glass = new("Glass dome", Shading.Plain) { IsTransparent = true, IsTwoSided = true, DrawOrder = 2480 };

    // ---- to hop over ----

    [Asset(Scenery + "stone")]
    static SceneObject Stone() => CourseProps.Rock("stone", 1, 1, m => DrawStone(m, 1, 1, 3));

    /// <summary>
    /// More than a stretched Stone: seed 14 gives its three boulders the seeds 14, 16 and 20
    /// instead of 3, 5 and 9. Width and height go both to Rock and to the drawing, so change them
    /// in both places.
    /// </summary>
    [Asset(Scenery + "stone_high")]
    static SceneObject HighStone() => CourseProps.Rock("stone_high", 0.85f, 1.4f, m => DrawStone(m, 0.85f, 1.4f, 14));

    /// <summary>
    /// Width and height scale only x and y. The extent along z stays the same, so a wider or higher
    /// stone is no deeper.
    /// </summary>
    static void DrawStone(FacetMesh m, float width, float height, int seed)
    {
        m.Boulder(new(0, 0.5f * height, 0), new(1.6f * width, 1.3f * height, 1.3f), s_shade, seed, 5, 7, 0.24f);
        m.Boulder(new(0.8f * width, 0.1f, -0.5f), new(0.85f * width, 0.7f, 0.7f), s_night, seed + 2, 4, 6, 0.22f);
        // The pale cap moves up with the height: its centre is at 1.36 for the low stone and at
        // 1.4 * 1.36 = 1.904 for the high one.
        m.Boulder(new(-0.1f, 1.36f * height, 0), new(1.15f * width, 0.42f * height, 1), s_dust, seed + 6, 5, 8, 0.16f);
    }

    [Asset(Scenery + "probe")]
    static SceneObject Probe()
    {
        var probe = CourseProps.Rock("probe", 1.05f, 1.05f, m =>
        {
            m.Limb(new(-0.2f, 0.1f, 0), new(0.25f, 1.5f, 0), 0.7f, 0.7f, s_gold, 8);
            m.Ring(new(0.05f, 0.8f, 0), 0.74f, 0.74f, 0.2f, s_white, 8);
            m.Box(new(-1.35f, 1.1f, -0.1f), new(1.5f, 0.12f, 1.4f), Colour.Hex("#2E56B8"), 0.5f);
            m.Box(new(1.5f, 0.55f, -0.1f), new(1.5f, 0.12f, 1.4f), Colour.Hex("#2E56B8"), -0.35f);
            m.Limb(new(0.3f, 1.5f, 0), new(0.5f, 2.1f, 0), 0.06f, 0.06f, s_shade, 5);
            m.Cone(new(0.5f, 2.05f, 0), 0.12f, 0.35f, s_white, 8, 0, 0.5f);
            m.Boulder(new(0, 0, 0), new(1.7f, 0.4f, 1.2f), s_grey, 4, 4, 8, 0.16f);
        });
        // This relies on Rock having made a node called "figure", as the exclamation mark only
        // silences the compiler. The antenna sits 0.4 above the tip of the mast, which ends at
        // (0.5, 2.1), so move the two together.
        probe.Find("figure")!.Child("antenna", new(0.5f, 2.5f, 0), antenna => antenna.Mimics("box", DrawHeart));
        return probe;
    }

    /// <summary>The heart that machines lose to a rider in the robot costume: at last somebody who is made of parts, too.</summary>
    static void DrawHeart(FacetMesh m)
    {
        // The rod ends at 0.3, inside the heart, whose lowest point is at 0. The overlap leaves no
        // gap between them.
        m.Limb(new(-0.2f, -0.6f, 0), new(0, 0.3f, 0), 0.05f, 0.05f, s_white, 4);
        m.Prism([new(0, 0), new(0.85f, 0.95f), new(0.8f, 1.4f), new(0.45f, 1.6f), new(0, 1.3f), new(-0.45f, 1.6f), new(-0.8f, 1.4f), new(-0.85f, 0.95f)], 0.4f,
            s_red);
    }

    // ---- to ride on ----

    /// <summary>Carries air from dome to dome. It was not made to be skied on, but it does not mind.</summary>
    [Asset(Scenery + "pipeline")]
    static SceneObject Pipeline() => Pipe("pipeline", static (_, _) => { });

    /// <param name="adorn">Adds something to the pipe at the end of each section.</param>
    static SceneObject Pipe(string name, Action<FacetMesh, Vector3> adorn) =>
        Rails.New(name, PipeKind, "Effects/metal_burst", [(0, 1.05f), (8, 1.5f), (16, 2.3f), (24, 2.9f), (32, 3.2f), (40, 4), (46, 5.4f)], s_bright,
        (m, line) =>
    {
        // Starts at 1 because a section lies between a point and the one before it: n points give
        // n - 1 sections.
        for (var i = 1; i < line.Length; i++)
        {
            // The line marks the top of the pipe, not its middle. Lowering the axis by 0.5, the
            // pipe's radius, makes its upper side meet the line. Change the radius and this offset
            // together.
            Vector3 down = new(0, 0.5f, 0), a = line[i - 1] - down, b = line[i] - down;
            m.Limb(a, b, 0.5f, 0.5f, i % 2 == 0 ? s_white : s_dust, 9);
            // A collar hides the joint. Vector3.Lerp goes on past 1, so on a section 8 long the
            // collar begins 0.48 before the joint and ends 0.32 beyond it. The last one is cyan
            // and marks the end.
            m.Limb(Vector3.Lerp(a, b, 0.94f), Vector3.Lerp(a, b, 1.04f), 0.64f, 0.64f, i == line.Length - 1 ? s_cyan : s_gold, 9);
            // Gets the middle of the pipe at the joint, 0.5 below the line. It has to come before
            // the check for legs, or later sections would go without.
            adorn(m, b);
            if (i > 5) continue;
            // Multiplying by (1, 0, 1) drops the height, so the leg ends at y = -1.6 however high
            // the pipe is. For b = (8, 1, 0) it runs from (7.6, 0.8, 0.3) to (6.8, -1.6, 0.8). The
            // second leg spreads the other way along x.
            m.Limb(b - new Vector3(0.4f, 0.2f, -0.3f), b * new Vector3(1, 0, 1) - new Vector3(1.2f, 1.6f, -0.8f), 0.16f, 0.16f, s_shade, 5);
            m.Limb(b - new Vector3(-0.2f, 0.2f, -0.3f), b * new Vector3(1, 0, 1) - new Vector3(-1, 1.6f, -0.8f), 0.16f, 0.16f, s_shade, 5);
        }
    });

    /// <summary>
    /// The second argument is the key of the row in ThingWords that holds the stunt's name.
    /// </summary>
    [Asset("Stunts/" + PipeKind)]
    static Stunt_RailSlide.LineDescriptor Ridden() => StuntTemplates.Grind(PipeKind, "STUNT_GRIND_PIPELINE");

    /// <summary>
    /// Shared by the pipe, the lander, the dish and the flag, so its emission brightens or dims all
    /// four.
    /// </summary>
    static readonly Material s_bright = new("Moon things") { Emission = 0.22f };

    // ---- what comes down ----

    /// <summary>Seconds for which a meteor falls.</summary>
    const float Fall = 0.8f;

    /// <summary>Strikes as it comes into view, beside the track, and leaves a hole that glows.</summary>
    [Asset(Scenery + "meteor")]
    static SceneObject Meteor()
    {
        var meteor = Make.Template("meteor").SweptAway("Effects/rubble");
        // The scale applies to all that hangs below, so the positions in the clips are in units of
        // 1.7: the stone's start at (-36, 58) is really about 61 to the side and 99 up.
        var place = meteor.Node("place", new(0, 0, 7)).With<Upright>().Scaled(1.7f);
        // The glow is a child of the hole and inherits its scale. While the hole is shrunk away
        // the glow is too, so the strike clip can leave the glow at full scale until the impact.
        place.Node("hole", Vector3.Zero).Mesh(m =>
        {
            for (var i = 0; i < 11; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 11);
                m.Boulder(new(2.7f * cos, 0, 1.9f * sin), new(1.1f, 0.55f + 0.4f * FacetMesh.Hash(i, 2), 0.8f), i % 2 == 0 ? s_shade : s_grey, i, 4, 6, 0.2f);
            }
            m.HasNoBack = true;
        }).Node("glow", new(0, 0.25f, 0)).Mesh(m => m.Boulder(Vector3.Zero, new(2.3f, 0.3f, 1.5f), s_cyan, 2, 4, 11, 0.05f), Make.Shining);
        place.Node("stone", Vector3.Zero).Mesh(m =>
        {
            m.Boulder(Vector3.Zero, new(1.5f, 1.3f, 1.3f), s_night, 5, 5, 7, 0.2f);
            m.Boulder(new(0.5f, -0.4f, -0.4f), new(1.1f, 0.9f, 0.9f), s_white, 6, 5, 7, 0.16f);
            // The trail points up along y and is tilted with the stone by 32 degrees. That is the
            // slant of the way down, as 36 / 58 is the tangent of about 32 degrees, so the trail
            // lies behind the stone. A new starting point needs a new angle.
            m.Cone(new(-0.3f, 0.5f, 0), 1, 7, s_cyan, 7);
        }, Make.Shining).LocalEulerAngles = new Vector3(0, 0, 32);
        place.Particles("splinters", new(0, 0.6f, 0), p =>
        {
            p.shape = ParticleShape.Lump;
            // The clip crosses 0.5 at Fall + 0.01 and again at Fall + 0.21, so splinters come for
            // 0.2 seconds. At 300 a second that makes 60, just the maximum.
            p.rate = 300; p.maxParticles = 60; p.lifetime = (1, 2.4f); p.size = (0.2f, 0.9f); p.scale = (1, 1, 0);
            p.spread = 55; p.speed = (8, 24); p.gravity = 12; p.spin = 200; p.box = new Vector3(2, 0.1f, 1.4f);
            (p.startColour, p.endColour) = (s_white, s_shade); p.direction = Vector3.UnitY;
        });
        // Too small to see, but not zero, as a matrix scaled by zero has no inverse.
        Vector3 gone = new(0.001f), high = new(-36, 58, 0);
        // Holds the state before the strike: hole and stone shrunk away, splinters off. One key
        // per track is enough, as nothing moves.
        var quiet = new Clip("quiet", 1, loops: true).Scale("hole", (0, gone)).Scale("stone", (0, gone))
            .Field<ParticleSystem>("splinters", (p, on) => p.Emission = on > 0.5f, (0, 0));
        // With Fall at 0.8, the stone lands at 0.8 and is gone by 0.84, while the hole springs to
        // 1.2 times its size at 0.92 and settles at 1.1. The stone falls at an even speed, so the
        // linear easing is set before its tracks and the sine only before those of the hole. The
        // keys at 6 hold the end state.
        var strike = new Clip("strike", 6).Ease(EaseKind.Linear).Move("stone", (0, high), (Fall, Vector3.Zero), (6, Vector3.Zero))
            .Scale("stone", (0, Vector3.One), (Fall, Vector3.One), (Fall + 0.04f, gone), (6, gone))
            .Field<ParticleSystem>("splinters", (p, on) => p.Emission = on > 0.5f, (0, 0), (Fall, 0), (Fall + 0.02f, 1), (Fall + 0.2f, 1), (Fall + 0.22f, 0))
            .Ease(EaseKind.SineOut).Scale("hole", (0, gone), (Fall, gone), (Fall + 0.12f, new(1.2f, 1.3f, 1.2f)), (Fall + 0.3f, Vector3.One), (6, Vector3.One))
            .Scale("glow", (0, Vector3.One), (Fall + 0.3f, new(1.1f, 1.6f, 1.1f)), (6, new(0.55f, 0.9f, 0.55f)));
        // Sound and jolt are looked up by the paths that Strike and Jolt are registered under, so
        // renaming one there means renaming it here.
        return meteor.With<ClipPlayer>(player => player.clips = [quiet, strike]).With<Erupt>(erupt =>
            (erupt.eruptAnimation, erupt.eruptAnimationClip, erupt.soundOnErupt, erupt.eruptEffect) =
                (meteor.Get<ClipPlayer>(), strike, AssetStore.Load<Sound>("Sounds/meteor"), AssetStore.Load<SceneObject>("Effects/meteor_jolt")));
    }

    /// <summary>
    /// Gets Fall like the clip and the sound, so a longer fall delays all three alike.
    /// </summary>
    [Asset("Effects/meteor_jolt")]
    static SceneObject Jolt() => Jolts.Alone("meteor_jolt", 1, 100, Fall);

    /// <summary>Without air, the impact can only be heard through the soles of your feet.</summary>
    [Asset("Sounds/meteor")]
    static Sound Strike() => Track.Cook("meteor", 2, -17, t =>
        t.Tone(0, Fall, 620, 180, 0.12f, Wave.Sine, 0.1f, 0.5f).Tone(Fall, 0.9f, 92, 34, 1, fall: 4).Noise(Fall, 0.4f, 420, 160, 0.8f, 0.3f, 0.002f, 5)
            .Noise(Fall + 0.2f, 1, 900, 500, 0.1f, 0.4f, 0.05f, 3));

    // ---- to look at ----

    static void Pebble(FacetMesh m, Vector3 foot, float width, float height, float turn)
    {
        var size = 0.5f * width;
        // The turn picks the colour and, cut to a whole number, the shape. Turns of 3.2 and 3.9
        // both give shape 3, though their colours may differ.
        m.Boulder(foot + new Vector3(0, 0.2f, 0), new(size * 1.3f, size * 0.9f, size), Colour.Lerp(s_shade, s_grey, FacetMesh.Hash(turn, 3)), (int)turn, 4, 6,
            0.26f);
    }

    /// <summary>Small old craters: a dark floor, and a rim that catches the sun.</summary>
    static void Dents(Hillside hill, int perHundred)
    {
        const int sides = 11;
        // Rounds down: 6 per hundred make 15 craters on a hill 250 long, and 4 per hundred make 4
        // on one 120 long.
        var count = (int)(hill.Length * perHundred / 100);
        for (var i = 0; i < count; i++)
        {
            // Craters grow with depth, by a factor of 0.68 at depth 9 and 1.6 at 55. Their middle
            // keeps 2.4 sizes from both ends of the hill, which is enough for the rim, as that
            // reaches 1.5 * 1.3 = 1.95 sizes along the slope.
            float depth = 9 + 46 * FacetMesh.Hash(i, hill.Length), size = 1.2f + 3.4f * FacetMesh.Hash(hill.Length, i) * (0.5f + depth / 50),
                x = size * 2.4f + (hill.Length - size * 4.8f) * FacetMesh.Hash(i, hill.Length + 3);
            for (var side = 0; side < sides; side++)
            {
                // Brightest at an angle of 2.5 radians, to the left and away from the viewer, and
                // darkest opposite. This matches the sun in Bowls.
                var sun = 0.5f + 0.5f * MathF.Cos((side + 0.5f) * MathF.Tau / sides - 2.5f);
                hill.Mesh.Triangle(At(0, 0, 0.2f), At(side, 1, 0.26f), At(side + 1, 1, 0.26f), Colour.Hex("#59628A"), Vector3.UnitY);
                hill.Mesh.Quad(At(side, 1, 0.3f), At(side + 1, 1, 0.3f), At(side + 1, 1.3f, 0.24f), At(side, 1.3f, 0.24f),
                    Colour.Lerp(Colour.Hex("#7C86A8"), s_white, sun), Vector3.UnitY);
            }

            // Finds a point on the slope around the crater's middle, then lifts it by a little so
            // that the flat rings don't sink into the ground. A reach of 0 gives the middle,
            // whatever the side.
            Vector3 At(int side, float reach, float above)
            {
                var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
                return hill.On(x + 1.5f * size * reach * cos, depth + size * reach * sin) + new Vector3(0, above, 0);
            }
        }
    }

    /// <summary>Craters wide enough to lie down in, with a wall all around that casts its shadow into them.</summary>
    /// <param name="gap">Minimum distance from one to the next.</param>
    static void Bowls(Hillside hill, float gap, Colour light, Colour dark)
    {
        const int sides = 14;
        // The step depends only on x and the hill's length, so a crater left out below doesn't
        // shift those after it.
        for (var x = 12f; x < hill.Length - 14; x += gap * (1 + FacetMesh.Hash(x, hill.Length)))
        {
            float depth = 16 + 26 * FacetMesh.Hash(hill.Length + 1, x), size = 4.4f + 3.4f * FacetMesh.Hash(x, 7), rim = 0.3f * size;
            // Leaves out a crater too close to either end: one of size 6 needs 11.4 on both sides.
            if (x < 1.9f * size || x > hill.Length - 1.9f * size) continue;
            for (var side = 0; side < sides; side++)
            {
                // The sun is on the right, towards the viewer. So the inside of the crater's wall is in shadow on that side, and lit on the far side.
                var (sin, cos) = MathF.SinCos((side + 0.5f) * MathF.Tau / sides);
                var sun = MathUtils.Clamp01(0.5f + 0.5f * (0.75f * sin - 0.65f * cos));
                // The outside takes the light the other way round: where the inner wall is
                // brightest, this slope is mixed furthest towards dark.
                hill.Mesh.Quad(At(side, 1.7f, 0.06f), At(side + 1, 1.7f, 0.06f), At(side + 1, 1.12f, rim), At(side, 1.12f, rim),
                    Colour.Lerp(light, dark, 0.42f * sun + 0.1f * FacetMesh.Hash(side, x)), new(cos, 1, sin));
                hill.Mesh.Quad(At(side, 1.12f, rim), At(side + 1, 1.12f, rim), At(side + 1, 0.66f, 0.2f), At(side, 0.66f, 0.2f),
                    Colour.Lerp(dark, light, sun), new(-cos, 1, -sin));
                // The floor reaches 0.68, a bit further than the foot of the wall at 0.66, so no
                // slit opens between them.
                hill.Mesh.Triangle(At(0, 0, 0.24f), At(side, 0.68f, 0.24f), At(side + 1, 0.68f, 0.24f), Colour.Lerp(dark, light, 0.22f), Vector3.UnitY);
            }

            Vector3 At(int side, float reach, float above)
            {
                // Side 14 must become side 0 again. The angle would fit anyway, but Hash would
                // give another reach and the ring would not close.
                side %= sides;
                var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
                // The unevenness depends on the side and not on the ring, so crest, wall and floor
                // bulge together and don't cross.
                reach *= size * (0.94f + 0.12f * FacetMesh.Hash(side, x));
                return hill.On(x + 1.25f * reach * cos, depth + reach * sin) + new Vector3(0, above, 0);
            }
        }
    }

    /// <summary>The Moon has shrunk a little since it was young, and got wrinkles.</summary>
    /// <param name="gap">Minimum distance from one to the next.</param>
    static void Wrinkles(Hillside hill, float gap, Colour light, Colour shade)
    {
        const int parts = 12;
        for (var x = 6f; x < hill.Length - 20; x += gap * (1 + FacetMesh.Hash(x, hill.Length + 5)))
        {
            // Stops 2 short of the hill's end: at x = 150 on a hill 200 long, a wrinkle is at most
            // 48 long.
            float length = MathF.Min(34 + 26 * FacetMesh.Hash(hill.Length, x + 6), hill.Length - x - 2), from = 18 + 12 * FacetMesh.Hash(x, 8);
            for (var i = 0; i < parts; i++)
            {
                Vector3 a = On(i, 0), b = On(i + 1, 0), c = On(i + 1, 2.4f), d = On(i, 2.4f), e = On(i + 1, 7), f = On(i, 7);
                (c.Y, d.Y) = (c.Y + Height(i + 1), d.Y + Height(i));
                // The front is steep, rising within 2.4, and is painted in shade. The back falls
                // gently over the next 4.6 and is light.
                hill.Mesh.Quad(a, b, c, d, Colour.Lerp(shade, light, 0.3f * FacetMesh.Hash(i, x)), new(0, 1, -1));
                hill.Mesh.Quad(d, c, e, f, light, Vector3.UnitY);
            }

            // The sine is zero at both ends, so the ridge rises out of the ground and sinks back
            // into it. Neighbouring parts ask for the same height at their common edge and so join
            // up.
            float Height(int at) => 2.3f * MathF.Sin(MathF.PI * at / parts) * (0.7f + 0.5f * FacetMesh.Hash(at, x + 1));

            // Each wrinkle runs down towards the track, and winds on its way.
            Vector3 On(int at, float behind)
            {
                var share = at / (float)parts;
                // A wrinkle that begins at depth 24 ends at 15, give or take 2.4 for the winding.
                return hill.On(x + length * share, from - 9 * share + 2.4f * MathF.Sin(9 * share + x) + behind) + new Vector3(0, 0.1f, 0);
            }
        }
    }

    /// <summary>A buggy came through here once, and took its time: its tracks lead past everything worth seeing, as fresh as the day they were made.</summary>
    static void Wheels(Hillside hill, Colour print)
    {
        const float step = 3, half = 1.1f, width = 0.34f;
        // A print is 2.5 long in a step of 3, which leaves a gap of 0.5 before the next.
        for (var x = 2f; x + step < hill.Length - 1; x += step)
            foreach (var side in (ReadOnlySpan<float>)[-half, half])
                hill.Mesh.Quad(At(x, side - width), At(x + step - 0.5f, side - width), At(x + step - 0.5f, side + width), At(x, side + width), print,
                    Vector3.UnitY);

        // The tracks are at the same depth at both ends of every piece.
        Vector3 At(float x, float aside) => hill.On(x, 13 + 9 * MathF.Sin(MathF.PI * x / hill.Length) * MathF.Sin(0.06f * x + hill.Length) + aside)
            + new Vector3(0, 0.14f, 0);
    }

    /// <summary>Glass, air and cherry trees: up here, things grow only under glass.</summary>
    [Asset(Scenery + "garden")]
    static SceneObject Garden() => Make.Template("garden").Mesh(m =>
    {
        m.HasNoBack = true;
        DrawCellar(m);
        m.Limb(new(0, 0.6f, 0), new(0, 0.8f, 0), 9.4f, 9.4f, s_leaf, 18);
        for (var i = 0; i < 13; i++)
        {
            // Turning by 2.4 radians, close to the golden angle, keeps the trees from lining up in
            // rows.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            // The square root moves trees outwards, where there is more room; without it they
            // would crowd in the middle. A hash of 0.25 gives 2 + 5.6 * 0.5 = 4.8.
            float reach = 2 + 5.6f * MathF.Sqrt(FacetMesh.Hash(i, 1)), size = 1.2f + 0.8f * FacetMesh.Hash(i, 4);
            Vector3 foot = new(cos * reach, 0.7f, sin * reach);
            m.Limb(foot, foot + new Vector3(0, 1.3f * size, 0), 0.2f, 0.16f, Colour.Hex("#7A4E42"), 5);
            // Trees 0, 3, 6, 9 and 12 are conifers. Of the others, 1 and 11 are pink, 2 and 7 are
            // yellow, and 4, 5, 8 and 10 are green.
            if (i % 3 == 0) m.Cone(foot + new Vector3(0, 0.9f * size, 0), 1.1f * size, 3 * size, s_pine, 7);
            else m.Boulder(foot + new Vector3(0, 2 * size, 0), new(1.2f * size, size, 1.2f * size), i % 5 == 1 ? Colour.Hex("#FF8FA8")
                : i % 5 == 2 ? Colour.Hex("#FFC25A") : s_leaf, i, 5, 8, 0.12f);
        }
        m.Box(new(3.2f, 1.2f, -8.6f), new(2.6f, 2.2f, 2), s_white);
        m.Box(new(3.2f, 1.1f, -9.7f), new(1.3f, 1.5f, 0.2f), s_cyan);
    }, s_garden).Child("glass", new(0, 0.7f, 0), glass => glass.Mesh(DomeOfGlass(), s_glass));

    /// <summary>The floors below the garden, which show on steep ground: two with round windows, and a bare foundation.</summary>
    static void DrawCellar(FacetMesh m)
    {
        const int sides = 18;
        // The rings below at 0.3, -3 and -6.2 divide this wall into floors. The windows at -1.4
        // and -4.6 lie between them, and what is below -6.2 stays bare.
        m.Limb(new(0, -9, 0), new(0, 0.2f, 0), 9.8f, 9.8f, s_grey, sides);
        foreach (var (y, reach) in (ReadOnlySpan<(float, float)>)[(0.3f, 10.4f), (-3, 10.1f), (-6.2f, 10.1f)])
            m.Ring(new(0, y, 0), reach, reach, 0.7f, s_white, sides);
        for (var i = 0; i < sides; i++)
        {
            // The side that faces up the hill is never seen.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / sides);
            // Leaves out sides 1 to 7, so 11 of the 18 have windows.
            if (sin > 0.3f) continue;
            Vector3 outward = new(cos, 0, sin);
            // The cast cuts -1.4 to -1 and -4.6 to -4, so the cyan windows are staggered: sides 9,
            // 13 and 17 above, and 0, 8, 12 and 16 below. The windows end at 9.86, just outside
            // the wall's radius of 9.8.
            foreach (var y in (ReadOnlySpan<float>)[-1.4f, -4.6f])
                m.Limb(outward * 9.5f + new Vector3(0, y, 0), outward * 9.86f + new Vector3(0, y, 0), 0.85f, 0.7f, (i + (int)y) % 4 == 0 ? s_cyan
                    : Colour.Hex("#FFD98A"), 8);
        }
    }

    /// <summary>The garden has its own light.</summary>
    static readonly Material s_garden = new("Garden") { Emission = 0.45f };

    /// <summary>Triangular panes between pale ribs.</summary>
    static Mesh DomeOfGlass()
    {
        const int rings = 4, sides = 14;
        const float radius = 9.7f, rib = 0.09f;
        var facets = new FacetMesh();
        Colour bar = Colour.Hex("#C8F2FF"), pane = Colour.Hex("#7CFFB0");
        for (var ring = 0; ring < rings; ring++)
            for (var side = 0; side < sides; side++)
            {
                Vector3 a = On(ring, side), b = On(ring, side + 1), c = On(ring + 1, side), d = On(ring + 1, side + 1);
                // The dome is centred on the origin, so the corner itself serves as the direction
                // outwards.
                facets.Triangle(a, b, c, pane, a);
                facets.Triangle(b, d, c, pane, a);
                // Three edges are enough: the one from b to d is drawn by the next side, and the
                // one from c to d by the next ring.
                foreach (var (from, to) in (ReadOnlySpan<(Vector3, Vector3)>)[(a, b), (a, c), (b, c)])
                {
                    // Leaves out ribs whose middle is further back than z = 2, so the far side
                    // doesn't clutter the view through the glass.
                    if (from.Z + to.Z > 4 || Vector3.DistanceSquared(from, to) < 0.01f) continue;
                    // Square to both the rib and the line of sight, so the flat bar shows the
                    // viewer its full width of 0.18. The shift by -0.05 in z puts it in front of
                    // the panes.
                    var across = rib * Vector3.Normalize(Vector3.Cross(to - from, new Vector3(0, 0.2f, -1)));
                    Vector3 before = new(0, 0, -0.05f);
                    facets.Quad(from - across + before, from + across + before, to + across + before, to - across + before, bar, -Vector3.UnitZ);
                }
            }
        var mesh = facets.Build("glass");
        for (var i = 0; i < mesh.colours.Length; i++)
        {
            // Bars and panes share one mesh and can only be told apart by colour here, so the two
            // must differ. The mask leaves out the alpha.
            var isBar = (mesh.colours[i] & 0xFFFFFF) == (bar.ToRgba32() & 0xFFFFFF);
            // Panes get more transparent behind z = 1, so that the two layers of glass don't veil
            // the trees.
            mesh.colours[i] = (isBar ? bar.WithAlpha(0.62f) : Colour.Lerp(bar, pane, 0.4f).WithAlpha(mesh.positions[i].Z > 1 ? 0.02f : 0.07f)).ToRgba32();
        }
        return mesh;

        static Vector3 On(int ring, int side)
        {
            // Rings are 22.5 degrees apart. At ring 4 the reach is practically zero, so its
            // corners meet at the top, 9.7 up.
            var (up, reach) = MathF.SinCos(ring * MathF.PI / 2 / rings);
            // Odd rings are turned by half a side, which gives triangles in place of upright
            // squares.
            var (sin, cos) = MathF.SinCos((side + 0.5f * (ring % 2)) * MathF.Tau / sides);
            return radius * new Vector3(cos * reach, up, sin * reach);
        }
    }

    [Asset(Scenery + "lander")]
    static SceneObject Lander() => Make.Template("lander").Mesh(m =>
    {
        m.HasNoBack = true;
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-4.4f, -1.6f), (4.4f, -1.6f), (0.4f, 3), (-0.6f, -4)])
        {
            // A leg starts at 0.4 of its foot's distance: the foot at (4.4, -1.6) belongs to a top
            // at (1.76, -0.64), under the gold hull.
            m.Limb(new(x * 0.4f, 3.6f, z * 0.4f), new(x, 0.2f, z), 0.2f, 0.16f, s_gold, 5);
            m.Limb(new(x, -0.2f, z), new(x, 0.24f, z), 0.9f, 0.8f, s_shade, 9);
        }
        m.Limb(new(0, 2.4f, 0), new(0, 4.4f, 0), 3, 2.8f, s_gold, 8);
        m.Limb(new(0, 1.4f, 0), new(0, 2.4f, 0), 1.3f, 0.7f, s_night, 9);
        m.Boulder(new(0, 6, 0), new(2.3f, 2, 2.1f), s_dust, 3, 5, 8, 0.04f);
        m.Boulder(new(0.9f, 6.3f, -1.6f), new(0.6f, 0.6f, 0.5f), s_night, 1, 5, 8, 0);
        m.Limb(new(-1, 7.6f, 0), new(-1.6f, 9.6f, 0), 0.08f, 0.08f, s_shade, 4);
        m.Cone(new(-1.6f, 9.4f, 0), 0.15f, 0.5f, s_white, 9, 0, 0.9f);
        // The rungs lean towards the hull: from 0.9 up at z = -3.4 to 3.3 up at z = -2.44.
        for (var i = 0; i < 5; i++) m.Box(new(-0.5f, 0.9f + 0.6f * i, -3.4f + 0.24f * i), new(0.9f, 0.1f, 0.1f), s_white);
    }, s_bright);

    /// <summary>A dish that listens, and nods now and then.</summary>
    [Asset(Scenery + "dish")]
    static SceneObject Dish()
    {
        var dish = Make.Template("dish").Mesh(m =>
        {
            foreach (var x in (ReadOnlySpan<float>)[-2, 2]) m.Limb(new(x, -1, 0), new(0, 6, 0), 0.24f, 0.2f, s_shade, 6);
            m.Box(new(0, 0.4f, -0.6f), new(3, 1.6f, 1.6f), s_white);
            m.Box(new(0.6f, 0.5f, -1.5f), new(0.8f, 0.5f, 0.2f), s_cyan);
        }, s_bright);
        // The bowl is a node of its own, drawn around its origin, so that the clip can turn it
        // about the top of the legs. The clip finds it by this name.
        dish.Node("bowl", new(0, 6.2f, 0)).Mesh(m =>
        {
            const int sides = 14;
            ReadOnlySpan<(float Radius, float Height)> rings = [(0.4f, 0), (2.2f, 0.5f), (3.8f, 1.7f)];
            // Three rings make two bands. Each piece is drawn once facing up in white and once
            // facing down in grey, so that the bowl can be seen from both sides.
            for (var k = 0; k < 2; k++)
                for (var i = 0; i < sides; i++)
                    foreach (var inside in (ReadOnlySpan<float>)[-1, 1])
                        m.Quad(On(i, rings[k]), On(i + 1, rings[k]), On(i + 1, rings[k + 1]), On(i, rings[k + 1]), inside > 0 ? s_white : s_grey,
                            inside * Vector3.UnitY);
            m.Limb(Vector3.Zero, new(0, 2.6f, 0), 0.1f, 0.08f, s_shade, 4);
            m.Boulder(new(0, 2.7f, 0), new(0.34f), s_red, 1, 5, 7, 0);

            static Vector3 On(int side, (float Radius, float Height) ring)
            {
                var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
                return new(cos * ring.Radius, ring.Height, sin * ring.Radius);
            }
        }, s_bright);
        // The last key repeats the first, so the loop has no jump. The dish rests from 3.5 to 5,
        // and the nod is the 8 degrees there and back between 7 and 7.8.
        return dish.Plays(new Clip("listen", 11, loops: true).Ease(EaseKind.SineInOut)
            .Turn("bowl", (0, new Vector3(-40, 0, -26)), (3.5f, new(-34, 0, 24)), (5, new(-34, 0, 24)), (7, new(-52, 0, 6)), (7.4f, new(-44, 0, 6)),
            (7.8f, new(-52, 0, 6)), (11, new(-40, 0, -26))));
    }

    /// <summary>A starched flag: there is no wind to wave it.</summary>
    [Asset(Scenery + "flag")]
    static SceneObject Flag() => Make.Template("flag").Mesh(m =>
    {
        m.Limb(new(0, -1, 0), new(0.1f, 5, 0), 0.1f, 0.08f, s_white, 5);
        for (var i = 0; i < 4; i++)
        {
            // A panel ends at the depth where the next one begins, 0 and 0.16 in turn, so the
            // cloth is creased but has no gaps.
            float x = 0.75f * i, wave = 0.16f * (i % 2), next = 0.16f * ((i + 1) % 2);
            m.Quad(new(x + 0.1f, 5, wave), new(x + 0.85f, 5, next), new(x + 0.85f, 3.2f, next), new(x + 0.1f, 3.2f, wave), i % 2 == 0
                ? Colour.Hex("#3FB8B0") : Colour.Hex("#2E9A9C"), -Vector3.UnitZ);
        }

        // The Moon's emblem: a piece of cheese.
        m.Triangle(new(0.6f, 3.55f, -0.1f), new(2.7f, 3.55f, -0.1f), new(2.7f, 4.75f, -0.1f), Colour.Hex("#FFDC5A"), -Vector3.UnitZ);
        // The holes sit at z = -0.15, just in front of the cheese at -0.1, or it would cover them.
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(1.6f, 3.8f), (2.3f, 4.15f)])
            m.Boulder(new(x, y, -0.15f), new(0.17f, 0.17f, 0.05f), s_gold, 1, 4, 8, 0);
    }, s_bright);

    /// <summary>Footprints of somebody who has hopped past.</summary>
    [Asset(Scenery + "steps")]
    static SceneObject Steps() => Make.Template("steps").Mesh(m =>
    {
        for (var i = 0; i < 7; i++)
        {
            // The footprints follow the slope.
            float x = 2.3f * i, y = 0.16f - 0.34f * x, z = i % 2 == 0 ? -0.5f : 0.5f;
            // Corners drop by 0.34 for each unit along x, like the prints themselves: the first
            // sole goes from 0.303 at its back to 0.017 at its front. The short part begins at
            // 0.72 - 0.3 = 0.42, just where the long one ends.
            foreach (var (along, length) in (ReadOnlySpan<(float, float)>)[(0, 0.42f), (0.72f, 0.3f)])
                m.Quad(new(x + along - length, y + 0.34f * (length - along), z - 0.34f), new(x + along + length, y - 0.34f * (length + along), z - 0.34f),
                    new(x + along + length, y - 0.34f * (length + along), z + 0.34f), new(x + along - length, y + 0.34f * (length - along), z + 0.34f), s_shade,
                    Vector3.UnitY);
        }
    });

    /// <summary>A landing strip: two masts of lamps, and a sign with an arrow.</summary>
    [Asset(Scenery + "gate")]
    static SceneObject LandingLights()
    {
        return Gate.New("gate", m => Mast(m, 8.5f, 0.28f), m =>
        {
            Mast(m, 11, 0.42f);
            m.Box(new(1.9f, 9.6f, 0), new(3.4f, 2.2f, 0.5f), s_night);
            // The arrow points towards positive x, with its tip level with the middle of the sign.
            // It is set forward to z = -0.4 so that the sign doesn't swallow it.
            m.Prism([new(0.8f, 10.1f), new(2.2f, 10.1f), new(3, 9.6f), new(2.2f, 9.1f), new(0.8f, 9.1f)], 0.2f, s_gold, -0.4f);
        });

        static void Mast(FacetMesh m, float height, float thick)
        {
            m.Limb(new(0, -2, 0), new(0, height, 0), thick, 0.7f * thick, s_white, 7);
            m.Boulder(new(0, 0, 0), new(1.3f, 0.5f, 1), s_grey, 3, 4, 8, 0.14f);
            for (var i = 0; i < 4; i++)
            {
                // Spreads four lamps by share of the height, so both masts look alike: at 3.52,
                // 5.94, 8.36 and 10.78 on the one 11 high.
                var y = height * (0.32f + 0.22f * i);
                m.Limb(new(0, y - 0.1f, 0), new(0, y + 0.1f, 0), 2 * thick, 2 * thick, i % 2 == 0 ? s_red : s_shade, 8);
                m.Boulder(new(0, y + 0.4f, -0.1f), new(1.5f * thick, 1.2f * thick, 1.5f * thick), i % 2 == 0 ? s_cyan : s_gold, 1, 5, 8, 0);
            }
        }
    }

    /// <summary>
    /// A row is a key and then its translations, told apart by their order alone. The key must
    /// match the one in Ridden.
    /// </summary>
    [Asset("Texts/" + Id + "_things")]
    static TextTable ThingWords() => new("""
        STUNT_GRIND_PIPELINE | Pipe dream! | Rohrfrei! | À pleins tubes ! | A tutto tubo! | ¡A todo tubo! | 管它呢！
        """);
}
