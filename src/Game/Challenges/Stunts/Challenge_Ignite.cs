namespace Vornhale.Game;

/// <summary>Catch fire so many times.</summary>
public sealed class Challenge_Ignite : Challenge_Count
{
    public sealed class IgniteRequirements
    {
        public string playerCategory = "";
        public FlamePowerup.Level ignitionLevel;
        public bool airOnly;
    }

    public IgniteRequirements igniteRequirements = new();
}
