namespace Vornhale.Game;

/// <summary>Bowl over so many of these.</summary>
public sealed class Challenge_TriggerTumble : Challenge_Count
{
    public sealed class TriggerTumbleRequirements
    {
        public string interactionCategory = "", playerCategory = "";
    }

    public TriggerTumbleRequirements triggerTumbleRequirements = new();
}
