namespace Vornhale.Game;

/// <summary>The hottest flames there are.</summary>
public sealed class Powerup_SuperBlueBoost : Powerup_Lasting
{
    static int s_count;

    public Powerup_SuperBlueBoost() => duration = 6;

    protected override ref int Count => ref s_count;

    /// <summary>In vain for a rider rolled up in a ball, as he does not burn, and for one who already has these flames.</summary>
    public override bool IsInVain => Player.Instance is Player_Snowball or { IgnitionLevel: FlamePowerup.Level.SuperBlue };

    protected override void OnBegun(bool isFirst)
    {
        // Breaks him out of the ice first, or the flames would disappear with the block.
        (Player.Instance as Player_Frozen)?.BreakOut();
        Player.Instance?.Ignite(FlamePowerup.Level.SuperBlue);
    }

    protected override void OnEnded()
    {
        if (Player.Instance is { IgnitionLevel: FlamePowerup.Level.SuperBlue } player) player.Douse();
    }
}
