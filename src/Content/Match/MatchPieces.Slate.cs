/*
 * Builds the slate, its chalk marks and the labels over what others send, and hands the parts to
 * the piece components that run them. The slate is a chain of nested nodes, each moved by one
 * thing: AheadOfRider shifts the place, a slide moves the strings and board together, and the
 * attention transition moves the board alone. Wipes reads the fill of the time line after each
 * frame and puts the mitten at its end. Positions inside the board are measured from its middle,
 * and a higher depth lies in front.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

// The dare is written on a slate, which hangs from the rope on two strings. The time that is left is a chalk line, which a mitten wipes away.
static partial class MatchPieces
{
    /// <summary>
    /// SlateBelowEdge runs from the top edge to the middle of the board. The line is 150 narrower
    /// than the board, which leaves 75 free at either end.
    /// </summary>
    const float SlateWidth = 1100, SlateHeight = 280, SlateBelowEdge = 580, LineWidth = 950;

    static readonly Colour s_chalk = Colour.Hex("#F6F4FF"), s_redChalk = Colour.Hex("#FF7A6A"), s_greenChalk = Colour.Hex("#A8F0A0");

    static void AddSlateSprites()
    {
        // The board stands for the whole set: if it is in the atlas, the other sprites are taken
        // to be there as well.
        if (SpriteAtlas.Has("slate board")) return;
        SpriteAtlas.Add("slate board", new SpriteDrawing(300, 200)
            .Box(46, Colour.Hex("#3A2C50"), Colour.Hex("#3A2C50"), left: -6, above: -6, right: -6, below: -8)
            .Box(40, Colour.Hex("#DC9262"), Colour.Hex("#A55F48"))
                .Box(22, Colour.Hex("#2C3478"), Colour.Hex("#232A62"), left: 24, above: 24, right: 24, below: 24));
        SpriteAtlas.Add("slate glow", new SpriteDrawing(300, 200).Box(64, Colour.White, Colour.White, left: -24, above: -24, right: -24, below: -24));
        // Inset by 24 like the dark panel of the board, so it covers the writing surface and
        // leaves the wooden frame free.
        SpriteAtlas.Add("slate flash", new SpriteDrawing(300, 200).Box(22, Colour.White, Colour.White, left: 24, above: 24, right: 24, below: 24));
        SpriteAtlas.Add("mitten", new SpriteDrawing().Paint(Shape.Box(30, -2, 26, 56, 7), Colour.Hex("#FFF4D8"), Colour.Hex("#E6D2B0"), 3, DarkInk)
            .Paint(Shape.Box(-6, -6, 58, 50, 24).And(Shape.Box(-2, 20, 22, 40, 11).Turn(-24)), Colour.Hex("#FF6A55"), Colour.Hex("#D8323C"), 4, DarkInk)
                .Paint(Shape.Box(-40, -6, 18, 46, 8), Paper, Colour.Hex("#D8D4F0"), 3, DarkInk));
    }

    [Asset("Pieces/GameNetChallenge")]
    static SceneObject Slate()
    {
        AddSlateSprites();
        var piece = Piece<GUIPiece_GameNetChallenge>("GUIPiece_GameNetChallenge", depth: 43);
        // AheadOfRider overwrites the whole position of its node in every frame, so the slide has
        // to work on a child of it.
        var place = Corner(piece.Object, 0.5f, 1, 0, 0, "Top").AddNode("Place").With<AheadOfRider>().AddGroup("Strings").Object;
        Slide(place, 0, 820);
        // Each string reaches from -10 down to -490. The top of the board is at -580 + 140 = -440,
        // so the ends overlap it by 50.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1]) place.AddBox("pill", side * 500, -250, 9, 480, Colour.Hex("#FFE9A0"), "String");

        // While everybody is reading the dare, the slate hangs lower, and is larger.
        var attention = place.AddGroup("Attention", 0, -SlateBelowEdge).Object;
        // Hidden is the usual state here, not an absent one: the settings below keep the slate
        // active, white and at scale 1, and showing it enlarges it to 1.2.
        piece.attentionTransition = Hidden(Pop(attention));
        (piece.attentionTransition.hideScale, piece.attentionTransition.showScale, piece.attentionTransition.hideColor,
            piece.attentionTransition.deactivateOnHide) = (1, 1.2f, Colour.White, false);
        // Added to the position that is already set, so it stays relative to SlateBelowEdge. The
        // middle drops to -640 and the enlarged half height is 168, so the top is at -472, still
        // above the string ends at -490.
        piece.attentionTransition.showPos += new Vector3(100, -60, 0);
        piece.pivot = attention.AddNode("Pivot");
        piece.window = piece.pivot.AddBox("slate board", 0, 0, SlateWidth, SlateHeight, name: "Board");
        (piece.descTextWindowLeftOffset, piece.descTextWindowRightOffset, piece.descTextValueOffset, piece.descTextHeightMinimum) = (78, 78, 30, SlateHeight);
        piece.descriptionText = piece.pivot.AddLabel("", 128, 0, 34, name: "Dare").Fit(LineWidth, 156);
        piece.descriptionText.depth = 2;
        (piece.normalDescriptionTextTheme, piece.completeDescriptionTextTheme, piece.failDescriptionTextTheme) =
            (new("chalk") { color = s_chalk }, new("green chalk") { color = s_greenChalk }, new("red chalk") { color = s_redChalk });

        // Same place and size as the time line but one layer behind it, so a faint trace stays
        // where the chalk is gone.
        piece.pivot.AddBox("pill", 0, -86, LineWidth, 22, Colour.White.WithAlpha(0.13f), "Wiped").depth = 1;
        piece.timerSprite = piece.pivot.AddBox("pill", 0, -86, LineWidth, 22, s_chalk, "Time");
        (piece.timerSprite.fill, piece.timerSprite.depth) = (FillMode.Horizontal, 2);
        piece.timerFailSprite = piece.pivot.AddBox("pill", 0, -86, LineWidth, 22, s_redChalk.WithAlpha(0.5f), "Lost");
        piece.timerFailSprite.depth = 2;
        // A child of the time line, so that Wipes can count from the middle of the line.
        var mitten = piece.timerSprite.Object.AddSprite("mitten", 0, 8, 108, 108, name: "Mitten");
        mitten.depth = 5;
        // Wipes uses the line without a null check, so it must be set here.
        mitten.Object.With<Wipes>(hand => hand.line = piece.timerSprite);

        // The marks start at 459, near the right end, and go left by 45. Ten of them reach 459 - 9
        // * 45 = 54.
        piece.countToggleList = piece.pivot.AddNode("Done", LineWidth / 2 - 16, 30).AddList("Elements/ChalkMark", GUIElementList.Alignment.Custom, count: 10);
        (piece.countToggleList.elementOffset, piece.countToggleList.reverseElementOrder) = (new(-45, 0, 0), true);
        // Spans 215 to 475, so it ends flush with the time line. It takes up the same ground as
        // the first marks.
        piece.barWindow = piece.pivot.AddBox("pill", LineWidth / 2 - 130, 30, 260, 50, Colour.White.WithAlpha(0.13f), "Progress");
        // The best result lies behind the current one, so it shows only where it is longer.
        piece.barBestFillSprite = Bar(piece.barWindow.Object, s_chalk.WithAlpha(0.3f), 2);
        piece.barCurrentFillSprite = Bar(piece.barWindow.Object, Sun, 3);
        // Grows to the right from its left end. The greatest width is 950 - 20 = 930, which leaves
        // 10 of the line free at either end.
        piece.failStrikeoutSprite = piece.pivot.AddBox("pill", -LineWidth / 2 + 10, 34, 10, 20, s_redChalk, "Struck out");
        (piece.failStrikeoutSprite.pivot, piece.failStrikeoutSprite.depth, piece.failStrikeoutWidth) = (Pivot.Left, 4, (int)LineWidth - 20);

        // The flash is only around the board, as players are reading the words on it.
        piece.flashWidget = piece.pivot.AddBox("slate glow", 0, 0, SlateWidth, SlateHeight, Sun.WithAlpha(0), "Flash");
        // Behind the board, so that only the rim of 24 around it is seen.
        piece.flashWidget.depth = -1;
        var pause = piece.pivot.AddGroup("Pause", 0, 0).Object;
        piece.pauseTransition = Hidden(Fade(pause));
        // Depth 6 puts the cover over the mitten, which has 5, and the icon goes on top with 7.
        pause.AddBox("slate flash", 0, 0, SlateWidth, SlateHeight, Colour.Hex("#2C3478").WithAlpha(0.86f), "Cover").depth = 6;
        pause.AddSprite("icon pause", 0, 0, 150, 150, s_chalk).depth = 7;

        piece.flashSound = SoundTemplates.Load("slate_knock");
        (piece.tickingSound, piece.completedSound, piece.timeoutSound, piece.failedSound) =
            (SoundTemplates.Load("chalk_squeaks"), SoundTemplates.Load("dare_done"), SoundTemplates.Load("dare_over"), SoundTemplates.Load("dare_failed"));
        return piece.Object;

        static Sprite Bar(SceneObject ground, Colour colour, int depth)
        {
            var fill = ground.AddBox("pill", 0, 0, 250, 40, colour, "Fill");
            (fill.fill, fill.fillAmount, fill.depth) = (FillMode.Horizontal, 0, depth);
            return fill;
        }
    }

    /// <summary>
    /// Keeps the slate in the middle or, if it would hide the rider there, ahead of him. With a hunter behind him, he is further ahead on the screen.
    /// </summary>
    sealed class AheadOfRider : Component
    {
        const float Free = 190, Margin = 25, Speed = 2.5f;

        /// <summary>
        /// Jumps straight to the right place, so the slate does not glide in from an old one.
        /// </summary>
        protected override void OnEnabled() => Object.LocalPosition = new(Wanted, 0, 0);

        /// <summary>
        /// Covers a share of the remaining way in each frame, about 4% at 60 frames a second. The
        /// cap of 1 stops a long frame from overshooting, and real time keeps it moving while the
        /// game is paused.
        /// </summary>
        protected override void OnAfterFrame() =>
            Object.LocalPosition = new(Object.LocalPosition.X + (Wanted - Object.LocalPosition.X) * MathF.Min(1, Speed * Time.RealDelta), 0, 0);

        /// <summary>
        /// Puts the left edge of the slate 190 to the right of the rider: at -400 he gives -400 +
        /// 190 + 550 = 340. At -800 the sum is -60, so the slate stays in the middle. The rider is
        /// measured in the parent's space, as the slate's own shift would otherwise feed back into
        /// the result. Math.Clamp throws if its upper limit is below 0, so the canvas must be at
        /// least 1150 wide.
        /// </summary>
        float Wanted => Player.Instance is { } rider
            ? Math.Clamp(GUIUtils.WorldToLocalPosition(rider.Object.Position, Object.Parent!).X + Free + SlateWidth / 2, 0,
                Canvas.Width / 2 - SlateWidth / 2 - Margin)
            : 0;
    }

    /// <summary>Keeps the mitten at the end of the chalk line. It rubs all the time, unless the game is paused.</summary>
    sealed class Wipes : Component
    {
        public Sprite? line;

        protected override void OnAfterFrame()
        {
            var rub = Time.Scale > 0 ? MathF.Sin(Time.RealNow * 14) : 0;
            // The fill runs from 0 to 1 and the line is centred, so half is taken off. With a
            // width of 950, a full line gives 475 + 18 = 493 and a quarter gives -219.5. The
            // rubbing moves the mitten between 2 and 14 in height.
            Object.LocalPosition = new(line!.width * (line.fillAmount - 0.5f) + 18, 8 + 6 * rub, 0);
        }
    }

    [Asset("Elements/ChalkMark")]
    static SceneObject ChalkMark()
    {
        AddStripSprites();
        var root = ListTemplates.Root("ChalkMark");
        var mark = root.Add<GUIElement_CommonToggleSprite>();
        // This faint disc stays beneath the bright one, so a mark that is not yet earned still
        // shows its place.
        root.AddSprite("disc", 0, 0, 37, 37, Colour.White.WithAlpha(0.16f), "Free").depth = 1;
        mark.activeSprite = root.AddSprite("disc", 0, 0, 37, 37, Sun, "Done");
        mark.activeSprite.depth = 2;
        (mark.normalColour, mark.hideColour, mark.flashFadeOpacity, mark.flashDuration, mark.flashCount) = (Sun, s_redChalk, 0.2f, 0.1f, 4);
        return root;
    }

    // ---- signs over what others send ----

    [Asset("Pieces/GameNetPowerupLabels")]
    static SceneObject Labels()
    {
        var piece = Piece<GUIPiece_GameNetPowerupLabels>("GUIPiece_GameNetPowerupLabels", depth: 41);
        piece.labelPrefab = OwnerLabel().Get<GUIWorldSpaceLabel>();
        return piece.Object;
    }

    /// <summary>The sender's face and name, and what they have sent.</summary>
    static SceneObject OwnerLabel()
    {
        // The follower sits on the outer object and the contents in Root, so the two can be moved
        // separately.
        var o = ListTemplates.Root("OwnerLabel").With<GUISceneObjectFollower>();
        var label = o.Add<GUIWorldSpaceLabel>();
        var root = o.AddGroup("Root");
        label.root = root;
        label.background = root.Object.AddBox("chip", -90, 0, 400, 140, name: "Ground");
        label.background.pivot = Pivot.Left;
        label.costumeIcon = root.Object.AddSprite("", -50, 14, 190, 190, name: "Face");
        label.costumeIcon.depth = 1;
        label.label = root.Object.AddLabel("", 84, 62, 3, Pivot.Left, name: "Name").Fit(700, 120);
        label.label.depth = 1;
        label.icon = root.Object.AddSprite("", -50, 170, 150, 150, name: "Sent");
        label.icon.depth = 1;
        (label.baseWidth, label.minWidth, label.maxWidth, label.screenPaddingRight) = (200, 330, 900, 290);

        // The ring flashes three times, each time with the warning sound.
        label.warningObject = root.Object.AddSprite("ring", -50, 14, 270, 270, s_redChalk, "Warning").Object;
        label.warningSound = SoundTemplates.Load("incoming");
        return o;
    }

    /// <summary>
    /// Two notes without a gap, 740 and then 1108, about a fifth higher. The second ends at 0.12 +
    /// 0.16 = 0.28, within the length of 0.3.
    /// </summary>
    [Asset("Sounds/incoming")]
    static Sound Incoming() => Track.Cook("incoming", 0.3f, -20, t => t.Tone(0, 0.12f, 740, 740, 0.4f, Wave.Square, 0.005f, 3)
        .Tone(0.12f, 0.16f, 1108, 1108, 0.4f, Wave.Square, 0.005f, 4));
}
