/*
 * Hooks Modify into the immuneToBurn setting of the player's actor, forcing it to true; without an
 * actor nothing happens.
 */
namespace Vornhale.Game;

/// <summary>Fire does not hurt the body.</summary>
public sealed class Modifier_PlayerBurnImmunity : Modifier_PlayerValue
{
    protected override void Hook(Player player, bool isOn)
    {
        if (player.Actor is { } actor) HookBool(actor.burnSettings.immuneToBurn, Modify, isOn);
    }

    static void Modify(ref bool value) => value = true;
}
