/*
 * Builds the player's page and, apart from it, a small dialog for choosing the difficulty. Profile
 * makes the screen, has AddFigure set up the rider, and then stacks three pages on one spot, each
 * with a hidden transition that is handed to its tab. These methods only build objects and store
 * those that change later in fields of the screen, its tabs or the dialog's piece, so a part that
 * is left out here leaves its field unset. BesideThePage does its work afterwards: it fits the
 * rider and his buttons into the room that the page leaves.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The player's own page: the rider stands in front of his mirror, and a page says how he is doing.</summary>
static class ProfileScreen
{
    /// <summary>
    /// BesideThePage subtracts these sizes from the window, so a larger page also makes the rider
    /// smaller. What lies on the pages is placed by fixed numbers that suit 1720 by 1200 and does
    /// not move along.
    /// </summary>
    const float PageWidth = 1720, PageHeight = 1200;

    /// <summary>
    /// The position in a row alone decides the language: after the key come English, German,
    /// French, Italian, Spanish and Chinese. A text left out would shift those behind it. The
    /// dialog for the difficulty uses some of these keys too.
    /// </summary>
    [Asset("Texts/profile")]
    static TextTable Texts() => new("""
        PROFILE_TITLE | You | Du | Toi | Tu | Tú | 你自己
        PROFILE_GOALS | Goals | Ziele | Objectifs | Obiettivi | Retos | 目标
        PROFILE_FRIENDS | Friends | Freunde | Amis | Amici | Amigos | 好友
        PROFILE_ALL_RANKS | Every star is yours. | Alle Sterne gehören dir. | Toutes les étoiles sont à toi. | Tutte le stelle sono tue. | Todas las estrellas son tuyas. | 所有星星都归你了。
        PROFILE_COMBO | Combos up to | Combos bis | Combos jusqu’à | Combo fino a | Combos hasta | 连击上限
        PROFILE_STARS | Stars | Sterne | Étoiles | Stelle | Estrellas | 星星
        PROFILE_NO_GOALS | No goals in this direction for now. The other one, or other clothes, may bring some. | In dieser Richtung gibt es gerade keine Ziele. Andersherum oder in anderen Klamotten vielleicht. | Pas d’objectif dans ce sens pour l’instant. Dans l’autre, ou avec d’autres habits, peut-être. | In questa direzione per ora nessun obiettivo. Nell’altra, o con altri vestiti, forse sì. | Por ahora no hay retos en esta dirección. En la otra, o con otra ropa, quizá sí. | 这个方向暂时没有目标。换个方向或换身衣服，也许就有。
        DIFFICULTY_EASY | Easy | Leicht | Facile | Facile | Fácil | 简单
        DIFFICULTY_HARD | Hard | Schwer | Difficile | Difficile | Difícil | 困难
        DIFFICULTY_HINT | Hard scores far more. | Schwer zählt viel mehr. | Difficile vaut bien plus. | Difficile vale di più. | Difícil vale mucho más. | 困难模式得分高得多。
        """);

    [Asset("Screens/HubProfile")]
    static SceneObject Profile()
    {
        ShopSprites.Add();
        RunSprites.Add();
        var screen = Screen<GUIScreen_HubProfile>("GUIScreen_HubProfile", depth: 10);
        screen.cameraTargetSettings = Cabin.View;
        var root = screen.Object;
        screen.pieces = [AssetStore.Load<GUIPiece>("Pieces/HubScreenTitle")];
        AddFigure(root, screen);
        BackButton(root);

        // In a wide window the middle of the page is 860 + 90 = 950 from the right edge, which
        // leaves a margin of 90. In a tall one it is 600 + 90 above the bottom, for the same
        // margin there.
        var pages = Corner(root, 1, 0.5f, -PageWidth / 2 - 90, -150, "Pages").WhenTall(0.5f, 0, 0, PageHeight / 2 + 90);
        AddProfile(pages, screen);
        AddGoals(pages, screen);
        // This page stays empty until FriendsPage.Add fills it below, because that call also needs
        // the tab's button, which hangs on the row of tabs.
        var friends = Page(pages, "Friends", screen.friendsTab, "PROFILE_FRIENDS");

        // The tabs stand on the page like those of a card index.
        var tabs = pages.AddGroup("Tabs", -PageWidth / 2 + 160, PageHeight / 2 + 95).Object;
        // The row is a child of the pages' corner and not of a single page, so it stays where it
        // is when one page slides out and another comes in.
        Slide(tabs, 0, 700, 0.05f);
        screen.profileTab.tabButton = Tab("icon person", 0);
        screen.challengesTab.tabButton = Tab("star", 250);
        FriendsPage.Add(friends, screen.friendsTab, Tab("", 500));
        return root;

        // Buttons are 200 wide and 250 apart, which leaves gaps of 50. An empty icon name gives a
        // button without a picture; the friends' tab is made that way and handed to
        // FriendsPage.Add.
        GUIButton Tab(string icon, float x)
        {
            var tab = Button<GUIButton>(tabs, "usual", x, 0, 200, 200, isRound: true, name: icon);
            if (icon.Length > 0) tab.content!.AddSprite(icon, 0, 8, 112, 112);
            (tab.Theme, tab.toggleMode) = (SwitchTheme("usual", "go", isRound: true), GUIButton.ToggleMode.StickyToggle);
            return tab;
        }
    }

    // ---- the rider ----

    static void AddFigure(SceneObject root, GUIScreen_HubProfile screen)
    {
        // The mirror of the cabin stands behind him.
        var place = Corner(root, 0, 0.5f, 0, -520, "Figure").WhenTall(0, 0, 0, PageHeight + 420);
        // The 660 is only a start: Adapt replaces X with the middle of the free room and keeps the
        // height.
        var stand = place.AddGroup("Stand", 660, 0, 900, 1400).Object;
        CloseUp.Add(screen, stand, Cabin.MirrorAt, 348);
        var ground = stand.AddGroup("Ground").Object;
        Fade(ground);
        var floor = ground.AddSprite("glow", 0, -75, 900, 210, DarkInk.WithAlpha(0.6f), "Shade");
        floor.depth = 3;

        var turntable = stand.AddNode("Turntable", 0, -60);
        // Added to the position rather than assigned, so that the -60 from the line above is kept.
        turntable.LocalPosition += new Vector3(0, 0, -500);
        screen.playerModelTransition = Hidden(PopWithFigure(turntable));
        var figure = turntable.AddNode("Rider");
        // This angle belongs to the rider's own node, while dragging turns the turntable above it.
        // The two add up, and neither overwrites the other.
        figure.LocalEulerAngles = new Vector3(0, 35, 0);
        screen.playerModel = figure.Add<ModelRenderer>();
        (screen.playerModel.model, screen.playerModel.scale) = (Worn.Rider, 290);
        screen.playerModel.initialBooleans = [new() { name = "on_ground", value = true }];
        // The shade is the target for the model's render queue, so it has to be made before the
        // rider.
        figure.Add<SetUIRenderQueue>().m_target = floor;

        // If the rider is held, he looks at the finger; if he is spun, he gets dizzy.
        var touch = stand.AddGroup("Touch", 0, 620, 860, 1400);
        touch.Object.Add<TouchArea>();
        screen.touchInteraction = touch.Object.Add<GUITouchInteraction>();
        touch.Object.With<GUIDragRotation>(turn => (turn.rotationNode, turn.model) = (turntable, screen.playerModel));

        var buttons = stand.AddNode("Buttons");
        buttons.Add<Panel>().depth = 3;
        Pop(buttons);
        // Only the node is handed over. Adapt goes through its children by index, so the clothes
        // must be added first and the photos second, or they change sides.
        stand.With<BesideThePage>(fit => fit.buttons = buttons);
        IconButton<GUIButton_OpenShopTab>(buttons.AddNode("Clothes", 330, 40), "usual", "icon jacket", 0, 0, 210, isRound: true).itemSetName = "costume";
        screen.photosButton = IconButton(buttons.AddNode("Photos", -330, 40), "usual", "icon camera", 0, 0, 210, isRound: true);
        // Without a photo screen to load, the button is switched off but not removed, so it still
        // counts as the second child.
        screen.photosButton.Object.SetActive(AssetStore.Load<GUIScreen>("Screens/HubPhotos") is not null);
    }

    /// <summary>Puts the rider beside the page, or above it. Where there is little room, he is smaller.</summary>
    sealed class BesideThePage : Adaptive
    {
        public SceneObject buttons = null!;

        protected override void Adapt()
        {
            // In a tall window the rider has the full width above the page. Otherwise he gets what
            // is left beside it: a canvas 2640 wide leaves 2640 - 1720 - 120 = 800, so the scale
            // is 0.8 and he stands at X = 400.
            var room = IsTall ? Canvas.Width : Canvas.Width - PageWidth - 120;
            // In a tall window the height decides: the page and the space around it take 1900, so
            // a canvas 2610 high leaves 710 and gives a scale of 0.5.
            var scale = IsTall ? MathF.Min(1, (Canvas.Height - PageHeight - 700) / 1420) : MathF.Min(1, room / 1000);
            Object.LocalPosition = Object.LocalPosition with { X = room / 2 };
            Object.LocalScale = new Vector3(scale);

            // The buttons have to stay large enough for a finger, and off the window's edge.
            var (size, away) = (MathF.Max(1, 0.75f / scale), 330f);
            // Everything here is in the stand's own units, hence the division by scale; 105 is
            // half a button. With a room of 500 the scale is 0.5 and size is 1.5, so away becomes
            // 190 / 0.5 - 157.5 = 222.5. The button's outer edge is then (222.5 + 157.5) * 0.5 =
            // 190 from the middle, 60 short of the edge of the room.
            away = MathF.Min(away, (room / 2 - 60) / scale - 105 * size);
            for (var i = 0; i < buttons.ChildCount; i++)
            {
                buttons[i].LocalScale = new Vector3(size);
                buttons[i].LocalPosition = buttons[i].LocalPosition with { X = i == 0 ? away : -away };
            }
        }
    }

    // ---- how he is doing ----

    static SceneObject Page(SceneObject pages, string name, GUIScreen_HubProfile.Tab tab, string title)
    {
        // Sliding by 2200 clears a wide window: the page's left edge ends up 2200 - 860 = 1340
        // right of its usual middle, and the window ends at 950.
        var page = pages.AddGroup(name, 0, 0, PageWidth, PageHeight).Object;
        (tab.transition, tab.title) = (Hidden(Slide(page, 2200, 0)), title);
        Sheet(page, 0, 0, PageWidth, PageHeight);
        return page;
    }

    static void AddProfile(SceneObject pages, GUIScreen_HubProfile screen)
    {
        var tab = screen.profileTab;
        var page = Page(pages, "Profile", tab, "PROFILE_TITLE");

        var badge = page.AddNode("Badge", -640, 350);
        // Only the rays turn. The disc and the number are their siblings, so the number stays
        // upright.
        badge.AddSprite("burst", 0, 0, 380, 380, Sun, "Rays").Object.Add<Turning>().degreesASecond = new Vector3(0, 0, 7);
        badge.AddSprite("disc", 0, 0, 250, 250, Ink, "Disc").depth = 1;
        tab.playerRankLabel = badge.AddLabel("", 160, 0, 4, name: "Number").Fit(210, 190);
        tab.playerRankLabel.depth = 2;
        var window = page.AddNode("Window", -420, 350);
        tab.window = window.Add<Group>();
        // The window starts at -420, so a name of the full 1180 ends at 760, 100 short of the
        // page's edge.
        tab.playerRankNameLabel = window.AddLabel("", 112, 0, 70, Pivot.Left, Ink, "Name").Fit(1180, 140);
        tab.starsList = window.AddNode("Stars", 60, -75).AddList("Elements/Star", GUIElementList.Alignment.Left, 135, 8);
        tab.starsObject = tab.starsList.Object;
        // Lies on the same spot as the list of stars, so only one of the two can be shown at a
        // time.
        tab.allRanksCompleteObject = Term(window, "PROFILE_ALL_RANKS", 74, 0, -75, Pivot.Left, Quiet).Fit(1148, 110).Object;
        page.AddBox("pill", 0, 135, PageWidth - 160, 10, Quiet.WithAlpha(0.2f), "Line");

        (tab.easyDifficultyButton, tab.easyDifficultyLabel) = Difficulty(page, "gui_icon_bw_easy", "DIFFICULTY_EASY", -60);
        (tab.hardDifficultyButton, tab.hardDifficultyLabel) = Difficulty(page, "gui_icon_hard", "DIFFICULTY_HARD", -330);
        (tab.enabledDifficultyLabelSize, tab.disabledDifficultyLabelSize) = (120, 100);
        (tab.easyDifficultySound, tab.hardDifficultySound) = (SoundTemplates.Load("difficulty_easy"), SoundTemplates.Load("difficulty_hard"));
        // Fits just under the hard button, whose lower edge is at -330 - 120 = -450; the hint
        // begins at -455.
        var hint = Term(page, "DIFFICULTY_HINT", 68, -395, -510, colour: Colour.Hex("#C8631A")).Fit(820, 110).Object;
        tab.difficultyHintTransitions = [Hidden(Pop(hint))];

        var combo = page.AddGroup("Combo", 420, -220, 700, 720).Object;
        tab.comboTransition = Hidden(Fade(combo));
        Term(combo, "PROFILE_COMBO", 72, -165, 160, colour: Quiet).Fit(340, 180);
        var gauge = ComboGauge.Build(combo, 210, 0, 640);
        tab.comboMaxLabel = combo.AddLabel("", 230, -165, -30, colour: Ink, name: "Most").Fit(400, 260);
        (tab.comboFillRenderers, tab.comboPunchPivot) = (gauge.Steps, gauge.Pivot);
        (tab.easyComboFillTexture, tab.hardComboFillTexture) = (ComboGauge.Easy, ComboGauge.Hard);
        tab.hardDifficultyTransitions = [Hidden(Pop(gauge.Flames))];
    }

    /// <summary>
    /// Shared by the profile page and the dialog. The label is returned as well because the profile
    /// tab is given two letter sizes for it, 120 and 100; the dialog drops it.
    /// </summary>
    internal static (GUIButton, Label) Difficulty(SceneObject page, string icon, string term, float y, float x = -395)
    {
        var button = Button<GUIButton>(page, "usual", x, y, 800, 240, name: term);
        (button.Theme, button.toggleMode) = (SwitchTheme("usual", "go"), GUIButton.ToggleMode.Toggle);
        button.content!.AddSprite(icon, -265, 8, 150, 150);
        return (button, Term(button.content!, term, 110, 80, 10).Fit(450, 170));
    }

    static void AddGoals(SceneObject pages, GUIScreen_HubProfile screen)
    {
        var tab = screen.challengesTab;
        var page = Page(pages, "Goals", tab, "PROFILE_GOALS");
        // At a step of 184, three goals fall at 462, 278 and 94, above the line with the stars at
        // -76. The two texts below take the place of the list when it has nothing to show.
        tab.challengesList = page.AddNode("Goals", 0, 462).AddList("Elements/Goal", GUIElementList.Alignment.Top, 184, 3);
        tab.noChallengesObject = Term(page, "PROFILE_NO_GOALS", 80, 0, 340, colour: Quiet).Fit(1560, 240).Object;
        tab.allChallengesCompleteObject = Term(page, "PROFILE_ALL_RANKS", 80, 0, 340, colour: Quiet).Fit(1400, 240).Object;
        Term(page, "PROFILE_STARS", 84, -600, -76, Pivot.Left, Ink).Fit(700, 120);
        tab.starRef = ListTemplates.Put(page, "Elements/StarCountOnPaper", 330, -76);

        // The window reaches from -146.5 down to -581.5: below the line with the stars, which ends
        // at -136, and above the page's edge at -600.
        const float Height = 435, Middle = -364;
        var content = page.AddNode("Window", 0, Middle).AddNode("Scroll");
        var panel = content.Add<Panel>();
        (panel.depth, panel.clips, panel.clipSize, panel.clipSoftness) = (1, true, new Vector2(1340, Height), new Vector2(0, 20));
        var scroll = content.Add<ScrollView>();
        content.Add<FollowsKeys>();
        // Belongs to the page and not to the scrolled node, so it stays behind the window while
        // the rows move, and a drag that starts between rows still scrolls.
        var ground = page.AddGroup("Ground", 0, Middle, 1340, Height).Object;
        ground.Add<TouchArea>();
        ground.Add<DragScrollView>().scrollView = scroll;
        // The first row is at 217.5 - 100 = 117.5. Half a step above that is 215, just inside the
        // upper edge of the window.
        tab.itemList = content.AddNode("Things", 0, Height / 2 - 100).AddList("Elements/Progress", GUIElementList.Alignment.Top, 195, 8);
    }

    // ---- the choice of difficulty on its own ----

    [Asset("Pieces/HubChooseDifficulty")]
    static SceneObject ChooseDifficulty()
    {
        RunSprites.Add();
        var piece = Piece<GUIPiece_HubChooseDifficulty>("HubChooseDifficulty");
        var dialog = piece.Object.AddGroup("Dialog", 0, 0, 1700, 900).Object;
        Pop(dialog);
        Sheet(dialog, 0, 0, 1700, 900);
        (piece.easyButton, _) = Difficulty(dialog, "gui_icon_bw_easy", "DIFFICULTY_EASY", 150);
        (piece.hardButton, _) = Difficulty(dialog, "gui_icon_hard", "DIFFICULTY_HARD", -130);
        (piece.easySound, piece.hardSound) = (SoundTemplates.Load("difficulty_easy"), SoundTemplates.Load("difficulty_hard"));
        // The same gauge as on the profile page, but here the flames are handed over as a plain
        // object and not as a hidden transition.
        var gauge = ComboGauge.Build(dialog, 620, 0, 640);
        Term(dialog, "PROFILE_COMBO", 72, 270, 165, colour: Quiet).Fit(340, 180);
        piece.comboMaxLabel = dialog.AddLabel("", 220, 270, -40, colour: Ink, name: "Most").Fit(380, 250);
        (piece.comboFillRenderers, piece.comboPunchPivot, piece.hardComboAddonObject) = (gauge.Steps, gauge.Pivot, gauge.Flames);
        (piece.easyComboFillTexture, piece.hardComboFillTexture) = (ComboGauge.Easy, ComboGauge.Hard);
        return piece.Object;
    }

    [Asset("Sounds/difficulty_easy")]
    static Sound EasySound() => Track.Cook("difficulty_easy", 0.9f, -22, t =>
    {
        // Two birds, one of them further away.
        ReadOnlySpan<(float At, float From, float To)> song = [(0, 2300, 3100), (0.09f, 3100, 2500), (0.2f, 2600, 3500), (0.42f, 2900, 3600),
            (0.5f, 3500, 2800)];
        // The start alone decides which bird sings: notes before 0.4 are louder, at 0.3, and the
        // two at 0.42 and 0.5 get 0.14. The first two notes join without a gap, since 0 + 0.09 is
        // where the second begins, at the same pitch of 3100.
        foreach (var (at, from, to) in song) t.Tone(at, 0.09f, from, to, at < 0.4f ? 0.3f : 0.14f, Wave.Sine, 0.008f, 3);
    });

    /// <summary>
    /// Three layers that all fall in pitch. The higher tone starts 0.1 late and ends at 0.6, while
    /// the low tone and the noise last until 0.7.
    /// </summary>
    [Asset("Sounds/difficulty_hard")]
    static Sound HardSound() => Track.Cook("difficulty_hard", 0.9f, -18, t =>
        t.Tone(0, 0.7f, 92, 58, 0.6f, Wave.Triangle, 0.05f, 2.5f, tremble: 0.5f).Noise(0, 0.7f, 240, 130, 0.5f, 0.3f, 0.06f, 3)
            .Tone(0.1f, 0.5f, 140, 84, 0.25f, Wave.Triangle, 0.05f, 3));
}
