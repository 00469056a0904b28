namespace Vornhale.Game;

/// <summary>Covers the whole window while what lies behind changes.</summary>
public sealed class ScreenTransitionManager : Singleton<ScreenTransitionManager>
{
    public enum Mode { SwipeOutIn = 0, SwipeIn = 1, BlendIn = 2, BlurOutIn = 3 }

    public Mode mode = Mode.BlendIn;
    public int loadFrameWaitCount = 6;
    public float fadeOutDuration = 0.25f, minWaitDuration = 0.25f, fadeInDuration = 0.5f;
    public Material? basicMaterial, transitionMaterial;

    public bool IsRunning => false;

    /// <summary>Covers the screen and then calls back.</summary>
    public void FadeOut(Action? callback, string transitionName) => callback?.Invoke();

    /// <summary>The new content is ready to be seen.</summary>
    public void FadeIn() { }
}
