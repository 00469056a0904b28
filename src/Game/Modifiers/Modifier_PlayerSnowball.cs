/*
 * Scales two settings that live in different places: the lifetime on the Player_Snowball, the
 * growth rate on its Actor_Snowball.
 */
namespace Vornhale.Game;

/// <summary>Changes how long a snowball lasts and how fast it grows.</summary>
public sealed class Modifier_PlayerSnowball : Modifier_PlayerValue
{
    public float lifetimeMultiplier = 1;
    public float growRateMultiplier = 1;

    protected override void Hook(Player player, bool isOn)
    {
        if (player is Player_Snowball snowball) HookMultiply(snowball.breakSettings.lifeTime, ModifyLifeTime, isOn);
        // Tested separately, not as an alternative, because one body can have both settings.
        if (player.Actor is Actor_Snowball ball) HookMultiply(ball.growRate, ModifyGrowRate, isOn);
    }

    void ModifyLifeTime(ref float value) => value *= lifetimeMultiplier;

    void ModifyGrowRate(ref float value) => value *= growRateMultiplier;
}
