/*
 * Puts the cabinet together from simple solids, with the front towards negative z. Build makes the
 * body as one mesh and adds separate nodes for what moves or glows: the joystick, the tube with
 * its rider, and the star. Rides and Buzzes then animate the rider and the star each frame from
 * the clock alone, so they keep no state and need no start or reset.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>The arcade cabinet: a box with a neon star. Its foot stands at the origin; it faces the viewer.</summary>
static class ArcadeBox
{
    static readonly Colour s_body = Colour.Hex("#7A48C0"), s_side = Colour.Hex("#5A3498"), s_trim = Colour.Hex("#FF6AA8"), s_chrome = Colour.Hex("#B8BEDC");

    /// <summary>
    /// Shared by the tube, the rider and the star. The flicker is therefore set as a tint on the
    /// star's renderer and not in here.
    /// </summary>
    static readonly Material s_neon = new("Arcade neon", Shading.Plain) { IsTwoSided = true };

    /// <summary>Size of the picture tube, and where its middle is.</summary>
    public static readonly Vector2 Tube = new(1.5f, 1.3f);
    public static readonly Vector3 TubeAt = new(0, 2.2f, -0.33f);

    /// <summary>Builds the cabinet. Returns the joystick, which can be tilted about its foot.</summary>
    public static SceneObject Build(SceneObject box)
    {
        box.Mesh(m =>
        {
            m.Box(new(0, 0.55f, 0.1f), new(1.7f, 1.1f, 1.3f), s_body);
            m.Box(new(0, 0.95f, -0.3f), new(1.74f, 0.2f, 1.5f), s_side);
            // The sloping panel rises from y = 1.05 at z = -1 to 1.45 at z = -0.42. At z = -0.72
            // that is about 1.24, just below the joystick's foot at 1.26, so stick and buttons
            // must move along if this slope changes.
            m.Quad(new(-0.85f, 1.05f, -1), new(0.85f, 1.05f, -1), new(0.85f, 1.45f, -0.42f), new(-0.85f, 1.45f, -0.42f), Colour.Hex("#2E2A5C"), new(0, 1, -1));
            m.Box(new(0, 2.3f, 0.25f), new(1.7f, 1.8f, 1), s_side);
            m.Box(new(-0.04f, 3.4f, 0.05f), new(1.78f, 0.66f, 1.35f), s_body, 0.03f);
            // Each strip reaches from 0.80 to 0.92, across the body's side at 0.85, so that no two
            // faces lie in the same plane there.
            foreach (var side in (ReadOnlySpan<int>)[-1, 1]) m.Box(new(side * 0.86f, 2.05f, -0.1f), new(0.12f, 2.2f, 1.2f), s_trim);

            // A sticking plaster, where somebody has kicked it.
            foreach (var turn in (ReadOnlySpan<float>)[0.7f, -0.6f]) m.Box(new(-0.4f, 0.52f, -0.58f), new(0.62f, 0.14f, 0.03f), Palette.Cream, turn);
            m.Box(new(0.35f, 0.5f, -0.57f), new(0.42f, 0.52f, 0.06f), s_chrome);
            m.Box(new(0.35f, 0.56f, -0.61f), new(0.06f, 0.2f, 0.04f), Palette.Dark);
            foreach (var (x, colour) in (ReadOnlySpan<(float, string)>)[(0.15f, "#FFD23C"), (0.45f, "#4FE0C0")])
                m.Boulder(new(x, 1.3f, -0.7f), new(0.11f, 0.06f, 0.1f), Colour.Hex(colour), 1, 4, 8, 0);
        });
        var stick = box.Node("Joystick", new(-0.35f, 1.26f, -0.72f)).Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(0, 0.34f, -0.04f), 0.045f, 0.045f, s_chrome, 6);
            m.Boulder(new(0, 0.42f, -0.05f), new(0.13f, 0.13f, 0.13f), Colour.Hex("#FF3E36"), 1, 5, 8, 0);
        });
        AddTube(box);
        AddStar(box);
        return stick;
    }

    /// <summary>The picture on the tube: a rider on a slope of light, who never arrives.</summary>
    static void AddTube(SceneObject box)
    {
        var tube = box.Node("Tube", TubeAt + new Vector3(0, 0, 0.03f));
        tube.LocalEulerAngles = new Vector3(8, 0, 0);
        tube.Mesh(m =>
        {
            m.Box(Vector3.Zero, new(Tube.X, Tube.Y, 0.04f), Colour.Hex("#123A78"));
            // The upper edge falls from 0.2 to -0.34 over a width of 1.44, which is 0.375 per
            // unit. Rides uses the same number to keep the rider on it.
            m.Prism([new(-0.72f, -0.62f), new(0.72f, -0.62f), new(0.72f, -0.34f), new(-0.72f, 0.2f)], 0.02f, Colour.Hex("#5FF0E8"), -0.04f);
            foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-0.5f, 0.46f), (0.1f, 0.5f), (0.5f, 0.3f), (0.3f, 0.12f)])
                m.Box(new(x, y, -0.04f), new(0.08f, 0.08f, 0.02f), Colour.Hex("#FFF6C0"));
        }, s_neon);
        // Drawn at z = -0.05, a little nearer to the viewer than the slope, so that the slope does
        // not cover him.
        tube.Node("Rider", Vector3.Zero).Mesh(m =>
        {
            m.Box(new(0, 0.14f, -0.05f), new(0.16f, 0.2f, 0.02f), Colour.Hex("#FF5A4A"));
            m.Box(new(0.02f, 0, -0.05f), new(0.32f, 0.05f, 0.02f), Colour.Hex("#FFD23C"));
        }, s_neon).With<Rides>();
    }

    static void AddStar(SceneObject box)
    {
        // Shares the x of -0.04 with the crooked top box and stands just in front of its face,
        // which is at z = -0.625.
        var star = box.Node("Star", new(-0.04f, 3.42f, -0.68f));
        star.LocalEulerAngles = new Vector3(0, 0, 8);
        star.Mesh(m =>
        {
            for (var i = 0; i < 5; i++)
            {
                // One kite per tip: tip, notch, centre, notch. Neighbours share a notch (0 + 36
                // and 72 - 36 are both 36 degrees), so five kites fill the star without gaps.
                m.Quad(Point(i * 72, 0.46f), Point(i * 72 + 36, 0.22f), Vector3.Zero, Point(i * 72 - 36, 0.22f), Colour.Hex("#FFF0B8"), -Vector3.UnitZ);
                // Two tubes run from each tip to its notches, slightly outside the filling and
                // 0.04 in front of it.
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                    m.Limb(Point(i * 72, 0.5f) - 0.04f * Vector3.UnitZ, Point(i * 72 + side * 36, 0.24f) - 0.04f * Vector3.UnitZ, 0.035f, 0.035f,
                        Colour.Hex("#FF7AB8"), 5);
            }
        }, s_neon).With<Buzzes>();

        // Measures from straight up, turning towards negative x: Point(90, 1) is about (-1, 0, 0).
        static Vector3 Point(float degrees, float radius)
        {
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            return new Vector3(-sin * radius, cos * radius, 0);
        }
    }

    /// <summary>
    /// Takes the rider across the tube in 2.4 seconds and then starts again at the left.
    /// </summary>
    sealed class Rides : Component
    {
        /// <summary>
        /// He goes from x = -0.56 to 0.56. His board reaches 0.18 further to the right, to 0.74,
        /// and so stays within the tube's half width of 0.75.
        /// </summary>
        const float Way = 1.12f;

        protected override void OnFrame()
        {
            // The rider moves in steps, as on old machines, with a jump halfway.
            var x = MathF.Floor(Time.RealNow * 9) / 9 % 2.4f / 2.4f * Way - Way / 2;
            // The slope's edge is at 0.05 - 0.12 = -0.07 where x is 0, and falls by 0.375 per
            // unit. The jump adds up to 0.16 in the middle and is cut off at 0 beyond about 0.23
            // to either side, where the parabola would pull him below the slope.
            Object.LocalPosition = new Vector3(x, 0.05f - 0.375f * x - 0.12f + MathF.Max(0, 0.16f - 3 * x * x), 0);
        }
    }

    /// <summary>Makes the star flicker: its tube has a loose connection.</summary>
    sealed class Buzzes : Component
    {
        protected override void OnFrame()
        {
            if (Object.Get<Renderer>() is not { } star) return;
            // The slow wave is above 0.93 for about 0.8 seconds in every 7. Only then does the
            // fast one, at about 7.5 beats a second, switch the star off and on.
            var isOut = MathF.Sin(Time.RealNow * 0.9f) > 0.93f && MathF.Sin(Time.RealNow * 47) > 0;
            star.tint = isOut ? new Colour(0.45f, 0.4f, 0.6f) : Colour.White;
        }
    }
}
