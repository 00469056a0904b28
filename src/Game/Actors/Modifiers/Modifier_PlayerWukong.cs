/*
 * Adds the same impulse to an Actor_Skier's weakest and strongest jump, so the gap between them
 * stays as it was.
 */
namespace Vornhale.Game;

/// <summary>The jumps of a monkey king.</summary>
public sealed class Modifier_PlayerWukong : Modifier_PlayerValue
{
    public float jumpImpulseToAdd = 23;

    protected override void Hook(Player player, bool isOn)
    {
        if (player.Actor is not Actor_Skier skier) return;
        HookAdd(skier.minJumpImpulse, Modify, isOn);
        HookAdd(skier.maxJumpImpulse, Modify, isOn);
    }

    void Modify(ref float value) => value += jumpImpulseToAdd;
}
