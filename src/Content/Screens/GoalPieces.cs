/*
 * Builds the overlay that tells the player what to aim for, as object trees whose labels, sprites
 * and transitions are handed to the components that drive them. Lists name their rows by asset
 * path, such as "Elements/GameGoal", so that string must agree with the Asset mark on the row's
 * builder. Fill makes the goal row for the list, the progress strip and the dare alike. Where a
 * slot's box changes size, its static function looks up the live piece again. AddTarget and
 * AddChoice add their parts to a piece or screen that the caller has already made.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>What there is to aim for in a run: goals, scores to beat, the event, and the boosters at hand.</summary>
static class GoalPieces
{
    /// <summary>
    /// RowStep is RowHeight plus a gap of 10, and BoosterStep is BoosterSize plus a gap of 30. A
    /// change to a size needs the same change to its step, or neighbours run into each other.
    /// </summary>
    const float RowWidth = 1090, RowHeight = 142, RowStep = 152, PanelPadding = 46, BoosterSize = 210, BoosterStep = 240;

    static readonly Rect s_strip = new(-RowWidth / 2, -RowHeight / 2, RowWidth, RowHeight);

    /// <summary>
    /// Shared by every row that Fill makes, so a colour changed here changes the list, the progress
    /// strip and the dare together.
    /// </summary>
    static readonly GUILabelTheme s_open = new("goal") { color = Ink }, s_done = new("goal done") { color = EmberOnPaper };

    [Asset("Texts/goal_pieces")]
    static TextTable Texts() => new("""
        TASK_NONE | Nothing to do in this direction for now. Enjoy the view. | In dieser Richtung gibt es gerade nichts zu tun. Genieß die Aussicht. | Rien à faire dans ce sens pour l’instant. Profite de la vue. | In questa direzione per ora non c’è nulla da fare. Goditi il panorama. | Por ahora no hay retos en esta dirección. Disfruta de la vista. | 这个方向暂时没有目标，欣赏风景吧。
        """);

    // ---- goals ----

    [Asset("Elements/GameGoal")]
    static SceneObject Goal()
    {
        var root = ListTemplates.Root("Goal");
        return Fill(root, isPaper: false).Object;
    }

    /// <summary>Adds one goal: what to do, and how much of it is done. It is either a strip of paper or a line in a list.</summary>
    static GUIElement_GameChallenge Fill(SceneObject root, bool isPaper)
    {
        var row = root.Add<GUIElement_GameChallenge>();
        if (isPaper) root.AddBox("panel small", 0, 0, RowWidth, RowHeight, name: "Paper");
        else root.AddBox("pill", 0, 0, RowWidth, RowHeight, Quiet.WithAlpha(0.12f), "Line");
        // Starts at -490 and may grow to 980 wide, which is the whole row less 55 at each end. The
        // room that the bar and the count take at the right is not subtracted here.
        row.descriptionLabel = root.AddLabel("", 60, -RowWidth / 2 + 55, 2, Pivot.Left, Ink, "Description").Fit(RowWidth - 110, 134);
        row.descriptionLabel.depth = 2;
        row.descriptionPadding = 30;
        (row.descriptionNormalTheme, row.descriptionCompleteTheme) = (s_open, s_done);

        const float barWidth = 120, right = RowWidth / 2 - 50;
        // The right end is at 495, so the bar runs from 375 to 495. It has to exist before Bar is
        // called, because both fills become its children.
        row.barWindow = root.AddBox("pill", right - barWidth / 2, 0, barWidth, 40, Quiet.WithAlpha(0.25f), "Bar");
        row.barBestFillSprite = Bar("Best", Quiet.WithAlpha(0.35f), 2);
        row.barCurrentFillSprite = Bar("Now", EmberOnPaper, 3);
        row.countContainer = root.AddNode("Count");
        row.countLabel = row.countContainer.AddLabel("", 64, right, 2, Pivot.Right, EmberOnPaper, "Count");
        row.countLabel.depth = 2;
        row.tickSprite = Sign("icon check", 92);
        row.tickSprite.colour = EmberOnPaper;
        row.starSprite = Sign("star", 118);
        row.stampSound = SoundTemplates.Load("goal_done");
        return row;

        Sprite Bar(string name, Colour colour, int depth)
        {
            var bar = row.barWindow.Object.AddBox("pill", 0, 0, barWidth, 40, colour, name);
            (bar.fill, bar.depth) = (FillMode.Horizontal, depth);
            return bar;
        }

        Sprite Sign(string sprite, float size)
        {
            var sign = root.AddSprite(sprite, right - 50, 0, size, size, name: sprite);
            sign.depth = 4;
            return sign;
        }
    }

    [Asset("Pieces/GameChallengeList")]
    static SceneObject Goals()
    {
        var piece = Piece<GUIPiece_GameChallengeList>("GUIPiece_GameChallengeList", depth: 42);
        // A static function cannot use the local variable, so it looks the piece up on each call.
        // The sheet hangs from its top edge, hence a box from minus its height up to 0: with the
        // size set below, that is -591, -400, 1182, 400. Until piece and sheet can be found, the
        // box is empty.
        var window = piece.Object.AddSlot(Spot.Goals, static () => GUIPiece.Get<GUIPiece_GameChallengeList>()?.listWindow is { } sheet
            ? new(-sheet.width / 2, -sheet.height, sheet.width, sheet.height) : default).AddGroup("Goals", 0, 0, 10, 10).Object;
        piece.listTransition = Hidden(window.Drop(900));
        var sheet = window.AddBox("panel", 0, 0, RowWidth + 2 * PanelPadding, 400, name: "Sheet");
        (sheet.pivot, piece.listWindow, piece.listWindowHeightPadding) = (Pivot.Top, sheet, (int)(2 * PanelPadding));
        // The first row's centre is the padding plus half a step below the sheet's top, at -122.
        // Three rows then take up 46 to 502, and a sheet of 3 * 152 + 92 = 548 leaves the same
        // padding below them.
        piece.list = window.AddNode("Rows", 0, -PanelPadding - RowStep / 2).AddList("Elements/GameGoal", GUIElementList.Alignment.Custom);
        piece.list.elementOffset = new Vector3(0, -RowStep, 0);

        var one = piece.Object.AddSlot(Spot.Goal, static () => s_strip).AddGroup("Progress", 0, 0, 10, 10).Object;
        piece.progressTransition = Hidden(one.Drop(500));
        piece.progress = Fill(one.AddNode("Goal"), isPaper: true);
        piece.progressSounds = [.. Enumerable.Range(0, 6).Select(InterfaceSounds.Step)];
        return piece.Object;
    }

    // ---- scores to beat ----

    /// <summary>Adds the next score to beat: a pennant at the top of the screen. It says whose score it is, or which medal it brings.</summary>
    public static void AddTarget(GUIPiece_GameNotification piece)
    {
        var pennant = piece.Object.AddSlot(Spot.ToBeat, static () => new(-525, -75, 1050, 150)).AddGroup("Target", 0, 0, 10, 10).Object;
        piece.targetScoreTransition = Hidden(pennant.Drop(500, 0.1f));
        var row = piece.targetScoreElement = pennant.AddNode("Score").Add<GUIElement_GameTargetScore>();
        var root = row.Object;
        root.AddBox("pill", 0, 0, 1050, 150, Colour.Hex("#3E4C98"), "Pennant");
        row.iconSprite = Picture("", 90);
        row.medalSprite = Picture("", 120);
        // The name starts at -385 and ends by -10. The score ends at 360, just before the marks,
        // which begin at 385.
        row.nameLabel = root.AddLabel("", 66, -385, 2, Pivot.Left, name: "Name").Fit(375, 116);
        row.scoreLabel = root.AddLabel("", 84, 360, 2, Pivot.Right, Sun, "Score").Fit(330, 116);
        row.nameLabel.depth = row.scoreLabel.depth = 2;
        var clock = root.AddSprite("icon clock", 42, 0, 74, 74, Sun, "Seconds");
        (clock.depth, row.unitsIndicatorSeconds) = (2, clock.Object);
        row.normalNameLabelTheme = new GUILabelTheme("target");
        row.completeNameLabelTheme = new GUILabelTheme("target beaten") { color = Sun };
        row.tickTransition = Mark("icon check");
        row.starTransition = Mark("star");
        row.rewardTransition = Mark("icon gift");
        piece.beatenSound = SoundTemplates.Load("score_beaten");

        Sprite Picture(string sprite, float size)
        {
            var picture = root.AddSprite(sprite, -455, 0, size, size, name: "Picture");
            picture.depth = 2;
            return picture;
        }

        // Each mark has a group and a transition of its own, so that tick, star and gift can be
        // shown separately although they share one place.
        GUITransition Mark(string sprite)
        {
            var mark = root.AddGroup(sprite, 440, 0, 110, 110).Object;
            mark.AddSprite(sprite, 0, 0, 110, 110).depth = 3;
            return Hidden(Pop(mark));
        }
    }

    // ---- the event ----

    /// <summary>The clock of a mission that has a time limit. Its last five seconds tick.</summary>
    [Asset("Pieces/GameTimer")]
    static SceneObject Timer()
    {
        var piece = Piece<GUIPiece_GameTimer>("GUIPiece_GameTimer", depth: 42);
        var clock = piece.Object.AddSlot(Spot.Clock, static () => new(-210, -85, 420, 170)).AddGroup("Clock", 0, 0, 10, 10).Object;
        clock.Drop(500);
        clock.AddBox("pill", 0, 0, 420, 170, DarkInk.WithAlpha(0.8f));
        clock.AddSprite("icon clock", -120, 0, 110, 110, Sun).depth = 2;
        piece.tickSound = SoundTemplates.Load("last_seconds");
        piece.timerText = clock.AddLabel("", 130, 50, 4, name: "Seconds");
        piece.timerText.depth = 2;
        return piece.Object;
    }

    [Asset("Pieces/GameEvent")]
    static SceneObject Event()
    {
        var piece = Piece<GUIPiece_GameEvent>("GUIPiece_GameEvent", depth: 41);
        // With the rule out, the box runs from -235 to 70; with it away, from -70 to 70. The top
        // stays put and only the bottom moves. The pattern also fails on a missing piece or
        // transition, so the small box is the answer until the banner has been built.
        var banner = piece.Object.AddSlot(Spot.Event, static () => GUIPiece.Get<GUIPiece_GameEvent>() is { descriptionTransition.IsHidden: false }
            ? new(-575, -235, 1150, 305) : new(-450, -70, 900, 140)).AddGroup("Event", 0, 0, 10, 10).Object;
        banner.Drop(600);
        var rule = banner.AddGroup("Rule", 0, -150, 10, 10).Object;
        // The rule slides out from behind the name. That works because the name's parts are at
        // depths 3 and 4, above the rule's text at 2, and the name's pill overlaps the rule's
        // upper edge by 5 units (-70 against -65).
        piece.descriptionTransition = Slide(rule, 0, 160, 0.2f);
        rule.AddBox("panel small", 0, 0, 1150, 170);
        piece.descriptionLabel = rule.AddLabel("", 66, 0, -10, colour: Ink, name: "Rule").Fit(1040, 120);
        piece.descriptionLabel.depth = 2;
        var name = banner.AddNode("Name");
        name.AddBox("pill", 0, 0, 900, 140, Palette.Coat).depth = 3;
        piece.iconSprite = name.AddSprite("", -375, 0, 110, 110, name: "Icon");
        piece.nameLabel = name.AddLabel("", 80, 40, 2, name: "Event").Fit(660, 120);
        piece.iconSprite.depth = piece.nameLabel.depth = 4;
        return piece.Object;
    }

    [Asset("Pieces/GameChallengeAttack")]
    static SceneObject Dare()
    {
        var piece = Piece<GUIPiece_GameChallengeAttack>("GUIPiece_GameChallengeAttack", depth: 42);

        // The slot's box has to hold everything, from the star above the corner down to the points for the dare.
        var dare = piece.Object.AddSlot(Spot.Dare, static () => s_strip with { Y = -235, Height = 370 }).AddGroup("Dare", 0, 0, 10, 10).Object;
        piece.challengeTransition = Hidden(dare.Drop(700));
        piece.challengeElement = Fill(dare.AddNode("Goal"), isPaper: true);

        // The time left: a fuse that burns down.
        dare.AddBox("pill", 0, -98, RowWidth - 60, 34, DarkInk.WithAlpha(0.6f), "Fuse").depth = 5;
        piece.timerSprite = Fuse(Sun);
        piece.timerFailSprite = Fuse(Palette.Coat);
        // The stroke lies across the goal and is made only 1 wide. Its full width, 1050, goes to
        // the piece separately, so that the line can be drawn out from almost nothing.
        piece.failStrikeoutSprite = dare.AddBox("pill", 0, 0, 1, 22, Palette.Coat, "Stroke");
        piece.failStrikeoutSprite.depth = 7;
        piece.failStrikeoutWidth = (int)RowWidth - 40;
        piece.tickSound = SoundTemplates.Load("last_seconds");
        piece.scoreLabel = dare.AddLabel("", 110, 0, -185, colour: Sun, name: "Points").Outline(18);
        var attention = dare.AddGroup("Attention", 0, 130, 10, 10).Object;
        piece.attentionTransition = Hidden(Pop(attention));
        // The star's centre is at 130 - 70 = 60 and its upper edge at 135, which is exactly the
        // top of the slot's box, -235 + 370. Moving the star up means enlarging that box as well.
        attention.AddSprite("icon star", -RowWidth / 2 + 20, -70, 150, 150, Sun).depth = 8;
        return piece.Object;

        Sprite Fuse(Colour colour)
        {
            var fuse = dare.AddBox("pill", 0, -98, RowWidth - 60, 34, colour, "Time");
            (fuse.fill, fuse.depth) = (FillMode.Horizontal, 6);
            return fuse;
        }
    }

    // ---- boosters ----

    [Asset("Elements/GameBooster")]
    static SceneObject BoosterButton()
    {
        var root = ListTemplates.Root("Booster");
        var element = root.Add<GUIElement_GameBooster>();
        var button = element.button = Button<GUIButton>(root, "usual", 0, 0, BoosterSize, BoosterSize, isRound: true);
        button.navigation.priority = -2;

        // Boosters can appear under the mouse, before a ride and during it. Without this, a click meant as a jump would use one up.
        button.Object.Get<TouchArea>()!.needsAim = true;
        // Button must have made a content node, or this line fails. Icon, badge and key sign hang
        // from that node, while the hint arrow hangs from the root and so stays apart from the
        // button's content.
        element.iconSprite = button.content!.AddSprite("", 0, 8, BoosterSize * 0.66f, BoosterSize * 0.66f);
        var badge = button.content!.AddNode("Owned", 70, -62);
        badge.AddSprite("disc", 0, 0, 92, 92, DarkInk).depth = 3;
        element.countLabel = badge.AddLabel("", 58, 0, 2, name: "Count");
        element.countLabel.depth = 4;
        element.keySign = MatchPieces.AddKey(button.content!, -74, 66);
        element.keySign.LocalScale = new Vector3(0.8f);
        element.keySign.SetActive(false);

        // An arrow that nods above the button, to say "Take this one".
        element.headIcon = root.AddNode("Hint", 0, 165);
        // Bounce sits on the outer node and the turn on the arrow inside it, so the turn does not
        // change the direction of the nod. A sprite that points right points down after -90
        // degrees.
        element.headIcon.AddNode("Nod").With<Bounce>(nod => (nod.bounceMagnitude, nod.bounceFrequency) = (16, 3)).AddSprite("icon arrow", 0, 0, 110, 110, Sun)
            .Object.LocalRotation = Rotations.AboutZ(-90);
        return root;
    }

    static GUIElementList Boosters(SceneObject parent, GUIElementList.Alignment alignment) =>
        parent.AddNode("Boosters").AddList("Elements/GameBooster", alignment, BoosterStep);

    [Asset("Pieces/GameProp")]
    static SceneObject Props()
    {
        var piece = Piece<GUIPiece_GameProp>("GUIPiece_GameProp", depth: 43);
        // The box begins half a button left of the origin, where the first button is centred, and
        // grows by one step per owned booster: three give -105 to 615, with the last button ending
        // at 585. With none owned, or before the piece can be found, the width is 0.
        var bar = piece.Object.AddSlot(Spot.Boosters, static () =>
            new(-BoosterSize / 2, -BoosterSize / 2, BoosterStep * (GUIPiece.Get<GUIPiece_GameProp>()?.OwnedCount ?? 0), BoosterSize))
            .AddGroup("Bar", 0, 0, 10, 10).Object;
        piece.transition = Hidden(Slide(bar, 0, -500));
        piece.boosterList = Boosters(bar, GUIElementList.Alignment.Left);
        return piece.Object;
    }

    /// <summary>Adds a row of boosters to the screen before a run, larger than the one during the ride, and in the middle.</summary>
    public static void AddChoice(GUIScreen_GameLoad screen)
    {
        var place = Corner(screen.Object, 0.5f, 0, 0, 330).AddGroup("Choice", 0, 0, 10, 10).Object;
        // This scales the spacing too: buttons become 273 wide and their centres 312 apart, while
        // the constants stay those of the bar.
        place.LocalScale = new Vector3(1.3f);
        screen.boosterListTransition = Hidden(Slide(place, 0, -800));
        screen.boosterList = Boosters(place, GUIElementList.Alignment.CentreHorizontal);
    }
}
