/*
 * Compares the player's category both before and after the blow, so that a remark can be tied to a
 * certain change. With piledrive set, the player must also have become a Player_Piledrive; then
 * SpeakByChance is called.
 */
namespace Vornhale.Game;

/// <summary>A remark on a blow that the player has taken.</summary>
public sealed class Comment_TakeDamage : Comment
{
    public string[] previousPlayerCategories = [], playerCategories = [];
    public bool piledrive;
    public float chance = 0.25f;

    protected override void OnEnabled() => Player.DamageTaken += OnDamaged;

    protected override void OnDisabled() => Player.DamageTaken -= OnDamaged;

    void OnDamaged(Player previous, Player player)
    {
        if (Fits(previousPlayerCategories, previous.Category) && Fits(playerCategories, player.Category) && (!piledrive || player is Player_Piledrive))
            SpeakByChance(chance);
    }
}
