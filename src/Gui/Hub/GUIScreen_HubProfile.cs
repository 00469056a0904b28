namespace Vornhale.Gui;

/// <summary>The player's own page: his figure, rank, difficulty, friends and goals.</summary>
public sealed partial class GUIScreen_HubProfile : GUIScreen
{
    public const string ShownDifficultyHintKey = "shown_difficulty_hint";

    public bool modelLookAtEnabled;
    public GUITouchInteraction? touchInteraction;
    public GUITransition? playerModelTransition;
    public ModelRenderer? playerModel;
    public ProfileTab profileTab = new();
    public FriendsTab friendsTab = new();
    public ChallengesTab challengesTab = new();
    public GUIButton? photosButton;
    public CameraTargetSettings cameraTargetSettings = new();
    public EaseKind cameraEaseType = EaseKind.CubicOut;
    public float cameraEaseDuration = 0.5f;

    /// <summary>Shown when the screen opens next.</summary>
    public void SetCurrentTab(Tab tab) { }
}
