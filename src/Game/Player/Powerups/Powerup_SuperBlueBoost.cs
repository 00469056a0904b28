namespace Vornhale.Game;

/// <summary>The hottest flames there are.</summary>
public sealed class Powerup_SuperBlueBoost : Powerup_Lasting
{
    static int s_count;

    public Powerup_SuperBlueBoost() => duration = 6;

    protected override ref int Count => ref s_count;

    /// <summary>Whoever is rolled up does not burn, and nobody burns more than that.</summary>
    public override bool IsInVain => Player.Instance is Player_Snowball or { IgnitionLevel: FlamePowerup.Level.SuperBlue };

    protected override void OnBegun(bool isFirst)
    {
        // Out of the ice first: what burns on the block goes with it.
        (Player.Instance as Player_Frozen)?.BreakOut();
        Player.Instance?.Ignite(FlamePowerup.Level.SuperBlue);
    }

    protected override void OnEnded()
    {
        if (Player.Instance is { IgnitionLevel: FlamePowerup.Level.SuperBlue } player) player.Douse();
    }
}
