/*
 * Builds the lobby screen as a tree of scene objects and hands its buttons, labels, lists and
 * transitions to the fields of GUIScreen_HubVersus, which works with them. Lobby creates the
 * screen and the stage, then calls one Add method for each part: the search, the code dialog, the
 * connecting note, the help, the error and the room. Parts that come and go are wrapped in
 * transitions that start hidden. The rows of the lists are assets of their own, which the lists
 * name by path. Two small components, Dots and Lifts, animate the search while the screen runs.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The valley station of the lift: whoever wants to play with others finds them here, and sits down beside them.</summary>
static partial class LobbyScreen
{
    /// <summary>
    /// Panel depth of the dialogs. It has to stay above the 10 of the screen and the 20 of the
    /// countdown, or those would be drawn over an open dialog.
    /// </summary>
    const int SheetDepth = 30;

    [Asset("Screens/HubVersus")]
    static SceneObject Lobby()
    {
        MatchSprites.Add();
        var screen = Screen<GUIScreen_HubVersus>("GUIScreen_HubVersus", depth: 10);
        screen.cameraTargetSettings = Cabin.View;
        var root = screen.Object;
        root.AddNode("Station").Add<LobbyStage>().Build();

        screen.backButtonTransition = Hidden(BackButton(root));
        // Button and transition sit on the same object, so the button can be fetched from there.
        screen.backButton = screen.backButtonTransition.Object.Get<GUIButton>();

        // The back button also leads out of the dialogs, so it is in front of the shade behind them.
        screen.backButtonTransition.Object.Add<Panel>().depth = SheetDepth + 1;
        screen.errorSounds = [AssetStore.Load<Sound>("Sounds/lift_refused")];
        screen.popupTextFailedToHost = new() { title = "MATCH_NOT_HOSTED", message = "MATCH_NOT_HOSTED_HINT" };
        screen.popupTextFailedToJoin = new() { title = "MATCH_NOT_JOINED", message = "MATCH_NOT_JOINED_HINT" };
        screen.connectingDelayMessageBag = Remarks.Bag("KNOCK", CommentExpression.Talk_Half);
        screen.spamMessageBag = Remarks.Bag("POKES", CommentExpression.Blank_Half);
        screen.commentatorPosition = Corner(root, 0, 0.5f, 420, 150, "Goat");

        AddSearch(root, screen);
        AddCode(root, screen);
        AddConnecting(root, screen);
        AddHelp(root, screen);
        AddError(root, screen);
        AddRoom(root, screen);
        return root;
    }

    // ---- finding each other ----

    static void AddSearch(SceneObject root, GUIScreen_HubVersus screen)
    {
        var choice = Corner(root, 1, 0, -500, 0, "Choice").AddGroup("Choice", 0, 275).Object;
        screen.chooseGameTransition = Hidden(Slide(choice, 0, -700));
        screen.hostGameButton = TextButton(choice, "go", "MATCH_HOST", 0, 0, 800, 250);
        screen.hostGameButton.navigation.priority = 1;
        Term(choice, "MATCH_HOST_HINT", 58, 0, -185).Outline(11).Fit(880, 80);

        // The buttons for entering a code and for help. They are above the button for hosting a match, or in its place while that is hidden.
        var others = Corner(root, 1, 0, -500, 525, "Other ways")
            .When(static () => GUIScreen.Get<GUIScreen_HubVersus>() is { chooseGameTransition.IsHidden: true }, 1, 0, -500, 190).AddGroup("Ways").Object;
        // These buttons have a transition apart from the one of the choice, so they can stay in
        // view while the button for hosting is hidden.
        screen.otherWaysTransition = Hidden(Slide(others, 0, -700));
        screen.enterGameCodeButton = TextButton(others, "usual", "MATCH_CODE", -95, 0, 610, 180);
        screen.helpButton = IconButton(others, "usual", "icon info", 310, 0, 180, isRound: true);

        var heading = Corner(root, 0, 0, 640, 0, "Search");
        var search = heading.AddGroup("Searching", 0, 140).Object;
        // This part fades and does not slide, because Lifts sets its position in every frame and
        // would work against a slide.
        screen.searchingTransition = Hidden(Fade(search));
        Term(search, "MATCH_SEARCHING", 70).Outline(13).Fit(1050, 100);
        search.AddNode("Ears", 0, 110).With<Dots>();

        // Hosts that are found push the line about the search upwards.
        screen.searchingServerListOffsetTransition = Hidden(Fade(heading.AddGroup("Found").Object));
        // The object to lift is handed over here because Lifts reads its position in OnCreated and
        // cannot do without it.
        screen.searchingServerListOffsetTransition.Object.With<Lifts>(lifts => lifts.lifted = search);

        var found = heading.AddGroup("Hosts", 0, 150).Object;
        screen.serverListTransition = Hidden(Fade(found));
        screen.serverList = found.AddNode("List").AddList("Elements/Host", GUIElementList.Alignment.Custom, count: 4);
        // The rows grow upwards, 175 apart, which leaves 15 between buttons that are 160 high.
        // Lifts.Row has to be the same number, or the line about the search drifts away from the
        // top of the list.
        screen.serverList.elementOffset = new(0, 175, 0);
    }

    /// <summary>Three lamps that light up one after another: somebody is listening.</summary>
    sealed class Dots : Component
    {
        Sprite[] m_lamps = [];

        /// <summary>
        /// The range gives -1, 0 and 1, so the lamps stand at x -62, 0 and 62, centred on the node.
        /// </summary>
        protected override void OnCreated() => m_lamps = [.. Enumerable.Range(-1, 3).Select(i => Object.AddSprite("disc", i * 62, 0, 36, 36, Sun, "Lamp"))];

        protected override void OnFrame()
        {
            // A lamp rests at 0.25 while its sine is negative and swells to 1 in the other half of
            // the wave. Each lamp runs one radian behind the one before it, a quarter of a second
            // at this speed, and a round takes about 1.6 seconds.
            for (var i = 0; i < m_lamps.Length; i++) m_lamps[i].Alpha = 0.25f + 0.75f * MathF.Max(0, MathF.Sin(Time.RealNow * 4 - i));
        }
    }

    sealed class Lifts : Component
    {
        /// <summary>
        /// Height of one found host. It matches the offset between the elements of the server list.
        /// </summary>
        const float Row = 175;

        public SceneObject? lifted;

        /// <summary>
        /// Where the lifted object was at the start. Targets are counted from here and not from its
        /// present position, so the lift does not add up from frame to frame.
        /// </summary>
        Vector3 m_place;

        protected override void OnCreated() => m_place = lifted!.LocalPosition;

        protected override void OnFrame()
        {
            // Without a screen or a list the count is 0, and the object goes back to its first
            // place. With two hosts it is wanted 350 higher, at y 490 instead of 140.
            var rows = GUIScreen.Get<GUIScreen_HubVersus>()?.serverList?.ElementCount ?? 0;
            var wanted = m_place + new Vector3(0, rows * Row, 0);
            // Covers a share of the remaining way in each frame: a fifth at 60 frames a second.
            // After a frame longer than a twelfth of a second the share is held at 1, so the
            // object lands on its target and does not shoot past it.
            lifted!.LocalPosition = Vector3.Lerp(lifted.LocalPosition, wanted, MathF.Min(1, Time.RealDelta * 12));
        }
    }

    [Asset("Elements/Host")]
    static SceneObject Host()
    {
        // The row is an asset of its own, so it calls this itself and does not count on Lobby
        // having done so.
        MatchSprites.Add();
        var root = ListTemplates.Root("Host");
        var host = root.Add<GUIElement_HubNetLobbyServer>();
        host.button = Button<GUIButton>(root, "usual", 0, 0, 1080, 160);
        host.button.navigation.priority = 2;
        var face = host.button.content!;
        host.iconSprite = face.AddSprite("", -440, 8, 124, 124, name: "Face");
        host.nameLabel = face.AddLabel("", 78, -350, 10, Pivot.Left, name: "Name").Fit(470, 110);
        host.commTypeSprite = face.AddSprite(host.wifiSpriteName, 210, 10, 84, 84, name: "Way");
        // The widths are matched to each other: the name ends by -350 + 470 = 120, the sign for
        // the connection fills 168 to 252, and the code starts no further left than 490 - 220 =
        // 270. Widening one of them means moving the others.
        host.gameCodeLabel = face.AddLabel("", 70, 490, 10, Pivot.Right, name: "Code").Fit(220, 100);
        return root;
    }

    static void AddCode(SceneObject root, GUIScreen_HubVersus screen)
    {
        var dialog = Dialog(root, "Code", 1150, 800);
        // Dialog has put the transition on the object that it returns, so it is fetched here and
        // not made anew.
        screen.gameCodeTransition = dialog.Get<GUITransition>();
        Term(dialog, "MATCH_CODE_TITLE", 84, 0, 250, colour: Ink).Fit(1000, 190);
        var line = dialog.AddGroup("Line", -80, 30, 760, 190).Object;
        line.AddBox("input", 0, 0, 760, 180, name: "Paper");
        line.Add<TouchArea>();
        var digits = line.AddLabel("", 110, 0, 2, Pivot.Centre, Ink, "Digits").Fit(680, 140);
        digits.depth = 2;
        screen.gameCodeInput = line.Add<TextInput>();
        (screen.gameCodeInput.label, screen.gameCodeInput.maxLength) = (digits, 5);
        // Called for each letter. A digit from 0 to 9 passes unchanged, and '\0' stands for no
        // letter, so "a" is dropped, and so are the digits of other scripts. Together with the
        // maximum length this leaves at most five digits, though nothing here asks for all five.
        screen.gameCodeInput.validate = static (_, _, letter) => char.IsAsciiDigit(letter) ? letter : '\0';
        screen.gameCodeEditButton = IconButton(dialog, "usual", "icon pen", 415, 30, 170, isRound: true);
        screen.gameCodeJoinButton = TextButton(dialog, "go", "MATCH_JOIN", 0, -230, 760, 220);
        screen.gameCodeJoinButton.navigation.priority = 2;
    }

    static void AddConnecting(SceneObject root, GUIScreen_HubVersus screen)
    {
        // A plain note near the bottom edge and not a Dialog, so no shade covers the lobby while
        // the connection is being made.
        var note = Corner(root, 0.5f, 0, 0, 250, "Connecting").AddGroup("Note").Object;
        screen.connectingTransition = Hidden(Pop(note));
        note.AddBox("chip", 0, 0, 900, 210);
        Term(note, "MATCH_KNOCKING", 84, 0, 24).Fit(820, 100);
        note.AddNode("Ears", 0, -56).With<Dots>();
    }

    static void AddHelp(SceneObject root, GUIScreen_HubVersus screen)
    {
        var dialog = Dialog(root, "Help", 1750, 1240);
        // The screen takes a list of help transitions, and this dialog is the only one in it.
        screen.helpTransitions = [dialog.Get<GUITransition>()!];
        Term(dialog, "MATCH_HELP_TITLE", 100, 0, 500, colour: Ink).Fit(1500, 130);
        screen.helpLabel = Term(dialog, "MATCH_HELP", 64, 0, 130, colour: Ink).Fit(1560, 560);
        screen.wifiSsidLabel = dialog.AddLabel("", 56, 0, -205, colour: Quiet, name: "Network").Fit(1500, 80);
        Term(dialog, "MATCH_ADDRESSES", 60, 0, -300, colour: Quiet).Fit(1500, 90);
        // Three addresses at 520 each take up 1560 of the dialog's 1750. The label in NetAddress
        // is fitted to 500, so that neighbours do not touch.
        screen.netAddressList = dialog.AddNode("Addresses", 0, -385).AddList("Elements/NetAddress", GUIElementList.Alignment.CentreHorizontal, 520, 3);
        screen.helpShowWebsiteButton = TextButton(dialog, "usual", "MATCH_HELP_PAGE", 0, -505, 700, 150);
    }

    [Asset("Elements/NetAddress")]
    static SceneObject NetAddress()
    {
        var root = ListTemplates.Root("NetAddress");
        root.Add<GUIElement_NetAddress>().addressLabel = root.AddLabel("", 74, 0, 0, colour: Ink, name: "Address").Fit(500, 100);
        return root;
    }

    static void AddError(SceneObject root, GUIScreen_HubVersus screen)
    {
        var dialog = Dialog(root, "Error", 1450, 850);
        screen.errorTransition = dialog.Get<GUITransition>();
        // Title and message start empty and are plain labels, not fixed terms, because one dialog
        // serves for different errors. Fit keeps longer texts inside the sheet.
        screen.errorTitleLabel = dialog.AddLabel("", 100, 0, 265, colour: Ink, name: "Title").Fit(1250, 140);
        screen.errorMessageLabel = dialog.AddLabel("", 70, 0, 40, colour: Ink, name: "Message").Fit(1250, 280);
        // The screen is given no reference to this button. It is a back button by type, so it
        // leaves the dialog the way the other back buttons do.
        var okay = TextButton<GUIButton_Back>(dialog, "go", "MATCH_OKAY", 0, -260, 620, 210);
        okay.navigation.priority = 3;
    }

    /// <summary>Adds a dialog in the middle of the screen, and a shade that dims everything behind it.</summary>
    static SceneObject Dialog(SceneObject root, string name, float width, float height)
    {
        // Callers add their contents to the object returned here and fetch its GUITransition, so
        // the transition has to be on this object and not on a child.
        var dialog = root.AddGroup(name, 0, -60).Object;
        dialog.Add<Panel>().depth = SheetDepth;
        Hidden(Pop(dialog));

        // The shade grows along with the dialog, so it is made large enough for its edges to stay outside the window.
        var ground = Ground(dialog, 0.4f);
        (ground.depth, ground.anchor!.margin) = (-10, new(-2000));
        // The sheet is centred on the dialog, so callers place things from its middle. In the code
        // dialog, 800 high, the lower edge is at -400, and the join button ends at -230 - 110 =
        // -340.
        Sheet(dialog, 0, 0, width, height);
        return dialog;
    }
}
