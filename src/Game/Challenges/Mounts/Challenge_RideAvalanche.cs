namespace Vornhale.Game;

/// <summary>Ride on the avalanche.</summary>
public sealed class Challenge_RideAvalanche : Challenge_Count
{
    public sealed class RideAvalancheRequirements
    {
        public string playerCategory = "";
    }

    public RideAvalancheRequirements rideAvalancheRequirements = new();
}
