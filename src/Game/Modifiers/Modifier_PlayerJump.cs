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

    /// <summary>Nobody is lifted who cannot jump at all, like whoever tumbles.</summary>
    void Modify(ref float value)
    {
        if (value > 0) value += jumpImpulseToAdd;
    }
}
