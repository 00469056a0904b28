/*
 * Reports a score for a completed chain, chosen by the category of the things collected; the
 * category of the chain itself plays no part. The score is flagged as ignited, which the manager
 * hands on to its listeners.
 */
namespace Vornhale.Game;

/// <summary>Collecting a whole chain, of coins for example.</summary>
public sealed class Stunt_Collect : Stunt
{
    public sealed class ChainScore
    {
        public string category = "coin";
        public string description = "Gold rush!";
        public int score = 50;
    }

    public ChainScore[] chainScores = [];

    protected override void OnEnabled() => CollectableChain.ChainCollected += OnChainCollected;

    protected override void OnDisabled() => CollectableChain.ChainCollected -= OnChainCollected;

    void OnChainCollected(Player player, string collectableCategory, string chainCategory)
    {
        if (Find(chainScores, collectableCategory, static d => d.category) is { } match) Report(match.score, match.description, ignited: true);
    }
}
