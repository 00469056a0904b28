namespace Vornhale.Game;

/// <summary>Raise so many ghosts.</summary>
public sealed class Challenge_SpawnGhost : Challenge_Count
{
    public sealed class SpawnGhostRequirements
    {
        public string[] playerCategories = [];
        public FlamePowerup.Level ignitionLevel;
    }

    public SpawnGhostRequirements spawnGhostRequirements = new();
}
