namespace Vornhale.Content;

/// <summary>Starts the game, and does something as soon as the title is up, such as opening a screen.</summary>
sealed class FromTitle : Component
{
    public Action? open;

    public static SceneObject Scene(string name, Action open) => Make.Template(name).With<FromTitle>(start => start.open = open);

    protected override void OnCreated()
    {
        GUIScreen_Tutorials.SkipIntro();
        AssetStore.Load<SceneObject>("Scenes/Start")!.Copy(Object);
    }

    protected override void OnFrame()
    {
        if (GUIScreenManager.IsBlocked || GUIScreenManager.CurrentScreen is not GUIScreen_Title { IsTransitioning: false }) return;
        open!();
        Destroy();
    }
}
