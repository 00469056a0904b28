using System.Collections;

namespace Vornhale.Gui;

/// <summary>
/// Covers the screen while the game swaps what it shows: with the last frame, with snow, or with an icon. The cover stays until the new content is ready.
/// </summary>
public sealed class ScreenTransitionManager : Singleton<ScreenTransitionManager>
{
    public enum Mode { SwipeOutIn = 0, SwipeIn = 1, BlendIn = 2, BlurOutIn = 3 }

    public Mode mode = Mode.BlendIn;
    public int loadFrameWaitCount = 6;
    public float fadeOutDuration = 0.25f;
    public float minWaitDuration = 0.25f;
    public float fadeInDuration = 0.5f;

    /// <summary>basicMaterial draws a picture as it is. transitionMaterial draws it partly wiped away, by its "_Cutoff".</summary>
    public Material? basicMaterial, transitionMaterial;

    bool m_isRunning, m_hasCaptured, m_hasFadedOut, m_isWaiting, m_isReadyToFadeIn;
    readonly List<Task> m_unfinished = [];
    float m_fadeCutoff;
    RenderTexture? m_tex2D;
    Action? m_screenCapturedCallback;

    public bool IsRunning => m_isRunning;

    /// <summary>Whether the screen is covered, nothing moves, and the new content is ready. For these few frames, nobody sees how long a frame takes.</summary>
    public bool IsStill { get; private set; }

    /// <summary>Whether the screen is fully covered, and the new content has not begun to show. Nothing moves meanwhile.</summary>
    public bool IsCovering => m_isWaiting || IsStill;

    /// <summary>The last captured frame.</summary>
    public Texture? Texture => m_tex2D;

    protected override void OnCreated()
    {
        base.OnCreated();
        basicMaterial ??= new Material("Cover", Shading.Picture) { IsTransparent = true, IsTwoSided = true };
        transitionMaterial ??= new Material("Wipe", Shading.Transition) { IsTransparent = true, IsTwoSided = true };
    }

    /// <summary>
    /// Covers the screen, then runs the callback. If the screen is covered already, or a cover is just disappearing, the callback runs at once.
    /// </summary>
    /// <param name="with">How to cover the screen; ignored if a cover is on its way already.</param>
    public void FadeOut(Action? callback, string transitionName, Mode with = Mode.BlendIn)
    {
        if (m_isRunning && m_hasFadedOut)
        {
            callback?.Invoke();
            return;
        }
        m_screenCapturedCallback += callback;
        m_hasFadedOut = m_isReadyToFadeIn = false;
        if (m_isRunning) return;
        mode = with;
        StartRoutine(Run(transitionName));
    }

    /// <summary>Keeps the screen covered until this work is done, too. Returns false if nothing is covered, or the cover is about to go.</summary>
    public bool StayFor(Task work)
    {
        if (!m_isWaiting) return false;
        if (!m_unfinished.Contains(work)) m_unfinished.Add(work);
        return true;
    }

    /// <summary>
    /// Waits for all work for which the screen stays covered. For tests: they run through their frames so fast that the work would not be done in time.
    /// </summary>
    public void WaitForWork() => Task.WaitAll(m_unfinished);

    /// <summary>Tells the cover that the new content is ready to be seen.</summary>
    public void FadeIn() => m_isReadyToFadeIn = true;

    IEnumerator Run(string transitionName)
    {
        m_isRunning = true;
        m_hasCaptured = false;
        yield return WaitEndOfFrame.Instance;
        m_hasCaptured = true;
        var overlay = mode == Mode.BlurOutIn ? GUIPiece.Get<GUIPiece_ScreenOverlay>() : null;
        if (overlay is not null)
        {
            overlay.SetIcon(transitionName);
            overlay.Show();
            while (!overlay.IsShown) yield return null;
        }
        else if (mode != Mode.BlurOutIn)
        {
            Capture();
            if (mode == Mode.SwipeOutIn)
            {
                var start = Time.RealNow;
                do
                {
                    m_fadeCutoff = Math.Max(0, 1 - (Time.RealNow - start) / fadeOutDuration);
                    yield return null;
                }
                while (m_fadeCutoff > 0);
            }
        }

        m_fadeCutoff = 0;
        m_hasFadedOut = m_isWaiting = true;
        var callbacks = m_screenCapturedCallback;
        m_screenCapturedCallback = null;
        callbacks?.Invoke();

        var covered = Time.RealNow;
        while (!m_isReadyToFadeIn || Time.RealNow - covered < minWaitDuration || m_unfinished.Exists(static work => !work.IsCompleted)) yield return null;
        m_unfinished.Clear();
        m_isWaiting = false;
        IsStill = true;
        yield return new WaitForFrames(loadFrameWaitCount);
        IsStill = false;
        if (overlay is not null)
        {
            overlay.Hide();
            while (overlay.IsHiding) yield return null;
        }
        else if (mode != Mode.BlurOutIn)
        {
            var begin = Time.RealNow;
            while (m_fadeCutoff < 1)
            {
                m_fadeCutoff = Math.Min(1, (Time.RealNow - begin) / fadeInDuration);
                yield return null;
            }
        }
        m_isRunning = false;
    }

    void Capture()
    {
        var window = Runtime.Platform.Window;
        if (m_tex2D is null) m_tex2D = new RenderTexture("Last frame", window.Width, window.Height, Runtime.Platform.Graphics.SmoothsEdges ? 4 : 1);
        else if (m_tex2D.Width != window.Width || m_tex2D.Height != window.Height) m_tex2D.Resize(window.Width, window.Height);
        if (GUIScreenManager.CurrentScreen is GUIScreen_Launcher { scene.sceneCamera: { } dawn })
        {
            // The title's world is not built yet during the intro. The cover then shows the intro's own view of the dawn, with the logos in front.
            Draw(dawn);
            Draw(Canvas.Camera);
            return;
        }
        Draw(SkyDome.Instance?.skyCamera);
        Draw(MainCamera.Instance?.Camera);
    }

    void Draw(Camera? camera)
    {
        if (camera.OrNull() is null) return;
        var target = camera!.target;
        camera.target = m_tex2D;
        camera.Draw();
        camera.target = target;
    }

    /// <summary>Draws the cover, after the last camera.</summary>
    public void PostRender()
    {
        if (!m_isRunning || !m_hasCaptured || mode == Mode.BlurOutIn || basicMaterial is null || transitionMaterial is null) return;
        var wipe = transitionMaterial;
        switch (mode)
        {
            case Mode.BlendIn:
                CoverWith(basicMaterial, m_tex2D, Colour.White.WithAlpha(1 - m_fadeCutoff));
                break;
            case Mode.SwipeIn:
                wipe.SetFloat("_Cutoff", m_fadeCutoff);
                CoverWith(wipe, m_tex2D, Colour.White);
                break;
            case Mode.SwipeOutIn:
                if (!m_hasFadedOut) CoverWith(basicMaterial, m_tex2D, Colour.White);
                wipe.SetFloat("_Cutoff", m_fadeCutoff);
                CoverWith(wipe, null, s_snow);
                break;
        }
    }

    static readonly Colour s_snow = Colour.Hex("#ECEAF8");

    static void CoverWith(Material material, Texture? picture, Colour colour)
    {
        if (picture is not null || material.MainTexture is RenderTexture) material.MainTexture = picture;
        material.Colour = colour;
        Drawing.Cover(material);
    }
}
