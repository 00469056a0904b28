using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>Dialogs and buttons that many screens share.</summary>
static class CommonPieces
{
    [Asset("Pieces/Tip")]
    static SceneObject Tip()
    {
        var piece = Piece<GUIPiece_Tip>("Tip", depth: 90);
        var root = piece.Object;
        Veil(root);

        // Covers the sheet from which it was called.
        var dialog = root.AddGroup("Dialog", 0, 0, 1600, 1110).Object;
        piece.transition = Hidden(Pop(dialog));
        Sheet(dialog, 0, 0, 1600, 1110);
        piece.titleLabel = dialog.AddLabel("", Heading, 0, 350, colour: Ink, name: "Title").Fit(1300, 170);
        piece.nextTitle = dialog.AddLabel("", Heading, 0, 350, colour: Ink, name: "Next title").Fit(1300, 170);
        piece.desLabel = dialog.AddLabel("", 90, 0, 70, colour: Quiet, name: "Text").Fit(1280, 300);
        piece.doButton = TextButton(dialog, "go", "OK", 0, -330, 640);
        piece.CancelButton = TextButton(dialog, "usual", "CANCEL", -360, -330, 640);
        piece.SureButton = TextButton(dialog, "go", "SURE", 360, -330, 640);

        // Keys stay in the dialog until it has its answer.
        foreach (var button in new[] { piece.doButton, piece.CancelButton, piece.SureButton }) (button.navigation.priority, button.navigation.lockToPriority) = (10, true);
        return root;
    }

    [Asset("Pieces/Reward")]
    static SceneObject Reward()
    {
        var piece = Piece<GUIPiece_Reward>("Reward", depth: 80);
        var root = piece.Object;
        Veil(root);
        var dialog = root.AddGroup("Dialog", 0, 40, 1300, 1000).Object;
        Pop(dialog);
        Sheet(dialog, 0, 0, 1300, 1000);
        piece.messageText = dialog.AddLabel("", 80, 0, 320, colour: Ink, name: "Message").Fit(1120, 220);
        piece.coins = Part("coin", 20, out piece.coinsCount);
        piece.tokens = Part("token", -110, out piece.tokenCount);
        var star = dialog.AddSprite("star", 0, 60, 260, 260, name: "Icon");
        piece.spriteIcon = Hidden(Pop(star.Object, 0.15f));
        piece.collectButton = TextButton(dialog, "go", "OK", 0, -330, 620);
        return root;

        GUITransition Part(string icon, float y, out Label? count)
        {
            var part = dialog.AddGroup(icon, 0, y, 500, 130).Object;
            part.AddSprite(icon, -130, 0, 130, 130);
            count = part.AddLabel("", Heading, -30, 0, Pivot.Left, Ink, "Count");
            return Hidden(Pop(part, 0.15f));
        }
    }

    [Asset("Pieces/CommonBackButton")]
    static SceneObject BackButton()
    {
        var piece = Piece<GUIPiece_CommonBackButton>("CommonBackButton");
        piece.button = IconButton<GUIButton_Back>(Corner(piece.Object, 0, 0, 225, 215), "usual", "icon back", 0, 0);
        piece.button.soundType = ButtonSoundType.Back;
        Slide(piece.button.Object, 0, -450);
        return piece.Object;
    }

    [Asset("Pieces/CommonGoButton")]
    static SceneObject GoButton()
    {
        var piece = Piece<GUIPiece_CommonGoButton>("CommonGoButton");
        piece.button = TextButton<GUIButton_Go>(Corner(piece.Object, 1, 0, -530, 240), "go", "GO", 0, 0, 860, 295);
        piece.button.navigation.priority = 1;
        piece.button.contentLabels[0]!.size = 175;
        Slide(piece.button.Object, 0, -560);
        return piece.Object;
    }
}
