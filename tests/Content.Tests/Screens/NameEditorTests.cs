/*
 * Drives the name and avatar editor through simulated mouse, finger, keyboard and pad, first on
 * the title's versus page and then in the settings screen. The first test makes a hundred random
 * moves and checks after them that the open or closed editor leaves the page's buttons reachable.
 * The second follows fixed double presses through the settings tab. Both write into
 * Platform.Devices and then let frames pass, because input takes effect only as frames run.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>Pen, line and face of the player, by whatever hand.</summary>
public sealed class NameEditorTests : GameTest
{
    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public void After_any_presses_on_name_and_face_the_buttons_of_the_page_can_be_clicked(int seed)
    {
        OpenGame();
        foreach (var name in new[] { "Ada", "Bo", "Cleo" }) GUIPlayerName.Rename(name);
        var title = GUIScreen.Get<GUIScreen_Title>()!;
        foreach (var way in new[] { title.profileButton, title.versus.button })
        {
            Click(way);
            Seconds(1);
        }
        GUIButton[] buttons = [title.backButton!, title.versus.hostGameButton!, title.versus.joinGameButton!, title.versus.chooseGameButton!];
        var editor = title.versus.playerName!;
        GUIButton pen = editor.nameEditButton!, face = editor.avatarEditButton!;
        Click(pen);
        // Ada was entered first of the three names and is expected at index 2, behind the two
        // later ones.
        Assert.Equal("Ada", editor.recentNamesList!.GetElementAt<GUIElement_RecentPlayer>(2)!.nameLabel!.text);
        var beside = new Vector2(1200, 300);
        var random = new Random(seed);
        Platform.Devices.padConnected = true;
        for (var i = 0; i < 100; i++)
        {
            // A switch takes no second press at once.
            Seconds(0.3f);

            // Keys only while they speak to the editor, or they would leave the page.
            var (isPenLit, isFaceLit, what) = (pen.IsSelected, face.IsSelected, random.Next(editor.IsEditing ? 9 : 4));
            // Draws 0 to 3 press a place on the screen. Draws 4 to 8 come up only while editing
            // and end in Tap, with one of seven consecutive keys from Escape on or one of six pad
            // buttons.
            if (what == 0) Press(Middle(pen.Object));
            else if (what == 1) Press(Middle(face.Object));
            else if (what == 2) Press(Middle(editor.nameInput!.Object));
            else if (what == 3) Press(beside);
            else Tap(random.Next(2) == 0, (Key)((int)Key.Escape + random.Next(7)), (PadButton)random.Next(6));

            // What is lit ends what it began.
            if (what == 0) Assert.Equal(!isPenLit, pen.IsSelected);
            // The lit state was read before the press, so this proves a toggle: a lit button goes
            // dark and a dark one lights up.
            if (what == 1) Assert.Equal(!isFaceLit, face.IsSelected);
            if (editor.IsEditing) continue;
            Seconds(0.5f);
            // Hit must return the button itself at its centre. An editor that looks closed but
            // still catches the pointer would come back instead.
            foreach (var button in buttons) Assert.Same(button.Object, UiInput.Hit(Middle(button.Object)));
        }
        // The last round may have left the editor open, so a press beside it comes before the
        // final click.
        Press(beside);
        Seconds(0.5f);
        GUIButton? clicked = null;
        // The seed also picks the button, so seeds 1 to 3 try host, join and choose, while the
        // back button at index 0 is covered by the hit test alone.
        buttons[seed].Clicked += button => clicked = button;
        Press(Middle(buttons[seed].Object));
        Assert.Same(buttons[seed], clicked);

        static Vector2 Middle(SceneObject o)
        {
            var centre = GUIButton.GetCenter(o);
            return new(centre.X, centre.Y);
        }

        // Finger or mouse is drawn from the same seeded random as the moves, so a failing seed
        // repeats exactly. Three frames down and three up let press and release be noticed
        // separately.
        void Press(Vector2 place)
        {
            var isFinger = random.Next(2) == 0;
            if (isFinger) Platform.Devices.touches.Add(new Touch { position = place });
            else (Platform.Devices.mouse, Platform.Devices.leftButton) = (place, true);
            Frames(3);
            Platform.Devices.touches.Clear();
            Platform.Devices.leftButton = false;
            Frames(3);
        }
    }

    [Fact]
    public void A_double_press_in_the_radio_begins_the_typing_and_ends_it_for_good()
    {
        OpenGame();
        var radio = GUIScreen.Get<GUIScreen_HubSettings>()!;
        var tab = radio.onlineSettingsTab;
        radio.SetCurrentTab(tab);
        GUIScreenManager.PushScreen(radio);
        Seconds(2);
        Click(tab.playerNameEditButton);
        Seconds(1);
        PointAt(tab.customPlayerNameButton!.Object);
        for (var i = 0; i < 2; i++) ClickThere();
        Platform.Devices.typed.Add('V');
        Frames(1);
        Assert.Equal("V", tab.customPlayerNameInput!.Value);

        Platform.Devices.typed.Clear();
        // The first Return closes the editor and hands the selection to the edit button, where the
        // second Return could open it again at once.
        UiInput.Selected = tab.playerNameBackButton!.Object;
        for (var i = 0; i < 2; i++) Tap(isPad: false, Key.Return, PadButton.Action1);
        Seconds(1);
        Assert.Equal((false, tab.playerNameEditButton!.Object), (tab.playerNameTransition!.IsShowing, UiInput.Selected));

        // A calm press does open it again.
        Tap(isPad: false, Key.Return, PadButton.Action1);
        Assert.True(tab.playerNameTransition.IsShowing);
    }
}
