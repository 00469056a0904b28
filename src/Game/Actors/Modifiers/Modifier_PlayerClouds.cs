/*
 * Adds the same drag to the lower and upper limit of an Actor_Skier's lateral drag in the air, so
 * the range shifts but keeps its width.
 */
namespace Vornhale.Game;

/// <summary>Carries the body from cloud to cloud.</summary>
public sealed class Modifier_PlayerClouds : Modifier_PlayerValue
{
    public float lateralDragToAdd = 23;

    protected override void Hook(Player player, bool isOn)
    {
        if (player.Actor is not Actor_Skier skier) return;
        HookAdd(skier.airPhysics.minLateralDrag, Modify, isOn);
        HookAdd(skier.airPhysics.maxLateralDrag, Modify, isOn);
    }

    void Modify(ref float value) => value += lateralDragToAdd;
}
