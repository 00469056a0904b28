/*
 * Keeps what the player has achieved in one mission: leaderboard, medals, starting mounts, best
 * distance and rating. The mission handles its id and best distance itself and hands the rest to
 * its parts, so saving, loading and merging go through them in turn. A merge reports whether any
 * part has changed.
 */
using System.Text;

namespace Vornhale.Game;

/// <summary>The player's results in a mission.</summary>
public sealed class SaveGameMission : SaveGameElement<SaveGameMission>, IEquatable<SaveGameMission>
{
    string? m_id;
    SaveGameLeaderboard m_leaderboard = new();
    List<SaveGameMedal> m_medals = [];
    List<SaveGameStartingMount> m_startingMounts = [];
    SaveGameRating m_rating = new();

    /// <summary>
    /// SaveGameUtils creates records with new T() and fills them afterwards, so this constructor
    /// has to stay. Until then the id is null.
    /// </summary>
    public SaveGameMission() { }

    public SaveGameMission(string id, LeaderboardUnits units, LeaderboardSorting sorting)
    {
        m_id = id;
        m_leaderboard = new SaveGameLeaderboard(units, sorting);
    }

    public string? Id => m_id;

    public SaveGameLeaderboard Leaderboard => m_leaderboard;

    /// <summary>
    /// This is the mission's own list, not a copy. CopyFrom puts another list in its place, so
    /// fetch it again afterwards.
    /// </summary>
    public List<SaveGameMedal> Medals => m_medals;

    public List<SaveGameStartingMount> StartingMounts => m_startingMounts;

    public int Rating
    {
        get => m_rating.Value;
        set => m_rating.Value = value;
    }

    /// <summary>
    /// Set this after Rating, because a changed rating raises the flag. To store a rating that
    /// needs no submitting, set Rating first and then this to false.
    /// </summary>
    public bool RatingRequiresSubmit
    {
        get => m_rating.RequiresSubmit;
        set => m_rating.RequiresSubmit = value;
    }

    public int BestDistance { get; set; }

    public override void CopyFrom(SaveGameMission other)
    {
        m_id = other.m_id;
        m_leaderboard = other.m_leaderboard.Copy();
        m_medals = [.. other.m_medals];
        m_startingMounts = [.. other.m_startingMounts];
        m_rating = other.m_rating.Copy();
        BestDistance = other.BestDistance;
    }

    /// <summary>
    /// The ids are not compared here, so the caller has to pair the missions.
    /// </summary>
    public override bool MergeFrom(SaveGameMission other)
    {
        var changed = m_leaderboard.Merge(other.m_leaderboard);
        // The |= operator evaluates its right side even if changed is already true. With a
        // short-circuiting || the remaining parts would stay unmerged after the first change.
        changed |= SaveGameMedal.MergeAll(m_medals, other.m_medals);
        changed |= SaveGameStartingMount.MergeAll(m_startingMounts, other.m_startingMounts);
        // The greater distance wins: 400 here and 650 there give 650 and a change, while equal
        // distances change nothing.
        if (other.BestDistance > BestDistance)
        {
            BestDistance = other.BestDistance;
            changed = true;
        }
        return m_rating.Merge(other.m_rating) | changed;
    }

    public override void Save(Dictionary<string, object?> data)
    {
        data["id"] = m_id;
        data["leaderboard"] = m_leaderboard.ToHashtable();
        data["medals"] = SaveGameUtils.ListToArrayList(m_medals);
        data["starting_mounts"] = SaveGameUtils.ListToArrayList(m_startingMounts);
        data["best_distance"] = BestDistance;
        data["rating"] = m_rating.ToHashtable();
    }

    public override void Load(Dictionary<string, object?> data)
    {
        m_id = HashtableUtils.GetString(data, "id", "");
        m_leaderboard.FromHashtable(HashtableUtils.GetHashtable(data, "leaderboard"));
        SaveGameUtils.ListFromArrayList(m_medals, HashtableUtils.GetArrayList(data, "medals"));
        SaveGameUtils.ListFromArrayList(m_startingMounts, HashtableUtils.GetArrayList(data, "starting_mounts"));
        BestDistance = HashtableUtils.GetInt(data, "best_distance", 0);
        m_rating.FromHashtable(HashtableUtils.GetHashtable(data, "rating"));
    }

    /// <summary>
    /// Only the id counts, so two copies with different results are equal. This lets Contains and
    /// IndexOf find a mission's counterpart in a list.
    /// </summary>
    public bool Equals(SaveGameMission? other) => other is not null && m_id == other.m_id;

    public override bool Equals(object? obj) => obj is SaveGameMission other ? Equals(other) : ReferenceEquals(this, obj);

    /// <summary>
    /// Missions cannot be dictionary keys or members of a hash set; a map has to use the id as its
    /// key.
    /// </summary>
    public override int GetHashCode() => throw new NotImplementedException("Look missions up by their id.");

    public override string ToString()
    {
        var text = new StringBuilder($"{m_id}:\n{m_leaderboard}\n  [Medals]");
        AppendAll(text, m_medals);
        text.Append("\n  [Starting Mounts]");
        AppendAll(text, m_startingMounts);
        return text.Append($"\n  [Best Distance] {BestDistance}\n  [Rating] {m_rating}").ToString();
    }

    /// <summary>
    /// Milestones begin their own text with two spaces. With the two added here, they line up with
    /// the four of the line for an empty list.
    /// </summary>
    static void AppendAll<T>(StringBuilder text, List<T> list)
    {
        if (list.Count == 0) text.Append("\n    <no entries>");
        foreach (var element in list) text.Append("\n  ").Append(element);
    }
}
