/*
 * Adds to the duration of the one flame that level selects on the body's FlamePowerup.
 */
namespace Vornhale.Game;

/// <summary>One of the flames burns longer.</summary>
public sealed class Modifier_PlayerFlameDuration : Modifier_PlayerValue
{
    public FlamePowerup.Level level = FlamePowerup.Level.Yellow;
    public float durationToAdd = 1;

    protected override void Hook(Player player, bool isOn)
    {
        var flames = player.FlamePowerup;
        // The result is null for a body without a FlamePowerup and for a level that has no flame
        // here, such as None; then nothing is hooked.
        var flame = level switch
        {
            FlamePowerup.Level.Yellow => flames?.yellowFlame,
            FlamePowerup.Level.Red => flames?.redFlame,
            FlamePowerup.Level.Blue => flames?.blueFlame,
            FlamePowerup.Level.SuperBlue => flames?.superBlueFlame,
            _ => null,
        };
        if (flame is not null) HookAdd(flame.duration, Modify, isOn);
    }

    void Modify(ref float value) => value += durationToAdd;
}
