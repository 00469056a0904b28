namespace Vornhale.Engine;

/// <summary>An asset that the platform copies to the graphics card when it is first drawn.</summary>
public abstract class GraphicsAsset(string name) : Asset(name)
{
    /// <summary>Nobody reads or changes it any more: once the platform has its copy, the original's memory is given back.</summary>
    public bool isFinished;

    /// <summary>Rises with each <see cref="MarkChanged"/>; the platform copies again when it has.</summary>
    public int Version { get; private set; }

    /// <summary>The copy. Only the platform touches it.</summary>
    public object? PlatformCopy { get; set; }

    public void MarkChanged() => Version++;

    /// <summary>The platform has its copy.</summary>
    public void GiveBack()
    {
        if (isFinished) DropOriginal();
    }

    protected abstract void DropOriginal();
}
