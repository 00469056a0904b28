using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>What stands before the first run: two marks, the title, and its settings.</summary>
static class FrontScreens
{
    [Asset("Screens/Launcher")]
    static SceneObject Launcher()
    {
        var screen = Screen<GUIScreen_Launcher>("GUIScreen_Launcher");
        screen.minTransitionDuration = 0.05f;
        screen.logoDisableTime = Intro.Seconds;
        var root = screen.Object;
        screen.logoOrvik = Mark(root, -190, 0);
        screen.logo = Mark(root, 190, 0.1f);

        // The screen asks for them as it opens: by then they shall be painted.
        foreach (var mark in new[] { "gui_splash_orvik", "gui_logo_quennet" }) AssetStore.Load<Texture>("Common/Textures/" + mark);
        screen.scene = Intro.Build(root);
        return root;
    }

    static SceneObject Mark(SceneObject root, float x, float delay)
    {
        var mark = Corner(root, 0.5f, 0, 0, 260).AddNode("Mark", x, 0);
        var picture = mark.Add<Picture>();
        picture.width = picture.height = 300;

        // They go behind a cover.
        Pop(mark, delay).hideDuration = 0.05f;
        return mark;
    }

    [Asset("Screens/TitleLoad")]
    static SceneObject TitleLoad()
    {
        var screen = Screen<GUIScreen_TitleLoad>("GUIScreen_TitleLoad");
        screen.minTransitionDuration = 0.05f;
        return screen.Object;
    }

    [Asset("Screens/Title")]
    static SceneObject Title()
    {
        var screen = Screen<GUIScreen_Title>("GUIScreen_Title");
        screen.commentMessageBag = Remarks.Bag("TITLE", CommentExpression.Blank_Half);
        screen.music = SoundTemplates.Load("music_title");
        var root = screen.Object;

        screen.touchInteraction = AddView(root, 14, 5);
        screen.touchInteraction.zoom.limit = new FloatRange(0, 15);
        screen.touchInteraction.zoomSensitivity = 30;
        screen.cameraTargetSettings = new CameraTargetSettings { offset = new Vector3(8, 3, -62), centre = new Vector2(0.5f, 0.5f) };
        screen.cameraIdleOffset = new Vector3Range(-0.4f, -0.3f, -6, 0.4f, 0.3f, -6);

        var corner = Corner(root, 0, 0, 225, 215);
        screen.generalSettings.button = IconButton(corner, "usual", "icon sound", 270, 0, 210, isRound: true);
        screen.languages.button = IconButton(corner, "usual", "icon language", 515, 0, 210, isRound: true);
        screen.ExitButton = IconButton(corner, "usual", "icon power", 760, 0, 210, isRound: true);
        screen.settingsExpandedTransitions =
        [
            Hidden(Slide(screen.generalSettings.button.Object, -270, 0)),
            Hidden(Slide(screen.languages.button.Object, -515, 0, 0.04f)),
            Hidden(Slide(screen.ExitButton.Object, -760, 0, 0.08f)),
        ];

        // Made last, to lie in front of those that come out from behind it.
        var settings = IconButton(corner, "usual", "icon settings", 0, 0, 230, isRound: true);
        settings.toggleMode = GUIButton.ToggleMode.Toggle;
        settings.navigation.priority = -1;
        screen.settingsButton = settings;

        screen.mainTransitions = [Slide(settings.Object, 0, -500)];

        screen.backButtonTransition = Hidden(BackButton(root));
        screen.backButton = screen.backButtonTransition.Object.Get<GUIButton_Back>();
        screen.panelGroundTransition = Hidden(Fade(root.AddGroup("Ground").Object));
        Ground(screen.panelGroundTransition.Object, 0.3f).depth = -50;
        AddGeneralPanel(root, screen.generalSettings);
        AddLanguagePanel(root, screen.languages);
        AddQuitPanel(root, screen);
        return root;
    }

    /// <summary>Fingers that touch nothing else, be it on the screen or in the world, turn the view.</summary>
    internal static GUITouchInteraction AddView(SceneObject root, float across, float upwards)
    {
        var touch = root.AddGroup("Touch");
        touch.anchor = new Anchor { stretchWidth = true, stretchHeight = true };
        touch.depth = -100;
        touch.Object.Add<TouchArea>().isLast = true;
        var view = touch.Object.Add<GUITouchInteraction>();
        view.dragSettings = [new() { name = "turn", dragX = Turn(across), dragSensitivityX = 20, dragY = Turn(upwards), dragSensitivityY = -10 }];
        return view;
    }

    static MomentumScalar Turn(float degrees) => new() { limit = new FloatRange(-degrees, degrees), returnToDefault = true };

    static SceneObject Dialog(SceneObject root, string title, float width, float height, out GUITransition transition)
    {
        var dialog = root.AddGroup(title, 0, 0, width, height).Object;
        transition = Hidden(Pop(dialog));
        Sheet(dialog, 0, 0, width, height);
        Term(dialog, title, 110, 0, height / 2 - 150, colour: Ink).Fit(width - 160, 150);
        return dialog;
    }

    static void AddGeneralPanel(SceneObject root, GUIScreen_Title.GeneralSettings settings)
    {
        var dialog = Dialog(root, "SETTINGS_GENERAL", 1800, 1080, out var transition);
        settings.transition = transition;
        settings.musicButton = Switch<GUIButton_MusicToggle>(dialog, "Music", "icon music", "SETTINGS_MUSIC", -550);
        settings.sfxButton = Switch<GUIButton_SFXToggle>(dialog, "Sounds", "icon sound", "SETTINGS_SFX", 0);
        Switch<GUIButton_EdgesToggle>(dialog, "Edges", "icon edges", "SETTINGS_EDGES", 550);
        TextButton<GUIButton_Credits>(dialog, "usual", "CREDITS", 0, -385, 760, 170);
    }

    static T Switch<T>(SceneObject dialog, string name, string icon, string term, float x) where T : GUIButton_SettingToggle, new()
    {
        var button = Button<T>(dialog, "usual", x, 70, 270, 270, isRound: true, name: name);
        (button.activeSprite, button.inactiveSprite) = Switch(button, icon);
        (button.Theme, button.toggleMode) = (SwitchTheme("off", "usual", isRound: true), GUIButton.ToggleMode.Toggle);
        Term(dialog, term, 70, x, -150, colour: Ink).Fit(540, 110);
        return button;
    }

    /// <summary>One icon while it is on, another while it is off.</summary>
    static (SceneObject On, SceneObject Off) Switch(GUIButton button, string icon) =>
        (button.content!.AddSprite(icon, 0, 8, 150, 150).Object, button.content!.AddSprite(icon + " off", 0, 8, 150, 150, Colour.White.WithAlpha(0.7f)).Object);

    static void AddLanguagePanel(SceneObject root, GUIScreen_Title.Languages languages)
    {
        var dialog = Dialog(root, "SETTINGS_LANGUAGE", 1700, 1200, out var transition);
        languages.transition = transition;
        (string Name, string Own)[] all = [("English", "English"), ("German", "Deutsch"), ("French", "Français"), ("Italian", "Italiano"), ("Spanish", "Español"), ("Chinese", "中文")];
        languages.languageButtons = new GUIScreen_Title.LanguageButtonData[all.Length];
        for (var i = 0; i < all.Length; i++)
        {
            var button = Button<GUIButton_Language>(dialog, "usual", i % 2 == 0 ? -390 : 390, 180 - i / 2 * 270, 700, 220, name: all[i].Name);
            button.languageName = all[i].Name;
            (button.Theme, button.toggleMode) = (SwitchTheme("usual", "go"), GUIButton.ToggleMode.StickyToggle);
            button.content!.AddLabel(all[i].Own, 105, 0, 10).Fit(600, 150);
            languages.languageButtons[i] = new GUIScreen_Title.LanguageButtonData { languageName = all[i].Name, ownName = all[i].Own, languageButton = button };
        }
    }

    static void AddQuitPanel(SceneObject root, GUIScreen_Title screen)
    {
        var dialog = Dialog(root, "QUIT_TITLE", 1500, 700, out var transition);
        screen.quitConfirmTransition = transition;
        screen.quitConfirmCancelButton = TextButton(dialog, "go", "STAY", 345, -130, 620);
        screen.quitConfirmOkayButton = TextButton(dialog, "danger", "QUIT", -345, -130, 620);
    }
}
