/*
 * Makes the canyon's props: plants and houses on the hillside, obstacles, a wire to slide on, a
 * gate, distant shapes, reliefs in the cut face and silhouettes near the camera. Each asset method
 * picks a maker that fits its role, such as Make.Template, Relief.New or Silhouette.New, and
 * passes it a lambda that draws into a FacetMesh. Front and Chapel go through House, which scales
 * them, and DrawSkull serves both Bones and Skull. Smaller z is nearer to the viewer throughout,
 * so details get a lower z than the surface they sit on. The colour fields are shared by the whole
 * partial class.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

// What stands on and beside the track, what lies in the red layers, and what rushes past close to the camera.
static partial class StormCanyon
{
    /// <summary>The place's own folder, which is unloaded with it.</summary>
    const string Scenery = Name + "/";

    static readonly Colour s_cactus = Colour.Hex("#5E8F6A"), s_cactusDark = Colour.Hex("#4A7A64"), s_flower = Colour.Hex("#FF8FA0"),
        s_sage = Colour.Hex("#A8A86E"), s_straw = Colour.Hex("#DCC07E");
    /// <summary>
    /// The wagon and its washing use the two board colours as well, so a change here reaches them.
    /// None of these fields reads another one, which matters because C# leaves open in which order
    /// the parts of a partial class initialise theirs.
    /// </summary>
    static readonly Colour s_bone = Colour.Hex("#F6E2C0"), s_boneShade = Colour.Hex("#D9B088"), s_gold = Colour.Hex("#FFD257"), s_board = Colour.Hex("#C08A66"),
        s_boardDark = Colour.Hex("#8A5A50"), s_post = Colour.Hex("#6E3A48");

    // ---- on the hillside ----

    /// <summary>Sage near the track and cacti further up, so that the rider stands out.</summary>
    static void Grow(FacetMesh mesh, Vector3 foot, float width, float height, float turn)
    {
        // Up to and including a z of 20 there is only sage. Beyond that the hash of turn decides,
        // so a plant's turn settles its kind as well as its direction. Sage has no use for height.
        if (foot.Z > 20 && FacetMesh.Hash(turn, 3) > 0.45f) Saguaro(mesh, foot, 0.9f * width, 0.85f * height, turn);
        else Sage(mesh, foot, width, turn);
    }

    static void Sage(FacetMesh mesh, Vector3 foot, float size, float turn)
    {
        for (var i = 0; i < 5; i++)
        {
            // 1.26 is about a fifth of a full turn, so the five clumps close the ring, and turn
            // only rotates it.
            var (sin, cos) = MathF.SinCos(turn + i * 1.26f);
            mesh.Boulder(foot + size * new Vector3(0.7f * cos, 0.35f + 0.2f * FacetMesh.Hash(i, turn), 0.7f * sin), size * new Vector3(0.62f, 0.5f, 0.6f),
                Colour.Lerp(s_sage, s_straw, FacetMesh.Hash(turn, i)), i, 4, 6, 0.24f);
        }
    }

    static void Saguaro(FacetMesh mesh, Vector3 foot, float width, float height, float turn)
    {
        var top = foot + new Vector3(0, 4.6f * height, 0);
        // The trunk starts half a unit below the foot, so that no gap shows where the ground
        // slopes. The cap below has the radius of the trunk's upper end, 0.44, and so rounds it
        // off without a step.
        mesh.Limb(foot - new Vector3(0, 0.5f, 0), top, 0.5f * width, 0.44f * width, s_cactus, 7);
        mesh.Boulder(top, new(0.44f * width), s_cactus, 1, 4, 7, 0);
        for (var i = 0; i < 2; i++)
        {
            // Puts the two arms on opposite sides, for a turn of zero or more. A turn of 2.7 is
            // cut to 2, which gives -1 and then 1; a turn of 3.4 gives 1 and then -1.
            var side = (i + (int)turn) % 2 * 2 - 1;
            // The second arm starts higher but is shorter. At height 1 the tips are at 3.3 and
            // 3.8, both below the top at 4.6.
            Vector3 from = foot + new Vector3(0, (1.6f + 0.8f * i) * height, 0), elbow = from + new Vector3(side * 1.2f * width, 0.2f, 0),
                tip = elbow + new Vector3(0, (1.5f - 0.3f * i) * height, 0);
            mesh.Limb(from, elbow, 0.28f * width, 0.3f * width, s_cactusDark, 6);
            mesh.Limb(elbow, tip, 0.3f * width, 0.26f * width, s_cactus, 6);
            mesh.Boulder(tip, new(0.26f * width), s_cactus, 2, 4, 6, 0);
        }
        mesh.Boulder(top + new Vector3(0, 0.42f * width, -0.1f), new Vector3(0.26f, 0.2f, 0.26f) * width, s_flower, 3, 4, 6, 0);
    }

    [Asset(Scenery + "tuft")]
    static SceneObject Tuft() => Make.Template("tuft").Mesh(m =>
    {
        for (var i = 0; i < 7; i++)
        {
            // Seven steps of 0.9 make 6.3, just about a full turn, so the blades spread evenly.
            var (sin, cos) = MathF.SinCos(i * 0.9f);
            m.Limb(new(0.1f * cos, -0.1f, 0.1f * sin), new(0.55f * cos, 0.7f + 0.4f * FacetMesh.Hash(i, 2), 0.5f * sin), 0.07f, 0.01f, i % 2 == 0 ? s_straw
                : s_sage, 4);
        }
    }).Grows(0.7f, 1.4f);

    [Asset(Scenery + "bones")]
    static SceneObject Bones()
    {
        // The skull is on the parent and the ribs are on a child with LiesOnSlope, as the row of
        // ribs is long enough to show the slope and must follow it.
        var bones = Make.Template("bones").Mesh(m => DrawSkull(m, new(-0.4f, 0.5f, -0.2f), 0.8f));
        return bones.Child("ribs", Vector3.Zero, ribs => ribs.With<LiesOnSlope>().Mesh(m =>
        {
            for (var i = 0; i < 5; i++)
            {
                Vector3 foot = new(1.4f + i * 0.75f, -0.3f, 0.8f);
                m.Curve(foot, foot + new Vector3(-0.2f, 1.7f - 0.16f * i, 0.3f), foot + new Vector3(0, 2.2f - 0.2f * i, -0.9f),
                    foot + new Vector3(0.1f, 1.2f, -1.7f), 0.14f, 0.04f, i % 2 == 0 ? s_bone : s_boneShade, 6);
            }
        }));
    }

    [Asset(Scenery + "wheel")]
    static SceneObject Wheel() => Make.Template("wheel").Mesh(m =>
    {
        var hub = new Vector3(0, 1.3f, 0);
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            var (sinB, cosB) = MathF.SinCos((i + 1) * MathF.Tau / 12);
            Vector3 a = hub + 1.7f * new Vector3(cos, sin, 0.12f * cos), b = hub + 1.7f * new Vector3(cosB, sinB, 0.12f * cosB);
            m.Limb(a, b, 0.16f, 0.16f, s_boardDark, 5);
            // Every second joint of the rim gets a spoke, except joint 4, so five of six are left
            // and the wheel looks broken.
            if (i % 2 == 0 && i != 4) m.Limb(hub, a, 0.09f, 0.09f, s_board, 4);
        }
        m.Boulder(hub, new(0.3f, 0.3f, 0.4f), s_boardDark, 1, 4, 7, 0);
        // The rim reaches down to 1.3 - 1.7 = -0.4, and this mound hides where it enters the
        // ground.
        m.Boulder(new(0.4f, -0.1f, 0), new(2, 0.5f, 1), s_plain.Ground.Shade, 3, 4, 8, 0.1f);
    });

    [Asset(Scenery + "trough")]
    static SceneObject Trough() => Make.Template("trough").Mesh(m =>
    {
        m.Box(new(0, 0.7f, 0), new(5, 1.1f, 1.6f), s_board);
        // The trough is a solid box, not a hollow one, so the water has to rise above it to be
        // seen: its top is at 1.27, that of the wood at 1.25. The end boards reach 1.35 and still
        // frame it.
        m.Box(new(0, 1.2f, 0), new(4.6f, 0.14f, 1.2f), Colour.Hex("#6FA8B8"));
        foreach (var x in (ReadOnlySpan<float>)[-2.2f, 2.2f]) m.Box(new(x, 0.6f, 0), new(0.3f, 1.5f, 1.9f), s_boardDark);
        m.Limb(new(3.4f, -0.4f, 0.2f), new(3.4f, 3, 0.2f), 0.2f, 0.2f, s_boardDark, 6);
        m.Limb(new(3.4f, 2.7f, 0.2f), new(2.4f, 2.2f, 0.1f), 0.14f, 0.12f, s_boardDark, 6);
    });

    [Asset(Scenery + "store")]
    static SceneObject Store() => Front("store", 9, 6.4f, 2.6f, Colour.Hex("#B98A8E"), Colour.Hex("#6F9C98"));

    [Asset(Scenery + "bank")]
    static SceneObject Bank() => Front("bank", 7, 8.6f, 1.6f, Colour.Hex("#C99A72"), Colour.Hex("#B4604E"));

    [Asset(Scenery + "hotel")]
    static SceneObject Hotel() => Front("hotel", 11, 9.4f, 3, Colour.Hex("#9C8AA4"), Colour.Hex("#DCA85E"));

    /// <summary>A house front. The house behind it is never as high as the front pretends. Somebody has left the light on.</summary>
    static SceneObject Front(string name, float width, float height, float sign, Colour wall, Colour paint) => House(name, m =>
    {
        var shade = Colour.Lerp(wall, s_boardDark, 0.45f);

        // The floor is on posts, as the hillside falls away below it.
        m.Box(new(0, -0.2f, 2.4f), new(width + 1, 0.4f, 9), s_board);
        for (var i = 0; i < 4; i++)
            m.Limb(new((i - 1.5f) * width / 3.2f, -5.5f, -1.6f), new((i - 1.5f) * width / 3.2f, -0.3f, -1.6f), 0.2f, 0.2f, s_boardDark, 5);
        m.Limb(new(0.16f * width, -3.6f, -1.6f), new(0.46f * width, -0.5f, -1.6f), 0.13f, 0.13f, s_boardDark, 4);
        // The middle is at half of the box's own height, so it stands on the floor at 0 and ends
        // at 0.9 of the front: 5.76 behind the store's 6.4.
        m.Box(new(0, 0.45f * height, 4.4f), new(width - 0.8f, 0.9f * height, 5.4f), shade);
        // Four planks make up the width, the odd ones 0.3 higher. Their middle rises by half of
        // that, so all of them start at 0.
        for (var i = 0; i < 4; i++)
            m.Box(new((i - 1.5f) * width / 4, 0.5f * (height + i % 2 * 0.3f), 1.2f), new(width / 4, height + i % 2 * 0.3f, 0.4f), i % 2 == 0 ? wall
                : Colour.Lerp(wall, shade, 0.4f));
        m.Box(new(0, height - 0.1f * height, 0.9f), new(width * 0.8f, sign * 0.5f, 0.2f), paint, 0.015f);

        // The lettering is only hinted at.
        for (var i = 0; i < 5; i++)
            m.Box(new((i - 2) * 0.14f * width, 0.9f * height, 0.75f), new(0.07f * width, sign * 0.26f * (0.7f + 0.3f * FacetMesh.Hash(i, width)), 0.1f),
                s_boardDark, 0.015f);
        // Reaches from 0.1 to 0.5 above height, and so covers the tops of the taller planks, which
        // are at 0.3.
        m.Box(new(0, height + 0.3f, 1.1f), new(width + 0.6f, 0.4f, 0.9f), paint);

        // The porch, one post of which has given up.
        m.Box(new(0, 3.5f, -0.6f), new(width + 0.4f, 0.26f, 3.4f), s_bands[3], 0.02f);
        foreach (var side in (ReadOnlySpan<float>)[-1, -0.3f, 0.35f])
            m.Limb(new(side * width / 2, 0, -2), new(side * width / 2, 3.5f, -2), 0.14f, 0.14f, s_boardDark, 5);
        m.Limb(new(0.44f * width, 0, -2), new(0.5f * width, 3.4f, -2), 0.14f, 0.14f, s_boardDark, 5);
        m.Box(new(0, 1.3f, 0.9f), new(1.5f, 2.6f, 0.2f), s_boardDark);
        for (var x = -1; x <= 1; x += 2) m.Box(new(x * 0.3f * width, 1.6f, 0.9f), new(1.3f, 1.4f, 0.2f), x < 0 ? s_lamp : s_bands[4]);
        // Only the bank and the hotel are high enough for an upper row. Its windows reach from
        // 4.65 to 6.15, and the store's sign already starts at about 5.1, so there they would run
        // into it.
        if (height > 8)
            foreach (var x in (ReadOnlySpan<float>)[-0.3f, 0, 0.3f]) m.Box(new(x * width, 5.4f, 0.9f), new(1.1f, 1.5f, 0.2f), x > 0 ? s_lamp : s_bands[4]);
    });

    [Asset(Scenery + "chapel")]
    static SceneObject Chapel() => House("chapel", m =>
    {
        Colour wall = Colour.Hex("#D8B8A4"), shade = Colour.Hex("#A88490"), roof = Colour.Hex("#8A5A62");
        for (var i = 0; i < 3; i++) m.Limb(new((i - 1) * 3, -5.5f, -0.6f), new((i - 1) * 3, 0, -0.6f), 0.2f, 0.2f, s_boardDark, 5);
        m.Prism([new(-3.6f, 0), new(-3.6f, 5), new(0, 8.4f), new(3.6f, 5), new(3.6f, 0)], 7, wall, 3.4f);
        // Each half of the roof is a slab that starts at the ridge. The walls' peak at 8.4 lies
        // inside its thickness, 8.2 to 8.9, so no gap opens. It is also deeper than the walls, 7.8
        // against 7, and so juts out.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Prism([new(0, 8.9f), new(0, 8.2f), new(side * 4.2f, 4.3f), new(side * 4.2f, 5)], 7.8f, roof, 3.4f);
        m.Box(new(0, 9, 1.4f), new(2.6f, 3.6f, 2.6f), wall);
        m.Box(new(0, 9.2f, 0), new(1.3f, 1.8f, 0.2f), s_boardDark);
        m.Boulder(new(0, 9.1f, -0.2f), new(0.45f, 0.55f, 0.3f), s_gold, 1, 5, 7, 0);
        // With four sides the cone is a pyramid, and the eighth of a turn brings its edges in line
        // with the square tower. It starts at 10.8, exactly where the tower ends: 9 + 3.6 / 2.
        m.Cone(new(0, 10.8f, 1.4f), 2.2f, 4.6f, roof, 4, MathF.PI / 4);
        m.Box(new(0, 1.6f, -0.2f), new(1.7f, 3.2f, 0.2f), s_boardDark);
        m.Box(new(0, 5.4f, -0.2f), new(1.1f, 1.1f, 0.2f), s_lamp, MathF.PI / 4);
        foreach (var side in (ReadOnlySpan<float>)[-2.3f, 2.3f]) m.Box(new(side, 2.6f, -0.2f), new(0.8f, 1.9f, 0.2f), side < 0 ? s_lamp : shade);
    });

    /// <summary>Scales a house up: it is drawn for people of our size, and the riders here are larger.</summary>
    static SceneObject House(string name, Action<FacetMesh> draw)
    {
        var house = Make.Template(name);
        // The scale is on a child, so the template returned keeps its own scale. The store, drawn
        // 9 wide and 6.4 high, comes out 12.6 wide and about 9 high.
        house.Node("house", Vector3.Zero).Mesh(draw).LocalScale = new(1.4f);
        return house;
    }

    // ---- in the way ----

    [Asset(Scenery + "boulder")]
    static SceneObject Boulder() => CourseProps.Rock("boulder", 1, 1.05f, m =>
    {
        m.Boulder(new(0, 0.6f, 0), new(1.7f, 1.35f, 1.3f), s_bands[1], 3, 5, 7, 0.2f);
        m.Boulder(new(0.8f, 0.2f, -0.5f), new(0.9f, 0.75f, 0.7f), s_bands[3], 5, 4, 6, 0.2f);
        m.Boulder(new(-0.1f, 1.4f, 0), new(1.2f, 0.5f, 1), s_bands[0], 9, 4, 7, 0.16f);
    });

    /// <summary>An old sign that nobody can read any more.</summary>
    [Asset(Scenery + "sign")]
    static SceneObject Sign() => CourseProps.Rock("sign", 0.8f, 1.2f, m =>
    {
        foreach (var x in (ReadOnlySpan<float>)[-0.9f, 0.9f]) m.Limb(new(x, -0.5f, 0), new(x, 2.2f, 0), 0.16f, 0.13f, s_boardDark, 6);
        m.Box(new(0, 1.75f, -0.18f), new(2.9f, 0.9f, 0.16f), s_board, 0.06f);
        m.Box(new(0.1f, 0.85f, -0.18f), new(2.6f, 0.6f, 0.16f), s_board, -0.08f);
        // The strokes share the upper board's tilt of 0.06 and so run along it. Their front is at
        // -0.31, ahead of the board's at -0.26; at the same depth they would not show.
        foreach (var x in (ReadOnlySpan<float>)[-0.8f, -0.2f, 0.5f]) m.Box(new(x, 1.76f, -0.28f), new(0.4f, 0.18f, 0.06f), s_boardDark, 0.06f);
    });

    /// <summary>
    /// Hazard, hurdle and template all use Kinds.Fence, which the goals for fences in Mission ask
    /// for too. The shape is set back by the same unit of y that CarriedOff is given, so the
    /// heights below still count from the ground.
    /// </summary>
    [Asset(Scenery + Kinds.Fence)]
    static SceneObject Corral() => Make.Template(Kinds.Fence, Layers.Hazard)
        .With<Hazard_Rect>(hazard => (hazard.category, hazard.width, hazard.height, hazard.hitEffect) =
            (Kinds.Fence, 4.4f, 3.6f, AssetStore.Load<SceneObject>("Effects/splinters")))
        .AddHurdle(Kinds.Fence, 3)
        .CarriedOff("Effects/splinters", Vector3.UnitY, body => body.Node("shape", -Vector3.UnitY).Mesh(m =>
        {
            foreach (var (x, height) in (ReadOnlySpan<(float, float)>)[(-2, 2.7f), (0.1f, 2.4f), (2.1f, 2.8f)])
            {
                m.Limb(new(x, -1.2f, 0), new(x + 0.1f, height, 0), 0.28f, 0.24f, s_post, 6);
                m.Boulder(new(x + 0.1f, height, 0), new(0.36f, 0.3f, 0.36f), s_bone, 1, 4, 7, 0);
            }

            // The boards are darker than the harmless pickets behind the track, and the top one is pale.
            foreach (var (y, lean) in (ReadOnlySpan<(float, float)>)[(0.7f, 0.03f), (1.5f, -0.05f), (2.2f, 0.02f)])
                m.Box(new(0, y, -0.26f), new(5.2f, 0.4f, 0.16f), y > 2 ? s_bone : s_post, lean);
        }));

    // ---- to slide on ----

    /// <summary>A telegraph wire, for anyone who jumps high enough to ride on it.</summary>
    [Asset(Scenery + "telegraph")]
    static SceneObject Telegraph()
    {
        // The wire has this height at x 0, 18 and 36, where the poles stand, and their nodes use
        // it too. Moving a pole means moving its point in the line as well.
        const float top = 4.2f;
        var telegraph = Rails.New("telegraph", "telegraph", "Effects/splinters",
            [(0, top), (4, 3.7f), (9, 3.4f), (14, 3.6f), (18, top), (22, 3.7f), (27, 3.4f), (32, 3.6f), (36, top)], Make.Lit, (m, line) =>
        {
            for (var i = 0; i + 1 < line.Length; i++)
            {
                m.Limb(line[i], line[i + 1], 0.13f, 0.13f, Dark, 5);
                for (var k = 0; k < 2; k++)
                {
                    // Two pennants hang from each piece of wire, from 0.06 to 0.42 and from 0.56
                    // to 0.92 of its length. The gap is 0.14 both between them and on to the next
                    // piece, so the row looks even.
                    Vector3 from = Vector3.Lerp(line[i], line[i + 1], 0.5f * k + 0.06f), to = Vector3.Lerp(line[i], line[i + 1], 0.5f * k + 0.42f),
                        tip = (from + to) / 2 - new Vector3(0, 1.3f, 0);
                    // i * 2 + k numbers the pennants along the whole wire, so the three colours
                    // keep taking turns from one piece to the next.
                    m.Triangle(from, to, tip, (i * 2 + k) % 3 == 0 ? s_gold : (i * 2 + k) % 3 == 1 ? s_flower : Cream, -Vector3.UnitZ);
                }
            }
        });

        // Each pole turns about its top, where the wire is.
        foreach (var x in (ReadOnlySpan<float>)[0, 18, 36]) telegraph.Find("figure")!.Node("pole", new(x, top, 0)).With<Upright>().Mesh(DrawPole);
        return telegraph;
    }

    /// <summary>
    /// The origin is at the wire, not at the ground, so that the pole can turn there. With the wire
    /// at 4.2, the foot at -7.2 ends 3 below the ground line, which leaves some to spare on a
    /// slope. The pole is set behind the wire by a z of 0.5.
    /// </summary>
    static void DrawPole(FacetMesh m)
    {
        m.Limb(new(0, -7.2f, 0.5f), new(0, 0.5f, 0.5f), 0.26f, 0.2f, s_boardDark, 6);
        m.Box(new(0, 0.1f, 0.3f), new(1.6f, 0.22f, 0.24f), s_board);
        foreach (var side in (ReadOnlySpan<float>)[-0.6f, 0.6f]) m.Boulder(new(side, 0.38f, 0.2f), new(0.17f, 0.26f, 0.17f), Token, 1, 4, 6, 0);
    }

    /// <summary>
    /// The first argument is the name that Telegraph gives to Rails.New, and the second is the key
    /// of the row in Words.
    /// </summary>
    [Asset("Stunts/telegraph")]
    static Stunt_RailSlide.LineDescriptor Ridden() => StuntTemplates.Grind("telegraph", "STUNT_GRIND_TELEGRAPH");

    // ---- what riders pass ----

    /// <summary>A water tower on long legs: whoever rides between them has made it to the next well.</summary>
    [Asset(Scenery + "gate")]
    static SceneObject Tower() => Gate.New("gate", m =>
    {
        m.Limb(new(0, -1.5f, 0), new(-0.4f, 9.6f, 0.8f), 0.26f, 0.2f, s_board, 6);
        m.Boulder(new(0, 0, 0), new(0.7f, 0.4f, 0.7f), s_plain.Ground.Shade, 2, 4, 7, 0.1f);
    }, m =>
    {
        // Half of Gate.Across puts the tank over the middle between the two legs, whatever
        // distance Gate sets.
        Vector3 head = Gate.Across / 2 + new Vector3(0, 10.4f, 0.6f);
        m.Limb(new(0, -1.5f, 0), new(1.2f, 10, 0), 0.34f, 0.26f, s_board, 6);
        m.Limb(new(0.5f, 4, 0), Gate.Across + new Vector3(-0.4f, 8, 0.6f), 0.13f, 0.13f, s_boardDark, 5);
        m.Limb(head, head + new Vector3(0, 4.4f, 0), 3.3f, 3, s_board, 12);
        // The hoops shrink by 0.1 a step because the tank narrows upwards from 3.3 to 3. Each
        // stays about 0.07 outside the wood, so none sinks into it.
        for (var i = 0; i < 3; i++) m.Ring(head + new Vector3(0, 0.5f + 1.5f * i, 0), 3.34f - 0.1f * i, 3.3f - 0.1f * i, 0.34f, s_boardDark, 12);
        m.Cone(head + new Vector3(0, 4.4f, 0), 3.6f, 2.2f, s_bands[1], 12);
        m.Limb(head + new Vector3(0, 0.2f, 0), head + new Vector3(0.6f, -2.4f, 0), 0.2f, 0.16f, s_boardDark, 6);
    });

    /// <summary>A rock arch. Wind and sand have worked on it since before there was anybody to look through.</summary>
    [Asset(Scenery + "arch")]
    static SceneObject Arch() => Passing.New("arch", BackgroundLayer.Far, 60, 74, new(420, 1100), arch => arch.Mesh(m =>
    {
        // The haze is stronger here than on the wind pump, 0.4 against 0.22, as this stands in the
        // far layer and the pump in the near one.
        m.Haze = (s_plain.Air, 0.4f);
        const int parts = 9;
        for (var i = 0; i < parts; i++)
        {
            Vector3 a = On(i), b = On(i + 1);
            // Each block runs 8 % past both of its ends, which Vector3.Lerp allows as it does not
            // clamp, so the blocks overlap at the bends. They also get thinner from left to right,
            // from 3.4 down to about 2.
            m.Limb(Vector3.Lerp(a, b, -0.08f), Vector3.Lerp(a, b, 1.08f), 3.4f - 0.16f * i, 3.2f - 0.16f * i, s_bands[i % 3], 7);
        }

        // The legs reach far down, as the slope falls away below the arch.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            for (var i = 0; i < 8; i++)
                m.Limb(new(side * (15 + 0.3f * i), -7 - 7 * i, 0), new(side * 15, 1 - 7 * i, 0), 6.6f + 0.7f * i + i % 2, 5.2f + 0.7f * i,
                    s_bands[(i + (side > 0 ? 2 : 0)) % 4], 8);

        // Half an ellipse from (-15, -3) to (15, -3). The legs stand at the same x and reach up to
        // 1, so they overlap its ends.
        static Vector3 On(int i)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / parts);
            return new Vector3(-15 * cos, 22 * sin - 3, 0);
        }
    }));

    /// <summary>A wind pump that still turns, though it has nothing left to pump.</summary>
    [Asset(Scenery + "wind_pump")]
    static SceneObject WindPump() => Passing.New("wind_pump", BackgroundLayer.Near, 24, 52, new(500, 1200), pump =>
    {
        pump.Mesh(m =>
        {
            m.Haze = (s_plain.Air, 0.22f);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Limb(new(side * 2.6f, -6, 0), new(side * 0.5f, 15, 0), 0.26f, 0.16f, s_boardDark, 5);
            // The rungs get shorter as the legs close in: 4.3 at the bottom, 1.6 at the top.
            for (var i = 0; i < 4; i++) m.Box(new(0, 1 + i * 3.6f, 0), new(4.3f - 0.9f * i, 0.24f, 0.2f), s_board);
            m.Prism([new(0.4f, 15.3f), new(4, 16.6f), new(4, 14.2f)], 0.2f, s_bands[1]);
            m.Box(new(-4, -0.1f, 2), new(6, 10, 5), s_board);
            m.Prism([new(-8, 4.9f), new(-4, 7.9f), new(0, 4.9f)], 6, s_bands[3], 2);
        });
        // The sails are a node of their own, drawn around its origin, so that turning it spins
        // them about the hub. As a separate mesh they need the haze set again.
        var sails = pump.Node("sails", new(-0.3f, 15.3f, -0.7f)).Mesh(m =>
        {
            m.Haze = (s_plain.Air, 0.22f);
            for (var i = 0; i < 10; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 10);
                Vector3 way = new(cos, sin, 0), side = new(-sin, cos, 0);
                m.Quad(way * 1.1f - side * 0.2f, way * 1.1f + side * 0.2f, way * 4 + side * 0.75f, way * 4 - side * 0.75f, i % 2 == 0 ? Cream : s_straw,
                    -Vector3.UnitZ);
            }
            m.Boulder(Vector3.Zero, new(0.6f), s_boardDark, 1, 4, 7, 0);
        });
        // A full turn ends in the pose it began with, so the loop has no jump, and linear easing
        // keeps the speed the same across the seam.
        sails.Plays(new Clip("turn", 6, loops: true).Ease(EaseKind.Linear).Turn("", (0, 0), (6, -360)));
    }).NotOver("first mesa", "mesa", "double kicker");

    // ---- in the cut face ----

    static void DrawSkull(FacetMesh m, Vector3 at, float size)
    {
        // P moves and scales the flat outline, while the depth and at.Z are passed separately. For
        // Bones, at (-0.4, 0.5) and size 0.8, the corner (1.1, 1.3) lands at (0.48, 1.54).
        m.Prism([P(-1.1f, 1.3f), P(1.1f, 1.3f), P(0.9f, 0.1f), P(0.55f, -1.7f), P(-0.55f, -1.7f), P(-0.9f, 0.1f)], 0.8f * size, s_bone, at.Z);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            Vector3 root = at + size * new Vector3(side, 1.2f, 0);
            m.Curve(root, root + size * new Vector3(side * 1.3f, 0, 0), root + size * new Vector3(side * 1.9f, 0.6f, 0),
                root + size * new Vector3(side * 1.7f, 1.9f, 0), 0.28f * size, 0.05f * size, s_boneShade, 6);
            m.Boulder(at + size * new Vector3(side * 0.5f, 0.45f, -0.5f), size * new Vector3(0.27f, 0.36f, 0.2f), s_bands[4], 1, 5, 7, 0);
            m.Boulder(at + size * new Vector3(side * 0.2f, -1.2f, -0.5f), size * new Vector3(0.1f, 0.2f, 0.2f), s_bands[4], 1, 4, 6, 0);
        }

        Vector2 P(float x, float y) => new(at.X + x * size, at.Y + y * size);
    }

    [Asset(Scenery + "skull")]
    static SceneObject Skull() => Relief.New("skull", 1.7f, 8, m => DrawSkull(m, Vector3.Zero, 1));

    [Asset(Scenery + "gold")]
    static SceneObject Vein() => Relief.New("gold", 1.2f, -18, m =>
    {
        for (var i = 0; i < 17; i++)
        {
            var size = 0.28f + 0.5f * FacetMesh.Hash(i, 4);
            // Stones 1, 5, 9 and 13 are pale, so that the gold is broken up; the rest vary between
            // two shades of it.
            m.Boulder(new(-7 + i * 0.85f, 1.1f * MathF.Sin(i * 0.7f) + 0.5f * FacetMesh.Hash(i, 2), 0), new(size * 1.3f, size, 1), i % 4 == 1 ? s_bone
                : Colour.Lerp(s_gold, Colour.Hex("#E89A3A"), FacetMesh.Hash(i, 7)), i, 4, 6, 0.2f);
        }
    });

    [Asset(Scenery + "boot")]
    static SceneObject Boot() => Relief.New("boot", 1.4f, 24, m =>
    {
        Colour leather = Colour.Hex("#D98A58"), sole = Colour.Hex("#8A4A48");
        m.Prism([new(-1, -0.6f), new(0.4f, -0.6f), new(0.5f, 3.2f), new(-1.1f, 3.4f)], 1, leather);
        m.Prism([new(-1, -1.3f), new(2.4f, -1.3f), new(2.3f, -0.5f), new(0.4f, 0.1f), new(-1, 0.1f)], 1, leather);
        m.Box(new(0.7f, -1.5f, 0), new(3.5f, 0.4f, 1.1f), sole);
        m.Box(new(-0.8f, -1.9f, 0), new(0.7f, 0.5f, 1.1f), sole);
        m.Boulder(new(-1.5f, -0.9f, -0.2f), new(0.45f, 0.45f, 0.3f), s_gold, 1, 4, 6, 0.3f);
    });

    [Asset(Scenery + "snake")]
    static SceneObject Snake() => Relief.New("snake", 1.3f, -6, m =>
    {
        Colour skin = Colour.Hex("#E8B46A"), dark = Colour.Hex("#9A5A4C");
        for (var i = 0; i < 16; i++)
        {
            // The end of each piece is the start of the next: -4.38 is -5 + 0.62, and the sine
            // moves on by the same 0.8. Change step and offset together, or the snake falls into
            // pieces. The radii grow to match, from tail to head.
            Vector3 a = new(-5 + i * 0.62f, 0.9f * MathF.Sin(i * 0.8f), 0), b = new(-4.38f + i * 0.62f, 0.9f * MathF.Sin(i * 0.8f + 0.8f), 0);
            m.Limb(a, b, 0.16f + 0.022f * i, 0.18f + 0.022f * i, i % 3 == 0 ? dark : skin, 6);
        }
        m.Boulder(new(5.4f, 0.3f, -0.2f), new(0.85f, 0.55f, 0.5f), skin, 2, 5, 8, 0.04f);
        m.Boulder(new(5.6f, 0.5f, -0.7f), new(0.12f, 0.16f, 0.1f), Dark, 1, 4, 5, 0);
        for (var i = 0; i < 3; i++) m.Boulder(new(-5.4f - 0.4f * i, 0, 0), new(0.24f, 0.2f, 0.2f), s_bone, i, 4, 6, 0);
    });

    [Asset(Scenery + "horseshoe")]
    static SceneObject Horseshoe() => Relief.New("horseshoe", 1.5f, 160, m =>
    {
        Colour iron = Colour.Hex("#A8707A"), nail = Colour.Hex("#6E344A");
        for (var i = 0; i < 10; i++)
        {
            m.Limb(On(i), On(i + 1), 0.5f, 0.5f, iron, 6);
            // The nails sit halfway along their pieces, at 1.5, 3.5, 6.5 and 8.5, which mirror
            // each other about the top at 5. This is why On takes a float.
            if (i is 1 or 3 or 6 or 8) m.Boulder(On(i + 0.5f) - new Vector3(0, 0, 0.5f), new(0.17f), nail, i, 4, 6, 0);
        }

        static Vector3 On(float i)
        {
            // The angle runs from 0.62 below the right side over the top to 0.62 below the left,
            // which leaves the gap at the bottom.
            var (sin, cos) = MathF.SinCos(-0.62f + i / 10 * (MathF.PI + 1.24f));
            return new(2 * cos, 2.3f * sin, 0);
        }
    });

    [Asset(Scenery + "pick")]
    static SceneObject Pick() => Relief.New("pick", 1.5f, 35, m =>
    {
        m.Limb(new(0, -3.6f, 0), new(0, 2.6f, 0), 0.34f, 0.26f, s_board, 6);
        m.Curve(new(-3, 1.2f, 0), new(-1.6f, 2.4f, 0), new(1.6f, 2.4f, 0), new(3, 1.2f, 0), 0.12f, 0.12f, Colour.Hex("#B8A0B4"), 6);
        m.Prism([new(-1.8f, 2.3f), new(0, 2.9f), new(1.8f, 2.3f), new(1.8f, 1.7f), new(0, 2), new(-1.8f, 1.7f)], 0.9f, Colour.Hex("#B8A0B4"));
        m.Boulder(new(3.6f, 0.6f, 0), new(0.6f, 0.5f, 0.5f), s_gold, 2, 4, 6, 0.2f);
    });

    [Asset(Scenery + "bottle")]
    static SceneObject Bottle() => Relief.New("bottle", 1.5f, 62, m =>
    {
        Colour glass = Colour.Hex("#7FA096"), light = Colour.Hex("#A8C4B4");
        m.Prism([new(-1, -2.6f), new(-1, 0.8f), new(-0.4f, 1.7f), new(-0.4f, 3), new(0.4f, 3), new(0.4f, 1.7f), new(1, 0.8f), new(1, -2.6f)], 0.8f, glass);
        m.Box(new(0, 3.2f, 0), new(0.7f, 0.6f, 0.8f), s_board);
        m.Box(new(0.1f, -0.9f, -0.5f), new(1.1f, 1.9f, 0.2f), s_bone, 0.1f);
        // The streak lies to the left of the label, which starts at -0.45, so the two do not
        // overlap.
        m.Box(new(-0.7f, -0.6f, -0.5f), new(0.16f, 2.4f, 0.2f), light);
    });

    // ---- close to the viewer, in front of the course ----

    static readonly Colour s_shade = Colour.Hex("#40204A");

    /// <summary>An agave: a fan of pointed leaves.</summary>
    [Asset(Scenery + "near_agave")]
    static SceneObject NearAgave() => Silhouette.New("near_agave", s_shade, 0.78f, m =>
    {
        const int leaves = 15;
        var root = new Vector3(0, -17, 0);
        m.Boulder(root - new Vector3(0, 14, 0), new(17, 14, 4), s_bands[2], 3, 6, 9, 0.08f);
        for (var i = 0; i < leaves; i++)
        {
            // Every other leaf is in front of its neighbours, and shorter.
            var (sin, cos) = MathF.SinCos(MathUtils.Lerp(-0.3f, MathF.PI + 0.3f, (i + 0.5f) / leaves));
            float length = (i % 2 == 0 ? 13 : 10) * (0.9f + 0.2f * FacetMesh.Hash(i, 3)), z = i % 2 == 0 ? 0 : -1;
            // The rib lies 0.8 nearer to the viewer than the rest of the leaf, which gives it a
            // ridge. The droop grows with the square of the cosine: none for the upright leaf in
            // the middle, almost 1.6 for those near the horizontal.
            Vector3 way = new(-cos, sin, 0), wide = new Vector3(sin, cos, 0) * 1.2f, rib = root + way * length * 0.45f + new Vector3(0, 0, z - 0.8f),
                from = root with { Z = z }, tip = root + way * length + new Vector3(0, -1.6f * cos * cos, z);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                // The edge goes back to the leaf's own depth, so each half slopes away from the
                // rib, and the two greens tell the halves apart.
                var edge = (rib + wide * side) with { Z = z };
                m.Triangle(from, edge, rib, side < 0 ? s_cactus : s_cactusDark, new(0, side, -2));
                m.Triangle(rib, edge, tip, side < 0 ? s_cactus : s_cactusDark, new(0, side, -2));
            }
        }
    });

    [Asset(Scenery + "near_post")]
    static SceneObject NearPost() => Silhouette.New("near_post", s_shade, 0.8f, m =>
    {
        foreach (var x in (ReadOnlySpan<float>)[-14, 0, 14])
            m.Limb(new(x, Silhouette.Foot - 0.4f * x, 0), new(x + 0.6f, -3 - 0.42f * x, 0), 1.2f, 1, s_board, 6);
        // The wires fall by 11.8 over 28, about 0.42 for each unit, as the tops of the posts do,
        // so they stay some 1.5 and 5.5 below them all the way.
        for (var i = 0; i < 2; i++) m.Limb(new(-14, 1.4f - 4 * i, 0), new(14, -10.4f - 4 * i, 0), 0.18f, 0.18f, s_boardDark, 4);
    });

    [Asset(Scenery + "near_rock")]
    static SceneObject NearRock() => Silhouette.New("near_rock", s_shade, 0.78f, m =>
    {
        // Two buttes with flat tops, like those on the hill.
        foreach (var (x, top, radius) in (ReadOnlySpan<(float, float, float)>)[(0, -4.5f, 6.5f), (13, -11, 5)])
            for (var i = 0; i < 5; i++)
            {
                var middle = new Vector3(x + 0.5f * MathF.Sin(2.1f * i), top - 5.4f * i, 0);
                // Each layer is 1.2 wider at its foot than at its top, and the next starts another
                // 0.3 wider, which makes a small ledge. The layers use bands 0 to 4, so s_bands
                // needs at least five entries.
                m.Limb(middle - new Vector3(0, 5.4f, 0), middle, radius + 1.5f * i + 1.2f, radius + 1.5f * i, s_bands[i % 5], 9, depth: 0.6f);
            }
    });

    /// <summary>
    /// The suffix keeps this table's path apart from that of Texts, which uses the same Id. The
    /// columns are in the same order as there.
    /// </summary>
    [Asset("Texts/" + Id + "_scenery")]
    static TextTable Words() => new("""
        STUNT_GRIND_TELEGRAPH | Express message! | Eilmeldung! | Dépêche urgente ! | Telegramma urgente! | ¡Telegrama urgente! | 加急电报！
        """);
}
