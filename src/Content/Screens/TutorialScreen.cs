using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The yeti's drawings on their line, and the questions before the first ride.</summary>
static class TutorialScreen
{
    const float PaperWidth = 1240, PaperHeight = 1010, LineY = 560;

    [Asset("Screens/Tutorials")]
    static SceneObject Build()
    {
        var screen = Screen<GUIScreen_Tutorials>("GUIScreen_Tutorials");
        (screen.minTransitionDuration, screen.firstPageShowDelay, screen.returnToTitleDuration) = (0.05f, 0.2f, 0.6f);
        screen.cameraTargetSettings = new CameraTargetSettings { offset = new Vector3(0, 1.6f, -31), centre = new Vector2(0.5f, 0.5f) };

        // The goat is above the line, as below it are the drawing, its words and a link. On the first morning he is at the bottom, as the sleepers' faces are
        // up there.
        screen.commentatorPosition = Corner(screen.Object, 1, 1, -10, -195).When(static () => MorningScene.IsThere, 1, 0, -10, 330);
        AddPages(screen.Object, screen);
        Morning.AddTo(screen.Object, screen);
        AddLanguages(screen.Object, screen);
        return screen.Object;
    }

    /// <summary>
    /// Adds a choice of languages, for players whose own language the game does not have. The goat says hello in every language that he knows.
    /// </summary>
    static void AddLanguages(SceneObject root, GUIScreen_Tutorials screen)
    {
        var dialog = root.AddGroup("Languages", 0, 120, 1640, 940).Object;
        screen.chooseLanguageTransition = Hidden(Pop(dialog));
        Sheet(dialog, 0, 0, 1640, 940);
        screen.languageButtons = [.. SettingRows.Languages<GUIButton_Language>(dialog, 270).Select(static one =>
        {
            (one.Button.languageName, one.Button.ownName) = (one.Name, one.Own);
            return one.Button;
        })];
        screen.chooseLanguageComments = [new() { text = "MORNING_LANGUAGE", expression = CommentExpression.Talk_Wide }];
    }

    [Asset("Texts/first_language")]
    static TextTable Texts() => new("MORNING_LANGUAGE" + string.Concat(Enumerable.Repeat(" | Hello? Hallo? Salut? Ciao? ¿Hola?", 6)));

    static void AddPages(SceneObject root, GUIScreen_Tutorials screen)
    {
        if (!SpriteAtlas.Has("peg"))
            SpriteAtlas.Add("peg", new SpriteDrawing(40, 110).Box(12, Colour.Hex("#E2B27A"), Colour.Hex("#B87E48"), border: 4, borderColour: DarkInk));

        // Pages move along the line: to the left when the player goes on, and to the right when the player goes back.
        (screen.pageEnterNode, screen.pageShowNode, screen.pageExitNode) =
            (root.AddNode("Enter", 3300, 60), root.AddNode("Show", 0, 60), root.AddNode("Exit", -3300, 60));
        (screen.pageEnterScale, screen.pageExitScale, screen.pageEnterDuration, screen.pageExitDuration) = (0.9f, 0.9f, 0.4f, 0.25f);
        (screen.pageShowSound, screen.pageHideSound) = (SoundTemplates.Load("cabin_paper"), SoundTemplates.Load("hide"));

        var pivot = screen.pagePivot = root.AddNode("Page", 3300, 60);
        pivot.AddBox("pill", 0, LineY, 9000, 11, DarkInk.WithAlpha(0.8f), "Line").depth = -1;
        var swing = pivot.AddNode("Paper");
        screen.pageHover = swing.Add<Hover>();
        (screen.pageHover.hoverMagnitude, screen.pageHover.useRealTime) = (9, true);
        var touch = swing.AddGroup("Touch", 0, 0, PaperWidth, PaperHeight).Object;
        touch.Add<TouchArea>();
        var drag = screen.pageTouchInteraction = touch.Add<GUITouchInteraction>();
        drag.zoom = new MomentumScalar { defaultValue = 1, limit = new FloatRange(1, 1) };
        drag.dragSettings = [new() { name = "page", dragX = Slides(1500), dragSensitivityX = Canvas.LeastHeight, dragY = Slides(60), dragSensitivityY = 400 }];

        swing.AddBox("panel", 0, 0, PaperWidth, PaperHeight, Colour.Hex("#FFF8E6"), "Sheet");
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) swing.AddSprite("peg", side * 440, PaperHeight / 2 + 30, 44, 120).depth = 3;
        screen.pageTextureLoader = NamedPicture(swing, "", 0, 92, 1120, 805);
        screen.pageTextureLoader.Object.Get<Picture>()!.depth = 1;
        var words = screen.pageDescriptionObject = swing.AddNode("Words", 0, -405);
        screen.pageDescriptionLabel = words.AddLabel("", 84, 0, 6, colour: Ink).Fit(1120, 150);

        (screen.nextButton, screen.nextButtonTransition) = Turner("icon arrow", 780, 0, "usual");
        (screen.prevButton, screen.prevButtonTransition) = Turner("icon arrow", -780, 180, "usual");
        (screen.continueButton, screen.continueButtonTransition) = Turner("icon check", 780, 0, "go");
        var link = screen.pageButton = Button<GUIButton>(root, "buy", 0, -620, 820, 190, name: "Link");
        link.navigation.priority = -1;
        screen.pageButtonLabel = link.content!.AddLabel("", 100, 0, 8).Fit(720, 130);
        screen.pageButtonTransitions = [Hidden(Slide(link.Object, 0, -600))];

        (GUIButton, GUITransition) Turner(string icon, float x, float turn, string kind)
        {
            var button = IconButton(root, kind, icon, x, 60, 230, isRound: true);
            button.content![0].LocalEulerAngles = new Vector3(0, 0, turn);
            return (button, Hidden(Pop(button.Object)));
        }
    }

    /// <summary>All drawings, as shown to players who ask for them again.</summary>
    [Asset("Scenes/Drawings")]
    static SceneObject Again() => FromTitle.Scene("Drawings", () =>
    {
        foreach (var pages in TutorialManager.Instance!.pageSets) TutorialManager.Instance.MarkPageSetViewed(pages);
        GUIScreenManager.PushScreen<GUIScreen_Tutorials>();
    });

    static MomentumScalar Slides(float far) =>
        new() { limit = new FloatRange(-far, far), returnToDefault = true, returnToDefaultDelay = 0, defaultLimit = default };
}
