namespace Vornhale.Game;

/// <summary>Scales how fast the body turns in the air.</summary>
public sealed class Modifier_PlayerRotateSpeedOrvik : Modifier_PlayerValue
{
    public float scale = 1;

    protected override void Hook(Player player, bool isOn)
    {
        if (player.Actor is Actor_Skier skier) HookMultiply(skier.airPhysics.rotateScale, Modify, isOn);
    }

    void Modify(ref float value) => value *= scale;
}
