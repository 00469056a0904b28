using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The display of a run: only what matters, at the edges.</summary>
static class RunPieces
{
    const int ComboSteps = 12;

    [Asset("Pieces/GameScore")]
    static SceneObject Score()
    {
        RunSprites.Add();
        var piece = Piece<GUIPiece_GameScore>("GUIPiece_GameScore", depth: 40);
        piece.pointsLabelDifficultyOffset = 148;
        piece.breakComboSound = SoundTemplates.Load("combo_lost");
        var root = piece.Object;
        var row = root.AddSlot(Spot.Score, FiguresBox);
        var points = row.AddGroup("Points", 0, 0, 10, 10).Object;
        piece.pointsTransition = Hidden(Slide(points, -900, 0));
        piece.pointsLabelPivot = points.AddNode("Pivot");
        piece.difficultySprite = points.AddSprite("gui_icon_hard", 58, 4, 130, 130, name: "Difficulty");
        piece.pointsLabel = piece.pointsLabelPivot.AddLabel("0", ScreenKit.Score, 0, 0, Pivot.Left, name: "Score").Outline(20);

        // If only time counts, it is shown in place of the points.
        var time = row.AddGroup("Time", 0, 0, 10, 10).Object;
        piece.timeTransition = Hidden(Slide(time, -900, 0));
        time.AddSprite("icon clock", 70, 0, 140, 140, Paper, "Clock");
        piece.timeLabel = time.AddLabel("0", ScreenKit.Score, 175, 0, Pivot.Left, name: "Seconds").Outline(20);

        // If only the distance counts, it is shown here, in place of the points, and its usual line is hidden.
        var way = row.AddGroup("Way", 0, 0, 10, 10).Object;
        piece.distanceTransition = Hidden(Slide(way, -900, 0));
        piece.distanceLabel = way.AddLabel("0", ScreenKit.Score, 0, 0, Pivot.Left, name: "Metres").Outline(20);
        Term(way, "METRES", 75, 5, -160, Pivot.Left).Outline(14);

        var stunts = piece.stuntNode = root.AddSlot(Spot.Stunts, static () => new(-780, -260, 1030, 310),
            static () => GUIPiece.Get<GUIPiece_GameScore>()?.stuntNode?.GetBelow<GUIGameScoreStunt>(includeInactive: false) is not null);
        piece.stuntPrefab = Stunt().Get<GUIGameScoreStunt>();
        (piece.stuntSpacing, piece.maxActiveStunts) = (105, 3);
        stunts.Get<Widget>()!.depth = 5;
        AddCombo(Corner(root, 0, 0, 225, 215).ChangesSides(), piece);
        return root;
    }

    /// <summary>
    /// Returns the box that the score fills. Its width follows from the number of digits, as the measured width would push other panels to and fro.
    /// </summary>
    static Rect FiguresBox()
    {
        const float figure = 125, comma = 64, sign = 175, height = 180, unit = 120;
        if (GUIPiece.Get<GUIPiece_GameScore>() is not { } score) return default;
        var isWay = score.distanceTransition is { IsShowing: true };
        var signs = (isWay ? score.distanceLabel : score.timeTransition is { IsShowing: true } ? score.timeLabel : score.pointsLabel)?.LetterCount ?? 0;
        var width = (isWay ? 0 : sign) + signs * figure - signs / 4 * (figure - comma);
        return isWay ? new(0, -height / 2 - unit, MathF.Max(width, 400), height + unit) : new(0, -height / 2, width, height);
    }

    static SceneObject Stunt()
    {
        var o = ListTemplates.Root("Stunt");
        var stunt = o.Add<GUIGameScoreStunt>();
        stunt.nameTextScalePivot = o.AddNode("Pivot");
        stunt.nameText = stunt.nameTextScalePivot.AddLabel("", 96, -18, 0, Pivot.Right, name: "Name").Fit(760, 130).Outline(16);
        stunt.scoreText = o.AddNode("Points", 18, 0).AddLabel("", 96, 0, 0, Pivot.Left, name: "Points").Outline(16);
        stunt.flameSprite = stunt.nameTextScalePivot.AddSprite("flame", 0, 0, 88, 104);
        stunt.flameSpriteNameOffset = -92;
        stunt.flameLevelSpriteNames = ["flame yellow", "flame red", "flame blue"];
        return o;
    }

    static void AddCombo(SceneObject corner, GUIPiece_GameScore piece)
    {
        var gauge = corner.AddGroup("Combo", 0, 0, 250, 250).Object;
        piece.comboTransition = Hidden(Pop(gauge));
        piece.comboFillRenderers = ComboRing(gauge);
        (piece.easyComboFillTexture, piece.hardComboFillTexture) = (EasyFill, HardFill);
        piece.comboFillScrollSpeed = new(new Vector2(-0.25f, 0), new Vector2(-1.6f, 0));
        piece.hardDifficultyObject = gauge.AddNode("Embers");
        for (var i = -2; i <= 2; i++)
            piece.hardDifficultyObject.AddNode("Ember", i * 56, 118 - i * i * 17).With<Cabin.Flickers>()
                .AddSprite("flame red", 0, 28, 78 - Math.Abs(i) * 8, 96 - Math.Abs(i) * 12).depth = -1;
        piece.comboGlassObject = gauge.AddNode("Glass");
        piece.comboLabel = piece.comboGlassObject.AddLabel("2", 120, 0, 12, name: "Combo");
        piece.comboGlassObject.AddLabel("×", 58, 0, -60);
        piece.comboGlassBrokenObject = gauge.AddNode("Broken");
        piece.comboGlassBrokenObject.AddSprite("crack", 0, 0, 250, 250);

        // The word is at the foot of the gauge, as the flames are at the top.
        piece.comboMaxLabel = gauge.AddLabel("MAX", 58, 0, -124, colour: Sun, name: "Max").Outline(14);
        piece.comboMaxLabel.depth = 3;
        piece.comboMaxLabel.Object.SetActive(false);
    }

    /// <summary>The ring around a combo, as one picture for each step that it can show.</summary>
    static Picture[] ComboRing(SceneObject gauge)
    {
        gauge.AddSprite("disc", 0, 0, 262, 262, DarkInk);
        gauge.AddSprite("ring", 0, 0, 250, 250, Colour.White.WithAlpha(0.2f)).depth = 1;
        var steps = new Picture[ComboSteps];
        for (var i = 0; i < ComboSteps; i++)
        {
            var ring = steps[i] = gauge.AddNode("Step").Add<Picture>();
            (ring.width, ring.height, ring.depth, ring.ringWidth, ring.ringAmount) = (248, 248, 2, 36, (i + 1f) / ComboSteps);
            ring.colour = Colour.Lerp(Colour.Hex("#FFD257"), Colour.Hex("#FF6A2E"), i / (ComboSteps - 1f));
            ring.uv = new Rect(0, 0, 6 * ring.ringAmount, 1);
        }
        return steps;
    }

    /// <summary>Adds a combo gauge for use outside a ride. It shows how high a combo may grow at present.</summary>
    internal static SceneObject AddHighestCombo(SceneObject parent, float x, float y)
    {
        var gauge = parent.AddNode("Highest combo", x, y);
        var steps = ComboRing(gauge);
        foreach (var step in steps) step.Object.With<UVTextureScroller>(runs => runs.speed = new Vector2(-0.9f, 0));
        var number = gauge.AddLabel("", 120, 0, 12, name: "Combo");
        gauge.AddLabel("×", 58, 0, -60);
        return gauge.With<GUIMaxCombo>(most =>
        {
            (most.comboMaxLabel, most.comboFillRenderers) = (number, steps);
            (most.easyComboFillTexture, most.hardComboFillTexture) = (EasyFill, HardFill);
        });
    }

    static Texture? s_easyFill, s_hardFill;

    static Texture EasyFill => s_easyFill ??= Fill("easy", "#F1EBE4", 20);

    static Texture HardFill => s_hardFill ??= Fill("hard", "#FF8A66", 34);

    /// <summary>Streaks that run along the ring: the broader, the hotter.</summary>
    static Texture Fill(string name, string ground, float streak)
    {
        var painting = new Painting(96, 36).Paint(Shape.Box(48, 18, 240, 32), Colour.Hex(ground));
        for (var x = -48; x < 96; x += 48)
            painting.Paint(Shape.Polygon(0, new(x, 2), new(x + streak, 2), new(x + streak + 12, 34), new(x + 12, 34)), Colour.White);
        var texture = painting.Texture("combo ring " + name);
        texture.Repeats = true;
        return texture;
    }

    /// <summary>Hides the usual line with the distance while the distance is shown in place of the points.</summary>
    sealed class UnlessItCounts : Component
    {
        protected override void OnAfterFrame() => Object[0]
            .SetActive(GUIPiece.Get<GUIPiece_GameScore>() is not { IsShowing: true, distanceTransition.IsShowing: true });
    }

    [Asset("Pieces/GameDistance")]
    static SceneObject Distance()
    {
        var piece = Piece<GUIPiece_GameDistance>("GUIPiece_GameDistance", depth: 40);
        var line = piece.Object.AddSlot(Spot.Metres, static () => new(-5, -50, 535, 100)).AddNode("Usual").With<UnlessItCounts>()
            .AddNode("Line").AddGroup("Distance", 0, 0, 10, 10).Object;
        Slide(line, -900, 0, 0.05f);
        piece.distanceText = line.AddLabel("0", 88, 0, 0, Pivot.Left, name: "Distance").Outline(15);
        piece.unitsText = Term(line, "METRES", 60, 75, -8, Pivot.Left).Outline(14);
        return piece.Object;
    }

    /// <summary>
    /// Announces what is coming from behind, at the edge of the screen behind the rider. This piece also announces the next score to beat, at the top of the
    /// screen.
    /// </summary>
    [Asset("Pieces/GameNotification")]
    static SceneObject Notification()
    {
        var piece = Piece<GUIPiece_GameNotification>("GUIPiece_GameNotification", depth: 40);
        var place = Corner(piece.Object, 0, 0.5f).With<GUIMirrorFlip>().AddNode("Height").With<KeepsOffRider>().AddGroup("Threat", 0, 0, 10, 10).Object;
        piece.threatVisibleTransition = Hidden(Slide(place, -580, 0));
        piece.threatScalePivot = place.AddNode("Scale");
        var sign = piece.threatAlarmPivot = piece.threatScalePivot.AddNode("Shake");
        sign.AddBox("pill", 220, 0, 800, 200, Colour.Hex("#E44A4A"), "Ground").depth = 1;

        // Takes only the drawings: the figures carved for the signpost are in the folder "Signs/", too.
        piece.threatWidgets = [.. from name in AssetStore.NamesIn("Signs/") let picture = AssetStore.Load<SpriteDrawing>("Signs/"
            + name) where picture is not null select ThreatSign(sign, name, picture)];
        piece.threatDistanceLabel = sign.AddNode("Gap", 575, 4).AddLabel("0", 100, pivot: Pivot.Right);
        piece.threatDistanceLabel.Object.With<GUIMirrorFlip>();
        piece.threatDistanceLabel.depth = 2;

        // Distances to the hunter, in metres, at which the sign appears, raises the alarm and disappears.
        (piece.threatShowDistance, piece.threatAlarmDistance, piece.threatHideDistance) = (60, 28, 70);
        piece.threatAlarmScale = 1.25f;
        GoalPieces.AddTarget(piece);
        return piece.Object;
    }

    /// <summary>Moves the hunter's sign out of the way of the rider, as the camera is close to him while the game is paused.</summary>
    sealed class KeepsOffRider : Component
    {
        protected override void OnEnabled() => OnAfterFrame();

        protected override void OnAfterFrame()
        {
            var view = RunLayout.View;
            Object.LocalPosition = new Vector3(0, Canvas.Height / 2 - RunPlan.HunterFrom(view), 0);
            Object.LocalScale = new Vector3(RunPlan.HunterScale(view));
        }
    }

    /// <summary>Adds a hunter's round picture, and the glow that surrounds it and the distance during an alarm.</summary>
    static GUIThreatWidget ThreatSign(SceneObject parent, string name, SpriteDrawing picture)
    {
        SpriteAtlas.Add("sign " + name, picture);
        var sign = parent.AddNode(name).Add<GUIThreatWidget>();
        sign.glow = sign.Object.AddBox("pill", 220, 0, 840, 250, Colour.Hex("#FF8470").WithAlpha(0), "Glow");
        sign.Object.AddSprite("sign " + name, 120, 0, 230, 230).depth = 2;
        return sign;
    }

    /// <summary>Shows keys and what they do. They are below the rider, where there is only the inside of the mountain.</summary>
    [Asset("Pieces/GameHint")]
    static SceneObject Hint()
    {
        var piece = Piece<GUIPiece_GameHint>("GUIPiece_GameHint", depth: 38);

        // When he rides to the left, the keys would reach the combo, so they are above it.
        var corner = Corner(piece.Object, 0, 0, 965, 190).When(static () => Mirrored.Side < 0, 1, 0, -965, 500).ChangesSides(-545).AddNode("Size");
        corner.LocalScale = new Vector3(0.8f);
        piece.jump = Jump("HINT_JUMP", 0.25f);
        piece.getUp = Jump("HINT_GET_UP", 0.5f);
        piece.breakFree = Jump("HINT_BREAK_FREE", 0.5f);
        piece.climb = Jump("HINT_CLIMB", 0.75f);
        piece.soar = Jump("HINT_CLIMB", 0.75f);
        return piece.Object;

        GUIPiece_GameHint.Move Jump(string term, float pressedPart)
        {
            var keys = Move(term, pressedPart, 585, out var move);
            move.keySigns = keys.AddNode("Keys");
            Key(move.keySigns, "icon space", -385, 0, 400, 130, 150);
            Key(move.keySigns, "icon mouse", -95, 0, 130, 150, 120);

            // The lowest of a pad's four buttons, whatever is printed on it.
            var pad = keys.AddNode("Pad");
            var buttons = pad.AddNode("Buttons", -105, 0);
            for (var i = 0; i < 4; i++)
                buttons.AddSprite("disc", i % 2 == 0 ? 0 : (i - 2) * 58, i % 2 == 1 ? 0 : (i - 1) * 58, 60, 60, i == 0 ? Sun : Paper.WithAlpha(0.6f));
            (move.padSign, move.padWidth) = (pad, 195);
            return move;
        }

        SceneObject Move(string term, float pressedPart, float keysWidth, out GUIPiece_GameHint.Move move)
        {
            var place = corner.AddGroup(term, 0, 0, 900, 200).Object;
            var row = place.AddNode("Row");
            Term(row, term, 88, 20, 0, Pivot.Left).Fit(1050, 130).Outline(16);
            var keys = row.AddNode("Keys");
            move = new() { transition = Hidden(Slide(place, 0, -500)), row = row, keysWidth = keysWidth, key = keys, pressedPart = pressedPart };
            return keys;
        }

        // A small sheet with the sign of a key or of the mouse.
        static SceneObject Key(SceneObject keys, string sign, float x, float y, float width, float height, float size) =>
            Sheet(keys, x, y, width, height, "panel small").Object.AddSprite(sign, 0, 6, size, size, Ink).Object;
    }

    [Asset("Pieces/GameCoinCount")]
    static SceneObject Coins()
    {
        var piece = Piece<GUIPiece_GameCoinCount>("GUIPiece_GameCoinCount");
        var corner = piece.Object.AddSlot(Spot.Purse, static () => new(-200, -65, 400, 130));
        var counter = corner.AddGroup("Counter", 0, 0, 400, 130).Object;
        piece.transition = Hidden(Pop(counter));
        piece.coinsContainer = counter.AddNode("Coins");
        piece.coinCountText = Chip(piece.coinsContainer, "coin", "0", 0, 0, 400);
        piece.tokensContainer = counter.AddNode("Tokens");
        piece.tokenCountText = Chip(piece.tokensContainer, "token", "0", 0, 0, 400);
        piece.addedCoinsPivot = corner;
        piece.addedCoinsContainer = corner.AddNode("Added");
        piece.addedCoinCountText = piece.addedCoinsContainer.AddLabel("", 130, colour: Sun).Outline(18);
        piece.addedCoinsContainer.SetActive(false);
        return piece.Object;
    }

    [Asset("Pieces/GameBooster")]
    static SceneObject Booster()
    {
        // The gauge is as wide as the count of coins, with which it shares a column. Its slot places it, so it has no offsets of its own.
        const float width = 400;
        var piece = Piece<GUIPiece_GameBooster>("GUIPiece_GameBooster");
        piece.isBelowList = false;
        piece.defaultOffset = piece.challengeListProgressOffset = piece.coinCountOffset = 0;
        piece.offsetNode = piece.Object.AddSlot(Spot.Gauge, static () => new(-200, -64, 400, 127)).AddNode("Offset");
        var bar = piece.offsetNode.AddGroup("Bar", 0, 0, width, 127).Object;
        var content = bar.AddGroup("Content", 0, 0, width, 127).Object;
        Pop(content);
        content.AddBox("chip", 0, 0, width, 127);
        piece.iconSprite = content.AddSprite("icon bolt", -130, 0, 96, 96);
        content.AddBox("pill", 50, 0, 220, 44, Colour.White.WithAlpha(0.2f));
        piece.barSprite = content.AddBox("pill", 50, 0, 220, 44, Sun, "Fill");
        piece.barSprite.fill = FillMode.Horizontal;
        return piece.Object;
    }

    [Asset("Pieces/GamePauseToggle")]
    static SceneObject PauseToggle()
    {
        var piece = Piece<GUIPiece_GamePauseToggle>("GUIPiece_GamePauseToggle", depth: 60);
        var corner = Corner(piece.Object, 1, 1, -215, -200);
        var button = Button<GUIButton>(corner, "usual", 0, 0, 230, 230, isRound: true, name: "Pause");
        button.navigation.priority = -2;
        button.content!.AddSprite("icon pause", 0, 8, 120, 120);
        Slide(button.Object, 0, 500);
        piece.pauseButton = button;
        var active = piece.pauseButtonActiveObject = button.content!.AddNode("Resume");
        active.AddSprite("disc", 0, 8, 170, 170, Colour.Hex("#6F8DEC")).depth = 1;
        active.AddSprite("icon play", 6, 8, 120, 120).depth = 2;

        // The button for photos is small and below the pause button, so that nobody presses it by mistake.
        var camera = IconButton(corner, "usual", "icon camera", 30, -205, 160, isRound: true);
        camera.navigation.priority = -2;
        piece.photoButton = camera;
        piece.photoButtonTransition = Hidden(Slide(camera.Object, 500, 0, 0.1f));
        return piece.Object;
    }
}
