using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// Changes the size of a body's round collider. The lowest point of the circle stays where it was, so that whatever is ridden stands on the snow, not in it.
/// </summary>
public sealed class Modifier_PlayerCliderScale : Modifier_PlayerBase
{
    /// <summary>Raises the whole circle by this much, its lowest point included.</summary>
    public float Y_offset;
    public float Radius = 1.2f;

    // Offset and radius that the changed circles had before. Only these circles are changed back.
    readonly Dictionary<CircleCollider, (Vector2 Offset, float Radius)> m_before = [];

    static CircleCollider? CircleOf(Player player) => player.Actor is Actor_Skier skier ? skier.Object.Get<CircleCollider>() : null;

    protected override void ApplyToPlayer(Player player)
    {
        if (CircleOf(player) is { } circle && m_before.TryAdd(circle, (circle.offset, circle.radius)))
            Set(circle, new Vector2(0, Y_offset + Radius - circle.radius), Radius);
    }

    protected override void RemoveFromPlayer(Player player)
    {
        if (CircleOf(player) is { } circle && m_before.Remove(circle, out var before)) Set(circle, before.Offset, before.Radius);
    }

    static void Set(CircleCollider circle, Vector2 offset, float radius)
    {
        circle.offset = offset;
        circle.radius = radius;
        circle.Rebuild();
    }
}
