/*
 * Draws the goat, puts him on the screen with his speech bubble, and gives him a bleat for each
 * expression. A face is a number from 0 to 11, made of one of four mouths and one of three lids as
 * mouth * 3 + lid. Build turns that number into flags that tell which sprites belong to which
 * face, Bleat splits it again to choose pitch and rhythm, and Faces lays all twelve out on a
 * sheet. Build and Faces both call AddSprites before they use a sprite, so neither relies on the
 * other having run.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The commentator on the screen: an old goat with a headset and a mug leans in at the edge, chews, and comments on everything.</summary>
static class GoatPiece
{
    /// <summary>
    /// The goat, his mouths and his lids are all drawn on a canvas of this size and shown at the
    /// same spot. That alone keeps them aligned, so the drawings can share one set of coordinates.
    /// </summary>
    const int Size = 420;

    static readonly Colour s_hair = Colour.Hex("#C6CADD"), s_hairDark = Colour.Hex("#8A90B4"), s_muzzle = Colour.Hex("#EDEFF8"),
        s_muzzleDark = Colour.Hex("#B4B9D4"), s_beard = Colour.Hex("#FFFFFF"), s_horn = Colour.Hex("#F0D9A8"), s_hornDark = Colour.Hex("#B48A5C");
    static readonly Colour s_mouth = Colour.Hex("#4A2440"), s_tongue = Colour.Hex("#F08A90"), s_tongueDark = Colour.Hex("#C85A70");

    /// <summary>
    /// The order carries meaning: the positions give the face numbers, the flag bits and the
    /// sounds. Swapping two names here would show the wrong face for an expression.
    /// </summary>
    static readonly string[] s_mouths = ["blank", "grrr", "roar", "talk"], s_lids = ["blink", "half", "wide"];

    [Asset("Pieces/Commentator")]
    static SceneObject Build()
    {
        AddSprites();

        // In front of screens and of most panels of a run, but behind dialogs that open over a screen.
        var piece = Piece<GUIPiece_Commentator>("GUIPiece_Commentator", depth: 46);
        var place = piece.screenOffsetRoot = piece.Object.AddNode("Place");
        piece.defaultOffset = 200;
        var goat = place.AddGroup("Goat", -165, 0, Size, Size).Object;
        Slide(goat, 560, -60);
        goat.AddSprite("goat", 0, 0, Size, Size);
        var parts = new List<GUIPiece_Commentator.ExpressionSprite>();
        for (var i = 0; i < s_mouths.Length; i++)
        {
            // The mouth gets a node of its own so that the clip can move it, and the clip finds it
            // by this name. The chewing starts and ends at zero, so it loops without a jerk.
            var mouth = goat.AddNode(s_mouths[i]);
            // A mouth serves three faces in a row, one for each lid: for the roar, i is 2 and the
            // bits are 6, 7 and 8.
            Add(mouth, "goat " + s_mouths[i], 0b111 << (3 * i));

            // While his mouth is closed, he chews on a flower.
            if (i == 0)
                goat.Plays(new Clip("chew", 0.7f, loops: true)
                    .Move(s_mouths[i], (0, Vector3.Zero), (0.2f, new(-7, -6, 0)), (0.45f, new(6, -3, 0)), (0.7f, Vector3.Zero)));
        }
        // A lid serves every third face: "half" has the bits 1, 4, 7 and 10. Face 7 is thus in the
        // masks of "roar" and "half" and in no others, and each face likewise gets exactly one
        // mouth and one lid.
        for (var i = 0; i < s_lids.Length; i++) Add(goat, "goat " + s_lids[i], 0b1001001001 << i);
        piece.expressionSprites = [.. parts];
        piece.expressionSounds = [.. Enumerable.Range(0, 12).Select(Bleat)];

        // The bubble is a sibling of the goat, not his child, so his slide does not drag it along.
        // Box and text are both anchored at their right end, so a longer line grows to the left,
        // away from him. The padding of 124 is twice the text's inset of 62.
        var bubble = piece.speechBubbleRoot = place.AddGroup("Bubble", -350, 40, 10, 10).Object;
        piece.bubbleBackground = bubble.AddBox("goat bubble", 0, 0, 800, 190, name: "Background");
        piece.bubbleBackground.pivot = Pivot.Right;
        piece.messageText = bubble.AddLabel("", 62, -62, 4, Pivot.Right, name: "Line");
        piece.messageText.wrapWidth = 1060;
        (piece.messageText.depth, piece.messageTextPosition, piece.bubbleBackgroundPadding) = (2, new(-62, 4, 0), 124);
        return piece.Object;

        void Add(SceneObject parent, string sprite, int faces)
        {
            var part = parent.AddSprite(sprite, 0, 0, Size, Size);
            part.depth = 2;
            parts.Add(new() { sprite = part, flags = (CommentExpressionFlags)faces });
        }
    }

    /// <summary>One bleat for each face: louder if he roars, and higher the wider his eyes are open.</summary>
    static Sound Bleat(int face)
    {
        // Undoes mouth * 3 + lid. Face 7 is mouth 2 and lid 1, a roar with half-open eyes, and its
        // pitch is 250 + 46 + 60 = 356.
        var (mouth, lids) = (face / 3, face % 3);
        var pitch = 250 + 46 * lids + 30 * mouth;
        return Track.Cook($"bleat {s_mouths[mouth]} {s_lids[lids]}", 0.62f, mouth == 2 ? -19 : -23, t =>
        {
            // He bleats in short bursts, as goats do.
            var pushes = mouth switch { 0 => 2, 1 => 3, 2 => 6, _ => 4 };
            // Each push glides down and starts a little lower than the last, so the bleat sinks as
            // it goes. The longest, a roar of six, starts its last push at 0.425 and ends at
            // 0.525, within the track's 0.62 seconds.
            for (var i = 0; i < pushes; i++)
            {
                var at = i * 0.085f;
                t.Tone(at, 0.1f, pitch * (1.06f - 0.03f * i), pitch * (0.96f - 0.03f * i), 0.3f, Wave.Saw, 0.012f, 1.5f);
                // The overtones take the same glide as the base tone. With a glide of their own
                // they would drift apart from it and sound like separate notes.
                foreach (var overtone in (ReadOnlySpan<int>)[3, 4, 7])
                    t.Tone(at, 0.1f, pitch * overtone * (1.06f - 0.03f * i), pitch * overtone * (0.96f - 0.03f * i), 0.1f, Wave.Sine, 0.012f, 1.5f);
            }
            t.Noise(0, 0.05f, 1400, 1000, 0.1f, 0.4f, 0.01f, 3);
        });
    }

    /// <summary>A contact sheet of all his faces.</summary>
    [Asset("Sheets/goat")]
    static SceneObject Faces()
    {
        AddSprites();
        var sheet = SceneObject.NewTemplate("Goat");
        sheet.Add<Panel>();
        sheet.AddBox("box", 0, 0, 4000, 2000, Colour.Hex("#A9B6E8"));
        for (var face = 0; face < 12; face++)
        {
            // Four to a row, so the rows do not match the mouths: face 7 is at the end of the
            // second row, at (980, 0).
            var head = sheet.AddNode("face", -1000 + 660 * (face % 4), 560 - 560 * (face / 4));
            head.LocalScale = new(1.2f);
            // The child count already includes the sprite just added, so the depths are 3, 4 and 5
            // and the lids lie on top.
            foreach (var part in (ReadOnlySpan<string>)["goat", "goat " + s_mouths[face / 3], "goat " + s_lids[face % 3]])
                head.AddSprite(part, 0, 0, Size, Size).depth = 2 + head.ChildCount;
        }
        return sheet;
    }

    internal static void AddSprites()
    {
        // The ink box reaches 9 past the paper at the top and sides and 11 at the bottom, which
        // leaves an outline that is a bit heavier below.
        SpriteAtlas.Add("goat bubble", new SpriteDrawing(300, 190)
            .Box(58, DarkInk, DarkInk, left: -9, above: -9, right: -9, below: -11)
            .Box(50, Paper, Colour.Hex("#E8E9F8")));

        const float edge = 7;
        SpriteDrawing goat = new(Size, Size);
        // Paints straight onto the shared goat, so the order of the calls is the order of the
        // layers, and a later shape covers an earlier one.
        SpriteDrawing Draw(string path, Colour top, Colour bottom, float corner = 6) => goat.Paint(Shape.Filled(path, corner), top, bottom, edge, DarkInk);

        // Far horn, neck, beard, head, ear, near horn: from back to front.
        goat.Paint(Shape.Path("M58 118C84 176 130 186 168 158", 15), s_hornDark, s_hornDark, edge, DarkInk);
        Draw("M70 -120C110 -196 170 -226 330 -232L330 0C220 96 130 74 96 34C70 -16 60 -70 70 -120", s_hair, s_hairDark);
        Draw("M-96 -104C-106 -150 -92 -190 -66 -206C-58 -170 -42 -138 -22 -98", s_beard, s_muzzleDark);
        Draw("M-24 126C34 150 108 124 116 62C120 4 82 -62 22 -88C-30 -108 -72 -118 -108 -114C-152 -108 -172 -82 -164 -50C-152 -20 -112 8 -92 48C-76 86 -60 114 -24 126",
            s_hair, s_hairDark);
        goat.Paint(Shape.Filled("M-108 -111C-150 -106 -168 -82 -161 -52C-150 -26 -122 -14 -92 -26C-60 -40 -46 -74 -50 -104", 6), s_muzzle, s_muzzleDark);
        goat.Paint(Shape.Box(-146, -46, 15, 8, 4).Turn(35), DarkInk, DarkInk).Paint(Shape.Box(-116, -38, 15, 8, 4).Turn(20), DarkInk, DarkInk);
        Draw("M92 50C146 60 196 24 204 -22C160 -34 108 -14 82 22", s_hairDark, s_hairDark);
        goat.Paint(Shape.Path("M6 126C14 188 66 214 122 192", 17), s_horn, s_hornDark, edge, DarkInk);
        foreach (var (x, y, turn) in (ReadOnlySpan<(float, float, float)>)[(16, 158, 66), (42, 186, 34), (80, 197, -4)])
            goat.Paint(Shape.Box(x, y, 6, 30, 3).Move(-x, -y).Turn(turn).Move(x, y), s_hornDark, s_hornDark);

        // The headset hangs over one horn.
        goat.Paint(Shape.Path("M40 168C104 164 128 112 104 62", 9), Colour.Hex("#3C4488"), DarkInk, 4, DarkInk);
        goat.Paint(Shape.Path("M92 20C64 -60 10 -112 -52 -126", 6), Colour.Hex("#3C4488"), DarkInk, 3, DarkInk);
        goat.Paint(Shape.Circle(-58, -128, 15), Colour.Hex("#3C4488"), DarkInk, 4, DarkInk);
        // The ear cup comes after the headband and the microphone's arm because it hides where
        // they end. Both ends lie within its radius of 36.
        goat.Paint(Shape.Circle(96, 38, 36), Colour.Hex("#3C4488"), DarkInk, edge, DarkInk).Paint(Shape.Circle(96, 38, 21), Sun, Ember);

        // The mug is warm, whatever is in it.
        goat.Paint(Shape.Path("M330 -214C240 -224 190 -206 128 -178", 27), s_hair, s_hairDark, edge, DarkInk)
            .Paint(Shape.Box(126, -178, 52, 50, 18), DarkInk, DarkInk);
        goat.Paint(Shape.Path("M104 -150C146 -148 146 -196 104 -194", 8), Colour.Hex("#FF8470"), Colour.Hex("#E44A4A"), edge, DarkInk)
            .Paint(Shape.Box(60, -178, 96, 92, 16), Colour.Hex("#FF8470"), Colour.Hex("#E44A4A"), edge, DarkInk)
                .Paint(Shape.Box(60, -138, 74, 12, 6), s_mouth, s_mouth)
            .Paint(Shape.Circle(58, -182, 20), Paper, Paper);
        SpriteAtlas.Add("goat", goat);

        // Eyes with pupils that lie on their side, as a goat's do.
        var eyes = Shape.Circle(18, 62, 30).And(Shape.Circle(-54, 66, 24));
        var pupils = Shape.Box(8, 60, 36, 13, 6).And(Shape.Box(-62, 64, 28, 11, 5));
        SpriteAtlas.Add("goat wide", new SpriteDrawing(Size, Size).Paint(eyes, Colour.White, Colour.Hex("#FFE9B0"), 6, DarkInk)
            .Paint(pupils, DarkInk, DarkInk));
        // This box reaches down to 64, which is where the edge of the lid is drawn. Clipped to the
        // eyes, it fills just the part above that line with fur, and the pupils move down by 4 to
        // look out from under it.
        var upper = Shape.Box(-20, 95, 160, 62);
        SpriteAtlas.Add("goat half", new SpriteDrawing(Size, Size).Paint(eyes, Colour.White, Colour.Hex("#FFE9B0"), 6, DarkInk)
            .Paint(pupils.Move(0, -4), DarkInk, DarkInk)
            .Paint(eyes.Within(upper), s_hairDark, s_hairDark).Paint(Shape.Path("M-10 64L48 64M-78 68L-30 68", 4), DarkInk, DarkInk));
        SpriteAtlas.Add("goat blink", new SpriteDrawing(Size, Size).Paint(eyes, s_hair, s_hairDark)
            .Paint(Shape.Path("M-12 62C2 46 34 46 48 62M-78 66C-66 52 -42 52 -30 66", 5), DarkInk, DarkInk));

        // He chews on a flower.
        var petals = Shape.Circle(-158, -92, 16);
        for (var i = 0; i < 6; i++)
        {
            // Six petals at steps of 60 degrees, the first straight up. Neighbours are 26 apart
            // with a radius of 14 each, so they just overlap and close the ring.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            petals = petals.And(Shape.Circle(-158 + 26 * sin, -92 + 26 * cos, 14));
        }
        SpriteAtlas.Add("goat blank", new SpriteDrawing(Size, Size)
            .Paint(Shape.Path("M-150 -84C-128 -98 -100 -92 -74 -76", 5), DarkInk, DarkInk)
            .Paint(Shape.Filled("M-150 -96C-140 -132 -112 -142 -92 -132C-98 -108 -120 -94 -150 -96", 4), Colour.Hex("#7CCB6A"), Colour.Hex("#3F9A58"), 5,
                DarkInk)
            .Paint(petals, Colour.Hex("#FF9CC8"), Colour.Hex("#F0609C"), 6, DarkInk).Paint(Shape.Circle(-158, -92, 14), Sun, Ember, 3, DarkInk));
        // Also serves as the mask for the gaps between the teeth, whose lines are drawn too long
        // and cut off at its edge.
        var teeth = Shape.Filled("M-152 -74C-130 -66 -98 -64 -72 -68C-70 -88 -74 -98 -84 -102C-108 -108 -136 -106 -150 -98", 4);
        SpriteAtlas.Add("goat grrr", new SpriteDrawing(Size, Size).Paint(teeth, Colour.White, Colour.Hex("#E4E6F4"), 5, DarkInk)
            .Paint(Shape.Path("M-150 -86L-74 -84M-132 -72L-132 -104M-112 -68L-112 -106M-92 -68L-92 -104", 2.5f).Within(teeth), DarkInk, DarkInk));
        SpriteAtlas.Add("goat talk", Open("M-146 -76C-124 -70 -100 -68 -78 -72C-80 -98 -96 -112 -116 -112C-136 -112 -146 -96 -146 -76", -114));
        SpriteAtlas.Add("goat roar", Open("M-158 -66C-128 -56 -96 -54 -60 -62C-54 -110 -76 -150 -110 -152C-146 -150 -164 -110 -158 -66", -146));

        static SpriteDrawing Open(string path, float tongue)
        {
            // Tongue and teeth are cut to the mouth, so they can be plain shapes that reach past
            // it. The tongue's height is passed in because the roar is deeper: its tongue lies at
            // -146 instead of -114.
            var mouth = Shape.Filled(path, 5);
            return new SpriteDrawing(Size, Size).Paint(mouth, s_mouth, s_mouth, 6, DarkInk)
                .Paint(Shape.Circle(-108, tongue, 26).Within(mouth), s_tongue, s_tongueDark)
                .Paint(Shape.Box(-110, -66, 70, 18, 5).Within(mouth), Colour.White, Colour.White);
        }
    }
}
