/*
 * Raises the level of a new fire to paoZhuLevel by hooking paoZhu into FlamePowerup while enabled.
 * A request that is already as high, or a player who should not be modified, gets minLevel back.
 */
namespace Vornhale.Game;

/// <summary>Every new fire burns at least at this level.</summary>
public sealed class Modifier_Paozhu : Modifier_PlayerBase
{
    public FlamePowerup.Level paoZhuLevel = FlamePowerup.Level.Red;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        FlamePowerup.paoZhu += paoZhu;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        FlamePowerup.paoZhu -= paoZhu;
    }

    public FlamePowerup.Level paoZhu(FlamePowerup.Level minLevel) =>
        Player.Instance is { } player && ShouldModifyPlayer(player) && paoZhuLevel > minLevel ? paoZhuLevel : minLevel;
}
