namespace Vornhale.Game;

/// <summary>Bring down so many of these.</summary>
public sealed class Challenge_TriggerDestroy : Challenge_Count
{
    public sealed class TriggerDestroyRequirements
    {
        public string triggerCategory = "", playerCategory = "";
    }

    public TriggerDestroyRequirements triggerDestroyRequirements = new();
}
