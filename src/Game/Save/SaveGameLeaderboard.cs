/*
 * Keeps a limited list of runs in rank order, and saves, loads and merges it. AddEntry and
 * MergeFrom put entries in and then call SortAndTrim, which orders them by Sorting and cuts off
 * the end, so Sorting decides which runs are dropped. Setting Sorting alone does not reorder the
 * list.
 */
using System.Text;

namespace Vornhale.Game;

/// <summary>The player's best runs of one mission.</summary>
public sealed class SaveGameLeaderboard : SaveGameElement<SaveGameLeaderboard>, ILeaderboard
{
    public const int MaxEntries = 10;

    readonly List<SaveGameLeaderboardEntry> m_entries = [];

    /// <summary>
    /// Needed because the base class creates copies with new T(), and the constructor below would
    /// otherwise remove the default one.
    /// </summary>
    public SaveGameLeaderboard() { }

    public SaveGameLeaderboard(LeaderboardUnits units, LeaderboardSorting sorting)
    {
        Units = units;
        Sorting = sorting;
    }

    public LeaderboardScope Scope => LeaderboardScope.Local;

    public LeaderboardUnits Units { get; set; }

    public LeaderboardSorting Sorting { get; set; }

    public int EntryCount => m_entries.Count;

    /// <summary>
    /// Explicit, since the interface returns ILeaderboardEntry and the public method the concrete
    /// type.
    /// </summary>
    ILeaderboardEntry ILeaderboard.GetEntry(int index) => m_entries[index];

    public SaveGameLeaderboardEntry GetEntry(int index) => m_entries[index];

    /// <summary>
    /// The action must not add or remove entries, as changing the list during the loop makes it
    /// throw.
    /// </summary>
    public void ForEach(Action<ILeaderboardEntry> action)
    {
        foreach (var entry in m_entries) action(entry);
    }

    public void AddEntry(SaveGameLeaderboardEntry entry)
    {
        // A run that ranks below the limit is dropped again at once, without notice to the caller.
        m_entries.Add(entry);
        SortAndTrim();
    }

    /// <summary>
    /// Entries with equal scores may end up in any order, as List.Sort is not stable.
    /// </summary>
    public void Sort() =>
        m_entries.Sort(Sorting == LeaderboardSorting.Descending ? static (a, b) => b.Score.CompareTo(a.Score) : static (a, b) => a.Score.CompareTo(b.Score));

    /// <summary>Removes the last entries if there are too many. Returns whether there were.</summary>
    public bool Trim()
    {
        // Cuts from the end, so the list must be sorted first. With 12 entries, the 2 from index
        // 10 on are removed.
        if (m_entries.Count <= MaxEntries) return false;
        m_entries.RemoveRange(MaxEntries, m_entries.Count - MaxEntries);
        return true;
    }

    public bool SortAndTrim()
    {
        Sort();
        return Trim();
    }

    /// <summary>The entry with the highest score, however the board is sorted.</summary>
    public SaveGameLeaderboardEntry? GetHeightScore()
    {
        SaveGameLeaderboardEntry? highest = null;
        // On equal scores the later entry wins, and an empty board gives null.
        foreach (var entry in m_entries)
            if (highest is null || entry.Score >= highest.Score) highest = entry;
        return highest;
    }

    public override void CopyFrom(SaveGameLeaderboard other)
    {
        // Appends, so this board must be empty, as it is when Copy calls this on a new one.
        m_entries.AddRange(other.m_entries);
        (Units, Sorting) = (other.Units, other.Sorting);
    }

    public override bool MergeFrom(SaveGameLeaderboard other)
    {
        var changed = false;
        foreach (var theirs in other.m_entries)
        {
            // Player name and score together identify a run, so two runs that share both count as
            // one.
            var own = m_entries.Find(e => e.PlayerName == theirs.PlayerName && e.Score == theirs.Score);
            if (own is null)
            {
                // Adds a copy, so that later changes to this entry do not reach the other board.
                m_entries.Add(theirs.Copy());
                changed = true;
                continue;
            }
            if (theirs.IsSubmitted && !own.IsSubmitted)
            {
                own.IsSubmitted = true;
                changed = true;
            }
            // Only fills a gap: a difficulty that is already known stays, even if the other board
            // has a different one.
            if (own.Difficulty == Difficulty.Unknown && theirs.Difficulty != Difficulty.Unknown)
            {
                own.Difficulty = theirs.Difficulty;
                changed = true;
            }
        }
        // The operator |= evaluates its right side even if changed is already true, so the board
        // is sorted and trimmed every time.
        changed |= SortAndTrim();
        (Units, Sorting) = (other.Units, other.Sorting);
        return changed;
    }

    public override void Save(Dictionary<string, object?> data)
    {
        data["entries"] = SaveGameUtils.ListToArrayList(m_entries);
        data["units"] = Units.ToString();
        data["sorting"] = Sorting.ToString();
    }

    public override void Load(Dictionary<string, object?> data)
    {
        // Entries are required: without a valid list this throws a FormatException, and the board
        // is left empty.
        m_entries.Clear();
        SaveGameUtils.ListFromArrayList(m_entries, Required<List<object?>>(data, "entries"));
        Units = HashtableUtils.GetEnum<LeaderboardUnits>(data, "units");
        Sorting = HashtableUtils.GetEnum<LeaderboardSorting>(data, "sorting");
    }

    public override string ToString()
    {
        var text = new StringBuilder($"  [Leaderboard] ({Units}, {Sorting})");
        if (m_entries.Count == 0) text.Append("\n    <no entries>");
        for (var i = 0; i < m_entries.Count; i++) text.Append($"\n    {i}: {m_entries[i]}");
        return text.ToString();
    }
}
