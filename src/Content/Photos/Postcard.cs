/*
 * Draws a postcard around the player's latest photo. Scene stacks a painted card, a surface for
 * the photo and a painted postmark, and gives the photo's mesh renderer to a PostcardRenderer.
 * Once the scene runs, LatestPhoto gets a texture from the album, or from View if there is no
 * photo, and passes it to that renderer. Shapes are painted in pixels from the lower left corner,
 * with y upwards, but the scene counts units of 100 pixels from the middle of the card, so a
 * change of layout often has to be made in both.
 */
using System.Globalization;
using System.Numerics;
using System.Text;

namespace Vornhale.Content;

/// <summary>The latest photo, stuck on a card and sent from the mountain.</summary>
static class Postcard
{
    const int Width = 1600, Height = 1000;

    /// <summary>
    /// Partly transparent, so that the stamp shows through the waves of the postmark.
    /// </summary>
    static readonly Colour s_ink = Colour.Hex("#4A4FA0").WithAlpha(0.72f);

    [Asset("Scenes/Postcard")]
    static SceneObject Scene()
    {
        // The orthographic size is half the height of the view: 5 shows 10 units, exactly the 1000
        // pixels of the card.
        var eye = Make.Template("eye").With<Camera>(camera => (camera.orthographic, camera.orthographicSize) = (true, 5));
        eye.LocalPosition = new Vector3(0, 0, -10);

        var card = Make.Template("Postcard").Child("Album", Vector3.Zero, album => album.With<ScreenshotManager>());
        card.Surface("card", Vector3.Zero, Width / 100f, Height / 100f, Card(), isCutOut: true);
        // A smaller z is nearer to the eye: card 0, photo -0.02, postmark -0.04. The place must
        // fit the white edge painted in Card: 800 - 310 = 490 and 500 - 5 = 495, with the same
        // turn of 1.6 degrees. The photo's 810 pixels leave 29 of the edge's 868 visible on each
        // side.
        var photo = card.Surface("photo", new Vector3(-3.1f, -0.05f, -0.02f), 8.1f, 8.1f);
        photo.LocalEulerAngles = new Vector3(0, 0, 1.6f);
        card.Surface("postmark", new Vector3(0, 0, -0.04f), Width / 100f, Height / 100f, Postmark(), isCutOut: true);

        var reference = card.Node("Eye", new Vector3(0, 0, -10)).Add<PrefabReference>();
        reference.prefab = eye;
        // LatestPhoto looks for the PostcardRenderer on its own object, so both must be added to
        // the card.
        return card.With<PostcardRenderer>(renderer => (renderer.renderCameraPrefab, renderer.screenshotMeshRenderer) = (reference, photo.Get<MeshRenderer>()))
            .With<LatestPhoto>();
    }

    /// <summary>The picture for players who have taken no photo, as sold by the shop at the lift: somebody had a good morning.</summary>
    public static Texture View()
    {
        var view = new Painting(512, 512)
            .Paint(Shape.Box(256, 256, 512, 512), Colour.Hex("#6E7EDC"), Colour.Hex("#FFC4A0"))
            .Paint(Shape.Circle(356, 318, 62), Colour.Hex("#FFF0D6"))
            .Paint(Shape.Polygon(4, new(160, 0), new(386, 268), new(660, 0)), Colour.Hex("#D9C8EE"), Colour.Hex("#A9A2DA"))
            .Paint(Shape.Polygon(6, new(-160, 20), new(126, 372), new(166, 352), new(430, 20)), Colour.Hex("#F6EFFF"), Colour.Hex("#8FA6F4"))
            .Paint(Shape.Polygon(0, new(0, 0), new(0, 176), new(210, 120), new(512, 20), new(512, 0)), Colour.Hex("#FFE9E4"), Colour.Hex("#B9BDF2"));
        foreach (var (x, size) in (ReadOnlySpan<(float, float)>)[(34, 1.1f), (84, 0.8f), (452, 1.3f)])
        {
            // The feet follow the snow as it falls to the right, a little below its edge: at x =
            // 34 the foot is at 149.8 and the snow at about 167, so no tree floats.
            var foot = 160 - x * 0.3f;
            // From the bottom up, each tier is narrower and covers the tip of the one before.
            for (var tier = 0; tier < 3; tier++)
                view.Paint(Shape.Polygon(2, new(x - (30 - tier * 7) * size, foot + tier * 26 * size), new(x, foot + (46 + tier * 26) * size),
                    new(x + (30 - tier * 7) * size, foot + tier * 26 * size)), Palette.SpruceLight, Palette.Spruce);
        }

        // The rider, upside down, and pleased about it.
        return view
            .Paint(Shape.Path("M196 286L306 330", 5), Palette.Sun)
            .Paint(Shape.Path("M250 300L256 262", 9), Palette.Trousers)
            .Paint(Shape.Path("M256 262L268 228", 17), Palette.Coat)
            .Paint(Shape.Path("M258 232C230 214 220 240 196 222", 5), Palette.Sun)
            .Paint(Shape.Path("M262 244L300 236", 5), Palette.Coat)
            .Paint(Shape.Circle(275, 200, 19), Palette.Skin)
            .Paint(Shape.Circle(276, 196, 21).Within(Shape.Box(276, 180, 50, 28)), Palette.Coat)
            .Texture("view");
    }

    static Texture Card()
    {
        var painting = new Painting(Width, Height)
            .Paint(Shape.Box(800, 500, 1600, 1000, 26), Colour.Hex("#DDD2C4"))
            .Paint(Shape.Box(800, 503, 1592, 990, 24), Colour.Hex("#FFFBF2"), Colour.Hex("#F3E9DA"));

        // The photo's shadow, and its white edge.
        painting.Paint(Shape.Box(0, 0, 872, 872, 8).Turn(1.6f).Move(498, 484), Colour.Hex("#C9BBAE"))
            .Paint(Shape.Box(0, 0, 868, 868, 6).Turn(1.6f).Move(490, 495), Colour.White);

        // A few lines to somebody at home, written with a cold hand.
        var y = 420;
        // The number of loops on each line; 0 leaves the last line empty.
        foreach (var letters in (ReadOnlySpan<int>)[12, 8, 10, 0])
        {
            painting.Paint(Shape.Box(1265, y, 520, 4), Colour.Hex("#CFC3CF"));
            if (letters > 0) painting.Paint(Shape.Path(Scribble(1020, y + 14, letters), 3.4f), Colour.Hex("#3A4080"));
            y -= 100;
        }
        return Stamp(painting).Texture("postcard");
    }

    /// <summary>Loops that look like handwriting from afar.</summary>
    static string Scribble(float x, float y, int letters)
    {
        var path = new StringBuilder(FormattableString.Invariant($"M{x} {y}"));
        // The hash of a loop's starting point sets its size: 0.8 gives a tall loop of 58 with a
        // step of 41.6, and 0.5 a low one of 22 with a step of 35.
        for (var i = 0; i < letters; i++)
        {
            float chance = FacetMesh.Hash(x, y), tall = chance > 0.72f ? 58 : 22, step = 24 + chance * 22;
            // The first curve swings out to the right and back to the top, and the second comes
            // down to the baseline at x + step, where the next loop begins. The culture is fixed
            // because a decimal comma would spoil the numbers in the path.
            path.Append(CultureInfo.InvariantCulture,
                $"C{x + step} {y} {x + step + tall * 0.2f} {y + tall} {x + step * 0.5f} {y + tall}" +
                $"C{x + step * 0.2f} {y + tall} {x + step * 0.2f} {y - 4} {x + step} {y}");
            x += step;
        }
        return path.ToString();
    }

    static Painting Stamp(Painting painting)
    {
        const float X = 1395, Y = 745, HalfWidth = 118, HalfHeight = 148;
        var paper = Shape.Box(X, Y, HalfWidth * 2, HalfHeight * 2);
        // Bites the perforation out of all four edges. Along the top and bottom, 5 * 23.6 = 118 is
        // HalfWidth, so the last holes sit on the corners. At the sides, 5 * 26.8 = 134 stops 14
        // short of them, where the holes just run into each other. Both spacings must change with
        // the size of the stamp.
        for (var i = -5; i <= 5; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                paper = paper.Without(Shape.Circle(X + i * 23.6f, Y + side * HalfHeight, 7.5f))
                    .Without(Shape.Circle(X + side * HalfWidth, Y + i * 26.8f, 7.5f));
        // Also used to clip the two peaks, which are wider than the picture.
        var picture = Shape.Box(X, Y, 188, 248, 4);
        return painting
            .Paint(paper.Move(5, -7), Colour.Hex("#D3C4B8"))
            .Paint(paper, Colour.White)
            .Paint(picture, Colour.Hex("#6E7EDC"), Colour.Hex("#FFC4A0"))
            .Paint(Shape.Circle(X + 34, Y + 52, 34), Colour.Hex("#FFF0D6"))
            .Paint(Shape.Polygon(3, new(X - 120, Y - 130), new(X - 22, Y + 62), new(X + 92, Y - 130)).Within(picture), Colour.White, Colour.Hex("#8FA6F4"))
            .Paint(Shape.Polygon(3, new(X - 30, Y - 130), new(X + 62, Y - 8), new(X + 160, Y - 130)).Within(picture), Colour.Hex("#CDC8F0"),
                Colour.Hex("#6C74BE"))
            .Paint(Shape.Path(FormattableString.Invariant($"M{X - 62} {Y - 66}L{X - 22} {Y - 92}"), 5), Palette.Sun)
            .Paint(Shape.Circle(X - 40, Y - 62, 13), Palette.Coat);
    }

    /// <summary>A ring with a peak in it, and the waves that keep the stamp from being used again.</summary>
    static Texture Postmark()
    {
        var painting = new Painting(Width, Height)
            .Paint(Shape.Circle(1105, 770, 122).Without(Shape.Circle(1105, 770, 114)), s_ink)
            .Paint(Shape.Circle(1105, 770, 84).Without(Shape.Circle(1105, 770, 79)), s_ink)
            .Paint(Shape.Path("M1052 742L1092 806L1112 780L1126 796L1158 742", 4.5f), s_ink);
        // Twelve dots at radius 99, midway between the rings at 84 and 114; every third is larger.
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            painting.Paint(Shape.Circle(1105 + cos * 99, 770 + sin * 99, i % 3 == 0 ? 8 : 4.5f), s_ink);
        }
        for (var wave = 0; wave < 5; wave++)
        {
            var path = new StringBuilder();
            // The waves start at the ring's right edge, 1105 + 122 = 1227, and lie 40 apart around
            // its middle at 770. Only the first point may be an M, as the others must continue the
            // line.
            for (var x = 1226; x <= 1540; x += 6)
                path.Append(CultureInfo.InvariantCulture, $"{(x == 1226 ? 'M' : 'L')}{x} {690 + wave * 40 + MathF.Sin(x * 0.052f) * 12:0.#}");
            painting.Paint(Shape.Path(path.ToString(), 4), s_ink);
        }
        return painting.Texture("postmark");
    }
}

/// <summary>Puts the newest photo of the album on the card, or a painted view if there is none.</summary>
sealed class LatestPhoto : Component
{
    /// <summary>
    /// Only carries the texture from the album or View to OnFrame; the renderer gets the texture,
    /// not this material.
    /// </summary>
    readonly Material m_photo = new("photo");
    Texture? m_shown;

    protected override void OnStarted()
    {
        // The pattern fails both without an album and with an empty one, so either leads to the
        // painted view. The last entry counts as the newest.
        if (ScreenshotManager.Instance is { Screenshots: [.., var latest] } album) album.LoadImage(m_photo, latest.screenshotId);
        else m_photo.MainTexture = Postcard.View();
    }

    protected override void OnFrame()
    {
        // Looking each frame means that a texture which arrives after OnStarted is still shown,
        // while Setup runs only when the texture has changed.
        if (m_photo.MainTexture == m_shown) return;
        m_shown = m_photo.MainTexture;
        Object.Get<PostcardRenderer>()!.Setup(m_shown);
    }
}
