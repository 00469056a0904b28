/*
 * Shows a map whose camera flies to the chosen mission, driven by a small state machine. OnShowing
 * takes a reference on the map bundles and enters LoadingMap; OnStateUpdated goes on to Idle when
 * they are loaded. SetMission starts a flight and enters ChangingMission, and near the end of the
 * flight FillPanel runs and Idle returns. A mission set while no map is ready waits in
 * m_nextMission. OnHiding drops the choice and starts the flight back, and OnHidden releases the
 * bundles.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>A map with a panel for the mission chosen on it: places, events, or games for several players.</summary>
public sealed partial class GUIPiece_HubMission : GUIPiece
{
    public enum Mode { None = 0, Main = 1, Events = 2, Multiplayer = 3 }

    /// <summary>
    /// The order counts, because IsMapLoaded takes every value above LoadingMap as loaded.
    /// </summary>
    public new enum State { None = 0, LoadingMap = 1, Idle = 2, ChangingMission = 3, LoadingMission = 4 }

    public sealed class Tab : MissionTab;

    public sealed class Rating : MissionRating;

    public ModelRenderer? mapModel;
    public Bundle[] mapBundles = [];
    public Colour fogColour = Colour.White;
    public float fogStartDistance = 300, fogEndDistance = 500;
    public Colour ambientColour = Colour.Black;
    public float ambientAmount = 0.5f;
    public float screenOverlayHideDuration = 0.5f, screenOverlayShowDuration = 0.5f;
    public float cameraInitialTransitionDuration = 2;
    public EaseKind cameraInitialTransitionEaseType = EaseKind.QuintOut;
    public float cameraTransitionDuration = 1, cameraExitTransitionDuration = 1;
    public EaseKind cameraTransitionEaseType = EaseKind.QuintOut;
    public GUITouchInteraction? touchInteraction;
    public GUITransition? thumbnailsTransition;
    public GUIElementList? thumbnailList;
    public GUITransition[] mainTransitions = [], tabTransitions = [];

    /// <summary>After the camera has arrived; below 0 before.</summary>
    public float mainTransitionDelay = -0.5f;
    public GUIButton? goButton;
    public Label? missionNameLabel;
    public Sprite? missionIconSprite;
    public Widget? missionTitleBackground;
    public int normalMissionTitleBackgroundWidth = 1400, multiplayerMissionTitleBackgroundWidth = 1158;

    public Tab infoTab = new();
    public Widget? infoTabBackground;
    public Label? missionDescriptionLabel;
    /// <summary>
    /// Y falls from the top of the panel downwards, so the start is negative while spacing and
    /// padding are positive amounts.
    /// </summary>
    public int infoElementStartPos = -44, infoElementSpacing = 20, infoElementEndPadding = 40;
    public SceneObject? multiplayerTypeObject, starCountObject;
    public int starCountHeight = 200;
    public PrefabReference? starRef;
    public SceneObject? medalObject;
    public int medalHeight = 200;
    public Sprite? medalSprite;
    public Label? highScoreLabel, highScoreUnitsLabel;
    public SceneObject? timeRemainingObject;
    public int timeRemainingHeight = 200;
    public Label? timeRemainingLabel;
    public EventTime timeRemaining = new();
    public SceneObject? buyObject;
    public int buyObjectHeight = 300;
    public Label? buyCoinCountLabel;
    public GUIButton? buyButton;
    public SceneObject? eventClosedObject;
    public int eventClosedHeight = 300;

    public GUITransition? multiplayerInfoTransition;
    public Label? multiplayerInfoLabel;
    public string multiplayerNeedPlayersText = "Not enough players!";
    public string multiplayerPlayersNotReadyText = "Not all players are ready to play";
    public GUITransition? multiplayerCountdownTransition;
    public Label? multiplayerCountdownLabel;
    public GUITransition? buttonMessageTransition;
    public Label? buttonMessageLabel;

    public Tab startingMountsTab = new();
    public Grid? startingMountsGrid;
    public GUIElement_HubMissionStartingMount? startingMountElement;
    public Tab ratingTab = new();
    public List<Rating> ratings = [];
    public Tab leaderboardsTab = new();
    public PrefabReference? leaderboardRef;

    public GUITransition? noEventsTransition, eventsLoadingTransition, eventsErrorTransition;
    public Label? eventsErrorReasonLabel;
    public string eventsErrorReasonText = "ERROR_CODE";
    public GUITransition? noTokensTransition;
    public GUIButton? noTokensAdvertButton, noTokensCloseButton;
    public GUITransition? noTokensNoAdvertButtonTransition;
    public int tokensPerAdvert = 3;

    public event Action? UserInteracted;

    public event Action<Mission>? MissionSelectionChanged;

    readonly SimpleStateMachine<State> m_state = new();
    Mode m_mode;
    /// <summary>
    /// The next mission waits for the map, the current one is on the panel or being flown to, and
    /// the last one is remembered after hiding.
    /// </summary>
    Mission? m_currentMission, m_lastMission, m_nextMission;
    OnlineEvent? m_currentEvent, m_lastEvent, m_nextEvent;
    /// <summary>
    /// Seconds of the flight under way; OnStateUpdated measures from it when the panel may appear.
    /// </summary>
    float m_flightDuration;
    /// <summary>
    /// m_hasBundles pairs each release of the map bundles with a reference taken in OnShowing.
    /// </summary>
    bool m_hasBundles, m_hasFailed;
    int m_countdown = NoCountdown, m_loadedFrames;

    const int NoCountdown = -1, LoadedFrames = 4;

    public bool IsMapLoaded => m_state.State > State.LoadingMap;

    public void SendUserInteractedEvent() => UserInteracted?.Invoke();

    protected override void OnCreated()
    {
        base.OnCreated();
        // The callbacks set next let three tabs load their content when selected. infoTab gets
        // none, as FillPanel fills it beforehand.
        m_tabs = [infoTab, startingMountsTab, ratingTab, leaderboardsTab];
        (startingMountsTab.Selected, ratingTab.Selected, leaderboardsTab.Selected) = (ShowStartingMounts, ShowRating, ShowLeaderboard);
        foreach (var tab in m_tabs) GUIUtils.Listen(tab.button, OnTabButtonClicked);
        foreach (var rating in ratings) GUIUtils.Listen(rating.button, OnRatingButtonClicked);
        GUIUtils.Listen(buyButton, OnBuyButtonClicked);
        GUIUtils.Listen(goButton, OnGoButtonClicked);
        GUIUtils.Listen(noTokensCloseButton, _ => CloseOutOfTokens());
        GUIUtils.Listen(noTokensAdvertButton, OnAdvertButtonClicked);
        m_state.StateUpdated = OnStateUpdated;
    }

    // ---- coming and going ----

    protected override void OnShowing()
    {
        base.OnShowing();
        m_state.SetState(State.LoadingMap, true);
        // Held until OnHidden and not just OnHiding, so the map stays loaded while the camera
        // flies out.
        BundleManager.AddReference(mapBundles, this, allowNoScope: true);
        m_hasBundles = true;
        touchInteraction?.Reset();
        // StartMatch leaves the button selected, so a new showing has to clear it.
        if (goButton is not null) goButton.IsSelected = false;
        (m_hasFailed, m_countdown, m_loadedFrames) = (false, NoCountdown, 0);
        ApplyLight();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Moves the node camera_offset and not the camera itself, so a finger and a flight do not
        // overwrite each other's pose.
        if (touchInteraction is { } touch && FindNode("camera_offset") is { } offset)
        {
            offset.LocalPosition = new Vector3(touch.multiDragX, touch.multiDragY, touch.zoom);
            // The axes are crossed on purpose: a vertical drag tilts about X and a sideways drag
            // turns about Y. A missing drag counts as 0.
            offset.LocalEulerAngles = new Vector3(touch.DragY?.FilteredValue ?? 0, touch.DragX?.FilteredValue ?? 0, 0);
        }
        m_state.UpdateState();
        ApplyLight();
    }

    void ApplyLight()
    {
        var light = Lighting.World;
        (light.fogColour, light.fogStart, light.fogEnd, light.ambientStrength) = (fogColour, fogStartDistance, fogEndDistance, ambientAmount);
        // Black, the default, means that the shade already in the world light is left alone.
        if (ambientColour != Colour.Black) light.shadeAbove = ambientColour;
    }

    protected override void OnHiding()
    {
        // What follows remembers the current choice before clearing it; if there was none, the
        // older memory stays.
        base.OnHiding();
        (m_lastMission, m_lastEvent) = (m_currentMission ?? m_lastMission, m_currentEvent ?? m_lastEvent);
        (m_currentMission, m_currentEvent, m_nextMission, m_nextEvent) = (null, null, null, null);
        // Closes the open tab and clears m_currentTab, so the next showing begins with infoTab.
        if (m_currentTab is { } tab) EnableTab(tab, false);
        GUIPiece.Get<GUIPiece_HubCoinCount>()?.Hide();
        GUIPiece.Get<GUIPiece_HubTokenCount>()?.Hide();
        GUIPiece.Get<GUIPiece_HubScreenTitle>()?.Hide();
        GUIPiece.Get<GUIPiece_HubScreenBackground>()?.ShowCurrentScreenOverlay(screenOverlayShowDuration);
        FlyTo("none", cameraExitTransitionDuration, cameraTransitionEaseType);
        // From here until the map is loaded again, SetMission only stores its mission for later.
        m_state.SetState(State.None, false);
        // m_mode must still be the mode that was shown, or the handler of that mode would stay
        // attached. Removing one that was not attached does nothing.
        if (m_mode == Mode.Multiplayer && NetClient.Instance is { } client) client.BlackboardUpdated -= OnClientBlackboardUpdated;
        if (m_mode == Mode.Events && MissionManager.Instance is { } missions) missions.EventsLoaded -= OnEventsLoaded;
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        if (m_hasBundles) BundleManager.RemoveReference(mapBundles, this, allowNoScope: true);
        m_hasBundles = false;
    }

    // ---- the map ----

    SceneObject? FindNode(string name) => mapModel?.FindNode(name, allowNullReturn: true);

    void FlyTo(string place, float seconds, EaseKind ease)
    {
        // Without a map, a camera node or the named place, the camera stays where it is.
        if (FindNode("camera") is not { } camera || FindNode(place) is not { } goal) return;
        // An earlier flight must end first, or two tweens would pull at the same camera.
        Tween.StopAll(camera);
        if (seconds <= 0)
        {
            camera.SetPose(goal.Position, goal.Rotation);
            return;
        }
        // The starting pose is fixed here because the camera itself moves during the tween. At a
        // share of 0.5 it is halfway between this pose and the goal.
        var (position, rotation) = (camera.Position, camera.Rotation);
        Tween.Value(camera, 0, 1, seconds, share =>
            camera.SetPose(Vector3.Lerp(position, goal.Position, share), Quaternion.Slerp(rotation, goal.Rotation, share))).Ease(ease);
    }

    /// <summary>Chooses a mission; before the map is there, the choice waits for it.</summary>
    public void SetMission(Mission mission, OnlineEvent? onlineEvent)
    {
        // Allowed during a flight too: a new choice then starts from wherever the camera is.
        if (m_state.State is not (State.Idle or State.ChangingMission))
        {
            (m_nextMission, m_nextEvent) = (mission, onlineEvent);
            return;
        }
        (m_nextMission, m_nextEvent) = (null, null);
        // Choosing the shown mission again starts no flight and raises no event.
        if (mission == m_currentMission) return;
        // Read before m_currentMission is replaced, as it picks the duration and easing of the
        // flight.
        var isFirst = m_currentMission is null;
        if (ThumbnailOf(m_currentMission) is { } old) old.IsSelected = false;
        (m_currentMission, m_currentEvent, m_isLeaderboardSet) = (mission, onlineEvent, false);
        if (ThumbnailOf(mission) is { } chosen)
        {
            chosen.IsSelected = true;
            chosen.MarkViewed();
        }
        // The old mission's details go away for the flight; FillPanel and ShowTabs bring the
        // transitions back.
        GUITransitionUtils.HideAll(mainTransitions);
        GUITransitionUtils.HideAll(tabTransitions);
        multiplayerInfoTransition?.Hide();
        m_flightDuration = isFirst ? cameraInitialTransitionDuration : cameraTransitionDuration;
        FlyTo(mission.mapCameraNode, m_flightDuration, isFirst ? cameraInitialTransitionEaseType : cameraTransitionEaseType);
        m_state.SetState(State.ChangingMission, true);
        MissionSelectionChanged?.Invoke(mission);
    }

    /// <summary>
    /// Null when there is no mission, no list or no matching thumbnail, so callers have to check.
    /// </summary>
    GUIElement_HubMissionThumbnail? ThumbnailOf(Mission? mission) =>
        mission is null ? null : thumbnailList?.FindElement<GUIElement_HubMissionThumbnail>(one => one.Mission == mission);

    void OnStateUpdated(State state, float realSeconds, float gameSeconds)
    {
        if (state == State.LoadingMap)
        {
            // Updates are counted only once the bundles are loaded, since || stops at the first
            // true side. The first three return and the fourth goes on.
            if (!BundleManager.IsLoaded(mapBundles) || ++m_loadedFrames < LoadedFrames) return;
            // Idle has to be set before the waiting mission is passed on, or SetMission would only
            // store it again.
            m_state.SetState(State.Idle, false);
            GUIPiece.Get<GUIPiece_HubScreenTitle>()?.Show();
            GUIPiece.Get<GUIPiece_HubScreenBackground>()?.HideCurrentScreenOverlay(screenOverlayHideDuration);
            // Zero seconds makes this a jump, which gives the first flight its starting pose.
            FlyTo("none", 0, EaseKind.Linear);
            if (m_nextMission is { } waiting) SetMission(waiting, m_nextEvent);
        }
        else if (state == State.ChangingMission && realSeconds > m_flightDuration + mainTransitionDelay)
        {
            // With the defaults this comes after 2 - 0.5 = 1.5 seconds for the first mission and
            // after 1 - 0.5 = 0.5 for later ones, while the camera is still moving.
            FillPanel();
            m_state.SetState(State.Idle, false);
        }
        else if (state == State.Idle && m_mode == Mode.Multiplayer && m_currentMission is not null && goButton is not null)
        {
            // Asked on each update because players may join, leave or become ready while the panel
            // is open.
            goButton.IsDisabled = !CanMatchStart;
            if (CanMatchStart) buttonMessageTransition?.Hide();
        }
    }
}
