/*
 * Looks up and changes the player's named numbers and texts, goals, missions, friends, news and
 * rewards. A method that finds something to change usually raises m_modifications, and one that
 * finds none returns early. The mission methods search through GetMission and give up on an
 * unknown id, so CreateMission has to come first. Scores and ratings stay marked as unsent until
 * the server's task is confirmed: the Submit methods queue tasks with OnlineManager, and
 * SetHighScoreSubmitted and SetMissionRatingSubmitted clear the mark. ApplyLocalChanges and
 * FoldInStranger call some of these methods while profiles are joined.
 */
namespace Vornhale.Game;

// What the player has reached, seen and chosen.
public sealed partial class SaveGame
{
    // ---- numbers by name ----

    public void SetProperty(string key, int value)
    {
        // A missing key is not the same as 0: setting 0 for a new key stores it and counts as a
        // change, and HasProperty is true from then on.
        if (Properties.TryGetValue(key, out var old) && old == value) return;
        Properties[key] = value;
        m_modifications++;
    }

    public int GetProperty(string key, int defaultValue = 0) => Properties.GetValueOrDefault(key, defaultValue);

    public bool HasProperty(string key) => Properties.ContainsKey(key);

    public void DeleteProperty(string key)
    {
        if (Properties.Remove(key)) m_modifications++;
    }

    // ---- texts by name ----

    SaveGameString? FindString(string key)
    {
        foreach (var text in m_strings)
            if (text.key == key) return text;
        return null;
    }

    /// <summary>
    /// Setting the value that a text already has changes nothing, so its timestamp keeps telling
    /// when the value last changed.
    /// </summary>
    public void SetString(string key, string? value)
    {
        var text = FindString(key);
        if (text is not null && text.value == value) return;
        if (text is null)
        {
            text = new SaveGameString { key = key };
            m_strings.Add(text);
            // The list is kept in order here and in ApplyLocalChanges. Only a new text needs this,
            // as later calls find it by its key and change it in place.
            m_strings.Sort();
        }
        text.value = value;
        text.timestamp = TimeUtils.GetCurrentUnixTimestamp();
        m_modifications++;
    }

    /// <summary>
    /// The default is only for a key that is missing. A text that is there with the value null
    /// gives "" instead.
    /// </summary>
    public string GetString(string key, string defaultValue = "") => FindString(key) is { } text ? text.value ?? "" : defaultValue;

    public bool HasString(string key) => FindString(key) is not null;

    public void DeleteString(string key)
    {
        if (FindString(key) is not { } text) return;
        m_strings.Remove(text);
        m_modifications++;
    }

    // ---- items and challenges ----

    public SaveGameItem GetItem(string itemName)
    {
        if (!m_items.TryGetValue(itemName, out var item)) m_items[itemName] = item = new SaveGameItem();
        return item;
    }

    public SaveGameChallenge GetChallenge(string challengeName)
    {
        if (!m_challenges.TryGetValue(challengeName, out var challenge)) m_challenges[challengeName] = challenge = new SaveGameChallenge();
        return challenge;
    }

    /// <summary>
    /// Sets the total of a goal, not an increase. The share earned under the current record is
    /// noted as well, so that FoldIn can join two states without counting the same progress twice.
    /// </summary>
    public void SetChallengeValue(string name, int value)
    {
        var goal = GetChallenge(name);
        if (goal.value == value) return;
        // Has to come before the total is overwritten, as the share is the difference between new
        // and old. If a goal goes from 10 to 13 while the current number is 7 and the first is 4,
        // 3 is added under 7. While the first record is the current one, only the total changes.
        if (m_devices.Count > 0 && CurrentNumber != FirstNumber) goal.AddTo(CurrentNumber, value - goal.value);
        Change(ref goal.value, value);
    }

    /// <summary>
    /// Asking for an unknown goal adds an entry for it, as GetChallenge does.
    /// </summary>
    public int GetChallengeValue(string name) => GetChallenge(name).value;

    public void SetChallengeIsNew(string name, bool isNew) => Change(ref GetChallenge(name).isNew, isNew);

    public bool GetChallengeIsNew(string name) => GetChallenge(name).isNew;

    public void SetChallengeIsFinalised(string name, bool isFinalised) => Change(ref GetChallenge(name).isFinalised, isFinalised);

    public bool GetChallengeIsFinalised(string name) => GetChallenge(name).isFinalised;

    // ---- missions ----

    public List<SaveGameMission> Missions => m_missions;

    public SaveGameMission? GetMission(string missionId)
    {
        foreach (var mission in m_missions)
            if (mission.Id == missionId) return mission;
        return null;
    }

    /// <summary>
    /// Finds the mission or makes it, and brings its leaderboard in line with the given units and
    /// sorting. A known mission keeps its runs, medals and ratings even if those two have changed.
    /// </summary>
    public SaveGameMission CreateMission(string missionId, LeaderboardUnits units, LeaderboardSorting sorting)
    {
        var mission = GetMission(missionId);
        if (mission is null)
        {
            mission = new SaveGameMission(missionId, units, sorting);
            m_missions.Add(mission);
            m_modifications++;
        }
        var board = mission.Leaderboard;
        if (board.Units != units || board.Sorting != sorting)
        {
            (board.Units, board.Sorting) = (units, sorting);
            m_modifications++;
        }
        return mission;
    }

    /// <summary>
    /// Returns the medal that is there already, so it can be called repeatedly. Returns null if the
    /// mission is unknown.
    /// </summary>
    public SaveGameMedal? CreateMedal(string missionId, string medalId)
    {
        if (GetMission(missionId) is not { } mission) return null;
        if (SaveGameMedal.Find(mission.Medals, medalId) is { } known) return known;
        var medal = new SaveGameMedal(medalId);
        mission.Medals.Add(medal);
        m_modifications++;
        return medal;
    }

    /// <summary>
    /// Unlike GetStartingMount, this makes no record. SetMedalIsFinalised therefore has no effect
    /// until CreateMedal has been called for the medal.
    /// </summary>
    public SaveGameMedal? GetMedal(string missionId, string medalId) =>
        GetMission(missionId) is { } mission ? SaveGameMedal.Find(mission.Medals, medalId) : null;

    public void SetMedalIsFinalised(string missionId, string medalId, bool isFinalised)
    {
        if (GetMedal(missionId, medalId) is not { } medal || medal.IsFinalised == isFinalised) return;
        medal.IsFinalised = isFinalised;
        m_modifications++;
    }

    public bool GetMedalIsFinalised(string missionId, string medalId) => GetMedal(missionId, medalId) is { IsFinalised: true };

    /// <summary>Finds the record of a starting mount, or makes one. Returns null for a mission that the save game does not know.</summary>
    public SaveGameStartingMount? GetStartingMount(string missionId, string startingMountId)
    {
        if (GetMission(missionId) is not { } mission) return null;
        if (SaveGameStartingMount.Find(mission.StartingMounts, startingMountId) is { } known) return known;
        var mount = new SaveGameStartingMount(startingMountId);
        mission.StartingMounts.Add(mount);
        m_modifications++;
        return mount;
    }

    public void SetStartingMountIsFinalised(string missionId, string startingMountId, bool isFinalised)
    {
        if (GetStartingMount(missionId, startingMountId) is not { } mount || mount.IsFinalised == isFinalised) return;
        mount.IsFinalised = isFinalised;
        m_modifications++;
    }

    /// <summary>
    /// For a known mission, merely asking makes a record for the mount and counts as a change,
    /// because GetStartingMount adds what it cannot find.
    /// </summary>
    public bool GetStartingMountIsFinalised(string missionId, string startingMountId) =>
        GetStartingMount(missionId, startingMountId) is { IsFinalised: true };

    public int GetMissionRating(string missionId) => GetMission(missionId)?.Rating ?? SaveGameRating.InvalidValue;

    /// <summary>
    /// Whether there is something to send is read from RatingRequiresSubmit after the rating has
    /// been assigned. If not, the change is neither counted nor submitted.
    /// </summary>
    public void SetMissionRating(string missionId, int rating)
    {
        if (GetMission(missionId) is not { } mission) return;
        mission.Rating = rating;
        if (!mission.RatingRequiresSubmit) return;
        m_modifications++;
        SubmitMissionRating(mission);
    }

    public void SubmitMissionRatings()
    {
        foreach (var mission in m_missions)
            if (mission.RatingRequiresSubmit) SubmitMissionRating(mission);
    }

    static void SubmitMissionRating(SaveGameMission mission)
    {
        // Without an OnlineManager nothing is queued, but the mission stays marked, so a later
        // call of SubmitMissionRatings picks it up.
        if (OnlineManager.Instance is not { } online) return;
        var task = online.FindTask<OnlineTask_SubmitMissionRating>(t => t.MissionId == mission.Id);
        // At most one new task is made per mission. A task that is still waiting takes over the
        // new rating. One in any other state is left alone, and the mission keeps its mark.
        if (task is null) online.AddTask(new OnlineTask_SubmitMissionRating(mission.Id!, mission.Rating));
        else if (task.Status == OnlineTaskStatus.Waiting) task.Rating = mission.Rating;
    }

    /// <summary>
    /// The rating must still be the one that was sent. If 3 is confirmed after the player has
    /// changed it to 5, the mark stays, and 5 can still be submitted.
    /// </summary>
    public void SetMissionRatingSubmitted(string missionId, int rating)
    {
        if (GetMission(missionId) is not { RatingRequiresSubmit: true } mission || mission.Rating != rating) return;
        mission.RatingRequiresSubmit = false;
        m_modifications++;
    }

    /// <summary>
    /// Only a greater distance is kept. The distance of a new run can be passed without comparing
    /// it first.
    /// </summary>
    public void UpdateBestDistance(string missionId, int distance)
    {
        if (GetMission(missionId) is not { } mission || distance <= mission.BestDistance) return;
        mission.BestDistance = distance;
        m_modifications++;
    }

    public int GetBestDistance(string missionId) => GetMission(missionId)?.BestDistance ?? 0;

    public SaveGameLeaderboard? GetLeaderboard(string missionId) => GetMission(missionId)?.Leaderboard;

    /// <summary>
    /// Returns false, and adds nothing, if the mission is unknown.
    /// </summary>
    public bool AddLeaderboardEntry(string missionId, SaveGameLeaderboardEntry entry)
    {
        if (GetLeaderboard(missionId) is not { } board) return false;
        board.AddEntry(entry);
        m_modifications++;
        OnlineManager.Instance?.TellOfRun(missionId);
        return true;
    }

    /// <summary>Changes the name and face under which a run is listed.</summary>
    public void SignLeaderboardEntry(SaveGameLeaderboardEntry entry, string playerName, string iconName)
    {
        (entry.PlayerName, entry.IconName) = (playerName, iconName);
        m_modifications++;
    }

    /// <summary>Sends the best score of each mission to the server, unless the server knows it already. While nobody is logged in, nothing is sent.</summary>
    public void SubmitHighScores()
    {
        foreach (var mission in m_missions) SubmitHighScore(mission);
    }

    static void SubmitHighScore(SaveGameMission mission)
    {
        if (OnlineManager.Instance is not { IsLoggedIn: true } online) return;
        // The count is checked before entry 0 is read, as the board may be empty. Entry 0 is taken
        // as the best run, and it is the only one that is sent.
        if (mission.Leaderboard is not { EntryCount: > 0 } board || board.GetEntry(0) is not { IsSubmitted: false } best) return;
        // A task for the same mission and score is not queued twice. A better score gets a task of
        // its own, even if one for the old score is still there.
        if (online.FindTask<OnlineTask_SubmitHighScore>(task => task.MissionId == mission.Id && task.Score == best.Score) is not null) return;
        online.AddTask(new OnlineTask_SubmitHighScore(mission.Id!, best.Score, best.Difficulty, best.ExtraData));
    }

    /// <summary>
    /// Marks the best run only if it has the confirmed score. If 900 is confirmed after a run with
    /// 1200 has taken the first place, the 1200 stays unsent.
    /// </summary>
    public void SetHighScoreSubmitted(string missionId, int score)
    {
        if (GetLeaderboard(missionId) is not { EntryCount: > 0 } board || board.GetEntry(0) is not { IsSubmitted: false } best || best.Score != score) return;
        best.IsSubmitted = true;
        m_modifications++;
    }

    /// <summary>Submits the best score of a mission again, for a server that has lost it, for example because it was restored from a backup.</summary>
    public void SubmitHighScoreAgain(string missionId)
    {
        if (GetMission(missionId) is not { Leaderboard.EntryCount: > 0 } mission) return;
        // Has to be cleared first, as SubmitHighScore skips a run that counts as submitted. If
        // nobody is logged in, the run stays unsent until SubmitHighScores is called again.
        mission.Leaderboard.GetEntry(0).IsSubmitted = false;
        m_modifications++;
        SubmitHighScore(mission);
    }

    /// <summary>Marks all scores and ratings as not submitted, as the server has none yet for a player with a new id.</summary>
    public void ForgetSubmissions()
    {
        foreach (var mission in m_missions)
        {
            mission.Leaderboard.ForEach(static run => ((SaveGameLeaderboardEntry)run).IsSubmitted = false);
            // A mission without a rating has nothing to send. Nothing is queued here: that is left
            // to SubmitHighScores and SubmitMissionRatings.
            mission.RatingRequiresSubmit = mission.Rating != SaveGameRating.InvalidValue;
        }
        m_modifications++;
    }

    // ---- people and news ----

    public List<SaveGameFriend> Friends => m_friends;

    public void AddFriend(string playerId, string playerName)
    {
        // Refuses an empty id, the player's own last id and a friend who is on the list already.
        // Without an OnlineManager, the own id is not known and cannot be compared.
        if (string.IsNullOrEmpty(playerId) || playerId == OnlineManager.Instance?.LastPlayerId || m_friends.Exists(f => f.id == playerId)) return;
        m_friends.Add(new SaveGameFriend { id = playerId });
        m_modifications++;
        OnlineManager.Instance?.TellOfFriend();
    }

    public void RemoveFriend(string playerId)
    {
        if (m_friends.RemoveAll(f => f.id == playerId) > 0) m_modifications++;
    }

    /// <summary>
    /// Puts the name at the front of the list, or moves it there if it is known.
    /// </summary>
    public void AddRecentPlayerName(string playerName)
    {
        // Comes before the search, so that the name is compared in the form in which it is stored.
        playerName = StringUtils.StripUnicodeSurrogates(playerName);
        // Removed before it is inserted: Remove takes the first match, which would otherwise be
        // the new entry.
        RecentPlayerNames.Remove(playerName);
        RecentPlayerNames.Insert(0, playerName);
        if (IsStandIn && !Preferences.IsAskingStranger) NameMeanwhile = playerName;
        m_modifications++;
        TrimRecentPlayerNames();
    }

    public void TrimRecentPlayerNames()
    {
        // Of equal names, the one nearest the front stays: A, B, A, C becomes A, B, C. The loop
        // runs backwards, so that a removal does not shift the entries still to be checked.
        for (var i = RecentPlayerNames.Count - 1; i > 0; i--)
            if (RecentPlayerNames.IndexOf(RecentPlayerNames[i]) < i) RecentPlayerNames.RemoveAt(i);
        if (RecentPlayerNames.Count <= MaxRecentPlayerNames) return;
        RecentPlayerNames.RemoveRange(MaxRecentPlayerNames, RecentPlayerNames.Count - MaxRecentPlayerNames);
        m_modifications++;
    }

    public void MarkNewsItemViewed(string newsItemId)
    {
        if (ViewedNewsItemIds.Contains(newsItemId)) return;
        ViewedNewsItemIds.Add(newsItemId);
        m_modifications++;
    }

    // ---- rewards ----

    public List<SaveEventRewardData> EventRewardDataList
    {
        get => m_eventRewardDataList;
        set => Write(ref m_eventRewardDataList, value);
    }

    /// <summary>
    /// Returns the list itself. Whoever changes it directly has to see to m_modifications on their
    /// own.
    /// </summary>
    public List<SaveEventRewardData> GetEventRewardData() => m_eventRewardDataList;

    /// <summary>Adds an event to the list. The event with the index 0 begins a new list, so the old one is cleared first.</summary>
    public void AddEventRewardData(SaveEventRewardData data)
    {
        // Checked before the index, so that adding a known first event again does not clear the
        // list that it began.
        if (m_eventRewardDataList.Contains(data)) return;
        if (data.index == 0) m_eventRewardDataList.Clear();
        m_eventRewardDataList.Add(data.Copy());
        m_modifications++;
    }

    /// <summary>
    /// Adds the event if it is missing, then takes over its signTimes.
    /// </summary>
    public void ModifyEventRewardData(SaveEventRewardData data)
    {
        AddEventRewardData(data);
        // Relies on the call before it: without an equal entry, IndexOf would give -1 and the
        // access would throw. An event must therefore be equal to its own copy.
        var own = m_eventRewardDataList[m_eventRewardDataList.IndexOf(data)];
        Change(ref own.signTimes, data.signTimes);
    }

    public bool HasPendingRewards() => m_pendingRewards.Count > 0;

    public List<SaveGamePendingReward> GetPendingRewards() => m_pendingRewards;

    public SaveGamePendingReward? GetPendingReward(string transactionId)
    {
        foreach (var reward in m_pendingRewards)
            if (reward.transactionId == transactionId) return reward;
        return null;
    }

    public bool HasPendingReward(string transactionId) => GetPendingReward(transactionId) is not null;

    /// <summary>
    /// The transaction id identifies the reward, so an empty one is refused, and a second reward
    /// with the same id is ignored in favour of the first. This only notes the reward: coins and
    /// items are not touched.
    /// </summary>
    public void AddPendingReward(string transactionId, string itemName, int itemCount, string reason, bool receive)
    {
        if (string.IsNullOrEmpty(transactionId) || HasPendingReward(transactionId)) return;
        m_pendingRewards.Add(new SaveGamePendingReward
        {
            transactionId = transactionId, itemName = itemName ?? "", itemCount = itemCount, reason = reason ?? "", receive = receive,
        });
        m_modifications++;
    }

    public void RemovePendingReward(string transactionId)
    {
        if (GetPendingReward(transactionId) is not { } reward) return;
        m_pendingRewards.Remove(reward);
        m_modifications++;
    }

    // ---- gifts ----

    public void AddGiftItemBought(string name)
    {
        if (GetGiftItemStatus(name)) return;
        GiftItemsBought.Add(name);
        m_modifications++;
    }

    /// <summary>Whether this gift was taken, or this collection bought.</summary>
    public bool GetGiftItemStatus(string name) => GiftItemsBought.Contains(name);

    public bool QGiftBag => GetGiftItemStatus("Item_Gift_Fresh");
}
