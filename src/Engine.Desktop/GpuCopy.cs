namespace Vornhale.Engine.Desktop;

/// <summary>The graphics card's copy of an asset.</summary>
abstract class GpuCopy
{
    /// <summary>Real time at which the copy was last used.</summary>
    public double lastUsed;

    public abstract void Free();
}
