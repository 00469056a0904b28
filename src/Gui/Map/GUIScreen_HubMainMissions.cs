/*
 * Runs the map as a state machine: OnOpening resets it, OnUpdate drives it, and OnStateUpdated
 * decides whether the current step is finished. The path leads from LoadingMap, through the
 * welcome for newcomers, to a camera flight, the loading of the place's music and ShowingMission,
 * where the player looks around and chooses. From there TravelToCurrentMission sets out, or
 * ShowGetCoins waits for the prompt to close. Three mission fields carry the choice of place
 * between these steps. OnMapLoaded has to find the camera nodes before signs, flights or drags can
 * work.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The map on which the player chooses where to ride.</summary>
public sealed partial class GUIScreen_HubMainMissions : GUIScreen
{
    /// <summary>
    /// OnStateUpdated has no case for FinishedTravellingToMission, GetCoins and Closing, so drags
    /// and swipes have no effect in them. A snapped ShowMission skips TransitioningCamera and goes
    /// straight to LoadingMission.
    /// </summary>
    public enum State
    {
        LoadingMap = 0, TransitioningToIntro = 1, ShowingIntro = 2, TransitioningCamera = 3, LoadingMission = 4, ShowingMission = 5,
        TravellingToMission = 6, FinishedTravellingToMission = 7, GetCoins = 8, Closing = 9,
    }

    public sealed class MissionHeader
    {
        public Label? nameLabel;
        public Sprite? iconSprite;
        public Label? descriptionLabel;
        public PrefabReference? starRef;
        public GUIButton? missionButton;
    }

    public sealed class MissionButtons
    {
        public SceneObject? selectContainer;
        public GUIButton? selectButton;
        public Sound? selectSound;
        public SceneObject? selectedContainer;

        // Nothing is sold with these: GUIPiece_HubMissionButtons sells the place.
        public SceneObject? buyContainer;
        public GUIButton? buyButton;
        public Label? buyCostLabel;
        public Sound? buySound;
        public SceneObject? buyDiscountedContainer;
        public GUIButton? buyDiscountedButton;
        public Label? buyDiscountedCostLabel, buyDiscountedNormalCostLabel;
    }

    /// <summary>A property of the save game: 1 once the welcome has been shown.</summary>
    public const string ShownIntroKey = "world_map_intro_shown";

    public GUITransition? backButtonTransition;
    /// <summary>
    /// The first entry also serves as a flag: OnStateUpdated looks at it to see whether the
    /// controls of the place in view are out.
    /// </summary>
    public List<GUITransition> mainTransitions = [];
    public MissionHeader missionHeader = new();
    public GUIButton? missionLeftButton, missionRightButton;
    public GUINotificationIndicator? missionLeftIndicator, missionRightIndicator;
    public MissionButtons missionButtons = new();

    public List<GUITransition> introTransitions = [];
    public List<CommentMessage> introComments = [];
    public SceneObject? introCommentatorPosition;
    public GUIElementList? introMapOverlayList;

    /// <summary>Signs over all worlds except the one in view. A click on a sign leads to its world.</summary>
    public GUIElementList? placeSigns;
    public GUIButton? continueButton;

    public ModelRenderer? mapModel;
    public float screenOverlayHideDuration = 0.5f, screenOverlayShowDuration = 0.5f;
    /// <summary>
    /// The initial values apply to the flight to the welcome and as long as m_lastMission is null,
    /// so until a first place has been shown in this visit. The zoom values are for setting out.
    /// </summary>
    public float cameraInitialTransitionDuration = 2, cameraTransitionDuration = 1, cameraZoomTransitionDuration = 1;
    public EaseKind cameraInitialTransitionEaseType = EaseKind.QuintOut, cameraTransitionEaseType = EaseKind.QuintOut,
        cameraZoomTransitionEaseType = EaseKind.QuintOut;
    public float travelFadeOutDelay = 0.5f;
    public GUITouchInteraction? touchInteraction;
    public float missionChangeDragDistance = 600, missionChangeDragSpeed = 2000;
    public CameraTargetSettings cameraTargetSettings = new();
    public EaseKind cameraEaseType = EaseKind.SineInOut;
    public float cameraEaseDuration = 0.5f;

    public GUIButton? missionGiftButton;
    public GUITransition? missionGiftTransition;
    public Sprite? missionGiftIcon;
    public Label? missionGiftName;

    /// <summary>Says that the parcel comes with the mountain, as long as the player does not own that mountain.</summary>
    public SceneObject? missionGiftHint;
    public ParticleSystem? m_particle;
    public Sprite? s_start;

    /// <summary>How many seconds the icon on the go button (`s_start`) takes to swing from one side to the other.</summary>
    public float duration = 0.08f;

    const int FramesToLoadMap = 4;

    readonly SimpleStateMachine<State> m_stateMachine = new();
    GUIMap? m_map;
    /// <summary>
    /// Both are nodes of the map model, looked up in OnMapLoaded. Flights pose m_camera and bring
    /// the offset back to zero; drags and zoom move only m_cameraOffset, which holds the Camera
    /// component.
    /// </summary>
    SceneObject? m_camera, m_cameraOffset;
    /// <summary>
    /// m_nextMission is the place to open with. m_currentMission is set as soon as the move to a
    /// place begins, m_lastMission only once that place is fully shown. m_lastMission outlives the
    /// closing of the map, so the next visit starts there.
    /// </summary>
    Mission? m_lastMission, m_currentMission, m_nextMission;
    float m_currentCameraTransitionDuration;
    int m_framesLoaded;
    /// <summary>
    /// The bundles that this screen holds a reference to. Change them only through ReferTo, which
    /// releases the old ones; OnClosed gives up the last.
    /// </summary>
    Bundle[]? m_musicTrackBundles;
    /// <summary>
    /// Gets the selection back when the coin prompt closes, if the player uses a controller.
    /// </summary>
    GUIButton? m_lastBuyButton;

    /// <summary>The place in view; null until the map shows the first one.</summary>
    public Mission? CurrentMission => m_currentMission;

    /// <summary>Whether the map is showing its welcome for newcomers.</summary>
    public bool IsWelcoming => m_stateMachine.State is State.TransitioningToIntro or State.ShowingIntro;

    /// <summary>
    /// Without a MissionManager this is an empty list, so loops over the places do nothing and
    /// callers need no null check.
    /// </summary>
    static List<Mission> Places => MissionManager.Instance?.mainMissions ?? [];

    /// <summary>How far a notch of the mouse wheel brings the camera nearer.</summary>
    const float WheelZoom = 3.5f;

    /// <summary>Whether the player can move on to other places. After buying a place, they can only ride there or turn back.</summary>
    bool IsBrowsing => m_unlockedAt is null && m_stateMachine.State is State.ShowingMission or State.TransitioningCamera;

    public override SceneObject? CurrentCommentatorPosition => m_stateMachine.State == State.ShowingIntro ? introCommentatorPosition : commentatorPosition;

    /// <summary>Chooses the place that the map shows when it opens next.</summary>
    public void SelectMission(Mission mission) => m_nextMission = m_lastMission = mission;

    // ---- life ----

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(goButton, OnGoButtonClicked);
        GUIUtils.Listen(continueButton, _ => CloseIntro());
        GUIUtils.Listen(missionLeftButton, OnNavigationButtonClicked);
        GUIUtils.Listen(missionRightButton, OnNavigationButtonClicked);
        GUIUtils.Listen(missionButtons.selectButton, _ => TravelToCurrentMission());
        GUIUtils.Listen(missionGiftButton, OnMissionGiftClicked);
        if (missionHeader.missionButton is { } header) header.CustomNavigate = OnHeaderNavigate;
        GUIUtils.Listen(missionHeader.missionButton, OnHeaderClicked);
        m_stateMachine.StateUpdated += OnStateUpdated;
        Mission.MusicTrackLoaded += OnMusicTrackLoaded;
        Item_Product_Gift.Taken += OnGiftTaken;
        if (touchInteraction is not null) touchInteraction.Clicked += OnTableClicked;
        WireSettings();
    }

    protected override void OnDestroyed()
    {
        // These events are static: left attached, they would keep the destroyed screen alive and
        // go on calling it.
        Mission.MusicTrackLoaded -= OnMusicTrackLoaded;
        Item_Product_Gift.Taken -= OnGiftTaken;
        base.OnDestroyed();
    }

    // Starts the map's music when a tune has been loaded, but only while the map is open, as tunes are also chosen elsewhere.
    void OnMusicTrackLoaded()
    {
        if (IsOpen) SoundManager.Instance?.PlayMusic(music, true);
    }

    public override void OnOpening()
    {
        base.OnOpening();
        if (GUIPiece.Get<GUIPiece_HubGetCoins>() is { } prompt) prompt.Hiding += OnGetCoinsHiding;
        // m_lastMission has to be read before the next line clears it. It is the place shown last
        // or the one given to SelectMission; without either, the map opens at the current main
        // mission.
        m_nextMission = m_lastMission ?? MissionManager.Instance?.CurrentMainMission;
        (m_lastMission, m_currentMission, m_framesLoaded, m_unlockedAt) = (null, null, 0, null);
        m_stateMachine.SetState(State.LoadingMap, true);
    }

    public override void OnOpened()
    {
        base.OnOpened();
        AnalyticsManager.SendEvent("open_map");
    }

    public override void OnClosing()
    {
        base.OnClosing();
        if (GUIPiece.Get<GUIPiece_HubGetCoins>() is { } prompt) prompt.Hiding -= OnGetCoinsHiding;
        GUIPiece.Get<GUIPiece_HubCoinCount>()?.Hide();
        m_stateMachine.SetState(State.Closing, true);
        GUIPiece.Get<GUIPiece_HubScreenBackground>()?.ShowCurrentScreenOverlay(screenOverlayShowDuration);
        // The tab closes before the signs are hidden, as closing it makes the place signs visible
        // again.
        SelectSettingsTab(null);
        HideSigns(introMapOverlayList);
        HideSigns(placeSigns);
        GUIPiece_GiftBagButton.HideAdvideoButton(new(-200, 300, 0), new(600, 300, 0));
        GUIPiece.Get<GUIPiece_HubMissionButtons>()?.Hide();
        SaveGameManager.Save();
    }

    public override void OnClosed()
    {
        base.OnClosed();
        ReferTo(null);
    }

    /// <summary>
    /// Goes back, unless the player has set out already: they could then pay for another ride, which would never begin, as this one is still loading.
    /// </summary>
    public override bool OnBack() => MissionManager.Instance is not { IsLoadingMission: true } && GUIScreenManager.PopScreen();

    public override void OnUpdate()
    {
        base.OnUpdate();
        // The state goes first, so that the two calls below work with the state and buttons of
        // this frame.
        m_stateMachine.UpdateState();
        PointAtWorlds();
        ShakeStart();
    }

    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget)
    {
        // Without the hub in the stack or a mission, currentTarget is left untouched and the
        // result is false.
        if (!GUIScreenManager.IsScreenInStack(Get<GUIScreen_Hub>()) || Mission.Instance is null) return false;
        currentTarget.GlideToStart(initialTarget, GUIScreen_Hub.Fit(cameraTargetSettings), cameraEaseType, elapsedTime, cameraEaseDuration);
        return true;
    }

    void OnStateUpdated(State state, float realTime, float gameTime)
    {
        switch (state)
        {
            case State.LoadingMap:
                // The equality makes OnMapLoaded run once per opening, on the fourth update. If it
                // finds no place to show, the state stays LoadingMap while the count runs on.
                if (++m_framesLoaded == FramesToLoadMap) OnMapLoaded();
                break;
            case State.TransitioningToIntro:
                if (realTime >= m_currentCameraTransitionDuration) ShowIntro();
                break;
            case State.ShowingIntro:
                ApplyDrag();
                break;
            case State.TransitioningCamera:
                if (realTime >= m_currentCameraTransitionDuration) LoadMission();
                break;
            case State.LoadingMission:
                // With no bundles to wait for, the place is shown at once; otherwise its controls
                // appear only when the music is loaded.
                if (m_musicTrackBundles is null || BundleManager.IsLoaded(m_musicTrackBundles)) FinishShowMission();
                break;
            case State.ShowingMission:
                SoundManager.Instance?.PlayMusic(music, true);
                // The second condition covers the time after a purchase: UnlockMission hides the
                // main transitions but leaves the state as it is.
                if (mainTransitions is [{ IsShowing: true }, ..] || unLockTransition is { IsShowing: true })
                    GUITransitionUtils.ShowUnlessByKeys(backButtonTransition);
                ApplyDrag();
                CheckSwipe();
                break;
            case State.TravellingToMission:
                // With the default values the mission is selected 0.5 seconds into a zoom of 1
                // second, while the camera is still moving.
                if (realTime <= travelFadeOutDelay || m_currentMission is not { } mission) break;
                // The state changes before the mission is selected, so the next update does not
                // select it again.
                m_stateMachine.SetState(State.FinishedTravellingToMission, false);
                MissionManager.Instance?.SelectMainMission(mission, false);
                break;
        }
    }

    // ---- the camera over the table ----

    void OnMapLoaded()
    {
        GUIPiece.Get<GUIPiece_HubScreenBackground>()?.HideCurrentScreenOverlay(screenOverlayHideDuration);
        m_camera = mapModel?.FindNode("camera", true);
        m_cameraOffset = mapModel?.FindNode("camera_offset", true);
        m_map = mapModel?.Object.GetBelow<GUIMap>(includeInactive: true);
        // Needs m_camera from the lines above, and gives the first flight a fixed pose to start
        // from.
        SnapCamera("camera_none");
        if (m_nextMission is null) return;
        // CloseIntro sets this property, so a player who leaves the map during the welcome gets to
        // see it again.
        if (SaveGameManager.GetProperty(ShownIntroKey) != 0)
        {
            m_map?.SetLocation(m_nextMission.mapCameraNode, true);
            ShowMission(m_nextMission, snap: true);
        }
        else
        {
            TransitionCamera("camera_intro", cameraInitialTransitionDuration, cameraInitialTransitionEaseType);
            m_stateMachine.SetState(State.TransitioningToIntro, true);
        }
    }

    void SnapCamera(string nodeName)
    {
        if (m_camera is null || mapModel?.FindNode(nodeName, true) is not { } node) return;
        // A flight that is still running would overwrite the new pose.
        Tween.StopAll(m_camera);
        m_camera.SetPose(node.Position, node.Rotation);
        if (m_cameraOffset is not null) m_cameraOffset.LocalPosition = Vector3.Zero;
    }

    void TransitionCamera(string nodeName, float seconds, EaseKind ease)
    {
        // Set before the checks, because the states wait for this time even if the node is
        // missing. The map then moves on without a flight, and not after the time of an earlier
        // one.
        m_currentCameraTransitionDuration = seconds;
        if (m_camera is null || mapModel?.FindNode(nodeName, true) is not { } node) return;
        Tween.StopAll(m_camera);
        // The starting pose is read once, so the blend runs from a fixed point. A flight that
        // interrupts another one begins where the camera is at that moment.
        var (from, turn) = (m_camera.Position, m_camera.Rotation);
        Tween.Value(m_camera, 0, 1, seconds, share => m_camera.SetPose(Vector3.Lerp(from, node.Position, share), Quaternion.Slerp(turn, node.Rotation, share)))
            .Ease(ease);
        if (m_cameraOffset is not { } offset) return;
        // Takes back drag and zoom during the flight. ApplyDrag does not run in the states that
        // wait for a flight, so it does not work against these tweens.
        Tween.StopAll(offset);
        Tween.LocalPosition(offset, Vector3.Zero, seconds).Ease(ease);
        Tween.LocalRotation(offset, Vector3.Zero, seconds).Ease(ease);
    }

    void ApplyDrag()
    {
        if (m_cameraOffset is null || touchInteraction is null) return;
        // With a zoom of 2, a wheel value of 1 asks for 5.5, which the limit may still cut down.
        if (Input.Wheel != 0) touchInteraction.zoom.SetTarget(touchInteraction.zoom.limit.Clamp(touchInteraction.zoom + Input.Wheel * WheelZoom));
        // The place in view is a little below the middle, and stays there as the camera comes nearer.
        m_cameraOffset.LocalPosition = new Vector3(0, -0.14f, 1) * touchInteraction.zoom;
        // A vertical drag tilts the view about X and a horizontal one turns it about Y. A missing
        // drag counts as 0.
        m_cameraOffset.LocalEulerAngles = new Vector3(touchInteraction.DragY?.FilteredValue ?? 0, touchInteraction.DragX?.FilteredValue ?? 0, 0);
    }

    void CheckSwipe()
    {
        if (touchInteraction?.DragX is not { } drag) return;
        // Distance or speed alone is enough. With the default values, a drag of 650 leads to the
        // next place, and one of -200 at a speed of -2500 to the previous one. Browse ignores the
        // call at either end of the list and after a purchase.
        if (drag > missionChangeDragDistance || drag.Speed > missionChangeDragSpeed) Browse(1);
        else if (drag < -missionChangeDragDistance || drag.Speed < -missionChangeDragSpeed) Browse(-1);
    }

    // ---- setting out ----

    public void StartGame()
    {
        if (m_currentMission is not { } mission) return;
        ItemManager.Instance?.EquipDependentItems(mission);
        MissionManager.Instance?.SelectMainMission(mission, true);
    }

    public void TravelToCurrentMission()
    {
        // A second press does nothing, since the state is TravellingToMission by then.
        if (m_currentMission is not { Unlocked: true } mission || m_stateMachine.State != State.ShowingMission) return;
        HideCurrentMission();
        // For a place whose mapCameraNode is `x`, the model needs a node `camera_x_zoom`. Without
        // it the camera stays where it is, but the journey goes on.
        TransitionCamera($"camera_{mission.mapCameraNode}_zoom", cameraZoomTransitionDuration, cameraZoomTransitionEaseType);
        SoundManager.Instance?.PlaySound(missionButtons.selectSound, SoundGroup.UI);
        m_stateMachine.SetState(State.TravellingToMission, true);
    }

    // ---- not enough money ----

    /// <param name="button">The button with which the player tried to buy something; null for the place in view.</param>
    public void ShowGetCoins(GUIButton? button)
    {
        if (!IsOpen) return;
        m_lastBuyButton = button ?? missionButtons.buyButton;
        // GetCoins is not a browsing state, so the place in view cannot be changed until the
        // prompt hides.
        m_stateMachine.SetState(State.GetCoins, true);
        GUIPiece.Get<GUIPiece_HubCoinCount>()?.Show();
    }

    void OnGetCoinsHiding()
    {
        // In other states a hiding prompt must not pull the map to ShowingMission, for example out
        // of a flight.
        if (m_stateMachine.State != State.GetCoins) return;
        if (UiInput.Scheme == ControlScheme.Controller && m_lastBuyButton is { } button) UiInput.Selected = button.Object;
        m_stateMachine.SetState(State.ShowingMission, true);
    }

    // ---- the place's gift ----

    public void OnChangeGiftState()
    {
        // The gift is looked up by the name of the place in view. This method hides the parcel or
        // updates its button, but does not bring it back; ShowRigtButton does that.
        var gift = ItemManager.Instance?.GetItem(GameTools.GetGiftBagByMissionName(m_currentMission?.Name));
        if (gift is null || SaveGameManager.GetGiftItemStatus(gift.Name)) missionGiftTransition?.Hide();
        else if (missionGiftButton is Title_Button parcel) parcel.Calls(GiftManager.Instance.CanTake(gift));
    }

    /// <summary>
    /// The gift that was taken may belong to another place, so the argument is ignored and the
    /// place in view is checked afresh.
    /// </summary>
    void OnGiftTaken(Item_Product_Gift gift) => OnChangeGiftState();

    public void OnMissionGiftClicked(GUIButton button) => GUIPiece.Get<GUIPiece_GiftPack>()?.Init(m_currentMission?.missionGift);
}
