/*
 * Subscribes to the static Player.Burned event while enabled; a burnt player whose category fits
 * the list leads to SpeakByChance, others are ignored.
 */
namespace Vornhale.Game;

/// <summary>A remark on a rider who burned himself.</summary>
public sealed class Comment_Burn : Comment
{
    public string[] categories = [];
    public float chance = 0.5f;

    protected override void OnEnabled() => Player.Burned += OnBurned;

    protected override void OnDisabled() => Player.Burned -= OnBurned;

    void OnBurned(Player player)
    {
        if (Fits(categories, player.Category)) SpeakByChance(chance);
    }
}
