namespace Vornhale.Game;

/// <summary>Snap so many lines.</summary>
public sealed class Challenge_BreakLine : Challenge_Count
{
    public sealed class BreakLineRequirements
    {
        public string lineColliderCategory = "";
        public bool chain;
        public string playerCategory = "";
        public FlamePowerup.Level ignitionLevel;
        public bool performTrick;
    }

    public BreakLineRequirements breakLineRequirements = new();
}
