/*
 * Adds to basePhysics.maxSpeed, which is reached through any Actor, so the body need not be a
 * skier.
 */
namespace Vornhale.Game;

/// <summary>A higher top speed.</summary>
public sealed class Modifier_PlayerMaxSpeed : Modifier_PlayerValue
{
    public float maxSpeedToAdd = 10;

    protected override void Hook(Player player, bool isOn)
    {
        if (player.Actor is { } actor) HookAdd(actor.basePhysics.maxSpeed, Modify, isOn);
    }

    void Modify(ref float value) => value += maxSpeedToAdd;
}
