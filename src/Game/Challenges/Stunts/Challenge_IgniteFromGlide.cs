/*
 * Counts Stunt_Glide.Ignited events, for which it listens while enabled, if the rider's category
 * and the level of the flames fit.
 */
namespace Vornhale.Game;

/// <summary>Catch fire by gliding.</summary>
public sealed class Challenge_IgniteFromGlide : Challenge_Count
{
    public sealed class IgniteFromGlideRequirements
    {
        public string playerCategory = "";
        public FlamePowerup.Level ignitionLevel;
    }

    public IgniteFromGlideRequirements igniteFromGlideRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Stunt_Glide.Ignited += OnIgnited;
    }

    protected override void OnDisabled() => Stunt_Glide.Ignited -= OnIgnited;

    /// <param name="level">Level of the flames before this glide.</param>
    void OnIgnited(Player player, FlamePowerup.Level level)
    {
        // The level is the one that the event hands over, not player.IgnitionLevel, and one equal
        // to the required level is enough.
        if (level >= igniteFromGlideRequirements.ignitionLevel && CheckPlayerCategory(player, igniteFromGlideRequirements.playerCategory)) IncrementCount(1);
    }
}
