/*
 * Counts ghosts raised while the challenge is enabled. GhostSpawner.Spawned hands over no player,
 * so the handler judges Player.Instance as it is at that moment.
 */
namespace Vornhale.Game;

/// <summary>Raise a number of ghosts.</summary>
public sealed class Challenge_SpawnGhost : Challenge_Count
{
    public sealed class SpawnGhostRequirements
    {
        public string[] playerCategories = [];
        public FlamePowerup.Level ignitionLevel;
    }

    public SpawnGhostRequirements spawnGhostRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        GhostSpawner.Spawned += OnGhostSpawned;
    }

    protected override void OnDisabled() => GhostSpawner.Spawned -= OnGhostSpawned;

    void OnGhostSpawned()
    {
        // The ignition level is a minimum, so a higher one counts too; without a player nothing is
        // counted.
        if (Player.Instance is { } player && CheckPlayerCategories(player, spawnGhostRequirements.playerCategories)
            && player.IgnitionLevel >= spawnGhostRequirements.ignitionLevel) IncrementCount(1);
    }
}
