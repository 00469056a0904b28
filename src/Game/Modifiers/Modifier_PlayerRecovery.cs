/*
 * Adds recovery time directly to a Player_Tumble or Player_Piledrive when it appears, without a
 * callback.
 */
namespace Vornhale.Game;

/// <summary>After a crash the body gets up sooner.</summary>
public sealed class Modifier_PlayerRecovery : Modifier_PlayerBase
{
    /// <summary>
    /// Negative values shorten the recovery, since the amount is added.
    /// </summary>
    public float recoveryTimeToAdd = -1;

    protected override void ApplyToPlayer(Player player)
    {
        if (player is Player_Tumble tumble) tumble.AddRecoveryTime(recoveryTimeToAdd);
        else if (player is Player_Piledrive piledrive) piledrive.AddRecoveryTime(recoveryTimeToAdd);
    }
}
