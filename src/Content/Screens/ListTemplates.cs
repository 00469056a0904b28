/*
 * Builds the small templates that screens repeat: stars, rows of scores and goals, tiles, and the
 * signs on the map. A method marked as an asset creates a root with Root, adds the component that
 * will drive the copy, and stores the labels, sprites and themes in that component's fields.
 * Screens get at the results by path, through Put for a single copy or AddList for many. Badge is
 * the common base of the stars and Sign that of the map's signs, while Text and Picture place the
 * contents of rows. RoomForFriends is different: it is a component that adjusts a screen when it
 * is created.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>Stars and lists for the screens: placed by <see cref="Put"/>, or as the elements of a list.</summary>
static class ListTemplates
{
    /// <summary>
    /// A step of 150 with rows 132 high leaves a gap of 18 between them. The leaderboard's height
    /// and the places of its rows are derived from the step.
    /// </summary>
    const float RowWidth = 1260, RowHeight = 132, RowStep = 150;

    /// <summary>
    /// The ground of the player's own run, both within the list and in the separate row below it.
    /// </summary>
    static readonly Colour s_chosen = Colour.Hex("#FFE3A0");

    /// <summary>Marks the place for a copy of a template. The returned reference makes that copy once the screen is live.</summary>
    public static PrefabReference Put(SceneObject parent, string path, float x, float y, float scale = 1)
    {
        // The node is named after the path. It carries position and scale, so the template itself
        // stays unchanged and can be used in several sizes.
        var place = parent.AddNode(path, x, y);
        place.LocalScale = new Vector3(scale);
        var reference = place.Add<PrefabReference>();
        reference.prefab = AssetStore.Load<SceneObject>(path);
        return reference;
    }

    /// <summary>
    /// Adds a list, whose entries are copies of an element. The count says how many are made in advance. The spacing is the distance between them; it has no
    /// effect if the alignment is custom.
    /// </summary>
    public static GUIElementList AddList(this SceneObject o, string element, GUIElementList.Alignment alignment, float spacing = 0, int count = 4)
    {
        // The element is loaded by its GUIElement_Base, so the template must have a component of
        // that kind. The list is returned because some callers have more to set, such as the
        // offset that a custom alignment needs.
        var list = o.Add<GUIElementList>();
        (list.elementPrefab, list.alignment, list.spacing, list.maxElementCount) = (AssetStore.Load<GUIElement_Base>(element), alignment, spacing, count);
        return list;
    }

    /// <summary>
    /// Starts a template with no parent whose layer it could share, so the canvas layer is set
    /// here. The builders of templates in this class begin with this.
    /// </summary>
    public static SceneObject Root(string name)
    {
        var root = SceneObject.NewTemplate(name);
        root.Layer = Canvas.Layer;
        return root;
    }

    /// <summary>
    /// Each line holds a term and its six texts, in the same order of languages. Where there is a
    /// {0}, every translation must keep it, but it may stand elsewhere in the sentence, as at the
    /// start of the last line's Chinese text.
    /// </summary>
    [Asset("Texts/lists")]
    static TextTable Texts() => new("""
        LEADERBOARD_EMPTY | Nobody has ridden here yet. | Hier ist noch niemand gefahren. | Personne n’a encore glissé ici. | Qui non è ancora sceso nessuno. | Aquí aún no ha bajado nadie. | 还没有人在这里滑过。
        LEADERBOARD_NO_FRIENDS | No friends here yet. | Noch keine Freunde hier. | Pas encore d’amis ici. | Ancora nessun amico qui. | Aún no hay amigos aquí. | 这里还没有好友。
        LEADERBOARD_MINE | Mine | Meine | Moi | Io | Yo | 我的
        LEADERBOARD_FRIENDS | Friends | Freunde | Amis | Amici | Amigos | 好友
        LEADERBOARD_ALL | All | Alle | Tous | Tutti | Todos | 全部
        ERROR_CODE | That didn’t work: {0} | Das ging schief: {0} | Ça n’a pas marché : {0} | Non ha funzionato: {0} | No ha funcionado: {0} | 出错了：{0}
        UNLUCK_MAP_MISSION | More goals: {0} | Auch neue Ziele: {0} | Objectifs en plus : {0} | Altri obiettivi: {0} | Nuevos retos: {0} | {0}也有新目标
        """);

    // ---- stars ----

    /// <summary>A star, 120 units wide.</summary>
    [Asset("Elements/Star")]
    static SceneObject Star() => Badge("Star").Object;

    /// <summary>A star with its count on the right.</summary>
    [Asset("Elements/StarCount")]
    static SceneObject StarCount()
    {
        // The star reaches 60 units to the right of the middle and the count starts at 75, which
        // leaves 15 between them.
        var star = Badge("StarCount");
        star.countLabel = star.Object.AddLabel("0/0", 72, 75, 2, Pivot.Left, name: "Count").Outline(14);
        return star.Object;
    }

    [Asset("Elements/StarCountOnPaper")]
    static SceneObject StarCountOnPaper()
    {
        // For light grounds: the count is in ink and has no outline, unlike the one in StarCount.
        var star = Badge("StarCountOnPaper");
        star.countLabel = star.Object.AddLabel("0/0", 78, 75, 2, Pivot.Left, Ink, "Count");
        return star.Object;
    }

    /// <summary>A star whose empty slot shows up against anything, even the avalanche.</summary>
    [Asset("Elements/RankStar")]
    static SceneObject RankStar() => Badge("RankStar", "star free").Object;

    /// <summary>
    /// Builds the star that the four star templates share. Its layers lie on top of each other in
    /// the same place: the empty slot at depth 1, the partial fills at 2 and the full star at 3.
    /// Callers may replace the sprite of the empty slot, and add a count to the returned component.
    /// </summary>
    static GUIElement_CommonStar Badge(string name, string empty = "star empty")
    {
        var root = Root(name);
        var star = root.Add<GUIElement_CommonStar>();
        star.glowObject = root.AddSprite("glow", 0, 0, 190, 190, Sun.WithAlpha(0.55f), "Glow").Object;
        star.emptySprite = Layer(empty, 1);

        // The star fills clockwise from the top, in fifths.
        star.pieces = new GUIElement_CommonStar.Piece[4];
        // Four pieces are enough for fifths, as the fifth step is the full star below. The pieces
        // aren't separate slices: each starts at the top and covers everything up to its own
        // threshold. For i = 1, the sprite is filled to 2 / 5 = 0.4 and belongs to the threshold
        // 0.4.
        for (var i = 0; i < star.pieces.Length; i++)
        {
            var arms = Layer("star", 2);
            (arms.fill, arms.fillAmount) = (FillMode.Radial, (i + 1) / 5f);
            star.pieces[i] = new() { fillThreshold = (i + 1) / 5f, sprite = arms };
        }
        star.filledSprite = Layer("star", 3);
        return star;

        // Adds one layer at the star's full size. The depth has to be given, because layers of the
        // same size in the same place would otherwise have no clear order.
        Sprite Layer(string sprite, int depth)
        {
            var layer = root.AddSprite(sprite, 0, 0, 120, 120, name: sprite);
            layer.depth = depth;
            return layer;
        }
    }

    // ---- scores ----

    [Asset("Elements/Score")]
    static SceneObject Score()
    {
        // The columns are measured from the middle of the row, whose ends are at -630 and 630. The
        // rank ends at -485, the picture covers -461 to -349 and the name starts at -335.
        // Leaderboard repeats these places for the player's own score, so a change here has to be
        // made there too.
        var root = Root("Score");
        var row = root.Add<GUIElement_CommonLeaderboardEntry>();
        root.AddBox("pill", 0, 0, RowWidth, RowHeight, Quiet.WithAlpha(0.1f), "Line");
        row.highlightSprite = root.AddBox("pill", 0, 0, RowWidth, RowHeight, s_chosen, "This run");
        // Lies over the line, but under the texts and pictures, which have a depth of 2.
        row.highlightSprite.depth = 1;
        row.rankLabel = Text(root, -485, Pivot.Right, "Rank");
        row.iconSprite = Picture(root, -405, 112, Colour.White);
        row.signColour = Quiet;
        // Shares its place with the icon above, as the two take turns in one column.
        row.medalSprite = Picture(root, -405, 110, Colour.White);
        row.playerNameLabel = Text(root, -335, Pivot.Left, "Name").Fit(GUIElement_CommonLeaderboardEntry.WidestName, 116);
        // Set after Text, which gives its labels a size of 78.
        row.playerNameLabel.size = 70;
        row.rewardSprite = Picture(root, 40, 92, Colour.White);
        (row.starRewardSpriteName, row.starCompleteRewardSpriteName, row.customRewardSpriteName, row.customCompleteRewardSpriteName) =
            ("star empty", "star", "icon gift", "icon gift");
        row.difficultySprite = Picture(root, 245, 80, Colour.White);
        row.difficultySprite.spriteName = "gui_icon_hard";
        row.scoreLabel = Text(root, 580, Pivot.Right, "Score");
        row.highlightIconSize = 112;
        // The themes differ in colour alone: ink for a player or a medal, an accent for a medal
        // that was reached, and a quiet tone for a row without a player.
        row.normalPlayerNameTheme = new("player") { color = Ink };
        row.medalPlayerNameTheme = new("medal") { color = Ink };
        row.medalCompletePlayerNameTheme = new("medal reached") { color = EmberOnPaper };
        row.dummyPlayerNameTheme = new("nobody") { color = Quiet };
        return root;
    }

    /// <summary>
    /// Adds an empty label in the middle of a row's height. Its depth of 2 puts it in front of the
    /// row's ground and of a highlight at depth 1. The pivot decides which end stays at x: numbers
    /// use the right one, so that their last digits line up.
    /// </summary>
    static Label Text(SceneObject row, float x, Pivot pivot, string name)
    {
        var text = row.AddLabel("", 78, x, 0, pivot, Ink, name);
        text.depth = 2;
        return text;
    }

    /// <summary>
    /// Adds a square picture without a sprite name, at the same depth as the texts. Where the
    /// sprite is known from the start, the caller sets its name afterwards.
    /// </summary>
    static Sprite Picture(SceneObject row, float x, float size, Colour colour)
    {
        var picture = row.AddSprite("", x, 0, size, size, colour, "Picture");
        picture.depth = 2;
        return picture;
    }

    /// <summary>A list of scores, five rows high; players scroll to the others.</summary>
    [Asset("Elements/Leaderboard")]
    static SceneObject Leaderboard()
    {
        // Five steps of 150 make 750, the visible part of the list.
        const float Height = RowStep * 5;
        var root = Root("Leaderboard");
        var board = root.Add<GUILeaderboard>();
        // The messages, the error and the clock belong to the root and not to the scrolled
        // content, so they stay in the middle when the list moves.
        board.noEntriesObject = Term(root, "LEADERBOARD_EMPTY", 84, colour: Quiet).Fit(1000, 260).Object;
        board.noFriendsObject = Term(root, "LEADERBOARD_NO_FRIENDS", 84, colour: Quiet).Fit(1000, 260).Object;
        board.errorLabel = root.AddLabel("", 84, colour: Quiet, name: "Error").Fit(1000, 260);
        board.errorObject = board.errorLabel.Object;
        board.loadingTransition = Hidden(Fade(root.AddSprite("icon clock", 0, 0, 160, 160, Quiet, "Loading").Object));

        // These buttons are shown only if there is a server.
        board.localScopeButton = Scope("LEADERBOARD_MINE", -1);
        board.friendsScopeButton = Scope("LEADERBOARD_FRIENDS", 0);
        board.globalScopeButton = Scope("LEADERBOARD_ALL", 1);

        var content = root.AddNode("Scroll");
        // The clipped area is 40 wider than a row and 18 higher than five steps. The soft edge
        // applies to the top and bottom alone, so rows fade out there while their ends stay sharp.
        var panel = content.Add<Panel>();
        (panel.depth, panel.clips, panel.clipSize, panel.clipSoftness) = (1, true, new Vector2(RowWidth + 40, Height + 18), new Vector2(0, 18));
        board.scrollPanel = content.Add<ScrollView>();
        board.autoScroll = root.Add<GUIAutoScroll>();
        board.autoScroll.scrollView = board.scrollPanel;

        // The area for dragging is beside the scrolled content and not in it, so it keeps covering
        // the window while the rows move, including the gaps between them.
        var ground = root.AddGroup("Ground", 0, 0, RowWidth, Height).Object;
        board.scrollCollider = ground.Add<TouchArea>();
        ground.Add<DragScrollView>().scrollView = board.scrollPanel;

        // Empty rows, so that a list with few scores invites more.
        board.emptyLines = new SceneObject[5];
        // The first row is at (750 - 150) / 2 = 300, and the others follow at 150, 0, -150 and
        // -300. The rows of scores start at the same height with the same step, so they cover
        // these exactly.
        for (var i = 0; i < 5; i++)
            board.emptyLines[i] = content.AddBox("pill", 0, (Height - RowStep) / 2 - i * RowStep, RowWidth, RowHeight, Quiet.WithAlpha(0.1f), "Empty").Object;

        board.entryList = content.AddNode("Rows", 0, (Height - RowStep) / 2).AddList("Elements/Score", GUIElementList.Alignment.Custom, count: 10);
        // A custom alignment ignores the spacing, so this offset is what puts each row below the
        // one before.
        board.entryList.elementOffset = new Vector3(0, -RowStep, 0);

        // The score of a run that did not make the list is shown below it, a little apart.
        var own = board.myScoreRoot = content.AddNode("Own score");
        board.myScoreRootOffset = new Vector3(0, -24, 0);
        own.AddBox("pill", 0, 0, RowWidth, RowHeight, s_chosen, "This run");
        board.myRankLabel = Text(own, -485, Pivot.Right, "Rank");
        board.myIconSprite = Picture(own, -405, 112, Colour.White);
        board.myNameLabel = Text(own, -335, Pivot.Left, "Name").Fit(GUIElement_CommonLeaderboardEntry.WidestName, 110);
        board.myDifficultySprite = Picture(own, 245, 80, Colour.White);
        board.myScoreLabel = Text(own, 580, Pivot.Right, "Score");
        return root;

        GUIButton Scope(string term, int place)
        {
            // The place is -1, 0 or 1, counted from the middle. The buttons' lower edge is at 375
            // + 66 - 53 = 388, just above the clipped area, which ends at 384.
            var button = Button<GUIButton>(root, "usual", place * 424, Height / 2 + 66, 408, 106, name: term);
            Term(button.content!, term, 64, 0, 6).Fit(340, 80);
            (button.Theme, button.toggleMode, button.navigation.isNeverFirst) = (SwitchTheme("usual", "go"), GUIButton.ToggleMode.StickyToggle, true);
            return button;
        }
    }

    /// <summary>Makes room above the list for the buttons that choose whose scores it shows. Without a server, there are no such buttons.</summary>
    internal sealed class RoomForFriends : Component
    {
        const float Needed = 116;

        /// <summary>
        /// Both have to be set by whoever adds this component, before OnCreated runs, as they are
        /// used there without a null check.
        /// </summary>
        public Widget paper = null!;
        public SceneObject heading = null!;

        protected override void OnCreated()
        {
            // The pattern also covers a missing client: if Instance is null, nothing moves. The
            // answer is taken once, on creation, so a server that turns up later makes no
            // difference.
            if (OnlineClient.Instance is not { HasServer: true }) return;
            // The paper grows by 116 about its middle, so moving it up by half of that, 58, keeps
            // its lower edge where it was. The heading moves by the full 116 and so keeps its
            // distance from the upper edge. These are additions to the present values, so running
            // them twice would make the room twice as large.
            paper.height += Needed;
            paper.Object.LocalPosition += new Vector3(0, Needed / 2, 0);
            heading.LocalPosition += new Vector3(0, Needed, 0);
        }
    }

    // ---- goals, places and what goes with them ----

    /// <summary>A goal in a list, tall enough for two lines, so that long goals can be written as large as short ones.</summary>
    [Asset("Elements/Goal")]
    static SceneObject Goal()
    {
        const float Height = 174;
        var root = Root("Goal");
        var row = root.Add<GUIElement_HubChallenge>();
        root.AddBox("round box", 0, 0, RowWidth, Height, Quiet.WithAlpha(0.1f), "Line");
        row.iconSprite = Picture(root, -550, 92, Ink);
        row.iconSprite.spriteName = "icon flag";
        // In the same place as the flag, since a goal shows its icon or its medal there.
        row.medalIconSprite = Picture(root, -550, 110, Colour.White);
        row.descriptionLabel = Text(root, -470, Pivot.Left, "Goal").Fit(810, Height);
        // Smaller than the 78 that Text sets, which is what lets two lines fit into the height of
        // 174.
        row.descriptionLabel.size = 64;
        row.countLabel = root.AddLabel("", 66, 345, 0, Pivot.Right, EmberOnPaper, "Count");
        row.countLabel.depth = 2;

        // Players who find a goal too hard can buy its star.
        row.skipButton = Button<GUIButton>(root, "buy", 490, 0, 250, 122, name: "Skip");
        row.skipMoneySprite = row.skipButton.content!.AddSprite("gui_icon_token", -56, 6, 76, 76, name: "Money");
        row.skipPriceLabel = row.skipButton.content!.AddLabel("", 72, 42, 6, name: "Price").Fit(110, 90);
        row.descriptionEnabledTheme = new("goal") { color = Ink };
        row.descriptionDisabledTheme = new("goal out of reach") { color = Quiet };
        return root;
    }

    /// <summary>A goal of an item, for a list below the item's row.</summary>
    [Asset("OrvikExtend/GUIElement_GameChallenge_Orvik")]
    static SceneObject GoalOfThing()
    {
        var root = Root("GUIElement_GameChallenge_Orvik");
        var row = root.Add<GUIElement_GameChallenge_Orvik>();
        row.bgSprite = root.AddBox("pill", 0, 0, 900, 96, Quiet.WithAlpha(0.1f), "Line");
        row.descriptionLabel = root.AddLabel("", 52, -410, 0, Pivot.Left, Ink, "Goal").Fit(660, 90);
        row.starSprite = Picture(root, 380, 76, Colour.White);
        row.starSprite.spriteName = "star";
        // The count has a container at the star's end of the row, so that it can be shown or
        // hidden as a whole.
        row.countContainer = root.AddNode("Count", 360, 0);
        row.countLabel = row.countContainer.AddLabel("", 52, 0, 0, colour: Ink, name: "Number");
        row.darkSprite = root.AddBox("pill", 0, 0, 900, 96, DarkInk.WithAlpha(0.25f), "Shade");
        // Above the star's depth of 2, so the shade darkens the row's contents and not just its
        // ground.
        row.darkSprite.depth = 3;
        return root;
    }

    /// <summary>A button that shows the stars of a place or a thing. The code that adds it to a list also handles its clicks.</summary>
    [Asset("Elements/Progress")]
    static SceneObject Progress()
    {
        var root = Root("Progress");
        var row = root.Add<GUIElement_HubItemProgress>();
        // The button is as wide as the row. The contents are added to its face and not to the
        // root, so they belong to the button.
        row.button = Button<GUIButton>(root, "usual", 0, 0, RowWidth, 180);
        var face = row.button.content!;
        row.iconSprite = Picture(face, -530, 110, Colour.White);
        row.nameLabel = face.AddLabel("", 88, -440, 8, Pivot.Left, name: "Name").Fit(600, 130);
        // This is a reference and not the star itself: the copy exists only once the row is live,
        // so the count has to be reached through it.
        row.starRef = Put(face, "Elements/StarCount", 330, 8, 0.9f);
        // The check and the lock share one place, as a thing is either chosen or locked. The three
        // themes below follow the same states.
        row.equipppedWidget = face.AddSprite("icon check", 235, 8, 90, 90, name: "Chosen");
        row.lockedWidget = face.AddSprite("icon lock", 235, 8, 90, 90, name: "Locked");
        (row.normalButtonTheme, row.equippedButtonTheme, row.lockedButtonTheme) = (Theme("usual"), Theme("go"), Theme("off"));
        return root;
    }

    [Asset("Elements/EventTarget")]
    static SceneObject EventTarget()
    {
        var root = Root("EventTarget");
        var row = root.Add<GUIElement_HubMissionObjective>();
        root.AddBox("pill", 0, 0, RowWidth, RowHeight, Quiet.WithAlpha(0.1f), "Line");
        row.iconSprite = Picture(root, -550, 110, Colour.White);
        // The text may reach from -470 to 400. The tick starts at 402 and the gift at 497, so a
        // long text ends before both.
        row.descriptionLabel = Text(root, -470, Pivot.Left, "Target").Fit(870, 116);
        row.descriptionNormalTheme = new("target") { color = Ink };
        row.descriptionCompleteTheme = new("target reached") { color = Quiet };
        // The gift and the sprite of a particular reward share this place at the end of the row.
        row.giftSprite = Picture(root, 545, 96, EmberOnPaper);
        row.giftSprite.spriteName = "icon gift";
        row.rewardSprite = Picture(root, 545, 96, Colour.White);
        row.tickObject = root.AddSprite("icon check", 445, 0, 86, 86, EmberOnPaper, "Reached").Object;
        return root;
    }

    /// <summary>A square button for a mount to start on, 230 units wide.</summary>
    [Asset("Elements/StartingMount")]
    static SceneObject StartingMount()
    {
        var root = Root("StartingMount");
        var tile = root.Add<GUIElement_HubMissionStartingMount>();
        tile.button = Button<GUIButton>(root, "usual", 0, 0, 230, 230);
        // Replaces the theme that the button was made with, so that a chosen mount looks different
        // from the rest.
        tile.button.Theme = SwitchTheme("usual", "go");
        tile.iconSprite = tile.button.content!.AddSprite("", 0, 8, 140, 140, name: "Mount");
        // Changes the opacity alone, so a mount that can't be chosen keeps its colours but looks
        // faint.
        tile.disabledSpriteColour = Colour.White.WithAlpha(0.4f);
        tile.starCountLabel = tile.button.content!.AddLabel("", 70, 34, -72, name: "Stars").Outline(16);
        // A child of the label, so it is shown, hidden and moved with the count. Its place is
        // relative to the label: 34 - 94 puts it at -60 on the tile.
        tile.starCountLabel.Object.AddSprite("star", -94, 0, 76, 76).depth = 1;
        return root;
    }

    [Asset("Elements/Tune")]
    static SceneObject Tune()
    {
        // The map stacks these rows 158 apart, so a height of 146 leaves 12 between them. Greater
        // height here needs a greater step there.
        var root = Root("Tune");
        var row = root.Add<GUIElement_HubMissionMusicTrack>();
        row.button = Button<GUIButton>(root, "usual", 0, 0, 860, 146);
        (row.button.Theme, row.button.toggleMode) = (SwitchTheme("usual", "go"), GUIButton.ToggleMode.StickyToggle);
        row.button.content!.AddSprite("icon music", -350, 6, 84, 84);
        // Starts to the right of the note and may reach to 365, which stays inside the button's
        // edge at 430.
        row.title = row.button.content!.AddLabel("", 76, -275, 6, Pivot.Left, name: "Title").Fit(640, 110);
        return root;
    }

    /// <summary>A sign with the name of a place, which stands in front of that place on the map.</summary>
    [Asset("Elements/PlaceName")]
    static SceneObject PlaceName()
    {
        var sign = Sign("PlaceName", 480, 132);
        // Sign has already set the button, so it can't be null here. The label is a little
        // narrower than the sign, and Fit keeps long names within it.
        sign.nameLabel = sign.button!.content!.AddLabel("", 62, 0, 8, name: "Name").Fit(425, 100);
        return sign.Object;
    }

    [Asset("Elements/WorldName")]
    static SceneObject WorldName()
    {
        var sign = Sign("WorldName", 560, 150);
        (sign.nearer, sign.nearerBehind, sign.asideBehind, sign.fullView) = (3.8f, 3.3f, -3.3f, MapTable.FieldOfView);
        // Takes the place of the usual theme that Sign gives the button. Focus uses the same
        // sprite whether or not the button is pressed.
        sign.button!.Theme = new GUIButtonTheme("world name")
        {
            normalSpriteName = "", normalFocusedSpriteName = "button usual focused", pressedSpriteName = "button usual",
            pressedFocusedSpriteName = "button usual focused"
        };
        sign.nameLabel = sign.button.content!.AddLabel("", 78, 0, 4, name: "Name").Outline(14).Fit(500, 110);
        // Chip, coin and number hang from one node, so the price can be shown or hidden in one go.
        sign.price = sign.button.content!.AddNode("Price");
        sign.price.AddBox("chip", 0, 0, 330, 120);
        sign.price.AddSprite("coin", -100, 0, 92, 92);
        sign.priceLabel = sign.price.AddLabel("", 72, 45, 3).Fit(190, 100);
        return sign.Object;
    }

    /// <summary>
    /// Builds what the two kinds of sign on the map have in common. The group between root and
    /// button is what the transition acts on, which leaves the root's own position and scale free
    /// for placing the sign. Callers add the label, and may replace the theme.
    /// </summary>
    static GUIElement_HubMainMissionOverlay Sign(string name, float width, float height)
    {
        var root = Root(name);
        var sign = root.Add<GUIElement_HubMainMissionOverlay>();
        var pop = root.AddGroup("Pop").Object;
        (sign.transition, sign.button) = (Pop(pop), Button<GUIButton>(pop, "usual", 0, 0, width, height));
        return sign;
    }

    [Asset("Elements/Unlocked")]
    static SceneObject Unlocked()
    {
        // The map screen loads this template as a plain object and not as the element of a list.
        var root = Root("Unlocked");
        var row = root.Add<GUIElement_UnlockMissionItem>();
        row.icon = Picture(root, -400, 130, Colour.White);
        // Text supplies the depth and the alignment but also the ink colour, which is why the
        // colour is set again below.
        row.name = Text(root, -310, Pivot.Left, "Text").Fit(740, 130);

        // Outlined, as the text is not on paper, but over the map.
        row.name.Outline(15).colour = Colour.White;
        return root;
    }
}
