/*
 * Adds the same amount to both limits of the air rotation speed of an Actor_Skier.
 */
namespace Vornhale.Game;

/// <summary>Changes how fast the body turns in the air.</summary>
public sealed class Modifier_PlayerInputRotationSpeed : Modifier_PlayerValue
{
    public float inputRotationSpeedToAdd = 90;

    protected override void Hook(Player player, bool isOn)
    {
        if (player.Actor is not Actor_Skier skier) return;
        // Moving both keeps their distance: 90 and 180 become 180 and 270.
        HookAdd(skier.airPhysics.minInputRotationSpeed, Modify, isOn);
        HookAdd(skier.airPhysics.maxInputRotationSpeed, Modify, isOn);
    }

    void Modify(ref float value) => value += inputRotationSpeedToAdd;
}
