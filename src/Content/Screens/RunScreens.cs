using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The screens around a run, from the press on Go until the next run.</summary>
static class RunScreens
{
    static GUIPiece Shared(string path) => AssetStore.Load<GUIPiece>(path)!;

    static CameraTargetSettings View(float x, float y, float distance, float middleX = 0.5f, float middleY = 0.5f) =>
        new() { offset = new Vector3(x, y, -distance), centre = new Vector2(middleX, middleY) };

    [Asset("Screens/GameLoad")]
    static SceneObject GameLoad()
    {
        var screen = Screen<GUIScreen_GameLoad>("GUIScreen_GameLoad");
        (screen.hideCommentatorOnClose, screen.minTransitionDuration) = (false, 0.05f);
        screen.cameraTargetSettings = View(0, 0, 55, 0.4f, 0.45f);
        GoalPieces.AddChoice(screen);
        return screen.Object;
    }

    [Asset("Screens/Game")]
    static SceneObject Game()
    {
        var screen = Screen<GUIScreen_Game>("GUIScreen_Game");

        // When the rider is caught, players are still reading what the goat says about it on the next screen.
        screen.hideCommentatorOnClose = false;
        screen.commentatorPosition = screen.Object.AddNode("Goat").With<InTheSky>(place => place.screen = screen);
        MatchPieces.MakeRoom(screen);
        screen.music = SoundTemplates.Load("music_run");
        screen.pieces = [Shared("Pieces/GameDistance"), Shared("Pieces/GameCoinCount"), Shared("Pieces/GamePauseToggle"), Shared("Pieces/GameHint"),
            Shared("Pieces/SantaGift")];
        return screen.Object;
    }

    /// <summary>
    /// Places the goat during a ride. His words stay below everything that hangs from the top of the screen, and clear of the way ahead. They do not cover a
    /// rider who has just been dug out and is flying up there, either.
    /// </summary>
    sealed class InTheSky : Component
    {
        const float BelowFlight = -400, BelowPhotoButton = 690, BelowPurse = 415, BelowMetres = 500, HalfHeight = 95, Gap = 60, Beside = 40;

        public GUIScreen screen = null!;

        protected override void OnAfterFrame()
        {
            if (Player.Instance is Player_SecondChance) Place(BelowFlight, 0);
            else if (GUIPiece.Get<GUIPiece_Commentator>() is { IsShowing: true })
            {
                var top = Canvas.Height / 2;
                var words = MathF.Min(top - (Mirrored.Side < 0 ? BelowMetres : BelowPurse), RunLayout.LowestInSky - Gap - HalfHeight);
                var goat = MathF.Min(top - BelowPhotoButton, words - Beside);
                Place(goat, words - Beside - goat);
            }
        }

        void Place(float y, float lift)
        {
            Object.LocalPosition = new Vector3(0, y, 0);
            screen.commentatorLift = Mission.Instance is { IsMultiplayer: true } ? 0 : lift;
        }
    }

    [Asset("Screens/GameRestart")]
    static SceneObject GameRestart()
    {
        var screen = Screen<GUIScreen_GameRestart>("GUIScreen_GameRestart");
        screen.minTransitionDuration = 0.05f;
        return screen.Object;
    }

    // ---- pause ----

    [Asset("Screens/GamePause")]
    static SceneObject GamePause()
    {
        var screen = Screen<GUIScreen_GamePause>("GUIScreen_GamePause", depth: 10);
        screen.sfxDuckTarget = 0;
        screen.pieces = [Shared("Pieces/GameCoinCount"), Shared("Pieces/GamePauseToggle")];
        var root = screen.Object;
        screen.speechOnBored = Chatter.Bag(root, "PAUSE_BORED", 25, 45, repeat: true);
        screen.speechOnBored.speaksInPause = true;

        // Only a thin veil, as the rider can be seen behind it, looking out of the screen.
        Veil(root, 0.22f);

        var dialog = root.AddGroup("Dialog", 0, RunPlan.PanelMiddle, RunPlan.PanelWidth, RunPlan.PanelHeight).Object.With<MakesRoom>();
        Pop(dialog);
        Sheet(dialog, 0, 0, RunPlan.PanelWidth, RunPlan.PanelHeight);
        Term(dialog, "PAUSE_TITLE", Heading, 0, 375, colour: Ink);

        var distance = dialog.AddGroup("Distance", 0, 210, 900, 130).Object;
        screen.distanceTransition = Hidden(Fade(distance));
        screen.distanceLabel = distance.AddLabel("0", 110, -20, 0, Pivot.Right, Ink);
        screen.distanceUnitsLabel = distance.AddLabel("", 75, 20, -6, Pivot.Left, Quiet);

        screen.whoseLabel = dialog.AddLabel("", 84, 0, 215, colour: Quiet, name: "Whose").Fit(1180, 150);

        screen.resumeButton = TextButton(dialog, "go", "RESUME", 0, -20, 1100, 270);
        screen.resumeButton.navigation.priority = 3;
        screen.homeButton = IconButton(dialog, "usual", "icon home", -530, -320);
        screen.restartButton = IconButton(dialog, "usual", "icon restart", -265, -320);
        screen.tokenRestartButton = IconButton(dialog, "buy", "icon restart", -265, -320);
        screen.tokenRestartPrice = Price(screen.tokenRestartButton, 0, -100);
        screen.tokenRestartClickedSound = SoundTemplates.Load("token");
        screen.photoButton = IconButton(dialog, "usual", "icon camera", 0, -320);
        screen.musicButton = Toggle(dialog, "icon music", 265);
        screen.sfxButton = Toggle(dialog, "icon sound", 530);

        SnowsIn(dialog);

        // Set by hand: the button for resuming is too far to the side to be found from the ends of the row.
        screen.homeButton.navigation.up = screen.sfxButton.navigation.up = screen.resumeButton.Object;
        return root;
    }

    /// <summary>Moves the pause panel: up, to make room for the goals below it, or, in a match, down below the slate or the names.</summary>
    sealed class MakesRoom : Component
    {
        protected override void OnAfterFrame() => Object.LocalPosition =
            new Vector3(0, RunPlan.PanelMiddle + (MatchPieces.IsShown ? -MatchPieces.PauseLower : RunPlan.PanelLift(RunLayout.View)), 0);
    }

    /// <summary>Gives a heap the colour of this mountain's loose ground, only paler.</summary>
    sealed class Fallen : Component
    {
        protected override void OnEnabled() => Object.Get<Sprite>()!.colour = Colour.Lerp(SnowEffects.Loose.Colour, Colour.White, 0.35f).WithAlpha(1);
    }

    /// <summary>Time stands still, but it goes on snowing: anyone who stays away for long finds heaps on the panel.</summary>
    static void SnowsIn(SceneObject dialog)
    {
        var snow = dialog.AddNode("Snow", 0, 525);
        foreach (var (after, heaps) in (ReadOnlySpan<(float, (float X, float Width)[])>)[(9, [(-430, 300), (330, 210)]), (18, [(-140, 380), (520, 260)]),
            (30, [(140, 520), (-590, 190), (-300, 460)])])
        {
            var fall = snow.AddNode("Fall").With<DelayedEnableRealTime>(later => later.delay = after);
            foreach (var (x, width) in heaps)
            {
                var heap = fall.AddNode("Heap", x, 0).With<ScaleTween>(grows => grows.duration = 6);
                heap.AddSprite("disc", 0, -4, width, width * 0.2f, name: "Snow").Object.With<Fallen>().Get<Sprite>()!.depth = 12;
                fall.Get<DelayedEnableRealTime>()!.objects.Add(heap);
            }
        }
    }

    /// <summary>Adds the price of starting again to a button. Only events cost anything, and even they are free if the last ride was not worth much.</summary>
    internal static GUIRestartPrice Price(GUIButton button, float x, float y)
    {
        var tag = button.content!.AddBox("pill", x, y, 230, 108, Ink, "Price");
        tag.depth = 3;
        var price = tag.Object.Add<GUIRestartPrice>();
        price.tokensObject = tag.Object.AddNode("Tokens");
        price.tokensObject.AddSprite("token", -50, 0, 88, 88).depth = 4;
        price.tokensLabel = price.tokensObject.AddLabel("0", 76, 45, 3);
        var free = Term(tag.Object, "RESTART_FREE", 68, 0, 3).Fit(190, 90);
        price.tokenRestartFreeObject = free.Object;
        price.tokensLabel.depth = free.depth = 4;
        return price;
    }

    static GUIButton Toggle(SceneObject parent, string icon, float x)
    {
        var button = IconButton<GUIButton_Switch>(parent, "usual", icon, x, -320);
        button.toggleMode = GUIButton.ToggleMode.Toggle;
        button.Theme = SwitchTheme("off", "usual");
        button.crossedOut = button.content!.AddSprite(icon + " off", 0, 8, 140, 140, name: "Off").Object;
        button.plain = button.content!.Children[0];
        return button;
    }

    // ---- caught ----

    [Asset("Screens/GameDead")]
    static SceneObject GameDead()
    {
        var screen = Screen<GUIScreen_GameDead>("GUIScreen_GameDead", depth: 45);
        (screen.buriedVolume, screen.autoLowpassMusic) = (0.2f, true);
        screen.pieces = [Shared("Pieces/GameCoinCount")];

        // Once the offer has run out, the rider's legs kick for a moment, then the result opens.
        (screen.slowDownDuration, screen.waitDuration, screen.speedUpDuration, screen.finishDuration) = (0.6f, 0, 0.3f, 0.5f);
        var root = screen.Object;

        // The dialog is ahead of the rider, as it is worth seeing what the hunter has done to him.
        var side = Corner(root, 1, 0, -920, 565, "Side").ChangesSides();
        var dialog = side.AddNode("Size").With<BelowCatch>().AddGroup("Dialog", 0, 0, 1700, 960).Object;
        screen.secondChanceTransition = Hidden(Pop(dialog));
        screen.Android_Obj = dialog;
        Sheet(dialog, 0, 0, 1700, 960);
        screen.headline = Headline(dialog, "GAME_DEAD_AVALANCHE", 170, 490, 1330);

        // The goat is between the purse and the dialog, so that what he says about the dialog does not cover it.
        screen.commentatorPosition = root.AddNode("Goat", 0, 520);

        var ring = screen.timerPivotAndroid = dialog.AddNode("Ring place", -540, -30).AddNode("Ring");
        ring.AddSprite("disc", 0, 0, 500, 500, Colour.Hex("#D9DCF2"));
        screen.fillSpriteAndroid = ring.AddSprite("disc", 0, 0, 500, 500, Ember, "Time");
        screen.fillSpriteAndroid.fill = FillMode.Radial;
        screen.fillSpriteAndroid.depth = 1;
        ring.AddSprite("disc", 0, 0, 430, 430, Paper).depth = 2;
        screen.iconTexture = NamedPicture(ring, "gui_costume_ember_jacket", 0, 0, 380, 380);
        screen.iconTexture.Object.Get<Picture>()!.depth = 3;

        screen.bulaBulaLabelDes = dialog.AddLabel("", 84, 300, 200, colour: Ink, name: "Message").Fit(940, 220);
        screen.buyButton = Button<GUIButton>(dialog, "go", 300, -150, 940, 290, name: "Revive");
        var content = screen.buyButton.content!;
        screen.buyButton.contentLabels = [Term(content, "REVIVE", 115, 85, 10).Fit(610, 200)];
        screen.bubulaDesTexture = content.AddNode("Price", -350, 8).Add<Picture>();
        screen.bubulaDesTexture.width = screen.bubulaDesTexture.height = 170;
        screen.bubulaDesTexture.texture = AssetStore.Load<Texture>("Texture/orvik_gui_bulabula_des2");
        screen.tokenIcon = content.AddBox("pill", 330, 166, 270, 116, Ink, "Tokens").Object;
        screen.tokenIcon.AddSprite("token", -70, 0, 92, 92);
        screen.tokenLabel = screen.tokenIcon.AddLabel("20", 76, 42, 3);
        screen.blueBoost = dialog.AddBox("pill", 300, -380, 250, 104, Colour.Hex("#D9DCF2"), "Flame").Object;
        screen.blueBoost.AddLabel("+1", 70, -46, 3, colour: Ink);
        screen.blueBoost.AddSprite("booster_flame", 50, 3, 100, 100).depth = 1;
        screen.missingLabel = dialog.AddLabel("", 66, 140, -380, Pivot.Right, Quiet, "Missing").Fit(900, 116);
        screen.tooFarLabel = dialog.AddLabel("", 84, 300, -185, colour: Quiet, name: "Too far").Fit(940, 290);
        screen.CloseButton = IconButton(dialog, "usual", "icon cross", 800, 430, 190, isRound: true);
        return root;
    }

    /// <summary>Shrinks the sheet and keeps it low if the window is neither wide nor tall: the rider is caught right above it then.</summary>
    sealed class BelowCatch : Adaptive
    {
        const float Small = 0.85f;

        protected override void Adapt()
        {
            var isTight = RunLayout.IsNarrow && !IsTall;
            Object.LocalScale = new Vector3(isTight ? Small : 1);
            Object.LocalPosition = isTight ? new Vector3(850 * (1 - Small) * Mirrored.Side, -480 * (1 - Small), 0) : Vector3.Zero;
        }
    }

    // ---- the result ----

    [Asset("Screens/GameOver")]
    static SceneObject GameOver()
    {
        var screen = Screen<GUIScreen_GameOver>("GUIScreen_GameOver", depth: 10);
        (screen.goodScoreComments, screen.badScoreComments) =
            (Remarks.Bag("GOOD", CommentExpression.Talk_Wide), Remarks.Bag("BAD", CommentExpression.Blank_Half));
        screen.pieces = [Shared("Pieces/GameCoinCount")];
        screen.cameraTargetSettings = View(0, 8, 95, 0.86f, 0.5f);
        var root = screen.Object;

        // Opens quickly, as players who want to go again do not want to wait.
        screen.minTransitionDuration = 0.2f;
        var ground = Fade(root.AddGroup("Ground").Object);
        ground.hideDuration = 0.2f;
        var veil = ScreenKit.Ground(ground.Object, 0.35f);

        // Neither the goat nor his words may cover the scores.
        screen.commentatorPosition = root.AddNode("Goat");
        screen.commentatorPosition.With<AboveResult>(above => above.screen = screen);

        var window = root.AddGroup("Score window", 0, 35, 1450, 980).Object;
        screen.new_HighScoreWindowTransition = Hidden(Pop(window));
        var sheet = Sheet(window, 0, 0, 1450, 980);
        screen.headline = Headline(window, "GAMEOVER_TITLE", 190, 490, 1400);
        SceneObject above = window.AddNode("Above"), below = window.AddNode("Below");
        screen.new_HighScoreLabel = above.AddLabel("0", 250, 0, 248, colour: Ink, name: "Score").Fit(1150, 300);
        screen.scoreUnitsLabel = above.AddLabel("", 70, 0, 92, colour: Quiet, name: "Units");
        screen.new_BestHighScoreLabel = above.AddLabel("", 80, 0, -18, colour: Quiet, name: "Best");
        screen.beyondPlayersLabel = window.AddLabel("", Text, 0, -120, colour: Quiet, name: "Beyond").Fit(1250, 110);
        window.With<ClosesUp>(gap => (gap.line, gap.above, gap.below) = (screen.beyondPlayersLabel.Object, above, below));
        var gains = below.AddNode("Gains");
        screen.new_RewardCoin = Chip(gains, "coin", "0", -230, -320, 400);
        screen.new_RewardToken = Chip(gains, "token", "0", 230, -320, 400);
        screen.playerName = NameEditor.Add(below, 0, -248);
        screen.playerName.Object.LocalScale = new Vector3(0.6f);
        gains.With<BelowName>(row => row.name = screen.playerName.Object);
        RunSprites.Add();
        screen.difficultySprite = window.AddSprite("gui_icon_hard", 635, 290, 110, 110, name: "Difficulty");

        // The sign for a new best score covers the line with the old one.
        var mark = screen.new_NewScore = above.AddBox("pill", 0, -22, 720, 108, Colour.Hex("#E84A5E"), "New best").Object;
        mark.LocalRotation = Rotations.AboutZ(-2);
        screen.new_NewScoreLabel = mark.AddLabel("", 78, 0, 5).Fit(640, 100);

        screen.submitButton = TextButton(root, "go", "SUBMIT", 0, -610, 1100, 280);
        screen.submitButton.navigation.priority = 3;
        screen.submitButtonTransition = Hidden(Slide(screen.submitButton.Object, 0, -700, 0.15f));

        var fail = root.AddGroup("Fail", 0, 35, 1450, 620).Object;
        screen.failWindowTransition = Hidden(Pop(fail));
        Sheet(fail, 0, 0, 1450, 620);
        Headline(fail, "GAMEOVER_ASLEEP_TITLE", 190, 310, 1400);
        screen.failDescriptionLabel = fail.AddLabel("", 92, 0, -20, colour: Ink, name: "Reason").Fit(1330, 330);

        AddList(root, screen);
        (screen.playerModelTransition, screen.playerModel) = AddRider(root, veil, sheet);
        screen.playerModelTransition.autoShow = false;
        screen.restartButton = IconButton(root, "go", "icon restart", 150, -640, 280);
        screen.restartButton.sprite!.width = 480;
        screen.restartButton.navigation.priority = 3;
        screen.restartButtonTransition = Hidden(Slide(screen.restartButton.Object, 0, -600, 0.1f));
        screen.tokenRestartButton = IconButton(root, "buy", "icon restart", 150, -640, 280);
        screen.tokenRestartPrice = Price(screen.tokenRestartButton, 80, 125);
        screen.tokenRestartClickedSound = SoundTemplates.Load("token");
        screen.tokenRestartButtonTransition = Hidden(Slide(screen.tokenRestartButton.Object, 0, -600, 0.1f));
        screen.nextButton = IconButton(root, "go", "icon arrow", 0, -640, 280);
        screen.nextButton.navigation.priority = 3;
        screen.nextButtonTransition = Hidden(Slide(screen.nextButton.Object, 0, -600, 0.1f));
        screen.homeButton = IconButton(root, "usual", "icon home", -270, -640, 280);
        screen.homeButton.navigation.priority = 2;
        screen.homeButtonTransition = Hidden(Slide(screen.homeButton.Object, 0, -600, 0.15f));
        screen.photosButton = IconButton(root, "usual", "icon camera", 570, -640, 280);
        screen.photosButtonTransition = Hidden(Slide(screen.photosButton.Object, 0, -600, 0.2f));
        screen.giftButton = GiftRow.AddButton(root.AddNode("Parcel", 890, -620), 290);
        screen.giftButtonTransition = Hidden(Slide(screen.giftButton.Object.Parent!, 0, -600, 0.25f));
        return root;
    }

    /// <summary>Closes the gap if there is no line about how many other players the player has beaten.</summary>
    sealed class ClosesUp : Component
    {
        const float HalfLine = 40;

        public SceneObject line = null!, above = null!, below = null!;

        protected override void OnAfterFrame()
        {
            var gap = line.ActiveSelf ? 0 : HalfLine;
            (above.LocalPosition, below.LocalPosition) = (new Vector3(0, -gap, 0), new Vector3(0, gap, 0));
        }
    }

    /// <summary>Makes room for the name with which players sign their best run.</summary>
    sealed class BelowName : Component
    {
        public SceneObject name = null!;

        protected override void OnAfterFrame() => Object.LocalPosition = new Vector3(0, name.ActiveSelf ? -76 : 10, 0);
    }

    /// <summary>Adds a headline over the upper edge of a sheet, at an angle, as if put up by hand.</summary>
    static TermLabel Headline(SceneObject sheet, string term, float size, float y, float width)
    {
        var words = Term(sheet, term, size, 0, y).Fit(width, 1.3f * size).Outline(size * 0.09f).Object;
        words.LocalRotation = Rotations.AboutZ(3);
        return words.Get<TermLabel>()!;
    }

    /// <summary>Places the goat beside the result. In a narrow window there is no room there for his words, so he is above it.</summary>
    sealed class AboveResult : Adaptive
    {
        const float Beside = 725;

        public GUIScreen screen = null!;

        protected override void Adapt()
        {
            var isNarrow = RunLayout.IsNarrow;
            screen.commentatorEdge = isNarrow ? 0 : Beside;
            Object.LocalPosition = new Vector3(0, IsTall ? 770 : isNarrow ? 690 : -180, 0);
        }
    }

    /// <summary>Adds a figure of the rider on the left of the screen.</summary>
    internal static (GUITransition, ModelRenderer) AddRider(SceneObject root, Widget veil, Widget sheet)
    {
        var stand = Corner(root, 0.19f, 0.5f, -168, -330, "Rider").AddGroup("Stand", 0, 0, 400, 700).Object;
        var transition = Slide(stand, -1300, 0, 0.1f);
        var figure = stand.AddNode("Figure");
        figure.LocalEulerAngles = new Vector3(0, 35, 0);
        figure.LocalPosition = new Vector3(0, 0, -400);

        // The rider stands on the heap that he was dug out of.
        var heap = stand.Node("Heap", new Vector3(0, -40, -400)).Mesh(m =>
        {
            // The heap widens downwards, and is deep enough for very tall windows. Below the tenth row, its colour stays the same, or it would
            // turn violet.
            for (var row = 0; row < 20; row++)
                for (var i = -Math.Min(row, 4) - 1; i <= Math.Min(row, 4) + 1; i++)
                    m.Boulder(new(i * 0.95f, -0.5f - row * 1.1f - i * i * 0.06f, (i & 1) * 0.3f - row * 0.4f), new(1.15f, 0.9f, 1),
                        Colour.Lerp(AvalancheTemplate.Light, AvalancheTemplate.Shade, Math.Min(row, 9) * 0.2f + (i & 1) * 0.08f), row * 9 + i, 5, 8, 0.12f);
        }, AvalancheTemplate.Lumps);
        heap.LocalScale = new Vector3(150);
        heap.Add<SetUIRenderQueue>().m_target = veil;
        heap.Add<Heap>();

        var rider = figure.Add<ModelRenderer>();
        (rider.model, rider.scale) = (Worn.Rider, 150);

        // If any part of the rider still reaches the sheet, it is in front of the sheet rather than behind it.
        figure.Add<SetUIRenderQueue>().m_target = sheet;
        figure.Add<OffTheSheet>();
        return (transition, rider);
    }

    /// <summary>Turns the rider towards the viewer in a narrow window, as his skis would cover what is written on the sheet.</summary>
    sealed class OffTheSheet : Adaptive
    {
        protected override void Adapt()
        {
            var isNarrow = RunLayout.IsNarrow;
            Object.LocalEulerAngles = new Vector3(0, isNarrow ? 60 : 35, 0);
            Object.LocalScale = new Vector3(isNarrow ? 0.88f : 1);
        }
    }

    /// <summary>Gives the heap the colour of the loose ground on this mountain.</summary>
    sealed class Heap : Component
    {
        protected override void OnEnabled() => Object.Get<MeshRenderer>()!.OwnMaterial!.Colour = SnowEffects.Loose.Colour;
    }

    static void AddList(SceneObject root, GUIScreen_GameOver screen)
    {
        var sheet = root.AddGroup("List", 0, 75, 1450, 1060).Object;
        screen.leaderboardTransition = Hidden(Pop(sheet));
        var paper = Sheet(sheet, 0, 0, 1450, 1060);
        screen.missionNameLabel = sheet.AddLabel("", Heading, 0, 410, colour: Ink, name: "Place").Fit(1200, 160);
        screen.leaderboardRef = ListTemplates.Put(sheet, "Elements/Leaderboard", 0, -65);
        sheet.With<ListTemplates.RoomForFriends>(room => (room.paper, room.heading) = (paper, screen.missionNameLabel.Object));
    }
}
