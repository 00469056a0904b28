/*
 * Builds the goat's head and chest as a tree of named nodes: the body carries the bib and the
 * head, and the head carries the eyes, the lids and the jaw. A node's shapes are placed relative
 * to it, so moving one takes along all that hangs below it and leaves the rest alone.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>The goat when he is not at his microphone: only his head and chest, and with his bib on. He looks along x.</summary>
static class GoatFigure
{
    static readonly Colour s_hair = Colour.Hex("#D6D9EA"), s_muzzle = Colour.Hex("#F2F3FA"), s_ear = Colour.Hex("#A4A9C8"), s_horn = Colour.Hex("#E2C48E"),
        s_hornDark = Colour.Hex("#B48A5C"), s_mouth = Colour.Hex("#4A2440"), s_tongue = Colour.Hex("#F08A90");

    [Asset("Figures/goat")]
    static SceneObject Figure()
    {
        var figure = Make.Template("goat");
        var body = figure.Node("body", Vector3.Zero).Mesh(m =>
        {
            m.Boulder(new(-0.35f, 0.1f, 0), new(1.25f, 1.1f, 0.95f), s_hair, 2, 8, 12, 0.04f);
            m.Limb(new(-0.1f, 0.5f, 0), new(0.1f, 1.9f, 0), 0.72f, 0.5f, s_hair, 10);

            // Somebody has tied the bib for him.
            m.Ring(new(0.04f, 1.42f, 0), 0.62f, 0.58f, 0.2f, Palette.Coat, 12);
        });
        var bib = body.Node("bib", new(0.96f, 0.74f, 0));
        // The outline of the bib is drawn flat in x and y. A quarter turn about y makes it face
        // along x, where the goat looks, and the -7 leans it against his chest.
        bib.LocalEulerAngles = new(0, 90, -7);
        bib.Mesh(m => m.Prism([new(-0.52f, 0.62f), new(0.52f, 0.62f), new(0.6f, -0.5f), new(0.34f, -0.78f), new(-0.34f, -0.78f), new(-0.6f, -0.5f)], 0.08f,
            Palette.Coat));
        var head = body.Node("head", new(0.14f, 2.05f, 0)).Mesh(m =>
        {
            m.Boulder(new(0.1f, 0.25f, 0), new(0.72f, 0.66f, 0.6f), s_hair, 4, 8, 12, 0.02f);
            m.Limb(new(0.35f, 0.2f, 0), new(1.2f, 0.02f, 0), 0.5f, 0.34f, s_hair, 10);
            m.Boulder(new(1.28f, 0.05f, 0), new(0.36f, 0.3f, 0.34f), s_muzzle, 5, 7, 10, 0);
            m.Box(new(1.3f, -0.23f, 0), new(0.16f, 0.18f, 0.3f), Colour.White);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Boulder(new(1.58f, 0.12f, side * 0.13f), new(0.05f, 0.05f, 0.05f), s_mouth, 1, 4, 6, 0);
                m.Limb(new(-0.05f, 0.4f, side * 0.45f), new(-0.4f, 0.22f, side * 1.15f), 0.2f, 0.05f, s_ear, 6, 0.7f);
                AddHorn(m, side);
            }
        });
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            head.Node("eye_" + (side < 0 ? "l" : "r"), new(0.42f, 0.52f, side * 0.4f)).Mesh(m =>
            {
                m.Boulder(Vector3.Zero, new(0.3f, 0.3f, 0.22f), Colour.White, 1, 7, 10, 0);

                // The pupils lie on their side, as a goat's do.
                m.Box(new(0.12f, 0, side * 0.2f), new(0.24f, 0.1f, 0.07f), Palette.Dark);
            });
            // The lid shares the eye's position but is slightly larger, 0.34 against 0.3 along x,
            // so it lies over the eyeball instead of sinking into it. As a node of its own it can
            // move without the eye.
            head.Node("lid_" + (side < 0 ? "l" : "r"), new(0.42f, 0.52f, side * 0.4f))
                .Mesh(m => m.Boulder(new(-0.03f, 0.06f, 0), new(0.34f, 0.32f, 0.26f), s_hair, 1, 6, 10, 0));
        }
        // The node sits where the jaw meets the head, so turning it opens the mouth. The beard and
        // tongue belong to it and move along. The tongue's top at 0.26 is above the mouth's 0.22,
        // or it would be buried.
        head.Node("jaw", new(0.55f, -0.14f, 0)).Mesh(m =>
        {
            m.Limb(new(-0.1f, 0, 0), new(0.78f, -0.12f, 0), 0.3f, 0.22f, s_muzzle, 9);
            m.Boulder(new(0.38f, 0.1f, 0), new(0.46f, 0.12f, 0.2f), s_mouth, 1, 5, 9, 0);
            m.Boulder(new(0.52f, 0.17f, 0), new(0.4f, 0.09f, 0.15f), s_tongue, 1, 5, 9, 0);
            m.Limb(new(0.5f, -0.26f, 0), new(0.36f, -1.05f, 0), 0.2f, 0.03f, Colour.White, 6);
        });
        return figure;
    }

    static void AddHorn(FacetMesh m, float side)
    {
        // Six pieces follow a circle of radius 0.95, up and then backwards. The last ends at 2.52
        // radians, past the top, so the tip at about (-1.74, 1.27) points down again. Each piece
        // starts at the point and thickness where the one before ended, from 0.2 down to 0.044,
        // which leaves no steps. The side, -1 or 1, mirrors the horn and spreads it outwards.
        Vector3 from = new(-0.02f, 0.72f, side * 0.24f);
        for (var i = 1; i <= 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 0.42f);
            Vector3 to = new(-0.02f - 0.95f * (1 - cos), 0.72f + 0.95f * sin, side * (0.24f + 0.06f * i));
            m.Limb(from, to, 0.2f - 0.026f * (i - 1), 0.2f - 0.026f * i, i % 2 == 0 ? s_hornDark : s_horn, 7);
            from = to;
        }
    }
}
