namespace Vornhale.Game;

/// <summary>Every new fire burns at this level, be it higher or lower than the one asked for.</summary>
public sealed class Modifier_Lantern : Modifier_NewFlames
{
    public FlamePowerup.Level LanternLevel = FlamePowerup.Level.Red;

    protected override FlamePowerup.Level Change(FlamePowerup.Level minLevel) => LanternLevel;
}
