/*
 * Builds the page shown after a run as a tree of objects and hands its parts to the GUIScreen_Rank
 * component through that component's fields. Rank makes the root, then the Add methods each hang
 * one section on a shared stage node: rank, goals, shop news, postcard and buttons, while the
 * backdrop and the rider stay outside the stage. Goal rows and sounds are separate assets that are
 * found by their path, so a path and its uses must change together. Two small components adapt the
 * layout to the window in each frame. Positions count from the centre with y upwards, and several
 * sections are placed by numbers that depend on each other.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The pages after a run: stars fly into the rank, and the next goals appear one by one above the button for another run.</summary>
static class ResultScreens
{
    /// <summary>
    /// Rows are 126 high and 134 apart, which leaves a gap of 8. ButtonsAt is the height shared by
    /// the restart, home and map buttons.
    /// </summary>
    const float RowWidth = 1560, RowHeight = 126, RowStep = 134, ButtonsAt = -712;

    /// <summary>
    /// Greatest width of the rank's name and of the postcard's text. In a tall, narrow window, there is no more room between the rider on the left and the edge
    /// of the window.
    /// </summary>
    const float TextWidth = 1600;

    /// <summary>
    /// Each line is a key and then six texts: English, German, French, Italian, Spanish and
    /// Chinese. A new line needs all six in this order, and each text must keep the same numbered
    /// placeholders, though they may stand in another order within the sentence.
    /// </summary>
    [Asset("Texts/results")]
    static TextTable Texts() => new("""
        NEW_MAP | New place! | Neuer Ort! | Nouveau lieu ! | Nuovo posto! | ¡Nuevo lugar! | 新地点！
        PUSH_MAP_DETAIL | {0}: enough stars. Now all it takes is coins. | {0}: genug Sterne. Fehlen nur noch Münzen. | {0} : assez d’étoiles. Il ne manque que les pièces. | {0}: le stelle bastano. Ora servono solo le monete. | {0}: hay estrellas de sobra. Solo faltan monedas. | 星星够去{0}了，就差金币。
        FINISH_MISSION_DETAIL | {0}: no goals for the next run. The next mountain has plenty. | {0}: keine Ziele für die nächste Fahrt. Der nächste Berg hat jede Menge. | {0} : pas d’objectif pour la prochaine descente. La montagne suivante en regorge. | {0}: nessun obiettivo per la prossima discesa. La prossima montagna ne è piena. | {0}: no hay retos para la próxima bajada. A la siguiente montaña le sobran. | {0}暂时没有目标了，下一座山多的是。
        FINISH_MISSION_OTHER_WAY | {0}: no goals in this direction for now. {1}: {2} still waiting. | {0}: in dieser Richtung gerade keine Ziele. {1}: noch {2}. | {0} : pas d’objectif dans ce sens pour l’instant. {1} : encore {2}. | {0}: per ora nessun obiettivo in questa direzione. {1}: ancora {2}. | {0}: no hay retos en esta dirección por ahora. {1}: aún {2}. | {0}这个方向暂时没有目标。{1}：还有 {2} 个。
        CHALLENGES_SWITCH_DIRECTIONS | {0}: more stars in the other direction. | {0}: andersherum gibt es noch mehr Sterne. | {0} : encore des étoiles dans l’autre sens. | {0}: altre stelle nell’altra direzione. | {0}: más estrellas en la otra dirección. | {0}反过来滑还有更多星星。
        DIRECTION_NORMAL | Left to right | Von links nach rechts | De gauche à droite | Da sinistra a destra | De izquierda a derecha | 从左到右
        DIRECTION_MIRROR | Right to left | Von rechts nach links | De droite à gauche | Da destra a sinistra | De derecha a izquierda | 从右到左
        RESULTS_EQUIP | Different clothes, different goals. | Andere Klamotten, andere Ziele. | D’autres habits, d’autres objectifs. | Altri vestiti, altri obiettivi. | Otra ropa trae otros retos. | 换身衣服，就有新目标。
        RESULTS_SHOP | New in the shop | Neu im Laden | Nouveau en boutique | Novità in negozio | Nuevo en la tienda | 商店新品
        RESULTS_ALL | Every star is yours. The sky looks empty. | Alle Sterne gehören dir. Der Himmel sieht leer aus. | Toutes les étoiles sont à toi. Le ciel a l’air vide. | Tutte le stelle sono tue. Il cielo sembra vuoto. | Todas las estrellas son tuyas. El cielo se ve vacío. | 所有星星都归你了，天空都空了。
        ON_MISSION_NAME | · {0} | · {0} | · {0} | · {0} | · {0} | · {0}
        """);

    /// <summary>
    /// The order matters in one place: AddShop sets unlockedItemsTransition, which LeavesRoom is
    /// given right afterwards. If LeavesRoom came first, it would hold null and fail in its first
    /// frame.
    /// </summary>
    [Asset("Screens/Rank")]
    static SceneObject Rank()
    {
        var screen = Screen<GUIScreen_Rank>("GUIScreen_Rank", depth: 12);
        screen.pieces = [AssetStore.Load<GUIPiece>("Pieces/GameCoinCount")!];
        (screen.maxObjectives, screen.autoLowpassMusic, screen.minTransitionDuration) = (5, true, 0.2f);
        screen.cameraTargetSettings = new() { offset = new Vector3(0, 8, -95), centre = new Vector2(0.5f, 0.5f) };
        var root = screen.Object;
        var ground = Fade(root.AddGroup("Ground").Object);
        ground.hideDuration = 0.2f;
        var veil = Ground(ground.Object, 0.42f);

        // LeavesRoom moves and shrinks this node with all that hangs on it. The ground, the veil
        // and the rider are children of the root instead, so they keep their place and size.
        var stage = root.AddNode("Stage");
        AddRank(stage, screen);
        AddGoals(stage, screen);
        AddShop(stage, screen);
        stage.With<LeavesRoom>(room => room.news = screen.unlockedItemsTransition!);
        AddPostcard(stage, screen);
        AddButtons(stage, screen);
        // The box handed over here has an alpha of 0, so it takes part in the arrangement without
        // being seen.
        var (arrives, rider) = RunScreens.AddRider(root, veil, root.AddBox("box", 0, 0, 10, 10, Colour.White.WithAlpha(0), "Before"));
        arrives.showDelay = 0;
        rider.model = Worn.Seated;
        rider.Object.With<Cheers>();

        // The rider is moved towards the viewer, or the heap would hide one of his legs.
        rider.Object.LocalPosition -= new Vector3(0, 0, 230);

        AddSounds(screen);
        ResultEffects.AddTo(screen);
        return root;
    }

    /// <summary>In a narrow window, moves everything aside for the rider, who sits on the left, and shrinks it while the shop's news is beside it.</summary>
    sealed class LeavesRoom : Component
    {
        /// <summary>
        /// Canvas width from which nothing has to move aside. Below it, each missing unit adds to
        /// the shift.
        /// </summary>
        const float Wide = 3200;

        public GUITransition news = null!;
        /// <summary>
        /// How far the stage has gone over to the layout with shop news: 0 is without, 1 is with,
        /// and values between occur while it glides.
        /// </summary>
        float m_newsShare;

        /// <summary>
        /// A page that opens again starts from the layout without news, rather than gliding back
        /// from where it was last time.
        /// </summary>
        protected override void OnEnabled() => m_newsShare = 0;

        protected override void OnAfterFrame()
        {
            // The target is 1 only while the news shows and the window is not tall, as
            // BelowButtons puts the news below the buttons in a tall window. The exponential makes
            // the glide independent of the frame rate: after 0.1 seconds, 1 - exp(-1.2), or about
            // 70 percent of the way, is done, however many frames that took.
            m_newsShare += ((news.IsHidden || IsTall ? 0 : 1) - m_newsShare) * (1 - MathF.Exp(-12 * Time.RealDelta));
            // A canvas 2560 wide lacks 640. One of 3200 or more lacks 0, which leaves the stage
            // centred and at full size.
            var missing = Math.Max(0, Wide - Canvas.Width);
            // With 640 missing, the stage moves 192 to the right without news. With news it moves
            // only about 29, but shrinks to 1 - 640 / 2950, or about 0.78, so that the column on
            // the right fits as well.
            Object.LocalPosition = new Vector3(missing * MathUtils.Lerp(0.3f, 0.045f, m_newsShare), 0, 0);
            Object.LocalScale = new Vector3(1 - missing / 2950 * m_newsShare);
        }
    }

    // ---- the rank ----

    static void AddRank(SceneObject root, GUIScreen_Rank screen)
    {
        // Number, name and stars all hang below this group, so a single transition brings in the
        // whole rank.
        var window = root.AddGroup("Main", 0, 0).Object;
        screen.mainWindowTransition = Hidden(Pop(window));
        var header = window.AddGroup("Rank", 0, 425, 600, 600);
        // Panel depths order the page: the rank has 1, the goal rows 2 and the flying stars 3. A
        // star that leaves its row for the rank therefore passes in front of both.
        header.Object.Add<Panel>().depth = 1;
        screen.rankWidget = header;

        // Slowly turning rays, like those of a sun that a child has drawn.
        var rays = header.Object.AddNode("Rays");
        // Twenty rays at 18 degrees each close the circle of 360. Long rays reach from 140 to 290
        // and short ones from 140 to 270, so the inner ends are hidden below the rim, whose radius
        // is 188. A different count needs a different angle, and an even count keeps the two
        // colours alternating.
        for (var i = 0; i < 20; i++)
        {
            var ray = rays.AddNode("Ray").AddBox("pill", 0, i % 2 == 0 ? 215 : 205, 46, i % 2 == 0 ? 150 : 130, i % 2 == 0 ? Colour.Hex("#FFD257")
                : Colour.Hex("#FF9D2E"));
            // The turn goes to the ray's node, which lies in the centre, and not to the box.
            // Turning the box itself would only spin it on the spot above the disc.
            ray.Object.Parent!.LocalEulerAngles = new Vector3(0, 0, i * 18);
        }
        // A full turn takes about 51 seconds.
        rays.Add<Turning>().degreesASecond = new Vector3(0, 0, 7);
        // The rim is 36 wider than the dark disc on top of it, which leaves a light ring 18 wide.
        header.Object.AddSprite("disc", 0, 0, 376, 376, Paper, "Rim").depth = 2;
        header.Object.AddSprite("disc", 0, 0, 340, 340, Ink, "Disc").depth = 3;
        screen.rankNumberLabel = header.Object.AddLabel("1", 250, 0, 8, name: "Number").Fit(300, 290);
        screen.rankNumberLabel.depth = 4;
        // Seen from the stage, the name is at 425 - 300 = 125, above the first goal row, whose
        // upper edge is at -9.
        screen.rankNameLabel = header.Object.AddLabel("", 150, 0, -300, name: "Name").Outline(12).Fit(TextWidth, 190);
        screen.rankNameLabel.depth = 5;

        // The list has the same centre as the rank's header, but is its sibling, so that it can
        // have a panel of its own in front.
        screen.currentStarsList = window.AddNode("Stars", 0, 425).AddList("Elements/RankStar", GUIElementList.Alignment.Custom, count: 6);

        // Stars fly in front of everything else.
        screen.currentStarsList.Object.Add<Panel>().depth = 3;
    }

    // ---- the goals ----

    [Asset("Elements/Achieved")]
    static SceneObject Row()
    {
        // A row holds the parts for plain goals, medals and star counts at once. Their places
        // overlap, so the parts that a goal doesn't need have to be hidden.
        var root = ListTemplates.Root("Achieved");
        var row = root.Add<GUIElement_RankUpObjective>();
        // The list places the root, while fading works on this group inside it, so the two don't
        // get in each other's way.
        var fade = root.AddGroup("Fade", 0, 0, RowWidth, RowHeight);
        fade.Object.Add<Panel>().depth = 2;
        row.fadeWidget = fade;
        var face = fade.Object;
        row.background = face.AddBox("panel", 0, 0, RowWidth, RowHeight, Colour.White, "Paper");
        face.AddSprite("disc", -690, 5, 94, 94, Colour.Hex("#8FB4FF"), "Sign").depth = 1;
        (row.completeColour, row.normalGiftColour, row.completeGiftColour) = (Colour.Hex("#FFE7A3"), Colour.Hex("#AEB8E4"), Ember);
        row.icon = face.AddSprite("icon flag", -690, 5, 66, 66, Paper, "Icon");
        row.icon.depth = 2;
        row.descriptionNormalTheme = new("goal ahead") { color = Ink };
        row.descriptionCompleteTheme = new("goal reached") { color = Colour.Hex("#C8631A") };
        // The text may run from -615 to 620. The count ends at 620 and grows to the left, so both
        // stay clear of the star's place, which begins at 635.
        row.descriptionLabel = Text(face, -615, 1235, "Goal");
        row.countLabel = face.AddLabel("", 66, 620, 5, Pivot.Right, EmberOnPaper, "Count");
        row.countLabel.depth = 3;

        row.medalObjectiveContainer = face.AddNode("Medal");
        // The medal's name ends at 170 at the latest, and the place begins at 200. Whoever widens
        // one must move the other.
        row.medalNameLabel = Text(row.medalObjectiveContainer, -470, 640, "Medal");
        row.medalIcon = row.medalObjectiveContainer.AddSprite("", -545, 6, 96, 96, name: "Medal");
        row.medalMissionNameLabel = Text(row.medalObjectiveContainer, 200, 380, "Place");
        row.starCountObjectiveContainer = face.AddNode("Mount");
        row.starCountObjectiveContainer.AddSprite("star", -535, 8, 92, 92);
        // Likewise, the number of stars ends at -330, and the place after it begins at -310.
        row.starCountLabel = Text(row.starCountObjectiveContainer, -470, 140, "Stars");
        row.starCountMissionLabel = Text(row.starCountObjectiveContainer, -310, 800, "Place");

        // The place for the star is always there. The star lies in it until it flies off.
        face.AddSprite("star empty", 685, 5, 100, 100, Colour.White.WithAlpha(0.5f), "Place of the star").depth = 1;
        row.starContainer = face.AddNode("Star", 685, 5);
        row.starGlowSprite = row.starContainer.AddSprite("glow", 0, 0, 260, 260, Sun, "Glow");
        row.starGlowSprite.depth = 2;
        row.starBackgroundSprite = row.starContainer.AddSprite("star empty", 0, 0, 120, 120, name: "Empty");
        row.starBackgroundSprite.depth = 2;
        row.starSprite = row.starContainer.AddSprite("star", 0, 0, 128, 128, name: "Star");
        // The other depths set in this row go no higher than 3, so the star stays in front of its
        // glow and of the texts.
        row.starSprite.depth = 100;
        // The gift has the same position as the star, so a row has room to show one or the other.
        row.rewardContainer = face.AddNode("Gift", 685, 5);
        row.rewardIconBackgroundSprite = row.rewardContainer.AddSprite("disc", 0, 0, 108, 108, Ember, "Ground");
        row.rewardIconBackgroundSprite.depth = 2;
        // The paler, slightly smaller gift lies exactly where the full one does, and at the same
        // depth. They are meant to be shown in turn.
        row.rewardAheadSprite = row.rewardContainer.AddSprite("icon gift", 0, 0, 76, 76, Colour.White.WithAlpha(0.75f), "Ahead");
        row.rewardIconSprite = row.rewardContainer.AddSprite("icon gift", 0, 0, 80, 80, name: "Gift");
        row.rewardAheadSprite.depth = row.rewardIconSprite.depth = 3;
        return root;
    }

    /// <summary>
    /// The pivot is on the left, so x is where the text begins and width is how far it may run
    /// before Fit limits it. The height of 108 is 18 less than that of a row.
    /// </summary>
    static Label Text(SceneObject parent, float x, float width, string name)
    {
        var label = parent.AddLabel("", 70, x, 5, Pivot.Left, Ink, name).Fit(width, 108);
        label.depth = 3;
        return label;
    }

    static void AddGoals(SceneObject root, GUIScreen_Rank screen)
    {
        // The origin is the upper edge of the first row: -72 + 63 = -9. The list below starts half
        // a row lower, which puts the centre of the first row at -72.
        var window = root.AddGroup("Goals", 0, -72 + RowHeight / 2, RowWidth, 300);
        window.pivot = Pivot.Top;
        // The height set for the next goals is four steps, 4 * 134 = 536. The fourth row then ends
        // at -537, above the upper edge of the restart button at -712 + 128 = -584.
        screen.objectivesWindow = window;
        (screen.objectivesWindowItemSize, screen.nextObjectivesHeight) = ((int)RowStep, 4 * RowStep);
        screen.objectivesWindowTransition = Hidden(Slide(window.Object, 0, -1700));
        // The five rows match maxObjectives in Rank; change both together.
        screen.objectiveList = window.Object.AddNode("Rows", 0, -RowHeight / 2).AddList("Elements/Achieved", GUIElementList.Alignment.Top, RowStep, 5);

        // Both hints start at the same height in this node, below the goals. The notes further
        // down hang on the window itself, so they don't depend on whether this node is visible.
        var hint = screen.moreObjectivesHintObject = window.Object.AddNode("Hint");
        screen.moreObjectivesHintListOffset = -10;
        screen.equipItemsObject = Note(hint, "Clothes", 0);
        // The text is off centre to make room: it covers -680 to 500, and the round button begins
        // at 575.
        Term(screen.equipItemsObject, "RESULTS_EQUIP", 78, -90, 4, colour: Paper).Fit(1180, 120);
        screen.shopButton = IconButton(screen.equipItemsObject, "usual", "icon jacket", 650, 0, 150, isRound: true);
        // This note is 300 high instead of 170. The window's increases set below are the height of
        // each note plus 30: 200 for the clothes and 330 for the other direction.
        AddOtherWay(screen, screen.switchDirectionObject = Note(hint, "Other way", 0, 300));
        (screen.equipItemsWindowIncrease, screen.switchDirectionWindowIncrease) = (200, 330);

        screen.allChallengesCompleteObject = Note(window.Object, "All", -90);
        Term(screen.allChallengesCompleteObject, "RESULTS_ALL", 78, 0, 4, colour: Paper).Fit(1400, 120);
        screen.moreChallengeObj = Note(window.Object, "Next place", -90);
        screen.moreChallengeLabel = screen.moreChallengeObj.AddLabel("", 78, 0, 4, colour: Paper, name: "Text").Fit(1400, 150);
    }

    /// <summary>Shows what the new stars have put on sale.</summary>
    static void AddShop(SceneObject root, GUIScreen_Rank screen)
    {
        ShopSprites.Add();
        // BelowButtons sets the position of this outer node in each frame, and the transition
        // works on the column inside it. With a single node for both, one could overwrite the
        // other.
        var place = root.AddNode("Shop").Scaled(0.86f);
        var column = place.AddGroup("Column").Object;
        screen.unlockedItemsTransition = Hidden(Pop(column, 0.3f));
        Term(column, "RESULTS_SHOP", 84, 0, 0).Outline(16).Fit(800, 110);
        // Alignment and spacing are only starting values, since BelowButtons sets them again in
        // each frame. On the stage, the step of 214 comes to about 184 because of the scale of
        // 0.86.
        var list = screen.unlockedItemList = column.AddNode("Rows", 0, -170).AddList("Elements/ShopItem", GUIElementList.Alignment.Top, 214, 3);
        place.With<BelowButtons>(below => below.list = list);
    }

    /// <summary>In a tall, narrow window there is no room beside the goals, so this puts what is new in the shop in a row below the buttons.</summary>
    sealed class BelowButtons : Component
    {
        public GUIElementList list = null!;

        protected override void OnFrame()
        {
            Object.LocalPosition = IsTall ? new Vector3(-240, -930, 0) : new Vector3(1200, -50, 0);
            (list.alignment, list.spacing) = IsTall ? (GUIElementList.Alignment.CentreHorizontal, 870) : (GUIElementList.Alignment.Top, 214);
            // This has to follow the new alignment and spacing, so that the items are laid out by
            // the values for the current window.
            list.UpdateElementPositions();
        }
    }

    /// <summary>
    /// Fills the note about riding in the other direction: an arrow for each direction, and how many stars of the other direction the player already has.
    /// </summary>
    static void AddOtherWay(GUIScreen_Rank screen, SceneObject note)
    {
        screen.switchDirectionDescriptionLabel = note.AddLabel("", 74, 0, -4, colour: Paper, name: "Text").Fit(1460, 95);
        screen.currentDirectionSprite = note.AddSprite("icon arrow", -640, -126, 84, 84, Paper.WithAlpha(0.4f), "This way");
        screen.switchedDirectionSprite = note.AddSprite("icon arrow", -520, -126, 110, 110, Sun, "Other way");
        // The second line is shared out from left to right: two arrows, the direction up to 230,
        // the star count from 258 to 382, and the button from 595.
        screen.switchedDirectionLabel = note.AddLabel("", 76, -430, -124, Pivot.Left, Sun, "Direction").Fit(660, 110);
        note.AddSprite("disc", 320, -124, 124, 124, Paper.WithAlpha(0.35f), "Light");
        screen.switchDirectionStarRef = ListTemplates.Put(note, "Elements/StarCount", 320, -124, 0.9f);
        screen.switchDirectionButton = IconButton(note, "go", "icon arrow", 670, -126, 150, isRound: true);
    }

    /// <summary>Adds a note. Its first line is at the position given; there is room for more below that.</summary>
    static SceneObject Note(SceneObject parent, string name, float y, float height = 170)
    {
        var note = parent.AddNode(name, 0, y);
        // The upper edge stays 85 above y whatever the height, so that the first line always fits.
        // A height of 170 covers 85 to -85; a height of 300 moves the box down by 65 and covers 85
        // to -215.
        note.AddBox(height > 170 ? "round box" : "pill", 0, (170 - height) / 2, RowWidth, height, Ink.WithAlpha(0.8f), "Ground");
        return note;
    }

    // ---- a new place ----

    static void AddPostcard(SceneObject root, GUIScreen_Rank screen)
    {
        var title = root.AddGroup("Title", 0, 640).Object;
        // The title and the card have separate transitions: the title pops up in its place, while
        // the card slides in from above.
        screen.titleTransition = Hidden(Pop(title));
        screen.titleLabel = title.AddLabel("", 200, 0, 0, name: "Headline").Outline(18);

        // The title is in front of the light around the card, which would wash out the title's edge.
        screen.titleLabel.depth = 1;
        var card = root.AddGroup("Postcard", 0, 60).Object;
        screen.PushTransition = Hidden(Slide(card, 0, 1700));
        card.AddSprite("glow", 0, 100, 1150, 1150, Sun.WithAlpha(0.5f), "Light");
        card.AddSprite("disc", 0, 100, 700, 700, Paper, "Rim").depth = 1;
        card.AddSprite("disc", 0, 100, 640, 640, Colour.Hex("#8FB4FF"), "Sky").depth = 2;
        screen.pushIcon = card.AddSprite("", 0, 100, 460, 460, name: "Place");
        screen.pushIcon.depth = 3;
        screen.pushLabel = card.AddLabel("", 95, 0, -380, name: "Text").Outline(16).Fit(TextWidth, 230);
        screen.pushLabel.depth = 4;

        // This button is where the one for the next run will be afterwards.
        screen.continueButton = Button<GUIButton>(root, "go", 0, -690, 900, 290, name: "Continue");
        screen.continueButton.content!.AddSprite("icon arrow", 0, 10, 170, 170);
        screen.continueButton.navigation.priority = 3;
        // The button slides on its own, apart from the card, and its last argument of 0.4 sets it
        // off from the other buttons.
        screen.continueButtonTransition = Hidden(Slide(screen.continueButton.Object, 0, -600, 0.4f));
    }

    // ---- where to go next ----

    static void AddButtons(SceneObject root, GUIScreen_Rank screen)
    {
        var restart = screen.restartButton = Button<GUIButton>(root, "go", 0, ButtonsAt, 900, 256, name: "Restart");
        restart.navigation.priority = 5;
        restart.content!.AddSprite("icon restart", 0, 10, 170, 170);
        screen.restartPrice = RunScreens.Price(restart, 290, 10);
        // Restart, home and map slide over the same distance, but with nothing, 0.05 and 0.1 as
        // the last argument, so they don't move as one block.
        screen.restartButtonTransition = Hidden(Slide(restart.Object, 0, -600));
        // An extra node at the origin, so the button's coordinates are still those of the stage.
        // The slide moves only the button, which leaves this node free to be moved or hidden
        // separately.
        screen.homePlace = root.AddNode("Home");
        screen.homeButton = IconButton(screen.homePlace, "usual", "icon home", -620, ButtonsAt);
        screen.homeButton.navigation.priority = 4;
        screen.homeButtonTransition = Hidden(Slide(screen.homeButton.Object, 0, -600, 0.05f));

        // The way to the map. This button is also shown along with the postcard.
        screen.buyMapButton = IconButton(root, "buy", "icon mountain", 620, ButtonsAt);
        // This transition must stay separate from that of the restart button, which is not part of
        // the postcard's page.
        screen.buttonTransition = Hidden(Slide(screen.buyMapButton.Object, 0, -600, 0.1f));
    }

    // ---- sounds ----

    static void AddSounds(GUIScreen_Rank screen)
    {
        screen.addStarMoveSound = SoundTemplates.Load("star_flies");
        // Eight sounds, each a step higher than the one before, so that stars landing in turn can
        // climb a scale.
        screen.addStarLandSounds = [.. Enumerable.Range(0, 8).Select(StarLands)];
        screen.changeRankSound = SoundTemplates.Load("rank_blow");
        screen.changeRankCheerSound = SoundTemplates.Load("rank_cheer");
        screen.showNextObjectivesWindowSound = SoundTemplates.Load("show");
        screen.showNextObjectiveSounds = [.. Enumerable.Range(0, 4).Select(Tick)];
        // These two reuse sounds from above, so they must come after the lines that load them.
        screen.rewardMoveSound = screen.addStarMoveSound;
        screen.allChallengesCompleteSound = screen.changeRankCheerSound;
    }

    /// <summary>
    /// Two bells, the second 0.03 seconds later and seven steps higher: number 3 plays steps 17 and
    /// 24. The number is also part of the name, which keeps the eight sounds apart. Both notes end
    /// by 0.8 seconds, within the track's 0.9.
    /// </summary>
    static Sound StarLands(int number) => Track.Cook("star_lands_" + number, 0.9f, -19, t =>
        t.Note(0, 0.8f, Scale.Pitch(14 + number), 0.45f, Wave.Bell, 0.001f, 5).Note(0.03f, 0.7f, Scale.Pitch(21 + number), 0.25f, Wave.Bell, 0.001f, 6));

    /// <summary>
    /// Four short plucks on steps 16 to 19, for goals that appear one after another.
    /// </summary>
    static Sound Tick(int number) => Track.Cook("goal_ticks_" + number, 0.2f, -25, t => t.Note(0, 0.18f, Scale.Pitch(16 + number), 0.5f, Wave.Pluck, fall: 6));

    /// <summary>
    /// Noise and tone both rise, the tone from 420 to 1260, three times as high.
    /// </summary>
    [Asset("Sounds/star_flies")]
    static Sound Flies() => Track.Cook("star_flies", 0.7f, -25, t => t.Noise(0, 0.62f, 900, 4200, 0.35f, 0.5f, 0.2f, 3)
        .Tone(0, 0.6f, 420, 1260, 0.16f, Wave.Sine, 0.1f, 2));

    /// <summary>
    /// The reverse of the flight: tone and noise fall quickly, which makes a dull thump.
    /// </summary>
    [Asset("Sounds/rank_blow")]
    static Sound Blow() => Track.Cook("rank_blow", 0.35f, -18, t => t.Tone(0, 0.28f, 190, 70, 0.7f, Wave.Triangle, 0.001f, 7)
        .Noise(0, 0.09f, 2200, 800, 0.3f, 0.4f, 0.001f, 8));

    /// <summary>A chord that opens upwards, with a shimmer over it.</summary>
    [Asset("Sounds/rank_cheer")]
    static Sound Cheer() => Track.Cook("rank_cheer", 2, -17, t =>
    {
        // Each note lasts 1.5 seconds less its start, so all of them end together: step 18 starts
        // at 0.32 and lasts 1.18. A start of 1.5 or later would leave no length.
        foreach (var (note, at) in new[] { (7, 0f), (9, 0.07f), (11, 0.14f), (14, 0.21f), (18, 0.32f), (21, 0.42f) })
            t.Note(at, 1.5f - at, Scale.Pitch(note), 0.34f, Wave.Bell, 0.002f, 3);
        // The shimmer also ends at 1.5 seconds, which leaves the last half second of the track to
        // fade.
        t.Noise(0.1f, 1.4f, 3200, 5200, 0.12f, 0.5f, 0.3f, 2);
    });
}
