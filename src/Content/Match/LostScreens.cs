/*
 * Builds the dialogs in code and hands their labels, buttons and transitions to the screen
 * components, which decide when to use them. Both builders begin with AddDialog, which lays down
 * the veil and the sheet, and then fill the group it returns. Reconnect has fixed wording, and
 * notes that stand where its buttons are. Disconnected leaves its labels empty, so their text has
 * to come from the screen.
 */
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>
/// The screens for players whose connection to a match has ended: the rope has snapped, nobody is there any more, or they have no token for the next match.
/// </summary>
static class LostScreens
{
    [Asset("Screens/GameNetReconnect")]
    static SceneObject Reconnect()
    {
        var screen = Screen<GUIScreen_GameNetReconnect>("GUIScreen_GameNetReconnect", depth: 20);
        var dialog = AddDialog(screen, 1500, 1050);
        // The rope gets a node of its own, so whatever is done to errorPivot carries the drawing
        // along.
        screen.errorPivot = dialog.AddNode("Rope", 0, 330);
        DrawRope(screen.errorPivot);
        Term(dialog, "MATCH_LOST", 116, 0, 120, colour: Ink).Fit(1350, 150);
        Term(dialog, "MATCH_LOST_HINT", 66, 0, -40, colour: Quiet).Fit(1300, 170);

        var buttons = dialog.AddGroup("Buttons", 0, -320).Object;
        // This button spans -90 to 670 and the next one -680 to -120, which leaves a gap of 30
        // between them.
        screen.retryButton = TextButton(buttons, "go", "MATCH_RETRY", 290, 0, 760, 250);
        screen.retryButton.navigation.priority = 3;
        screen.cancelButton = TextButton(buttons, "usual", "MATCH_GIVE_UP", -400, 0, 560, 190);
        screen.buttonTransitions = [Pop(buttons)];
        screen.connectingTransition = Note("MATCH_CONNECTING", Ink);
        screen.successTransition = Note("MATCH_HOLDS", Colour.Hex("#3FB56B"));
        screen.errorSound = SoundTemplates.Load("lift_refused");
        return screen.Object;

        GUITransition Note(string term, Colour colour)
        {
            // A note has the same place as the buttons, 0, -320, and would cover them if both were
            // shown. That is why it starts hidden.
            var note = dialog.AddGroup(term, 0, -320).Object;
            Term(note, term, 120, colour: colour).Fit(1300, 160);
            return Hidden(Pop(note));
        }
    }

    /// <summary>Draws the two frayed ends of the rope.</summary>
    static void DrawRope(SceneObject o)
    {
        SpriteAtlas.Add("torn rope", new SpriteDrawing(520, 170)
            .Paint(Shape.Path("M-250 20C-190 60 -120 34 -60 -6M250 20C190 60 120 34 60 -6", 15), Colour.Hex("#E9B878"), Colour.Hex("#C98A52"), 5, Ink)
            .Paint(Shape.Path("M-62 -4L-30 10M-62 -8L-26 -14M-64 -12L-38 -38M62 -4L30 10M62 -8L26 -14M64 -12L38 -38", 4), Colour.Hex("#C98A52"),
                Colour.Hex("#C98A52")));
        // The drawing is 520 by 170, so 780 by 255 enlarges it 1.5 times both ways and keeps its
        // shape.
        o.AddSprite("torn rope", 0, 0, 780, 255);
    }

    [Asset("Screens/GameNetDisconnected")]
    static SceneObject Disconnected()
    {
        var screen = Screen<GUIScreen_GameNetDisconnected>("GUIScreen_GameNetDisconnected", depth: 20);
        var dialog = AddDialog(screen, 1450, 900);
        screen.titleLabel = dialog.AddLabel("", 112, 0, 285, colour: Ink, name: "Title").Fit(1280, 150);
        screen.contentLabel = dialog.AddLabel("", 72, 0, 70, colour: Ink, name: "Message").Fit(1250, 270);
        screen.diagErrorLabel = dialog.AddLabel("", 50, 0, -90, colour: Quiet, name: "Details").Fit(1250, 70);
        screen.okayButton = TextButton(dialog, "go", "MATCH_OKAY", 0, -275, 640, 220);
        screen.okayButton.navigation.priority = 3;
        return screen.Object;
    }

    static SceneObject AddDialog(GUIScreen screen, float width, float height)
    {
        screen.minTransitionDuration = 0.5f;
        Veil(screen.Object, 0.4f);
        var dialog = screen.Object.AddGroup("Dialog").Object;
        Pop(dialog);
        Sheet(dialog, 0, 0, width, height);
        return dialog;
    }
}
