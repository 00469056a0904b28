namespace Vornhale.Game;

/// <summary>Whatever burns the body lights its flames.</summary>
public sealed class Modifier_PlayerBurnIgnite : Modifier_PlayerValue
{
    protected override void Hook(Player player, bool isOn) => HookBool(player.burnSettings.igniteOnBurn, Modify, isOn);

    static void Modify(ref bool value) => value = true;
}
