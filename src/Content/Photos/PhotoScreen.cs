/*
 * Builds what belongs to taking a photo: the viewfinder screen, the card that shows the result,
 * and the offer that appears during the game. GamePhoto creates the screen, sets the camera's
 * limits and lets the Add methods hang touch, finder, tools and notices below its root, storing
 * each in a field of the screen. The finder's marks are anchored to one frame, and Shelf places
 * the tools by that frame's edge or in a row below. Paper makes the white-edged photo for the card
 * and also for the album, so a change to its proportions reaches both.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The viewfinder of an old camera, and what happens around it.</summary>
static class PhotoScreen
{
    const float ShutterSize = 330, ToolSize = 210;

    [Asset("Screens/GamePhoto")]
    static SceneObject GamePhoto()
    {
        PhotoSprites.Add();
        var screen = Screen<GUIScreen_GamePhoto>("GUIScreen_GamePhoto", depth: 20);
        screen.minTransitionDuration = 0.5f;
        (screen.cropHidePosition, screen.cropHideDuration, screen.cropShowDuration, screen.defaultZ) = (new Vector3(-1175, 0, 0), 0.5f, 0.6f, -25);

        // The game's own photos are usually taken from ahead and from below, and players begin with such a view, too: it shows his face, the sky, and what is
        // hunting him, and rather less of the ground.
        (screen.automaticOrbitYawRange, screen.automaticOrbitPitchRange) = (new(-45, -25), new(-17, -10));
        (screen.automaticPanXRange, screen.automaticPanYRange, screen.automaticZoomRange) = (new(-0.3f, 0.3f), new(-0.3f, 0), new(0.7f, 1.5f));

        // Limits for the camera. Further round, it would show the flat ends of the hunters; further down, the snow's cut face would hide the rider.
        screen.yawLimit = new(-55, 45);
        // Pairs of a yaw and the lowest pitch there: at -45 the camera may go down to -25, from
        // straight on only to -8, and at 40 it has to stay at 8 or above.
        screen.lowestPitches = [new(-45, -25), new(0, -8), new(40, 8)];
        var root = screen.Object;
        AddTouch(root, screen);
        AddFinder(root, screen);
        AddTools(root, screen);
        AddNotices(root, screen);
        (screen.quietCameraSounds, screen.loudCameraSounds) = (SoundTemplates.Load(["camera_hum"]), SoundTemplates.Load(["camera_whirr"]));
        (screen.focusSounds, screen.shootSounds) = (SoundTemplates.Load(["camera_focus"]), SoundTemplates.Load(["camera_shutter"]));
        return root;
    }

    static void AddTouch(SceneObject root, GUIScreen_GamePhoto screen)
    {
        var touch = root.AddGroup("Touch");
        touch.anchor = new Anchor { stretchWidth = true, stretchHeight = true };
        touch.depth = -100;
        touch.Object.Add<TouchArea>();
        var hands = screen.touchInteraction = touch.Object.Add<GUITouchInteraction>();
        // Dragging starts from a yaw of -35 and a pitch of -15, both inside the automatic ranges
        // set in GamePhoto. The vertical sensitivity is negative, so a drag upwards lowers the
        // pitch. The names tell the two kinds of drag apart.
        hands.dragSettings =
        [
            new() { name = "rotate", dragX = new() { defaultValue = -35 }, dragSensitivityX = 90, dragY = new() { defaultValue = -15, limit = new(-25, 50) },
                dragSensitivityY = -60 },
            new() { name = "pan", dragX = new(), dragSensitivityX = 2.5f, dragY = new(), dragSensitivityY = 2.5f },
        ];
        (hands.zoom.defaultValue, hands.zoom.limit, hands.zoomSensitivity) = (1, new(0.4f, 3), 3);
        (hands.allowRotate, hands.rotate.limit) = (true, new(-45, 45));
    }

    // ---- the finder ----

    static void AddFinder(SceneObject root, GUIScreen_GamePhoto screen)
    {
        var frame = root.AddGroup("Finder", 0, 0, 3200, 1800);
        screen.viewWidget = frame;
        // The marks are in a group of their own so that only they fade. The frame stays out of the
        // transition, as the marks and the shelf are measured by it.
        var inside = frame.Object.AddGroup("Marks");
        screen.viewTransitions = [Hidden(Fade(inside.Object, 0.4f))];

        // Beside the photo the world is dimmed.
        foreach (var side in (ReadOnlySpan<int>)[0, 1])
        {
            // Each bar is tied to one side of the frame and has its pivot on that side, so its
            // 3000 reach outward and never over the photo. Tied has to come first, because it
            // creates the anchor that the next line changes.
            var bar = Tied(side == 0 ? "Left" : "Right", side, 0.5f, inside.Object.AddBox("box", 0, 0, 3000, 100, DarkInk.WithAlpha(0.55f)));
            (bar.pivot, bar.anchor!.stretchHeight, bar.anchor.margin) = (side == 0 ? Pivot.Right : Pivot.Left, true, new(0, -200));
        }
        for (var i = 1; i <= 2; i++)
        {
            // Divides by 3f, not 3: whole numbers would give 0 for both lines instead of one third
            // and two thirds.
            Tied("Upright", i / 3f, 0.5f, inside.Object.AddBox("box", 0, 0, 4, 100, Colour.White.WithAlpha(0.22f))).anchor!.stretchHeight = true;
            Tied("Level", 0.5f, i / 3f, inside.Object.AddBox("box", 0, 0, 100, 4, Colour.White.WithAlpha(0.22f))).anchor!.stretchWidth = true;
        }
        for (var i = 0; i < 4; i++)
        {
            // Whole division gives the column and the remainder gives the row, with 0 at the left
            // and at the bottom. For i = 1 that is the upper left corner, moved inward by (110,
            // -110) and not mirrored, as the sprite is drawn for that corner. The others are
            // flipped to match.
            var corner = Tied("Corner", i / 2, i % 2, inside.Object.AddSprite("finder corner", 0, 0, 170, 170));
            corner.anchor!.offset = new Vector2(i / 2 == 0 ? 110 : -110, i % 2 == 0 ? 110 : -110);
            corner.Object.LocalScale = new Vector3(i / 2 == 0 ? 1 : -1, i % 2 == 0 ? -1 : 1, 1);
        }
        Tied("Middle", 0.5f, 0.5f, inside.Object.AddSprite("finder middle", 0, 0, 300, 300, Colour.White.WithAlpha(0.7f)));

        T Tied<T>(string name, float x, float y, T mark) where T : Widget
        {
            mark.Object.Name = name;
            // Replaces the whole anchor, so stretching, margin or offset must be set after Tied
            // returns.
            mark.anchor = new Anchor { target = frame, at = new Vector2(x, y) };
            return mark;
        }
    }

    // ---- buttons and tools ----

    static void AddTools(SceneObject root, GUIScreen_GamePhoto screen)
    {
        var shelf = root.AddNode("Tools").Add<Shelf>();
        (screen.takePhotoButton, var shutter) = Place("go", "icon camera", ShutterSize, new(0, -420), new(0, 0));
        screen.takePhotoButton.navigation.priority = 3;
        (screen.cancelButton, var cancel) = Place("usual", "icon cross", ToolSize, new(0, 690), new(880, 0));
        (screen.rotateButton, var rotate) = Place("usual", "icon turn", ToolSize, new(0, 400), new(-880, 0));
        (screen.panButton, var pan) = Place("usual", "icon shift", ToolSize, new(0, 160), new(-640, 0));
        (screen.eyeButton, var eye) = Place("usual", "icon eye", ToolSize, new(0, -80), new(-400, 0));
        (screen.zoomButton, var zoom) = Place("usual", "icon zoom", ToolSize, new(0, -80), new(-400, 0));
        // These four are switches and need a theme with an "on" look, unlike shutter and cancel.
        // Eye and zoom were given the same places, (0, -80) and (-400, 0), so they would cover
        // each other if both were shown.
        foreach (var tool in (ReadOnlySpan<GUIButton>)[screen.rotateButton, screen.panButton, screen.eyeButton, screen.zoomButton])
            tool.Theme = SwitchTheme("usual", "go", isRound: true);
        screen.cameraControlsTransitions = [shutter, cancel, rotate, pan, eye, zoom];

        // A sign for the tool in use: with keys or a game pad there is only one at a time.
        var hand = shelf.Put(root.AddNode("In hand"), Vector2.Zero, Vector2.Zero).AddGroup("Sign", 0, 0, 420, 420).Object;
        screen.cameraToolTransition = Hidden(Pop(hand));
        hand.AddSprite("disc", 0, 0, 300, 300, Sun, "Ground");
        screen.cameraToolSprite = hand.AddSprite("icon turn", 0, 0, 170, 170, Ink, "Tool");
        for (var i = 0; i < 4; i++)
        {
            // Places the arrows 205 from the middle at 0, 90, 180 and 270 degrees, and turns each
            // by the same angle so that it points outward.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 2);
            hand.AddSprite("icon arrow", cos * 205, sin * 205, 90, 90, name: "Way").Object.LocalRotation = Rotations.AboutZ(i * 90);
        }

        (GUIButton, GUITransition) Place(string kind, string icon, float size, Vector2 beside, Vector2 below)
        {
            // Shelf moves the outer node while the transition works on the holder inside, so a
            // button can pop up while the layout changes.
            var holder = shelf.Put(root.AddNode(icon), beside, below).AddGroup("Holder").Object;
            var button = IconButton(holder, kind, icon, 0, 0, size, isRound: true);
            // Relies on IconButton having put the icon first in the button's content, so that the
            // icon takes the button's tint.
            button.contentTintWidgets = [button.content![0].Get<Sprite>()];
            return (button, Hidden(Pop(holder)));
        }
    }

    /// <summary>Puts buttons and tools in a column beside the viewfinder or, if there is no room beside it, in a row at the window's lower edge.</summary>
    sealed class Shelf : Adaptive
    {
        const float FromFinder = 330, FromBelow = 230;

        /// <summary>
        /// Three lists that run in step: entry i of each belongs to the same thing. Adapt reads
        /// them by one index, so things may be added through Put only.
        /// </summary>
        public List<SceneObject> things = [];
        public List<Vector2> beside = [], below = [];

        public SceneObject Put(SceneObject thing, Vector2 placeBeside, Vector2 placeBelow)
        {
            things.Add(thing);
            beside.Add(placeBeside);
            below.Add(placeBelow);
            return thing;
        }

        protected override void Adapt()
        {
            var isNarrow = GUIScreen_GamePhoto.IsNarrow;
            // Falls back to 0, the middle of the canvas, when there is no such screen to ask.
            var edge = GUIScreen.Get<GUIScreen_GamePhoto>()?.FinderEdge ?? 0;
            // Beside the finder, the column stands 330 from its edge or, if that is less, halfway
            // to the window's edge. With an edge of 1600, a canvas of 4000 gives min(1930, 1800) =
            // 1800, and one of 4800 gives 1930. The origin is the canvas's middle, so the row's
            // height counts 230 up from minus half the height.
            var middle = isNarrow ? new Vector2(0, FromBelow - Canvas.Height / 2) : new Vector2(MathF.Min(edge + FromFinder, (edge + Canvas.Width / 2) / 2), 0);
            for (var i = 0; i < things.Count; i++) things[i].LocalPosition = new Vector3(middle + (isNarrow ? below : beside)[i], 0);
        }
    }

    // ---- the flash, and what went wrong ----

    static void AddNotices(SceneObject root, GUIScreen_GamePhoto screen)
    {
        var flash = root.AddGroup("Flash").Object;
        // A high depth, so that the white covers finder, tools and notices alike.
        flash.Add<Panel>().depth = 100;
        screen.flashTransition = Hidden(Fade(flash, 0.6f));
        Ground(flash, 1).colour = Colour.White;

        var notice = root.AddGroup("Failure", 0, 0, 1500, 320).Object;
        screen.failureTransition = Hidden(Pop(notice));
        Sheet(notice, 0, 0, 1500, 320);
        Term(notice, "PHOTO_LOST", 90, 0, 0, colour: Ink).Fit(1320, 240);
    }

    // ---- the card ----

    [Asset("Pieces/GameTrickShotPhoto")]
    static SceneObject Card()
    {
        var piece = Piece<GUIPiece_GameTrickShotPhoto>("GUIPiece_GameTrickShotPhoto");
        (piece.depthSmall, piece.depthLarge) = (30, 70);
        var root = piece.Object;
        // The piece moves the pivot between its nodes, while the hovering works on the card inside
        // and adds to that.
        piece.photoPivot = root.AddNode("Pivot");
        var card = piece.photoPivot.AddNode("Card");
        piece.photoHover = card.Add<HoverRotate>();
        (piece.photoHover.hoverMagnitude, piece.photoHover.rotateMagnitude) = (30, new Vector3(0, 0, 5));
        (piece.photoHover.hoverFrequencyMin, piece.photoHover.hoverFrequencyMax) = (0.5f, 0.9f);
        piece.photo = Paper(card, 1800);
        var gleam = card.AddGroup("Gleam").Object;
        piece.gleam = Hidden(Fade(gleam, 0.35f));
        // Matches the paper that Paper draws for a size of 1800: 1800 * 1.16 = 2088, and 1800 *
        // -0.04 = -72. If the card's size changes, these have to change with it.
        gleam.AddSprite("photo paper", 0, -72, 2088, 2088, Colour.White, "Edge").depth = 5;
        gleam.AddSprite("glow", 0, 0, 2500, 2500, Colour.White.WithAlpha(0.7f), "Light").depth = 4;

        piece.photoShowScaleSmall = 0.2f;
        // The slot has the size of the small card: 2088 * 0.2 is about 418, and its middle lies 14
        // below the node, as the paper's -72 * 0.2 does.
        piece.photoShowNodeSmall = root.AddSlot(Spot.Photo, static () => new(-209, -223, 418, 418));
        piece.photoShowNodeLarge = root.AddNode("Large");
        // Hangs below the small node, so it follows that slot. At 475 down, a card 418 high has
        // left its place entirely.
        piece.photoHideNode = piece.photoShowNodeSmall.AddNode("Gone", 0, -475);
        piece.photoSpinSpeed = new(260, 420);
        piece.photoHideSound = SoundTemplates.Load("photo_flutter");
        return root;
    }

    /// <summary>A square photo with a white edge that is wider at the bottom, as from an instant camera.</summary>
    public static Picture Paper(SceneObject parent, float size)
    {
        // Callers in other classes need not load the sprites first. Add is called again and again,
        // so it has to bear repetition.
        PhotoSprites.Add();
        parent.AddSprite("glow", size * 0.02f, -size * 0.07f, size * 1.3f, size * 1.38f, DarkInk.WithAlpha(0.4f), "Shadow");
        // The picture starts without a texture, and the caller keeps the returned Picture to fill
        // it. Its depth of 2 leaves room for the paper at 3 and for labels above.
        var photo = parent.AddNode("Photo").Add<Picture>();
        (photo.width, photo.height, photo.depth, photo.texture) = (size, size, 2, Texture.Nothing);

        // The frame lies on the photo and smooths its edges.
        parent.AddSprite("photo paper", 0, -size * 0.04f, size * 1.16f, size * 1.16f, Colour.Hex("#FBF7EF"), "Paper").depth = 3;
        return photo;
    }

    // ---- the offer ----

    /// <summary>The offer to take a photo: blades that close round the rider, in a ring that shows the time left.</summary>
    [Asset("Pieces/GameTrickShotTimer")]
    static SceneObject Offer()
    {
        PhotoSprites.Add();
        var piece = Piece<GUIPiece_GameTrickShotTimer>("GUIPiece_GameTrickShotTimer", depth: 35);
        piece.minHideDuration = 0.15f;
        // Three nested nodes part the jobs: this one follows the rider, the next takes the scale,
        // and the ring carries the transparency, so none of them disturbs another.
        piece.followPlayerPivot = piece.Object.AddNode("Rider");
        piece.scaleNode = piece.followPlayerPivot.AddNode("Scale");
        var ring = piece.scaleNode.AddGroup("Ring", 0, 0, 560, 560);
        piece.alphaWidget = piece.effectWidget = ring;
        ring.Object.AddSprite("shutter", 0, 0, 520, 520, DarkInk.WithAlpha(0.55f), "Blades");
        // At 580 against the 520 of the blades, the ring stands out by 30 all round. The radial
        // fill lets the piece shorten it as time runs out.
        piece.timerFillSprite = ring.Object.AddSprite("ring", 0, 0, 580, 580, Sun, "Time");
        piece.timerFillSprite.fill = FillMode.Radial;
        piece.timerFillSprite.depth = 1;
        piece.uiPickupEffect = AssetStore.Load<SceneObject>("Effects/sparks_wide");
        (piece.showSounds, piece.showSoundDelay) = ([SoundTemplates.Load("photo_offer")], 0.1f);
        return piece.Object;
    }
}
