namespace Vornhale.Engine;

/// <summary>An asset that the platform copies to the graphics card when it is first needed.</summary>
public abstract class GraphicsAsset(string name) : Asset(name)
{
    /// <summary>Set when nothing reads or changes the asset any more: once the platform has its copy, the original's memory is freed.</summary>
    public bool isFinished;

    /// <summary>Rises with each <see cref="MarkChanged"/>. The platform copies the asset again when this number has changed.</summary>
    public int Version { get; private set; }

    /// <summary>The copy on the graphics card. Only the platform touches it.</summary>
    public object? PlatformCopy { get; set; }

    public void MarkChanged() => Version++;

    /// <summary>Called once the platform has its copy. Frees the original if nothing needs it any more.</summary>
    public void GiveBack()
    {
        if (isFinished) DropOriginal();
    }

    protected abstract void DropOriginal();
}
