/*
 * Gathers rows from several sources into one ranking: the caller adds them all, then sorts, then
 * trims, as adding keeps no order.
 */
namespace Vornhale.Game;

/// <summary>A list of scores that was put together on this device.</summary>
public sealed class CustomDataLeaderboard(LeaderboardUnits units, LeaderboardSorting sorting) : ILeaderboard
{
    readonly List<CustomDataLeaderboardEntry> m_entries = [];

    public LeaderboardScope Scope => LeaderboardScope.Custom;

    public LeaderboardUnits Units { get; } = units;

    public LeaderboardSorting Sorting { get; } = sorting;

    public int EntryCount => m_entries.Count;

    public ILeaderboardEntry GetEntry(int index) => m_entries[index];

    public void ForEach(Action<ILeaderboardEntry> action) => m_entries.ForEach(action);

    public void AddEntry(CustomDataLeaderboardEntry entry) => m_entries.Add(entry);

    /// <summary>Puts the best first. Equal scores keep their order.</summary>
    public void Sort()
    {
        // LINQ's ordering is stable, unlike List.Sort, and the array is complete before the list
        // it was read from is cleared.
        CustomDataLeaderboardEntry[] sorted = Sorting == LeaderboardSorting.Descending ? [.. m_entries.OrderByDescending(static entry => entry.Score)]
            : [.. m_entries.OrderBy(static entry => entry.Score)];
        m_entries.Clear();
        m_entries.AddRange(sorted);
    }

    public void Trim(int maxSize)
    {
        // Cuts from the end, so Sort must come first: of 13 rows with a limit of 10, the last 3
        // go.
        if (m_entries.Count > maxSize) m_entries.RemoveRange(maxSize, m_entries.Count - maxSize);
    }
}
