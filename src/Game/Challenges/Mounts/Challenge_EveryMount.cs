namespace Vornhale.Game;

/// <summary>Carry all of these at once.</summary>
public sealed class Challenge_EveryMount : Challenge_Count
{
    public sealed class EveryMountRequirements
    {
        public string playerCategory = "";
        public string[] attachmentCategories = ["penguin", "yeti", "eagle"];
    }

    public EveryMountRequirements everyMountRequirements = new();
}
