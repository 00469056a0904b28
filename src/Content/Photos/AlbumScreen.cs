/*
 * Builds the album screen, along with the templates for a print on the washing line and for the
 * sticker that marks it as new. Album lets AddTouch to AddEmpty hang their nodes below one root
 * and store them in the fields of GUIScreen_HubPhotos, which is how the screen finds them later.
 * AddStrip has to run before AddDeleting, because the second extends the list of transitions that
 * the first begins. The nested Adaptive classes fit the layout to the canvas: the photo and its
 * delete button both go by FillsRoom.Size and so keep together, while the strip follows the
 * canvas's width.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The album: a photo on the table, and all of them on the washing line below.</summary>
static class AlbumScreen
{
    /// <summary>
    /// The sheet of a print is 244 wide, PrintSize and 34 for its edges, so a spacing of 290 leaves
    /// 46 between neighbours to sway in.
    /// </summary>
    const float PhotoSize = 860, PhotoY = 160, StripY = 255, Spacing = 290, PrintSize = 210;

    [Asset("Screens/HubPhotos")]
    static SceneObject Album()
    {
        PhotoSprites.Add();
        AddSprites();
        var screen = Screen<GUIScreen_HubPhotos>("GUIScreen_HubPhotos", depth: 10);
        screen.cameraTargetSettings = Cabin.View;
        screen.titleText = "PHOTOS_TITLE";
        screen.audioSourceSettings = new AudioSourceSettings("album") { audioMixerGroup = "UI", use3DAttenuation = false };
        (screen.showPhotoSounds, screen.hidePhotoSounds, screen.zoomStretchSounds) =
            (SoundTemplates.Load(["photo_lay"]), SoundTemplates.Load(["photo_take"]), SoundTemplates.Load(["photo_stretch"]));
        var root = screen.Object;
        AddTouch(root, screen);
        AddPhoto(root, screen);
        AddStrip(root, screen);
        AddDeleting(root, screen);
        AddEmpty(root, screen);
        screen.backButton = BackButton(root).Object.Get<GUIButton>();
        return root;
    }

    static void AddSprites()
    {
        // Album and Print both call this, so that either can be loaded first. One name stands for
        // the whole set: a sprite added above this line would be drawn again on the second call.
        if (SpriteAtlas.Has("print")) return;
        var sheet = new SpriteDrawing(300, 300).Box(10, Colour.Hex("#FBF7EF"), Colour.Hex("#EFE8DC"));
        SpriteAtlas.Add("print", sheet);
        // The dark box goes first and, with insets of -14, reaches beyond the paper drawn over it.
        // What is left of it shows as a rim.
        SpriteAtlas.Add("print focused", new SpriteDrawing(300, 300).Box(26, DarkInk, DarkInk, left: -14, above: -14, right: -14, below: -14)
            .Box(10, Colour.Hex("#FBF7EF"), Colour.Hex("#EFE8DC")));
        SpriteAtlas.Add("photo focused", new SpriteDrawing(300, 300).Box(30, Sun, Ember, left: -20, above: -20, right: -20, below: -20));

        // A corner of the cardboard box that the photos came in.
        SpriteAtlas.Add("cardboard", new SpriteDrawing()
            .Paint(Shape.Polygon(2, new(-50, 50), new(34, 50), new(-50, -34)), Colour.Hex("#D9A877"), Colour.Hex("#B27F56"))
            .Paint(Shape.Path("M-46 24L8 24M-46 4L-12 4", 1.6f), Colour.Hex("#8E5E40").WithAlpha(0.5f), Colour.Hex("#8E5E40").WithAlpha(0.5f)));
    }

    static void AddTouch(SceneObject root, GUIScreen_HubPhotos screen)
    {
        var touch = root.AddGroup("Touch");
        touch.anchor = new Anchor { stretchWidth = true, stretchHeight = true };
        touch.depth = -100;
        touch.Object.Add<TouchArea>();
        var hands = screen.photoTouchInteraction = touch.Object.Add<GUITouchInteraction>();
        // A drag carries the photo up to 900 sideways but only 260 up or down. The zoom has no
        // delay such as Pull gives, and it returns to exactly 1, since both ends of its default
        // limit are 1.
        hands.dragSettings = [new() { name = "photo", dragX = Pull(900), dragSensitivityX = 1800, dragY = Pull(260), dragSensitivityY = 1800 }];
        (hands.zoom.defaultValue, hands.zoom.limit, hands.zoom.returnToDefault, hands.zoom.returnToDefaultDelay, hands.zoom.defaultLimit,
            hands.zoomSensitivity) = (1, new(0.8f, 4), true, 0, new(1, 1), 3);

        // Once released, the photo waits a moment before it springs back: until then, its speed tells whether it was flicked.
        static MomentumScalar Pull(float reach) => new() { limit = new(-reach, reach), returnToDefault = true, returnToDefaultDelay = 0.08f };
    }

    static void AddPhoto(SceneObject root, GUIScreen_HubPhotos screen)
    {
        foreach (var side in (ReadOnlySpan<int>)[0, 1])
        {
            // Side 0 is tied to the left edge and side 1 to the right, each 260 inward. The same
            // sprite serves both, so the right one is mirrored with a scale of -1.
            var end = Corner(root, side, 0.5f, side == 0 ? 260 : -260, 500, "End").AddSprite("cardboard", 0, 0, 900, 900);
            end.Enabled = false;
            end.Object.LocalScale = new Vector3(side == 0 ? 1 : -1, 1, 1);
            if (side == 0) screen.photoBookendLeft = end;
            else screen.photoBookendRight = end;
        }
        screen.photoShowNode = root.AddNode("Here", 0, PhotoY).With<FillsRoom>();
        // New and Gone share a place far below, so a photo comes from where the last one went.
        // These four nodes keep a scale of 1, as FillsRoom is on "Here" alone.
        screen.photoEnterNode = root.AddNode("New", 0, -1700);
        screen.photoExitNode = root.AddNode("Gone", 0, -1700);
        screen.photoLeftNode = root.AddNode("Left", -2900, PhotoY);
        screen.photoRightNode = root.AddNode("Right", 2900, PhotoY);

        // Two nodes, one in the other: the screen holds the pivot, and the hovering turns the
        // sheet inside it. On a single node, each would overwrite the other's position.
        var pivot = screen.photoPivot = root.AddNode("Photo");
        pivot.Add<Panel>().depth = 5;
        var sheet = pivot.AddNode("Sheet");
        screen.photoHover = sheet.Add<HoverRotate>();
        (screen.photoHover.hoverMagnitude, screen.photoHover.rotateMagnitude) = (9, new Vector3(0, 0, 1.6f));
        (screen.photoHover.rotateFrequencyMin, screen.photoHover.rotateFrequencyMax) = (0.12f, 0.2f);

        // A frame that shows when the photo is selected with keys or a game pad. A finger needs no frame.
        var frame = sheet.AddBox("", 0, -PhotoSize * 0.04f, PhotoSize * 1.08f, PhotoSize * 1.16f, name: "Frame");
        // The box has no sprite of its own, and the theme names sprites for the focused states
        // only, so nothing is drawn until the button has the focus.
        var button = screen.photoButton = frame.Object.Add<GUIButton>();
        (button.sprite, button.Theme) = (frame, new GUIButtonTheme("photo")
        {
            normalFocusedSpriteName = "photo focused",
            pressedFocusedSpriteName = "photo focused"
        });
        screen.photo = PhotoScreen.Paper(sheet, PhotoSize);
        // The picture ends at -0.5 of its size, so -0.56 puts the number on the paper's wide lower
        // edge. It needs a depth of 4 because the paper has 3.
        screen.indexLabel = sheet.AddLabel("", 62, PhotoSize * 0.48f, -PhotoSize * 0.56f, Pivot.Right, Quiet, "Number");
        screen.indexLabel.depth = 4;
    }

    /// <summary>Enlarges the photo in a tall, narrow window, where there is height to spare between the headline and the washing line.</summary>
    sealed class FillsRoom : Adaptive
    {
        const float HeightTaken = 800, WidthTaken = 800, Paper = 1000;

        /// <summary>
        /// Grows only when both sides of the canvas exceed 1800, and never falls below 1. A canvas
        /// of 2400 by 3000 gives min(2200, 1600) / 1000 = 1.6, while 3200 by 1800 gives 1. It is
        /// static so that BesidePhoto can use it without looking for the photo's node.
        /// </summary>
        public static float Size => MathF.Max(1, MathF.Min(Canvas.Height - HeightTaken, Canvas.Width - WidthTaken) / Paper);

        protected override void Adapt() => Object.LocalScale = new Vector3(Size);
    }

    /// <summary>Stays at the photo's lower left corner.</summary>
    sealed class BesidePhoto : Adaptive
    {
        /// <summary>
        /// Half the frame's width is 0.54 of the photo, and the gap beyond it shrinks once the
        /// photo is enlarged. At size 1 the place is (-669.4, -170), at size 1.6 it is (-893,
        /// -368). The formula repeats the frame's proportions from AddPhoto, so both must change
        /// together.
        /// </summary>
        protected override void Adapt() => Object.LocalPosition =
            new Vector3(-PhotoSize * 0.54f * FillsRoom.Size - (FillsRoom.Size > 1 ? 150 : 205), PhotoY - 330 * FillsRoom.Size, 0);
    }

    // ---- the washing line ----

    static void AddStrip(SceneObject root, GUIScreen_HubPhotos screen)
    {
        var place = Corner(root, 0.5f, 0, 0, StripY, "Strip").AddGroup("Line", 0, 0, 100, 100).Object;
        var shown = Hidden(Slide(place, 0, -700));
        place.AddBox("pill", 0, 152, 5200, 14, Colour.Hex("#F3E0C0"), "Rope");
        place.AddBox("pill", 0, 147, 5200, 5, Colour.Hex("#A98860"), "Rope's shade").depth = 1;

        // The washing line can be dragged from anywhere on this ground.
        var ground = place.AddGroup("Ground", 0, 0, 5200, 420).Object;
        ground.Add<TouchArea>();
        var content = place.AddNode("Scroll");
        var panel = screen.scrollPanel = content.Add<Panel>();
        (panel.depth, panel.clips, panel.clipSize) = (1, true, new Vector2(3200, 520));
        screen.scrollView = content.Add<ScrollView>();
        (screen.scrollView.canMoveX, screen.scrollView.canMoveY) = (true, false);
        ground.Add<DragScrollView>().scrollView = screen.scrollView;
        // WholeWidth takes the Panel and the ScrollView from its own object and relies on finding
        // both, so it belongs on this node with them. The clip width of 3200 above is just what it
        // starts from.
        content.With<WholeWidth>();

        // The strip can be scrolled from "Begin", a little to the left of the first photo, to the end of the list, whose width counts all photos, even those
        // switched off.
        content.AddGroup("Begin", -60, 0, 1, 100);
        var list = content.AddGroup("Photos", Spacing / 2, 0, 1, 100);
        list.pivot = Pivot.Left;
        screen.photoList = list.Object.AddList("Elements/Print", GUIElementList.Alignment.Left, Spacing, 14);
        (screen.photoThumbnailVisibleHalfWidth, screen.photoListOffscreenMomentum) = (Spacing / 2, 1700);
        screen.transitions = [shown];
    }

    /// <summary>Makes the strip reach from one edge of the window to the other.</summary>
    sealed class WholeWidth : Adaptive
    {
        protected override void Adapt()
        {
            // A reference into the panel's own clip size, not a copy: assigning to it below is
            // what resizes the strip. If the width is unchanged, the strip is left where the
            // player scrolled it.
            ref var width = ref Object.Get<Panel>()!.clipSize.X;
            if (width == Canvas.Width) return;

            // Whatever hangs at the left edge stays there.
            var (view, wider) = (Object.Get<ScrollView>()!, Canvas.Width - width);
            // The difference has to be taken before this line, because afterwards the reference
            // already reads the new width and the result would be 0.
            width = Canvas.Width;
            // The clip area grows to both sides alike, so its left edge moves by half the
            // difference. From 3200 to 4000 the content goes 400 to the left, and in a narrower
            // window it goes to the right. The bounds are checked afterwards, since this move can
            // leave them.
            view.MoveBy(new Vector2(-wider / 2, 0));
            view.RestrictWithinBounds(instant: true);
        }
    }

    [Asset("Elements/Print")]
    static SceneObject Print()
    {
        AddSprites();
        var root = ListTemplates.Root("Print");
        var print = root.Add<GUIElement_HubPhotoThumbnail>();

        print.selectedColour = Sun;

        // The print hangs from its peg.
        var hanging = root.AddNode("Hanging", 0, 150).With<Swaying>();
        // The node sits at the peg, 150 up, and the sheet 150 below it, so turning the node swings
        // the sheet from the peg. With the photo 8 above the sheet's middle, the edges are 17 at
        // the sides, 20 above and 36 below.
        var face = hanging.AddBox("print", 0, -150, PrintSize + 34, PrintSize + 56, name: "Sheet");
        face.Object.Add<TouchArea>();
        // Prints lie over the strip's ground with touch areas of their own, so they need this as
        // well for a drag that begins on one of them.
        face.Object.Add<DragScrollView>();
        print.button = face.Object.Add<GUIButton>();
        (print.button.sprite, print.button.soundType) = (face, ButtonSoundType.Subtle);
        print.button.Theme = new GUIButtonTheme("print")
        {
            normalSpriteName = "print", pressedSpriteName = "print", normalFocusedSpriteName = "print focused",
            pressedFocusedSpriteName = "print focused"
        };
        // The depths stack up as blank 1, camera 2 and photo 3, so a loaded photo covers the sign
        // for a missing one.
        var blank = face.Object.AddBox("box", 0, 8, PrintSize, PrintSize, Colour.Hex("#D9D3E6"), "Undeveloped");
        blank.depth = 1;
        blank.Object.AddSprite("icon camera", 0, 0, 100, 100, Colour.White.WithAlpha(0.7f)).depth = 2;
        print.loadingObject = blank.Object;
        print.thumbnailTexture = face.Object.AddNode("Photo", 0, 8).Add<Picture>();
        (print.thumbnailTexture.width, print.thumbnailTexture.height, print.thumbnailTexture.depth, print.thumbnailTexture.texture) =
            (PrintSize, PrintSize, 3, Texture.Nothing);
        hanging.AddBox("round box", 0, 2, 30, 84, Colour.Hex("#E8B77A"), "Peg").depth = 4;
        hanging.AddBox("box", 0, -10, 30, 8, Colour.Hex("#8E5E40"), "Spring").depth = 5;
        // Hangs from the swaying node, not from the root, so that the sticker moves along with its
        // print.
        print.newObject = ListTemplates.Put(hanging, "Elements/NewSticker", 106, -52);
        return root;
    }

    /// <summary>Lets the print sway: there is a draught in the cabin.</summary>
    sealed class Swaying : Component
    {
        protected override void OnFrame()
        {
            // The parent's place in the list shifts the phase, so neighbours do not swing in step,
            // and also gives each print a fixed tilt of up to 1.5 degrees. Together with the swing
            // of 2.2, no print turns further than 3.7 degrees. It must sit on a child node,
            // because a root has no parent to read.
            var place = Object.Parent!.LocalPosition.X;
            Object.LocalRotation = Rotations.AboutZ(2.2f * MathF.Sin(Time.RealNow * 1.1f + place * 0.013f) + 1.5f * MathF.Sin(place * 7.7f));
        }
    }

    [Asset("Elements/NewSticker")]
    static SceneObject NewSticker()
    {
        var root = ListTemplates.Root("NewSticker");
        var sticker = root.Add<GUINewSticker>();
        // The component stays on the root and only the pivot is switched off, so the sticker can
        // be shown later by its own component.
        sticker.pivot = root.AddNode("Pivot");
        sticker.pivot.AddSprite("burst", 0, 0, 96, 96, Colour.Hex("#E84A5E")).depth = 6;
        var sign = sticker.pivot.AddSprite("icon star", 0, 2, 56, 56, name: "Sign");
        sign.depth = 7;
        sticker.pivot.SetActive(false);
        return root;
    }

    // ---- deleting a photo ----

    static void AddDeleting(SceneObject root, GUIScreen_HubPhotos screen)
    {
        // BesidePhoto writes the position of the outer node and the transition works on the group
        // within, so neither undoes the other.
        var place = root.AddNode("Corner of the photo").With<BesidePhoto>().AddGroup("Delete").Object;
        screen.deleteButton = IconButton(place, "usual", "icon trash", 0, 0, 210, isRound: true);
        (screen.deleteButton.toggleMode, screen.deleteButton.Theme) = (GUIButton.ToggleMode.Toggle, SwitchTheme("usual", "danger", isRound: true));
        var shown = Hidden(Pop(place, 0.1f));

        var question = root.AddGroup("Question", 0, PhotoY, 900, 620).Object;
        question.Add<Panel>().depth = 20;
        // The question has a field of its own and stays out of the screen's transitions, so it
        // does not appear together with the strip and the delete button.
        screen.deletePopup = Hidden(Pop(question));
        Sheet(question, 0, 0, 900, 620);
        Term(question, "PHOTO_DELETE", 84, 0, 155, colour: Ink).Fit(780, 220);
        screen.deleteConfirmButton = TextButton(question, "danger", "PHOTO_DELETE_SURE", 0, -145, 700);
        screen.deleteConfirmButton.isDear = true;
        // Keeps the strip's transition and adds the delete button's. The same two are then hidden
        // while the photo is maximised.
        screen.transitions = [.. screen.transitions, shown];
        screen.maximisedPhotoHideTransitions = screen.transitions;
    }

    static void AddEmpty(SceneObject root, GUIScreen_HubPhotos screen)
    {
        var sheet = root.AddGroup("Nothing yet", 0, 0, 1100, 1000).Object;
        screen.noPhotos = Hidden(Pop(sheet));
        var paper = sheet.AddNode("Paper");
        paper.LocalRotation = Rotations.AboutZ(-3);
        // Only the look of the paper is wanted here, so the returned picture is dropped and stays
        // empty behind the blank.
        PhotoScreen.Paper(paper, PhotoSize);
        paper.AddBox("box", 0, 0, PhotoSize, PhotoSize, Colour.Hex("#E4DCEB"), "Blank").depth = 3;
        Term(paper, "PHOTOS_NONE", 84, 0, 0, colour: Ink).Fit(760, 620).depth = 4;
    }
}
