/*
 * Makes the screen that ends a match, the row that its list repeats for a player, and its fanfare.
 * Podium puts the PodiumStage behind the list and the button that leads on; the stage later finds
 * the screen and reads the rows of playerPlacementList to seat the players. BesideBench keeps the
 * list clear of the bench as the window changes.
 */
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The end of a match, at the top station: everybody has arrived, and gets a cup of the size that they deserve.</summary>
static class PodiumScreen
{
    const float PanelWidth = 850, RowHeight = 225;

    [Asset("Screens/GameNetPodium")]
    static SceneObject Podium()
    {
        var screen = Screen<GUIScreen_GameNetPodium>("GUIScreen_GameNetPodium", depth: 10);
        (screen.hideCommentatorOnClose, screen.sfxDuckTarget) = (false, 0);
        var root = screen.Object;
        // Build runs here, as part of making the screen, because OnCreated of the stage already
        // relies on the camera and the bench.
        root.AddNode("Station").Add<PodiumStage>().Build();

        // Two nodes, for two movements: BesideBench sets the position of "Side" on each frame,
        // which would undo a slide on the same node. The slide is therefore on "List" below it.
        var side = Corner(root, 1, 1, 0, 0, "Places").AddNode("Side").With<BesideBench>();
        var list = side.AddGroup("List", 0, 0, PanelWidth, 900).Object;
        Slide(list, 1200, 0, 0.5f);
        screen.background = Sheet(list, 0, 0, PanelWidth, 900);
        screen.background.pivot = Pivot.Top;
        // Half a row and a margin of 45: the first row's middle is at -157.5, and its upper edge
        // at -45.
        screen.playerPlacementList = list.AddNode("Players", 0, -RowHeight / 2 - 45).AddList("Elements/PodiumPlace", GUIElementList.Alignment.Top, RowHeight);

        var low = Corner(root, 1, 0, -PanelWidth / 2 - 100, 250, "Home").AddNode("Place");
        screen.homeButton = TextButton(low, "go", "MATCH_ONCE_MORE", 0, 0, PanelWidth, 270);
        screen.homeButton.navigation.priority = 3;
        Slide(screen.homeButton.Object, 0, -700, 1.2f);
        screen.openSounds = [SoundTemplates.Load("podium")];
        return root;
    }

    /// <summary>Puts the list beside the bench, or below it in a tall window.</summary>
    sealed class BesideBench : Component
    {
        /// <summary>
        /// Places the list at once, so that it is not seen in the wrong spot before the first frame
        /// has passed.
        /// </summary>
        protected override void OnEnabled() => OnAfterFrame();

        /// <summary>
        /// Measured from the upper right corner. In a wide window x is -525, the same column as the
        /// button below; in a tall one, half the width to the left is the middle.
        /// </summary>
        protected override void OnAfterFrame() =>
            Object.LocalPosition = IsTall ? new(-Canvas.Width / 2, -Canvas.Height * 0.48f, 0) : new(-PanelWidth / 2 - 100, -240, 0);
    }

    [Asset("Elements/PodiumPlace")]
    static SceneObject Place()
    {
        MatchPieces.AddStripSprites();
        var root = ListTemplates.Root("PodiumPlace");
        var row = root.Add<GUIElement_GameNetPodiumPlacement>();
        row.placementSprite = root.AddSprite("cup 1", -300, 0, 180, 180, name: "Cup");
        row.placementSpriteNames = MatchPieces.Cups;
        row.costumeSprite = root.AddSprite("", -114, 0, 176, 176, name: "Face");
        row.nameLabel = root.AddLabel("", 84, -4, 4, Pivot.Left, Ink, "Name").Fit(364, 130);
        row.localNameLabelTheme = new("me on paper") { color = Colour.Hex("#E8732A") };
        row.remoteNameLabelTheme = new("others on paper") { color = Ink };
        row.disconnectedNameLabelTheme = new("gone on paper") { color = Quiet };
        return root;
    }

    /// <summary>A band that has come up with the last bench, and is out of breath.</summary>
    [Asset("Sounds/podium")]
    static Sound Fanfare() => Track.Cook("podium", 3.4f, -15, t =>
    {
        (float At, int Step, float Length)[] tune = [(0.3f, 7, 0.2f), (0.5f, 7, 0.2f), (0.7f, 7, 0.2f), (0.9f, 11, 0.5f), (1.45f, 9, 0.2f), (1.65f, 11, 0.2f),
            (1.85f, 14, 1.2f)];
        // Three voices play each note: step 7 sounds with steps 2 and -7. Only the first is given
        // a start at 97 percent of its pitch, so it slides up into the note.
        foreach (var (at, step, length) in tune)
            t.Tone(at, length, Scale.Pitch(step) * 0.97f, Scale.Pitch(step), 0.35f, Wave.Saw, 0.02f, 1.2f)
                .Tone(at, length, Scale.Pitch(step - 5), Scale.Pitch(step - 5), 0.22f, Wave.Square, 0.02f, 1.4f)
                .Tone(at, length, Scale.Pitch(step - 14), Scale.Pitch(step - 14), 0.4f, Wave.Triangle, 0.02f, 1.2f);
        // The drums fall on the first, the fourth and the last note, at 0.3, 0.9 and 1.85 seconds.
        // Their times are written out again here, so they have to move along with the tune.
        t.Noise(0.3f, 0.1f, 900, 300, 0.5f, 0.3f, 0.002f, 6).Noise(0.9f, 0.1f, 900, 300, 0.5f, 0.3f, 0.002f, 6)
            .Noise(1.85f, 0.9f, 6000, 4200, 0.3f, 0.2f, 0.002f, 3);
    });
}
