namespace Vornhale.Game;

/// <summary>The air carries the body better, so that it glides further.</summary>
public class Modifier_PlayerGlide : Modifier_PlayerValue
{
    public float lateralDragToAdd = 20;

    protected override void Hook(Player player, bool isOn)
    {
        if (player.Actor is not Actor_Skier skier) return;
        HookAdd(skier.airPhysics.minLateralDrag, Modify, isOn);
        HookAdd(skier.airPhysics.maxLateralDrag, Modify, isOn);
    }

    void Modify(ref float value) => value += lateralDragToAdd;
}
