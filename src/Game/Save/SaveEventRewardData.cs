/*
 * Holds the sign-in progress for one event in the save game. The index and the two times identify
 * the event, while signTimes is compared with totalTime to tell whether the reward is earned.
 * SaveGame keeps these elements in a list, and Save and Load carry each one to and from a table.
 * Copy starts the count again, whereas CopyFrom and MergeFrom take it over.
 */
namespace Vornhale.Game;

/// <summary>How often the player has signed in during an event, and what that earns.</summary>
public sealed class SaveEventRewardData : SaveGameElement<SaveEventRewardData>, IEquatable<SaveEventRewardData>
{
    public int index;
    public int signTimes;
    public string? startTime;
    public string? endTime;
    public int totalTime;
    public string? rewardItem;
    public int rewardCount;

    public SaveEventRewardData() { }

    /// <summary>
    /// Leaves signTimes at 0, which Copy relies on.
    /// </summary>
    public SaveEventRewardData(int index, string? startTime, string? endTime, int totalTime, string? rewardItem, int rewardCount) =>
        (this.index, this.startTime, this.endTime, this.totalTime, this.rewardItem, this.rewardCount) =
            (index, startTime, endTime, totalTime, rewardItem, rewardCount);

    public int Index => index;

    public int SignTimes
    {
        get => signTimes;
        set => signTimes = value;
    }

    /// <summary>
    /// Needs an exact match: with a totalTime of 7, it is true at 7 sign-ins but false at 6 or 8.
    /// </summary>
    public bool isGetReward => signTimes == totalTime;

    /// <summary>The same event, with nothing counted yet.</summary>
    public new SaveEventRewardData Copy() => new(index, startTime, endTime, totalTime, rewardItem, rewardCount);

    /// <summary>Does nothing, as two versions of an event are never merged.</summary>
    public new bool Merge(SaveEventRewardData other) => false;

    public override void CopyFrom(SaveEventRewardData other)
    {
        (index, signTimes, startTime, endTime) = (other.index, other.signTimes, other.startTime, other.endTime);
        (totalTime, rewardItem, rewardCount) = (other.totalTime, other.rewardItem, other.rewardCount);
    }

    /// <summary>
    /// Overwrites everything, even a higher signTimes with a lower one, and returns true even if
    /// nothing differed.
    /// </summary>
    public override bool MergeFrom(SaveEventRewardData other)
    {
        CopyFrom(other);
        return true;
    }

    public override void Save(Dictionary<string, object?> data)
    {
        data["index"] = index;
        data["signTimes"] = signTimes;
        data["startTime"] = startTime;
        data["endTime"] = endTime;
        data["totalTime"] = totalTime;
        data["rewardItem"] = rewardItem;
        data["rewardCount"] = rewardCount;
    }

    /// <summary>
    /// Keys must match those in Save. Missing numbers become 0, and missing or null texts become
    /// empty.
    /// </summary>
    public override void Load(Dictionary<string, object?> data)
    {
        index = HashtableUtils.GetInt(data, "index", 0);
        signTimes = HashtableUtils.GetInt(data, "signTimes", 0);
        startTime = HashtableUtils.GetString(data, "startTime", "");
        endTime = HashtableUtils.GetString(data, "endTime", "");
        totalTime = HashtableUtils.GetInt(data, "totalTime", 0);
        rewardItem = HashtableUtils.GetString(data, "rewardItem", "");
        rewardCount = HashtableUtils.GetInt(data, "rewardCount", 0);
    }

    /// <summary>
    /// Progress and reward are ignored, so the same event with 2 and with 5 sign-ins is equal.
    /// </summary>
    public bool Equals(SaveEventRewardData? other) =>
        other is not null && startTime == other.startTime && endTime == other.endTime && index == other.index;

    public override bool Equals(object? obj) => obj is SaveEventRewardData other ? Equals(other) : ReferenceEquals(this, obj);

    /// <summary>
    /// Combines the fields that Equals compares; changing one while the element is a hash key would
    /// make it unfindable.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(startTime, endTime, index);
}
