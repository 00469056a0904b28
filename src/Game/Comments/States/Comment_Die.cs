/*
 * Recognises the catch by the kind of player that PlayerManager.PlayerAdded reports: a Player_Dead
 * leads to SpeakByChance, others are ignored.
 */
namespace Vornhale.Game;

/// <summary>A remark on being caught.</summary>
public sealed class Comment_Die : Comment
{
    public float chance = 1;

    protected override void OnEnabled() => PlayerManager.PlayerAdded += OnAdded;

    protected override void OnDisabled() => PlayerManager.PlayerAdded -= OnAdded;

    void OnAdded(Player player, Player? previous)
    {
        if (player is Player_Dead) SpeakByChance(chance);
    }
}
