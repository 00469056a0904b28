/*
 * Draws one sheet of five rows, each with a term at the left and, in columns, pictures of the
 * mouse, keys and pad buttons that belong to it. Build makes the dialog and calls Row for each
 * strip and its text, then fills the columns with Sign, Cap and PadButtons, for the first three
 * rows by way of AddJump, AddTricks and AddBooster. The columns are plain x positions shared by
 * the rows, so they line up without any layout step.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>One sheet that says which key does what, for mouse, keyboard and pad.</summary>
static class HelpSheet
{
    const float Width = 1960, KeysHeight = 790, RowStep = 178;

    /// <summary>
    /// Centres of the three columns, counted from the middle of a row. The widest content decides
    /// the gaps: mouse signs reach 221, the four arrow keys run from 243 to 637, and the pad's
    /// buttons start at 740.
    /// </summary>
    const float Mouse = 130, Keys = 440, Pad = 800;

    [Asset("Texts/help")]
    static TextTable Texts() => new("""
        ORVIK_HELP_VERSION_DES | Version {0}. The avalanche has the same one. | Version {0}. Die Lawine hat dieselbe. | Version {0}. L’avalanche a la même. | Versione {0}. La valanga ha la stessa. | Versión {0}. El alud tiene la misma. | 版本 {0}，雪崩用的也是这一版。
        HELP_TITLE | What does what | Was macht was | Qui fait quoi | Chi fa cosa | Quién hace qué | 怎么操作
        HELP_JUMP | Jump. Hold: flip | Springen. Halten: Salto | Saut. Maintenir : salto | Salto. Tieni: capriola | Saltar. Mantén: voltereta | 跳跃，按住翻转
        HELP_TRICKS | Tricks | Tricks | Figures | Trick | Trucos | 特技
        HELP_BOOSTER | Booster | Booster | Booster | Booster | Potenciador | 道具
        HELP_BACK | Back, pause | Zurück, Pause | Retour, pause | Indietro, pausa | Atrás, pausa | 返回、暂停
        HELP_SCREEN | Full screen | Vollbild | Plein écran | Schermo intero | Pantalla completa | 全屏
        """);

    [Asset("Pieces/OrvikHelp")]
    static SceneObject Build()
    {
        RunSprites.Add();
        var piece = Piece<GUIPiece_OrvikHelp>("OrvikHelp", depth: 85);
        var root = piece.Object;
        Veil(root);
        var dialog = root.AddGroup("Dialog", 0, 0, Width, 1400).Object;
        Pop(dialog);
        piece.m_bg = Sheet(dialog, 0, 695, Width, 600 + KeysHeight);
        piece.m_bg.pivot = Pivot.Top;
        Term(dialog, "HELP_TITLE", 120, 0, 570, colour: Ink).Fit(Width - 500, 150);
        piece.m_version = dialog.AddLabel("", 64, 0, 465, colour: Quiet, name: "Version").Fit(Width - 560, 90);
        piece.m_closeButton = IconButton(dialog, "usual", "icon cross", Width / 2 - 150, 560, 170, isRound: true);

        // The rows belong to this text, and are hidden along with it.
        piece.m_invokeDes = dialog.AddLabel("", 60, 0, 380, Pivot.Top, Quiet, "Keys").Fit(Width - 300, KeysHeight);
        var rows = piece.m_invokeDes.Object;
        AddJump(Row(rows, 0, "HELP_JUMP"));
        AddTricks(Row(rows, 1, "HELP_TRICKS"));
        AddBooster(Row(rows, 2, "HELP_BOOSTER"));
        var back = Row(rows, 3, "HELP_BACK");
        Cap(back, "Esc", Keys, 170);
        PadButtons(back, 2);

        // A Mac keeps F11 for itself.
        Cap(Row(rows, 4, "HELP_SCREEN"), OperatingSystem.IsMacOS() ? "fn F" : "F11", Keys, 170);
        return root;
    }

    static SceneObject Row(SceneObject rows, int number, string term)
    {
        // Positions count down from the upper edge of the text that holds the rows: number 0 is at
        // -100, number 4 at -812. In the dialog the fifth row ends at -514, and a sixth would end
        // at -692, just above the sheet's lower edge at -695.
        var row = rows.AddNode(term, 0, -100 - number * RowStep);
        row.AddBox("pill", 0, 0, Width - 120, RowStep - 14, Quiet.WithAlpha(0.1f), "Line");
        // Runs from -860 to 30 at most, which stops just short of the leftmost mouse sign at 39.
        Term(row, term, 74, -Width / 2 + 120, 2, Pivot.Left, Ink).Fit(890, 118).depth = 2;
        return row;
    }

    static void AddJump(SceneObject row)
    {
        Sign(row, "icon mouse", Mouse);
        Cap(row, null, Keys, 300).AddSprite("icon space", 0, 6, 150, 100, Ink).depth = 4;
        PadButtons(row, 0);
    }

    static void AddTricks(SceneObject row)
    {
        Sign(row, "icon mouse", Mouse - 45);
        Sign(row, "icon arrow", Mouse + 45);
        for (var i = 0; i < 4; i++)
        {
            // The keys' centres are at 290, 390, 490 and 590, which leaves gaps of 6. The turns
            // are 180, 90, 0 and -90 degrees, so a sprite that points right reads left, up, right,
            // down.
            var arrow = Cap(row, null, Keys + (i - 1.5f) * 100, 94).AddSprite("icon arrow", 0, 6, 56, 56, Ink);
            (arrow.depth, arrow.Object.LocalRotation) = (4, Rotations.AboutZ(180 - 90 * i));
        }

        // The D-pad.
        foreach (var turn in (ReadOnlySpan<float>)[0, 90])
            row.AddBox("round box", Pad, 0, turn == 0 ? 108 : 40, turn == 0 ? 40 : 108, Colour.Hex("#FF9D2E"), "Cross").depth = 3;
    }

    static void AddBooster(SceneObject row)
    {
        Sign(row, "icon mouse", Mouse - 45);
        Sign(row, "icon bolt", Mouse + 45);
        Cap(row, "B", Keys, 120);
        PadButtons(row, 3);
    }

    static void Sign(SceneObject row, string icon, float x) => row.AddSprite(icon, x, 0, 92, 92, Ink).depth = 3;

    /// <summary>
    /// Without letters the key stays blank, and the caller puts an icon on the returned object, at
    /// depth 4 so that it lies above the key's 3.
    /// </summary>
    static SceneObject Cap(SceneObject row, string? letters, float x, float width)
    {
        var cap = row.AddBox("panel small", x, 0, width, 112, name: "Key");
        cap.depth = 3;
        if (letters is not null) cap.Object.AddLabel(letters, 58, 0, 6, colour: Ink, name: "Letters").depth = 4;
        return cap.Object;
    }

    /// <summary>
    /// Draws a game pad's four buttons, whatever is printed on them, and marks the one that is meant: 0 is the lowest, 1 the upper one, 2 the right one, 3 the
    /// left one.
    /// </summary>
    static void PadButtons(SceneObject row, int meant)
    {
        // The order here is the meaning of the number that callers pass, so it cannot change
        // alone. A number outside 0 to 3 marks no button. Neighbours are about 54 apart and 44
        // wide, so they do not touch.
        ReadOnlySpan<Vector2> places = [new(0, -1), new(0, 1), new(1, 0), new(-1, 0)];
        for (var i = 0; i < 4; i++)
            row.AddSprite("disc", Pad + places[i].X * 38, places[i].Y * 38, 44, 44, i == meant ? Colour.Hex("#FF9D2E") : Quiet.WithAlpha(0.45f), "Button")
                .depth = 3;
    }
}
