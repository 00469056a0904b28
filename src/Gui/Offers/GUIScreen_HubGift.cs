namespace Vornhale.Gui;

/// <summary>A present for whoever watches an advert.</summary>
public sealed class GUIScreen_HubGift : GUIScreen
{
    public GUITransition? adPromptTransition;
    public GUIButton? watchVideoButton, playGameButton;
    public SceneObject? buttonBaseNode;
    public int buttonOffset = -335;
    public Picture? window;
    public int windowBaseHeight = 458, windowButtonHeightOffset = 328;
    public GUITransition? backButtonTransition;
    public CommentMessageBag? promptComments;
    public CameraTargetSettings cameraTargetSettings = new();
    public EaseKind cameraEaseType = EaseKind.CubicOut;
    public float cameraEaseDuration = 0.5f;

    public static bool HasPendingRewards() => false;

    public void ShowPendingAdRewards(bool replaceCurrentScreen) { }

    public void ShowPendingRewards() { }

    /// <summary>Where in the game the next advert is asked for.</summary>
    public void SetZoneId(string zoneId) { }

    public void SkipPrompt() { }

    public void ShowCollection(Item_Collection collection) { }
}
