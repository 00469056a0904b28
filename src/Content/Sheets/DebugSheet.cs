/*
 * Builds two pieces for debugging and hands each component the parts it works with: three labels
 * for the frame rates, or the touch interaction on a large panel.
 */
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>Frames per second, shown in three ways, and a touch area that moves nothing. No screen of the game shows them.</summary>
static class DebugSheet
{
    [Asset("Sheets/frames")]
    static SceneObject Frames()
    {
        var piece = Piece<GUIPiece_DebugProfiling>("GUIPiece_DebugProfiling");
        var corner = Corner(piece.Object, 0, 1, 160, -160);
        piece.accumulationLabel = Row("half a second", 0);
        piece.instantLabel = Row("this frame", 1);
        piece.lowpassLabel = Row("smooth", 2);
        return piece.Object;

        // Adds a fixed caption and returns the empty label beside it for the number. The number
        // ends at x = 300 and the caption starts at 360, so neither runs into the other, however
        // long.
        Label Row(string what, int row)
        {
            corner.AddLabel(what, Small, 360, -110 * row, Pivot.Left).Outline(10);
            return corner.AddLabel("", Small, 300, -110 * row, Pivot.Right, name: what).Outline(10);
        }
    }

    [Asset("Sheets/camera")]
    static SceneObject Camera()
    {
        var piece = Piece<GUIPiece_DebugCamera>("GUIPiece_DebugCamera");
        var field = piece.Object.AddBox("panel", 0, 0, 1600, 900, name: "Field").Object;
        field.Add<TouchArea>();
        piece.touchInteraction = field.Add<GUITouchInteraction>();
        return piece.Object;
    }
}
