using System.Numerics;

namespace Vornhale.Game;

/// <summary>Raises an event once, when its object comes into view from the right.</summary>
public sealed class VisibilityMonitor : Component
{
    public float lookaheadFudge = 1;
    public float cameraZFudge = -1;

    public event Action? BecameVisible;

    Bounds m_bounds;
    bool m_visible;

    protected override void OnEnabled()
    {
        m_bounds = new Bounds(Object.Position, Object.Position);
        TransformUtils.AccumulateBounds(Object, ref m_bounds);
        m_visible = false;
    }

    // Subscribed for good: things on the course come and go all the time, and each subscription allocates.
    protected override void OnCreated() => Location.OriginChanged += OnOriginChanged;

    protected override void OnDestroyed() => Location.OriginChanged -= OnOriginChanged;

    void OnOriginChanged(Vector3 offset) => m_bounds = new Bounds(m_bounds.Min + offset, m_bounds.Max + offset);

    protected override void OnAfterFrame()
    {
        if (m_visible || MainCamera.Instance is not { } camera) return;
        if (m_bounds.Min.X > camera.GetCameraRightPosX(cameraZFudge) + lookaheadFudge) return;
        m_visible = true;
        BecameVisible?.Invoke();
    }
}
