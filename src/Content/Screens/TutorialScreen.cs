using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The yeti's drawings on their line, and the four questions before the first ride.</summary>
static class TutorialScreen
{
    [Asset("Screens/Tutorials")]
    static SceneObject Build()
    {
        var screen = Screen<GUIScreen_Tutorials>("GUIScreen_Tutorials");
        (screen.minTransitionDuration, screen.firstPageShowDelay, screen.returnToTitleDuration) = (0.05f, 0.2f, 0.6f);
        screen.cameraTargetSettings = new CameraTargetSettings { offset = new Vector3(0, 1.6f, -31), centre = new Vector2(0.5f, 0.5f) };
        screen.commentatorPosition = Corner(screen.Object, 1, 0, -10, 330);
        Morning.AddTo(screen.Object, screen);
        return screen.Object;
    }
}
