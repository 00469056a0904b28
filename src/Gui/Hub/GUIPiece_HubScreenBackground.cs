namespace Vornhale.Gui;

/// <summary>The backdrops of the hub's pages, one of them at a time.</summary>
public sealed class GUIPiece_HubScreenBackground : GUIPiece
{
    public sealed class Background
    {
        public string name = "";
        public GUITransition? transition;
        public Widget? screenOverlay;
        public ParticleSystem?[] particles = [];
    }

    /// <summary>Frames between drawing the world again and hiding.</summary>
    public const int HideWaitFrameCount = 3;

    /// <summary>The first one stands in for unknown names.</summary>
    public List<Background> backgrounds = [];
    public Renderer? crossFadeBackground;

    /// <summary>With the name of the backdrop.</summary>
    public event Action<string>? BackgroundShowing, BackgroundHiding;

    public bool IsTransitioning => false;

    public void ShowBackground(string backgroundName, bool snap = false) { }

    public void HideCurrentScreenOverlay(float duration) { }

    public void ShowCurrentScreenOverlay(float duration) { }

    public void EnableWorldRenderingAndHide() { }

    public void EnableParticles(ParticleSystem?[] particles) { }

    public void ClearParticles(ParticleSystem?[] particles) { }
}
