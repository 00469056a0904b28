/*
 * Builds two windows for gifts, the calendar and the one for a new rank, together with the
 * elements that fill their lists, the creak of a door and the texts. Build paints the board twice,
 * wide and tall, and small Adaptive components choose the drawing, the scale and the place of the
 * heading to suit the window. Door and RankGift make templates, which the windows load by asset
 * path and hand to their GUIPiece component. The layout rests on a few shared distances, so board,
 * rows and doors have to be changed together.
 */
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>
/// The calendar of gifts: a painted board with ten little doors. Red and gold belong to the one that opens today; the others have the colours of dusk.
/// </summary>
static class Calendar
{
    /// <summary>Distance from door to door.</summary>
    const float Away = 505, Down = 637;

    /// <summary>Doors in a row, in a wide window and in a tall one, which has three rows.</summary>
    const int Across = 5, AcrossTall = 4;

    /// <summary>
    /// Outer size of the board, from which the painting, the fitting and the heading are worked
    /// out. Wide it is 5 * 505 + 255 = 2780 by 2 * 637 + 181 = 1455; tall it is 2275 by 2092.
    /// </summary>
    static (float Wide, float High) SizeOf(bool isTall) => isTall ? (AcrossTall * Away + 255, 3 * Down + 181) : (Across * Away + 255, 2 * Down + 181);

    static readonly Colour s_wood = Colour.Hex("#E8834F"), s_edge = Colour.Hex("#B85A3C"), s_snow = Colour.Hex("#F4E4F2"), s_strip = Colour.Hex("#3C3F8E"),
        s_door = Colour.Hex("#9C7EC8"), s_dark = Colour.Hex("#8467B2"), s_frame = Colour.Hex("#E9D6F2"), s_today = Colour.Hex("#E8483A"),
        s_line = Colour.Hex("#C9699A");

    [Asset("Pieces/NoviceAward")]
    static SceneObject Build()
    {
        GiftSigns.Add();
        // This comes before the painting and before the door is loaded, since both use the sprites
        // that it adds, such as "board snowdrift".
        AddShapes();
        var piece = Piece<GUIPiece_NoviceAward>("GUIPiece_NoviceAward", depth: 70);
        var root = piece.Object;
        Veil(root, 0.7f);
        var (wide, high) = SizeOf(isTall: false);
        var (tallWide, tallHigh) = SizeOf(isTall: true);
        // The fitted sizes are larger than the board, to leave a margin and room for the heading
        // above it: 2960 by 1715 wide, 2385 by 2352 tall. The board is lowered by 91 because the
        // heading sticks out at the top only.
        var board = root.AddNode("Fitted").With<Fitted>(fit => (fit.width, fit.height, fit.tallWidth, fit.tallHeight) =
            (wide + 180, high + 260, tallWide + 110, tallHigh + 260)).AddGroup("Board", 0, -91).Object;
        // One distance serves both drawings. The difference in height, 2092 - 1455 = 637, is added
        // so that the tall board starts far enough away too.
        Slide(board, 0, 1900 + tallHigh - high).soundType = TransitionSoundType.Normal;
        // "Wide" and "High" must stay the first two children of the board, in this order, as
        // RightBoard picks them by index.
        Paint(board.AddNode("Wide"), isTall: false);
        Paint(board.AddNode("High"), isTall: true);
        board.Add<RightBoard>();
        AddHeading(board.AddNode("Heading"));

        piece.parentTransform = board.AddNode("Doors", 0, -132).AddNode("Rows");
        // The template for the doors, made by Door below.
        piece.NoviceAwardItem = AssetStore.Load<GUIElement_NoviceAwardItem>("Elements/CalendarDoor");
        (piece.wGap, piece.hGap, piece.bandOffset, piece.bandHeight, piece.stitchSpriteName) = (Away, Down, new(-150, -38, 0), 78, "stitch");
        // The button goes beside "Rows", under their common parent "Doors", and so is not one of
        // the row node's own children. It is created at the origin; its distance is given
        // separately in closeButtonOffset.
        piece.closeButton = IconButton(piece.parentTransform.Parent!, "usual", "icon cross", 0, 0, 200, isRound: true);
        piece.closeButton.soundType = ButtonSoundType.Back;
        // Ranks below today's door, whose button has priority 3.
        piece.closeButton.navigation.priority = -1;
        piece.closeButtonOffset = new(345, 548, 0);
        // The same constant sets the width of the tall board, so the number of doors in a row
        // cannot drift away from the painting.
        piece.cellsInTallRow = AcrossTall;
        return root;
    }

    /// <summary>Scales something to be as large as the window allows, but never larger than it was drawn.</summary>
    internal sealed class Fitted : Adaptive
    {
        /// <summary>
        /// Both are set as the component is added. A size left at zero sets no limit: the division
        /// gives infinity, and the scale stays 1.
        /// </summary>
        public float width, height;

        /// <summary>Size in tall, narrow windows, for things that have a drawing of their own for such windows.</summary>
        public float tallWidth, tallHeight;

        protected override void Adapt()
        {
            // Without a tall size the ordinary one serves for both shapes of window. For example,
            // a canvas of 2500 by 1400 and a size of 2960 by 1715 give the ratios 0.84 and 0.82;
            // the smaller wins, so that both directions fit.
            var (x, y) = IsTall && tallWidth > 0 ? (tallWidth, tallHeight) : (width, height);
            Object.LocalScale = new(MathF.Min(1, MathF.Min(Canvas.Width / x, Canvas.Height / y)));
        }
    }

    /// <summary>Shows the one of two drawings that fits the window: the first is wide, the second tall.</summary>
    internal sealed class RightBoard : Adaptive
    {
        protected override void Adapt()
        {
            Object[0].SetActive(!IsTall);
            Object[1].SetActive(IsTall);
        }
    }

    // ---- the board ----

    static void AddShapes()
    {
        SpriteAtlas.Add("board peak", Shape.Polygon(1, new(-48, -48), new(0, 48), new(48, -48)));
        SpriteAtlas.Add("board snow", Shape.Polygon(1, new(0, 48), new(-32, -12), new(-18, -2), new(-8, -22), new(4, -4), new(14, -24), new(24, -2),
            new(32, -14)));
        // Repeats the summit and the right-hand corners of "board snow". Paint lays both at the
        // same place and size, so the shade covers just that flank of the snow; move the corners
        // in both.
        SpriteAtlas.Add("board shade", Shape.Polygon(1, new(0, 48), new(4, -4), new(14, -24), new(24, -2), new(32, -14)));
        SpriteAtlas.Add("board snowdrift", new SpriteDrawing(300, 90).Box(40, s_snow, Colour.Hex("#D9C8E8")));
    }

    /// <summary>
    /// Paints one of the two boards. Every piece takes the next depth, counting up from -60, so the
    /// order of the statements is the order of the layers: what comes later covers what came
    /// before. Even the tall board, with 31 pieces, ends at -30 and stays behind the heading and
    /// the doors.
    /// </summary>
    static void Paint(SceneObject board, bool isTall)
    {
        var (wide, high) = SizeOf(isTall);
        var (depth, top, rows) = (-60, high / 2, isTall ? 3 : 2);
        // The ropes come first, so that the rim hides their lower ends, which reach 80 below its
        // top edge.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1]) Box("Rope", side * 0.374f * wide, top + 370, 24, 900, s_wood);
        Box("Rim", 0, 0, wide, high, s_edge);
        Box("Frame", 0, 8, wide - 10, high - 26, s_wood);
        Box("Inner edge", 0, 0, wide - 130, high - 130, s_edge);
        // This wall ends 408 + 325 = 733 below the top, just where the next one, centred at 421 +
        // 637 = 1058, begins.
        Box("Wall", 0, top - 408, wide - 160, 650, Colour.Hex("#F4A8C2"));
        for (var row = 1; row < rows; row++)
            Box("Wall below", 0, top - 421 - row * Down, wide - 160, 650, Colour.Lerp(Colour.Hex("#FBC8AC"), Colour.Hex("#F4A8C2"), (row - 1) * 0.5f));
        // There are two seams for each row of doors. i / 2 is a whole-number division that adds
        // the jump to the next row: the seams lie 228, 418, 858 and 1048 below the top, and so on.
        for (var i = 0; i < 2 * rows; i++) Box("Seam", 0, top - 228 - i * 190 - i / 2 * 250, wide - 160, 5, s_line.WithAlpha(0.5f));
        for (var i = 0; i < Across - 1; i++) Box("Joint", (i - 1.5f) * 0.19f * wide, top - 228, 5, 180, s_line.WithAlpha(0.5f));

        // The mountain itself stands out above the frame.
        var foothills = high - 275;
        // The foothills grow with the board: they start 198 below the top and end 77 above the
        // bottom, which together make the 275 taken off the height.
        Shape("board peak", 0, top - 198 - foothills / 2, wide - 280, foothills, Colour.Hex("#6B6FCE"));
        // The peak, its snow and its shade share one centre and size, or the snow would slip off
        // the slope. The size is fixed, so the summit is 565 - 327 = 238 above the top edge on
        // either board.
        Shape("board peak", 0, top - 327, 1060, 1130, Colour.Hex("#8288DC"));
        Shape("board snow", 0, top - 327, 1060, 1130, Colour.Hex("#FFF1EA"));
        Shape("board shade", 0, top - 327, 1060, 1130, Colour.Hex("#CFC4F2"));
        for (var row = 0; row < rows; row++)
        {
            // The height at which the doors of a row stand. On the wide board that is 727.5 -
            // 541.5 = 186 for the first row and 637 less, -451, for the second; the step is the
            // one given to the piece as hGap.
            var foot = top - 541.5f - row * Down;
            // The strip is the background for the names, which Door writes 137 below the foot of
            // each door.
            Box("Names", 0, foot - 141, wide - 160, 130, s_strip);
            var drift = board.AddBox("board snowdrift", 0, foot - 42, wide - 80, 92, name: "Snow");
            drift.depth = depth++;
        }
        // The corner at the upper right is not in the list and gets no knob.
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-1, 1), (1, -1), (-1, -1)])
        {
            var knob = board.AddSprite("disc", x * (wide / 2 - 26), y * (top - 26), 82, 82, Colour.Hex("#F5A02C"), "Knob");
            knob.depth = depth++;
        }

        // Takes the next depth from the shared counter, so moving a call also moves its piece to
        // another layer.
        void Box(string name, float x, float y, float width, float height, Colour paint) => board.AddBox("box", x, y, width, height, paint, name)
            .depth = depth++;

        void Shape(string name, float x, float y, float width, float height, Colour paint) => board.AddSprite(name, x, y, width, height, paint, name)
            .depth = depth++;
    }

    /// <summary>Adds the heading, which is nailed to the summit, above the ears of the uppermost doors.</summary>
    static void AddHeading(SceneObject heading)
    {
        var text = Term(heading, "CALENDAR_TITLE", 92, 0, 4, colour: Paper).Outline(9).Fit(880, 120);
        // Text, plank and edge lie at -9, -10 and -11: above the painted board, in this order from
        // front to back.
        text.depth = -9;
        heading.AddBox("box", 0, 0, 980, 150, s_edge, "Edge").depth = -11;
        heading.AddBox("box", 0, 8, 956, 130, s_wood, "Plank").depth = -10;
        heading.LocalEulerAngles = new(0, 0, -1.5f);
        heading.With<OnSummit>();
    }

    /// <summary>
    /// Keeps the middle of the heading 150 above the top edge of whichever board is shown: at 877.5
    /// on the wide one, at 1196 on the tall one.
    /// </summary>
    sealed class OnSummit : Adaptive
    {
        protected override void Adapt() => Object.LocalPosition = new(0, SizeOf(IsTall).High / 2 + 150, 0);
    }

    // ---- a door ----

    /// <summary>A door of the calendar. Its origin is the middle of its lower edge.</summary>
    [Asset("Elements/CalendarDoor")]
    static SceneObject Door()
    {
        // The door has three looks, closed, open and today's, each under a node of its own that is
        // handed to the cell. The open and the golden door start at depth 5, above the closed one,
        // whose parts end at 4. Picture, number and name belong to the root at 8 and 10, so they
        // lie in front of all three.
        GiftSigns.Add();
        var root = ListTemplates.Root("CalendarDoor");
        var cell = root.Add<GUIElement_NoviceAwardItem>();
        var door = cell.door = root.AddNode("Door");
        (cell.largeDoor, cell.openSound) = (new(1.45f, 1.08f, 1), SoundTemplates.Load("little_door"));
        Box(door, "Frame", 0, 165, 250, 330, s_frame, 1);
        cell.bg = Box(door, "Face", 0, 158, 208, 300, s_door, 2);
        foreach (var x in (ReadOnlySpan<float>)[-53, 0, 53]) Box(door, "Seam", x, 158, 5, 296, s_dark, 3);
        Box(door, "Sill", 0, 338, 292, 44, s_frame, 3);
        var cap = door.AddBox("board snowdrift", 0, 366, 322, 50, name: "Snow");
        cap.depth = 4;
        Disc(door, "Knob", 78, 130, 26, Colour.Hex("#F5A02C"), 4);

        // Open: the leaf has swung out, and it is dark inside.
        var open = cell.recive = root.AddNode("Open");
        Box(open, "Inside", 0, 158, 208, 300, Colour.Hex("#232B6C"), 5);
        Box(open, "Leaf", -136, 150, 62, 316, Colour.Hex("#6A4C93"), 5);
        // Depth 9 puts the tick in front of the picture at 8 but behind the number at 10.
        open.AddSprite("icon check", 76, 268, 92, 92, Colour.Hex("#84E69A"), "Taken").depth = 9;

        // Today's door glows, and pricks up its ears: it has heard somebody coming.
        var get = cell.get = root.AddNode("Today").With<Rattles>();
        get.AddSprite("glow", 0, 170, 760, 760, Colour.Hex("#FFC25A").WithAlpha(0.8f), "Glow").depth = 0;
        var ears = get.AddSprite("gift ears", 0, 470, 270, 270, name: "Ears");
        // In front of the glow at 0 but behind the gold frame at 5, so the ears seem to rise from
        // behind the door.
        ears.depth = 3;
        // The sprite is handed over as the component is added, because OnEnabled uses it without a
        // check.
        ears.Object.With<Ears>(under => under.look = ears);
        Box(get, "Gold", 0, 165, 262, 338, Colour.Hex("#FFC94A"), 5);
        Box(get, "Red", 0, 158, 212, 304, s_today, 6);
        foreach (var x in (ReadOnlySpan<float>)[-53, 0, 53]) Box(get, "Seam", x, 158, 5, 298, Colour.Hex("#C93636"), 6);
        Box(get, "Lintel", 0, 342, 300, 40, Colour.Hex("#FFC94A"), 6);
        Disc(get, "Knob", 80, 130, 28, Colour.Hex("#FFD668"), 7);
        for (var i = 0; i < 6; i++)
        {
            // The first three rays go to the left, the others to the right, and step runs through
            // -1, 0 and 1 on each side. The product of both turns them outwards like a fan: i = 5
            // gives x = 232, y = 266 and a turn of 24, i = 2 gives x = -232, y = 266 and -24.
            var (side, step) = (i < 3 ? -1 : 1, i % 3 - 1);
            var ray = get.AddBox("pill", side * 232, 170 + step * 96, 70, 14, Colour.Hex("#FFF1C8"), "Ray");
            (ray.depth, ray.Object.LocalRotation) = (7, Rotations.AboutZ(side * step * 24));
        }
        // The button hangs below "Today", so it exists only with that look and rattles along with
        // it. Its sprite has the highest depth of the door, 12.
        cell.button = Button<GUIButton>(get, "usual", 0, 180, 480, 480, name: "Open it");
        (cell.button.Theme, cell.button.navigation.priority, cell.button.sprite!.depth) = (GiftSigns.BareDoor, 3, 12);

        cell.icon = root.AddNode("Picture", 0, 168).AddSprite("", 0, 0, 158, 158, name: "Icon");
        cell.icon.depth = 8;
        cell.num = root.AddLabel("", 78, 0, 52, name: "Number").Outline(18).Fit(300, 90);
        cell.num.depth = 10;
        // The limit of 490 by 106 keeps a name narrower than the distance of 505 between doors and
        // lower than the painted strip of 130.
        cell.name = root.AddLabel("", 62, 0, -137, name: "Name").Fit(490, 106);
        cell.name.depth = 10;
        return root;

        static Sprite Box(SceneObject o, string name, float x, float y, float width, float height, Colour paint, int depth)
        {
            var box = o.AddBox("box", x, y, width, height, paint, name);
            box.depth = depth;
            return box;
        }

        static void Disc(SceneObject o, string name, float x, float y, float size, Colour paint, int depth) =>
            o.AddSprite("disc", x, y, size, size, paint, name).depth = depth;
    }

    /// <summary>Lowers the ears of a door that is below others, as upright ears would hide a name.</summary>
    sealed class Ears : Component
    {
        public Sprite look = null!;

        /// <summary>
        /// Chooses the ears anew each time the node is enabled, from the place of the row at that
        /// moment; the row must have been placed by then.
        /// </summary>
        protected override void OnEnabled()
        {
            // A door counts as below only if its cell has a parent and that parent lies at a
            // negative y. Without a cell or a parent the ears stay upright.
            var isBelow = Object.GetAbove<GUIElement_NoviceAwardItem>() is { Object.Parent: { } row } && row.LocalPosition.Y < 0;
            look.spriteName = isBelow ? "gift ears low" : "gift ears";
            (look.width, look.height) = isBelow ? (340, 340) : (270, 270);
            Object.LocalPosition = new(0, isBelow ? 380 : 470, 0);
        }
    }

    /// <summary>Makes the door rattle: somebody behind it cannot wait.</summary>
    sealed class Rattles : Component
    {
        protected override void OnFrame()
        {
            // In every 1.9 seconds the door shakes for 0.55 and rests for 1.35. The swing starts
            // at up to 2.6 degrees and shrinks evenly, to 1.3 at 0.275 seconds and to nothing at
            // 0.55, so it comes to rest without a jerk. There are about four swings.
            var time = Time.RealNow % 1.9f;
            Object.LocalEulerAngles = new(0, 0, time < 0.55f ? 2.6f * MathF.Sin(time * 46) * (1 - time / 0.55f) : 0);
        }
    }

    /// <summary>The creak of a little door, whose hinge has waited for this.</summary>
    [Asset("Sounds/little_door")]
    static Sound Creak() => Track.Cook("little_door", 0.6f, -21, t =>
        t.Noise(0, 0.04f, 1800, 1200, 0.4f, 0.4f, 0.001f, 8).Tone(0.04f, 0.3f, 420, 760, 0.3f, Wave.Saw, 0.06f, 3, tremble: 0.08f)
            .Tone(0.34f, 0.14f, 170, 90, 0.6f, Wave.Triangle, 0.001f, 7));

    // ---- the next rank ----

    [Asset("Pieces/GradeAward")]
    static SceneObject NextRank()
    {
        GiftSigns.Add();
        var piece = Piece<GUIPiece_GradeAward>("GUIPiece_GradeAward", depth: 70);
        var root = piece.Object;
        Veil(root, 0.6f);
        // No tall size is given, so Fitted uses 2500 by 1400 in tall windows as well.
        var tag = root.AddNode("Fitted").With<Fitted>(fit => (fit.width, fit.height) = (2500, 1400)).AddGroup("Label", 0, 0).Object;
        Pop(tag);
        // The string is placed by its middle. Turned by -52 degrees, its lower end comes to about
        // (-964, 287), which is the hole in the label at (-960, 290). A new length or angle needs
        // a new position.
        var thread = tag.AddBox("pill", -1420, 870, 1480, 22, Parcel.Ribbon, "String");
        (thread.depth, thread.Object.LocalRotation) = (1, Rotations.AboutZ(-52));
        // Sheet, ring, hole and string have the depths -2, -1, 0 and 1, so the string passes in
        // front of the hole.
        Sheet(tag, 0, 0, 2100, 1000).depth = -2;
        tag.AddSprite("disc", -960, 290, 96, 96, Colour.Hex("#F08A3A"), "Ring").depth = -1;
        tag.AddSprite("disc", -960, 290, 50, 50, DarkInk, "Hole").depth = 0;
        piece.LevelLabel = tag.AddLabel("", Heading, 0, 350, colour: Ink, name: "Rank").Fit(1650, 170);
        piece.widget = tag.AddGroup("Things", 0, 30, 1900, 460);
        piece.table = tag.AddNode("Row", 0, 30).Add<Table>();
        (piece.table.columns, piece.table.pivot, piece.table.padding) = (5, Pivot.Centre, new(10, 0));
        piece.gradeAwardItem = AssetStore.Load<GUIElement_GradeAwardItem>("Elements/RankGift");
        piece.closeButton = TextButton(tag, "go", "OK", 0, -345, 620);
        return root;
    }

    [Asset("Elements/RankGift")]
    static SceneObject RankGift()
    {
        var root = ListTemplates.Root("RankGift");
        // An empty group that reserves 430 by 440 for the gift, wider than its picture and its
        // labels may become.
        root.AddGroup("Room", 0, 0, 430, 440);
        var gift = root.Add<GUIElement_GradeAwardItem>();
        gift.IconSprite = root.AddSprite("", 0, 70, 270, 270, name: "Picture");
        gift.NameLabel = root.AddLabel("", 70, 0, -190, colour: Ink, name: "Name").Fit(410, 130);
        gift.NumLabel = root.AddLabel("", 84, 0, -80, name: "Number").Outline(18).Fit(400, 100);
        // The number overlaps the lower edge of the picture and has to be in front of it.
        gift.NumLabel.depth = 2;
        return root;
    }

    /// <summary>
    /// Each row has a key and then the same six languages in the same order. Keep the keys as they
    /// are, since texts are looked up by them, as AddHeading does with CALENDAR_TITLE, and keep {0}
    /// in each translation, where the rank is filled in.
    /// </summary>
    [Asset("Texts/calendar")]
    static TextTable Texts() => new("""
        CALENDAR_TITLE | One door a day | Jeden Tag ein Türchen | Une porte par jour | Una porta al giorno | Una puerta al día | 每天一扇门
        GRANDEAWARD_CURRENTRANK | Rank {0} brings: | Rang {0} bringt: | Le rang {0} apporte : | Il grado {0} porta: | El rango {0} trae: | 等级 {0} 的礼物：
        MAX_COMBO | Higher combo | Höhere Combo | Combo plus haut | Combo più alta | Combo más alto | 更高连击
        """);
}
