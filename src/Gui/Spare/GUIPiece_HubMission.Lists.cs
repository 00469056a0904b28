/*
 * Fills the thumbnail list for one of three modes, main missions, events or multiplayer, and keeps
 * the selection in step with it. Each Show method clears the list through Begin and adds rows
 * through Add. Events arrive later through OnEventsLoaded, which leads to an error, an empty
 * notice, the popup for missing tokens or UpdateEvents. In multiplayer the client's blackboard
 * decides which mission is selected, so clicks write to it instead of selecting directly.
 */
namespace Vornhale.Gui;

// Which missions there are to choose from.
public sealed partial class GUIPiece_HubMission
{
    public void ShowMainMissions()
    {
        // Does nothing while the piece is showing, so it must be hidden before another mode can be
        // opened.
        if (IsShowing || MissionManager.Instance is not { } missions) return;
        Begin(Mode.Main);
        for (var i = 0; i < missions.mainMissions.Count; i++) Add(missions.mainMissions[i], i)?.SetupLocation(missions.mainMissions[i]);
        thumbnailList?.UpdateElementPositions();
        if (missions.CurrentMainMission is { } current) SetMission(current, null);
        thumbnailsTransition?.Show();
        Show();
    }

    public void ShowEventMissions()
    {
        if (IsShowing || MissionManager.Instance is not { } missions) return;
        Begin(Mode.Events);
        eventsLoadingTransition?.Show();
        thumbnailsTransition?.Hide();
        // Subscribed before LoadEvents is called, so a result that comes back at once is not
        // missed.
        missions.EventsLoaded += OnEventsLoaded;
        Show();
        missions.LoadEvents();
    }

    public void ShowMultiplayerMissions()
    {
        if (IsShowing || MissionManager.Instance is not { } missions) return;
        Begin(Mode.Multiplayer);
        for (var i = 0; i < missions.multiplayerMissions.Count; i++) Add(missions.multiplayerMissions[i], i)?.SetupMultiplayer(missions.multiplayerMissions[i]);
        thumbnailList?.UpdateElementPositions();
        thumbnailsTransition?.Show();
        Show();
        // Without a client the list is still shown, only with no shared selection to follow.
        if (NetClient.Instance is not { } client) return;
        if (NetServer.Instance is { IsHosting: true } host)
        {
            // A host keeps its last mission if that is unlocked for itself or on the server's
            // blackboard; otherwise the choice falls back to the first in the list.
            if (m_lastMission is { Unlocked: false } last && !host.ServerBlackboard.UnlockedMissions.Contains(last.Name)) m_lastMission = null;
            m_lastMission ??= missions.multiplayerMissions.FirstOrDefault();
            if (m_lastMission is not null) client.ClientBlackboard.SetMission(m_lastMission.Name);
        }
        // Called once by hand to draw the present state, as the event below only reports later
        // changes.
        OnClientBlackboardUpdated(client.ClientBlackboard);
        client.BlackboardUpdated += OnClientBlackboardUpdated;
    }

    void Begin(Mode mode)
    {
        m_mode = mode;
        thumbnailList?.ClearElements();
    }

    GUIElement_HubMissionThumbnail? Add(Mission mission, int index)
    {
        // Rows start unselected and with the mission's own lock state; events and multiplayer
        // overwrite that lock afterwards.
        if (thumbnailList?.AddElement<GUIElement_HubMissionThumbnail>() is not { } thumbnail) return null;
        (thumbnail.SortIndex, thumbnail.IsSelected, thumbnail.IsUnlocked) = (index, false, mission.Unlocked);
        GUIUtils.Listen(thumbnail.button, OnThumbnailClicked);
        return thumbnail;
    }

    void OnThumbnailClicked(GUIButton button)
    {
        SendUserInteractedEvent();
        if (thumbnailList?.FindElement<GUIElement_HubMissionThumbnail>(one => one.button == button) is not { Mission: { } mission } thumbnail) return;
        // Outside multiplayer a locked mission can be selected too. In multiplayer a locked one is
        // ignored, and an unlocked one becomes selected here once OnClientBlackboardUpdated reads
        // its name.
        if (m_mode != Mode.Multiplayer) SetMission(mission, thumbnail.OnlineEvent);
        else if (thumbnail.IsUnlocked) NetClient.Instance?.ClientBlackboard.SetMission(mission.Name);
    }

    // ---- events ----

    public void OnEventsLoaded(List<OnlineEvent> events, OnlineClient.Result result)
    {
        // The answer may come after the player has moved on to another mode, whose list must not
        // be touched.
        if (m_mode != Mode.Events) return;
        var isOutOfTokens = noTokensTransition is { IsShowing: true };
        // An error that still comes with events is not a failure: those events are shown.
        m_hasFailed = result != OnlineClient.Result.OK && events.Count == 0;
        eventsLoadingTransition?.Hide();
        if (m_hasFailed)
            GUIUtils.SetTerm(eventsErrorReasonLabel, eventsErrorReasonText, GUIUtils.GetTermTranslation(OnlineClient.GetDisplayErrorMessage(result)));
        // While the popup is up only the outcome and its text are kept; CloseOutOfTokens uses
        // m_hasFailed to choose what to show.
        if (isOutOfTokens) return;
        eventsErrorTransition?.SetVisible(m_hasFailed, snap: false);
        noEventsTransition?.SetVisible(!m_hasFailed && events.Count == 0, snap: true);
        // An empty list is dealt with before tokens are checked, so the popup opens only when
        // there are events to play.
        if (events.Count == 0) thumbnailsTransition?.SnapHide();
        else if (SaveGameManager.Tokens < 1) OpenOutOfTokens();
        else UpdateEvents();
    }

    void UpdateEvents()
    {
        if (MissionManager.Instance is not { } missions || thumbnailList is not { } list) return;
        foreach (var one in missions.Events)
        {
            // Open events are always listed. A closed one is listed only when it has no hours left
            // and its mission has not been used.
            if (one.Mission is not { } mission || (!one.IsOpen && (one.HoursUntilClose > 0 || mission.HasBeenUsed))) continue;
            // An existing row is reused, so a refresh does not add the same event twice.
            var thumbnail = list.FindElement<GUIElement_HubMissionThumbnail>(row => row.Mission?.MissionId == one.Id) ?? Add(mission, 0);
            thumbnail?.SetupEvent(one);
            if (thumbnail is not null) thumbnail.IsUnlocked = one.IsOpen;
        }
        list.RemoveAllElements<GUIElement_HubMissionThumbnail>(row => row?.OnlineEvent is { } gone && !missions.Events.Contains(gone));
        list.SortElements<GUIElement_HubMissionThumbnail>(Compare);
        list.UpdateElementPositions();
        // The earlier choice holds while its event is still listed; after that comes the first
        // open and new event, then simply the first.
        if (m_lastEvent is null || !missions.Events.Contains(m_lastEvent))
            m_lastEvent = missions.Events.Find(one => one is { IsOpen: true, Mission.IsNew: true }) ?? missions.Events.FirstOrDefault();
        thumbnailsTransition?.Show();
        if (m_lastEvent?.Mission is { } chosen) SetMission(chosen, m_lastEvent);
    }

    /// <summary>Places first, then what is open by name, then what is closed, the latest first.</summary>
    static int Compare(GUIElement_HubMissionThumbnail a, GUIElement_HubMissionThumbnail b)
    {
        // Rows without an event come before those with one, and keep their SortIndex among
        // themselves.
        if (a.OnlineEvent is not { } first || b.OnlineEvent is not { } second)
            return a.OnlineEvent is null && b.OnlineEvent is null ? a.SortIndex.CompareTo(b.SortIndex) : a.OnlineEvent is null ? -1 : 1;
        // For closed events the larger number goes first: one at -2 hours stands above one at -30.
        if (first.IsOpen != second.IsOpen) return first.IsOpen ? -1 : 1;
        return first.IsOpen ? string.Compare(first.Mission?.DisplayName, second.Mission?.DisplayName, StringComparison.CurrentCulture)
            : second.HoursUntilClose.CompareTo(first.HoursUntilClose);
    }

    /// <summary>
    /// Remembers the current event as the last one before clearing the selection, so UpdateEvents
    /// can select it again once the popup closes.
    /// </summary>
    void OpenOutOfTokens()
    {
        if (noTokensTransition is not { IsShowing: false } popup) return;
        popup.Show();
        EventTickets.ShowOffer(noTokensAdvertButton, noTokensNoAdvertButtonTransition);
        GUITransitionUtils.HideAll(mainTransitions);
        GUITransitionUtils.HideAll(tabTransitions);
        foreach (var other in new[] { thumbnailsTransition, noEventsTransition, eventsLoadingTransition, eventsErrorTransition }) other?.Hide();
        (m_lastEvent, m_currentEvent, m_currentMission) = (m_currentEvent ?? m_lastEvent, null, null);
    }

    void CloseOutOfTokens()
    {
        if (noTokensTransition is not { IsShowing: true } popup) return;
        popup.Hide();
        // Picks up where loading stands: failed, nothing there yet, or ready to list.
        if (m_hasFailed) eventsErrorTransition?.Show();
        else if (MissionManager.Instance is not { Events.Count: > 0 }) eventsLoadingTransition?.Show();
        else UpdateEvents();
    }

    void OnAdvertButtonClicked(GUIButton button)
    {
        if (noTokensTransition is not { IsShowing: true }) return;
        EventTickets.Watch(tokensPerAdvert);
        CloseOutOfTokens();
    }

    // ---- a match ----

    static bool CanMatchStart => GUIScreen_HubVersus.HasEnoughMultiplayerPlayers() && GUIScreen_HubVersus.AreAllMultiplayerPlayersReady();

    public void OnClientBlackboardUpdated(ClientBlackboard clientBlackboard)
    {
        if (m_mode != Mode.Multiplayer) return;
        thumbnailList?.ForEachElement<GUIElement_HubMissionThumbnail>(row =>
        {
            // A mission counts as unlocked if the player owns it or the client's shared set names
            // it; with no client only the first can hold.
            if (row?.Mission is { } mission) row.IsUnlocked = mission.Unlocked || NetClient.Instance?.UnlockedMissions.Contains(mission.Name) == true;
        });
        if (thumbnailList?.FindElement<GUIElement_HubMissionThumbnail>(row => row.Mission?.Name == clientBlackboard.MissionName)?.Mission is { } chosen)
            SetMission(chosen, null);
    }

    public void SetMultiplayerCountdown(int countdown)
    {
        m_countdown = countdown;
        // The number is kept in any state, but drawn only when the piece is idle.
        if (m_state.State == State.Idle) ShowCountdown();
    }

    void ShowCountdown()
    {
        if (multiplayerCountdownLabel is not null) multiplayerCountdownLabel.text = m_countdown.ToString();
        multiplayerCountdownTransition?.Show();
        buttonMessageTransition?.Hide();
        if (goButton is not null) goButton.IsSelected = true;
    }

    public void ClearMultiplayerCountdown()
    {
        m_countdown = NoCountdown;
        multiplayerCountdownTransition?.Hide();
        if (goButton is not null) goButton.IsSelected = false;
    }
}
