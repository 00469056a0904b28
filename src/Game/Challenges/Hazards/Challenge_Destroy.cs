namespace Vornhale.Game;

/// <summary>Break so many of these.</summary>
public sealed class Challenge_Destroy : Challenge_Count
{
    public sealed class DestroyRequirements
    {
        public string category = "", playerCategory = "";
    }

    public DestroyRequirements destroyRequirements = new();
}
