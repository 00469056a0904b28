/*
 * Answers BurnOnBypass.BurnedOnBypass while enabled. The categories of the player, the interaction
 * and the source of the burn must all fit before SpeakByChance is called, so a single mismatch
 * keeps the commentator quiet.
 */
namespace Vornhale.Game;

/// <summary>A remark on somebody who was singed in passing.</summary>
public sealed class Comment_BurnOnBypass : Comment
{
    public string[] playerCategories = [], interactionCategories = [];
    public string burnCategory = "";
    public float chance = 0.5f;

    protected override void OnEnabled() => BurnOnBypass.BurnedOnBypass += OnBurned;

    protected override void OnDisabled() => BurnOnBypass.BurnedOnBypass -= OnBurned;

    void OnBurned(Player player, InteractionTrigger interaction, string burnSourceCategory)
    {
        if (Fits(playerCategories, player.Category) && Fits(interactionCategories, interaction.category) && Fits(burnCategory, burnSourceCategory))
            SpeakByChance(chance);
    }
}
