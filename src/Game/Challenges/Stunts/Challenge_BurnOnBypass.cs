namespace Vornhale.Game;

/// <summary>Singe others in passing.</summary>
public sealed class Challenge_BurnOnBypass : Challenge_Count
{
    public sealed class BurnRequirements
    {
        public string[] playerCategories = [], interactionCategories = [];
        public string burnCategory = "";
    }

    public BurnRequirements burnRequirements = new();
}
