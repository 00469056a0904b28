/*
 * Composes the pictures of the news from figures, drawn shapes and flat outlines, and prints them
 * as engravings. Each recipe gives Engraving.Print a function that builds the scene; it runs later
 * in a task, so it must not depend on the thread that asked for the picture. A smaller z is nearer
 * to the viewer, and depth alone decides what covers what, not the order of the calls. All shows
 * the finished pictures side by side.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>What the newspaper prints beside its own news. News can also name other pictures of the game: "res://" and the name.</summary>
static class NewsPictures
{
    /// <summary>
    /// Black has no brightness and prints as solid ink in any light, while white runs from ink in
    /// the shade to paper in the sun. Red is printed as red only where the same colour is also
    /// passed as "red", because Engraving compares the paint exactly; otherwise it becomes a tone
    /// of ink.
    /// </summary>
    static readonly Colour s_white = Colour.White, s_black = Colour.Hex("#000000"), s_grey = Colour.Hex("#9A9A9A"), s_red = Colour.Hex("#E23B36");

    [Asset("Common/Textures/news_avalanche")]
    static Texture Avalanche() => Engraving.Print("news_avalanche", () => new Engraving()
        .Fill(0.34f, 90, new(-10, 5), new(10, 5), new(10, -1), new(-10, -1))
        .Draw(m =>
        {
            // The avalanche has no face. It does not need one.
            for (var i = 0; i < 26; i++)
            {
                // The hashes give the same heap each time. With values from 0 to 1, boulders on
                // the left reach up to 4.2 and on the right only to about -1.3, so the heap slopes
                // down towards the bed. High ones lie further back.
                var (along, high) = (FacetMesh.Hash(i, 1), FacetMesh.Hash(i, 2));
                m.Boulder(new(-10.5f + along * 9.5f, -3.4f + (1 - along * 0.72f) * 7.6f * high, 20 + 9 * high), new(1.3f + 1.1f * (1 - along)), s_white, i, 7,
                    11, 0.08f);
            }
        })
        .Add("bed", new(4.4f, -3.6f, 0), 1.75f, new(-14, -14, -7))
        .Add("shop_penguin", new(5.3f, -1.6f, -1.2f), 0.95f, new(0, 0, 84))
        .Draw(m =>
        {
            m.Limb(new(2.55f, -1.1f, -3), new(0.9f, 0.1f, -3), 0.62f, 0.12f, s_red, 9);
            m.Boulder(new(0.8f, 0.15f, -3), new(0.27f), s_red, 1, 6, 8, 0);
        }, red: s_red)
        .Fill(0.05f, 40, new(0, -3.1f), new(10, -4.4f), new(10, -4.8f), new(-4, -4.2f)));

    [Asset("Common/Textures/news_volcano")]
    static Texture Volcano() => Engraving.Print("news_volcano", () => new Engraving()
        .Draw(m =>
        {
            m.Cone(new(-1.5f, -5.4f, 20), 6.4f, 7.4f, s_grey, 11, 0, 1.5f);
            m.Ring(new(-1.5f, 1.9f, 20), 1.5f, 1.6f, 0.4f, s_black, 11);
        })
        .Draw(m =>
        {
            // The volcano is wrapped up warm, as the doctor said.
            m.Ring(new(-1.5f, 0.1f, 20), 3.5f, 2.65f, 1.25f, s_red, 11);
            // At z 16 the loose end hangs in front of the ring around z 20.
            m.Box(new(0.5f, -1.7f, 16), new(0.95f, 3, 0.2f), s_red, 0.2f);
        }, red: s_red)
        .Draw(m =>
        {
            // The puffs grow as they drift to the right, and z 24 keeps them behind the crater.
            // (int)(x * 3) gives -3, 0, 6, 13 and 21, a different number for each boulder.
            foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-1.2f, 2.7f, 0.8f), (0.2f, 3.4f, 1.1f), (2.2f, 3.9f, 1.3f), (4.6f, 4, 1.5f),
                (7.3f, 4.1f, 1.9f)]) m.Boulder(new(x, y, 24), new(size), s_white, (int)(x * 3), 7, 11, 0.06f);
        })
        .Add("shop_penguin", new(6.5f, -4.5f, 0), 1.45f, new(0, 150, 0), pose: doctor => doctor.FindBelow("wing_r")!.LocalEulerAngles = new(-70, 0, 40))
        .Draw(m =>
        {
            m.Limb(new(5, -2.2f, -4), new(3.1f, -0.5f, -4), 0.2f, 0.14f, s_white, 7);
            m.Boulder(new(5.1f, -2.3f, -4), new(0.32f), s_black, 1, 6, 9, 0);
        })
        .Fill(0.05f, 60, new(-10, -4.6f), new(10, -4.2f), new(10, -4.7f), new(-10, -5)));

    [Asset("Common/Textures/news_piano")]
    static Texture Piano() => Engraving.Print("news_piano", () =>
    {
        var picture = new Engraving();
        for (var i = 0; i < 5; i++)
        {
            // Lines that show how fast the piano is falling.
            var x = 2.6f + i * 1.5f;
            // The side mirrors each line. A line is 0.5 wide at the top edge and ends in a point
            // further in: the first runs from 2.6 to 2.46, the last from 8.6 to 6.06.
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                picture.Fill(0.3f, 90, new(side * x, 5), new(side * (x + 0.5f), 5), new(side * (x * 0.6f + 0.9f), -0.6f + 0.5f * i));
        }
        foreach (var (x, size) in (ReadOnlySpan<(float, float)>)[(-8.1f, 1.3f), (-5.4f, 0.9f), (8.3f, 1.25f), (5.6f, 0.85f)])
            picture.Draw(m =>
            {
                m.Box(new(x, -4.2f, 10), new(0.7f * size, 1.4f, 0.5f), s_black);
                for (var i = 0; i < 4; i++)
                {
                    // Four tiers, each narrower and 0.1 nearer than the one below. The white cone
                    // lies another 0.5 nearer, so it shows as snow on the grey one.
                    m.Cone(new(x, -3.7f + i * 1.35f * size, 10 - i * 0.1f), (2 - 0.42f * i) * size, 1.9f * size, Colour.Hex("#5A5A5A"), 8, 0.3f);
                    m.Cone(new(x, -2.85f + i * 1.35f * size, 9.5f - i * 0.1f), (1.28f - 0.3f * i) * size, 1.2f * size, s_white, 8, 0.3f);
                }
            });
        return picture
            .Add(GrandPiano.Figure(), new(-0.3f, 0.5f, 0), 1.45f, new(-24, -34, 12))
            .Add("shop_penguin", new(0, -4.5f, 0), 1.05f, new(0, 66, 0), pose: brave => brave.FindBelow("wing_l")!.LocalEulerAngles = new(-150, 0, 0))
            .Draw(m =>
            {
                m.Limb(new(0.85f, -2.6f, -3), new(0.5f, -0.4f, -3), 0.06f, 0.06f, s_black, 5);
                m.Cone(new(0.45f, -1.15f, -3), 2.1f, 1.1f, s_red, 9, 0.2f);
            }, red: s_red)
            .Fill(0, 60, Oval(0, -4.5f, 3.6f, 0.35f));
    });

    /// <summary>
    /// The depths layer the night: ink at 90, the bright disc at 85, and the ground at 80, which
    /// hides the foot of the disc. The pupils at 29 lie just in front of the eyes at 30.
    /// </summary>
    [Asset("Common/Textures/news_hat")]
    static Texture Hat() => Engraving.Print("news_hat", () => new Engraving()
        .Fill(0, 90, new(-10, 5), new(10, 5), new(10, -5), new(-10, -5))
        .Fill(0.4f, 80, new(-10, -3.2f), new(10, -2.6f), new(10, -5), new(-10, -5))
        .Fill(1, 85, Oval(1.6f, 0.3f, 4.5f, 4.5f))
        .Add("hen", new(1.2f, -3.7f, 0), 2.5f, new(0, -12, 0), pose: thief =>
        {
            thief.FindBelow("leg_l")!.LocalEulerAngles = new(0, 0, 52);
            thief.FindBelow("leg_r")!.LocalEulerAngles = new(0, 0, -52);
        })
        .Draw(m =>
        {
            // Brim and crown come from one Draw and so count as one thing, with no line of ink
            // between them. Only the two greys set them apart.
            m.Limb(new(3, 2.55f, -4), new(3.05f, 2.75f, -4), 1.35f, 1.3f, Colour.Hex("#404040"), 14);
            m.Limb(new(3.05f, 2.7f, -4), new(3.3f, 4.5f, -4), 0.85f, 0.95f, Colour.Hex("#6A6A6A"), 14);
        })
        .Draw(m => m.Limb(new(3.9f, 1.15f, -5), new(7.2f, 0.5f, -5), 0.46f, 0.05f, s_red, 9), red: s_red)
        .Fill(1, 30, Oval(-6.6f, 1.6f, 0.62f, 0.62f)).Fill(0, 29, Oval(-6.8f, 1.6f, 0.13f, 0.13f)).Fill(0, 29, Oval(-6.4f, 1.6f, 0.13f, 0.13f))
        .Fill(1, 30, Oval(-4.4f, 0.1f, 0.62f, 0.62f)).Fill(0, 29, Oval(-4.6f, 0.1f, 0.13f, 0.13f)).Fill(0, 29, Oval(-4.2f, 0.1f, 0.13f, 0.13f)));

    [Asset("Common/Textures/news_moon")]
    static Texture Moon() => Engraving.Print("news_moon", () => new Engraving()
        .Fill(0, 95, new(-10, 5), new(10, 5), new(10, -5), new(-10, -5))
        .Draw(m =>
        {
            // The middle lies far below the picture, so only the top of the boulder shows, up to
            // 0.4, as a curved horizon. Its nearest point is at z 32, which leaves the craters at
            // 30 in front.
            m.Boulder(new(-4, -9.2f, 40), new(12, 9.6f, 8), s_white, 4, 12, 22, 0.01f);
            foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-8, -2.4f, 0.8f), (-1.2f, -1.6f, 0.6f), (1.6f, -3.4f, 1.2f)])
                m.Ring(new(x, y, 30), size, size * 1.1f, 0.22f, s_black, 12);
        })
        .Add("cow", new(3.6f, 1.9f, 0), 1.75f, new(-20, 14, 24))
        .Add("shop_penguin", new(-5, -4.7f, 0), 1.45f, new(0, 40, 14))

        // The apple should have fallen on somebody's head.
        .Draw(m =>
        {
            // The stem is white and does not match the red, so it stays in ink and paper although
            // it belongs to the same Draw.
            m.Boulder(new(-2.6f, 2.6f, -4), new(0.78f, 0.74f, 0.74f), s_red, 1, 8, 12, 0.01f);
            m.Limb(new(-2.6f, 3.2f, -4), new(-2.4f, 3.8f, -4), 0.08f, 0.06f, s_white, 5);
        }, red: s_red)
        .Fill(1, 90, Oval(-8, 3.4f, 0.14f, 0.14f)).Fill(1, 90, Oval(-4.6f, 4.2f, 0.1f, 0.1f)).Fill(1, 90, Oval(8.6f, -1.2f, 0.12f, 0.12f))
            .Fill(1, 90, Oval(8, 3.9f, 0.16f, 0.16f)).Fill(1, 90, Oval(0.4f, -0.2f, 0.1f, 0.1f)));

    [Asset("Common/Textures/news_goat")]
    static Texture Goat()
    {
        return Engraving.Print("news_goat", () =>
        {
            var picture = new Engraving();
            for (var i = 0; i < 14; i++)
            {
                // A quarter step to either side makes a ray half a step wide, about 12.9 degrees,
                // with a gap of the same width before the next.
                var (a, b) = (Ray(i - 0.25f), Ray(i + 0.25f));
                picture.Fill(0.34f, 95, new(0, 0.4f), a, b);
            }
            return picture
                .Add("goat", new(0.9f, -4.3f, 0), 2.2f, new(0, 140, 0), Palette.Coat)
                .Fill(0, 60, new(-10, -4.5f), new(10, -4.5f), new(10, -5), new(-10, -5));
        });

        static Vector2 Ray(float i)
        {
            // The 0.4 must match the centre given to Fill. A length of 14 reaches past the
            // farthest corner of the picture, which is about 11.4 away.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 14);
            return new Vector2(cos * 14, 0.4f + sin * 14);
        }
    }

    static Vector2[] Oval(float x, float y, float halfWidth, float halfHeight)
    {
        // The first corner is not repeated at the end, because Fill spans its triangles from that
        // corner: 28 corners give 26 triangles.
        var outline = new Vector2[28];
        for (var i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / outline.Length);
            outline[i] = new Vector2(x + cos * halfWidth, y + sin * halfHeight);
        }
        return outline;
    }

    /// <summary>A contact sheet of all the pictures.</summary>
    [Asset("Sheets/news")]
    static SceneObject All()
    {
        var sheet = SceneObject.NewTemplate("News");
        sheet.Add<Panel>();
        sheet.AddBox("box", 0, 0, 4000, 2000, Colour.Hex("#FFFBF2"));
        var index = 0;
        foreach (var name in (ReadOnlySpan<string>)["avalanche", "volcano", "piano", "hat", "moon", "goat"])
        {
            // Arguments are evaluated from left to right, so the column is read before index++
            // moves on: index 4 gives 0 and -420. The uv takes the upper half, as the lower half
            // of the texture stays empty.
            var picture = sheet.AddNode(name, -1060 + 1060 * (index % 3), 420 - 840 * (index++ / 3)).Add<Picture>();
            (picture.width, picture.height, picture.uv, picture.depth) = (1024, 512, new(0, 0.5f, 1, 0.5f), 2);
            // The names in the list must match the ends of the asset paths above.
            picture.texture = AssetStore.Load<Texture>("Common/Textures/news_" + name);
        }
        return sheet;
    }
}
