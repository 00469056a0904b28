using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Lets a screen's camera follow the threat as it moves on after a run.</summary>
sealed class ThreatView
{
    const float Filter = 5;

    Vector3 m_filteredThreatTargetPos;

    /// <summary>Begins to follow the threat, and stops it from shaking the camera.</summary>
    public void Begin(float verticalOffset)
    {
        if (Threat.Instance is not { } threat) return;
        m_filteredThreatTargetPos = TargetOf(threat, verticalOffset);
        if (threat.cameraShake.OrNull() is { } shake) shake.Enabled = false;
    }

    public void Shift(Vector3 offset) => m_filteredThreatTargetPos += offset;

    public Vector3? Follow(float deltaTime, float verticalOffset)
    {
        if (Threat.Instance is not { } threat) return null;
        return m_filteredThreatTargetPos = Vector3.Lerp(m_filteredThreatTargetPos, TargetOf(threat, verticalOffset), Math.Clamp(deltaTime * Filter, 0, 1));
    }

    static Vector3 TargetOf(Threat threat, float verticalOffset)
    {
        var point = threat.GetCameraTarget();
        if (PhysicsManager.Instance is { } physics && physics.GetGroundHeight(new Vector2(point.X, point.Y + 1), out var ground))
            point.Y = MathF.Max(ground, point.Y) + verticalOffset;
        return point;
    }
}
