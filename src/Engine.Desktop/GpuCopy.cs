namespace Vornhale.Engine.Desktop;

/// <summary>What the graphics card holds of an asset.</summary>
abstract class GpuCopy
{
    /// <summary>Number of the frame.</summary>
    public long lastUsed;

    public abstract void Free();
}
