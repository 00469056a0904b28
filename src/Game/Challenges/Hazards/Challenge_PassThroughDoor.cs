namespace Vornhale.Game;

/// <summary>Through so many doors.</summary>
public sealed class Challenge_PassThroughDoor : Challenge_Count
{
    public sealed class PassThroughDoorRequirements
    {
        public string playerCategory = "", doorCategory = "";
    }

    public PassThroughDoorRequirements passThroughDoorRequirements = new();
}
