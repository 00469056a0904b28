using System.Text;

namespace Vornhale.Game;

// The file: JSON, packed and lightly scrambled.
public sealed partial class SaveGame
{
    // Never change these: every save game out there was written with them.
    const string MixHeadersData =
        "q7RwZk2Vt9XbLm4NdPs8HyUcJf3Ga6EoTi1KvQx5WnCzBr0MhSg"
        + "YjDu7lFpAe2OI9t4Rk8VqNxZ3mLw6BcHs5JyTf1GdUa0XoPiEvKn7C"
        + "bMrWzQ2hSgYjD4u";

    static readonly (int A, int B)[] s_swaps =
    [
        (0, 5), (1, 3), (2, 7), (4, 6),
        (8, 14), (9, 12), (10, 15), (11, 13),
    ];

    byte[]? m_compressedBytes;

    /// <summary>The file as it was last written.</summary>
    public byte[]? CompressedBytes => m_compressedBytes;

    /// <summary>Writes the file when something has changed; false when there was nothing to write or it failed. The old file stays beside it as ".bak".</summary>
    public bool Save(string path)
    {
        if (!IsModified) return false;
        try
        {
            UpdateCurrentDevice();
            var image = CompressionUtils.CompressTextGzip(Json.Write(ToHashtable()));
            MixUpData(image);
            if (DataFolder.Read(path) is { } old) DataFolder.Write(path + ".bak", old);
            if (!DataFolder.Write(path, image)) return false;
            m_compressedBytes = image;
        }
        catch (Exception e)
        {
            Log.Error("The game could not be saved. " + e);
            return false;
        }
        m_modifications = 0;
        return true;
    }

    /// <summary>False when there is no file, or none that can be read. A damaged file is set aside and the one before it takes its place.</summary>
    public bool Load(string path)
    {
        if (!DataFolder.Exists(path)) return false;
        if (DataFolder.Read(path) is { } bytes && Load(bytes)) return true;

        var damaged = path + ".damaged";
        for (var i = 2; DataFolder.Exists(damaged); i++) damaged = $"{path}.damaged{i}";
        if (!DataFolder.Rename(path, damaged)) Log.Error($"{path} is damaged and cannot be set aside.");
        if (DataFolder.Read(path + ".bak") is not { } backup) return false;

        // Renamed, not copied: a full disk must not leave the next start without a file.
        DataFolder.Rename(path + ".bak", path);
        return Load(backup);
    }

    /// <summary>Reads the image of a file, scrambled or not.</summary>
    public bool Load(byte[] bytes)
    {
        try
        {
            bytes = (byte[])bytes.Clone();
            string text;
            UnmixUpData(bytes);
            try
            {
                text = CompressionUtils.DecompressTextGzip(bytes);
            }
            catch (InvalidDataException)
            {
                MixUpData(bytes);
                text = "";
            }
            if (text.Length == 0) text = CompressionUtils.DecompressTextGzip(bytes);
            FromHashtable(Json.Parse(text) as Dictionary<string, object?>);
            return true;
        }
        catch (Exception e)
        {
            AnalyticsManager.SendEvent(e is InvalidDataException ? "save_game_load_fail_zip" : "save_game_load_fail", "exception", e.ToString());
            return false;
        }
    }

    public static void MixUpData(byte[] bytes)
    {
        SwapMixBytes(bytes);
        ApplyMixBytes(bytes);
    }

    public static void UnmixUpData(byte[] bytes)
    {
        ApplyMixBytes(bytes);
        SwapMixBytes(bytes);
    }

    /// <summary>Undoes itself.</summary>
    public static void SwapMixBytes(byte[] bytes)
    {
        foreach (var (a, b) in s_swaps)
        {
            // Whole blocks of eight or nothing.
            if (bytes.Length >= (a < 8 ? 8 : 16)) (bytes[a], bytes[b]) = (bytes[b], bytes[a]);
        }
    }

    /// <summary>Undoes itself.</summary>
    public static void ApplyMixBytes(byte[] bytes)
    {
        var count = Math.Min(bytes.Length, MixHeadersData.Length);
        for (var i = 0; i < count; i++) bytes[i] ^= (byte)MixHeadersData[i];
    }

    public Dictionary<string, object?> ToHashtable()
    {
        var data = m_data;
        data["save_game_id"] = m_id;
        data["install_date"] = m_installDate;
        data["coins"] = m_coins;
        data["tokens"] = m_tokens;
        data["transactions"] = SaveGameUtils.ListToArrayList(m_transactions);
        data["devices"] = SaveGameUtils.ListToArrayList(m_devices);
        data["properties"] = ToTable(m_properties);
        data["strings"] = SaveGameUtils.ListToArrayList(m_strings);
        data["items"] = SaveGameUtils.DictionaryToHashtable(m_items);
        data["challenges"] = SaveGameUtils.DictionaryToHashtable(m_challenges);
        data["missions"] = SaveGameUtils.ListToArrayList(m_missions);
        data["friends"] = SaveGameUtils.ListToArrayList(m_friends);
        data["recent_player_names"] = new List<object?>(m_recentPlayerNames);
        data["news"] = new List<object?>(m_viewedNewsItemIds);
        data["pending_rewards"] = SaveGameUtils.ListToArrayList(m_pendingRewards);
        data["m_BuyItemInfo"] = ToTable(m_BuyItemInfo);
        data["m_ReliveTokenCount"] = m_ReliveTokenCount;
        data["orvik_tutorial_progress"] = (int)OrvikTutorialManager.Step;
        data["GetReward"] = m_GetReward;
        data["CanAppendingReward"] = m_CanAppendingReward;
        data["eventRewardDataList"] = SaveGameUtils.ListToArrayList(m_eventRewardDataList);
        data["ThirtyDay"] = m_ThirtyDay;
        data["currentLogin"] = m_currentLogin;
        data["test"] = test;
        data["MissionGameCount"] = m_mission_gameCount;
        data["MissionPauseCount"] = m_mission_pauseCount;
        data["ShowBasicPromotion"] = m_lastShowBasicPromotion;
        data["fristShare"] = m_fristShare;
        data["PlayGameCount"] = m_playGameCount;
        data["FrostPeaksCount"] = m_FrostPeaksCount;
        data["FossilValleyCount"] = m_FossilValleyCount;
        data["StormCanyonCount"] = m_StormCanyonCount;
        data["BeastMountainCount"] = m_BeastMountainCount;
        data["NorthPoleCount"] = m_NorthPoleCount;
        data["VideoCountKey"] = m_videoCountKey;
        data["PromotionKey"] = m_PromotionKey;
        data["CanWatchVideoCount"] = m_canWatchVideoCount;
        data["HasWatchedVideoCount"] = m_hasWatchedVideoCount;
        data["TutorialReward"] = m_TutorialReward;
        data["ReplayCheckOn"] = m_replayCheckOn;
        data["LoginSuccess"] = m_Login_Success;
        data["PushMapCount"] = m_PushMapCount;
        data["PlayerName"] = SaveGameManager.LocalPlayerName;
        data["FreeResurgeCount"] = m_freeResurge;
        data["GiftTime"] = m_giftTime;
        data["HasBoughtedNewPlayerGift"] = m_hasBoughtedNewPlayerGift;
        data["GiftItemsBought"] = new List<object?>(m_giftItemsBought);
        return data;

        static Dictionary<string, object?> ToTable(Dictionary<string, int> numbers)
        {
            var table = new Dictionary<string, object?>(numbers.Count);
            foreach (var (key, value) in numbers) table[key] = value;
            return table;
        }
    }

    public void FromHashtable(Dictionary<string, object?>? data)
    {
        ClearAll();
        if (data is null) throw new FormatException("The save game is not a table.");
        if (data.Count == 0) return;

        m_id = Text("save_game_id");
        m_installDate = Text("install_date");
        LoadTransactions(HashtableUtils.GetArrayList(data, "transactions"));
        SaveGameUtils.ListFromArrayList(m_devices, HashtableUtils.GetArrayList(data, "devices"));
        LoadNumbers("properties", m_properties);
        SaveGameUtils.ListFromArrayList(m_strings, HashtableUtils.GetArrayList(data, "strings"));
        SaveGameUtils.DictionaryFromHashtable(m_items, HashtableUtils.GetHashtable(data, "items"));
        SaveGameUtils.DictionaryFromHashtable(m_challenges, HashtableUtils.GetHashtable(data, "challenges"));
        SaveGameUtils.ListFromArrayList(m_missions, HashtableUtils.GetArrayList(data, "missions"));
        SaveGameUtils.ListFromArrayList(m_friends, HashtableUtils.GetArrayList(data, "friends"));
        LoadTexts("recent_player_names", m_recentPlayerNames);
        LoadTexts("news", m_viewedNewsItemIds);
        SaveGameUtils.ListFromArrayList(m_pendingRewards, HashtableUtils.GetArrayList(data, "pending_rewards"));
        LoadNumbers("m_BuyItemInfo", m_BuyItemInfo);
        m_ReliveTokenCount = Number("m_ReliveTokenCount");
        var step = (OrvikTutorialManager.OrvikTutorialStep)Number("orvik_tutorial_progress");
        // The turn was made, but what follows it had not begun.
        if (step == OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_RotateDone)
            step = OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_Up_Down_Left_Right_Pre;
        OrvikTutorialManager.Step = step;
        m_GetReward = Flag("GetReward");
        m_CanAppendingReward = Flag("CanAppendingReward");
        SaveGameUtils.ListFromArrayList(m_eventRewardDataList, HashtableUtils.GetArrayList(data, "eventRewardDataList"));
        m_ThirtyDay = Number("ThirtyDay");
        m_currentLogin = Number("currentLogin");
        test = Number("test");
        m_mission_gameCount = Number("MissionGameCount");
        m_mission_pauseCount = Number("MissionPauseCount");
        m_lastShowBasicPromotion = Number("ShowBasicPromotion");
        m_fristShare = Number("fristShare");
        m_playGameCount = Number("PlayGameCount");
        m_FrostPeaksCount = Number("FrostPeaksCount");
        m_FossilValleyCount = Number("FossilValleyCount");
        m_StormCanyonCount = Number("StormCanyonCount");
        m_BeastMountainCount = Number("BeastMountainCount");
        m_NorthPoleCount = Number("NorthPoleCount");
        m_videoCountKey = Text("VideoCountKey");
        m_PromotionKey = Text("PromotionKey");
        m_canWatchVideoCount = Number("CanWatchVideoCount");
        m_hasWatchedVideoCount = Number("HasWatchedVideoCount");
        m_TutorialReward = Flag("TutorialReward");
        m_replayCheckOn = Flag("ReplayCheckOn");
        m_Login_Success = Number("LoginSuccess");
        m_PushMapCount = Number("PushMapCount");
        m_freeResurge = Number("FreeResurgeCount");
        m_giftTime = Text("GiftTime");
        m_hasBoughtedNewPlayerGift = Text("HasBoughtedNewPlayerGift");
        LoadTexts("GiftItemsBought", m_giftItemsBought);
        m_data = data;
        SaveGameManager.LocalPlayerName = Text("PlayerName");
        PostLoad();

        string Text(string key) => HashtableUtils.GetString(data, key, "");
        int Number(string key) => HashtableUtils.GetInt(data, key, 0);
        bool Flag(string key) => HashtableUtils.GetBool(data, key, false);

        void LoadNumbers(string key, Dictionary<string, int> numbers)
        {
            foreach (var (name, value) in HashtableUtils.GetHashtable(data, key))
                if (value is not null) numbers[name] = value is double number ? HashtableUtils.ToInt(number) : throw new FormatException($"The save game's \"{key}\" holds no number for {name}.");
        }

        void LoadTexts(string key, List<string> texts)
        {
            foreach (var value in HashtableUtils.GetArrayList(data, key))
            {
                if (value is not string text) throw new FormatException($"The save game's \"{key}\" holds something other than text.");
                if (text.Length > 0) texts.Add(text);
            }
        }
    }

    // As any list, but looking for doubles by the set of ids.
    void LoadTransactions(List<object?> data)
    {
        foreach (var entry in data)
        {
            if (entry is not Dictionary<string, object?> table) throw new FormatException("The save game holds a transaction that is no table.");
            var transaction = new SaveGameTransaction();
            transaction.FromHashtable(table);
            if (m_transactionIds.Add(transaction.id!)) m_transactions.Add(transaction);
        }
    }
}
