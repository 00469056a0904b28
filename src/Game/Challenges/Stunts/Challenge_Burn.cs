namespace Vornhale.Game;

/// <summary>Get burned so many times.</summary>
public sealed class Challenge_Burn : Challenge_Count
{
    public sealed class BurnRequirements
    {
        public string[] playerCategories = [];
        public bool chain;
        public float breakChainOnGroundTime = 0.5f;
    }

    public BurnRequirements burnRequirements = new();
}
