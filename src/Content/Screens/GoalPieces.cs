using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>What there is to aim for in a run: goals, scores to beat, the event, and the boosters at hand. Everything hangs below the upper edge and makes room
/// for the rest.</summary>
static class GoalPieces
{
    const float RowWidth = 1090, RowHeight = 142, RowStep = 152, PanelPadding = 46;

    static readonly GUILabelTheme s_open = new("goal") { color = Ink }, s_done = new("goal done") { color = Palette.Ember };

    [Asset("Texts/goal_pieces")]
    static TextTable Texts() => new("""
        TASK_NONE | Nothing left to do this way round. Enjoy the view. | In dieser Richtung gibt es nichts mehr zu tun. Genieß die Aussicht. | Plus rien à faire dans ce sens. Profite de la vue. | In questo senso non c’è più nulla da fare. Goditi il panorama. | En este sentido no queda nada que hacer. Disfruta de la vista. | 这个方向没有任务了，欣赏风景吧。
        """);

    /// <summary>Near the middle of the upper edge, ahead of the rider. Where score and purse leave no room between them it is a row further down.</summary>
    static SceneObject Top(SceneObject root) => Corner(root, 0.5f, 1, AtTop, 0).ChangesSides().With<RowDown>(down => down.isAhead = true);

    const float AtTop = 150, TargetAt = -150;

    /// <summary>From here on goals, score and purse stand side by side.</summary>
    const float RoomyWidth = 3000;

    public static bool IsNarrow => Canvas.Width < RoomyWidth;

    internal static bool IsPause => GUIScreen.Get<GUIScreen_GamePause>() is { IsOpen: true };

    /// <summary>Where the window is neither wide nor high the rider comes close to what hangs a row down. It keeps as far ahead of him as the pause's button
    /// lets it.</summary>
    static float Ahead => IsNarrow && !IsTall && Mirrored.Side > 0 ? 160 : 0;

    /// <summary>Moves its first child.</summary>
    internal sealed class RowDown : Component
    {
        public const float Row = 215;

        public float row = Row;

        /// <summary>In a run to the left the narrow window's reason does not count, or it is not the only one.</summary>
        public bool? whenMirrored;

        public bool isAhead;

        protected override void OnAfterFrame() => Object[0].LocalPosition =
            new Vector3(isAhead ? Ahead : 0, (Mirrored.Side < 0 ? whenMirrored : null) ?? IsNarrow ? -row : 0, 0);
    }

    /// <summary>Moves its first child from below the purse to its side: where other things are told below that, it would hide the way ahead.</summary>
    internal sealed class BesidePurse : Component
    {
        protected override void OnAfterFrame()
        {
            var hasRoom = Ahead > 0 && !MatchPieces.IsShown && GUIPiece.Get<GUIPiece_GameTimer>() is not { IsShowing: true };
            Object[0].LocalPosition = hasRoom ? new Vector3(-430, 430, 0) : Vector3.Zero;
        }
    }

    static bool IsDaring => GUIPiece.Get<GUIPiece_GameChallengeAttack>() is { IsShowing: true, challengeTransition.IsHidden: false };

    /// <summary>On the pause its place belongs to the goals.</summary>
    internal sealed class AwayOnPause : Component
    {
        protected override void OnAfterFrame() => Object[0].SetActive(GUIScreen.Get<GUIScreen_GamePause>() is not { IsOpen: true });
    }

    /// <summary>
    /// Where the goat speaks from during a ride: his words keep to the sky below goals and purse, and off the way ahead; nor do they lie on whoever was just
    /// dug out and flies up there.
    /// </summary>
    public sealed class BesideGoals : Component
    {
        const float BelowFlight = -400, BelowPhotoButton = 630, BelowPurse = 415, BelowMetres = 500, HalfHeight = 95, Gap = 60, Beside = 40;

        public GUIScreen screen = null!;

        protected override void OnAfterFrame()
        {
            if (Player.Instance is Player_SecondChance) Place(BelowFlight, 0);
            else if (GUIPiece.Get<GUIPiece_Commentator>() is { IsShowing: true })
            {
                var top = Canvas.Height / 2;
                var words = MathF.Min(top - (Mirrored.Side < 0 ? BelowMetres : BelowPurse), LowestGoal(top) - Gap - HalfHeight);
                var goat = MathF.Min(top - BelowPhotoButton, words - Beside);
                Place(goat, words - Beside - goat);
            }
        }

        void Place(float y, float lift)
        {
            Object.LocalPosition = new Vector3(0, y, 0);
            screen.commentatorLift = Mission.Instance is { IsMultiplayer: true } ? 0 : lift;
        }

        float LowestGoal(float top)
        {
            var low = MathF.Min(top, MathF.Min(End(GUIPiece.Get<GUIPiece_GameChallengeList>()), End(GUIPiece.Get<GUIPiece_GameEvent>())));
            low = MathF.Min(low, MathF.Min(End(GUIPiece.Get<GUIPiece_GameTimer>()), End(GUIPiece.Get<GUIPiece_GameChallengeAttack>())));
            low = MathF.Min(low, End(GUIPiece.Get<GUIPiece_GameBooster>()));

            // Until the score to beat has gone, and as if it hung there already: it comes down faster than words step aside.
            return GUIPiece.Get<GUIPiece_GameNotification>() is { targetScoreTransition: { IsHidden: false } pennant, targetScoreElement: { } score }
                ? MathF.Min(low, EndOf(score.Object) - pennant.Object.LocalPosition.Y + TargetAt) : low;
        }

        float End(GUIPiece? piece) => piece is { IsShowing: true } ? EndOf(piece.Object) : float.MaxValue;

        float EndOf(SceneObject thing) => Widget.BoundsOf(thing, Object.Parent!).Min.Y;
    }

    /// <summary>How far the panel of the pause makes room for the goals below it, where the window is neither wide nor high.</summary>
    static float PanelLift => IsNarrow && Canvas.Height < 2300 ? 140 : 0;

    public sealed class MakesRoom : Component
    {
        Vector3 m_place;

        protected override void OnCreated() => m_place = Object.LocalPosition;

        protected override void OnAfterFrame() => Object.LocalPosition = m_place + new Vector3(0, MatchPieces.IsShown ? -MatchPieces.PauseLower : PanelLift, 0);
    }

    /// <summary>On the pause the goals stand beside the panel, or below it, and so does what an event tells.</summary>
    sealed class BesidePanel : Component
    {
        const float PanelWidth = 1400, PanelEnd = -545, Margin = 28, EventWidth = 1150, EventHeight = 560;

        /// <summary>Stays there until it has gone.</summary>
        public GUITransition? list;
        public Widget? sheet;

        protected override void OnAfterFrame()
        {
            if (!IsPause && list is { IsHidden: false }) return;
            if (!IsPause)
            {
                // At the start the score is still short and the purse waits: the upper edge is free, and the slope stays in view.
                // In a narrow window the rider is far below it, whichever way he goes, and the score always stands on the left.
                (Object.LocalScale, Object.LocalPosition) =
                    (Vector3.One, IsNarrow && list is not null ? new Vector3(AtTop - Mirrored.Side * AtTop - Ahead, RowDown.Row, 0) : Vector3.Zero);
                return;
            }

            // As large as the room there.
            var end = PanelEnd + PanelLift;
            var (wide, high) = ((Canvas.Width - PanelWidth) / 2 - 2 * Margin, Canvas.Height / 2 + end - 2 * Margin);
            var scale = MathF.Min(IsNarrow ? 1 : 0.9f, IsNarrow ? high / (sheet?.height ?? EventHeight) : wide / (sheet?.width ?? EventWidth));
            Object.LocalScale = new Vector3(scale);
            Object.LocalPosition = IsNarrow ? new Vector3(-Mirrored.Side * AtTop - Ahead, RowDown.Row + end - Canvas.Height / 2 - Margin + 50 * scale, 0)
                : new Vector3(Mirrored.Side * ((PanelWidth + Canvas.Width) / 4 - AtTop), -520, 0);
        }
    }

    // ---- goals ----

    [Asset("Elements/GameGoal")]
    static SceneObject Goal()
    {
        var root = ListTemplates.Root("Goal");
        return Fill(root, isPaper: false).Object;
    }

    /// <summary>A strip of paper: what to do, and how far one is.</summary>
    static GUIElement_GameChallenge Fill(SceneObject root, bool isPaper)
    {
        var row = root.Add<GUIElement_GameChallenge>();
        if (isPaper) root.AddBox("panel small", 0, 0, RowWidth, RowHeight, name: "Paper");
        else root.AddBox("pill", 0, 0, RowWidth, RowHeight, Quiet.WithAlpha(0.12f), "Line");
        row.descriptionLabel = root.AddLabel("", 60, -RowWidth / 2 + 55, 2, Pivot.Left, Ink, "Description").Fit(RowWidth - 110, 134);
        row.descriptionLabel.depth = 2;
        row.descriptionPadding = 30;
        (row.descriptionNormalTheme, row.descriptionCompleteTheme) = (s_open, s_done);

        const float barWidth = 120, right = RowWidth / 2 - 50;
        row.barWindow = root.AddBox("pill", right - barWidth / 2, 0, barWidth, 40, Quiet.WithAlpha(0.25f), "Bar");
        row.barBestFillSprite = Bar("Best", Quiet.WithAlpha(0.35f), 2);
        row.barCurrentFillSprite = Bar("Now", Palette.Ember, 3);
        row.countContainer = root.AddNode("Count");
        row.countLabel = row.countContainer.AddLabel("", 64, right, 2, Pivot.Right, Palette.Ember, "Count");
        row.countLabel.depth = 2;
        row.tickSprite = Sign("icon check", 92);
        row.tickSprite.colour = Palette.Ember;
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
        var top = Top(piece.Object).AddNode("Row");
        var place = top.AddNode("Place");
        var window = place.AddGroup("Goals", 0, -50, 10, 10).Object;
        piece.listTransition = Hidden(Slide(window, 0, 900));
        var sheet = window.AddBox("panel", 0, 0, RowWidth + 2 * PanelPadding, 400, name: "Sheet");
        (sheet.pivot, piece.listWindow, piece.listWindowHeightPadding) = (Pivot.Top, sheet, (int)(2 * PanelPadding));
        place.With<BesidePanel>(beside => (beside.list, beside.sheet) = (piece.listTransition, sheet));
        piece.list = window.AddNode("Rows", 0, -PanelPadding - RowStep / 2).AddList("Elements/GameGoal", GUIElementList.Alignment.Custom);
        piece.list.elementOffset = new Vector3(0, -RowStep, 0);

        var one = top.AddGroup("Progress", 0, -130, 10, 10).Object;
        piece.progressTransition = Hidden(Slide(one, 0, 500));
        piece.progress = Fill(one.AddNode("Goal"), isPaper: true);
        piece.progressSounds = [.. Enumerable.Range(0, 6).Select(InterfaceSounds.Step)];
        return piece.Object;
    }

    // ---- scores to beat ----

    /// <summary>A pennant that hangs down from the edge, with the name of whoever holds the score.</summary>
    public static void AddTarget(GUIPiece_GameNotification piece)
    {
        var pennant = Top(piece.Object).AddNode("Row").AddNode("Place").With<BelowGoals>().AddGroup("Target", 0, TargetAt, 10, 10).Object;
        piece.targetScoreTransition = Hidden(Slide(pennant, 0, 500, 0.1f));
        var row = piece.targetScoreElement = pennant.AddNode("Score").Add<GUIElement_GameTargetScore>();
        var root = row.Object;
        root.AddBox("pill", 0, 0, 1050, 150, Colour.Hex("#3E4C98"), "Pennant");
        row.iconSprite = Picture("", 90);
        row.medalSprite = Picture("", 120);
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

        GUITransition Mark(string sprite)
        {
            var mark = root.AddGroup(sprite, 440, 0, 110, 110).Object;
            mark.AddSprite(sprite, 0, 0, 110, 110).depth = 3;
            return Hidden(Pop(mark));
        }
    }

    // ---- the event ----

    /// <summary>The name of an event is the least of what there is to read: it leaves while something else stands there, and keeps below a clock.</summary>
    sealed class GivesWay : Component
    {
        public GUITransition? banner;

        protected override void OnAfterFrame()
        {
            var isBusy = IsDaring || GUIPiece.Get<GUIPiece_GameNotification>() is { IsShowingTargetScore: true };
            banner?.SetVisible(!isBusy, snap: false);
            Object.LocalPosition = new Vector3(0, GUIPiece.Get<GUIPiece_GameTimer>() is { IsShowing: true } && !ClockAtTop.IsThere ? -190 : 0, 0);
        }
    }

    /// <summary>
    /// Goals that come along, dares and a clock are read first; the score to beat hangs below them, and on the pause below the panel. Where there is no room
    /// it is taken away.
    /// </summary>
    sealed class BelowGoals : Component
    {
        const float Speed = 14, Gone = 1000, HighWindow = 2600, FromBelow = 190;

        bool m_isMoved;

        protected override void OnAfterFrame()
        {
            var isMoved = IsNarrow && IsPause;
            var place = isMoved ? PlaceOnPause() : IsPause ? 0 : PlaceOnTheWay();

            // From one end of the window to the other it would cross everything there.
            var left = isMoved == m_isMoved ? MathF.Exp(-Speed * Time.RealDelta) : 0;
            m_isMoved = isMoved;
            Object.LocalPosition = new Vector3(isMoved ? -Mirrored.Side * AtTop - Ahead : 0, place + (Object.LocalPosition.Y - place) * left, 0);
        }

        /// <summary>The rider fills the room above the panel. Below the goals there is some, in a high window.</summary>
        static float PlaceOnPause() => Canvas.Height < HighWindow ? Gone : FromBelow - Canvas.Height + RowDown.Row - TargetAt;

        static float PlaceOnTheWay()
        {
            var isLower = GUIPiece.Get<GUIPiece_GameChallengeList>() is { IsShowing: true, IsShowingProgress: true };
            var hasClock = GUIPiece.Get<GUIPiece_GameTimer>() is { IsShowing: true } && !ClockAtTop.IsThere;
            return BelowDare() ?? (hasClock ? -180 : isLower ? -150 : 0);
        }

        /// <summary>What a dare has brought stands right under it.</summary>
        static int? BelowDare() => GUIPiece.Get<GUIPiece_GameChallengeAttack>() is { IsShowing: true, challengeTransition.IsHidden: false } dare
            ? dare.scoreLabel!.Object.ActiveSelf ? -400 : -235 : null;
    }

    /// <summary>A clock is small enough for the room between score or rider and purse, and leaves the row to what comes below it.</summary>
    sealed class ClockAtTop : Component
    {
        public static bool IsThere => IsNarrow && Mirrored.Side > 0 && !IsPause;

        protected override void OnAfterFrame() => Object.LocalPosition = IsThere ? new Vector3(-Ahead - 40, RowDown.Row, 0) : Vector3.Zero;
    }

    /// <summary>The last ten seconds are felt.</summary>
    [Asset("Pieces/GameTimer")]
    static SceneObject Timer()
    {
        var piece = Piece<GUIPiece_GameTimer>("GUIPiece_GameTimer", depth: 42);
        var place = Top(piece.Object).AddNode("Row").AddNode("Beside").With<BesidePanel>().AddNode("Top").With<ClockAtTop>();
        var clock = place.AddGroup("Clock", 0, -120, 10, 10).Object;
        Slide(clock, 0, 500);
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
        var place = Top(piece.Object).AddNode("Row").AddNode("Beside").With<BesidePanel>().AddNode("Place");
        var banner = place.AddGroup("Event", 0, -150, 10, 10).Object;
        var coming = Slide(banner, 0, 600);
        place.With<GivesWay>(way => way.banner = coming);
        var rule = banner.AddGroup("Rule", 0, -150, 10, 10).Object;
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
        var dare = Top(piece.Object).AddNode("Row").AddNode("Beside").With<BesidePanel>().AddGroup("Dare", 0, -190, 10, 10).Object;
        piece.challengeTransition = Hidden(Slide(dare, 0, 700));
        piece.challengeElement = Fill(dare.AddNode("Goal"), isPaper: true);

        // A fuse that burns down.
        dare.AddBox("pill", 0, -98, RowWidth - 60, 34, DarkInk.WithAlpha(0.6f), "Fuse").depth = 5;
        piece.timerSprite = Fuse(Sun);
        piece.timerFailSprite = Fuse(Palette.Coat);
        piece.failStrikeoutSprite = dare.AddBox("pill", 0, 0, 1, 22, Palette.Coat, "Stroke");
        piece.failStrikeoutSprite.depth = 7;
        piece.failStrikeoutWidth = (int)RowWidth - 40;
        piece.tickSound = SoundTemplates.Load("last_seconds");
        piece.scoreLabel = dare.AddLabel("", 130, 0, -230, colour: Sun, name: "Points").Outline(18);
        var attention = dare.AddGroup("Attention", 0, 130, 10, 10).Object;
        piece.attentionTransition = Hidden(Pop(attention));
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
        const float size = 210;
        var root = ListTemplates.Root("Booster");
        var element = root.Add<GUIElement_GameBooster>();
        var button = element.button = Button<GUIButton>(root, "usual", 0, 0, size, size, isRound: true);
        button.navigation.priority = -2;
        element.iconSprite = button.content!.AddSprite("", 0, 8, size * 0.66f, size * 0.66f);
        var badge = button.content!.AddNode("Owned", 70, -62);
        badge.AddSprite("disc", 0, 0, 92, 92, DarkInk).depth = 3;
        element.countLabel = badge.AddLabel("", 58, 0, 2, name: "Count");
        element.countLabel.depth = 4;

        // "Take this one": an arrow that nods above it.
        element.headIcon = root.AddNode("Hint", 0, 165);
        element.headIcon.AddNode("Nod").With<Bounce>(nod => (nod.bounceMagnitude, nod.bounceFrequency) = (16, 3)).AddSprite("icon arrow", 0, 0, 110, 110, Sun)
            .Object.LocalRotation = Rotations.AboutZ(-90);
        return root;
    }

    static GUIElementList Boosters(SceneObject parent)
    {
        var list = parent.AddNode("Boosters").AddList("Elements/GameBooster", GUIElementList.Alignment.Custom);
        list.elementOffset = new Vector3(240, 0, 0);
        return list;
    }

    /// <summary>Right of the combo, where there is only the inside of the mountain.</summary>
    [Asset("Pieces/GameProp")]
    static SceneObject Props()
    {
        var piece = Piece<GUIPiece_GameProp>("GUIPiece_GameProp", depth: 43);
        var bar = Corner(piece.Object, 0, 0, 520, 190).AddGroup("Bar", 0, 0, 10, 10).Object;
        piece.transition = Hidden(Slide(bar, 0, -500));
        piece.boosterList = Boosters(bar);
        return piece.Object;
    }

    /// <summary>The same row before the run, large and in the middle.</summary>
    public static void AddChoice(GUIScreen_GameLoad screen)
    {
        var place = Corner(screen.Object, 0.5f, 0, -240, 330).AddGroup("Choice", 0, 0, 10, 10).Object;
        place.LocalScale = new Vector3(1.3f);

        // Where a place is still being built there is time to choose. Otherwise the run begins before the row is seen.
        screen.boosterListTransition = Hidden(Slide(place, 0, -800, delay: 0.4f));
        screen.boosterList = Boosters(place);
    }
}
