/*
 * Listens to Player.LandedHard while enabled and calls SpeakByChance if the player's category fits
 * and the flames have reached at least minIgnitionLevel at the landing.
 */
namespace Vornhale.Game;

/// <summary>A remark on a hard landing.</summary>
public sealed class Comment_HardLanding : Comment
{
    public string[] categories = [];
    public FlamePowerup.Level minIgnitionLevel;
    public float chance = 0.25f;

    protected override void OnEnabled() => Player.LandedHard += OnLanded;

    protected override void OnDisabled() => Player.LandedHard -= OnLanded;

    void OnLanded(Player player)
    {
        if (Fits(categories, player.Category) && player.IgnitionLevel >= minIgnitionLevel) SpeakByChance(chance);
    }
}
