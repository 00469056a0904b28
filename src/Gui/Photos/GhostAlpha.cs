/*
 * Fades a material's alpha towards a target that follows the photo screen: 1 when it opens, 0 when
 * it closes. The event handlers only set the alpha fields, and OnFrame moves the current value and
 * writes it to the material. OnDisabled must take off what OnEnabled added, because two of the
 * events are static and would keep calling a disabled ghost.
 */
namespace Vornhale.Gui;

/// <summary>Makes a ghost visible to the camera only: it fades in while the photo screen is open. Its material must be transparent.</summary>
public sealed class GhostAlpha : Component
{
    public bool useRealTime = true;

    /// <summary>Seconds that the ghost takes to fade in or out completely.</summary>
    public float fadeDuration = 1;

    Material? m_material;
    GUIScreen_GamePhoto? m_camera;
    float m_currentAlpha, m_targetAlpha;

    protected override void OnEnabled()
    {
        m_material ??= Object.Get<Renderer>()?.OwnMaterial;
        m_currentAlpha = m_targetAlpha = 0;
        GUIScreen_GamePhoto.BeforePhotoTaken += OnBeforePhotoTaken;
        GUIScreen_GamePhoto.PhotoTaken += OnPhotoTaken;
        m_camera = GUIScreen.Get<GUIScreen_GamePhoto>();
        if (m_camera is null) return;
        m_camera.Opening += OnPhotoScreenOpening;
        m_camera.Closing += OnPhotoScreenClosing;
    }

    protected override void OnDisabled()
    {
        GUIScreen_GamePhoto.BeforePhotoTaken -= OnBeforePhotoTaken;
        GUIScreen_GamePhoto.PhotoTaken -= OnPhotoTaken;
        if (m_camera is null) return;
        m_camera.Opening -= OnPhotoScreenOpening;
        m_camera.Closing -= OnPhotoScreenClosing;
    }

    /// <summary>
    /// Skips the rest of the fade; the material itself changes only in the next OnFrame.
    /// </summary>
    void OnBeforePhotoTaken() => m_currentAlpha = 1;

    void OnPhotoTaken(int photoId) => m_currentAlpha = 1;

    void OnPhotoScreenOpening(GUIScreen screen) => m_targetAlpha = 1;

    void OnPhotoScreenClosing(GUIScreen screen) => m_targetAlpha = 0;

    protected override void OnFrame()
    {
        if (m_material is null) return;
        var step = (useRealTime ? Time.RealDelta : Time.Delta) / fadeDuration;
        // Steps towards the target without passing it. With a duration of 2 and a frame of 0.1
        // seconds the step is 0.05, so 0.98 becomes 1 and not 1.03.
        m_currentAlpha = m_currentAlpha < m_targetAlpha ? MathF.Min(m_currentAlpha + step, m_targetAlpha) : MathF.Max(m_currentAlpha - step, m_targetAlpha);
        m_material.Colour = m_material.Colour.WithAlpha(m_currentAlpha);
    }
}
