/*
 * Builds the cupboard in which parcels are listed, the template for one parcel in it, and the note
 * that appears when a parcel has been delivered. Build paints the woodwork for one and for two
 * lower shelves, and hands the nodes for the parcels to GUIPiece_GiftList. Room then fits boards,
 * columns and clipping to the window and to the number of parcels, and the arrows read that
 * clipping in each frame to see whether parcels are out of sight. Small components on the nodes do
 * the moving: Wiggles for the parcels, HopsOut and Stamped for the note. The sound of the stamp,
 * the light behind the parcels and the words are made here too.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>
/// The cupboard for parcels. Today's parcel is on the upper shelf; Gran's and those of the mountains are on the lower one. In a tall, narrow window there are
/// two lower shelves.
/// </summary>
static class GiftShelf
{
    /// <summary>
    /// Step is the narrowest column in a wide window, and leaves 10 between entries of EntryWidth.
    /// RowWidth is Wide less 100 at either side; at full width, 2660 / 440 gives room for six whole
    /// parcels.
    /// </summary>
    const float Wide = 2860, High = 1640, Step = 440, EntryWidth = 430, RowWidth = 2660, RowHeight = 880;

    /// <summary>
    /// Height of the middle of the upper shelf, and of the middle of everything below it, relative to the middle of the cupboard in a wide window.
    /// </summary>
    const float First = 395, Others = -400;

    /// <summary>
    /// Columns in a tall, narrow window. With two lower shelves in view, six parcels can be seen
    /// there without scrolling.
    /// </summary>
    const int AcrossTall = 3;

    static readonly Colour s_wood = Colour.Hex("#F0935C"), s_edge = Colour.Hex("#C56A42"), s_shade = Colour.Hex("#7A3B36"), s_back = Colour.Hex("#73405E"),
        s_seam = Colour.Hex("#5E3150"), s_below = Colour.Hex("#8C3F4C"), s_cream = Colour.Hex("#FFE2A8");

    [Asset("Pieces/GiftList")]
    static SceneObject Build()
    {
        GiftSigns.Add();
        var piece = Piece<GUIPiece_GiftList>("GUIPiece_GiftList", depth: 60);
        var root = piece.Object;
        Veil(root, 0.7f);
        // The space to fit is 1640 + 110 = 1750 high, or 2630 with the second lower shelf.
        var shelf = root.AddNode("Fitted").With<Calendar.Fitted>(fit => (fit.width, fit.height, fit.tallWidth, fit.tallHeight) =
            (2400, High + 110, 2400, High + RowHeight + 110)).AddGroup("Shelf").Object;
        piece.transition = Slide(shelf, 0, -1900 - RowHeight);
        piece.transition.soundType = TransitionSoundType.Normal;
        // Both versions of the woodwork are built at once, and Room keeps the boards of both at
        // the right width.
        Paint(shelf.AddNode("Wide"), rows: 1);
        Paint(shelf.AddNode("High"), rows: 2);
        shelf.Add<Calendar.RightBoard>();
        shelf.With<Room>(room => room.list = piece);

        // Today's parcel has a node outside the grid, so it neither scrolls nor counts when Room
        // works out the columns.
        piece.GiftTransfrom = shelf.AddNode("First", 0, First);
        piece.entryTemplate = AssetStore.Load<GiftListEntry>("Elements/GiftListEntry");

        // In a narrow window, fewer parcels fit side by side. The arrows, the wheel, a finger or the keys bring in the others.
        var row = shelf.AddNode("Window", 0, Others);
        var content = row.AddNode("Scroll");
        var panel = content.Add<Panel>();
        (panel.depth, panel.clips, panel.clipSize) = (1, true, new(RowWidth, RowHeight));
        piece.scrollView = content.With<FollowsKeys>().Add<ScrollView>();
        (piece.scrollView.canMoveX, piece.scrollView.canMoveY, piece.scrollView.wheelStep) = (true, false, Step);
        // Lies behind the parcels and catches drags that begin in the gaps between them. It is two
        // rows high to cover both lower shelves in a tall window.
        var ground = row.AddGroup("Ground", 0, 0, RowWidth, 2 * RowHeight);
        ground.depth = -5;
        ground.Object.Add<TouchArea>();
        ground.Object.Add<DragScrollView>().scrollView = piece.scrollView;
        // This has to stay the first child of the scroll node, as the arrows look for the parcels
        // in Children[0].
        piece.entryTransform = content.AddNode("Others");
        piece.grid = piece.entryTransform.Add<Grid>();
        (piece.grid.cellWidth, piece.grid.cellHeight, piece.grid.pivot) = (Step, RowHeight, Pivot.Left);
        AddArrow(row, piece.scrollView, -1);
        AddArrow(row, piece.scrollView, 1);

        // The outer node is moved by Room.Edge as the cupboard changes its width; the button rests
        // at the origin of that node. Its own panel, at depth 3, lifts it above the row's panel at
        // depth 1.
        piece.CloseButton = IconButton(shelf.AddNode("Corner").With<Room.Edge>(), "usual", "icon cross", 0, 0, 200, isRound: true);
        piece.CloseButton.soundType = ButtonSoundType.Back;
        piece.CloseButton.navigation.priority = -1;
        piece.CloseButton.Object.Add<Panel>().depth = 3;
        return root;
    }

    /// <summary>Adds an arrow at one end of the row. It shows as long as there are more parcels beyond it.</summary>
    static void AddArrow(SceneObject row, ScrollView scroll, int side)
    {
        // MoreBehind is on the outer node and switches only the inner one on and off. It can
        // therefore go on checking while its arrow is hidden.
        var arrow = ArrowButton(row.AddNode(side < 0 ? "Back" : "On").With<MoreBehind>(more => (more.scroll, more.side) = (scroll, side)).AddNode("Arrow"),
            side < 0 ? 180 : 0);
        arrow.Object.Add<Panel>().depth = 3;
        arrow.navigation.priority = -2;
    }

    /// <summary>
    /// Belongs to one end of the row: side is -1 for the left and 1 for the right. Multiplying X by
    /// side turns both ends into the same question, how far out a parcel is.
    /// </summary>
    sealed class MoreBehind : Component
    {
        public ScrollView scroll = null!;
        public int side;

        /// <summary>
        /// Inactive objects are searched as well, since the arrow may be hidden when this runs.
        /// </summary>
        protected override void OnCreated() => GUIUtils.Listen(Object.GetBelow<GUIButton>(includeInactive: true), _ => Move());

        void Move()
        {
            var others = scroll.Object.Children[0];
            // The nearest of the hidden parcels. On the left, where side is -1, the smallest
            // product belongs to the greatest X. With nothing hidden, MinBy gives null and the row
            // stays where it is.
            var next = others.Children.Where(IsBehind).MinBy(parcel => side * parcel.Position.X);
            if (next is not null) scroll.Reveal(next);
        }

        /// <summary>Whether the middle of a parcel is out of sight beyond this end of the row.</summary>
        bool IsBehind(SceneObject parcel) => side * Object.Parent!.InverseTransformPoint(parcel.Position).X > scroll.Panel.clipSize.X / 2;

        protected override void OnFrame()
        {
            // Follows the edge of the clipped area, which Room changes: at a width of 2660, the
            // arrows are at -1340 and 1340.
            Object.LocalPosition = new(side * (scroll.Panel.clipSize.X / 2 + 10), 220, 0);
            var others = scroll.Object.Children[0];
            var isNeeded = false;
            for (var i = 0; i < others.ChildCount; i++) isNeeded |= IsBehind(others[i]);
            Object[0].SetActive(isNeeded);
        }
    }

    /// <summary>
    /// Makes the cupboard as wide as the window allows, with as many parcels side by side as can be seen whole. In a tall, narrow window, there are three.
    /// </summary>
    sealed class Room : Adaptive
    {
        /// <summary>
        /// Set by Build. Room reads the grid, the scroll view and the parcels through it.
        /// </summary>
        public GUIPiece_GiftList list = null!;

        /// <summary>
        /// The greatest width that one parcel can have, except in a tall, narrow window. If there are only a few, each gets more room and larger words.
        /// </summary>
        const float WidestStep = 700;

        (float Width, bool IsTall, int Count) m_fitted;

        /// <summary>
        /// Leaves 20 free on either side of the window: 1500 gives 1460, while 4000 gives the full
        /// 2860.
        /// </summary>
        internal static float Width => MathF.Min(Wide, Canvas.Width - 40);

        /// <summary>How much higher the top of the cupboard is in a tall, narrow window.</summary>
        internal static float Raised => IsTall ? RowHeight / 2 : 0;

        protected override void Adapt()
        {
            // The number of parcels is part of the comparison, so parcels added or removed later
            // lead to a new fit even if the window stays the same.
            var count = list.entryTransform!.ChildCount;
            // Without this, every call would go on to ResetPosition and undo the player's
            // scrolling.
            if (m_fitted == (Width, IsTall, count)) return;
            m_fitted = (Width, IsTall, count);
            // Includes the boards of the woodwork that is hidden at the moment, so that it has the
            // right width when it is shown.
            foreach (var board in Object.GetAllBelow<Board>(includeInactive: true)) board.Object.Get<Sprite>()!.width = Width - board.less;
            list.GiftTransfrom!.LocalPosition = new(0, First + Raised, 0);
            var view = list.scrollView!;
            // Keeps the 200 by which the row is narrower than the cupboard: a width of 1460 leaves
            // 1260 for parcels.
            view.Panel.clipSize = new(Width - Wide + RowWidth, IsTall ? 2 * RowHeight : RowHeight);
            var (grid, room) = (list.grid!, view.Panel.clipSize.X);
            grid.maxPerLine = IsTall ? AcrossTall : 0;
            // In a wide window with room for 2660, the number of columns is held between 4 (2660 /
            // 700, rounded up) and 6 (2660 / 440, rounded down). Two parcels get 665 each, five
            // get 532, and nine get about 443, with the rest reached by scrolling. In a tall
            // window, the room is simply divided by three.
            grid.cellWidth = room / (IsTall ? AcrossTall : Math.Clamp(count, MathF.Ceiling(room / WidestStep), MathF.Floor(room / Step)));
            // Has to come after the new cell size, or the parcels would keep their old places.
            grid.Reposition();
            list.FitTexts();

            // The soft edges are as wide as the free space on either side of a parcel.
            view.Panel.clipSoftness = new((grid.cellWidth - MathF.Max(EntryWidth, grid.cellWidth - list.textMargin)) / 2, 0);
            // A scroll position from before the change would no longer match the new columns.
            view.ResetPosition();
        }

        /// <summary>Stays at the upper right corner of the cupboard.</summary>
        internal sealed class Edge : Adaptive
        {
            protected override void Adapt() => Object.LocalPosition = new(Width / 2 - 100, High / 2 - 60 + Raised, 0);
        }
    }

    /// <summary>A board that gets wider along with the cupboard.</summary>
    sealed class Board : Component
    {
        /// <summary>
        /// How much narrower than the cupboard this board is. Plank sets it, and Room subtracts it
        /// at each fit.
        /// </summary>
        public float less;
    }

    /// <summary>
    /// Paints the woodwork with one or two lower shelves. Each further row adds RowHeight, shared
    /// equally between top and bottom, so the middle of the cupboard stays at 0.
    /// </summary>
    static void Paint(SceneObject shelf, int rows)
    {
        // The depth goes up by one with each piece, so the order of the calls is the order of
        // painting: what comes later covers what came before. Moving a call changes what is in
        // front.
        var (depth, more) = (-90, (rows - 1) * RowHeight);
        Plank("Rim", 0, High + more, 0, s_edge);
        Plank("Frame", 6, High + more - 24, 12, s_wood);
        Plank("Inside", 0, High + more - 120, 120, s_shade);
        Plank("Back", 390 + more / 2, 680, 170, s_back);
        // With two rows, these are centred at 180 and -700; with one, at -260.
        for (var row = 0; row < rows; row++) Plank("Back below", -260 + more / 2 - row * RowHeight, 560, 170, s_back);
        // Eleven seams, spread evenly about the middle: up to 1200 either way, or 1000 in the tall
        // version. They come after the back boards and before the shelf boards, and so run behind
        // the shelves.
        for (var i = 0; i < 11; i++) Fixed("Seam", (i - 5) * (rows > 1 ? 200 : 240), 80, 4, 1240 + more, s_seam);
        for (var row = 0; row < rows; row++)
        {
            // Shift of this row against the one in the wide version: 0 for a single row, 440 and
            // -440 for two.
            var y = more / 2 - row * RowHeight;
            Plank("Foot", y - 590, 340, 124, s_below);
            Plank("Upper board", y + 68, 52, 60, s_wood);
            Plank("Its shade", y + 32, 20, 60, s_edge);
            Plank("Lower board", y - 398, 52, 60, s_wood);
            Plank("Its edge", y - 434, 20, 60, s_edge);
        }

        void Plank(string name, float y, float height, float less, Colour paint)
        {
            // This width holds until the first fit. The Board added below lets Room find the plank
            // and change it.
            var plank = shelf.AddBox("box", 0, y, Wide - less, height, paint, name);
            plank.depth = depth++;
            plank.Object.Add<Board>().less = less;
        }

        // For pieces that keep their width and place whatever the window, as they get no Board.
        void Fixed(string name, float x, float y, float width, float height, Colour paint) => shelf.AddBox("box", x, y, width, height, paint, name)
            .depth = depth++;
    }

    /// <summary>One parcel on the shelf. Its origin is the middle of its column.</summary>
    [Asset("Elements/GiftListEntry")]
    static SceneObject Entry()
    {
        GiftSigns.Add();
        var root = ListTemplates.Root("GiftListEntry");
        // Makes the whole column sensitive to touch, so that a drag can also begin beside the
        // parcel or its words.
        root.AddGroup("Room", 0, 0, EntryWidth, 860).Object.Add<TouchArea>();
        root.Add<DragScrollView>();
        var entry = root.Add<GiftListEntry>();
        (entry.takenTextureName, entry.firstTheme) = ("asleep", Theme("go"));
        // These two names, after "Common/Textures/", are the paths of the textures made by Glow
        // and Shade below. A path has to be changed in both places.
        entry.FirstTexture = Ground("Texture/SaleGift/SaleGift_bakgroundYellow", 0, 0, 1180, 760);
        entry.BackgroundTexture = Ground("Texture/SaleGift/SaleGift_bakground", 0, 190, 420, 420);

        var lively = entry.liveliness = root.AddNode("Lively", 0, 210);
        for (var i = 0; i < 6; i++)
        {
            // Three rays on each side, with step going through -1, 0 and 1. The first is at (-188,
            // -114), tilted by 22 degrees; the second is level at (-188, -40). The product of side
            // and step makes the tilts mirror each other, so the rays fan out from the parcel.
            var (side, step) = (i < 3 ? -1 : 1, i % 3 - 1);
            var ray = lively.AddBox("pill", side * 188, step * 74 - 40, 34, 10, s_cream, "Ray");
            (ray.depth, ray.Object.LocalRotation) = (4, Rotations.AboutZ(side * step * 22));
        }

        entry.pictureButton = Button<GUIButton>(root, "usual", 0, 222, 390, 390, name: "Parcel");
        (entry.pictureButton.Theme, entry.pictureButton.sprite!.depth) = (GiftSigns.Bare, 3);
        entry.pictureButton.Object.Add<DragScrollView>();
        entry.pictureButton.navigation.priority = -1;
        // Wiggles turns the content of the button, so the picture rocks while the button itself
        // stays still. At depth 5, the picture is in front of the rays at 4 and the light at 1.
        entry.ContentTexture = NamedPicture(entry.pictureButton.content!.With<Wiggles>(), "", 0, 0, 380, 380);
        entry.ContentTexture.Object.Get<Picture>()!.depth = 5;

        var words = root.AddNode("Words", 0, -78);
        // Step - 26 = 414 keeps names in neighbouring columns apart even at the narrowest step.
        entry.labelDes = words.AddLabel("", 54, 0, 0, name: "Name").Fit(Step - 26, 82);
        entry.singlePrice = words.AddLabel("", 43, 0, -92, colour: s_cream, name: "From").Fit(Step - 26, 108);
        entry.iconSprite = words.AddSprite("", 0, 40, 10, 10, name: "Sign");
        entry.DailyButton = TextButton(root, "usual", "GIFT_TAKE", 0, -298, 360, 100);
        entry.DailyButton.contentLabels[0]!.Fit(280, 84).size = 56;
        entry.DailyButton.Object.Add<DragScrollView>();
        entry.DailyButton.navigation.priority = 1;

        // The check mark, the waiting time and the button are at almost the same spot, so showing
        // two of them together makes them overlap.
        entry.finishSprite = root.AddNode("Taken", 0, -290);
        entry.finishSprite.AddSprite("icon check", 0, 0, 120, 120, Colour.Hex("#A9F0A0"));
        var waits = root.AddNode("Waits", 0, -290);
        entry.TimeLabel = waits.AddLabel("", 84, 0, -30, name: "Time").Outline(16).Fit(560, 110);
        entry.DescriLabel = Term(waits, "GIFT_NEXT", 60, 0, 50, colour: s_cream).Fit(640, 80);

        // The first parcel has the whole upper shelf to itself.
        entry.firstPlaces =
        [
            new() { part = entry.pictureButton.Object, at = new(-590, -10, 0), scale = 1.62f }, new() { part = lively, at = new(-590, 20, 0), scale = 1.75f },
            new() { part = words, at = new(400, 250, 0), scale = 1.7f }, new() { part = entry.DailyButton.Object, at = new(400, -180, 0), scale = 1.5f },
            new() { part = entry.finishSprite, at = new(400, -180, 0), scale = 1.3f }, new() { part = waits, at = new(400, -170, 0), scale = 1.3f },
            new() { part = entry.FirstTexture.Object, at = new(-590, 0, 0) },
        ];
        return root;

        TextureResourceLoader Ground(string name, float x, float y, float width, float height)
        {
            var ground = NamedPicture(root, name, x, y, width, height);
            ground.Object.Get<Picture>()!.depth = 1;
            return ground;
        }
    }

    /// <summary>The parcel cannot keep still while there is something in it.</summary>
    sealed class Wiggles : Component
    {
        /// <summary>
        /// A head start of up to three seconds, drawn anew whenever the parcel is enabled, so that
        /// the parcels do not all rock in step.
        /// </summary>
        float m_phase;

        protected override void OnEnabled() => m_phase = Random.Shared.NextSingle() * 3;

        protected override void OnFrame()
        {
            // Awake means that the node with the rays is active. Without an entry above, or
            // without such a node, the parcel rests at an angle of 0.
            var isAwake = Object.GetAbove<GiftListEntry>() is { liveliness.ActiveSelf: true };
            var time = (Time.RealNow + m_phase) % 3;
            // Rocks during the first 0.6 of every 3 seconds, about three times to and fro. The
            // swing begins at up to 5 degrees and dies away: at 0.3 seconds it is at most 2.5.
            Object.LocalEulerAngles = new(0, 0, isAwake && time < 0.6f ? 5 * MathF.Sin(time * 32) * (1 - time / 0.6f) : 0);
        }
    }

    // ---- the light behind a parcel ----

    [Asset("Common/Textures/Texture/SaleGift/SaleGift_bakground")]
    static Texture Shade() => Light("shelf shade", Colour.Hex("#4A2440"), 0.5f);

    [Asset("Common/Textures/Texture/SaleGift/SaleGift_bakgroundYellow")]
    static Texture Glow() => Light("shelf light", Colour.Hex("#FFB54A"), 0.85f);

    /// <summary>A soft, round spot of this colour, without an edge.</summary>
    static Texture Light(string name, Colour colour, float strength)
    {
        const int Size = 96;
        return new PaintedTexture(name, Size, Size, () => Task.Run(() =>
        {
            var pixels = new uint[Size * Size];
            for (var i = 0; i < pixels.Length; i++)
            {
                // Distance from the middle of the texture to the middle of this pixel, where 1 is
                // the edge halfway along a side. Corners come to about 1.4, and the clamp below
                // makes them fully transparent.
                var away = new Vector2(i % Size + 0.5f - Size / 2f, i / Size + 0.5f - Size / 2f).Length() * 2 / Size;
                var share = Math.Clamp(1 - away, 0, 1);
                // The curve is flat at both ends, so neither a peak in the middle nor a rim shows.
                // Halfway out, share is 0.5 and the opacity is half of strength: 0.425 for the
                // yellow light.
                pixels[i] = colour.WithAlpha(strength * share * share * (3 - 2 * share)).ToRgba32();
            }
            return pixels;
        }))
        { isFinished = true };
    }

    // ---- the delivery note ----

    [Asset("Pieces/BuySucessTip")]
    static SceneObject Note()
    {
        var piece = Piece<GUIPiece_BuySucessTip>("GUIPiece_BuySucessTip", depth: 85);
        var root = piece.Object;
        Veil(root, 0.5f);
        var note = root.AddGroup("Note", 0, 0, 1400, 1440).Object;
        Pop(note);
        Sheet(note, 0, -60, 1400, 1560, "panel dark");
        Term(note, "GIFT_DELIVERED", 120, 0, 590).Fit(1200, 150);
        note.AddBox("pill", 0, 500, 1160, 8, Colour.White.WithAlpha(0.3f), "Line");

        // What was in the parcel hops out, one thing after another, in a glow of light.
        piece.openEffectWidget = note.AddSprite("glow", 0, 300, 1300, 620, Colour.Hex("#FFB54A").WithAlpha(0.35f), "Light");
        piece.openEffect = AssetStore.Load<SceneObject>("Effects/gift_burst");
        // Four empty pictures on one spot, each starting 0.12 seconds after the one before: at
        // 0.2, 0.32, 0.44 and 0.56.
        piece.pictures = [.. Enumerable.Range(0, 4).Select(i =>
        {
            var picture = note.AddSprite("", 0, 300, 280, 280, name: "Picture");
            picture.depth = 3;
            picture.Object.With<HopsOut>(hop => hop.delay = 0.2f + 0.12f * i);
            return picture;
        })];
        // Names and counts have the same size, top and height, so that their lines stay level. The
        // names end at -580 + 900 = 320, just where the counts begin at 580 - 260.
        piece.contentLabel = note.AddLabel("", 92, -580, 120, Pivot.TopLeft, name: "Names").Fit(900, 440);
        piece.countLabel = note.AddLabel("", 92, 580, 120, Pivot.TopRight, name: "Counts").Fit(260, 440);

        // The stamp comes down once the note is on screen, below the list of what was in the parcel.
        var stamp = note.AddGroup("Stamp", 380, -420, 460, 220);
        stamp.Object.LocalRotation = Rotations.AboutZ(14);
        // On the group, so that rim and word come down as one.
        stamp.Object.With<Stamped>();
        stamp.Object.AddSprite("gift stamp", 0, 0, 500, 500, Colour.Hex("#FF7A66"), "Rim").depth = 5;
        var text = Term(stamp.Object, "GIFT_STAMP", 84, 0, 4, colour: Colour.Hex("#FF7A66")).Fit(410, 130);
        text.depth = 6;
        piece.OKButton = TextButton(note, "go", "OK", 0, -690, 620);
        // Has the same place and size as the OK button, so only one of the two can be used at a
        // time.
        piece.wearButton = TextButton(note, "buy", "GIFT_WEAR", 0, -690, 620);
        piece.dressingSound = SoundTemplates.Load("hide");
        return root;
    }

    sealed class HopsOut : Component
    {
        const float Rise = 0.3f;

        internal float delay;
        float m_time;

        /// <summary>
        /// Starts afresh each time the picture is enabled. The scale of zero hides it until its
        /// delay is over.
        /// </summary>
        protected override void OnEnabled()
        {
            m_time = 0;
            Object.LocalScale = Vector3.Zero;
        }

        protected override void OnFrame()
        {
            m_time += Time.RealDelta;
            var share = Math.Clamp((m_time - delay) / Rise, 0, 1);
            // The sine makes it hop: at half time the scale is already 0.85, shortly before the
            // end it is slightly above 1, and it settles at 1.
            Object.LocalScale = new(share + 0.35f * MathF.Sin(share * MathF.PI));
        }
    }

    sealed class Stamped : Component
    {
        /// <summary>
        /// The stamp stays hidden for 0.45 seconds and lands at 0.57.
        /// </summary>
        const float Delay = 0.45f, Fall = 0.12f;

        float m_time;

        protected override void OnEnabled()
        {
            m_time = 0;
            Object.LocalScale = Vector3.Zero;
        }

        protected override void OnFrame()
        {
            var before = m_time;
            m_time += Time.RealDelta;
            if (m_time < Delay) return;
            // Falls towards the paper by shrinking: 2.6 times its size at first, 1.8 halfway, and
            // 1 from the landing on.
            Object.LocalScale = new(1 + 1.6f * Math.Max(0, 1 - (m_time - Delay) / Fall));
            // Comparing the time before and after this frame catches the landing even if a slow
            // frame jumps from 0.4 to 0.7, and plays the sound once each time the stamp is
            // enabled.
            if (before < Delay + Fall && m_time >= Delay + Fall) SoundManager.Instance?.PlaySound(SoundTemplates.Load("stamp"), SoundGroup.UI);
        }
    }

    [Asset("Sounds/stamp")]
    static Sound Stamp() => Track.Cook("stamp", 0.4f, -18, t => t.Tone(0, 0.2f, 170, 64, 0.8f, Wave.Triangle, 0.001f, 8)
        .Noise(0, 0.06f, 1400, 500, 0.5f, 0.4f, 0.001f, 8).Noise(0.16f, 0.1f, 2600, 1800, 0.1f, 0.3f, 0.02f, 4));

    /// <summary>
    /// The first column holds the keys that the buttons and labels above ask for. GIFT_TAKE is also
    /// on the button of the page for a look inside a parcel, so a new wording shows in both places.
    /// </summary>
    [Asset("Texts/gift_shelf")]
    static TextTable Texts() => new("""
        GIFT_TAKE | Take it | Nimm es | Prendre | Prendi | Recoger | 拿走
        GIFT_NEXT | The next one comes in | Das nächste kommt in | Le prochain arrive dans | Il prossimo arriva tra | El próximo llega en | 下一个还要等
        GIFT_DELIVERED | Delivered | Zugestellt | Livré | Consegnato | Entregado | 已送达
        GIFT_WEAR | Put it on | Anziehen | Porter | Indossa | Ponerse | 戴上
        GIFT_STAMP | YOURS | DEINS | À TOI | TUO | TUYO | 归你
        """);
}
