namespace Vornhale.Game;

/// <summary>Every new fire burns at this level, be it higher or lower than the one asked for.</summary>
public sealed class Modifier_Lantern : Modifier_PlayerBase
{
    public FlamePowerup.Level LanternLevel = FlamePowerup.Level.Red;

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

    public FlamePowerup.Level paoZhu(FlamePowerup.Level minLevel) => Player.Instance is { } player && ShouldModifyPlayer(player) ? LanternLevel : minLevel;
}
