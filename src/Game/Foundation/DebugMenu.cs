namespace Vornhale.Game;

/// <summary>A page of debugging aids, open on the title and in the hub.</summary>
public abstract class DebugMenu
{
    public bool Active { get; set; }

    public abstract string Name { get; }

    public virtual bool IsAvailable() => GUIScreen.IsOpen<GUIScreen_Title>() || GUIScreen.IsOpen<GUIScreen_Hub>();

    public abstract void Draw();

    public virtual void Update() { }

    public virtual void Dispose() { }
}
