namespace Vornhale.Game;

/// <summary>The body picks up speed faster on the ground, as on waxed skis.</summary>
public sealed class Modifier_PlayerGroundAcceleration : Modifier_PlayerValue
{
    public float accelerationToAdd = 10;

    protected override void Hook(Player player, bool isOn)
    {
        if (player.Actor is Actor_Skier skier) HookAdd(skier.groundPhysics.acceleration, Modify, isOn);
    }

    void Modify(ref float value) => value += accelerationToAdd;
}
