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

    /// <summary>Frames between drawing the world again and hiding the backdrop.</summary>
    public const int HideWaitFrameCount = 3;

    /// <summary>All backdrops. The first is used for unknown names.</summary>
    public List<Background> backgrounds = [];
    public Renderer? crossFadeBackground;

    /// <summary>Raised with the name of the backdrop.</summary>
    public event Action<string>? BackgroundShowing, BackgroundHiding;

    Background? m_current;
    int m_hideDelay;

    /// <summary>Whether the backdrop is coming or going, or is about to be hidden: the world behind it is drawn again a few frames before that.</summary>
    public bool IsTransitioning => m_hideDelay > 0 || m_current?.transition is { IsTransitioning: true };

    public void ShowBackground(string backgroundName, bool snap = false)
    {
        if ((backgrounds.Find(one => one.name == backgroundName) ?? backgrounds.FirstOrDefault()) is not { } next || next == m_current) return;
        Show();
        if (m_current is { } old)
        {
            BackgroundHiding?.Invoke(old.name);
            if (snap)
            {
                old.transition?.SnapHide();
            }
            else
            {
                old.transition?.Hide();
                SetCrossFading(true);
            }
            ClearParticles(old.particles);
        }
        m_current = next;
        m_hideDelay = 0;
        if (snap)
        {
            next.transition?.SnapShow();
            SetWorldDrawing(false);
        }
        else
        {
            next.transition?.Show();
        }
        if (next.screenOverlay is { } overlay)
        {
            Tween.StopAll(overlay);
            overlay.Alpha = 1;
        }
        EnableParticles(next.particles);
        BackgroundShowing?.Invoke(next.name);
    }

    public void HideCurrentScreenOverlay(float duration) => FadeOverlay(0, duration);

    public void ShowCurrentScreenOverlay(float duration) => FadeOverlay(1, duration);

    void FadeOverlay(float alpha, float duration)
    {
        if (m_current?.screenOverlay is not { } overlay) return;
        Tween.StopAll(overlay);
        Tween.Alpha(overlay, alpha, duration).Ease(EaseKind.QuintOut);
    }

    /// <summary>Draws the world again first, so that it is there when the backdrop leaves.</summary>
    public void EnableWorldRenderingAndHide()
    {
        SetWorldDrawing(true);
        m_hideDelay = HideWaitFrameCount;
    }

    public void EnableParticles(ParticleSystem?[] particles)
    {
        foreach (var one in particles)
            if (one is not null) one.Emission = true;
    }

    public void ClearParticles(ParticleSystem?[] particles)
    {
        foreach (var one in particles)
        {
            if (one is null) continue;
            one.Emission = false;
            one.Clear();
        }
    }

    static void SetWorldDrawing(bool isDrawn)
    {
        if (MainCamera.Instance is { } camera) camera.IsDrawingEnabled = isDrawn;
    }

    void SetCrossFading(bool isOn)
    {
        if (crossFadeBackground is not null) crossFadeBackground.Enabled = isOn;
    }

    protected override void OnShowing()
    {
        base.OnShowing();
        m_hideDelay = 0;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (m_hideDelay > 0)
        {
            if (--m_hideDelay == 0) Hide();
        }
        else if (m_current?.transition is { IsShown: true })
        {
            SetWorldDrawing(false);
            SetCrossFading(false);
        }
    }

    protected override void OnHiding()
    {
        base.OnHiding();
        if (m_current is { } old)
        {
            ClearParticles(old.particles);
            BackgroundHiding?.Invoke(old.name);
        }
        m_current = null;
        SetWorldDrawing(true);
    }
}
