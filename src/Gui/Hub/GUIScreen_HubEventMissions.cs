/*
 * Shows the open online events one at a time and starts the chosen one. OnOpening subscribes to
 * EventsLoaded and requests the list; the state machine, advanced by OnUpdate, then calls
 * ShowNextEvent, which picks an event and hands it to ShowEvent. That fills in the texts and the
 * picture and waits in LoadingEventResources before ShowingEvent. Browsing goes through
 * HidingEvent, with the wanted id kept in m_nextEventId until the header is gone. Play leads to
 * StartingEvent or OutOfTokens, and OnClosing sets Closing and removes the subscription.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The arcade cabinet with the current events.</summary>
public sealed partial class GUIScreen_HubEventMissions : GUIScreen
{
    public enum State
    {
        LoadingEvents = 0, LoadingEventResources = 1, ShowingEvent = 2, StartingEvent = 3, HidingEvent = 4,
        OutOfTokens = 5, NoEvents = 6, Error = 7, Closing = 8,
    }

    public string titleText = "";
    public GUITransition[] mainTransitions = [], tabTransitions = [];
    public GUIButton? goButton;
    public GUITransition? goButtonTransition;
    public Sound? goButtonClickedSound;
    public float startMissionDelay = 0.5f;

    public SceneObject? arcadePivot, arcadeShowNode, arcadeZoomNode;
    public EaseKind arcadeZoomEaseType = EaseKind.SineInOut;
    public float arcadeZoomDuration = 0.5f;
    public Picture? screenImageTexture;
    public int loadResourceFrameDelay = 3;

    public GUITouchInteraction? touchInteraction;
    public SceneObject? joystickTransform;
    public Vector3 joystickRotationAxis = Vector3.UnitY;
    public float joystickSpringDuration = 0.35f;
    public EaseKind joystickSpringEaseType = EaseKind.BounceOut;

    /// <summary>
    /// Angles of the joystick, in degrees. Tilting it beyond the second one moves on to another event. To move on again, the player first has to bring it back
    /// to between the two angles, or let go of it.
    /// </summary>
    public FloatRange joystickAngleNavigateThreshold = new(10, 25);

    public GUITransition? tokensToPlayTransition;
    public Label? tokensToPlayLabel;
    public SceneObject? header;
    /// <summary>
    /// The duration is also how long HidingEvent lasts before the next event is shown.
    /// </summary>
    public float headerTransitionOffset = 400, headerTransitionDuration = 0.5f;
    public EaseKind headerTransitionEaseType = EaseKind.QuintOut;
    public Label? missionNameLabel;
    public Sprite? missionIconSprite;
    public GUIButton? leftButton, rightButton;
    public GUITransition? leftButtonTransition, rightButtonTransition;
    public InfoTab infoTab = new();
    public RatingTab ratingTab = new();
    public LeaderboardsTab leaderboardsTab = new();

    public GUITransition? loadingIndicatorTransition;
    public float loadingIndicatorDelay = 0.75f;
    public GUITransition? noEventsTransition, errorTransition;
    public Label? eventsErrorReasonLabel;
    public string eventsErrorReasonText = "ERROR_CODE";
    public GUITransition? noTokensTransition;
    public GUIButton? noTokensAdvertButton, noTokensCloseButton;
    public GUITransition? noTokensNoAdvertButtonTransition;
    public int tokensPerAdvert = 3;

    public CameraTargetSettings cameraTargetSettings = new();
    public EaseKind cameraEaseType = EaseKind.QuintOut;
    public float cameraEaseDuration = 0.5f;

    readonly SimpleStateMachine<State> m_state = new();
    /// <summary>
    /// Holds only open events that have a mission, in the order in which Browse steps through them.
    /// ShowNextEvent and ShowEvent rely on this when they use Mission without a null check.
    /// </summary>
    readonly List<OnlineEvent> m_openEvents = [];
    OnlineEvent? m_currentEvent, m_startingEvent;
    /// <summary>
    /// Ids rather than events, as OnEventsLoaded refills the list and the event has to be found
    /// again in it.
    /// </summary>
    string m_lastEventId = "", m_nextEventId = "";
    int m_direction, m_frames;
    bool m_hasFailed, m_hasArrived, m_isSwinging, m_hasNavigated;
    Texture? m_picture;

    /// <summary>Whether there is an open event that is marked as new. No event ever is.</summary>
    public bool HasNewEvents => MissionManager.Instance?.Events.Exists(row => row is { IsOpen: true, Mission.IsNew: true }) == true;

    /// <summary>Chooses the event that is shown first when the screen next opens.</summary>
    public void SelectEvent(string eventId) => m_nextEventId = eventId;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_tabs = [infoTab, ratingTab, leaderboardsTab];
        (ratingTab.Selected, leaderboardsTab.Selected) = (OnRatingTabSelected, OnLeaderboardsTabSelected);
        foreach (var tab in m_tabs) GUIUtils.Listen(tab.button, OnTabButtonClicked);
        foreach (var rating in ratingTab.ratings) GUIUtils.Listen(rating.button, OnRatingButtonClicked);
        GUIUtils.Listen(goButton, _ => Play());
        GUIUtils.Listen(leftButton, _ => Browse(-1));
        GUIUtils.Listen(rightButton, _ => Browse(1));
        GUIUtils.Listen(noTokensAdvertButton, _ => WatchForTokens());
        GUIUtils.Listen(noTokensCloseButton, _ => CloseOutOfTokens());
        (m_state.StateEntered, m_state.StateExited, m_state.StateUpdated) = (OnStateEntered, OnStateExited, OnStateUpdated);
    }

    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget)
    {
        currentTarget.GlideToStart(initialTarget, GUIScreen_Hub.Fit(cameraTargetSettings), cameraEaseType, elapsedTime, cameraEaseDuration);
        return true;
    }

    // ---- coming and going ----

    public override void OnOpening()
    {
        base.OnOpening();
        GUIPiece.Get<GUIPiece_HubScreenTitle>()?.SetTitleText(titleText);
        GUIPiece.Get<GUIPiece_HubTokenCount>()?.Show();
        if (goButton is not null) goButton.IsSelected = false;
        (m_hasFailed, m_hasArrived, m_startingEvent) = (false, false, null);
        ReleasePicture();
        SetHeaderAlpha(0);
        PlaceCabinet(arcadeShowNode, 0);
        if (MissionManager.Instance is not { } missions) return;
        // Subscribed before LoadEvents, so that a list delivered during that call is not missed.
        // The flags are reset further up for the same reason: doing it later could erase the
        // arrival.
        missions.EventsLoaded += OnEventsLoaded;
        m_state.SetState(State.LoadingEvents, true);
        missions.LoadEvents();
    }

    public override void OnClosing()
    {
        base.OnClosing();
        // Leaving the old state hides its parts and, from ShowingEvent, stores m_lastEventId for
        // the next opening.
        m_state.SetState(State.Closing, false);
        if (m_currentTab is { } tab)
        {
            if (tab.button is not null) tab.button.IsSelected = false;
            tab.transition?.SnapHide();
            m_currentTab = null;
        }
        GUIPiece.Get<GUIPiece_HubTokenCount>()?.Hide();
        // OnOpening adds the handler each time, so without this it would run twice after the next
        // opening.
        if (MissionManager.Instance is { } missions) missions.EventsLoaded -= OnEventsLoaded;
        SaveGameManager.Save();
    }

    public override void OnClosed()
    {
        base.OnClosed();
        ReleasePicture();
    }

    public override bool OnBack()
    {
        switch (m_state.State)
        {
            case State.StartingEvent: return false;
            case State.OutOfTokens:
            // The condition belongs to Error alone. With an empty list, ShowNextEvent would lead
            // straight back to Error, so Back leaves the screen instead.
            case State.Error when m_openEvents.Count > 0:
                ShowNextEvent();
                return true;
            default: return GUIScreenManager.PopScreen();
        }
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        SwingJoystick();
        m_state.UpdateState();
    }

    // ---- which events there are ----

    void OnEventsLoaded(List<OnlineEvent> events, OnlineClient.Result result)
    {
        m_hasArrived = true;
        if (result != OnlineClient.Result.OK)
        {
            GUIUtils.SetTerm(eventsErrorReasonLabel, eventsErrorReasonText, GUIUtils.GetTermTranslation(OnlineClient.GetDisplayErrorMessage(result)));
            // A failure does not end the method: events that came with it are still listed, and
            // m_hasFailed matters only while the list is empty.
            m_hasFailed = true;
        }
        m_openEvents.Clear();
        foreach (var one in events)
            if (one is { IsOpen: true, Mission: not null }) m_openEvents.Add(one);
    }

    void ShowNextEvent()
    {
        if (m_openEvents.Count == 0)
        {
            m_state.SetState(m_hasFailed ? State.Error : m_hasArrived ? State.NoEvents : State.LoadingEvents, false);
            return;
        }
        var wanted = m_openEvents.Find(one => one.Id == m_nextEventId);
        // An id is used once. Left in place, it would win over m_lastEventId the next time too.
        m_nextEventId = "";
        if (wanted is null) m_direction = 0;
        // The order is the requested event, the last one shown, the first new one, then the first
        // in the list. If the last one is no longer listed and none is new, m_openEvents[0] is
        // shown.
        ShowEvent(wanted ?? m_openEvents.Find(one => one.Id == m_lastEventId) ?? m_openEvents.Find(one => one.Mission!.IsNew) ?? m_openEvents[0], m_direction);
    }

    void ShowEvent(OnlineEvent next, int direction)
    {
        // An event on display has to slide out first, so this call only notes the next one. After
        // headerTransitionDuration, ShowNextEvent calls again with the same event and direction.
        // For Browse(1) from A to B, A slides out towards negative X, then B comes in from
        // positive X.
        if (m_currentEvent is not null && m_state.State is State.ShowingEvent or State.LoadingEventResources)
        {
            if (next == m_currentEvent) return;
            (m_nextEventId, m_direction) = (next.Id, direction);
            HideEvent(-direction);
            return;
        }
        var mission = next.Mission!;
        (m_currentEvent, m_direction, m_isLeaderboardSet, mission.IsNew) = (next, direction, false, false);
        GUIUtils.SetTerm(missionNameLabel, mission.DisplayName);
        GUIUtils.SetSprite(missionIconSprite, mission.IconName);
        if (infoTab.descriptionLabel is not null) infoTab.descriptionLabel.text = mission.Description;
        infoTab.timeRemaining.Write(infoTab.timeRemainingLabel, next.HoursUntilClose);
        infoTab.objectiveList?.ClearElements();
        // Rows are added from the last medal to the first: three medals give the indexes 2, 1, 0.
        for (var i = mission.medals.Count - 1; i >= 0; i--) infoTab.objectiveList?.AddElement<GUIElement_HubMissionObjective>()?.Setup(mission.medals[i]);
        infoTab.objectiveList?.UpdateElementPositions();
        if (tokensToPlayLabel is not null) tokensToPlayLabel.text = mission.tokensToPlay.ToString();
        // With 2 tokens and a price of 3 the button is disabled. This is decided only when the
        // event is filled in, so Play compares again.
        if (goButton is not null) goButton.IsDisabled = SaveGameManager.Tokens < mission.tokensToPlay;
        // Forced because the tab may be the same while the event has changed. m_currentEvent and
        // m_isLeaderboardSet are set above, since the tab callbacks read them.
        SelectTab(m_currentTab ?? infoTab, force: true);
        // Has to come before m_picture is overwritten, or the old texture could no longer be
        // unloaded.
        ReleasePicture();
        m_picture = AssetManager.LoadAsset<Texture>("Textures/" + mission.imageName);
        if (screenImageTexture is not null) (screenImageTexture.texture, screenImageTexture.Enabled) = (m_picture, m_picture is not null);
        m_frames = 0;
        m_state.SetState(State.LoadingEventResources, true);
    }

    void HideEvent(int direction)
    {
        if (m_state.State == State.HidingEvent || m_currentEvent is null) return;
        SlideHeader(0, direction, 1, 0);
        ReleasePicture();
        m_state.SetState(State.HidingEvent, false);
    }

    void ReleasePicture()
    {
        // The picture is switched off before its texture is unloaded, so that it is not drawn
        // without it.
        if (screenImageTexture is not null) screenImageTexture.Enabled = false;
        AssetManager.UnloadAsset(m_picture);
        m_picture = null;
    }

    void Browse(int direction)
    {
        if (m_state.State != State.ShowingEvent || m_currentEvent is null) return;
        // Clamped, so browsing stops at the ends: from index 2 of three events, direction 1 gives
        // 3, which becomes 2, the current event, and nothing happens.
        var index = Math.Clamp(m_openEvents.IndexOf(m_currentEvent) + direction, 0, m_openEvents.Count - 1);
        if (m_openEvents[index] != m_currentEvent) ShowEvent(m_openEvents[index], direction);
    }

    // ---- playing ----

    void Play()
    {
        if (m_state.State != State.ShowingEvent || m_currentEvent is not { IsOpen: true, Mission: { } mission } chosen) return;
        if (SaveGameManager.Tokens < mission.tokensToPlay)
        {
            m_state.SetState(State.OutOfTokens, false);
            return;
        }
        SoundManager.Instance?.PlaySound(goButtonClickedSound, SoundGroup.UI);
        m_startingEvent = chosen;
        m_state.SetState(State.StartingEvent, false);
    }

    void StartEvent()
    {
        // Called at each update once the delay is over. It tries again while Start returns false;
        // after a success, m_startingEvent is null and later calls do nothing.
        if (m_startingEvent?.Mission is { } mission && EventTickets.Start(mission, mission.tokensToPlay)) m_startingEvent = null;
    }

    void WatchForTokens()
    {
        if (m_state.State != State.OutOfTokens) return;
        EventTickets.Watch(tokensPerAdvert);
        CloseOutOfTokens();
    }

    void CloseOutOfTokens()
    {
        // Goes back to an event even if the tokens do not suffice; it can be looked at, but its
        // goButton is disabled.
        if (m_state.State == State.OutOfTokens) ShowNextEvent();
    }
}
