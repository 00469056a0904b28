namespace Vornhale.Gui;

/// <summary>The map on which the player chooses where to ride.</summary>
public sealed partial class GUIScreen_HubMainMissions : GUIScreen
{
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
        public SceneObject? buyContainer;
        public GUIButton? buyButton;
        public Label? buyCostLabel;
        public Sound? buySound;
        public SceneObject? buyDiscountedContainer;
        public GUIButton? buyDiscountedButton;
        public Label? buyDiscountedCostLabel, buyDiscountedNormalCostLabel;
        public SceneObject? selectContainer;
        public GUIButton? selectButton;
        public Sound? selectSound;
        public SceneObject? selectedContainer;
    }

    /// <summary>Kept with the save game.</summary>
    public const string ShownIntroKey = "world_map_intro_shown";

    public GUITransition? backButtonTransition;
    public List<GUITransition> mainTransitions = [];
    public MissionHeader missionHeader = new();
    public GUIButton? missionLeftButton, missionRightButton;
    public GUINotificationIndicator? missionLeftIndicator, missionRightIndicator;
    public MissionButtons missionButtons = new();

    public List<GUITransition> introTransitions = [];
    public List<CommentMessage> introComments = [];
    public SceneObject? introCommentatorPosition;
    public GUIElementList? introMapOverlayList;
    public GUIButton? continueButton;

    public ModelRenderer? mapModel;
    public float screenOverlayHideDuration = 0.5f, screenOverlayShowDuration = 0.5f;
    public float cameraInitialTransitionDuration = 2, cameraTransitionDuration = 1, cameraZoomTransitionDuration = 1;
    public EaseKind cameraInitialTransitionEaseType = EaseKind.QuintOut, cameraTransitionEaseType = EaseKind.QuintOut, cameraZoomTransitionEaseType = EaseKind.QuintOut;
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
    public ParticleSystem? m_particle;
    public Sprite? s_start;
    public float duration = 0.08f;

    /// <summary>The place in view; null before the first one.</summary>
    public Mission? CurrentMission => null;

    /// <summary>Shown when the map opens next.</summary>
    public void SelectMission(Mission mission) { }

    public void StartGame() { }

    public void TravelToCurrentMission() { }

    /// <param name="button">What the player tried to buy; null: the place in view.</param>
    public void ShowGetCoins(GUIButton? button) { }

    public void OnChangeGiftState() { }

    public void OnMissionGiftClicked(GUIButton button) { }
}
