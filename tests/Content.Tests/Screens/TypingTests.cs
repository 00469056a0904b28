/*
 * Checks that a player with just a pad can enter and leave the lines for typing and choose a face
 * again. The first test goes through the lines one after another, and Leave checks for each that
 * the given pad button moves on to the expected button. The local helpers set the selection
 * directly, then press the pad and let time pass. They build on the state left by the step before,
 * so their order matters.
 */
namespace Vornhale.Content.Tests;

/// <summary>Lines for typing, for whoever has only a pad at hand.</summary>
public sealed class TypingTests : GameTest
{
    [Theory]
    [InlineData(PadButton.Action1)]
    [InlineData(PadButton.Action2)]
    [InlineData(PadButton.Down)]
    public void A_pad_leads_out_of_each_line_to_the_button_that_goes_on(PadButton way)
    {
        Platform.Devices.padConnected = true;
        AssetStore.Load<SceneObject>("Scenes/Start")!.Copy();
        var morning = GUIScreen.Get<GUIScreen_Tutorials>()!;
        // The start scene is loaded without skipping the intro, so the test has to wait until the
        // costume can be chosen.
        Until(() => morning.CurrentState == GUIScreen_Tutorials.State.ChoosingCostume);
        Choose(morning.femaleButton);

        // The line there has no pen: the first letter chooses it.
        Type('U');
        Leave(morning.playerName!.nameInput, morning.SureEditName);
        // Leaving the line also stores the name, while the intro itself stays at the same step.
        Assert.Equal((GUIScreen_Tutorials.State.PlayName, "U"), (morning.CurrentState, SaveGameManager.LocalPlayerName));

        // The intro was needed for the first line alone, so the others are tried in a new game
        // that opens on the title.
        NextGame();
        OpenGame();
        var title = GUIScreen.Get<GUIScreen_Title>()!;
        Road.Click(title.profileButton);
        Seconds(1);
        Choose(title.versus.button);
        ChoosePen(title.versus.playerName!);
        Leave(title.versus.playerName!.nameInput, title.versus.hostGameButton);

        var radio = GUIScreen.Get<GUIScreen_HubSettings>()!;
        radio.SetCurrentTab(radio.onlineSettingsTab);
        GUIScreenManager.PushScreen(radio);
        Seconds(2);
        Choose(radio.onlineSettingsTab.playerNameEditButton);
        Type('V');
        Assert.Equal("V", radio.onlineSettingsTab.customPlayerNameInput!.Value);
        Leave(radio.onlineSettingsTab.customPlayerNameInput, radio.onlineSettingsTab.playerNameBackButton);

        // The pen is lit all the time, and still begins the typing.
        Choose(radio.onlineSettingsTab.customPlayerNameButton);
        // Nothing is typed this time, so an untouched line has to let go in the same way.
        Leave(radio.onlineSettingsTab.customPlayerNameInput, radio.onlineSettingsTab.playerNameBackButton);

        var lift = GUIScreen.Get<GUIScreen_HubVersus>()!;
        GUIScreenManager.SetScreen<GUIScreen_HubVersus>();
        Seconds(2);
        Choose(lift.enterGameCodeButton);
        Leave(lift.gameCodeInput, lift.gameCodeJoinButton);

        var result = GUIScreen.Get<GUIScreen_GameOver>()!;
        GUIScreenManager.SetScreen<GUIScreen_GameOver>();
        Seconds(1);
        // Filled after the screen is up, as the result of a ride that did not take place. The
        // seconds that follow give it time to show its buttons.
        result.Setup(30_000, 1200, 87, Mission.Instance!.MissionId, SaveGameManager.GenerateLeaderboardEntry("", "me", 30_000, Difficulty.Hard, ""), 0);
        Seconds(4);
        ChoosePen(result.playerName!);
        Leave(result.playerName!.nameInput, result.submitButton);

        void Type(char letter)
        {
            Platform.Devices.typed.Add(letter);
            Frames(1);
            // Cleared after one frame, or the letter would be typed again in the next.
            Platform.Devices.typed.Clear();
        }

        void Choose(GUIButton? button)
        {
            // Selects the button directly instead of walking there, since the way to it is not
            // under test here.
            UiInput.Selected = button!.Object;
            Tap(true, default, PadButton.Action1);
            Seconds(1);
        }

        // Names used before come first, and above them the line for a new one.
        void ChoosePen(GUIPlayerName editor)
        {
            Choose(editor.nameEditButton);
            // If names were used before, the first press opens their list and the second picks the
            // line for a new one. Without such names the line is selected at once, and another
            // press would already leave it.
            if (!editor.nameInput!.IsSelected) Tap(true, default, PadButton.Action1);
        }

        void Leave(TextInput? line, GUIButton? next)
        {
            // Remembered so that the check below can tell leaving the line from leaving the
            // screen, which matters most for Action2, the button for going back.
            var screen = GUIScreenManager.CurrentScreen;
            Assert.True(line!.IsSelected);
            Tap(true, default, way);
            Seconds(0.5f);
            Assert.Equal((next!.Object, screen, false), (UiInput.Selected, GUIScreenManager.CurrentScreen, line.IsSelected));
        }
    }

    [Fact]
    public void Every_face_can_be_chosen_again_by_pad()
    {
        OpenGame();
        var title = GUIScreen.Get<GUIScreen_Title>()!;
        Road.Click(title.profileButton);
        Seconds(1);
        Road.Click(title.versus.button);
        Seconds(1);
        var editor = title.versus.playerName!;
        var first = SaveGameManager.LocalPlayerAvatar;
        UiInput.Selected = editor.nameEditButton!.Object;

        // To another one, back, and the one that he wears already.
        Assert.NotEqual(first, Choose(PadButton.Right));
        // Undoes the step to the right made just before, so this must come second. The last call
        // then confirms the face worn already, without moving.
        Assert.Equal(first, Choose(PadButton.Left));
        Assert.Equal(first, Choose(null));

        // Opens the faces, moves one step if a direction is given, confirms, and returns the face
        // that is then stored.
        Item? Choose(PadButton? way)
        {
            // The face lies to the left of the name's button, where each call begins, and the step
            // is left out if it is selected already.
            if (UiInput.Selected != editor.avatarEditButton!.Object) Tap(true, default, PadButton.Left);
            Tap(true, default, PadButton.Action1);
            Seconds(0.5f);
            Assert.True(editor.IsEditing);
            if (way is { } there) Tap(true, default, there);
            Tap(true, default, PadButton.Action1);
            Seconds(0.5f);
            Assert.False(editor.IsEditing);
            // Puts the selection back to where the next call expects to start.
            UiInput.Selected = editor.nameEditButton.Object;
            return SaveGameManager.LocalPlayerAvatar;
        }
    }
}
