/*
 * Builds the props on and beside the ice: obstacles, rails, whales to ride or watch, and
 * decoration. Most methods return a SceneObject registered under an asset name, and their shapes
 * are drawn into a FacetMesh by lambdas or by helpers such as DrawHummock and DrawWhale. The
 * things to ride are tied to their stunts by MastKind and WhaleKind, and the stunts to their words
 * by the keys in IceWords. Moving parts are nodes of their own, which the clips address by name,
 * so node and clip have to be renamed together.
 */
using System.Numerics;

namespace Vornhale.Content;

// Things on the ice and beside it, such as hummocks, masts, wrecks, whales and an igloo.
static partial class NorthPole
{
    /// <summary>
    /// Used as the kind of a rail or the category of a collision, and again in the asset name of
    /// the matching stunt. They are constants because attributes need them.
    /// </summary>
    const string MastKind = "mast", WhaleKind = "whale";

    static readonly Colour s_snow = Colour.Hex("#F2FFFB"), s_pale = Colour.Hex("#C8F0F2"), s_blue = Colour.Hex("#64C4D2"), s_deep = Colour.Hex("#2A7C9C");
    static readonly Colour s_hull = Colour.Hex("#5E3F48"), s_plank = Colour.Hex("#8E6458"), s_rope = Colour.Hex("#D9B98C"), s_red = Colour.Hex("#E8483A"),
        s_lamp = Colour.Hex("#FFC25A"), s_ink = Colour.Hex("#14324E");

    static readonly Material s_frost = new("Frost") { Emission = 0.25f };

    // ---- to hop over ----

    [Asset(Scenery + "hummock")]
    static SceneObject Hummock() => CourseProps.Rock("hummock", 1.05f, 1, m => DrawHummock(m, 1.05f, 1, 3));

    /// <summary>
    /// Width and height go both to Rock and to the drawing, so change the two pairs together. The
    /// last number is just a seed.
    /// </summary>
    [Asset(Scenery + "hummock_high")]
    static SceneObject HighHummock() => CourseProps.Rock("hummock_high", 0.85f, 1.45f, m => DrawHummock(m, 0.85f, 1.45f, 14));

    /// <summary>Slabs that have climbed onto each other. Dark below, so that they stand out on the ice.</summary>
    static void DrawHummock(FacetMesh m, float width, float height, int seed)
    {
        m.Boulder(new(0, 0.4f * height, 0), new(1.65f * width, 1.1f * height, 1.3f), s_deep, seed, 4, 7, 0.2f);
        foreach (var (x, y, tilt, colour) in (ReadOnlySpan<(float, float, float, Colour)>)[(-0.55f, 0.95f, 0.5f, s_blue),
            (0.35f, 1.25f, 0.28f, Colour.Hex("#3FA2BC")), (0.95f, 0.6f, -0.5f, s_blue)])
        {
            // The slab's own upward direction after the tilt. A tilt of 0.5 gives about (-0.48,
            // 0.88), leaning left.
            var up = new Vector2(-MathF.Sin(tilt), MathF.Cos(tilt));
            m.Box(new(x * width, y * height, 0), new(0.75f * width, 1.7f * height, 2), colour, tilt);
            // The slab is 1.7 high, so 0.86 along its axis from the centre is its upper end. The
            // snow lies there at the same tilt and is a little wider, so that it overhangs.
            m.Box(new Vector3((new Vector2(x * width, y * height) + up * 0.86f * height), 0), new(0.85f * width, 0.2f, 2.1f), s_snow, tilt);
        }
    }

    [Asset(Scenery + "barrels")]
    static SceneObject Barrels() => CourseProps.Rock("barrels", 1, 1.1f, m =>
    {
        // The upper barrel is about 1.21 from each of the lower ones, nearly twice the largest
        // radius of 0.62, so it rests in the gap between them.
        foreach (var (x, y, z) in (ReadOnlySpan<(float, float, float)>)[(-0.75f, 0.55f, 0), (0.75f, 0.55f, 0.1f), (0, 1.5f, 0)])
        {
            // Two tapering halves meet at the widest point, which gives the barrel its belly.
            m.Limb(new(x, y, z - 0.9f), new(x, y, z), 0.5f, 0.62f, s_plank, 10);
            m.Limb(new(x, y, z), new(x, y, z + 0.9f), 0.62f, 0.5f, s_plank, 10);
            // The wood is about 0.55 thick in radius at the belts; at 0.61 they stand out from it.
            foreach (var belt in (ReadOnlySpan<float>)[-0.62f, 0.5f]) m.Limb(new(x, y, z + belt), new(x, y, z + belt + 0.16f), 0.61f, 0.61f, s_ink, 10);
            m.Limb(new(x, y, z - 0.96f), new(x, y, z - 0.9f), 0.36f, 0.4f, Colour.Hex("#B98468"), 10);
        }
        m.Boulder(new(0, 2.08f, 0), new(0.55f, 0.18f, 0.8f), s_snow, 4, 4, 8, 0.1f);
        m.Boulder(new(-1, 0.05f, -0.2f), new(1, 0.35f, 1.2f), s_snow, 6, 4, 8, 0.15f);
        m.Boulder(new(1.1f, 0, 0), new(1, 0.4f, 1.2f), s_snow, 7, 4, 8, 0.15f);
    });

    // ---- to ride on ----

    /// <summary>A mast that was blown over in some storm, with its crow's nest and half a sail.</summary>
    [Asset(Scenery + "mast")]
    static SceneObject FallenMast() => Rails.New("mast", MastKind, "Effects/splinters",
        [(0, 1.05f), (8, 1.25f), (16, 1.7f), (24, 2.5f), (30, 3.4f), (35, 4.4f)], s_frost, (m, line) =>
    {
        // Starts at 1 because a piece reaches from the previous point of the line to this one.
        for (var i = 1; i < line.Length; i++)
        {
            // The mast thins by 0.07 per piece, from 0.62 at the foot to 0.27 at the tip. Each
            // piece begins with the radius the last one ended with.
            float from = 0.62f - 0.07f * (i - 1), to = 0.62f - 0.07f * i;
            // The axis lies one radius below the line, so that the upper side of the wood, not its
            // middle, follows the path of the ride.
            m.Limb(line[i - 1] - new Vector3(0, from, 0), line[i] - new Vector3(0, to, 0), from, to, i % 2 == 0 ? s_plank : s_hull, 8);
            // A rope around the joint, slightly thicker than the wood, covers the bend between two
            // pieces.
            m.Ring(line[i] - new Vector3(0, to, 0), to * 1.1f, to * 1.1f, 0.2f, s_rope, 8);
        }

        // The ice under the mast, its yard, and what the wind has left of the sail.
        foreach (var i in (ReadOnlySpan<int>)[1, 3]) DrawProp(line[i]);
        m.Limb(line[3] + new Vector3(-0.2f, -4, 0.8f), line[3] + new Vector3(1.6f, 3.4f, 1.4f), 0.2f, 0.14f, s_hull, 6);
        // Two corners of the sail on its yard. The triangles below share the edge from low to the
        // outer corner and together make a ragged quad.
        Vector3 top = line[3] + new Vector3(1.5f, 3, 1.4f), low = line[3] + new Vector3(0.4f, -0.6f, 1.2f);
        m.Triangle(top, low, top + new Vector3(-4.6f, -2.2f, 0.6f), Colour.Hex("#F6ECD2"), -Vector3.UnitZ);
        m.Triangle(low, top + new Vector3(-4.6f, -2.2f, 0.6f), low + new Vector3(-3, -0.4f, 0.6f), Colour.Hex("#E2D2B0"), -Vector3.UnitZ);
        m.Limb(line[5] - new Vector3(1.6f, 0.9f, 0), line[5] - new Vector3(0.5f, 0.5f, 0), 0.95f, 1.1f, s_hull, 9);

        void DrawProp(Vector3 at)
        {
            // The top of this block comes to 0.9 of the line's height plus 0.1: for a height of
            // 2.5, that is 2.35. It reaches the wood without rising through the line. The x of the
            // point serves as seed, so the props differ.
            m.Boulder(at * new Vector3(1, 0.35f, 1) - new Vector3(0, 0.4f, 0), new(1.7f, 0.5f + 0.55f * at.Y, 1.3f), s_blue, (int)at.X, 4, 7, 0.2f);
            m.Boulder(at * new Vector3(1, 0.5f, 1) - new Vector3(0.1f, 0.2f, 0), new(1.5f, 0.3f + 0.3f * at.Y, 1.2f), s_snow, (int)at.X + 3, 4, 7, 0.15f);
        }
    });

    /// <summary>A wrecked ship to ride on: up over her stern, along the deck, and off the bowsprit.</summary>
    [Asset(Scenery + "wreck")]
    static SceneObject Wreck() => Rails.New("wreck", MastKind, "Effects/splinters",
        [(0, 0.7f), (6, 2.2f), (12, 4.4f), (17, 5.6f), (24, 5.2f), (34, 5.1f), (42, 5.7f), (50, 7.4f), (57, 9.4f)], s_frost, (m, line) =>
    {
        // A plank leads aboard.
        for (var i = 1; i < 4; i++) m.Limb(line[i - 1] - new Vector3(0, 0.24f, 0), line[i] - new Vector3(0, 0.24f, 0), 0.24f, 0.24f, s_plank, 5, 3);
        // A centre at 0.3 of the line's height and a radius of 0.7 of it bring the top of the heap
        // up to the plank.
        foreach (var i in (ReadOnlySpan<int>)[1, 2]) m.Boulder(line[i] * new Vector3(1, 0.3f, 1), new(2.6f, 0.7f * line[i].Y, 1.6f), s_pale, i, 4, 8, 0.16f);

        // The ship's side, strake by strake, and the rail on it.
        for (var row = 0; row < 5; row++)
            for (var i = 4; i < 7; i++)
            {
                // Shares of the height from the waterline to the rail. Row 0 spans 1 to 0.8, and
                // row 4 ends at 0.
                float high = 1 - row / 5f, low = 1 - (row + 1) / 5f;
                m.Quad(At(i - 1, low), At(i, low), At(i, high), At(i - 1, high), row % 2 == 0 ? s_hull : Colour.Hex("#4A3240"), -Vector3.UnitZ);
            }
        // Up to point 6, this is the red rail along the ship's side. Beyond it, no side is drawn,
        // and the piece becomes the bowsprit, which tapers to 0.2. The limit of 7 matches the loop
        // for the side.
        for (var i = 4; i < line.Length; i++)
            m.Limb(line[i - 1] - new Vector3(0, 0.2f, 0), line[i] - new Vector3(0, 0.2f, 0), i < 7 ? 0.28f : 0.34f, i < 7 ? 0.28f : 0.2f, i < 7 ? s_red
                : s_plank, 6);
        for (var i = 0; i < 5; i++)
        {
            var window = new Vector3(19.5f + 4.4f * i, 3.1f, -0.2f);
            m.Boulder(window, new(0.62f, 0.62f, 0.2f), s_rope, 1, 6, 10, 0);
            // The light is smaller than its frame but set further forward, so that a ring of the
            // frame stays visible around it.
            m.Boulder(window - new Vector3(0, 0, 0.14f), new(0.42f, 0.42f, 0.16f), s_lamp, 1, 6, 10, 0);
        }

        // Masts behind the deck, with what still hangs there.
        foreach (var (x, height, lean) in (ReadOnlySpan<(float, float, float)>)[(22, 13, -0.8f), (33, 17, -1)])
        {
            // The masts stand at z = 2.6, behind the line of the ride, so the rider passes in
            // front of them.
            m.Limb(new(x, 4, 2.6f), new(x + lean, height, 2.6f), 0.42f, 0.26f, s_hull, 7);
            m.Limb(new(x - 4 + lean, 0.66f * height, 2.4f), new(x + 4 + lean, 0.72f * height, 2.4f), 0.2f, 0.2f, s_hull, 5);
            m.Boulder(new(x - 0.4f + lean, 0.72f * height + 0.1f, 2.4f), new(3.4f, 0.45f, 0.4f), Colour.Hex("#F6ECD2"), (int)x, 4, 8, 0.12f);
        }
        // A pennant at the tip of the second mast: 33 with a lean of -1 gives x = 32, at a height
        // of 17.
        m.Triangle(new(32, 17, 2.6f), new(32, 15.4f, 2.6f), new(28.6f, 16.4f, 2.8f), s_red, -Vector3.UnitZ);
        for (var i = 0; i < 7; i++)
            m.Boulder(new(17 + 4 * i, -0.2f, -0.5f), new(2.8f, 0.9f + 0.6f * FacetMesh.Hash(i, 3), 1.4f), i % 2 == 0 ? s_snow : s_pale, i, 4, 8, 0.18f);

        // A point on the ship's side, where share 1 is just under the rail and 0 the waterline.
        // The ends draw in towards the bottom: at point 6, x goes from 42 to 38, and at point 3
        // from 17 to 18.5. The others go straight down. The foot also recedes by 0.3.
        Vector3 At(int i, float share) => new(MathUtils.Lerp(i == 6 ? 38 : i == 3 ? 18.5f : line[i].X, line[i].X, share), (line[i].Y - 0.2f) * share,
            0.3f * (1 - share));
    }).With<OceanWaveLimiter>(still => (still.distance, still.buffer, still.maxDepth) = (90, 20, 0.2f));

    /// <summary>
    /// The fallen mast and the wreck share this kind, and with it the stunt. The second argument
    /// has to be a key in IceWords.
    /// </summary>
    [Asset("Stunts/" + MastKind)]
    static Stunt_RailSlide.LineDescriptor Ridden() => StuntTemplates.Grind(MastKind, "STUNT_GRIND_MAST");

    // ---- the next floe is somebody's back ----

    static readonly Colour s_back = Colour.Hex("#4C88B4"), s_side = Colour.Hex("#33658F");

    /// <summary>A whale that has come up for air, and can be ridden.</summary>
    [Asset(Scenery + "whale")]
    static SceneObject Whale()
    {
        var whale = Make.Template("whale", Layers.Platform_Player).With<Buoy>(b => (b.heightFilter, b.angleFilter, b.maxAngleOffset) = (2, 1.5f, 4));
        // The rideable outline follows the back by hand. The body's centre is at -1.1 and its
        // radius is 4.9, so its top is at 3.8, like the edge at x = 0. If you resize or move the
        // body, redraw these points as well.
        whale.Edge(Surfaces.Ice, (-11.6f, 0.4f), (-8, 2.3f), (-4, 3.3f), (0, 3.8f), (4, 3.7f), (8, 2.9f), (10.5f, 1.7f), (12.4f, -0.2f))
            .With<PassableCollisionHandler>(handler => (handler.category, handler.oneWay) = (WhaleKind, true))
            .With<CollectableClearRegion>(region => (region.offset, region.size) = (new(0, -3), new(32, 14)));
        whale.Node("body", new(0.4f, -1.1f, 0)).Mesh(DrawWhale, s_frost);
        // A separate node, so that the clip can turn the tail about its root while the back stays
        // as it is for the rider.
        whale.Node("fluke", new(-11.2f, -0.4f, 0)).Mesh(DrawFluke, s_frost);
        whale.Particles("breath", new(5.2f, 3.5f, 0.6f), p =>
        {
            p.shape = ParticleShape.Lump;
            p.rate = 60; p.maxParticles = 90; p.lifetime = (0.6f, 1.1f); p.size = (0.3f, 1.15f); p.scale = (0.4f, 1, 0);
            p.spread = 11; p.speed = (11, 19); p.gravity = 26; p.box = new Vector3(0.5f, 0.1f, 0.5f);
            (p.startColour, p.endColour) = (s_snow, s_pale);
        });
        // Sound and spray start together at 0.45 seconds. The pairs of keys 0.05 apart switch the
        // spray on and off almost at once, since its value is compared with 0.5. The tail ends at
        // the angle it began with, so the loop has no jerk.
        return whale.Sounds("whale", isPlaced: true, playsAtOnce: false).Plays(new Clip("breathe", 3.6f, loops: true).At(0.45f, nameof(SoundEffect.PlaySound))
            .Field<ParticleSystem>("breath", (p, on) => p.Emission = on > 0.5f, (0, 0), (0.4f, 0), (0.45f, 1), (1.5f, 1), (1.55f, 0))
            .Turn("fluke", (0, -10), (1.2f, 16), (2.4f, -4), (3.6f, -10)));
    }

    /// <summary>
    /// Both whales use this drawing. The flank and the pale belly are smaller than the back, but
    /// lie lower and further forward, so they show on the underside and leave the back dark.
    /// </summary>
    static void DrawWhale(FacetMesh m)
    {
        m.Boulder(Vector3.Zero, new(12.2f, 4.9f, 4.6f), s_back, 2, 10, 15, 0.012f);
        m.Boulder(new(2.5f, -0.9f, -0.35f), new(10, 4, 4.5f), s_side, 3, 9, 14, 0.01f);
        m.Boulder(new(4, -2.2f, -0.6f), new(8.2f, 3, 4.3f), Colour.Hex("#A9DCE8"), 4, 8, 13, 0.01f);
        m.Boulder(new(8.2f, 2, -2.7f), new(0.66f, 0.7f, 0.4f), s_snow, 1, 7, 11, 0);
        // Smaller than the white of the eye and in front of it, or it would be hidden inside.
        m.Boulder(new(8.4f, 2, -3), new(0.36f, 0.42f, 0.3f), s_ink, 1, 6, 9, 0);

        // A starfish that has found a good place, and the barnacles of long journeys.
        for (var i = 0; i < 5; i++)
        {
            // Five arms, 72 degrees apart and turned a little, so that none points straight to the
            // side.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5 + 0.4f);
            m.Limb(new(-2, 2.9f, -3.7f), new(-2 + 0.95f * cos, 2.9f + 0.95f * sin, -3.5f), 0.26f, 0.08f, s_red, 5);
        }
        // Height and depth use the same hash on purpose: the lower a barnacle sits, from 3.2 down
        // to 1.6, the further out it stands, from -3.1 to -3.7. That follows the bulge of the
        // flank.
        for (var i = 0; i < 9; i++)
            m.Cone(new(1.5f + 3.5f * FacetMesh.Hash(i, 1), 3.2f - 1.6f * FacetMesh.Hash(i, 2), -3.1f - 0.6f * FacetMesh.Hash(i, 2)), 0.3f, 0.25f, s_pale, 6, i,
                0.14f);
    }

    /// <summary>
    /// Drawn around the root of the tail, which is the point the node turns about. The two lobes
    /// mirror each other in z and continue from the end of the stem.
    /// </summary>
    static void DrawFluke(FacetMesh m)
    {
        m.Limb(new(1.8f, 0, 0), new(-2.8f, 2.8f, 0), 2.1f, 0.7f, s_back, 8);
        foreach (var z in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Limb(new(-2.7f, 2.7f, 0), new(-4.4f, 5.4f, 2 * z), 0.75f, 0.6f, s_back, 6);
            m.Limb(new(-4.4f, 5.4f, 2 * z), new(-6.8f, 6.4f, 4 * z), 0.6f, 0.06f, s_side, 6);
        }
    }

    /// <summary>Another whale, which leaps out of the water far from the track.</summary>
    [Asset(Scenery + "leaper")]
    static SceneObject Leaper()
    {
        var leaper = Make.Template("leaper");
        var body = leaper.Node("body", new(0, -16, 0)).Mesh(m =>
        {
            (m.HasNoBack, m.Haze) = (true, (Colour.Hex("#2A7C8C"), 0.35f));
            DrawWhale(m);
            // The tail need not move by itself here, so it goes into the body's mesh. The offset
            // is close to what separates the tail and body nodes in Whale, (-11.6, 0.7).
            m.Origin = new(-11.4f, 0.6f, 0);
            DrawFluke(m);
            // Put back before the flipper is drawn, which would otherwise end up at the tail.
            m.Origin = Vector3.Zero;
            m.Limb(new(3, -1.6f, -4), new(-1.6f, -5.4f, -6), 1, 0.3f, s_side, 6, 0.4f);
        }, s_frost);
        body.LocalScale = new(0.85f);

        // Seconds at which the whale leaves the water and falls back into it. The keys below are
        // offsets from these two, and they stay in order while down is more than 1.7 seconds after
        // up.
        const float up = 2.4f, down = 4.6f, length = 9;
        // The foam stays at the surface while the body moves through it. It bursts twice, from 2.4
        // to about 2.9 seconds and from about 4.3 to 5. The clip ends with the whale low on the
        // right and starts again low on the left, so the loop's jump falls between two leaps.
        return leaper.Particles("foam", Vector3.Zero, p =>
        {
            p.shape = ParticleShape.Lump;
            p.rate = 70; p.maxParticles = 90; p.lifetime = (0.7f, 1.5f); p.size = (0.8f, 2.6f); p.scale = (0.5f, 1, 0);
            p.spread = 34; p.speed = (9, 24); p.gravity = 30; p.box = new Vector3(9, 0.2f, 4);
            (p.startColour, p.endColour) = (s_snow, Colour.Hex("#7CD2DC"));
        }).Plays(new Clip("leap", length, loops: true).Ease(EaseKind.Linear)
            .Field<ParticleSystem>("foam", (p, on) => p.Emission = on > 0.5f, (0, 0), (up - 0.1f, 0), (up, 1), (up + 0.5f, 1), (up + 0.6f, 0), (down - 0.4f, 0),
                (down - 0.3f, 1), (down + 0.4f, 1), (down + 0.5f, 0))
            .Turn("body", (0, 62), (up, 62), (up + 1, 26), (down - 0.6f, -30), (down + 0.4f, -56), (length, -56))
            .Move("body", (0, new(-18, -6, 0)), (up - 0.4f, new(-16, -4, 0)), (up + 0.2f, new(-9, 12, 0)), (up + 0.8f, new(-3, 22, 0)),
                (up + 1.2f, new(2, 23, 0)), (up + 1.7f, new(8, 16, 0)), (down, new(14, 3, 0)), (down + 0.5f, new(18, -8, 0)), (length, new(18, -10, 0))));
    }

    /// <summary>
    /// Ties the category set on the whale's edge to its words, through a key that IceWords must
    /// contain.
    /// </summary>
    [Asset("Stunts/" + WhaleKind)]
    static Stunt_LineSlide.LineDescriptor OnWhale() => StuntTemplates.Slide(WhaleKind, "STUNT_WHALE", 250, minSpeed: 10);

    // ---- to look at ----

    /// <summary>A whale's jaw, set up by those who came first, with a lantern for those who come late.</summary>
    [Asset(Scenery + "gate")]
    static SceneObject Jaw()
    {
        Colour bone = Colour.Hex("#F6EBD0"), old = Colour.Hex("#D8BC96");
        // Both bones and the lantern are measured from this point. The first bone stops
        // Gate.Across short of it, the second goes slightly past it, so moving it moves the whole
        // arch.
        var top = new Vector3(0, 12.5f, 0) + Gate.Across / 2;
        return Gate.New("gate",
            m =>
            {
                m.Curve(new(0, -1, 0), new(3, 4, 0), new(2.4f, 11.5f, 0), top - Gate.Across, 0.55f, 0.18f, bone, 9);
                m.Boulder(new(0.2f, -0.3f, 0), new(1.1f, 0.5f, 0.8f), s_snow, 3, 4, 8, 0.14f);
            },
            m =>
            {
                m.Curve(new(0, -1, 0), new(-3.8f, 5, 0), new(-2.4f, 12.5f, 0), top + new Vector3(0.5f, 0.2f, 0), 0.9f, 0.24f, old, 9);
                m.Boulder(new(0, 0, 0), new(1.7f, 0.8f, 1.3f), s_snow, 5, 5, 8, 0.14f);
                // The lantern hangs from here in order: cord, lid, light and base. The light
                // reaches from 2.4 to 3.6 below the top, so lid and base overlap its ends.
                m.Limb(top, top - new Vector3(0, 2.2f, 0), 0.05f, 0.05f, s_ink, 4);
                m.Cone(top - new Vector3(0, 2.5f, 0), 0.62f, 0.5f, s_ink, 7);
                m.Boulder(top - new Vector3(0, 3, 0), new(0.46f, 0.6f, 0.46f), Colour.Hex("#FFE2A0"), 1, 5, 8, 0);
                m.Limb(top - new Vector3(0, 3.7f, 0), top - new Vector3(0, 3.5f, 0), 0.5f, 0.5f, s_ink, 7);
            });
    }

    /// <summary>A splinter of ice that stands in the snow.</summary>
    static void Shard(FacetMesh m, Vector3 foot, float width, float height, float turn)
    {
        // Between -0.1 and 0.4, so most splinters lean to the right. Despite its name, turn
        // rotates nothing: it feeds the hashes and the seed of the snow.
        var lean = 0.5f * FacetMesh.Hash(turn, 3) - 0.1f;
        m.Limb(foot - new Vector3(0, 0.5f, 0), foot + new Vector3(lean * height, 1.5f * height, 0), 0.7f * width, 0.42f * width,
            Colour.Lerp(s_blue, s_pale, FacetMesh.Hash(turn, 5)), 5);
        // Carries on from the end and width of the lower piece. The tip is at 2.1 times the height
        // passed in, so a height of 2 gives a splinter of 4.2.
        m.Limb(foot + new Vector3(lean * height, 1.5f * height, 0), foot + new Vector3(1.3f * lean * height, 2.1f * height, 0), 0.42f * width, 0.05f, s_snow,
            5);
        m.Boulder(foot + new Vector3(-0.5f * width, 0.1f, -0.2f), new(1.2f * width, 0.45f * height, 0.9f * width), s_snow, (int)turn, 4, 6, 0.2f);
    }

    /// <summary>An igloo. Somebody is at home, cooking.</summary>
    [Asset(Scenery + "igloo")]
    static SceneObject Igloo() => Make.Template("igloo").Mesh(m =>
    {
        const int rings = 5, sides = 14;
        m.HasNoBack = true;
        for (var ring = 0; ring < rings; ring++)
            for (var side = 0; side < sides; side++)
            {
                // Every second ring is shifted by half a block, as in brickwork. The gap is left
                // at both ends of a block, which makes joints of 0.07 of its width.
                float shift = 0.5f * (ring % 2), gap = 0.035f;
                var colour = Colour.Lerp(s_snow, Colour.Hex("#A9DCE8"), 0.7f * FacetMesh.Hash(ring, side));
                m.Sheet(On(ring, side + shift + gap), On(ring, side + 1 + shift - gap), On(ring + 0.93f, side + 1 + shift - gap),
                    On(ring + 0.93f, side + shift + gap), colour, On(ring, side + shift + 0.5f));
            }
        // A dark dome of radius 3.5 just inside the blocks, which are at 3.62. It is what you see
        // through the joints.
        m.Boulder(new(0, -0.05f, 0), new(3.5f, 3.5f, 3.5f), Colour.Hex("#6FB6CC"), 1, 9, 14, 0);
        m.Limb(new(-0.6f, 0.6f, -2), new(-1.4f, 0.6f, -4.6f), 1.55f, 1.4f, s_pale, 9);
        // A glowing disc that closes the outer end of the tunnel, so the doorway looks lit from
        // inside.
        m.Boulder(new(-1.4f, 0.55f, -4.62f), new(1, 1.1f, 0.2f), s_lamp, 1, 7, 12, 0);
        m.Limb(new(1.6f, 2.6f, 0.4f), new(1.6f, 4.4f, 0.4f), 0.26f, 0.22f, s_ink, 7);
        m.Boulder(new(3.2f, 0, -2.6f), new(1.5f, 0.6f, 1), s_snow, 5, 4, 8, 0.15f);

        // Maps ring and side to the dome. Ring 0 is on the ground and ring 5 the peak; ring 2.5 is
        // at 45 degrees, 2.56 up. Fractions are allowed, which the joints and the shifted rings
        // rely on.
        static Vector3 On(float ring, float side)
        {
            var (up, reach) = MathF.SinCos(ring / rings * MathF.PI * 0.5f);
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            return 3.62f * new Vector3(cos * reach, up, sin * reach);
        }
    }, s_frost).Particles("smoke", new(1.6f, 4.6f, 0.4f), p =>
    {
        p.shape = ParticleShape.Lump;
        // At two puffs a second and at most three seconds of life, about six are alive together,
        // within the limit of seven.
        p.rate = 2; p.maxParticles = 7; p.lifetime = (2, 3);
        p.size = (0.4f, 1); p.scale = (0.2f, 1, 0); p.spread = 12; p.speed = (1, 2); p.direction = new Vector3(-0.5f, 1, 0);
        (p.startColour, p.endColour) = (s_pale, Colour.Hex("#6FB6CC"));
    });

    [Asset(Scenery + "flags")]
    static SceneObject Flags()
    {
        var flags = Make.Template("flags");
        // One clip moves all the flags. Each pass of the loop adds a track for the node it has
        // just named.
        var wave = new Clip("wave", 1.1f, loops: true);
        foreach (var (i, x, z, height, colour) in (ReadOnlySpan<(int, float, float, float, Colour)>)[(0, -2.4f, 0.6f, 4.6f, s_red), (1, 0, -0.4f, 5.6f, s_lamp),
            (2, 2.2f, 0.8f, 4.2f, s_snow), (3, 3.7f, -0.2f, 3.2f, Colour.Hex("#6FE8CE"))])
        {
            // Runs from -0.144 to 0.216, so the poles spread outwards like a fan.
            var lean = 0.12f * (i - 1.2f);
            flags.Node("pole", new(x, 0, z)).Mesh(m => m.Limb(new(0, -1, 0), new(lean * height, height, 0), 0.1f, 0.08f, s_ink, 5));
            // The node sits at the tip of the leaning pole, so the cloth swings about the edge
            // where it is tied.
            flags.Node("flag_" + i, new(x + lean * height, height - 0.1f, z)).Mesh(m =>
            {
                m.Quad(Vector3.Zero, new(-1.4f, -0.05f, 0.2f), new(-1.4f, -1.15f, 0.2f), new(-0.06f, -1.2f, 0), colour, -Vector3.UnitZ);
                m.Quad(new(-1.4f, -0.05f, 0.2f), new(-2.5f, -0.35f, -0.1f), new(-2.4f, -1.2f, -0.1f), new(-1.4f, -1.15f, 0.2f),
                    Colour.Lerp(colour, s_ink, 0.16f), -Vector3.UnitZ);
            }, s_frost);
            // The second key comes later for each flag, which keeps them out of step. It must stay
            // before 0.75: flag 3 has it at 0.6, but a number 5 would have it at 0.8. The first
            // and last angles are equal, for a smooth loop.
            wave.Turn("flag_" + i, (0, new Vector3(0, -14 + 4 * i, -4)), (0.3f + 0.1f * i, new(0, 16, 5)), (0.75f, new(0, -6, 1)),
                (1.1f, new(0, -14 + 4 * i, -4)));
        }
        return flags.Plays(wave);
    }

    /// <summary>A hole to fish through, with everything but the fisherman.</summary>
    [Asset(Scenery + "hole")]
    static SceneObject Hole() => Make.Template("hole").Mesh(m =>
    {
        m.HasNoBack = true;
        m.Limb(new(0, -0.4f, 0), new(0, 0.22f, 0), 1.9f, 1.7f, s_pale, 11, 0.8f);
        // Narrower than the rim of ice but 0.06 higher, so the dark water shows on top of it.
        m.Limb(new(0, 0, 0), new(0, 0.28f, 0), 1.3f, 1.3f, s_ink, 11, 0.8f);

        // A stool, a bucket, and a rod that is bending already.
        m.Limb(new(2.6f, 0, 0.6f), new(2.6f, 0.8f, 0.6f), 0.5f, 0.55f, s_plank, 8);
        m.Limb(new(4.2f, 0, 0), new(4.2f, 0.9f, 0), 0.42f, 0.56f, s_red, 9);
        m.Limb(new(4.1f, 0.7f, -0.1f), new(4.4f, 1.5f, 0), 0.2f, 0.04f, s_blue, 5);
        // The rod is made of two pieces that meet at (1.4, 2.7), where it bends. The line then
        // drops from its tip to the middle of the water, so these points belong together.
        m.Limb(new(2.9f, 0.5f, -0.2f), new(1.4f, 2.7f, 0), 0.08f, 0.06f, s_plank, 5);
        m.Limb(new(1.4f, 2.7f, 0), new(0.2f, 2.9f, 0), 0.06f, 0.04f, s_plank, 5);
        m.Limb(new(0.2f, 2.9f, 0), new(0, 0.3f, 0), 0.025f, 0.025f, s_snow, 3);
    }, s_frost);

    /// <summary>The Pole. It really does turn.</summary>
    [Asset(Scenery + "pole")]
    static SceneObject Pole()
    {
        // Used by the stripes and the ball, so that the ball stays on top if this changes.
        const float height = 9.5f;
        var pole = Make.Template("pole").Mesh(m =>
        {
            m.HasNoBack = true;
            for (var i = 0; i < 5; i++)
                m.Boulder(new(i * 1.1f - 2.2f, 0, -0.4f - 0.4f * (i % 2)), new(1.3f, 0.8f, 1), i % 2 == 0 ? s_snow : s_pale, i, 4, 7, 0.15f);
        }, s_frost);
        // On its own node, so that the pole turns while the snow around it lies still.
        pole.Node("stripes", Vector3.Zero).Mesh(m =>
        {
            const int sides = 10, rows = 20;
            for (var row = 0; row < rows; row++)
                for (var side = 0; side < sides; side++)
                {
                    Vector3 a = On(row, side), b = On(row, side + 1), c = On(row + 1, side + 1), d = On(row + 1, side);
                    // The pattern moves on by one side per row, which winds the stripes into a
                    // spiral: two full turns in 20 rows. It repeats after 10, the number of sides,
                    // so there is no seam where the last side meets the first. The last argument
                    // points away from the axis, level with the ground.
                    m.Quad(a, b, c, d, (row + side) % 10 < 5 ? s_red : s_snow, a * new Vector3(1, 0, 1) + b * new Vector3(1, 0, 1));
                }

            static Vector3 On(int row, int side)
            {
                var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
                // The multiplication comes first and is done in floats, so row / rows is not cut
                // to a whole number: row 1 is at 0.475.
                return new(0.5f * cos, height * row / rows, 0.5f * sin);
            }
        }, s_frost).With<Rotator>(turn => turn.speed = 40);
        // Its lower end is at 9.25, below the top of the pole, so it covers the open end of the
        // stripes.
        pole.Node("ball", new(0, height + 0.7f, 0)).Mesh(m => m.Boulder(Vector3.Zero, new(0.95f), s_lamp, 1, 8, 12, 0), Make.Shining);
        return pole;
    }

    /// <summary>
    /// A row starts with the key that a stunt passes, followed by its text in six languages. Keep
    /// the order of the columns when you add a row.
    /// </summary>
    [Asset("Texts/" + Id + "_ice")]
    static TextTable IceWords() => new("""
        STUNT_GRIND_MAST | Shiver me timbers! | Mastbruch! | Mille sabords ! | Per mille balene! | ¡Mil rayos y truenos! | 一帆风顺！
        STUNT_WHALE | Whale of a time! | Walfahrt! | Dos de baleine ! | In groppa alla balena! | ¡A lomos de ballena! | 鲸喜！
        """);
}
