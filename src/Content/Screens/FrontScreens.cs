using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The screens before the title: one with two logos, and one that leads to the title.</summary>
static class FrontScreens
{
    [Asset("Screens/Launcher")]
    static SceneObject Launcher()
    {
        var screen = Screen<GUIScreen_Launcher>("GUIScreen_Launcher");
        screen.minTransitionDuration = 0.05f;

        // The logos fade out as part of a picture of this screen, so they are switched off a moment after that picture has been taken.
        screen.logoDisableTime = Intro.Seconds + 0.2f;
        var root = screen.Object;
        screen.logoOrvik = Mark(root, -190, 0);
        screen.logo = Mark(root, 190, 0.1f);

        // The logos' pictures are made now, because the screen needs them as soon as it opens.
        foreach (var mark in new[] { "gui_splash_orvik", "gui_logo_quennet" }) AssetStore.Load<Texture>("Common/Textures/" + mark);
        screen.scene = Intro.Build(root);
        return root;
    }

    static SceneObject Mark(SceneObject root, float x, float delay)
    {
        var mark = Corner(root, 0.5f, 0, 0, 260).AddNode("Mark", x, 0);
        var picture = mark.Add<Picture>();
        picture.width = picture.height = 300;

        // By the time the logos are hidden, a picture of this screen covers them, so they may vanish at once.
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

    /// <summary>Adds an area for turning the view by dragging. It gets only those touches that hit nothing else, neither on screen nor in the world.</summary>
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
