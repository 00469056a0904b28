namespace Vornhale.Gui;

/// <summary>The first thing of the start scene: what must stand before any manager, then the managers in their order.</summary>
public sealed class GameStart : Component
{
    /// <summary>Becomes the camera of the interface, which draws last.</summary>
    public SceneObject? canvas;

    /// <summary>Copied one after another; each may lean on those before it.</summary>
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
            // Who has accepted terms before the game brings the publisher's services along.
            if (OrvikSDKManager.Instance is null || manager?.Get<OrvikSDKManager>() is null) manager?.Copy(Object);
        }
        if (GUIScreenManager.Instance is not { } stack) return;
        foreach (var screen in screens) screen?.Copy(stack.Object);
    }
}
