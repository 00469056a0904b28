/*
 * Builds the row of title actions and the account button as templates, and a sheet to try each of
 * them on. Centre gives the button from ActionButton to the row, and Builds fills and shows that
 * row once the sheet has started. Account puts the element from AccountButton next to a Somebody,
 * who hands himself to it and lets each login fail after a moment. The templates mostly wire
 * objects to the fields of their components, so a field left out here stays unset.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>What the title could show in an edition with a publisher: a row of actions, and a button for each account.</summary>
static class TitleSheets
{
    /// <summary>
    /// Each row starts with its key, followed by the text in English, German, French, Italian,
    /// Spanish and Chinese. A new row has to keep that order.
    /// </summary>
    [Asset("Texts/title_centre")]
    static TextTable Texts() => new("""
        TITLE_EXIT | Quit | Beenden | Quitter | Esci | Salir | 退出
        TITLE_ABOUT | Help | Hilfe | Aide | Aiuto | Ayuda | 帮助
        TITLE_MOREGAME_ANDROID | More games | Mehr Spiele | Autres jeux | Altri giochi | Más juegos | 更多游戏
        TITLE_COMMUNITY | Village square | Dorfplatz | Place du village | Piazza | Plaza del pueblo | 村口广场
        TITLE_MORE | More | Mehr | Plus | Altro | Más | 更多
        """);

    [Asset("Elements/TitleButton")]
    static SceneObject ActionButton()
    {
        // Has to happen before a button looks for its icon by an "icon_" name, so it comes with
        // the template that each button is made from.
        AddSigns();
        var button = Button<Title_Button>(ListTemplates.Root("TitleButton"), "usual", 0, 0, 180, 180, isRound: true);
        button.icon = button.content!.AddSprite("", 0, 8, 100, 100, name: "Icon");
        button.iconName = button.Object.AddLabel("", 40, 0, -125, name: "Name").Outline(5).Fit(172, 60);
        return button.Object;
    }

    static void AddSigns()
    {
        // One name stands for the whole set: once "icon_exit" is known, the others are not added
        // again.
        if (SpriteAtlas.Has("icon_exit")) return;
        // Gives existing sprites a second name made from the key of an action: "exit" becomes
        // "icon_exit" and shows "icon power".
        foreach (var (key, icon) in (ReadOnlySpan<(string, string)>)[("exit", "icon power"), ("about", "icon info"), ("shop", "icon bag"),
            ("versus", "icon person"), ("moregame_android", "icon gift"), ("community", "icon heart"), ("more", "icon star")])
            SpriteAtlas.AddName("icon_" + key, icon);
    }

    [Asset("Sheets/centre_menu")]
    static SceneObject Centre()
    {
        var sheet = Sheet("Centre");
        var piece = sheet.AddNode("Row").Add<GUIPiece_TitleCenter>();
        piece.TitleButton = AssetStore.Load<SceneObject>("Elements/TitleButton");
        piece.Object.Add<GUITransition>().hidePos = new Vector3(0, -1000, 0);
        sheet.With<Builds>(builds => builds.row = piece);
        return sheet;
    }

    /// <summary>
    /// Fills the row at the start of the sheet, not while the template is being built. Centre sets
    /// the row beforehand.
    /// </summary>
    sealed class Builds : Component
    {
        public GUIPiece_TitleCenter row = null!;

        protected override void OnStarted()
        {
            // The row is emptied first and shown last, so it appears with its actions already in
            // place.
            row.ClearTarget();
            row.AddActions();
            row.AddOnlineConfigActions();
            row.InitCenterButton();
            row.Show();
        }
    }

    [Asset("Elements/TitleAccount")]
    static SceneObject AccountButton()
    {
        var root = ListTemplates.Root("TitleAccount");
        var element = root.Add<GUIElement_TitleAccount>();
        // Holds both the open panel and the fault, so that they share one place to the left of the
        // round button.
        var panel = root.AddNode("Panel", -130, 0);
        element.expandTransition = Hidden(Fade(panel.AddGroup("Open").Object));
        var open = element.expandTransition.Object;
        element.background = open.AddBox("panel", 0, 0, 900, 260, name: "Ground");
        element.background.pivot = Pivot.Right;
        element.toggleButton = Button<GUIButton>(open, "usual", -190, 8, 230, 150, name: "Link");
        (element.connectedButtonTheme, element.disconnectedButtonTheme) = (Theme("buy"), Theme("usual"));
        element.statusLabel = Inside(element.toggleButton.content!.AddLabel("", 50, 0, 8, name: "Status").Fit(210, 110));
        element.pendingObject = element.toggleButton.content!.AddSprite("icon clock", 0, 8, 90, 90).Object;
        // Must be set before the first call of Feature, which reads it from the element.
        element.featureButtonContainer = open.AddNode("Features", -410, 8);
        element.webPageButton = Feature("icon language");
        element.homeButton = Feature("icon home");
        element.achievementsButton = Feature("icon trophy");
        element.leaderboardsButton = Feature("icon flag");
        element.questsButton = Feature("icon star");
        element.questsNotificationLabel = element.questsButton.content!.AddLabel("", 50, 50, 50, name: "Quests").Outline(10);
        element.featureOffsetContainer = open.AddNode("Rest");
        element.playerNameLabel = Inside(element.featureOffsetContainer.AddLabel("", 76, 60, 0, Pivot.Right, Ink, "Name").Fit(680, 120));

        element.errorTransition = Hidden(Fade(panel.AddGroup("Fault").Object));
        // Centred at -640 with a width of 1280, it reaches from -1280 to 0, and so ends at the
        // origin of the panel.
        element.errorTransition.Object.AddBox("panel", -640, 0, 1280, 260, name: "Ground");
        element.errorLabel = Inside(element.errorTransition.Object.AddLabel("", 64, -730, 8, colour: Ink, name: "Reason").Fit(980, 180));
        element.hideErrorButton = IconButton(element.errorTransition.Object, "usual", "icon cross", -120, 8, 150, isRound: true);

        // Belongs to the root and not to the panel, so it stays visible while both hidden groups
        // are away.
        element.expandButton = Button<GUIButton>(root, "usual", 0, 0, 230, 230, isRound: true, name: "Account");
        element.expandButton.toggleMode = GUIButton.ToggleMode.Toggle;
        (element.connectedExpandButtonTheme, element.disconnectedExpandButtonTheme) = (Theme("buy", isRound: true), Theme("usual", isRound: true));
        element.iconSprite = element.expandButton.content!.AddSprite("icon person", 0, 8, 130, 130);
        // Tilts by 9 to one side and then to the other within 0.3 seconds, and rests until 0.9,
        // when the loop starts again. The element gets the player of this clip, not the clip
        // itself.
        element.alertTweens = [element.expandButton.Object.Plays(new Clip("alert", 0.9f, loops: true)
            .Turn("", (0, Vector3.Zero), (0.1f, new Vector3(0, 0, 9)), (0.2f, new Vector3(0, 0, -9)), (0.3f, Vector3.Zero), (0.9f, Vector3.Zero)))
            .Get<ClipPlayer>()];
        return root;

        // Every feature starts at 0, 0 of the container; no places are given out here.
        GUIButton Feature(string icon) => IconButton(element.featureButtonContainer, "usual", icon, 0, 0, 150, isRound: true);

        // Returns the label it was given, so that it can be wrapped around the line that creates
        // one.
        static Label Inside(Label label)
        {
            label.depth = 2;
            return label;
        }
    }

    /// <summary>An account that takes a moment to answer, and then refuses.</summary>
    [Asset("Sheets/account_button")]
    static SceneObject Account()
    {
        var sheet = Sheet("Account");
        ListTemplates.Put(sheet, "Elements/TitleAccount", 700, 0);
        sheet.AddNode("Somebody").With<Somebody>(account => account.iconName = "icon person");
        return sheet;
    }

    sealed class Somebody : OnlineAccount
    {
        public override string AccountName => "Penguin";

        public override bool CanShowWebPage => true;

        /// <summary>
        /// Looks for the element below his own parent, so both have to hang on the same sheet.
        /// Without an element, nothing happens.
        /// </summary>
        protected override void OnStarted() => Object.Parent?.GetBelow<GUIElement_TitleAccount>()?.SetAccount(this);

        /// <summary>
        /// The wait leaves time to see how the element looks while a login is pending.
        /// </summary>
        protected override void DoAuthenticate() => CallLater(Fail, 1.5f);

        void Fail() => HandleAuthenticateFailed("asleep");
    }

    static SceneObject Sheet(string name)
    {
        var sheet = SceneObject.NewTemplate(name);
        sheet.Add<Panel>();
        // The low depth keeps this backdrop behind whatever the sheet shows.
        sheet.AddBox("box", 0, 0, 6000, 2400, Colour.Hex("#A9B6E8")).depth = -30;
        return sheet;
    }
}
