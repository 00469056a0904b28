namespace Vornhale.Game;

/// <summary>Every new fire burns at least at this level.</summary>
public sealed class Modifier_Paozhu : Modifier_NewFlames
{
    public FlamePowerup.Level paoZhuLevel = FlamePowerup.Level.Red;

    protected override FlamePowerup.Level Change(FlamePowerup.Level minLevel) => paoZhuLevel > minLevel ? paoZhuLevel : minLevel;
}
