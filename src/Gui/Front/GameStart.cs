namespace Vornhale.Gui;

/// <summary>Starts the game: first creates what has to exist before any manager, then the managers in their order, then the screens.</summary>
public sealed class GameStart : Component
{
    /// <summary>The object that becomes the camera of the interface, which draws last.</summary>
    public SceneObject? canvas;

    /// <summary>Templates of the managers, copied one after another. Each may rely on those before it.</summary>
    public SceneObject?[] managers = [];

    /// <summary>Screens and their pieces, copied under the screen manager.</summary>
    public SceneObject?[] screens = [];

    protected override void OnCreated()
    {
        Layers.SetUp();
        if (canvas is not null)
        {
            Canvas.MakeCamera(canvas);
            canvas.Add<ScreenTransitionRenderer>();
        }
        foreach (var manager in managers)
        {
            // If the page with the terms came first, it has already created the publisher's services.
            if (OrvikSDKManager.Instance is null || manager?.Get<OrvikSDKManager>() is null) manager?.Copy(Object);
        }
        if (GUIScreenManager.Instance is not { } stack) return;
        foreach (var screen in screens) screen?.Copy(stack.Object);
    }
}
