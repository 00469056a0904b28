/*
 * Counts each time PlayerManager.PlayerAdded reports a Player_Dead that directly replaces a
 * Player_Piledrive; a rider who gets into another state in between does not count.
 */
namespace Vornhale.Game;

/// <summary>Get caught while stuck head first in the ground.</summary>
public sealed class Challenge_DiePiledrive : Challenge_Count
{
    protected override void OnEnabled()
    {
        base.OnEnabled();
        PlayerManager.PlayerAdded += OnPlayerAdded;
    }

    protected override void OnDisabled() => PlayerManager.PlayerAdded -= OnPlayerAdded;

    void OnPlayerAdded(Player player, Player? previous)
    {
        if (previous is Player_Piledrive && player is Player_Dead) IncrementCount(1);
    }
}
