/*
 * Builds dialogs and buttons that are found by their asset paths. Each method makes a piece, puts
 * labels and buttons under its root, stores them in the piece's fields and returns the root.
 * Titles, messages and amounts start empty, to be filled through those fields.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>Dialogs and buttons that screens share.</summary>
static class CommonPieces
{
    [Asset("Pieces/Tip")]
    static SceneObject Tip()
    {
        var piece = Piece<GUIPiece_Tip>("Tip", depth: 90);
        var root = piece.Object;
        Veil(root);

        // Larger than the pause panel, over which this dialog can open.
        var dialog = root.AddGroup("Dialog", 0, 0, 1600, 1110).Object;
        piece.transition = Pop(dialog);
        Sheet(dialog, 0, 0, 1600, 1110);
        piece.titleLabel = dialog.AddLabel("", Heading, 0, 350, colour: Ink, name: "Title").Fit(1300, 170);
        // In the same place as the title, so only one of the two is readable at a time.
        piece.nextTitle = dialog.AddLabel("", Heading, 0, 350, colour: Ink, name: "Next title").Fit(1300, 170);
        piece.desLabel = dialog.AddLabel("", 90, 0, 70, colour: Quiet, name: "Text").Fit(1280, 300);
        // OK covers -320 to 320 and would overlap CANCEL, from -680 to -40, and SURE, from 40 to
        // 680. Show either OK or the pair.
        piece.doButton = TextButton(dialog, "go", "OK", 0, -330, 640);
        piece.CancelButton = TextButton(dialog, "usual", "CANCEL", -360, -330, 640);
        piece.SureButton = TextButton(dialog, "go", "SURE", 360, -330, 640);
        return root;
    }

    [Asset("Pieces/Reward")]
    static SceneObject Reward()
    {
        var piece = Piece<GUIPiece_Reward>("Reward", depth: 80);
        var root = piece.Object;
        Veil(root);
        var dialog = root.AddGroup("Dialog", 0, -150, 1300, 940).Object;
        Pop(dialog);

        // Rays of light behind the sheet.
        var light = dialog.AddNode("Light", 0, 530);
        light.AddSprite("glow", 0, 0, 1500, 1500, Sun.WithAlpha(0.7f), "Glow").depth = -2;
        var rays = light.AddSprite("burst", 0, 0, 900, 900, Sun, "Rays");
        rays.depth = -1;
        rays.Object.Add<Turning>().degreesASecond = new Vector3(0, 0, 14);
        Sheet(dialog, 0, 0, 1300, 940);
        piece.messageText = dialog.AddLabel("", 88, 0, 150, colour: Ink, name: "Message").Fit(1160, 250);
        // The icon reaches from 300 to 800, past the sheet's upper edge at 470. The dialog sits
        // 150 below the middle, which leaves room for it.
        piece.spriteIcon = Hidden(Pop(dialog.AddSprite("star", 0, 550, 500, 500, name: "Icon").Object, 0.15f));
        // The grid has to exist before Amount runs, which adds to it. Cells of 580 leave 20
        // between amounts that are 560 wide.
        piece.amounts = dialog.AddNode("Amounts", 0, -55).Add<Grid>();
        (piece.amounts.maxPerLine, piece.amounts.cellWidth, piece.amounts.pivot) = (2, 580, Pivot.Centre);
        piece.coins = Amount("coin", out piece.coinsCount);
        piece.tokens = Amount("token", out piece.tokenCount);
        piece.collectButton = TextButton(dialog, "go", "OK", 0, -305, 620);
        return root;

        // Adds an amount at 0, 0, as the grid arranges its children. It starts hidden with a
        // transition of its own, so coins and tokens can appear independently.
        GUITransition Amount(string icon, out Label? count)
        {
            var amount = piece.amounts.Object.AddGroup(icon, 0, 0, 560, 180).Object;
            amount.AddSprite(icon, -175, 0, 165, 165);
            count = amount.AddLabel("", 160, -70, 6, Pivot.Left, Ink, "Count").Fit(330, 180);
            return Hidden(Pop(amount, 0.15f));
        }
    }

    [Asset("Pieces/CommonBackButton")]
    static SceneObject BackButton()
    {
        var piece = Piece<GUIPiece_CommonBackButton>("CommonBackButton");
        piece.button = IconButton<GUIButton_Back>(Corner(piece.Object, 0, 1, 225, -215), "usual", "icon back", 0, 0, 230, isRound: true);
        piece.button.soundType = ButtonSoundType.Back;
        Slide(piece.button.Object, 0, 500);
        return piece.Object;
    }

    [Asset("Pieces/CommonGoButton")]
    static SceneObject GoButton()
    {
        var piece = Piece<GUIPiece_CommonGoButton>("CommonGoButton");
        piece.button = TextButton<GUIButton_Go>(Corner(piece.Object, 1, 0, -530, 240), "go", "GO", 0, 0, 860, 295);
        piece.button.navigation.priority = 1;
        piece.button.contentLabels[0]!.size = 175;
        // The button's top is 387.5 above the window's lower edge, so moving it down by 560 hides
        // it completely.
        Slide(piece.button.Object, 0, -560);
        return piece.Object;
    }
}
