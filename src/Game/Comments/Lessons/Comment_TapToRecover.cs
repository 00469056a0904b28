/*
 * Listens to Player.DamageTaken while enabled and explains when the damage has left the player as
 * a Player_Tumble; other outcomes are ignored.
 */
namespace Vornhale.Game;

/// <summary>Explains how to get up faster.</summary>
public sealed class Comment_TapToRecover : Comment
{
    protected override void OnEnabled() => Player.DamageTaken += OnDamaged;

    protected override void OnDisabled() => Player.DamageTaken -= OnDamaged;

    void OnDamaged(Player previous, Player player)
    {
        if (player is Player_Tumble) ShowMessagesAndComplete();
    }
}
