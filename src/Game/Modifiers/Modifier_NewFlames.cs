/*
 * Keeps a callback on the static FlamePowerup.paoZhu while enabled, which passes the level on to
 * Change, where subclasses decide.
 */
namespace Vornhale.Game;

/// <summary>Changes how hot new flames burn.</summary>
public abstract class Modifier_NewFlames : Modifier_PlayerBase
{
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

    /// <summary>
    /// Without a player, or with one of another category, the level comes back unchanged.
    /// </summary>
    public FlamePowerup.Level paoZhu(FlamePowerup.Level minLevel) => Player.Instance is { } player && ShouldModifyPlayer(player) ? Change(minLevel) : minLevel;

    protected abstract FlamePowerup.Level Change(FlamePowerup.Level minLevel);
}
