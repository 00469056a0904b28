namespace Vornhale.Game;

/// <summary>Sets the rider on fire, with the hottest flames.</summary>
public sealed class Item_SuperBlueBoost : Item_Booster
{
    public override bool CanUse => base.CanUse && Mission.Instance is { CurrentDistance: < 1 };

    public override float CurrentProgress =>
        Player.Instance is { IgnitionLevel: FlamePowerup.Level.SuperBlue } player ? player.FlamePowerup?.FlameRatio ?? 0 : 0;

    protected override void OnCreated()
    {
        base.OnCreated();

        // Breaks the rider out of the ice first. Otherwise, the flames would disappear together with the block of ice.
        (Player.Instance as Player_Frozen)?.BreakOut();
        IsInVain = Player.Instance is { } player && !player.Ignite(FlamePowerup.Level.SuperBlue);
    }
}
