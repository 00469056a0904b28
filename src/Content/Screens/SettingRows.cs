using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The switches and choices of the settings. They stand on the title and in the radio, and are the same in both.</summary>
static class SettingRows
{
    static readonly (string Name, string Own)[] s_languages = [("English", "English"), ("German", "Deutsch"), ("French", "Français"), ("Italian", "Italiano"), ("Spanish", "Español"), ("Chinese", "中文")];

    /// <summary>All of them, three in a row.</summary>
    public static (GUIButton Music, GUIButton Sounds, GUIButton Goals, GUIButton Photos, GUIButton LargePhotos) Switches(SceneObject page, float top)
    {
        var all = (Switch<GUIButton_MusicToggle>(page, "icon music", "SETTINGS_MUSIC", -570, top), Switch<GUIButton_SFXToggle>(page, "icon sound", "SETTINGS_SFX", 0, top),
            Switch<GUIButton_ChallengesToggle>(page, "icon flag", "SETTINGS_GOALS", 570, top), Switch<GUIButton_AutomaticPhotosToggle>(page, "icon camera", "SETTINGS_PHOTOS", -570, top - 420),
            Switch<GUIButton_LargePhotosToggle>(page, "icon large photo", "SETTINGS_LARGE_PHOTOS", 0, top - 420));
        Switch<GUIButton_EdgesToggle>(page, "icon edges", "SETTINGS_EDGES", 570, top - 420);
        return all;
    }

    /// <summary>A round one with its name below. It does its work by itself.</summary>
    static T Switch<T>(SceneObject page, string icon, string term, float x, float y) where T : GUIButton_SettingToggle, new()
    {
        AddSprites();
        var button = Button<T>(page, "usual", x, y, 250, 250, isRound: true, name: term);
        button.activeSprite = button.content!.AddSprite(icon, 0, 8, 140, 140).Object;
        button.inactiveSprite = SpriteAtlas.Has(icon + " off") ? button.content!.AddSprite(icon + " off", 0, 8, 140, 140, Colour.White.WithAlpha(0.7f)).Object : CrossedOut(button.content!, icon);
        (button.Theme, button.toggleMode, button.soundType) = (SwitchTheme("off", "usual", isRound: true), GUIButton.ToggleMode.Toggle, ButtonSoundType.Switch);
        Term(page, term, 62, x, y - 178, colour: Ink).Fit(530, 100);
        return button;
    }

    static SceneObject CrossedOut(SceneObject content, string icon)
    {
        var off = content.AddNode("Off");
        off.AddSprite(icon, 0, 8, 140, 140, Colour.White.WithAlpha(0.45f));
        off.AddSprite("slash", 0, 8, 150, 150, Colour.White.WithAlpha(0.8f)).depth = 1;
        return off;
    }

    /// <summary>Names the difficulty, and leads to the choice.</summary>
    public static (GUIButton Button, GUIDifficultyWidget Widget) Difficulty(SceneObject page, float x, float y, float width = 900)
    {
        RunSprites.Add();
        var button = Button<GUIButton>(page, "usual", x, y, width, 200, name: "Difficulty");
        var widget = button.Object.Add<GUIDifficultyWidget>();
        widget.sprite = button.content!.AddSprite("gui_icon_bw_easy", 110 - width / 2, 8, 120, 120);
        widget.label = button.content!.AddLabel("", 96, 55, 10, name: "Name").Fit(width - 300, 150);
        return (button, widget);
    }

    /// <summary>Each in its own words, two in a row.</summary>
    public static IEnumerable<(string Name, string Own, GUIButton Button)> Languages(SceneObject page, float top)
    {
        for (var i = 0; i < s_languages.Length; i++)
        {
            var (name, own) = s_languages[i];
            var button = Button<GUIButton>(page, "usual", i % 2 == 0 ? -390 : 390, top - i / 2 * 270, 700, 220, name: name);
            (button.Theme, button.toggleMode, button.soundType) = (SwitchTheme("usual", "go"), GUIButton.ToggleMode.StickyToggle, ButtonSoundType.Switch);
            button.content!.AddLabel(own, 105, 0, 10).Fit(600, 150);
            yield return (name, own, button);
        }
    }

    static void AddSprites()
    {
        if (SpriteAtlas.Has("slash")) return;
        SpriteAtlas.Add("slash", Shape.Path("M-36 36L36 -36", 5));
        var hill = Shape.Corners(3, -30, -20, -8, 12, 4, -4, 12, 6, 30, -20).And(Shape.Circle(16, 16, 6));
        SpriteAtlas.Add("icon large photo", Shape.Box(0, 0, 88, 66, 10).Without(Shape.Box(0, 0, 74, 52, 5)).And(hill));
    }
}
