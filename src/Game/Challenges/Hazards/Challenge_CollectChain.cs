/*
 * Counts whole chains rather than single things: CollectableChain.ChainCollected brings the two
 * category names, and OnChainCollected adds 1 if both names and the player's category fit.
 */
namespace Vornhale.Game;

/// <summary>Collect a number of complete rows of things, such as coins.</summary>
public sealed class Challenge_CollectChain : Challenge_Count
{
    public sealed class CollectChainRequirements
    {
        public string collectableCategory = "", chainCategory = "", playerCategory = "";
    }

    public CollectChainRequirements collectChainRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        CollectableChain.ChainCollected += OnChainCollected;
    }

    protected override void OnDisabled() => CollectableChain.ChainCollected -= OnChainCollected;

    void OnChainCollected(Player player, string collectableCategory, string chainCategory)
    {
        var wanted = collectChainRequirements;
        // The three tests are joined, so a chain of the right things but with an unwanted
        // chainCategory adds nothing.
        if (IsWanted(wanted.collectableCategory, collectableCategory) && IsWanted(wanted.chainCategory, chainCategory)
            && CheckPlayerCategory(player, wanted.playerCategory)) IncrementCount(1);
    }
}
