/*
 * Lays out the pieces of the interface on one template, so that they can be judged by eye. Build
 * places the large samples by hand, with Button and Chip for the kinds that repeat, and then walks
 * through the names in SpriteAtlas to draw the remaining sprites in a grid on a dark panel. A
 * sprite that is new in the atlas turns up in that grid by itself, unless its name is one of those
 * that Build skips.
 */
namespace Vornhale.Content;

/// <summary>Buttons, panels and icons, to be looked at.</summary>
static class IconSheet
{
    [Asset("Sheets/icons")]
    static SceneObject Build()
    {
        var sheet = SceneObject.NewTemplate("Icons");
        sheet.Add<Panel>();

        var go = sheet.AddBox("button go", -1050, 690, 860, 295).Object;
        go.AddLabel("Go!", 160, 0, 8);
        Button(sheet, "button usual", "icon mountain", -480, 690, 250);
        Button(sheet, "button usual", "icon bag", -180, 690, 250);
        Button(sheet, "button usual", "star", 120, 690, 250);
        Button(sheet, "button usual pressed", "icon home", 420, 690, 250);
        Button(sheet, "round usual", "icon settings", 700, 700, 185);
        Button(sheet, "round usual", "icon camera", 920, 700, 185);
        Button(sheet, "round danger", "icon cross", 1140, 700, 185);
        Button(sheet, "round go focused", "icon restart", 1360, 700, 185);

        var buy = sheet.AddBox("button buy", -1180, 440, 600, 190).Object;
        buy.AddSprite("coin", -130, 8, 95, 95);
        buy.AddLabel("4,500", 100, 60, 8);
        Chip(sheet, "token", "36", -690, 440, 270);
        Chip(sheet, "coin", "12,480", -320, 440, 430);
        var ring = sheet.AddSprite("disc", 60, 440, 200, 200, ScreenKit.DarkInk);
        ring.Object.AddSprite("ring", 0, 0, 190, 190, Colour.White.WithAlpha(0.2f));
        // Same centre and size as the pale ring before it, which stays visible where the radial
        // fill of 0.68 ends.
        var combo = ring.Object.AddSprite("ring", 0, 0, 190, 190, Colour.Hex("#FF9D2E"));
        combo.fill = FillMode.Radial;
        combo.fillAmount = 0.68f;
        ring.Object.AddLabel("×3", 80);
        sheet.AddBox("panel small", 480, 440, 560, 200).Object.AddLabel("Ember Jacket", 70, 0, 6, colour: ScreenKit.Ink);

        var paper = sheet.AddBox("panel dark", 0, -290, 2950, 1140).Object;
        var i = 0;
        foreach (var name in SpriteAtlas.Names)
        {
            // Faces and backgrounds are stretched as boxes, not shown as icons. Skipping leaves i
            // as it is, so the grid gets no holes.
            if (name.Contains("button") || name.Contains("round") || name.Contains("panel") || name is "chip" or "box" or "pill" or "shadow" or "input")
                continue;
            // Fourteen columns, 204 apart; i / 14 is a whole number and gives the row. For i = 15,
            // x is -1126 and y is 236.
            float x = -1330 + i % 14 * 204, y = 450 - i / 14 * 214;
            paper.AddSprite(name, x, y + 18, 130, 130);
            // The wrap width of 160 stays below the column step of 204, so long names don't run
            // into their neighbours.
            paper.AddLabel(name.Replace("icon ", ""), 29, x, y - 54, Pivot.Top, Colour.Hex("#B9BDE2")).wrapWidth = 160;
            i++;
        }
        return sheet;
    }

    static void Button(SceneObject parent, string face, string icon, float x, float y, float size) =>
        parent.AddBox(face, x, y, size, size).Object.AddSprite(icon, 0, face.Contains("pressed") ? -7 : 8, size * 0.55f, size * 0.55f);

    static void Chip(SceneObject parent, string icon, string text, float x, float y, float width)
    {
        var chip = parent.AddBox("chip", x, y, width, 127).Object;
        // Both insets count from the ends of the chip: at a width of 270, the icon sits at -69 and
        // the text ends at 85.
        chip.AddSprite(icon, -width / 2 + 66, 0, 100, 100);
        chip.AddLabel(text, 72, width / 2 - 50, 0, Pivot.Right);
    }
}
