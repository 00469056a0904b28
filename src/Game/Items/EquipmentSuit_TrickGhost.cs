/*
 * Spawns the ghost prefab at the player's position and rotation when a trick succeeds, listening
 * only while the base class has a body dressed.
 */
namespace Vornhale.Game;

/// <summary>Leaves a ghost after each good trick.</summary>
public sealed class EquipmentSuit_TrickGhost : EquipmentSuit_PlayerBase
{
    public GhostBehaviour? ghostPrefab;

    public override void ApplyToPlayer(Player player) => Player.TrickFinished += OnTrickFinished;

    /// <summary>
    /// The event is static and would otherwise keep calling this suit after it is taken off.
    /// </summary>
    public override void RemoveFromPlayer(Player player) => Player.TrickFinished -= OnTrickFinished;

    void OnTrickFinished(Player player, Player.Trick trick, bool success)
    {
        if (success && ghostPrefab is not null) Pool.Spawn(ghostPrefab, player.Object.Position, player.Object.Rotation);
    }
}
