/*
 * Multiplies the air drag of bodies moved by an Actor_Skier and leaves others alone.
 */
namespace Vornhale.Game;

/// <summary>The air brakes the body less.</summary>
public sealed class Modifier_PlayerAirDrag : Modifier_PlayerValue
{
    public float dragMultiplier = 0.5f;

    protected override void Hook(Player player, bool isOn)
    {
        if (player.Actor is Actor_Skier skier) HookMultiply(skier.airPhysics.drag, Modify, isOn);
    }

    /// <summary>
    /// With 0.5, a drag of 4 becomes 2.
    /// </summary>
    void Modify(ref float value) => value *= dragMultiplier;
}
