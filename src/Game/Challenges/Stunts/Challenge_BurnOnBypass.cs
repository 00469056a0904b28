/*
 * Counts BurnOnBypass.BurnedOnBypass events, for which it listens while enabled, once OnBurned has
 * checked the rider, the interaction and the source of the burn in turn.
 */
namespace Vornhale.Game;

/// <summary>Singe a number of creatures in passing.</summary>
public sealed class Challenge_BurnOnBypass : Challenge_Count
{
    public sealed class BurnRequirements
    {
        public string[] playerCategories = [], interactionCategories = [];
        public string burnCategory = "";
    }

    public BurnRequirements burnRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        BurnOnBypass.BurnedOnBypass += OnBurned;
    }

    protected override void OnDisabled() => BurnOnBypass.BurnedOnBypass -= OnBurned;

    void OnBurned(Player player, InteractionTrigger interaction, string burnSourceCategory)
    {
        var wanted = burnRequirements;
        if (!CheckPlayerCategories(player, wanted.playerCategories)) return;
        // An empty list lets every interaction through; otherwise IndexOf is below 0 for a
        // category that is not listed.
        if (wanted.interactionCategories.Length > 0 && Array.IndexOf(wanted.interactionCategories, interaction.category) < 0) return;
        if (IsWanted(wanted.burnCategory, burnSourceCategory)) IncrementCount(1);
    }
}
