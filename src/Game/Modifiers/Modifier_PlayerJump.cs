namespace Vornhale.Game;

/// <summary>Higher jumps.</summary>
public class Modifier_PlayerJump : Modifier_PlayerValue
{
    public float jumpImpulseToAdd = 20;

    protected override void Hook(Player player, bool isOn)
    {
        if (player.Actor is not Actor_Skier skier) return;
        HookAdd(skier.minJumpImpulse, Modify, isOn);
        HookAdd(skier.maxJumpImpulse, Modify, isOn);
    }

    void Modify(ref float value) => value += jumpImpulseToAdd;
}
