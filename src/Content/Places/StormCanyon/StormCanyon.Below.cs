/*
 * Draws two wide pictures for the cut face of the canyon, a mine gallery and the skeleton of a
 * long-necked swimmer. Each method gives Relief.New a function that fills a single mesh with flat
 * shapes. Depth does the work of a painter's layers: a lower z lies nearer the viewer and covers
 * what is behind it, so the z values matter as much as the outlines.
 */
using System.Numerics;

namespace Vornhale.Content;

// The largest scenes in the cut face: a mine, and a lifeguard.
static partial class StormCanyon
{
    [Asset(Scenery + "gallery")]
    static SceneObject Gallery() => Relief.New("gallery", 1.1f, 0, m =>
    {
        Colour dark = Colour.Hex("#3E2646"), beam = Colour.Hex("#A4705C"), dim = Colour.Hex("#6A3C4C"), lit = Colour.Hex("#A8644E");
        m.Box(Vector3.Zero, new(28, 5.4f, 0.6f), dark);
        // The shaft for the ladder starts at 2.1, below the gallery's ceiling at 2.7, so the two
        // dark boxes join without a seam.
        m.Box(new(8.4f, 4.6f, 0), new(2.6f, 5, 0.6f), dark);
        foreach (var x in (ReadOnlySpan<float>)[-9.3f, 0, 9.3f])
        {
            // Lamplight is painted, not cast: a dim patch, then a smaller bright one in front.
            // Each is 0.3 deep to either side, so wall, dim and bright meet at -0.3 and -0.9
            // without cutting into each other.
            m.Boulder(new(x, 0.9f, -0.6f), new(3.4f, 2, 0.3f), dim, 1, 5, 14, 0);
            m.Boulder(new(x, 1.1f, -1.2f), new(1.9f, 1.3f, 0.3f), lit, 1, 5, 12, 0);
            m.Limb(new(x, 2.6f, -2), new(x, 1.8f, -2), 0.06f, 0.06f, beam, 4);
            m.Boulder(new(x, 1.4f, -2.4f), new(0.42f, 0.5f, 0.3f), s_lamp, 1, 5, 9, 0);
        }
        // Seven posts stand 4.6 apart, from -13.8 to 13.8, each leaning by 0.2. Every second one
        // is beside a lamp.
        for (var i = 0; i < 7; i++) m.Limb(new(-13.8f + 4.6f * i, -2.7f, -3), new(-13.6f + 4.6f * i, 2.6f, -3), 0.26f, 0.24f, beam, 6);
        m.Box(new(0, 2.7f, -3), new(28.6f, 0.5f, 0.4f), beam);
        m.Box(new(0, -2.5f, -2), new(28, 0.2f, 0.4f), Colour.Hex("#9C86A8"));

        // The ladder has lost a rung, and somebody on it.
        foreach (var x in (ReadOnlySpan<float>)[7.8f, 9]) m.Limb(new(x, -2.6f, -4), new(x, 7, -4), 0.13f, 0.13f, beam, 4);
        // Rungs are 1 apart from -1.8 upwards. Leaving out number 5, at 3.2, makes a gap of 2 just
        // above the gallery's ceiling.
        for (var i = 0; i < 9; i++)
            if (i != 5) m.Box(new(8.4f, -1.8f + i, -4), new(1.3f, 0.18f, 0.2f), beam);
        m.Prism([new(-6.8f, -0.2f), new(-2.4f, -0.2f), new(-3, -2), new(-6.2f, -2)], 0.6f, Colour.Hex("#56729C"), -4);
        foreach (var x in (ReadOnlySpan<float>)[-5.7f, -3.5f]) m.Boulder(new(x, -2.1f, -5), new(0.46f, 0.46f, 0.2f), Palette.Dark, 1, 5, 9, 0);
        for (var i = 0; i < 6; i++) m.Boulder(new(-6.1f + 0.62f * i, 0.05f + 0.2f * (i % 2), -4.2f), new(0.5f, 0.4f, 0.3f), s_gold, i, 4, 7, 0.2f);

        // The miner is sitting on the floor, with his hat pulled over his eyes.
        m.Limb(new(3.4f, -2.2f, -5), new(3, -0.7f, -5), 0.55f, 0.45f, Colour.Hex("#B4604E"), 8);
        m.Limb(new(3.5f, -2.2f, -5), new(5, -2.2f, -5), 0.26f, 0.22f, Colour.Hex("#56729C"), 6);
        m.Boulder(new(3.1f, -0.1f, -5), new(0.48f), s_boneShade, 1, 6, 9, 0);
        // The brim and crown lie at -6, in front of the head at -5, and hide its upper half, so
        // the face needs no eyes.
        m.Box(new(3.4f, 0.15f, -6), new(1.6f, 0.18f, 0.2f), s_boardDark, -0.25f);
        m.Boulder(new(3.25f, 0.35f, -6), new(0.46f, 0.36f, 0.2f), s_boardDark, 1, 5, 8, 0);
    });

    [Asset(Scenery + "lifeguard")]
    static SceneObject Lifeguard() => Relief.New("lifeguard", 1.15f, 0, m =>
    {
        Colour bone = Colour.Hex("#E4AE8A"), shade = Colour.Hex("#C08070");
        // Runs from the tail at t = 0 to the neck at t = 1, over x from -12 to 12. The square term
        // lifts the neck by 3.84 at its end; it starts from zero height and zero slope at 0.6, so
        // the back has no kink there.
        Vector3 Spine(float t) => new(-12 + 24 * t, 1.6f * MathF.Sin(2.6f * t + 0.5f) + (t > 0.6f ? 24 * (t - 0.6f) * (t - 0.6f) : 0), 0);
        for (var i = 0; i < 34; i++)
        {
            // The spine is thickest where the ribs are, and thin at the tail and the neck.
            var t = i / 34f;
            // Thickness peaks at 0.68 where t is 0.4 and stays at 0.18 from 0.8 on. Without the
            // Min, the sine would turn negative there and the size of the last bones with it.
            var thick = 0.18f + 0.5f * MathF.Sin(MathF.PI * MathF.Min(1, 1.25f * t));
            m.Boulder(Spine(t), new(0.38f, thick, 0.4f), i % 2 == 0 ? bone : shade, i, 4, 7, 0.08f);
        }
        for (var i = 0; i < 9; i++)
        {
            var from = Spine(0.3f + 0.035f * i);
            // The fifth rib is the longest, at 3.6, and the first and last are about 1.5. The
            // offset of 1.5 keeps the outer ribs from shrinking to nothing.
            var length = 3.6f * MathF.Sin(MathF.PI * (i + 1.5f) / 11);
            m.Curve(from, from + new Vector3(-0.7f, -0.5f * length, 0), from + new Vector3(-0.5f, -length, 0),
                from + new Vector3(0.5f, -1.15f * length, 0), 0.2f, 0.07f, i % 2 == 0 ? shade : bone, 5);
        }
        foreach (var (t, length) in (ReadOnlySpan<(float, float)>)[(0.27f, 3.2f), (0.62f, 4)])
            for (var finger = 0; finger < 4; finger++)
            {
                // The fingers fan from 45 degrees to about 75 degrees below the horizontal. The
                // direction is not of unit length, so a length of 4 gives bones of about 3.5 to
                // 3.7.
                Vector3 root = Spine(t) - new Vector3(0, 1, 0.4f), tip = root + length * new Vector3(-0.62f + 0.13f * finger, -0.62f - 0.09f * finger, 0);
                m.Limb(root, tip, 0.26f, 0.08f, finger % 2 == 0 ? bone : shade, 5);
            }
        // The last bone of the spine is at 33/34, and the head takes its place from the very end,
        // so it follows when the curve of the neck changes.
        var head = Spine(1) + new Vector3(0.9f, 0.2f, -0.5f);
        m.Prism([new(head.X - 1.2f, head.Y + 1), new(head.X + 0.7f, head.Y + 1.2f), new(head.X + 3.6f, head.Y), new(head.X + 3.4f, head.Y - 0.5f),
            new(head.X - 1, head.Y - 0.8f)], 0.6f, bone, -0.5f);
        m.Boulder(head + new Vector3(0.3f, 0.25f, -1), new(0.32f, 0.34f, 0.2f), s_bands[4], 1, 5, 8, 0);
        // The teeth begin at -0.5, a little above the lower edge of the jaw, so that they overlap
        // it and do not hang free.
        for (var i = 0; i < 4; i++)
            m.Triangle(head + new Vector3(0.8f + 0.5f * i, -0.5f, -1), head + new Vector3(1.1f + 0.5f * i, -0.5f, -1),
                head + new Vector3(0.95f + 0.5f * i, -1, -1), s_bone, -Vector3.UnitZ);

        // The lifeguard's whistle is still there.
        m.Curve(Spine(0.9f) + new Vector3(-0.3f, 0.3f, -1), Spine(0.9f) + new Vector3(-0.2f, -1, -1), Spine(0.9f) + new Vector3(0.2f, -1.6f, -1),
            Spine(0.9f) + new Vector3(0.5f, -1.9f, -1), 0.07f, 0.07f, Palette.Coat, 5);
        // The cord ends inside the whistle, and both are placed from the same point of the neck,
        // so they move together.
        m.Boulder(Spine(0.9f) + new Vector3(0.6f, -2.1f, -1), new(0.42f, 0.3f, 0.2f), s_gold, 1, 5, 8, 0);
    });
}
