using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

// The bench, the cards of the places to ride, the big button, and the smaller signs and buttons around them.
static partial class LobbyScreen
{
    const float CardStep = 305, GoWidth = 760;

    static void AddRoom(SceneObject root, GUIScreen_HubVersus screen)
    {
        var seats = Corner(root, 0.5f, 0.5f, name: "Seats").AddNode("Bench").AddGroup("Names").Object;
        var names = Hidden(Fade(seats));
        screen.playerList = seats.AddNode("List").AddList("Elements/BenchSeat", GUIElementList.Alignment.Custom, count: Chairlift.Seats);
        screen.playerList.elementOffset = new(Chairlift.Step * LobbyStage.Large, 0, 0);

        var go = Corner(root, 1, 0, -GoWidth / 2 - 110, 0, "Go").AddGroup("Go", 0, 322).Object;
        var start = Hidden(Slide(go, 0, -700));
        screen.goButton = Button<GUIButton>(go, "go", 0, 0, GoWidth, 250, name: "Go");
        screen.goButton.navigation.priority = 3;
        screen.goButton.allowDisabledClicks = true;
        var face = screen.goButton.content!;
        Term(face, "GO", 170, -125, 10).Fit(390, 200);
        face.AddSprite("token", 170, 8, 110, 110);
        face.AddLabel("1", 110, 285, 12, name: "Price");
        screen.goButtonMessageTransition = Hidden(Fade(go.AddGroup("Message", 0, -205).Object));
        screen.goButtonMessageLabel = screen.goButtonMessageTransition.Object.AddLabel("", 60, 0, 0).Outline(11);
        screen.goButtonMessageLabel.spacing = new(0, 8);
        screen.maxGoButtonMessageLabelWidth = 900;

        var places = Corner(root, 0, 0, 0, 0, "Places").AddGroup("Places").Object;
        screen.missionTransition = Hidden(Slide(places, 0, -600));
        screen.missionList = places.AddNode("List").AddList("Elements/Outing", GUIElementList.Alignment.Custom, count: 7);
        screen.missionList.elementOffset = new(CardStep, 0, 0);

        var corner = Corner(root, 1, 1, 0, -215, "Corner").AddGroup("Corner").Object;
        var music = Hidden(Slide(corner, 0, 500));
        var chip = Corner(root, 0.5f, 0.5f, name: "Number").AddNode("Place");
        var code = Hidden(Fade(chip.AddGroup("Code").Object));
        code.Object.AddBox("chip", 0, 0, 440, 127);
        screen.commTypeSprite = code.Object.AddSprite(screen.wifiSpriteName, -150, 0, 84, 84, name: "Way");
        screen.gameCodeLabel = code.Object.AddLabel("", 84, -70, 2, Pivot.Left, name: "Code").Fit(260, 110);
        screen.musicButton = IconButton(corner, "usual", "icon music", -225, 0, 190, isRound: true);
        (screen.musicButton.Theme, screen.musicButton.toggleMode) = (SwitchTheme("off", "usual", isRound: true), GUIButton.ToggleMode.Toggle);

        // Set by hand: pressing up on the Go button leads to the places, so the music button is reached by pressing right.
        (screen.goButton.navigation.right, screen.musicButton.navigation.down) = (screen.musicButton.Object, screen.goButton.Object);

        var back = IconButton<GUIButton_Back>(Corner(root, 0, 1, 225, -215, "Way out"), "usual", "icon back", 0, 0, 230, isRound: true);
        (back.soundType, back.navigation.priority) = (ButtonSoundType.Back, -1);
        screen.lobbyTransitions = [names, start, code, music, Hidden(Slide(back.Object, 0, 500))];

        var count = Corner(root, 0.5f, 0.5f, 0, 60, "Countdown").AddGroup("Number").Object;
        count.Add<Panel>().depth = 20;
        screen.countdownTransition = Hidden(Pop(count));
        screen.countdownLabel = count.AddLabel("", 420, 0, 0).Outline(36);
        (screen.countdownBeepSound, screen.countdownCancelSound) = (AssetStore.Load<Sound>("Sounds/lift_pylon"), AssetStore.Load<Sound>("Sounds/lift_stop"));

        screen.speechOnJoin = Chatter.Bag(root, "JOIN", 0.6f, 4.5f);
        screen.speechOnBored = Chatter.Bag(root, "BORED", 30, 60, repeat: true);
        screen.speechOnStartCountdown = Chatter.Bag(root, "START", 0.1f, 0.6f, 0.7f);
        screen.speechOnCancelCountdown = Chatter.Bag(root, "CANCEL");
        screen.speechOnCountdownStopped = Chatter.Bag(root, "STOPPED", 0.4f, 1, 0.6f);
        screen.speechOnPokeSelf = Chatter.Bag(root, "POKE_SELF");
        screen.speechOnPokePlayer = Chatter.Bag(root, "POKE");

        root.With<Arrangement>(room => (room.seats, room.code, room.places) = (seats.Parent, chip, screen.missionList.Object));
    }

    /// <summary>
    /// Puts the cards of the places beside the Go button in a wide window. In a narrower one they are above it, and the bench makes room for them.
    /// </summary>
    public sealed class Arrangement : Component
    {
        const float NeededWidth = CardStep * 7 + GoWidth + 300;

        public SceneObject? seats, code, places;

        public static bool IsNarrow => Canvas.Width < NeededWidth;

        protected override void OnEnabled() => Arrange();

        protected override void OnAfterFrame() => Arrange();

        void Arrange()
        {
            var count = GUIScreen.Get<GUIScreen_HubVersus>()?.missionList?.ElementCount ?? 7;
            places!.LocalPosition = IsNarrow ? new((Canvas.Width - (count - 1) * CardStep) / 2, 590, 0) : new(CardStep / 2 + 85, 215, 0);
            code!.LocalPosition = IsNarrow ? new(330 - Canvas.Width / 2, 300 - Canvas.Height / 2, 0) : new(Canvas.Width / 2 - 550, Canvas.Height / 2 - 215, 0);

            // The names are laid out for the larger of the bench's two sizes.
            var scale = LobbyStage.UnitsPerMetre / LobbyStage.Large;
            seats!.LocalScale = new(scale, scale, 1);
            seats.LocalPosition = new(-1.5f * Chairlift.Step * LobbyStage.UnitsPerMetre, LobbyStage.HookHeight + LobbyStage.NamesBelowHook, 0);
        }
    }

    /// <summary>What belongs to one seat: the player's name below it, their speech bubble, and the area in which they can be clicked.</summary>
    [Asset("Elements/BenchSeat")]
    static SceneObject BenchSeat()
    {
        ShopSprites.Add();
        MatchSprites.Add();
        var root = ListTemplates.Root("BenchSeat");
        var seat = root.Add<GUIElement_HubNetLobbyPlayer>();
        seat.emptyPanel = root.AddNode("Free");
        var taken = seat.mainPanel = root.AddNode("Taken");

        // The touch area covers the figure above the name.
        var touch = taken.AddGroup("Touch", 0, 360, 330, 760).Object;
        touch.Add<TouchArea>();
        seat.button = touch.Add<GUIButton>();
        (seat.button.content, seat.button.soundType) = (taken.AddNode("Plate"), ButtonSoundType.Silent);
        var plate = seat.button.content;
        (seat.button.sprite, seat.button.Theme) = (plate.AddBox("chip", 0, 0, 330, 108, name: "Ground"), ShopPieces.Chip);
        seat.nameLabel = plate.AddLabel("", 68, 0, 3, name: "Name").Fit(290, 90);
        seat.localNameLabelTheme = new("me") { color = Sun };
        seat.remoteNameLabelTheme = new("others") { color = Colour.White };
        seat.disconnectedNameLabelTheme = new("gone") { color = Quiet };
        seat.waitingObject = plate.AddSprite("icon clock", 150, 52, 74, 74, Sun, "Waits").Object;
        seat.pingWarningRoot = plate.AddSprite("bad connection", -150, 52, 74, 74, name: "Bad connection").Object;
        var bubble = SpeechBubble.Add(taken, 0, 0).Object;
        bubble.Add<Panel>().depth = 4;
        bubble.With<AboveSeat>();
        return root;
    }

    /// <summary>
    /// Puts the speech bubble to the right of a player. At the left end of the bench it is on the left, so that the words of this player and of their neighbour
    /// can be read at the same time.
    /// </summary>
    sealed class AboveSeat : Component
    {
        protected override void OnAfterFrame()
        {
            var seat = Object.GetAbove<GUIElement_HubNetLobbyPlayer>()!.Object;
            SpeechBubble.Place(Object, isLeft: seat.LocalPosition.X == 0, 235, 870);
        }
    }

    [Asset("Elements/Outing")]
    static SceneObject Outing()
    {
        MatchSprites.Add();
        var root = ListTemplates.Root("Outing");
        var card = root.Add<GUIElement_HubNetLobbyMission>();
        card.button = Button<GUIButton>(root, "usual", 0, 0, 286, 220);
        card.button.Theme = MatchSprites.Card;
        var face = card.button.content!;
        card.textureLoader = NamedPicture(face, "", -24, 70, 176, 176);
        card.modeSprite = face.AddSprite("", 94, 42, 78, 78, name: "Mode");
        card.modeSprite.depth = 3;
        (card.challengeSpriteName, card.pointsSpriteName) = ("slate", "woolly hat");
        card.nameLabel = face.AddLabel("", 46, 0, -58, name: "Name").Fit(266, 98);
        card.nameLabel.depth = 3;
        card.button.contentTintWidgets = [card.nameLabel];
        card.lockedObject = face.AddSprite("icon lock", -100, 60, 70, 70, name: "Locked").Object;
        return root;
    }
}
