using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The arcade cabinet with the events of these days.</summary>
public sealed partial class GUIScreen_HubEventMissions : GUIScreen
{
    public enum State
    {
        LoadingEvents = 0, LoadingEventResources = 1, ShowingEvent = 2, StartingEvent = 3, HidingEvent = 4,
        OutOfTokens = 5, NoEvents = 6, Error = 7, Closing = 8,
    }

    public string titleText = "";
    public GUITransition?[] mainTransitions = [], tabTransitions = [];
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

    /// <summary>Degrees: below the first it can turn the page again, beyond the second it does.</summary>
    public FloatRange joystickAngleNavigateThreshold = new(10, 25);

    public GUITransition? tokensToPlayTransition;
    public Label? tokensToPlayLabel;
    public SceneObject? header;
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

    /// <summary>Some event is open that the player has not seen.</summary>
    public bool HasNewEvents => false;

    /// <summary>Shown first the next time.</summary>
    public void SelectEvent(string eventId) { }
}
