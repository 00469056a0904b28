using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// Collects things for the player, within a circle around its object. In a team of reindeer, the animal at the front has this component, and so does everybody
/// behind it.
/// </summary>
public sealed class CollectReach : Component
{
    static readonly LayerMask s_mask = LayerMask.Of(Layers.Trigger_Player);

    public float radius = 1.4f;
    public Vector2 offset;

    readonly Collider?[] m_touched = new Collider?[8];

    protected override void OnFixedStep()
    {
        if (Player.Instance is not { } player) return;
        var position = Object.Position;
        var count = Physics.OverlapCircle(new Vector2(position.X, position.Y) + offset, radius, s_mask, m_touched, triggers: true);
        for (var i = 0; i < count; i++)
            if (m_touched[i]!.Object.Get<Collectable>() is { DisallowCollect: false } collectable) collectable.Collect(player);
    }
}
