namespace Vornhale.Gui;

/// <summary>The cabin, from which all pages are reached.</summary>
public sealed class GUIScreen_Hub : GUIScreen
{
    public const string HasEnteredHubKey = "gui_entered_hub";

    public Clip? cameraTransitionAnim;
    public float cameraTransitionAnimSpeed = 1.5f;
    public float cameraTransitionBlendDuration = 0.25f;

    /// <summary>Share of the flight after which the page behind it opens.</summary>
    public float cameraTransitionFinishedRatio = 0.8f;
    public Sound?[] cameraTransitionSounds = [];
    public CameraTargetSettings cameraTargetSettings = new();
    public EaseKind cameraEaseType = EaseKind.SineInOut;
    public float cameraEaseDuration = 0.5f;
    public FloatRange cameraIdlePeriod = new(2, 4);
    public Vector3Range cameraIdleOffset = new(-0.25f, -0.15f, -20, 0.25f, 0.15f, -20);
    public Vector3Range cameraIdleRotation;
    public float goButtonTransitionDelay = 2;
    public GUITouchInteraction? touchInteraction;
    public GUITransition? backButtonTransition;

    public bool IsTransitioningFromTitleToScreen => false;

    /// <summary>Flies in from the title, and on to a page if one is given.</summary>
    public void TransitionFromTitle(GUIScreen? subScreen, string backgroundName) { }
}
