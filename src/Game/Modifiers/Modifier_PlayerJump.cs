namespace Vornhale.Game;

/// <summary>Changes how high the body jumps.</summary>
public class Modifier_PlayerJump : Modifier_PlayerValue
{
    public float jumpImpulseToAdd = 20;

    protected override void Hook(Player player, bool isOn)
    {
        if (player.Actor is not Actor_Skier skier) return;
        HookAdd(skier.minJumpImpulse, Modify, isOn);
        HookAdd(skier.maxJumpImpulse, Modify, isOn);
    }

    /// <summary>Changes the impulse of a jump, but not for a body that cannot jump at all, such as a tumbling one.</summary>
    void Modify(ref float value)
    {
        if (value > 0) value += jumpImpulseToAdd;
    }
}
