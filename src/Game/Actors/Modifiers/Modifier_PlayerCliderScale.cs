/*
 * Gives the skier's circle another height and radius while the modifier applies, and leaves a
 * player alone whose actor is not an Actor_Skier or has no circle.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Another size for the body's circle.</summary>
public sealed class Modifier_PlayerCliderScale : Modifier_PlayerBase
{
    public float Y_offset;
    public float Radius = 1.2f;

    /// <summary>What the circle had before; 0 while nothing was changed.</summary>
    public float back_radius;

    static CircleCollider? CircleOf(Player player) => player.Actor is Actor_Skier skier ? skier.Object.Get<CircleCollider>() : null;

    protected override void ApplyToPlayer(Player player)
    {
        if (CircleOf(player) is not { } circle) return;
        // Must be read before Set overwrites the radius, or there is nothing to go back to.
        back_radius = circle.radius;
        Set(circle, Y_offset, Radius);
    }

    protected override void RemoveFromPlayer(Player player)
    {
        // Only the radius was saved, so the offset goes to zero.
        if (back_radius > 0 && CircleOf(player) is { } circle) Set(circle, 0, back_radius);
    }

    static void Set(CircleCollider circle, float height, float radius)
    {
        circle.offset = new Vector2(0, height);
        circle.radius = radius;
        circle.Rebuild();
    }
}
