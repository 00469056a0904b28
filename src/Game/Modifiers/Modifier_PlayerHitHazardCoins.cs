namespace Vornhale.Game;

/// <summary>Coins for every hazard of certain kinds that is hit.</summary>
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
        if (ShouldModifyPlayer(player) && Array.IndexOf(hazardCategories, hazard.category) >= 0) PayCoins(coinsPerHazardHit, effect, player);
    }
}
