namespace Vornhale.Engine.Desktop;

/// <summary>What the graphics card holds of an asset.</summary>
abstract class GpuCopy
{
    /// <summary>Real time at which it was drawn last.</summary>
    public double lastUsed;

    public abstract void Free();
}
