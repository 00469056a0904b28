/*
 * Gathers what a mission map with a panel is set up from: the map model with its light and fog,
 * camera timings, thumbnails, and the widgets of the info, mounts, rating and leaderboard tabs.
 * Widget references may be null and need a check before use, while the tabs, the arrays and the
 * list of ratings start out as empty objects. Other code hears of the player's activity through
 * UserInteracted, which SendUserInteractedEvent raises.
 */
namespace Vornhale.Gui;

/// <summary>A map with a panel for the mission chosen on it: places, events, or games for several players.</summary>
public sealed class GUIPiece_HubMission : GUIPiece
{
    /// <summary>
    /// None is 0, the value that a field of this type has before anything is assigned. The numbers
    /// are written out, so a name added in between does not shift the others.
    /// </summary>
    public enum Mode { None = 0, Main = 1, Events = 2, Multiplayer = 3 }

    /// <summary>
    /// Hides the State that comes with GUIPiece. Inside this class the plain name means this enum,
    /// and the inherited one has to be reached through GUIPiece.
    /// </summary>
    public new enum State { None = 0, LoadingMap = 1, Idle = 2, ChangingMission = 3, LoadingMission = 4 }

    public sealed class Tab
    {
        public GUIButton? button;
        public GUITransition? transition;
        /// <summary>
        /// A plain delegate and not an event, so code outside can assign, replace or call it;
        /// assigning with = instead of += drops the earlier handlers.
        /// </summary>
        public Action? Selected;
    }

    public sealed class Rating
    {
        public int value;
        public GUIButton? button;
        public GUITransition? speechTransition;
        public Sound? selectSound;
    }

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
    /// <summary>
    /// Single entries may be null, so a loop over these arrays has to check them one by one.
    /// </summary>
    public GUITransition?[] mainTransitions = [], tabTransitions = [];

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
    /// <summary>
    /// Weeks and days come with a singular text beside the plural; hours have no singular of their
    /// own.
    /// </summary>
    public string timeRemainingWeeksText = "TIME_REMAINING_WEEKS", timeRemainingWeekText = "TIME_REMAINING_WEEK";
    public string timeRemainingDaysText = "TIME_REMAINING_DAYS", timeRemainingDayText = "TIME_REMAINING_DAY";
    public string timeRemainingHoursText = "TIME_REMAINING_HOURS", timeRemainingClosingText = "TIME_REMAINING_CLOSING";
    public Colour timeRemainingNormalColor = Colour.White, timeRemainingUrgentColor = Colour.White;
    public SceneObject? buyObject;
    public int buyObjectHeight = 300;
    public Label? buyCoinCountLabel;
    public GUIButton? buyButton;
    public SceneObject? eventClosedObject;
    public int eventClosedHeight = 300;

    public GUITransition? multiplayerInfoTransition;
    public Label? multiplayerInfoLabel;
    /// <summary>
    /// These two hold whole English sentences, where the texts for the remaining time hold keys in
    /// capitals, such as TIME_REMAINING_DAYS.
    /// </summary>
    public string multiplayerNeedPlayersText = "Not enough players!";
    public string multiplayerPlayersNotReadyText = "Not all players are ready to play";
    public GUITransition? multiplayerCountdownTransition;
    public Label? multiplayerCountdownLabel;
    public GUITransition? buttonMessageTransition;
    public Label? buttonMessageLabel;

    public Tab startingMountsTab = new();
    public Grid? startingMountsGrid;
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

    /// <summary>
    /// Can be raised only from inside this class, so other code has to go through
    /// SendUserInteractedEvent.
    /// </summary>
    public event Action? UserInteracted;

    public event Action<Mission>? MissionSelectionChanged;

    public bool IsMapLoaded => false;

    public void ShowMainMissions() { }

    public void ShowEventMissions() { }

    public void ShowMultiplayerMissions() { }

    public void SetMission(Mission mission, OnlineEvent? onlineEvent) { }

    public void SetMultiplayerCountdown(int countdown) { }

    public void ClearMultiplayerCountdown() { }

    /// <summary>
    /// Runs the handlers before it returns, in the order in which they were added. Without a
    /// handler, nothing happens.
    /// </summary>
    public void SendUserInteractedEvent() => UserInteracted?.Invoke();
}
