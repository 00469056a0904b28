/*
 * Counts Stunt_NarrowEscape.RideAvalanche events for a player of the wanted category. The stunt
 * decides when such a ride has happened; this class adds the category check and holds no timing of
 * its own.
 */
namespace Vornhale.Game;

/// <summary>Ride right in front of the hunter for a moment, and get away.</summary>
public sealed class Challenge_RideAvalanche : Challenge_Count
{
    public sealed class RideAvalancheRequirements
    {
        public string playerCategory = "";
    }

    public RideAvalancheRequirements rideAvalancheRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Stunt_NarrowEscape.RideAvalanche += OnRideAvalanche;
    }

    protected override void OnDisabled() => Stunt_NarrowEscape.RideAvalanche -= OnRideAvalanche;

    void OnRideAvalanche(Player player)
    {
        if (CheckPlayerCategory(player, rideAvalancheRequirements.playerCategory)) IncrementCount(1);
    }
}
