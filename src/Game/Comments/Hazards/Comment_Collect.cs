/*
 * Listens to Collectable.OnPlayerCollect while enabled and calls SpeakByChance if the category of
 * the collected thing fits; who collected it plays no part.
 */
namespace Vornhale.Game;

/// <summary>A remark on something that was collected.</summary>
public sealed class Comment_Collect : Comment
{
    public string collectableCategory = "";
    public float chance = 0.5f;

    protected override void OnEnabled() => Collectable.OnPlayerCollect += OnCollected;

    protected override void OnDisabled() => Collectable.OnPlayerCollect -= OnCollected;

    void OnCollected(Player player, Collectable collectable)
    {
        if (Fits(collectableCategory, collectable.category)) SpeakByChance(chance);
    }
}
