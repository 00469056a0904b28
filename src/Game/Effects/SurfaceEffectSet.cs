namespace Vornhale.Game;

/// <summary>The surfaces for which an actor has effects.</summary>
public sealed class SurfaceEffectSet : Component
{
    public List<SurfaceEffect> list = [];
}
