namespace Vornhale.Game;

/// <summary>Pass so many of these.</summary>
public sealed class Challenge_TriggerPass : Challenge_Count
{
    public sealed class TriggerPassRequirements
    {
        public string interactionCategory = "", playerCategory = "";
        public bool performTrick;
        public FlamePowerup.Level ignitionLevel;
    }

    public TriggerPassRequirements triggerPassRequirements = new();
}
