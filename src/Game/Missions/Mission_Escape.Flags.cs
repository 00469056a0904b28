namespace Vornhale.Game;

// What a goal can count on: words that equipped items and pieces of the course bring along.
public sealed partial class Mission_Escape
{
    public List<string> CalculateChallengeFlags()
    {
        var flags = new List<string>();
        foreach (var set in ItemManager.Instance?.itemSets ?? [])
            if (set.EquippedItem is { } item) Add(flags, item.challengeFlags);
        return flags;
    }

    /// <param name="curveSet">A stretch; those that can follow it count, too.</param>
    /// <param name="checkedCurveSets">Left out, and added to.</param>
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
