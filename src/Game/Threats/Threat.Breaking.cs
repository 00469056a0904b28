using System.Numerics;

namespace Vornhale.Game;

// Breakable things lie on layers that no hunter's body touches: whoever wants to break them looks for them.
public abstract partial class Threat
{
    static readonly LayerMask s_breakable = LayerMask.Of(Layers.Default, Layers.Hazard, Layers.Platform_Player, Layers.Platform_PlayerRail,
        Layers.Platform_Actor);

    readonly Collider?[] m_touched = new Collider?[16];

    /// <summary>Breaks what can be broken around a place. What can be carried off is taken whole instead.</summary>
    protected void BreakThings(Vector2 middle, float radius)
    {
        var count = Physics.OverlapCircle(middle, radius, s_breakable, m_touched);
        for (var i = 0; i < count; i++)
            if (OwnerOf(m_touched[i]!) is { } owner && owner.Object.Get<ThreatDestroyable>() is null) owner.Destroy(null);
    }

    protected static AvalancheDestroyable? OwnerOf(Collider collider) => collider.Object.Get<BreakableCollisionHandler>()?.destroyableOwner;
}
