/*
 * Builds the saucer that hunts the rider, with all that belongs to it: meshes, particles, sounds,
 * texts, sign, and the figure of the rider it has caught. The methods marked as assets make
 * templates, and Saucer ties most of the rest together: it hangs the nodes under one another,
 * gives them their meshes and clips, and hands the parts that move or play to the Spaceship
 * component. The shapes share a few measures in hull units, which the node "large" scales up,
 * while the beam and the landing edge lie outside that node. Names tie the assets together, so a
 * name must be changed wherever it occurs. LooksOut alone runs during play, on the caught rider.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>The saucer, a hunter: fat and round. Its light draws up riders and things; whoever lands on its dome is pushed ahead.</summary>
static class SaucerTemplate
{
    const string Kind = "spaceship";

    /// <summary>Height of the saucer above the ground, and of its beam: a rider who stands on the dome is out of the beam's reach.</summary>
    const float Height = 10;

    /// <summary>
    /// The scale of the hull, and how far down it hangs. It is larger than the dome that riders land on, but their tops are at about the same height.
    /// </summary>
    static readonly Vector3 s_size = new(2.3f, 1.8f, 2.3f);
    /// <summary>
    /// In world units, not hull units: the hull's origin, where its mouth is, hangs at 10 - 2.6 =
    /// 7.4 above the ground.
    /// </summary>
    const float Lower = 2.6f;

    /// <summary>
    /// In hull units, before s_size is applied. The landing edge uses them unscaled: the rim is
    /// drawn 5.4 * 2.3 = 12.42 from the middle, but riders can land only up to 5.4 from it.
    /// </summary>
    const float Mouth = 1.5f, Rim = 5.4f, Dome = 2.3f, DomeFoot = 1.9f;

    static readonly Colour s_top = Colour.Hex("#8478BC"), s_side = Colour.Hex("#5A4C98"), s_below = Colour.Hex("#3A2F72"), s_dark = Colour.Hex("#241B50");
    static readonly Colour s_warm = Colour.Hex("#FF4A5C"), s_cool = Colour.Hex("#5CE1FF"), s_light = Colour.Hex("#BFF4FF"), s_skin = Colour.Hex("#A6E86A"),
        s_skinShade = Colour.Hex("#5FB35A");

    /// <summary>
    /// The draw orders rise from the halo (2430) through the beam (2510) to the glass (2520); keep
    /// that sequence when changing one of them.
    /// </summary>
    static readonly Material s_hull = new("Saucer") { Emission = 0.3f },
        s_glass = new("Dome", Shading.Plain) { IsTransparent = true, IsTwoSided = true, DrawOrder = 2520 },
        s_beam = new("Beam", Shading.Plain) { IsTransparent = true, IsTwoSided = true, DrawOrder = 2510 };

    [Asset("Threats/spaceship")]
    static SceneObject Saucer()
    {
        // The name must match the asset that Beamed makes, "Players/skier_beamed".
        var ship = Hunter.Make<Spaceship>(Kind, caught: "skier_beamed");
        ship.Object.With<Body>(body => body.kind = BodyKind.Kinematic);
        // The landing edge is on the layer Platform_Player, which is not in this mask, so the
        // saucer does not take its own dome for ground.
        ship.groundLayerMask = LayerMask.Of(Layers.Terrain, Layers.Cave);
        (ship.closeSpeed, ship.closeDistance, ship.farSpeed, ship.farDistance) = (43.7f, 5, 62.5f, 120);
        ship.distanceModifiers = [Hunter.Stage(1000, 1, 1), Hunter.Stage(3000, 2, 2), Hunter.Stage(14000, 14, 14)];

        ship.cameraOffsetRange = new(14, 2, 0, 14, 11, 0);

        // The saucer follows the ground closely, so that its light stays there. On a steep slope, the light would otherwise pass over whatever stands on it.
        (ship.verticalSpringConstant, ship.verticalSpringDamping, ship.groundRaycastLookahead) = (200, 16, 1);
        ship.seenHeight = 16;
        // The same constant sets the height of the node "saucer" below and the length of the
        // beam's mesh, so the three stay in step.
        ship.beamHeight = Height;
        // The beam hangs from the root, which is at ground level, and not from the saucer; its
        // mesh is therefore measured upwards from the ground.
        ship.beam = ship.Object.Node("beam", Vector3.Zero).Mesh(Beam(), s_beam);
        SoftLight.AddHalo(ship.beam, "light on the hill", new(0, 3, 7), new(17, 10), s_cool, 0.5f, order: 2430);
        ship.beam.Particles("motes", new(0, 0.5f, 0), Motes);
        ship.Object.Particles("dust", new(0, 0.3f, 0), Dust);
        // Found again by its name, so the string has to be the one given to Particles in the line
        // before. The same goes for "swallowed" below.
        ship.groundParticles = [ship.Object.FindBelow("dust")!.Get<ParticleSystem>()!];

        var saucer = ship.saucer = ship.Object.Node("saucer", new(0, Height, 0));
        // This node alone carries the shift and the scale, so the clips on the hull and its
        // children can set turns and scales of their own without undoing them. The drawn dome ends
        // at 7.4 + 1.8 * (1.9 + 2.3) = 14.96 above the ground, and the landing edge, which is not
        // scaled, at 10 + 4.2 = 14.2.
        var large = saucer.Node("large", new(0, -Lower, 0));
        large.LocalScale = s_size;
        var hull = large.Node("hull", Vector3.Zero).Mesh(DrawHull, s_hull);
        hull.Node("pilot", new(-0.7f, DomeFoot, 0.3f)).Mesh(DrawPilot, s_hull);
        hull.Node("dome", new(0, DomeFoot, 0)).Mesh(Glass(), s_glass);
        // An empty path means the hull itself. The first and last keys are equal, so that the loop
        // has no jump; the claws and the lamps have clips of other lengths, so the whole seldom
        // repeats itself.
        hull.Plays(new Clip("hover", 4.2f, loops: true).Ease(EaseKind.SineInOut)
            .Turn("", (0, new Vector3(-7, 0, -5)), (1.1f, new(-10, 0, 4)), (2.3f, new(-5, 0, 6)), (3.2f, new(-9, 0, -3)), (4.2f, new(-7, 0, -5)))
            .Turn("pilot", (0, new Vector3(0, 10, 4)), (1.4f, new(0, -24, -6)), (2.6f, new(0, 30, 6)), (4.2f, new(0, 10, 4))));

        // The scale works from the hull's origin, so the claws reach down as well as out: their
        // tips, drawn at -1.5, move between -1.2 and about -1.9.
        hull.Node("claws", Vector3.Zero).Mesh(DrawClaws, s_hull).Plays(new Clip("grope", 1.3f, loops: true).Ease(EaseKind.SineInOut)
            .Scale("", (0, new(1, 0.8f, 1)), (0.65f, new(1.12f, 1.25f, 1.12f)), (1.3f, new(1, 0.8f, 1))));
        hull.Node("glare", Vector3.Zero).Mesh(DrawGlare, Make.Shining);

        // The lamps run round the saucer's rim.
        var lamps = hull.Node("lamps", Vector3.Zero).Mesh(DrawLamps, Make.Shining);
        // Each step is a third of a turn. With less than 180 degrees between keys the direction is
        // never in doubt, and linear easing keeps the speed even across the loop's end.
        ship.saucerRotateAnim = lamps.Plays(new Clip("spin", 3, loops: true).Ease(EaseKind.Linear)
            .Turn("", (0, Vector3.Zero), (1, new(0, 120, 0)), (2, new(0, 240, 0)), (3, new(0, 360, 0)))).Get<ClipPlayer>();

        // The dome is solid from above only, and soft.
        var landing = saucer.Node("landing", Vector3.Zero);
        // A child of "saucer" and not of the hull, so that the ground under a rider's skis neither
        // tilts with the hover clip nor grows with s_size.
        landing.Layer = Layers.Platform_Player;
        ship.collision = landing.Edge(Surfaces.Ice, (-Rim, 2), (-2.6f, 3.2f), (0, DomeFoot + Dome), (2.6f, 3.2f), (Rim, 2))
            .With<CollisionHandler>(dome => (dome.category, dome.oneWay, dome.normalSoftenSpeed) = (Kind, true, 60)).Get<EdgeCollider>();

        // Just inside the mouth, at 10 + 0.2 - 2.6 = 7.6 above the ground, where the beam's rays
        // begin too.
        saucer.Particles("swallowed", new(0, 0.2f - Lower, 0), Swallowed);
        ship.consumeParticles = saucer.FindBelow("swallowed")!.Get<ParticleSystem>();
        ship.consumePlayerSound = SoundTemplates.Load("plop");

        // Pushes anybody above the saucer onwards, but only gently. With a hard push, even riders high above it would be carried along for ever.
        (ship.aboveSaucerPushAcceleration, ship.aboveSaucerPushRegionWidth) = (30, 2);
        return ship.Trembles(0.28f, radius: 45).Sounds(Kind).Object;
    }

    [Asset("Stunts/escape_spaceship")]
    static Stunt_NarrowEscape.ThreatDescriptor Escaped() => Hunter.Escape(Kind);

    /// <summary>
    /// A row is a key and then six texts, in the order English, German, French, Italian, Spanish,
    /// Chinese.
    /// </summary>
    [Asset("Texts/spaceship")]
    static TextTable Words() => new("""
        GAME_DEAD_SPACESHIP | Beam me up! | Hochgebeamt! | Enlevé ! | Rapito! | ¡Abducido! | 被吸走了！
        STUNT_NARROWESCAPE_SPACESHIP | Not today, stargazers! | Nicht heute, Marsianer! | Raté, les Martiens ! | Oggi no, marziani! | ¡Hoy no, marcianos! | 今天可不行，外星人！
        """);

    /// <summary>The saucer's sign: out for a walk with its lamp. Something small is on its way up.</summary>
    [Asset("Signs/spaceship")]
    static SpriteDrawing Sign()
    {
        // Later shapes cover earlier ones, so the order matters: the hull comes after the glass
        // and the pilot, and hides their lower parts.
        var sign = Hunter.Sign(Colour.Hex("#0B1024"), Colour.Hex("#3A4478"))
            .Inside(Shape.Polygon(1, new(-10, 4), new(10, 4), new(30, -52), new(-30, -52)), s_light, s_cool)
            .Inside(Shape.Box(0, -50, 120, 26, 6), Colour.Hex("#D8DAE6"), Colour.Hex("#8E96B8"))
            .Inside(Shape.Circle(0, 20, 17), Colour.Hex("#C8F2FF"), Colour.Hex("#7CC8E8"))
            .Inside(Shape.Box(0, 23, 22, 15, 7), s_skin, s_skinShade)
            .Inside(Shape.Circle(-5, 24, 3.2f).And(Shape.Circle(5, 24, 3.2f)), Dark, Dark)
            .Inside(Shape.Polygon(4, new(-36, 8), new(-14, 20), new(14, 20), new(36, 8), new(12, 1), new(-12, 1)), s_top, s_below);
        // Every y here is positive, so the sign of x * y is that of x: the two lamps on the left
        // are warm, the two on the right cool. The result of Inside is dropped, so the loop relies
        // on it changing the drawing in place.
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-26, 8), (-9, 6), (9, 6), (26, 8)])
            sign.Inside(Shape.Circle(x, y, 3.4f), x * y < 0 ? s_warm : s_cool, x * y < 0 ? s_warm : s_cool);
        return sign.Inside(Shape.Box(2, -22, 12, 12, 2).Turn(24), WoodLight, Wood);
    }

    /// <summary>Two notes that cannot make up their minds, sung through the teeth.</summary>
    [Asset("Sounds/spaceship")]
    static Sound Song() => Track.Cook(Kind, 6.4f, -21.3f, t =>
    {
        // The drone has to last through the loop and its seam, 6.4 + 1.2 = 7.6 seconds; 7.8 leaves
        // a little over.
        t.Tone(0, 7.8f, 98, 98, 0.5f, Wave.Sine, 0, 0, tremble: 0.02f).Tone(0, 7.8f, 49, 49, 0.7f, Wave.Sine, 0, 0)
            .Noise(0, 7.8f, 900, 900, 0.05f, 0.9f, 0, 0, 0.6f);
        // Eight steps of 0.8 seconds fill the 6.4 seconds exactly. The number must stay even: the
        // last note is high and glides to low, which is where the first one starts again.
        for (var i = 0; i < 8; i++)
        {
            float at = i * 0.8f, low = Scale.Pitch(11), high = Scale.Pitch(14), from = i % 2 == 0 ? low : high, to = i % 2 == 0 ? high : low;
            // Each note holds for a second, 0.2 into the next one, and from its middle a quieter
            // voice slides to the pitch that follows.
            t.Tone(at, 1, from, from, 0.3f, Wave.Sine, 0.16f, 2.2f, tremble: 0.025f)
                .Tone(at + 0.5f, 0.5f, from, to, 0.16f, Wave.Sine, 0.12f, 2, tremble: 0.02f);
        }
    }, seam: 1.2f);

    [Asset("Sounds/plop")]
    static Sound Plop() => Track.Cook("plop", 0.6f, -14, t => t.Tone(0, 0.16f, 190, 760, 0.8f, Wave.Sine, 0.004f, 4)
        .Tone(0.15f, 0.24f, 980, 620, 0.35f, Wave.Sine, 0.004f, 6).Noise(0.1f, 0.1f, 1800, 900, 0.2f, 0.5f, 0.002f, 6));

    // ---- its shape ----

    static void DrawHull(FacetMesh m)
    {
        const int sides = 20;
        // The hull's outline from the mouth outwards to the rim and back in to the foot of the
        // dome; it is swept round the upright axis.
        ReadOnlySpan<(float Radius, float Height)> rings = [(Mouth, 0), (Mouth + 0.5f, 0.12f), (3.6f, 0.5f), (Rim, 1.15f), (Rim - 0.1f, 1.4f), (4, 1.9f),
            (Dome, DomeFoot + 0.16f)];
        // One colour for each band between two rings, so always one fewer than there are rings. A
        // new ring needs a new colour, or the index runs out of range.
        ReadOnlySpan<Colour> colours = [s_light, s_dark, s_below, s_top, s_side, s_top];
        for (var k = 0; k + 1 < rings.Length; k++)
            for (var i = 0; i < sides; i++)
            {
                Vector3 a = On(i, rings[k]), b = On(i + 1, rings[k]), c = On(i + 1, rings[k + 1]), d = On(i, rings[k + 1]);
                // The last argument points away from the hull: outwards from the axis, and down
                // for the three bands from mouth to rim, up for those above.
                m.Quad(a, b, c, d, colours[k], (a + c) / 2 * new Vector3(1, 0, 1) + new Vector3(0, k < 3 ? -4 : 5, 0));
            }
        // A white plate that closes the mouth. It reaches 0.02 below the first ring, so the two do
        // not lie in one plane.
        m.Limb(new(0, -0.02f, 0), new(0, 0.1f, 0), Mouth, Mouth, Colour.White, sides);

        static Vector3 On(int side, (float Radius, float Height) ring)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            return new(cos * ring.Radius, ring.Height, sin * ring.Radius);
        }
    }

    /// <summary>Draws claws around the saucer's mouth. It has not eaten yet.</summary>
    static void DrawClaws(FacetMesh m)
    {
        const int claws = 8;
        for (var i = 0; i < claws; i++)
        {
            // The half step leaves a gap between two claws at the very front, at -90 degrees,
            // instead of a claw: the nearest are 22.5 degrees to either side.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / claws);
            // The root lies just inside the hull's underside. The tip bends back in, but at 2.7 it
            // stays outside the mouth's radius of 1.5.
            Vector3 root = new(3.3f * cos, 0.5f, 3.3f * sin), knee = new(3.7f * cos, -0.5f, 3.7f * sin), tip = new(2.7f * cos, -1.5f, 2.7f * sin);
            m.Limb(root, knee, 0.26f, 0.2f, s_side, 6);
            m.Limb(knee, tip, 0.2f, 0.02f, s_top, 6);
        }
    }

    /// <summary>Draws two glowing slits in the front of the hull, on the viewer's side. Anybody who looks back meets its eye.</summary>
    static void DrawGlare(FacetMesh m)
    {
        // The slits mirror each other about -0.7 radians, so the face looks ahead and towards the
        // viewer at once. Both turns must move together to keep it whole: the inner corners are at
        // -0.28 and -1.12, each 0.42 from the middle.
        foreach (var (turn, side) in (ReadOnlySpan<(float, int)>)[(-0.35f, 1), (-1.05f, -1)])
        {
            Vector3 inner = On(turn + 0.07f * side, 1.62f, 4.75f), outer = On(turn + 0.36f * side, 2.02f, 3.95f), low = On(turn + 0.32f * side, 1.55f, 4.95f);
            m.Triangle(inner, outer, low, s_warm, new(low.X, 4, low.Z));
        }

        static Vector3 On(float angle, float height, float radius)
        {
            var (sin, cos) = MathF.SinCos(angle);
            // Lifts the slits a little off the hull, which would otherwise swallow parts of them.
            return new(cos * radius, height + 0.06f, sin * radius);
        }
    }

    static void DrawLamps(FacetMesh m)
    {
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            // At this radius the hull's underside is at about 0.97, so the lamps are partly sunk
            // in it. Their number is even, so the two colours alternate all the way round.
            m.Boulder(new(cos * (Rim - 0.5f), 0.86f, sin * (Rim - 0.5f)), new(0.44f, 0.34f, 0.44f), i % 2 == 0 ? s_warm : s_cool, 1, 5, 9, 0);
        }
    }

    /// <summary>The pilot is all eyes.</summary>
    static void DrawPilot(FacetMesh m)
    {
        m.Limb(new(0, -0.3f, 0), new(0, 0.5f, 0), 0.85f, 0.4f, Coat, 9);
        m.Boulder(new(0, 1.05f, 0), new(1.05f, 0.72f, 0.95f), s_skin, 2, 8, 14, 0);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // Eyes at -1.45 and -0.45 radians: like the glare, the pilot looks ahead and towards
            // the viewer.
            var (sin, cos) = MathF.SinCos(-0.95f + 0.5f * side);
            Vector3 eye = new(0.78f * cos, 1, 0.7f * sin), tip = new(0.25f + 0.3f * side, 1.95f, 0);
            m.Boulder(eye, new(0.34f, 0.36f, 0.34f), Dark, 1, 7, 10, 0);
            m.Boulder(eye + new Vector3(0.2f * cos, 0.16f, 0.2f * sin - 0.08f), new(0.1f), Colour.White, 1, 4, 6, 0);
            // The feelers start inside the head, whose top is at 1.77. At rest their knobs end at
            // 2.09, only just below the glass, so longer ones would poke through.
            m.Limb(new(0.1f + 0.2f * side, 1.6f, 0), tip, 0.06f, 0.05f, s_skinShade, 5);
            m.Boulder(tip, new(0.14f), Sun, 1, 5, 7, 0);
        }
    }

    static Mesh Glass()
    {
        var facets = new FacetMesh();
        const int rings = 5, sides = 14;
        for (var ring = 0; ring < rings; ring++)
            for (var side = 0; side < sides; side++)
                facets.Quad(On(ring, side), On(ring, side + 1), On(ring + 1, side + 1), On(ring + 1, side), Colour.White, On(ring, side));
        // The colours are set after building, because the alpha depends on where each vertex has
        // ended up.
        var mesh = facets.Build("dome");

        // The glass is clear in the middle, with a gleam at its upper left.
        for (var i = 0; i < mesh.colours.Length; i++)
        {
            var at = Vector3.Normalize(mesh.positions[i]);
            var edge = 1 - MathF.Abs(at.Z);
            var gleam = Vector3.Dot(at, Vector3.Normalize(new Vector3(-0.5f, 0.75f, -0.55f))) > 0.9f ? 0.5f : 0;
            // The far half is nearly clear, at 0.05. On the near half the alpha grows from 0.1 in
            // the middle, where Z is -1, to 0.4 at the outline, where Z is 0. The gleam adds 0.5
            // within about 26 degrees of its direction, and the sum stays below 1.
            mesh.colours[i] = Colour.Hex("#C8F2FF").WithAlpha(at.Z > 0.1f ? 0.05f : 0.1f + 0.3f * edge * edge + gleam).ToRgba32();
        }
        return mesh;

        static Vector3 On(int ring, int side)
        {
            var (up, reach) = MathF.SinCos(ring * MathF.PI / 2 / rings);
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            return Dome * new Vector3(cos * reach, up, sin * reach);
        }
    }

    // ---- its light ----

    /// <summary>The beam: rays that hang down in a circle, bright at the top and faint at the bottom, and the disc of light on the ground.</summary>
    static Mesh Beam()
    {
        const int sides = 18;
        // The rays start 0.2 above the mouth's lower edge, at 7.6, so no gap shows between hull
        // and light.
        const float foot = 4.4f, high = Height - Lower + 0.2f;
        // The beam is not under the scaled node, so it has to apply the hull's scale itself: 1.5 *
        // 2.3 = 3.45.
        var mouth = Mouth * s_size.X;
        var facets = new FacetMesh();
        for (var i = 0; i < sides; i++)
        {
            facets.Quad(On(i, mouth, high), On(i + 1, mouth, high), On(i + 1, foot, 0.1f), On(i, foot, 0.1f), Colour.White, -Vector3.UnitZ);
            facets.Triangle(new(0, 0.14f, 0), On(i, 1.3f * foot, 0.14f), On(i + 1, 1.3f * foot, 0.14f), Colour.White, Vector3.UnitY);
        }
        var mesh = facets.Build("beam");
        // The height tells which part a vertex belongs to: above 5 the top of a ray, at 0.1 its
        // foot, at 0.14 the disc. The disc is brightest in its centre, whose X and Z are exactly
        // 0. Moving the rays' foot or the disc in the loop above means changing these limits too.
        for (var i = 0; i < mesh.colours.Length; i++)
        {
            var at = mesh.positions[i];
            // Gives all vertices of one side the same brightness. This counts on nine vertices a
            // side, six for the quad and three for the triangle; another shape in the loop above
            // would need another divisor.
            var ray = FacetMesh.Hash(i / 9, 3);
            var alpha = at.Y > 5 ? 0.5f + 0.25f * ray : at.Y < 0.12f ? 0.07f + 0.16f * ray : at.X == 0 && at.Z == 0 ? 0.75f : 0.1f;
            mesh.colours[i] = Colour.Lerp(s_cool, s_light, at.Y > 5 ? 1 : 0.4f).WithAlpha(alpha).ToRgba32();
        }
        return mesh;

        static Vector3 On(int side, float radius, float height)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            return new(cos * radius, height, sin * radius);
        }
    }

    static void Motes(ParticleSystem p)
    {
        p.worldSpace = false;
        // At most 26 * 1.5 = 39 motes are alive at once, so the limit of 40 never cuts the stream.
        p.rate = 26; p.maxParticles = 40; p.lifetime = (1, 1.5f);
        p.size = (0.08f, 0.2f); p.scale = (0, 1, 0); p.stretch = 0.05f; p.spread = 4; p.speed = (5, 9);
        p.direction = Vector3.UnitY; (p.startColour, p.endColour) = (Colour.White, s_light); p.box = new Vector3(5, 0.2f, 5);
    }

    /// <summary>Dust that dances in the light.</summary>
    static void Dust(ParticleSystem p)
    {
        p.shape = ParticleShape.Lump; p.worldSpace = false;
        p.rate = 44; p.maxParticles = 60; p.lifetime = (0.5f, 1.2f);
        p.size = (0.15f, 0.7f); p.scale = (0.3f, 1, 0); p.spin = 200; p.spread = 70; p.speed = (2, 7); p.gravity = 6;
        p.direction = Vector3.UnitY; p.box = new Vector3(10, 0.2f, 8); p.SharedMaterial = SnowEffects.Loose;
        (p.startColour, p.endColour) = (Colour.White, Colour.Hex("#D8DAE6"));
    }

    static void Swallowed(ParticleSystem p)
    {
        // Nothing comes by itself: there is no steady rate, and the system does not start when
        // enabled. Each time it is played it throws one burst of 16, and the limit leaves room for
        // two bursts at once.
        p.rate = 0; p.burst = 16; p.maxParticles = 40; p.duration = 0.1f; p.lifetime = (0.3f, 0.7f); p.playOnEnable = false;
        p.size = (0.12f, 0.36f); p.scale = (1, 1, 0); p.spread = 80; p.speed = (5, 12); p.inheritVelocity = 1;
        p.direction = -Vector3.UnitY; (p.startColour, p.endColour) = (Colour.White, s_cool); p.box = new Vector3(2, 0.1f, 1);
    }

    // ---- the rider it has caught ----

    /// <summary>Up he goes, and then he looks out through the glass.</summary>
    [Asset("Players/skier_beamed")]
    static SceneObject Beamed()
    {
        var player = Hunter.Holds("skier_beamed", does: "beamed");

        // Keeps him clear of the dialog that offers a second chance.
        player.cameraSettings.cameraOffset = new Vector3(21, 2, 0);
        return player.Object.With<ThreatDestroyable>().With<LooksOut>(inside => inside.figure = player.model);
    }

    /// <summary>
    /// The name "beamed" is also the one that Beamed asks for and the flag that LooksOut sets.
    /// </summary>
    [Asset("Moves/beamed")]
    static RiderMove Rising() => new(new Clip("beamed", 1, loops: true).Ease(EaseKind.SineInOut).Move("hips", 0, 0.2f)
        .Turn("torso", (0, 12), (0.5f, -8), (1, 12)).Turn("head", (0, -12), (0.5f, 14), (1, -12))
        .Turn("arm_l", (0, new(30, 0, 120)), (0.5f, new(20, 0, 164)), (1, new(30, 0, 120)))
            .Turn("arm_r", (0, new(-20, 0, -160)), (0.5f, new(-30, 0, -110)), (1, new(-20, 0, -160)))
        .Move("ski_l", -0.4f, 0.3f).Move("ski_r", 0.5f, 0.3f).Turn("ski_l", (0, -40), (0.5f, -20), (1, -40))
            .Turn("ski_r", (0, 20), (0.5f, 44), (1, 20)), "beamed");

    /// <summary>Both hands and his nose against the glass.</summary>
    [Asset("Moves/glass")]
    static RiderMove AtTheGlass() => new(new Clip("glass", 2.4f, loops: true).Ease(EaseKind.SineInOut).Turn("torso", 14)
        .Turn("head", (0, new Vector3(0, 0, 6)), (0.9f, new(0, 24, 2)), (1.5f, new(0, -20, 2)), (2.4f, new(0, 0, 6)))
        .Turn("arm_l", (0, new(24, 0, 112)), (1.2f, new(30, 0, 124)), (2.4f, new(24, 0, 112)))
            .Turn("arm_r", (0, new(-24, 0, 124)), (1.2f, new(-30, 0, 112)), (2.4f, new(-24, 0, 124))).Turn("elbow_l", 20).Turn("elbow_r", 20), "glass");

    /// <summary>Once a caught rider is inside the saucer, turns him towards the viewer and makes him a little larger.</summary>
    sealed class LooksOut : Component
    {
        const float Size = 1.2f;

        /// <summary>
        /// Relative to the rider's object, which is at the saucer's position by then; the negative
        /// Z brings him towards the viewer.
        /// </summary>
        static readonly Vector3 s_place = new(1.95f, -1.4f, -1.6f);

        public ModelRenderer? figure;

        Vector3 m_place, m_size;
        bool m_isIn;

        /// <summary>
        /// Has to run before the first Show, which would otherwise set the figure to a size of
        /// zero.
        /// </summary>
        protected override void OnCreated() => (m_place, m_size) = (figure!.Object.LocalPosition, figure.Object.LocalScale);

        /// <summary>
        /// Whenever he is enabled he starts outside, in the rising pose, whatever state he was left
        /// in.
        /// </summary>
        protected override void OnEnabled() => Show(false);

        protected override void OnAfterFrame()
        {
            // Does something only when the state changes. Being inside means being at exactly the
            // saucer's position, not merely near it; without a saucer he stays as he is.
            if (Spaceship.Instance is not { } ship || m_isIn == (Object.Position == ship.SaucerPosition)) return;
            Show(!m_isIn);
        }

        void Show(bool isIn)
        {
            m_isIn = isIn;
            // Levels him out on the way in, so that his place and his turn of 58 degrees do not
            // depend on how he was tumbling when he arrived.
            if (isIn) Object.Rotation = Quaternion.Identity;
            var o = figure!.Object;
            (o.LocalPosition, o.LocalScale) = isIn ? (s_place, m_size * Size) : (m_place, m_size);
            o.LocalEulerAngles = new Vector3(0, isIn ? 58 : 0, 0);
            // Exactly one of the two flags is set at any time, so the two moves do not compete.
            figure.SetBool("glass", isIn);
            figure.SetBool("beamed", !isIn);
        }
    }
}
