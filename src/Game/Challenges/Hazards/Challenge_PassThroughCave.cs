namespace Vornhale.Game;

/// <summary>Into a cave and out again.</summary>
public sealed class Challenge_PassThroughCave : Challenge_Count
{
    public sealed class PassThroughCaveRequirements
    {
        public string playerCategory = "";
    }

    public PassThroughCaveRequirements passThroughCaveRequirements = new();
}
