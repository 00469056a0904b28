/*
 * Builds the controls of the settings pages: switches in a grid or in a column, the difficulty
 * button and the language buttons. Switches and Rows differ only in layout, and both make each
 * button through Switch, which first sees to it that the sprites drawn here are in the atlas.
 * Callers get the buttons back in named tuples, or one by one from Languages, and can attach to
 * them what a page needs. Positions are counted from the middle of the page, with y falling from
 * the given top.
 */
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The switches and choices of the settings, for the title and the radio.</summary>
static class SettingRows
{
    /// <summary>
    /// Name is the English name, which also names the button and goes back to the caller; Own is
    /// what the player reads.
    /// </summary>
    static readonly (string Name, string Own)[] s_languages = [("English", "English"), ("German", "Deutsch"), ("French", "Français"), ("Italian", "Italiano"),
        ("Spanish", "Español"), ("Chinese", "中文")];

    /// <summary>All switches, three in a row.</summary>
    public static (GUIButton Music, GUIButton Sounds, GUIButton Goals, GUIButton Photos, GUIButton LargePhotos) Switches(SceneObject page, float top)
    {
        var all = (Named<GUIButton_MusicToggle>("icon music", "SETTINGS_MUSIC", -1, 0), Named<GUIButton_SFXToggle>("icon sound", "SETTINGS_SFX", 0, 0),
            Named<GUIButton_ChallengesToggle>("icon flag", "SETTINGS_GOALS", 1, 0),
            Named<GUIButton_AutomaticPhotosToggle>("icon camera", "SETTINGS_PHOTOS", -1, 1),
                Named<GUIButton_LargePhotosToggle>("icon large photo", "SETTINGS_LARGE_PHOTOS", 0, 1));
        // Stands on the page like the others but is not part of the result, so callers get no hold
        // of it.
        Named<GUIButton_EdgesToggle>("icon edges", "SETTINGS_EDGES", 1, 1);
        return all;

        T Named<T>(string icon, string term, int column, int row) where T : GUIButton_SettingToggle, new()
        {
            // Columns are counted from the middle one, so -1, 0 and 1 give x = -570, 0 and 570.
            // The label is fitted to 530, which leaves 40 between neighbours.
            var (x, y) = (column * 570, top - row * 420);
            Term(page, term, 62, x, y - 178, colour: Ink).Fit(530, 100);
            return Switch<T>(page, icon, term, x, y);
        }
    }

    /// <summary>All switches, one below the other.</summary>
    public static (GUIButton Music, GUIButton Sounds, GUIButton Goals, GUIButton Photos, GUIButton LargePhotos) Rows(SceneObject page, float top, float step,
        float width)
    {
        // Shared by the calls of Row below. A tuple is evaluated from left to right, so the order
        // of the calls is the order on the page.
        var row = 0;
        var all = (Row<GUIButton_MusicToggle>("icon music", "SETTINGS_MUSIC"), Row<GUIButton_SFXToggle>("icon sound", "SETTINGS_SFX"),
            Row<GUIButton_ChallengesToggle>("icon flag", "SETTINGS_GOALS"),
            Row<GUIButton_AutomaticPhotosToggle>("icon camera", "SETTINGS_PHOTOS"),
                Row<GUIButton_LargePhotosToggle>("icon large photo", "SETTINGS_LARGE_PHOTOS"));
        Row<GUIButton_EdgesToggle>("icon edges", "SETTINGS_EDGES");
        return all;

        T Row<T>(string icon, string term) where T : GUIButton_SettingToggle, new()
        {
            // With top 500 and step 150, the rows lie at 500, 350, 200 and so on.
            var y = top - step * row++;
            // Counted from the left edge, the switch is 170 wide and ends at 140, the label starts
            // at 185, and it stops 40 before the right edge. The width must therefore be well
            // above 225.
            Term(page, term, 84, 185 - width / 2, y, Pivot.Left, Ink).Fit(width - 225, 130);
            return Switch<T>(page, icon, term, 55 - width / 2, y, 0.68f);
        }
    }

    /// <summary>A round switch that needs no handler.</summary>
    static T Switch<T>(SceneObject page, string icon, string name, float x, float y, float scale = 1) where T : GUIButton_SettingToggle, new()
    {
        // Must come first, as the lines below look icons up in the atlas by name.
        AddSprites();
        var (size, sign) = (250 * scale, 140 * scale);
        var button = Button<T>(page, "usual", x, y, size, size, isRound: true, name: name);
        // A toggle has one object for each state. An icon with a partner called the same plus "
        // off" uses that one while it is off; any other is dimmed and crossed out.
        button.activeSprite = button.content!.AddSprite(icon, 0, 8, sign, sign).Object;
        button.inactiveSprite = SpriteAtlas.Has(icon + " off") ? button.content!.AddSprite(icon + " off", 0, 8, sign, sign, Colour.White.WithAlpha(0.7f))
            .Object : CrossedOut(button.content!, icon, sign);
        (button.Theme, button.toggleMode, button.soundType) = (SwitchTheme("off", "usual", isRound: true), GUIButton.ToggleMode.Toggle, ButtonSoundType.Switch);
        return button;
    }

    static SceneObject CrossedOut(SceneObject content, string icon, float sign)
    {
        // Icon and slash share one node, because inactiveSprite takes a single object for both.
        var off = content.AddNode("Off");
        off.AddSprite(icon, 0, 8, sign, sign, Colour.White.WithAlpha(0.45f));
        off.AddSprite("slash", 0, 8, sign * 1.07f, sign * 1.07f, Colour.White.WithAlpha(0.8f)).depth = 1;
        return off;
    }

    /// <summary>Adds a button that names the current difficulty, and leads to the choice.</summary>
    public static (GUIButton Button, GUIDifficultyWidget Widget) Difficulty(SceneObject page, float x, float y, float width = 900)
    {
        RunSprites.Add();
        var button = Button<GUIButton>(page, "usual", x, y, width, 200, name: "Difficulty");
        var widget = button.Object.Add<GUIDifficultyWidget>();
        widget.hardSpriteName = "gui_icon_hard";
        // Stays 110 from the left edge, however wide the button is.
        widget.sprite = button.content!.AddSprite("gui_icon_bw_easy", 110 - width / 2, 8, 120, 120);
        widget.label = button.content!.AddLabel("", 96, 55, 10, name: "Name").Fit(width - 300, 150);
        return (button, widget);
    }

    /// <summary>
    /// Adds a button for each language, which names the language in its own words. The current language can be pressed, too, as it is an answer like any other.
    /// </summary>
    public static IEnumerable<(string Name, string Own, T Button)> Languages<T>(SceneObject page, float top, float width = 700) where T : GUIButton, new()
    {
        // Pages have room for three rows.
        const int rows = 3, gap = 50;
        // Rounds up, so that no language is left over: 6 give 2 columns, 7 would give 3.
        var columns = (s_languages.Length + rows - 1) / rows;
        // The whole block keeps its width, and more columns make narrower buttons. A width of 700
        // gives a step of 750 with two columns, and 500 with three.
        var step = 2 * (width + gap) / columns;
        // This is an iterator: a button comes into being only when the caller asks for it, and
        // going through the result twice adds them all twice.
        for (var i = 0; i < s_languages.Length; i++)
        {
            var (name, own) = s_languages[i];
            // Fills row by row, centred on the page. Italian has index 3, so with two columns it
            // lands in the right one (x = 375) of the second row (top - 270).
            var button = Button<T>(page, "usual", (i % columns - (columns - 1) / 2f) * step, top - i / columns * 270, step - gap, 220, name: name);
            (button.Theme, button.toggleMode, button.soundType) = (SwitchTheme("usual", "go"), GUIButton.ToggleMode.Toggle, ButtonSoundType.Switch);
            button.content!.AddLabel(own, 105, 0, 10).Fit(step - gap - 100, 150);
            yield return (name, own, button);
        }
    }

    static void AddSprites()
    {
        // The slash answers for both sprites, since they are added together. Whatever is added
        // here must come after this check, or it would be added again with every switch.
        if (SpriteAtlas.Has("slash")) return;
        SpriteAtlas.Add("slash", Shape.Path("M-36 36L36 -36", 5));
        var hill = Shape.Corners(3, -30, -20, -8, 12, 4, -4, 12, 6, 30, -20).And(Shape.Circle(16, 16, 6));
        // A frame 7 thick, made by cutting the smaller box out of the larger one, with a hill and
        // a sun in the opening.
        SpriteAtlas.Add("icon large photo", Shape.Box(0, 0, 88, 66, 10).Without(Shape.Box(0, 0, 74, 52, 5)).And(hill));
    }
}
