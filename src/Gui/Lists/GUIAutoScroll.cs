using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Scrolls a list slowly to and fro once nobody has touched it for a while.</summary>
public sealed class GUIAutoScroll : Component
{
    // So small because the list hardly moves when it starts to scroll, especially on a fast screen, and must not seem to have reached its end.
    const float stationaryEpsilonSqr = 0.0001f;
    const int positionHistoryLength = 5;

    public ScrollView? scrollView;
    public float delayAfterDrag = 2;
    public float timeToMaxScrollSpeed = 1;
    public Vector3 maxScrollSpeed = new(0, 100, 0);

    readonly List<Vector3> m_positionHistory = [];
    float m_lastDraggedTime;
    bool m_reverse;

    protected override void OnEnabled()
    {
        if (scrollView is not null) scrollView.DragFinished += OnDragged;
        m_reverse = false;
        ResetDelay();
    }

    protected override void OnDisabled()
    {
        if (scrollView is not null) scrollView.DragFinished -= OnDragged;
    }

    public void OnDragged() => ResetDelay();

    public void ResetDelay()
    {
        m_lastDraggedTime = Time.RealNow;
        m_positionHistory.Clear();
    }

    /// <summary>Call this after rows have been added or removed, so that the list does not show empty space beyond them.</summary>
    public void RecalculateBounds() => scrollView.OrNull()?.RestrictWithinBounds(instant: true);

    protected override void OnFrame()
    {
        if (scrollView.OrNull() is not { } view) return;

        // The list does not scroll behind a dialog: nobody reads it then, and players should find it as they left it.
        if (!GUIScreenManager.IsInReach(Object)) ResetDelay();
        if (!(maxScrollSpeed.Y != 0 && view.ShouldMoveY) && !(maxScrollSpeed.X != 0 && view.ShouldMoveX)) return;
        var idle = Time.RealNow - m_lastDraggedTime - delayAfterDrag;
        if (idle <= 0) return;
        if ((m_positionHistory.Count > 0 && m_positionHistory[0] != view.Object.LocalPosition) || view.Momentum.LengthSquared() > 0.1f || Input.TouchCount > 0)
        {
            ResetDelay();
            return;
        }

        var ramp = MathUtils.Clamp01(idle / timeToMaxScrollSpeed);
        view.MoveBy(new Vector2(maxScrollSpeed.X, maxScrollSpeed.Y) * (Time.Delta * ramp * (m_reverse ? -1 : 1)));
        view.RestrictWithinBounds(instant: true);
        m_positionHistory.Insert(0, view.Object.LocalPosition);
        if (m_positionHistory.Count <= positionHistoryLength) return;
        m_positionHistory.RemoveAt(m_positionHistory.Count - 1);

        // If the list no longer moves, it has reached its end. It waits there, and then scrolls back.
        foreach (var position in m_positionHistory)
            if (Vector3.DistanceSquared(position, m_positionHistory[0]) > stationaryEpsilonSqr) return;
        m_reverse = !m_reverse;
        ResetDelay();
    }
}
