namespace Vornhale.Game;

/// <summary>The player starts every run in flames.</summary>
public sealed class Modifier_Ignition : Modifier_OnArrival
{
    public FlamePowerup.Level ignitionLevel = FlamePowerup.Level.Yellow;

    protected override void Act(Player player) => player.Ignite(ignitionLevel);
}
