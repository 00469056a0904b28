namespace Vornhale.Game;

// One line a value: its key in the file, type, name, and what a new player has. Reading, writing and clearing follow from that line; a
// setter that writes counts a change, so that the next save has something to do. The others reach the file with the next change that does.
public sealed partial class SaveGame
{
    [Saved("save_game_id")] public string Id { get; private set => Change(ref field, value); } = "";

    /// <summary>Numbers by name, for whoever needs no line of his own here.</summary>
    [Saved("properties")] Dictionary<string, int> Properties { get; } = [];

    // ---- people and news ----

    /// <summary>The latest first.</summary>
    [Saved("recent_player_names")] public List<string> RecentPlayerNames { get; } = [];

    [Saved("news")] public List<string> ViewedNewsItemIds { get; } = [];

    // ---- gifts and rewards ----

    /// <summary>How many of each item were given as rewards.</summary>
    [Saved("m_BuyItemInfo")] public Dictionary<string, int> BuyItemInfo { get; } = [];

    [Saved("GiftItemsBought")] List<string> GiftItemsBought { get; } = [];

    /// <summary>When the daily gift was last taken.</summary>
    [Saved("GiftTime")] public string GiftTime { get; set => Write(ref field, value); } = "";

    /// <summary>When the new player's gift was last taken.</summary>
    [Saved("HasBoughtedNewPlayerGift")] public string HasBoughtedNewPlayerGift { get; set => Write(ref field, value); } = "";

    [Saved("TutorialReward", OutlivesReset = true)] public bool TutorialReward { get; set => Write(ref field, value); }

    [Saved("fristShare", OutlivesReset = true)] public int IsFristShare { get; set => Write(ref field, value); }

    // ---- the daily login ----

    /// <summary>The day of the month that was counted last.</summary>
    [Saved("currentLogin")] public int CurrentLogin { get; set => Write(ref field, value); }

    /// <summary>The days that were counted.</summary>
    [Saved("ThirtyDay")] public int ThirtyDay { get; set => Write(ref field, value); }

    [Saved("LoginSuccess")] public int LoginSuccess { get; set => Write(ref field, value); }

    [Saved("GetReward")] public bool GetReward { get; set => Write(ref field, value); }

    [Saved("CanAppendingReward")] public bool CanAppendingReward { get; set => Write(ref field, value); }

    // ---- runs ----

    [Saved("PlayGameCount", OutlivesReset = true)] public int PlayGameCount { get; set => Write(ref field, value); }

    [Saved("FrostPeaksCount", OutlivesReset = true)] public int FrostPeaksCount { get; set => Write(ref field, value); }

    [Saved("FossilValleyCount", OutlivesReset = true)] public int FossilValleyCount { get; set => Write(ref field, value); }

    [Saved("StormCanyonCount", OutlivesReset = true)] public int StormCanyonCount { get; set => Write(ref field, value); }

    [Saved("BeastMountainCount", OutlivesReset = true)] public int BeastMountainCount { get; set => Write(ref field, value); }

    [Saved("NorthPoleCount", OutlivesReset = true)] public int NorthPoleCount { get; set => Write(ref field, value); }

    [Saved("m_ReliveTokenCount")] public int ReliveTokenCount { get; set => Write(ref field, value); }

    [Saved("FreeResurgeCount")] public int FreeResurge { get; set; }

    [Saved("MissionGameCount", OutlivesReset = true)] public int MissionGameCount { get; set; }

    [Saved("MissionPauseCount", OutlivesReset = true)] public int MissionPauseCount { get; set; }

    // ---- videos and offers ----

    /// <summary>When a video was last rewarded.</summary>
    [Saved("VideoCountKey", OutlivesReset = true)] public string VideoCountKey { get; set => Write(ref field, value); } = "";

    [Saved("HasWatchedVideoCount", OutlivesReset = true)] public int HasWatchedVideoCount { get; set => Write(ref field, value); }

    /// <summary>Below 1: not set for this day.</summary>
    [Saved("CanWatchVideoCount")] public int CanWatchedVideoCount { get; set => Write(ref field, value); } = -1;

    [Saved("PromotionKey", OutlivesReset = true)] public string PromotionKey { get; set => Write(ref field, value); } = "";

    [Saved("ShowBasicPromotion", OutlivesReset = true)] public int ShowBasicPromotion { get; set; }

    // ---- nobody reads these any more ----

    [Saved("test", OutlivesReset = true)] public int Test { get; set => Write(ref field, value); }

    [Saved("ReplayCheckOn", OutlivesReset = true)] public bool ReplayCheckOn { get; set => Write(ref field, value); }

    [Saved("PushMapCount", OutlivesReset = true)] public int PushMapCount { get; set => Write(ref field, value); }

    // ---- of this run only; the file does not keep them ----

    public int CurrentMissionTotalCoins { get; set; }

    public int CurrentMissionTotalTokens { get; set; }
}
