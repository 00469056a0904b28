namespace Vornhale.Game;

/// <summary>Collect whole lines.</summary>
public sealed class Challenge_CollectChain : Challenge_Count
{
    public sealed class CollectChainRequirements
    {
        public string collectableCategory = "", chainCategory = "", playerCategory = "";
    }

    public CollectChainRequirements collectChainRequirements = new();
}
