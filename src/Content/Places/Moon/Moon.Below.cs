/*
 * Draws two scenes in the cut face of the Moon, each from simple solids inside a callback that
 * Relief.New receives. A local function draws what repeats, Wheel in the clockwork and Mouse in
 * the burrow, and the rest is placed by hand. Depth does the layering: smaller z lies in front, so
 * backdrops sit near zero and details go down to about -5. Several colours come from fields shared
 * with the rest of the class.
 */
using System.Numerics;

namespace Vornhale.Content;

// The largest scenes in the cut face: clockwork, and the burrow of those who were here first.
static partial class Moon
{
    /// <summary>The clockwork that turns the Moon. It has run down, which is why we always see the same side.</summary>
    [Asset(Scenery + "clockwork")]
    static SceneObject Clockwork() => Relief.New("clockwork", 1.1f, 0, m =>
    {
        Colour steel = Colour.Hex("#8490C8"), dark = Colour.Hex("#5A669E"), brass = Colour.Hex("#C8A870"), hole = Colour.Hex("#3C4678");
        // The plate reaches 12.5 to either side, and the posts at 12.6 cover its edges.
        m.Box(new(0, 0, 0.5f), new(25, 7.4f, 0.2f), hole);
        foreach (var x in (ReadOnlySpan<float>)[-12.6f, 12.6f]) m.Box(new(x, 0, 0), new(0.7f, 8.4f, 0.6f), dark);
        // Centres lie a little further apart than the two radii together, so that rims stay clear
        // while teeth overlap. The first two wheels are 6.24 apart with radii of 3.5 and 2.5, and
        // teeth stand out 0.45 from each. Neighbours differ in z, which keeps the overlapping
        // teeth from cutting through each other.
        Wheel(-7.2f, -0.4f, 3.5f, 14, steel, 0);
        Wheel(-1.2f, 1.3f, 2.5f, 10, brass, -1);
        Wheel(4.2f, -0.6f, 3.1f, 12, steel, 0);
        Wheel(9.2f, 1.2f, 2, 8, dark, -1);
        Wheel(-1.6f, -2.9f, 1.3f, 7, dark, -0.5f);

        // The key, and a label that says when the clockwork should have been wound.
        m.Limb(new(9.2f, 1.2f, -4), new(15.2f, 1.2f, -4), 0.3f, 0.3f, brass, 6);
        // The grip has radius 2 around x = 16.9, so it starts at 14.9 and covers the end of the
        // shaft at 15.2.
        m.Limb(new(16.9f, 1.2f, -4.2f), new(16.9f, 1.2f, -3.8f), 2, 2, brass, 12);
        m.Boulder(new(16.9f, 1.2f, -5), new(1.25f, 1.25f, 0.2f), hole, 1, 5, 12, 0);
        m.Limb(new(13.6f, 1, -4), new(13.3f, -1.3f, -4), 0.05f, 0.05f, s_white, 4);
        m.Box(new(13.3f, -2, -4), new(1.6f, 1.1f, 0.2f), s_dust, 0.12f);
        // Two strokes stand for writing, the second shorter: widths of 1 and 0.7.
        for (var i = 0; i < 2; i++) m.Box(new(13.3f, -1.8f - 0.36f * i, -5), new(1 - 0.3f * i, 0.14f, 0.2f), dark, 0.12f);

        // Draws teeth, disc, five holes and a golden hub. x serves twice, as position and as
        // starting angle in radians, so a wheel moved sideways also turns.
        void Wheel(float x, float y, float radius, int teeth, Colour colour, float z)
        {
            Vector3 middle = new(x, y, z), deep = new(0, 0, 0.4f);
            for (var i = 0; i < teeth; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / teeth + x);
                // The box is turned by the same angle that places it, so the tooth points
                // outwards. Its width follows the spacing on the rim: radius 3.5 with 14 teeth
                // gives a spacing of 1.57 and a tooth of about 0.63.
                m.Box(middle + radius * new Vector3(cos, sin, 0), new(0.9f, 0.34f * radius * 6.28f / teeth + 0.1f, 0.6f), colour, i * MathF.Tau / teeth + x);
            }
            m.Limb(middle - deep, middle + deep, radius, radius, colour, 20);
            for (var i = 0; i < 5; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5 + x);
                // The holes reach from 0.40 to 0.84 of the radius, clear of both the hub at 0.2
                // and the rim. Twice the disc's half depth puts them in front of its face.
                m.Boulder(middle + 0.62f * radius * new Vector3(cos, sin, 0) - 2 * deep, new(0.22f * radius, 0.22f * radius, 0.2f), hole, 1, 5, 9, 0);
            }
            m.Boulder(middle - 2 * deep, new(0.2f * radius, 0.2f * radius, 0.2f), s_gold, 1, 5, 9, 0);
        }
    });

    /// <summary>A burrow of mice: a bedroom, a kitchen, and a room for the cheese. They were here first.</summary>
    [Asset(Scenery + "burrow")]
    static SceneObject Burrow() => Relief.New("burrow", 1.1f, 0, m =>
    {
        Colour room = Colour.Hex("#343E70"), warm = Colour.Hex("#62608C"), fur = Colour.Hex("#B4BCDC"), cheese = Colour.Hex("#E2C078"),
            pink = Colour.Hex("#F0A0B0"), wood = Colour.Hex("#96809C");
        // The tunnels come first and lie behind; the chambers are set over them at z = -0.4.
        m.Limb(new(-9, -0.9f, 0), new(9, 0.6f, 0), 0.9f, 0.9f, room, 8);
        m.Curve(new(8.6f, 1, 0), new(11.4f, 2.4f, 0), new(12, 3.6f, 0), new(14.6f, 4.4f, 0), 0.9f, 0.8f, room, 8);
        foreach (var (x, y, wide, high) in (ReadOnlySpan<(float, float, float, float)>)[(-9.6f, -0.4f, 4, 2.7f), (0, 0.4f, 3.8f, 2.9f),
            (8.2f, 0.2f, 3.4f, 2.4f)])
        {
            // The cast cuts towards zero, so the three rooms pass 3, 12 and 20: different numbers,
            // and none negative.
            m.Boulder(new(x, y, -0.4f), new(wide, high, 0.4f), room, (int)x + 12, 7, 15, 0.04f);
            // Glow and lamp are placed as shares of the room's height, so they follow when a room
            // is resized.
            m.Boulder(new(x, y + 0.3f * high, -1), new(0.62f * wide, 0.6f * high, 0.3f), warm, 1, 6, 13, 0);
            m.Boulder(new(x, y + 0.72f * high, -1.6f), new(0.26f, 0.3f, 0.2f), Colour.Hex("#FFE08A"), 1, 5, 8, 0);
        }

        // One mouse in bed with a book, one at the table, and one with the cheese.
        m.Box(new(-9.8f, -2, -2), new(5, 0.5f, 0.4f), wood);
        m.Boulder(new(-9, -1.5f, -2.4f), new(2, 0.75f, 0.3f), Colour.Hex("#7A6CC0"), 2, 6, 11, 0);
        Mouse(-11.4f, -1);
        m.Box(new(-10.1f, -0.5f, -4), new(0.9f, 0.7f, 0.2f), s_dust, 0.3f);
        m.Box(new(0.5f, -1, -2), new(3, 0.22f, 0.4f), wood);
        // The legs run from -2.35 up to -1.05 and end inside the table top, which leaves no gap.
        foreach (var x in (ReadOnlySpan<float>)[-0.7f, 1.7f]) m.Box(new(x, -1.7f, -2), new(0.2f, 1.3f, 0.3f), wood);
        m.Prism([new(-0.3f, -0.9f), new(1.6f, -0.9f), new(1.6f, 0)], 0.5f, cheese, -3);
        Mouse(-1.9f, -1.1f);
        // Remainder and quotient by 3 give column and row: wedges 0 to 2 form the lower row, 3 and
        // 4 lie 0.8 higher.
        for (var i = 0; i < 5; i++)
            m.Prism([new(7 + 0.9f * (i % 3), -1.7f + 0.8f * (i / 3)), new(7.8f + 0.9f * (i % 3), -1.7f + 0.8f * (i / 3)),
                new(7.8f + 0.9f * (i % 3), -1 + 0.8f * (i / 3))], 0.5f, cheese, -2);
        Mouse(10, -0.7f);

        // The point given is the middle of the body; the other parts are offsets from it. The nose
        // is at x + 0.86, so each mouse looks right. Head, ears and face have ever smaller z, or
        // the body would hide them.
        void Mouse(float x, float y)
        {
            m.Boulder(new(x, y, -3), new(0.7f, 0.62f, 0.3f), fur, 2, 6, 10, 0);
            m.Boulder(new(x + 0.3f, y + 0.75f, -3.4f), new(0.55f, 0.48f, 0.3f), fur, 3, 6, 10, 0);
            foreach (var ear in (ReadOnlySpan<float>)[-0.15f, 0.5f]) m.Boulder(new(x + ear, y + 1.25f, -3.6f), new(0.28f, 0.3f, 0.2f), pink, 1, 5, 8, 0);
            m.Boulder(new(x + 0.55f, y + 0.8f, -4), new(0.08f, 0.1f, 0.1f), s_night, 1, 4, 6, 0);
            m.Boulder(new(x + 0.86f, y + 0.66f, -4), new(0.1f), pink, 1, 4, 6, 0);
        }
    });
}
