namespace Vornhale.Gui;

/// <summary>A page of debugging aids, open on the title and in the hub.</summary>
public abstract class DebugMenu
{
    public bool Active { get; set; }

    public abstract string Name { get; }

    public virtual bool IsAvailable() => GUIScreen.Get<GUIScreen_Title>() is { IsOpen: true } || GUIScreen.Get<GUIScreen_Hub>() is { IsOpen: true };

    public abstract void Draw();

    public virtual void Update() { }

    public virtual void Dispose() { }
}
