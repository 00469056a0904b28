using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The screens before the title: two marks, and the way through.</summary>
static class FrontScreens
{
    [Asset("Screens/Launcher")]
    static SceneObject Launcher()
    {
        var screen = Screen<GUIScreen_Launcher>("GUIScreen_Launcher");
        screen.minTransitionDuration = 0.05f;

        // A moment after the cover has taken their picture.
        screen.logoDisableTime = Intro.Seconds + 0.2f;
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
        (screen.minTransitionDuration, screen.tutorialShowDelay) = (0.05f, 0.2f);
        return screen.Object;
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
}
