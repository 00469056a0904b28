namespace Vornhale.Game;

/// <summary>The player's flames give more speed to every body that this modifier applies to.</summary>
public sealed class Modifier_PlayerFlameMaxSpeed : Modifier_PlayerValue
{
    public float yellowSpeedToAdd = 5, redSpeedToAdd = 10, blueSpeedToAdd = 15;

    protected override void Hook(Player player, bool isOn)
    {
        if (player.Actor is { } actor) HookAdd(actor.basePhysics.maxSpeed, Modify, isOn);
    }

    void Modify(ref float value) => value += Player.Instance?.IgnitionLevel switch
    {
        FlamePowerup.Level.Yellow => yellowSpeedToAdd,
        FlamePowerup.Level.Red => redSpeedToAdd,
        FlamePowerup.Level.Blue or FlamePowerup.Level.SuperBlue => blueSpeedToAdd,
        _ => 0,
    };
}
