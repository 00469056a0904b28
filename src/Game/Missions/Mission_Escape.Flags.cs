namespace Vornhale.Game;

// Flags: words that equipped items and pieces of the course can carry, for goals that require one. No goal does so far.
public sealed partial class Mission_Escape
{
    public List<string> CalculateChallengeFlags()
    {
        var flags = new List<string>();
        foreach (var set in ItemManager.Instance?.itemSets ?? [])
            if (set.EquippedItem is { } item) Add(flags, item.challengeFlags);
        return flags;
    }

    /// <param name="curveSet">The stretch to look at, along with all stretches that can follow it.</param>
    /// <param name="checkedCurveSets">Stretches to leave out, as they have been looked at already. The stretches that this call looks at are added.</param>
    public List<string> CalculateChallengeFlags(TerrainChunkSet curveSet, List<TerrainChunkSet> checkedCurveSets)
    {
        var flags = new List<string>();
        checkedCurveSets.Add(curveSet);
        foreach (var chunk in curveSet.chunks) Add(flags, chunk.spawnSettings.challengeFlags);
        foreach (var next in curveSet.nextChunkSets)
            if (!checkedCurveSets.Contains(next)) Add(flags, CalculateChallengeFlags(next, checkedCurveSets));
        return flags;
    }

    static void Add(List<string> flags, List<string> more)
    {
        foreach (var flag in more)
            if (!flags.Contains(flag)) flags.Add(flag);
    }
}
