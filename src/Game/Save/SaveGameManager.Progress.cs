/*
 * Gives the rest of the game static access to coins, items, missions, rewards, gifts and counters.
 * Each call looks up CurrentSaveGame anew, so it reaches the right save game even after a merge or
 * a take-back has replaced it. Nothing here calls Save, so the caller has to do that after
 * important changes. Beyond passing calls on, the code reports token changes to analytics, raises
 * ItemBought after purchases and builds the text that goes with a score.
 */
namespace Vornhale.Game;

// Coins, items and progress. The save game decides about them; this class passes calls on to it, and tells others about purchases.
public sealed partial class SaveGameManager
{
    /// <summary>
    /// Before the file has been read, this asks an empty save game, which CurrentSaveGame creates
    /// when there is none yet.
    /// </summary>
    public static int Coins => CurrentSaveGame.Coins;

    public static int Tokens => CurrentSaveGame.Tokens;

    public static Dictionary<string, int> BuyItemInfo => CurrentSaveGame.BuyItemInfo;

    public static bool HasTransaction(string transactionId) => CurrentSaveGame.HasTransaction(transactionId);

    /// <summary>
    /// Make an id here first if it is needed later for HasTransaction. AddCoins returns nothing, so
    /// the caller does not learn of an id that is made on the way.
    /// </summary>
    public static string GenerateUniqueTransactionId(string prefix) => CurrentSaveGame.GenerateUniqueTransactionId(prefix);

    /// <summary>Each transaction id counts only once. If it is empty, a new one is made.</summary>
    public static void AddCoins(int coins, string transactionId = "") => CurrentSaveGame.AddCoins(coins, transactionId);

    /// <summary>
    /// Takes no transaction id, so the caller has to make sure that one payment is not taken twice.
    /// </summary>
    public static void RemoveCoins(int coins) => CurrentSaveGame.RemoveCoins(coins);

    /// <inheritdoc cref="AddCoins"/>
    public static void AddTokens(int tokens, string transactionId = "")
    {
        CurrentSaveGame.AddTokens(tokens, transactionId);
        // Additions and removals share one event name and differ in the key, "ADD" or "Remove".
        // The number is the argument as it was passed, with no minus sign for a removal.
        OrvikDataAnalytics.TrackCustomEvent("TOKEN_COUNT", new Dictionary<string, int> { ["ADD"] = tokens });
    }

    public static void RemoveTokens(int tokens)
    {
        CurrentSaveGame.RemoveTokens(tokens);
        OrvikDataAnalytics.TrackCustomEvent("TOKEN_COUNT", new Dictionary<string, int> { ["Remove"] = tokens });
    }

    /// <inheritdoc cref="SaveGame.CoinBuyItem"/>
    public static void CoinBuyItem(int coinCost, string itemName, int itemCount, string transactionId = "")
    {
        CurrentSaveGame.CoinBuyItem(coinCost, itemName, itemCount, transactionId);
        // Raised after the purchase, so that listeners find the save game already changed; if the
        // purchase throws, they hear nothing. The cost is passed on as it came, not multiplied by
        // the count: a call with cost 300 and count 3 reports 300.
        ItemBought?.Invoke(itemName, coinCost);
    }

    /// <inheritdoc cref="SaveGame.CoinBuyItem"/>
    public static void TokenBuyItem(int tokenCost, string itemName, int itemCount, string transactionId = "")
    {
        CurrentSaveGame.TokenBuyItem(tokenCost, itemName, itemCount, transactionId);
        // Coins and tokens raise the same event, and its arguments do not tell which of the two
        // was spent.
        ItemBought?.Invoke(itemName, tokenCost);
    }

    public static void ConsumeItem(string itemName, int itemCount) => CurrentSaveGame.ConsumeItem(itemName, itemCount);

    /// <summary>
    /// Unlike the two purchase methods, this does not raise ItemBought, so listeners to purchases
    /// do not hear of rewards.
    /// </summary>
    public static void AddRewardItem(string itemName, int itemCount, string transactionId = "") =>
        CurrentSaveGame.AddRewardItem(itemName, itemCount, transactionId);

    /// <summary>Adds what the player has earned to the record of this device.</summary>
    public static void AddCoinsToCurrentDevice(int coins) => CurrentSaveGame.AddCoinsToCurrentDevice(coins);

    /// <inheritdoc cref="AddCoinsToCurrentDevice"/>
    public static void AddTokensToCurrentDevice(int tokens) => CurrentSaveGame.AddTokensToCurrentDevice(tokens);

    /// <summary>
    /// Goes into the save game and therefore changes with it when another copy takes its place.
    /// SetProfileString, in contrast, writes to Preferences.
    /// </summary>
    public static void SetProperty(string key, int value) => CurrentSaveGame.SetProperty(key, value);

    /// <summary>
    /// With the usual default, a missing key looks like a stored 0. Pass a default that cannot
    /// occur, such as -1, or ask HasProperty where the difference matters.
    /// </summary>
    public static int GetProperty(string key, int defaultValue = 0) => CurrentSaveGame.GetProperty(key, defaultValue);

    public static bool HasProperty(string key) => CurrentSaveGame.HasProperty(key);

    public static void DeleteProperty(string key) => CurrentSaveGame.DeleteProperty(key);

    /// <summary>
    /// Accepts null as a value, while GetString is declared to return a text in any case.
    /// </summary>
    public static void SetString(string key, string? value) => CurrentSaveGame.SetString(key, value);

    public static string GetString(string key, string defaultValue = "") => CurrentSaveGame.GetString(key, defaultValue);

    public static bool HasString(string key) => CurrentSaveGame.HasString(key);

    public static void DeleteString(string key) => CurrentSaveGame.DeleteString(key);

    public static SaveGameItem GetItem(string itemName) => CurrentSaveGame.GetItem(itemName);

    /// <summary>
    /// A challenge's value, its mark as new and its mark as finalised are set by separate calls
    /// under the same name, so changing all three takes three calls.
    /// </summary>
    public static void SetChallengeValue(string name, int value) => CurrentSaveGame.SetChallengeValue(name, value);

    public static int GetChallengeValue(string name) => CurrentSaveGame.GetChallengeValue(name);

    public static void SetChallengeIsNew(string name, bool isNew) => CurrentSaveGame.SetChallengeIsNew(name, isNew);

    public static bool GetChallengeIsNew(string name) => CurrentSaveGame.GetChallengeIsNew(name);

    public static void SetChallengeIsFinalised(string name, bool isFinalised) => CurrentSaveGame.SetChallengeIsFinalised(name, isFinalised);

    public static bool GetChallengeIsFinalised(string name) => CurrentSaveGame.GetChallengeIsFinalised(name);

    public static SaveGameMission CreateMission(string missionId, LeaderboardUnits units, LeaderboardSorting sorting) =>
        CurrentSaveGame.CreateMission(missionId, units, sorting);

    /// <summary>
    /// A list read here comes from the save game in use at that moment. Read it again after
    /// Synchronised or TakeBack instead of keeping it, or changes may go to a save game that has
    /// been replaced.
    /// </summary>
    public static List<SaveGameMission> Missions => CurrentSaveGame.Missions;

    /// <summary>
    /// Can be null, unlike the result of CreateMission, so check it before use.
    /// </summary>
    public static SaveGameMission? GetMisson(string missionId) => CurrentSaveGame.GetMission(missionId);

    /// <summary>
    /// The result can be null, so a caller cannot count on getting a medal for every pair of ids.
    /// </summary>
    public static SaveGameMedal? CreateMedal(string missionId, string medalId) => CurrentSaveGame.CreateMedal(missionId, medalId);

    public static void SetMedalIsFinalised(string missionId, string medalId, bool isFinalised) =>
        CurrentSaveGame.SetMedalIsFinalised(missionId, medalId, isFinalised);

    public static bool GetMedalIsFinalised(string missionId, string medalId) => CurrentSaveGame.GetMedalIsFinalised(missionId, medalId);

    public static void SetStartingMountIsFinalised(string missionId, string startingMountId, bool isFinalised) =>
        CurrentSaveGame.SetStartingMountIsFinalised(missionId, startingMountId, isFinalised);

    public static bool GetStartingMountIsFinalised(string missionId, string startingMountId) =>
        CurrentSaveGame.GetStartingMountIsFinalised(missionId, startingMountId);

    public static int GetMissionRating(string missionId) => CurrentSaveGame.GetMissionRating(missionId);

    public static void SetMissionRating(string missionId, int rating) => CurrentSaveGame.SetMissionRating(missionId, rating);

    /// <summary>
    /// Pass the rating that was sent. By the time an answer arrives, GetMissionRating may already
    /// return a newer one.
    /// </summary>
    public static void SetMissionRatingSubmitted(string missionId, int rating) => CurrentSaveGame.SetMissionRatingSubmitted(missionId, rating);

    /// <summary>The player's best runs, or null for an unknown mission.</summary>
    public static SaveGameLeaderboard? GetLeaderboard(string missionId) => CurrentSaveGame.GetLeaderboard(missionId);

    /// <summary>
    /// GenerateLeaderboardEntry only builds an entry; it reaches the save game through this call.
    /// The result comes from the save game, which decides about the entry.
    /// </summary>
    public static bool AddLeaderboardEntry(string missionId, SaveGameLeaderboardEntry entry) => CurrentSaveGame.AddLeaderboardEntry(missionId, entry);

    public static void SignLeaderboardEntry(SaveGameLeaderboardEntry entry, string playerName, string iconName) =>
        CurrentSaveGame.SignLeaderboardEntry(entry, playerName, iconName);

    /// <summary>
    /// Takes the score that was sent, since a better run may have been added in the meantime.
    /// </summary>
    public static void SetHighScoreSubmitted(string missionId, int score) => CurrentSaveGame.SetHighScoreSubmitted(missionId, score);

    public static void UpdateBestDistance(string missionId, int distance) => CurrentSaveGame.UpdateBestDistance(missionId, distance);

    public static int GetBestDistance(string missionId) => CurrentSaveGame.GetBestDistance(missionId);

    public static List<SaveGameFriend> Friends => CurrentSaveGame.Friends;

    public static void AddFriend(string playerId, string playerName) => CurrentSaveGame.AddFriend(playerId, playerName);

    public static void RemoveFriend(string playerId) => CurrentSaveGame.RemoveFriend(playerId);

    public static List<string> RecentPlayerNames => CurrentSaveGame.RecentPlayerNames;

    public static void AddRecentPlayerName(string playerName) => CurrentSaveGame.AddRecentPlayerName(playerName);

    public static List<string> ViewedNewsItemIds => CurrentSaveGame.ViewedNewsItemIds;

    public static void MarkNewsItemViewed(string newsItemId) => CurrentSaveGame.MarkNewsItemViewed(newsItemId);

    public static void AddEventReward(SaveEventRewardData data) => CurrentSaveGame.AddEventRewardData(data);

    public static void ModifyEventRewardData(SaveEventRewardData data) => CurrentSaveGame.ModifyEventRewardData(data);

    public static List<SaveEventRewardData> GetEventRewardData() => CurrentSaveGame.GetEventRewardData();

    public static bool HasPendingRewards() => CurrentSaveGame.HasPendingRewards();

    public static List<SaveGamePendingReward> GetPendingRewards() => CurrentSaveGame.GetPendingRewards();

    public static bool HasPendingReward(string transactionId) => CurrentSaveGame.HasPendingReward(transactionId);

    /// <summary>
    /// Null is a possible result, so look at it or ask HasPendingReward before using the reward.
    /// </summary>
    public static SaveGamePendingReward? GetPendingReward(string transactionId) => CurrentSaveGame.GetPendingReward(transactionId);

    public static void AddPendingReward(string transactionId, string itemName, int itemCount, string reason, bool receive = true) =>
        CurrentSaveGame.AddPendingReward(transactionId, itemName, itemCount, reason, receive);

    public static void RemovePendingReward(string transactionId) => CurrentSaveGame.RemovePendingReward(transactionId);

    // ---- gifts ----

    public static string GiftTime { get => CurrentSaveGame.GiftTime; set => CurrentSaveGame.GiftTime = value; }

    /// <summary>
    /// A text, although the name reads like a yes or no, so it cannot be tested as a condition
    /// directly.
    /// </summary>
    public static string HasBoughtedNewPlayerGift { get => CurrentSaveGame.HasBoughtedNewPlayerGift; set => CurrentSaveGame.HasBoughtedNewPlayerGift = value; }

    public static void AddGiftItemBought(string name) => CurrentSaveGame.AddGiftItemBought(name);

    public static bool GetGiftItemStatus(string name) => CurrentSaveGame.GetGiftItemStatus(name);

    /// <summary>Whether the gift "Item_Gift_Fresh" was taken. This gift does not exist at the moment.</summary>
    public static bool QGiftBag => CurrentSaveGame.QGiftBag;

    // ---- runs ----

    public static SaveGameLeaderboardEntry GenerateLeaderboardEntry(string iconName, string playerName, int score, Difficulty difficulty, string extraData) =>
        new(iconName, playerName, score, difficulty, extraData);

    /// <summary>The results of a run in one line, with two numbers by which a server can tell that this game wrote it.</summary>
    public static string GenerateScoreExtraData(int score, int distance, float time, int coins, int photos, bool usedSecondChance, int startingMountIndex,
        int maxCombo, int difficulty)
    {
        // Rounds down, so 83.9 seconds count as 83. The same whole number goes into the checksum
        // and into the text, so a reader can repeat the calculation from the text.
        var seconds = (int)MathF.Floor(time);
        // Numbers are hexadecimal without leading zeros. Distance 1500, 83 seconds, 42 coins, 3
        // photos, no second chance, mount 0, combo 12 and difficulty 1 give "-5DC-53-2A-3-N-0-C-1"
        // after the first checksum. The score itself is not written out: it only enters the two
        // checksums, so a check needs it from elsewhere. The second checksum follows the
        // difficulty with no dash between them; for a score of 1200 it is 91A2, so that part reads
        // "191A2".
        return $"1{Mix(score, distance, seconds, coins, photos, maxCombo):X}-{distance:X}-{seconds:X}-{coins:X}-{photos:X}-{(usedSecondChance ? 'S' : 'N')}"
            + $"-{startingMountIndex:X}-{maxCombo:X}-{difficulty:X}{Mix(score) & 0xFFFF:X}-{AppInfo.Version}";

        // Never change this: a server that checks scores has to mix the numbers in the same way.
        static int Mix(params ReadOnlySpan<int> numbers)
        {
            var mixed = 0x2F0E1D3B;
            // The order of the numbers matters, because each step works on the result of the one
            // before. Overflow is expected and wraps at 32 bits; a calculation with wider integers
            // has to cut its result to 32 bits to agree.
            foreach (var number in numbers) mixed = unchecked((mixed ^ number) * 0x01000193 + 0x5BD1);
            return mixed;
        }
    }

    // ---- counters and flags ----

    public static int CurrentMissionTotalCoins { get => CurrentSaveGame.CurrentMissionTotalCoins; set => CurrentSaveGame.CurrentMissionTotalCoins = value; }

    public static int CurrentMissionTotalTokens { get => CurrentSaveGame.CurrentMissionTotalTokens; set => CurrentSaveGame.CurrentMissionTotalTokens = value; }

    /// <summary>
    /// When a downloaded copy is merged, this value is taken from the local save game. The same
    /// goes for CurrentLogin and CanAppendingReward.
    /// </summary>
    public static int IsFristShare { get => CurrentSaveGame.IsFristShare; set => CurrentSaveGame.IsFristShare = value; }

    public static bool ReplayCheckOn { get => CurrentSaveGame.ReplayCheckOn; set => CurrentSaveGame.ReplayCheckOn = value; }

    public static int ReliveTokenCount { get => CurrentSaveGame.ReliveTokenCount; set => CurrentSaveGame.ReliveTokenCount = value; }

    /// <summary>
    /// The setter stores a total and does not add to it. PlayGameCount++ reads the old value, say
    /// 4, and then stores 5.
    /// </summary>
    public static int PlayGameCount { get => CurrentSaveGame.PlayGameCount; set => CurrentSaveGame.PlayGameCount = value; }

    /// <summary>
    /// This counter and the ones for the other places are separate properties, so a further place
    /// needs one here and one in SaveGame.
    /// </summary>
    public static int FrostPeaksCount { get => CurrentSaveGame.FrostPeaksCount; set => CurrentSaveGame.FrostPeaksCount = value; }

    public static int FossilValleyCount { get => CurrentSaveGame.FossilValleyCount; set => CurrentSaveGame.FossilValleyCount = value; }

    public static int StormCanyonCount { get => CurrentSaveGame.StormCanyonCount; set => CurrentSaveGame.StormCanyonCount = value; }

    public static int BeastMountainCount { get => CurrentSaveGame.BeastMountainCount; set => CurrentSaveGame.BeastMountainCount = value; }

    public static int NorthPoleCount { get => CurrentSaveGame.NorthPoleCount; set => CurrentSaveGame.NorthPoleCount = value; }

    public static int PushMapCount { get => CurrentSaveGame.PushMapCount; set => CurrentSaveGame.PushMapCount = value; }

    public static bool TutorialReward { get => CurrentSaveGame.TutorialReward; set => CurrentSaveGame.TutorialReward = value; }

    public static int ShowBasicPromotion { get => CurrentSaveGame.ShowBasicPromotion; set => CurrentSaveGame.ShowBasicPromotion = value; }

    public static int MissionGameCount { get => CurrentSaveGame.MissionGameCount; set => CurrentSaveGame.MissionGameCount = value; }

    public static int ThirtyDay { get => CurrentSaveGame.ThirtyDay; set => CurrentSaveGame.ThirtyDay = value; }

    public static int CurrentLogin { get => CurrentSaveGame.CurrentLogin; set => CurrentSaveGame.CurrentLogin = value; }

    public static int test { get => CurrentSaveGame.Test; set => CurrentSaveGame.Test = value; }

    public static int LoginSuccess { get => CurrentSaveGame.LoginSuccess; set => CurrentSaveGame.LoginSuccess = value; }

    /// <summary>
    /// A flag to be read and set, although its name sounds like a method that hands something out.
    /// </summary>
    public static bool GetReward { get => CurrentSaveGame.GetReward; set => CurrentSaveGame.GetReward = value; }

    public static bool CanAppendingReward { get => CurrentSaveGame.CanAppendingReward; set => CurrentSaveGame.CanAppendingReward = value; }

    public static int MissionPauseCount { get => CurrentSaveGame.MissionPauseCount; set => CurrentSaveGame.MissionPauseCount = value; }

    public static int FreeResurge { get => CurrentSaveGame.FreeResurge; set => CurrentSaveGame.FreeResurge = value; }

    public static string VideoCountKey { get => CurrentSaveGame.VideoCountKey; set => CurrentSaveGame.VideoCountKey = value; }

    public static string PromotionKey { get => CurrentSaveGame.PromotionKey; set => CurrentSaveGame.PromotionKey = value; }

    /// <summary>
    /// The save game calls this CanWatchedVideoCount, so search for both names when changing it.
    /// </summary>
    public static int CanWatchVideoCount { get => CurrentSaveGame.CanWatchedVideoCount; set => CurrentSaveGame.CanWatchedVideoCount = value; }

    public static int HasWatchedVideoCount { get => CurrentSaveGame.HasWatchedVideoCount; set => CurrentSaveGame.HasWatchedVideoCount = value; }
}
