using System.Numerics;

namespace Vornhale.Content;

/// <summary>Tilts something that was drawn for level ground, so that it is as steep as the track beside it.</summary>
sealed class LiesOnSlope : Component
{
    /// <summary>
    /// How far to either side the slope is measured, and the steepest tilt in degrees: after the edge of a jump, the hillside is not as steep as the track.
    /// </summary>
    const float Reach = 5, Steepest = 34;

    bool m_isLaid;

    protected override void OnEnabled() => m_isLaid = false;

    // Not done in OnEnabled, as things are put down before the course knows the piece on which they stand, and some reach beyond its end.
    protected override void OnFrame()
    {
        if (m_isLaid || Terrain.Instance is not { } course) return;
        var x = Object.Position.X;
        if (!course.FindLineInterceptionAtPosX(x - Reach, default, default, out var left, out _)
            || !course.FindLineInterceptionAtPosX(x + Reach, default, default, out var right, out _)) return;
        m_isLaid = true;
        Object.Rotation = Rotations.AboutZ(Math.Clamp(GeometryUtils.RotationFromRight(new(right.X - left.X, right.Y - left.Y)), -Steepest, Steepest));
    }
}
