using System.Numerics;

namespace Vornhale.Game;

/// <summary>The name of the game at the start of the course. A thick cap of snow bursts off it from time to time.</summary>
public sealed class Title : Singleton<Title>
{
    public SceneObject? pivot;
    public float showDuration = 0.5f;
    public EaseKind showEaseType = EaseKind.BackOut;
    public float hideDuration = 0.5f;
    public EaseKind hideEaseType = EaseKind.BackOut;

    /// <summary>Mirrored whenever the view is, so that the name stays readable.</summary>
    public SceneObject? flipNode;
    public SceneObject? normalModel, coveredModel, revealEffects;
    public float revealDelay = 2;
    public float minTimeBetweenReveals = 20;

    /// <summary>Height of the name, from its foot to the top of its snow.</summary>
    public float height = 7;

    /// <summary>
    /// When the view drops at the start of a run, the game's name sinks with it so that its top stays on screen. This is the furthest it may sink.
    /// </summary>
    public float deepestFall = 4.5f;

    bool m_isShowing, m_wasFlipped;
    float m_lastRevealTime = float.MinValue, m_revealTimer;
    Vector3 m_initialPivotPos, m_highest;

    public static void Show(bool snap) => Instance?.DoShow(snap);

    public static void Hide() => Instance?.DoHide();

    protected override void OnCreated()
    {
        base.OnCreated();
        m_initialPivotPos = pivot?.Position ?? Vector3.Zero;
        if (coveredModel is null) return;
        m_lastRevealTime = float.MinValue;
        SetCovered(true);
        revealEffects?.SetActive(false);
    }

    void SetCovered(bool covered)
    {
        coveredModel?.SetActive(covered);
        normalModel?.SetActive(!covered);
    }

    void DoShow(bool snap)
    {
        if (m_isShowing || pivot is null) return;
        m_isShowing = true;
        CancelCalls();
        Tween.StopAll(pivot);
        if (snap) pivot.LocalScale = Vector3.One;
        else Tween.Scale(pivot, Vector3.One, showDuration).Ease(showEaseType);
        pivot.Position = m_highest = m_initialPivotPos + (Location.Instance?.environmentSettings.titlePivotOffset ?? Vector3.Zero);
        if (coveredModel is null) return;

        revealEffects?.SetActive(false);
        var isCovered = Time.RealNow - m_lastRevealTime > minTimeBetweenReveals;
        SetCovered(isCovered);
        m_revealTimer = isCovered ? revealDelay : 0;
    }

    void DoHide()
    {
        if (!m_isShowing || pivot is null) return;
        m_isShowing = false;
        Tween.Scale(pivot, Vector3.Zero, hideDuration).Ease(hideEaseType);
    }

    protected override void OnAfterFrame()
    {
        // If the cabin is there, the game's name stays beside it until both have left the screen.
        if (GUIWorldHubAnchor.Instance is null && Mission.Instance is { IsRunningOrStopped: true })
        {
            DoHide();
            return;
        }
        if (!m_isShowing) return;

        // While a photo is being taken, the game's name stays where it is: only the view moves then.
        if (Time.Delta > 0) StayInPicture();
        if (m_revealTimer > 0)
        {
            m_revealTimer -= Time.Delta;
            if (m_revealTimer <= 0)
            {
                revealEffects?.SetActive(true);
                CallLater(HideCover, 0.1f);
                m_lastRevealTime = Time.RealNow;
            }
        }
        if (MainCamera.Instance is not { } camera || camera.FlipHorizontal == m_wasFlipped) return;
        m_wasFlipped = camera.FlipHorizontal;
        if (flipNode is not null) flipNode.LocalScale = new Vector3(m_wasFlipped ? -1 : 1, 1, 1);
    }

    void StayInPicture()
    {
        if (pivot is null || MainCamera.Instance?.Camera is not { } camera) return;
        var (foot, top) = (camera.WorldToViewport(m_highest).Y, camera.WorldToViewport(m_highest + new Vector3(0, height, 0)).Y);
        pivot.Position = m_highest - new Vector3(0, Math.Clamp((top - 1) / (top - foot) * height, 0, deepestFall), 0);
    }

    void HideCover() => SetCovered(false);
}
