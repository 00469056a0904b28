namespace Vornhale.Engine.Desktop;

/// <summary>What the graphics card holds of an asset.</summary>
abstract class GpuCopy
{
    /// <summary>Number of the frame in which it was drawn last.</summary>
    public long lastUsed;

    public abstract void Free();
}
