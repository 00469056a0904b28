namespace Vornhale.Gui;

/// <summary>Stars and ranks after a run, and what to try next.</summary>
public sealed partial class GUIScreen_Rank : GUIScreen
{
    public CameraTargetSettings cameraTargetSettings = new();
    public GUITransition? mainWindowTransition;
    public Widget? rankWidget;
    public Label? rankNumberLabel, rankNameLabel;
    public Colour rankNameNormalColour = Colour.White;
    public Colour rankNameHighlightColour = new(1, 0.92f, 0.016f);
    public GUIElementList? currentStarsList;

    public GUITransition? objectivesWindowTransition;
    public Widget? objectivesWindow;
    public GUIElementList? objectiveList;
    public int maxObjectives = 8;
    public int objectivesWindowBaseHeight = 226, objectivesWindowItemSize = 172;

    public int minObjectivesForMoreHints = 1;
    public SceneObject? moreObjectivesHintObject;
    public int moreObjectivesHintListOffset = 45;
    public SceneObject? equipItemsObject;
    public int equipItemsWindowIncrease = 300;
    public SceneObject? switchDirectionObject;
    public Label? switchDirectionDescriptionLabel;
    public string switchDirectionDescriptionTerm = "CHALLENGES_SWITCH_DIRECTIONS";
    public Sprite? currentDirectionSprite, switchedDirectionSprite;
    public Label? switchedDirectionLabel;
    public string normalDirectionTerm = "DIRECTION_NORMAL", mirrorDirectionTerm = "DIRECTION_MIRROR";
    public PrefabReference? switchDirectionStarRef;
    public GUIButton? switchDirectionButton;
    public int switchDirectionWindowIncrease = 548;
    public SceneObject? allChallengesCompleteObject;
    public Sound? allChallengesCompleteSound;
    public int allChallengsCompleteWindowHeight = 680;
    public SceneObject? moreChallengeObj;
    public Label? moreChallengeLabel;
    public Sound? showNextObjectivesWindowSound;
    public Sound?[] showNextObjectiveSounds = [];

    public GUITransition? PushTransition;
    public Sprite? pushIcon;
    public Label? pushLabel;
    public GUITransition? titleTransition;
    public Label? titleLabel;
    public GUITransition? buttonTransition;
    public GUIButton? buyMapButton, continueButton, homeButton, restartButton, shopButton;
    public GUITransition? continueButtonTransition, homeButtonTransition, restartButtonTransition, buttonShowTransition;
    public float cullPlayerOffScreenThreshold = 10;

    /// <summary>All stars counted before those of the last run.</summary>
    public static int BeforeTotalCurrentStars { get; set; }

    public static bool CanSkipScreen() => true;

    public static void Show() => GUIScreenManager.SetScreen<GUIScreen_Rank>();
}
