/*
 * Fills the panel beside the map for m_currentMission and answers its buttons. FillPanel runs from
 * OnStateUpdated when the camera has nearly arrived, and again after a purchase. It switches the
 * optional parts off, then lets the method for the current mode switch on what applies. AddInfo
 * stacks those parts from top to bottom with the shared cursor m_infoY, so the order of its calls
 * is the order on screen. Three of the tabs fill themselves when they are selected.
 */
namespace Vornhale.Gui;

// What it tells of the mission chosen, and what one can do with it.
public sealed partial class GUIPiece_HubMission
{
    /// <summary>
    /// Stays in the same order as mission.startingMounts, so that an index into one fits the other.
    /// ShowStartingMounts takes a filled list as a sign that its work is done.
    /// </summary>
    readonly List<GUIElement_HubMissionStartingMount> m_startingMounts = [];
    Tab[] m_tabs = [];
    /// <summary>
    /// Null while no tab is open; ShowTabs then falls back to infoTab.
    /// </summary>
    Tab? m_currentTab;
    /// <summary>
    /// SetMission clears it, so the leaderboard is set up at most once for each choice of a
    /// mission.
    /// </summary>
    bool m_isLeaderboardSet;
    float m_infoY;

    void FillPanel()
    {
        if (m_currentMission is not { } mission) return;
        GUITransitionUtils.ShowAll(mainTransitions);
        GUIUtils.SetTerm(missionNameLabel, mission.DisplayName);
        GUIUtils.SetSprite(missionIconSprite, mission.IconName);
        // The fill methods only switch parts on. Without this step the buy part of a locked place
        // would stay up for the unlocked one chosen next.
        foreach (var element in new[] { multiplayerTypeObject, starCountObject, medalObject, timeRemainingObject, buyObject, eventClosedObject })
            element?.SetActive(false);
        if (missionTitleBackground is not null)
            missionTitleBackground.width = m_mode == Mode.Multiplayer ? multiplayerMissionTitleBackgroundWidth : normalMissionTitleBackgroundWidth;
        foreach (var tab in m_tabs) EnableTab(tab, IsUseful(tab));
        SetShown(GUIPiece.Get<GUIPiece_HubCoinCount>(), m_mode == Mode.Main);
        SetShown(GUIPiece.Get<GUIPiece_HubTokenCount>(), m_mode == Mode.Events);
        // Has to be reset before the switch below, or the parts would start where the last filling
        // ended.
        m_infoY = infoElementStartPos;
        switch (m_mode)
        {
            case Mode.Main: FillPlace(mission); break;
            case Mode.Events: FillEvent(mission); break;
            case Mode.Multiplayer: FillMatch(mission); break;
        }
        // The height runs from the background's own Y down to the cursor, plus the padding. With
        // the background at 0 and m_infoY at -264 it is 0 - (-264 - 40) = 304.
        if (infoTabBackground is { } ground) ground.height = MathF.Round(ground.Object.LocalPosition.Y - (m_infoY - infoElementEndPadding));
        buttonMessageTransition?.SnapHide();
    }

    static void SetShown(GUIPiece? counter, bool isShown)
    {
        if (isShown) counter?.Show();
        else counter?.Hide();
    }

    /// <summary>
    /// Places have no rating and events no starting mounts; games for several players show no tabs
    /// at all.
    /// </summary>
    bool IsUseful(Tab tab) => m_mode switch
    {
        Mode.Main => tab != ratingTab,
        Mode.Events => tab != startingMountsTab,
        _ => false,
    };

    void FillPlace(Mission mission)
    {
        starRef?.GetInstance<GUIElement_CommonStar>()?.Setup(mission.CurrentStars, mission.MaxStars);
        AddInfo(starCountObject, starCountHeight);
        AddBestScore(mission);
        AddDescription(mission);
        if (goButton is not null) goButton.IsDisabled = !mission.Unlocked;
        if (!mission.Unlocked)
        {
            // Coins equal to the cost are enough, as only a smaller sum disables the button.
            if (buyButton is not null) buyButton.IsDisabled = SaveGameManager.Coins < mission.CoinCost;
            if (buyCoinCountLabel is not null) buyCoinCountLabel.text = mission.CoinCost.ToString("N0", Localisation.NumberFormat);
            AddInfo(buyObject, buyObjectHeight);
        }
        // Must come before ShowTabs: if the starting mounts tab is the open one,
        // ShowStartingMounts would return early on the last mission's elements.
        ClearStartingMounts();
        ShowTabs();
    }

    void FillEvent(Mission mission)
    {
        AddDescription(mission);
        // A missing event counts as closed, which is also why m_currentEvent cannot be null in the
        // branch below.
        var isOpen = m_currentEvent is { IsOpen: true };
        if (isOpen)
        {
            timeRemaining.Write(timeRemainingLabel, m_currentEvent!.HoursUntilClose);
            AddInfo(timeRemainingObject, timeRemainingHeight);
        }
        else
        {
            AddInfo(eventClosedObject, eventClosedHeight);
        }
        if (goButton is not null) goButton.IsDisabled = !isOpen || SaveGameManager.Tokens < 1;
        ShowTabs();
    }

    void FillMatch(Mission mission)
    {
        // Starts disabled; OnStateUpdated then sets it from CanMatchStart on each update in Idle.
        if (goButton is not null) goButton.IsDisabled = true;
        multiplayerInfoTransition?.Show();
        if (multiplayerInfoLabel is not null) multiplayerInfoLabel.text = mission.Description;
        AddDescription(mission);
        if (m_countdown != NoCountdown) ShowCountdown();
    }

    /// <summary>Puts a part of the description below the last one.</summary>
    void AddInfo(SceneObject? element, float height)
    {
        // A part that is not set takes up no room, so the next one moves into its place.
        if (element is null) return;
        element.SetActive(true);
        element.LocalPosition = element.LocalPosition with { Y = m_infoY };
        // From the default start of -44, a part 200 high with a spacing of 20 leaves the cursor at
        // -264.
        m_infoY -= infoElementSpacing + height;
    }

    void AddBestScore(Mission mission)
    {
        // Without an entry the medal part stays off, as FillPanel left it.
        if (SaveGameManager.GetLeaderboard(mission.MissionId) is not { EntryCount: > 0 } board) return;
        var medal = mission.GetBestAchievedMedal();
        GUIUtils.SetSprite(medalSprite, medal?.IconName, medal is not null);
        var score = board.GetEntry(0).Score;
        if (highScoreLabel is not null) highScoreLabel.text = board.Units.FormatScore(score);
        var units = LeaderboardManager.Instance?.GetUnitsString(board.Units, score) ?? "";
        GUIUtils.SetTerm(highScoreUnitsLabel, units);
        // The units label goes off for unit kind 0 and when there is no text for the units.
        highScoreUnitsLabel?.Object.SetActive(board.Units != 0 && units.Length > 0);
        AddInfo(medalObject, medalHeight);
    }

    void AddDescription(Mission mission)
    {
        if (missionDescriptionLabel is not { } label) return;
        // The text goes in first because the height is read from the label afterwards.
        label.text = mission.Description;
        AddInfo(label.Object, label.LocalRect.Height);
    }

    // ---- tabs ----

    void ShowTabs()
    {
        GUITransitionUtils.ShowAll(tabTransitions);
        SelectTab(m_currentTab ?? infoTab, force: true);
    }

    void OnTabButtonClicked(GUIButton button)
    {
        SendUserInteractedEvent();
        // The button's own flag decides: if the press left it unselected, null is passed and no
        // tab is chosen.
        if (Array.Find(m_tabs, tab => tab.button == button) is { } tab) SelectTab(button.IsSelected ? tab : null, force: false);
    }

    void SelectTab(Tab? tab, bool force) => MissionTab.Select(ref m_currentTab, tab, force);

    void EnableTab(Tab tab, bool isEnabled)
    {
        tab.button?.Object.SetActive(isEnabled);
        // Only an open tab needs closing. Setting m_currentTab to null at the end keeps ShowTabs
        // from choosing a tab whose button is hidden.
        if (isEnabled || tab != m_currentTab) return;
        if (tab.button is not null) tab.button.IsSelected = false;
        tab.transition?.SnapHide();
        m_currentTab = null;
    }

    void ShowStartingMounts()
    {
        // Builds the elements on the first opening of the tab and keeps them until
        // ClearStartingMounts.
        if (m_startingMounts.Count > 0 || startingMountElement is null || startingMountsGrid is not { } grid || m_currentMission is not { } mission) return;
        var selected = mission.GetSelectedStartingMountIndex();
        for (var i = 0; i < mission.startingMounts.Count; i++)
        {
            var element = startingMountElement.Object.Copy(grid.Object).Get<GUIElement_HubMissionStartingMount>()!;
            element.MissionStartingMount = mission.startingMounts[i];
            element.IsSelected = i == selected;
            GUIUtils.Listen(element.button, OnStartingMountClicked);
            m_startingMounts.Add(element);
        }
        grid.Reposition();
    }

    void OnStartingMountClicked(GUIButton button)
    {
        if (m_currentMission is not { } mission) return;
        // The old selection is read before SelectStartingMount changes it, so that its element can
        // be unmarked.
        var (index, selected) = (m_startingMounts.FindIndex(one => one.button == button), mission.GetSelectedStartingMountIndex());
        // Turns away an unknown button, the mount already chosen and one that is not finalised.
        if (index < 0 || index == selected || !mission.startingMounts[index].IsFinalised) return;
        if (selected < m_startingMounts.Count) m_startingMounts[selected].IsSelected = false;
        mission.SelectStartingMount(index);
        m_startingMounts[index].IsSelected = true;
        mission.startingMounts[index].SendVOEvent2D(VOEvent.Select);
    }

    void ClearStartingMounts()
    {
        foreach (var element in m_startingMounts) element.Object.Destroy();
        m_startingMounts.Clear();
    }

    void ShowRating()
    {
        if (m_currentMission is { } mission) MissionRating.Show(ratings, mission);
    }

    void OnRatingButtonClicked(GUIButton button)
    {
        if (m_currentMission is { } mission) MissionRating.Choose(ratings, button, mission);
    }

    void ShowLeaderboard()
    {
        if (m_isLeaderboardSet || m_currentMission is not { } mission || leaderboardRef?.GetInstance<GUILeaderboard>() is not { } board) return;
        // Set only once a board instance was found, so a missing one is tried again when the tab
        // is next selected.
        m_isLeaderboardSet = true;
        board.Setup(LeaderboardManager.Instance?.GetLeaderboardGroup(mission.MissionId), board.LeaderboardScope, null);
    }

    // ---- buying and going ----

    /// <summary>Only what is locked is sold, so that a second press pays nothing.</summary>
    void OnBuyButtonClicked(GUIButton button)
    {
        SendUserInteractedEvent();
        if (m_currentMission is not { } mission || !mission.Buy()) return;
        // Reads Unlocked anew, so the buy part and the go button follow the purchase.
        FillPanel();
        MissionManager.Instance?.SelectMainMission(mission, startAutomatically: false);
    }

    void OnGoButtonClicked(GUIButton button)
    {
        SendUserInteractedEvent();
        switch (m_mode)
        {
            case Mode.Multiplayer: StartMatch(); break;
            case Mode.Events when m_currentEvent is { IsOpen: true, Mission: { } mission }:
                // Counted again at the press, since the sum may have changed after the panel was
                // filled.
                if (SaveGameManager.Tokens < 1) OpenOutOfTokens();
                else EventTickets.Start(mission, 1);
                break;
            case Mode.Main when m_currentMission is { } place:
                if (place.Unlocked) MissionManager.Instance?.SelectMainMission(place, startAutomatically: false);
                else SelectTab(infoTab, force: false);
                break;
        }
    }

    /// <summary>
    /// The same button starts and cancels: a press during the countdown calls the start off, and a
    /// press in the lobby asks for it or tells what is lacking.
    /// </summary>
    void StartMatch()
    {
        if (NetClient.Instance?.ClientBlackboard is not { } match) return;
        if (match.ScreenState == BlackboardScreenState.Countdown)
        {
            match.CancelStartGame();
        }
        else if (match.ScreenState == BlackboardScreenState.Lobby && CanMatchStart)
        {
            if (goButton is not null) goButton.IsSelected = true;
            match.RequestStartGame();
        }
        else if (match.ScreenState == BlackboardScreenState.Lobby)
        {
            // Too few players is told first; players who are not ready are named only when there
            // are enough of them.
            GUIUtils.SetTerm(buttonMessageLabel, match.HasEnoughPlayers ? multiplayerPlayersNotReadyText : multiplayerNeedPlayersText);
            buttonMessageTransition?.Show();
        }
    }
}
