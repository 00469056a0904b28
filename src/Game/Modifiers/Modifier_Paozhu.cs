namespace Vornhale.Game;

/// <summary>Makes new flames burn at a certain level or hotter.</summary>
public sealed class Modifier_Paozhu : Modifier_NewFlames
{
    public FlamePowerup.Level paoZhuLevel = FlamePowerup.Level.Red;

    protected override FlamePowerup.Level Change(FlamePowerup.Level minLevel) => paoZhuLevel > minLevel ? paoZhuLevel : minLevel;
}
