namespace Vornhale.Game;

/// <summary>Leave so many of these.</summary>
public sealed class Challenge_Dismount : Challenge_Count
{
    public enum Area { Any = 0, InsideCave = 1 }

    public sealed class DismountRequirements
    {
        public string playerCategory = "";
        public Area area;
    }

    public DismountRequirements dismountRequirements = new();
}
