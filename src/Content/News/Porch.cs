/*
 * Builds the night scene behind the page out of coloured meshes, drawn by a camera of its own.
 * Backdrop makes the curtain with its ground and transition, and AddStage sets up the eye and
 * three groups, lamp side, yard and roof, which it hands to PorchView together with the visitors.
 * The lamplight on the boards is worked out once, corner by corner in Lit, and stored as colours.
 * Only MothFlight moves things here: it swings the lamp and leads the moth and its shadow by the
 * clock. Lit, AddLamp and MothFlight share s_lamp, so they agree on where the light is.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>
/// The porch of the cabin at night, behind the paper and the letters: larch boards, a lamp in the wind, and somebody beyond the rail who would like to read
/// along. One unit is a hundred canvas units; the origin is the middle of the window.
/// </summary>
static class Porch
{
    const string Name = "news";

    /// <summary>A quarter of the light is left this far from the lamp.</summary>
    const float Reach = 7.2f;

    /// <summary>
    /// The boards are lit from X and Y alone; Z only places the lamp in front of them. The two
    /// lights are factors for red, green and blue and may exceed 1, as Lit tones the result down.
    /// </summary>
    static readonly Vector3 s_lamp = new(-8.6f, 4.2f, 5), s_lampLight = new(2.9f, 1.8f, 0.95f), s_night = new(0.5f, 0.4f, 0.56f);
    static readonly Colour s_board = Colour.Hex("#B4A6A0"), s_boardDark = Colour.Hex("#988A8C"), s_seam = Colour.Hex("#4E3C4A"), s_snow = Colour.Hex("#D6DAF0");

    public static GUIPiece_HubScreenBackground.Background Backdrop(SceneObject piece)
    {
        var curtain = piece.AddGroup(Name).Object;
        curtain.Add<Panel>().depth = -500;
        var ground = Ground(curtain, 1);
        ground.colour = Colour.Hex("#2A2050");
        // The same transition goes to the background and to PorchView, so it has to exist before
        // the stage is built.
        var shown = Hidden(Fade(curtain, 0.3f));
        AddStage(curtain, shown);
        return new() { name = Name, transition = shown, screenOverlay = ground };
    }

    static void AddStage(SceneObject curtain, GUITransition shown)
    {
        // Set far below the curtain, away from the page itself. The eye draws this one layer only,
        // so a part on another layer would not be seen.
        var stage = curtain.Node("Stage", new Vector3(0, -8000, 0));
        stage.Layer = Layers.GUI_Scene;
        // The eye looks towards larger z without perspective, so z decides what covers what but
        // not how large it looks: the lamp is at 5, the rail about 10, the sky 39, the boards 40.
        var eye = stage.Node("eye", new(0, 0, -10)).Add<Camera>();
        (eye.order, eye.mask, eye.near, eye.far, eye.orthographic, eye.clearColour) = (50, LayerMask.Of(Layers.GUI_Scene), 1, 100, true, Colour.Hex("#2A2050"));
        var (lampSide, yard, roof) = (stage.Node("lamp side", Vector3.Zero), stage.Node("yard", Vector3.Zero), stage.Node("roof", Vector3.Zero));
        lampSide.Node("boards", Vector3.Zero).Mesh(Boards(), new Material("boards", Shading.Plain));
        AddLamp(lampSide);
        AddNight(yard);
        AddRail(yard);
        AddRoof(roof);
        // At 18 the visitors stand behind the rail and in front of the spruces at 30.
        var visitors = yard.Node("visitors", new(12.6f, -5.6f, 18));
        curtain.With<PorchView>(view =>
        {
            (view.shown, view.eye, view.lampSide, view.yard, view.roof) = (shown, eye, lampSide, yard, roof);
            (view.snowman, view.goat, view.pigeon) = (PorchVisitors.Snowman(visitors), PorchVisitors.Goat(visitors), PorchVisitors.Pigeon(yard));
        });
    }

    /// <summary>Returns the colour of a paint at this place on the wall, in the light of the lamp.</summary>
    static uint Lit(Colour paint, float x, float y)
    {
        var away = new Vector2(x - s_lamp.X, y - s_lamp.Y).Length() / Reach;
        // The lamp gives 0.62 of its light at its own place, a quarter of that at Reach, where 1 +
        // 3 * 1 = 4, and a thirteenth at twice Reach. The night is added everywhere, so no board
        // turns black.
        var light = s_night + s_lampLight * (0.62f / (1 + 3 * away * away));
        var colour = new Vector3(paint.R, paint.G, paint.B) * light;

        // Tones down very bright colours, so that they do not turn white.
        colour /= 1 + 0.75f * Math.Max(0, colour.X - 0.8f);
        // Right at the lamp, the red of s_board comes to about 1.62 and is toned down to just over
        // 1, so the limit is still needed. Dividing all three parts by the same number keeps the
        // board orange, at about 1, 0.61 and 0.45.
        return new Colour(Math.Min(1, colour.X), Math.Min(1, colour.Y), Math.Min(1, colour.Z)).ToRgba32();
    }

    static Mesh Boards()
    {
        const float High = 1.62f, Step = 0.9f;
        var (positions, colours) = (new List<Vector3>(), new List<uint>());
        // 24 rows reach from -25.92 up to 12.96. Each is 1.62 high: 1.53 of board and 0.09 of
        // seam.
        for (var row = -16; row <= 7; row++)
        {
            var y = row * High;
            Strip(-27, 13, y, y + High - 0.09f, Colour.Lerp(s_board, s_boardDark, FacetMesh.Hash(row, 1)), 40);
            Strip(-27, 13, y + High - 0.09f, y + High, s_seam, 40);

            // The joints between boards, and the scratches that the plane left.
            for (var i = 0; i < 4; i++)
            {
                // Each joint keeps to its own stretch of ten: with a hash from 0 to 1, the first
                // falls between -26 and -18 and the second between -16 and -8, so two never meet.
                // It lies at 39.9, just in front of the board.
                var joint = -26 + i * 10 + 8 * FacetMesh.Hash(row, i + 2);
                Strip(joint, joint + 0.09f, y, y + High, s_seam, 39.9f);
            }
            // The second number of each hash sets a series apart from the others. With more than
            // 20 scratches, these series would run into each other and repeat values.
            for (var i = 0; i < 12; i++)
                Scratch(-26 + 38 * FacetMesh.Hash(row, i + 20), 0.8f + 1.4f * FacetMesh.Hash(row, i + 40), y + 0.3f + FacetMesh.Hash(row, i + 60));
        }
        var mesh = new Mesh("boards") { positions = [.. positions], colours = [.. colours], normals = new Vector3[positions.Count], isFinished = true };
        Array.Fill(mesh.normals, -Vector3.UnitZ);
        mesh.RecalculateBounds();
        return mesh;

        void Scratch(float x, float length, float y) => Strip(x, x + length, y, y + 0.035f, Colour.Lerp(s_seam, s_boardDark, 0.45f), 39.9f);

        // Made of short pieces, as the light is only worked out at their corners.
        void Strip(float x, float end, float low, float high, Colour paint, float z)
        {
            for (; x < end; x += Step)
            {
                // The last piece is cut off at the end: 40 units make 44 pieces of 0.9 and one of
                // 0.4.
                var right = Math.Min(end, x + Step);
                // Corners are not shared: each three in a row are one triangle. Both triangles run
                // clockwise as the eye sees them, and a new one has to do the same to face it.
                foreach (var (cornerX, cornerY) in (ReadOnlySpan<(float, float)>)[(x, low), (x, high), (right, high), (x, low), (right, high), (right, low)])
                {
                    positions.Add(new(cornerX, cornerY, z));
                    colours.Add(Lit(paint, cornerX, cornerY));
                }
            }
        }
    }

    // ---- the lamp, and the moth that loves it ----

    static void AddLamp(SceneObject side)
    {
        // The hook turns about a point at 16, with the lamp 11.8 below it. The lamp hangs 1.5 to
        // the right, which takes back the 1.5 subtracted here and puts it at s_lamp.
        var hook = side.Node("hook", new(s_lamp.X - 1.5f, 16, s_lamp.Z));
        // The depths add up to 5 + 30 = 35, so the glow lies behind the lamp but in front of the
        // boards and the moth's shadow at 36. As a child of the hook, it swings along.
        hook.Node("glow", new(1.5f, s_lamp.Y - 16, 30))
            .Child("light", Vector3.Zero, o => SoftLight.AddHalo(o, "halo", Vector3.Zero, new(6.4f, 5.6f), Colour.Hex("#FF9A4A"), 0.5f, 2450, Shading.Plain));
        Colour iron = Colour.Hex("#55546E"), dark = Colour.Hex("#3A3850");
        hook.Mesh(m => m.Limb(Vector3.Zero, new(1.5f, s_lamp.Y - 14.9f, 0), 0.035f, 0.035f, dark, 4), new Material("iron", Shading.Plain));
        var lamp = hook.Node("lamp", new(1.5f, s_lamp.Y - 16, 0));
        lamp.LocalEulerAngles = new(0, 0, 6);
        lamp.Mesh(m =>
        {
            m.Prism([new(-0.72f, 0.62f), new(0.72f, 0.62f), new(0.28f, 1.12f), new(-0.28f, 1.12f)], 0.1f, iron, -0.2f);
            m.Prism([new(-0.56f, 0.6f), new(0.56f, 0.6f), new(0.52f, -0.68f), new(-0.52f, -0.68f)], 0.05f, Colour.Hex("#FFD477"));
            m.Prism([new(-0.22f, 0.2f), new(0, 0.45f), new(0.24f, -0.55f), new(-0.24f, -0.55f)], 0.05f, Colour.Hex("#FFFBE6"), -0.1f);
            m.Prism([new(-0.58f, -0.6f), new(0.58f, -0.6f), new(0.56f, -0.94f), new(-0.56f, -0.94f)], 0.1f, dark, -0.2f);
            foreach (var x in (ReadOnlySpan<float>)[-0.54f, 0.54f]) m.Box(new(x, 0, -0.16f), new(0.07f, 1.3f, 0.05f), dark);
        }, new Material("lamp", Shading.Plain));
        SoftLight.AddHalo(lamp, "flame", new(0, 0, -0.5f), new(1.9f, 1.9f), Colour.Hex("#FFD08A"), 0.6f, 2460, Shading.Plain);

        var moth = side.Node("moth", new(-11.4f, 2.7f, 2));
        Colour cream = Colour.Hex("#FFF0D2"), brown = Colour.Hex("#B49A80"), bark = Colour.Hex("#6E5448");
        // MothFlight finds the wings by these two names. They are nodes of their own, so that they
        // can beat while the body keeps its width.
        foreach (var way in (ReadOnlySpan<int>)[-1, 1])
            moth.Node(way < 0 ? "wing_l" : "wing_r", Vector3.Zero).Mesh(m =>
            {
                m.Prism(Six(way * 0.6f, 0.42f, 0.48f), 0.02f, cream);
                m.Prism(Six(way * 0.66f, 0.46f, 0.16f), 0.02f, bark, -0.05f);
                m.Prism(Six(way * 0.4f, -0.4f, 0.36f), 0.02f, brown, 0.05f);
            }, new Material("moth", Shading.Plain) { IsTwoSided = true });
        moth.Mesh(m =>
        {
            m.Limb(new(0.05f, 0.32f, -0.1f), new(-0.08f, -0.5f, -0.1f), 0.14f, 0.07f, bark, 6);
            foreach (var way in (ReadOnlySpan<float>)[-1, 1]) m.Limb(new(0.05f, 0.36f, -0.1f), new(0.05f + way * 0.25f, 0.75f, -0.1f), 0.03f, 0.02f, bark, 4);
        }, new Material("moth", Shading.Plain));

        // On the boards the moth's shadow is a dragon.
        var shadow = side.Node("shadow", new(-11.4f, -3.2f, 36));
        shadow.Mesh(m =>
        {
            var shade = Colour.Hex("#2A1A3E").WithAlpha(0.42f);
            foreach (var way in (ReadOnlySpan<int>)[-1, 1])
            {
                ReadOnlySpan<Vector2> rim = [new(0, 0.9f), new(0.3f, 0.7f), new(0.9f, 1.9f), new(1.8f, 2.3f), new(2.5f, 1.8f), new(2.5f, 0.9f), new(1.5f, 0.1f),
                    new(2.1f, -0.5f), new(2.1f, -1.4f), new(1.4f, -2), new(0.6f, -1.7f), new(0.2f, -0.9f), new(0, -1.2f)];
                // Fans out from the middle. The rim runs steadily round from top to bottom, so the
                // triangles do not overlap; in a see-through colour, an overlap would show as a
                // darker patch. Mirroring one half reverses its triangles, which is why the
                // material is two-sided.
                for (var i = 1; i < rim.Length; i++)
                    m.Triangle(Vector3.Zero, new(way * rim[i - 1].X, rim[i - 1].Y, 0), new(way * rim[i].X, rim[i].Y, 0), shade, -Vector3.UnitZ);
            }
        }, new Material("moth's shadow", Shading.Plain) { IsTransparent = true, IsTwoSided = true, DrawOrder = 2440 });
        side.With<MothFlight>(flight => (flight.hook, flight.moth, flight.shadow) = (hook, moth, shadow));

        static Vector2[] Six(float x, float y, float size)
        {
            // Seven corners, evenly spread around the middle and 51 degrees apart, the first at
            // 0.4 radians.
            var corners = new Vector2[7];
            for (var i = 0; i < corners.Length; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / corners.Length + 0.4f);
                corners[i] = new(x + cos * size, y + sin * size);
            }
            return corners;
        }
    }

    /// <summary>Swings the lamp. The moth keeps close to its light, and the moth's shadow falls on the boards further away from the lamp.</summary>
    sealed class MothFlight : Component
    {
        public SceneObject hook = null!, moth = null!, shadow = null!;

        SceneObject m_left = null!, m_right = null!;

        /// <summary>
        /// Looks the wings up once, so moth has to be set and both wings have to exist before this
        /// runs.
        /// </summary>
        protected override void OnCreated() => (m_left, m_right) = (moth.Find("wing_l")!, moth.Find("wing_r")!);

        protected override void OnFrame()
        {
            // Everything follows from the clock and nothing is added up, so the movement is the
            // same at any frame rate.
            var t = Time.RealNow;
            var swing = 1.9f * MathF.Sin(t * 1.15f) + 0.7f * MathF.Sin(t * 0.43f);
            hook.LocalEulerAngles = new(0, 0, swing);
            // One degree moves a lamp 11.8 below its hook sideways by 11.8 * sin(1°), about 0.2.
            // If the hook is placed higher or lower, this factor has to change with it.
            var lamp = new Vector2(s_lamp.X + swing * 0.2f, s_lamp.Y);
            // Keeps the moth 1.7 to 3.5 to the left of the lamp and 0.44 to 2.56 below it.
            var way = new Vector2(-2.6f + 0.7f * MathF.Sin(t * 0.8f) + 0.2f * MathF.Sin(t * 5.1f),
                -1.5f + 0.9f * MathF.Sin(t * 1.27f) + 0.16f * MathF.Sin(t * 6.3f));
            moth.LocalPosition = new(lamp + way, moth.LocalPosition.Z);
            moth.LocalEulerAngles = new(0, 0, 14 + 12 * MathF.Sin(t * 0.9f));
            // Continues the way from lamp to moth, mostly downwards: with the moth at (-2.6, -1.5)
            // from the lamp, the shadow is at (-2.99, -6.9).
            shadow.LocalPosition = new(lamp + way * new Vector2(1.15f, 4.6f), shadow.LocalPosition.Z);
            shadow.LocalEulerAngles = moth.LocalEulerAngles;
            // Stays between 0.24 and 1, so a wing gets narrow but never vanishes or turns over.
            // The shadow narrows less, to 0.81.
            var beat = 0.62f + 0.38f * MathF.Sin(t * 17);
            m_left.LocalScale = m_right.LocalScale = new(beat, 1, 1);
            shadow.LocalScale = new(0.75f + 0.25f * beat, 1, 1);
        }
    }

    // ---- outside ----

    static void AddNight(SceneObject yard)
    {
        var plain = new Material("night", Shading.Plain);
        yard.Node("sky", Vector3.Zero).Mesh(m =>
        {
            Colour above = Colour.Hex("#1C2470"), below = Colour.Hex("#9A90E4");
            for (var i = 0; i < 120; i++)
            {
                const float High = 0.16f;
                // The strips climb from -4 to 15.2. From the 80th on, at 8.8, the colour no longer
                // changes.
                var y = -4 + i * High;
                m.Quad(new(9, y, 39), new(30, y, 39), new(30, y + High, 39), new(9, y + High, 39),
                    Colour.Lerp(below, above, MathF.Pow(Math.Clamp(i / 80f, 0, 1), 0.7f)), -Vector3.UnitZ);
            }
            for (var i = 0; i < 46; i++)
            {
                // Stars start at 1, above the highest ridge at 0.5, so the hills hide none of
                // them.
                float x = 9.6f + 14 * FacetMesh.Hash(i, 1), y = 1 + 12 * FacetMesh.Hash(i, 2), size = 0.03f + 0.045f * FacetMesh.Hash(i, 3);
                m.Quad(new(x - size, y, 38.9f), new(x, y + size, 38.9f), new(x + size, y, 38.9f), new(x, y - size, 38.9f), Colour.Hex("#F4F2FF"),
                    -Vector3.UnitZ);
            }
            // The hills reach down to -15, as the sky ends at -4 and would leave a gap below. The
            // nearer range lies at 37, in front of this one.
            m.Prism([new(9, -0.9f), new(13, -0.5f), new(18, 0.5f), new(24, -0.2f), new(30, 0.4f), new(30, -15), new(9, -15)], 0.1f,
                Colour.Lerp(s_snow, Colour.Hex("#6A74C8"), 0.55f), 38);
            m.Prism([new(9, -2.6f), new(14, -3.1f), new(20, -2.2f), new(30, -3.2f), new(30, -15), new(9, -15)], 0.1f,
                Colour.Lerp(s_snow, Colour.Hex("#5A62B8"), 0.75f), 37);
        }, plain);
        yard.Node("spruces", Vector3.Zero).Mesh(m =>
        {
            foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(11.5f, -2.4f, 1.25f), (10.9f, -2.1f, 0.9f), (17.6f, -1.9f, 1.1f),
                (19.4f, -1.6f, 0.8f)])
            {
                m.Box(new(x, y + 0.2f, 30), new(0.4f * size, 1, 0.2f), Colour.Hex("#3C3050"));
                // Each tier starts 1.25 above the last but is 1.75 high, both times the size, so
                // the tiers overlap and leave no gap.
                for (var i = 0; i < 4; i++)
                {
                    m.Cone(new(x, y + 0.5f + i * 1.25f * size, 30 - i * 0.1f), (1.5f - 0.32f * i) * size, 1.75f * size,
                        Colour.Hex(i % 2 == 0 ? "#2A5A78" : "#356A86"), 8, 0.4f);
                    m.Cone(new(x, y + 1.25f * size + 0.5f + i * 1.25f * size, 29.5f - i * 0.1f), (0.98f - 0.24f * i) * size, 1.1f * size, s_snow, 8, 0.4f);
                }
            }
        });
    }

    static void AddRail(SceneObject yard) => yard.Node("rail", Vector3.Zero).Mesh(m =>
    {
        Colour wood = Colour.Hex("#A88A86"), dark = Colour.Hex("#7C646C");

        // The post, lit from the left.
        m.Box(new(9.1f, 0, 9), new(0.84f, 32, 0.8f), wood);
        m.Box(new(8.78f, 0, 8.5f), new(0.2f, 32, 0.3f), Colour.Hex("#C49A90"));
        m.Box(new(19, -4.72f, 9.5f), new(20, 0.34f, 0.9f), wood);
        // The bars end at -10 + 5.2 = -4.8, inside the rail, whose lower edge is at -4.89.
        for (var i = 0; i < 15; i++) m.Box(new(10.35f + i * 1.32f, -10, 10), new(0.36f, 10.4f, 0.4f), i % 3 == 1 ? dark : wood);
        for (var i = 0; i < 17; i++)
            m.Boulder(new(9.9f + i * 1.13f, -4.42f, 9.3f), new(0.68f, 0.26f + 0.1f * FacetMesh.Hash(i, 5), 0.5f), s_snow, i, 5, 9, 0.1f);
    });

    static void AddRoof(SceneObject roof) => roof.Node("beam", Vector3.Zero).Mesh(m =>
    {
        m.Box(new(0, 9.1f, 6), new(60, 0.62f, 0.6f), Colour.Hex("#5E4658"));
        for (var i = 0; i < 22; i++)
        {
            // The snow and the icicles start just right of the post, though the beam spans the
            // whole width.
            var x = 9.9f + i * 0.72f;
            m.Boulder(new(x, 8.8f, 5.6f), new(0.52f, 0.24f, 0.4f), s_snow, i, 5, 8, 0.1f);
            // The icicles are between 0.3 and 1.45 long, as the hash lowers the tip by up to 1.15.
            m.Limb(new(x, 8.75f, 5.2f), new(x, 8.45f - 1.15f * FacetMesh.Hash(i, 8), 5.2f), 0.12f, 0.01f, Colour.Hex("#C4CCF6"), 5);
        }
    });
}
