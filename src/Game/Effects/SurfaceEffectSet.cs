namespace Vornhale.Game;

/// <summary>The surfaces that an actor knows.</summary>
public sealed class SurfaceEffectSet : Component
{
    public List<SurfaceEffect> list = [];
}
