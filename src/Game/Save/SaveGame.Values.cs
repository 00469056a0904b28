namespace Vornhale.Game;

// One line for each value: its key in the file, type, name, and the value for a new player. Reading, writing and clearing follow from that line. A setter that
// uses Write or Change counts a change, so that the next save has something to do. The other values reach the file with the next change that is counted.
public sealed partial class SaveGame
{
    [field: Saved("save_game_id")] public string Id { get; private set => Change(ref field, value); } = "";

    /// <summary>Numbers that other code stores under a name, so that they need no line of their own here.</summary>
    [field: Saved("properties")] Dictionary<string, int> Properties { get; } = [];

    // ---- people and news ----

    /// <summary>The player's most recent names, the latest first.</summary>
    [field: Saved("recent_player_names")] public List<string> RecentPlayerNames { get; } = [];

    [field: Saved("news")] public List<string> ViewedNewsItemIds { get; } = [];

    // ---- gifts and rewards ----

    /// <summary>How many of each item were given as rewards.</summary>
    [field: Saved("m_BuyItemInfo")] public Dictionary<string, int> BuyItemInfo { get; } = [];

    [field: Saved("GiftItemsBought")] List<string> GiftItemsBought { get; } = [];

    /// <summary>When the daily gift was last taken.</summary>
    [field: Saved("GiftTime")] public string GiftTime { get; set => Write(ref field, value); } = "";

    /// <summary>When the new player's gift was last taken. Nothing in the game sets this.</summary>
    [field: Saved("HasBoughtedNewPlayerGift")] public string HasBoughtedNewPlayerGift { get; set => Write(ref field, value); } = "";

    [field: Saved("TutorialReward", outlivesReset: true)] public bool TutorialReward { get; set => Write(ref field, value); }

    [field: Saved("fristShare", outlivesReset: true)] public int IsFristShare { get; set => Write(ref field, value); }

    // ---- the daily login ----

    /// <summary>The day of the month on which the player's visit was last counted.</summary>
    [field: Saved("currentLogin")] public int CurrentLogin { get; set => Write(ref field, value); }

    /// <summary>The number of days on which a visit has been counted.</summary>
    [field: Saved("ThirtyDay")] public int ThirtyDay { get; set => Write(ref field, value); }

    [field: Saved("LoginSuccess")] public int LoginSuccess { get; set => Write(ref field, value); }

    [field: Saved("GetReward")] public bool GetReward { get; set => Write(ref field, value); }

    [field: Saved("CanAppendingReward")] public bool CanAppendingReward { get; set => Write(ref field, value); }

    // ---- runs ----

    [field: Saved("PlayGameCount", outlivesReset: true)] public int PlayGameCount { get; set => Write(ref field, value); }

    [field: Saved("FrostPeaksCount", outlivesReset: true)] public int FrostPeaksCount { get; set => Write(ref field, value); }

    [field: Saved("FossilValleyCount", outlivesReset: true)] public int FossilValleyCount { get; set => Write(ref field, value); }

    [field: Saved("StormCanyonCount", outlivesReset: true)] public int StormCanyonCount { get; set => Write(ref field, value); }

    [field: Saved("BeastMountainCount", outlivesReset: true)] public int BeastMountainCount { get; set => Write(ref field, value); }

    [field: Saved("NorthPoleCount", outlivesReset: true)] public int NorthPoleCount { get; set => Write(ref field, value); }

    [field: Saved("m_ReliveTokenCount")] public int ReliveTokenCount { get; set => Write(ref field, value); }

    [field: Saved("FreeResurgeCount")] public int FreeResurge { get; set; }

    [field: Saved("MissionGameCount", outlivesReset: true)] public int MissionGameCount { get; set; }

    [field: Saved("MissionPauseCount", outlivesReset: true)] public int MissionPauseCount { get; set; }

    // ---- videos and offers ----

    /// <summary>When a free-coin video was last rewarded.</summary>
    [field: Saved("VideoCountKey", outlivesReset: true)] public string VideoCountKey { get; set => Write(ref field, value); } = "";

    [field: Saved("HasWatchedVideoCount", outlivesReset: true)] public int HasWatchedVideoCount { get; set => Write(ref field, value); }

    /// <summary>Today's limit for free-coin videos; below 1 if it is not set yet.</summary>
    [field: Saved("CanWatchVideoCount")] public int CanWatchedVideoCount { get; set => Write(ref field, value); } = -1;

    [field: Saved("PromotionKey", outlivesReset: true)] public string PromotionKey { get; set => Write(ref field, value); } = "";

    [field: Saved("ShowBasicPromotion", outlivesReset: true)] public int ShowBasicPromotion { get; set; }

    // ---- nobody reads these any more ----

    [field: Saved("test", outlivesReset: true)] public int Test { get; set => Write(ref field, value); }

    [field: Saved("ReplayCheckOn", outlivesReset: true)] public bool ReplayCheckOn { get; set => Write(ref field, value); }

    [field: Saved("PushMapCount", outlivesReset: true)] public int PushMapCount { get; set => Write(ref field, value); }

    // ---- of this run only; the file does not keep them ----

    public int CurrentMissionTotalCoins { get; set; }

    public int CurrentMissionTotalTokens { get; set; }
}
