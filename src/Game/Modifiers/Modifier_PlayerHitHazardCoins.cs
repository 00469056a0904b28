/*
 * Listens to Player.HitHazard while enabled and pays through PayCoins, which also spawns the
 * effect at the player if one is set.
 */
namespace Vornhale.Game;

/// <summary>Pays coins whenever the player hits a hazard of certain kinds.</summary>
public sealed class Modifier_PlayerHitHazardCoins : Modifier_PlayerBase
{
    public int coinsPerHazardHit = 5;
    public string[] hazardCategories = [];
    public SceneObject? effect;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.HitHazard += OnHitHazard;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Player.HitHazard -= OnHitHazard;
    }

    void OnHitHazard(Player player, Hazard hazard, Player.HitHazardInfo info)
    {
        // Each event pays anew, even for the same hazard, and empty hazardCategories pay for none.
        if (ShouldModifyPlayer(player) && Array.IndexOf(hazardCategories, hazard.category) >= 0) PayCoins(coinsPerHazardHit, effect, player);
    }
}
