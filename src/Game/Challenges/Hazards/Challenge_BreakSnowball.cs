namespace Vornhale.Game;

/// <summary>Burst so many balls.</summary>
public sealed class Challenge_BreakSnowball : Challenge_Count
{
    public sealed class BreakRequirements
    {
        public string playerCategory = "";
    }

    public BreakRequirements breakRequirements = new();
}
