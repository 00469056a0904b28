/*
 * Counts blows reported by Player.DamageTaken. The event gives the player's body before and after
 * the blow, and each is checked against its own list of categories, so a certain change of body
 * can be asked for.
 */
namespace Vornhale.Game;

/// <summary>Take a number of blows.</summary>
public sealed class Challenge_TakeDamage : Challenge_Count
{
    public sealed class TakeDamageRequirements
    {
        /// <summary>Categories of the rider's body before the blow, and after it.</summary>
        public string[] previousPlayerCategories = [], playerCategories = [];
        public bool piledrive;
    }

    public TakeDamageRequirements takeDamageRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.DamageTaken += OnPlayerTakeDamage;
    }

    protected override void OnDisabled() => Player.DamageTaken -= OnPlayerTakeDamage;

    void OnPlayerTakeDamage(Player previous, Player player)
    {
        var wanted = takeDamageRequirements;
        // The piledrive demand looks at the type of the body after the blow, not at the one before
        // it.
        if (CheckPlayerCategories(previous, wanted.previousPlayerCategories) && CheckPlayerCategories(player, wanted.playerCategories)
            && (!wanted.piledrive || player is Player_Piledrive)) IncrementCount(1);
    }
}
