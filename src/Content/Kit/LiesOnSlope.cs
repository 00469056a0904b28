using System.Numerics;

namespace Vornhale.Content;

/// <summary>What was drawn as on level ground lies as the track beside it does.</summary>
sealed class LiesOnSlope : Component
{
    /// <summary>Behind the edge of a jump the hillside is never as steep as the track.</summary>
    const float Reach = 5, Steepest = 34;

    bool m_isLaid;

    protected override void OnEnabled() => m_isLaid = false;

    // Things are put down before the course knows of the piece on which they stand, and some reach over its end.
    protected override void OnFrame()
    {
        if (m_isLaid || Game.Terrain.Instance is not { } course) return;
        float x = Object.Position.X, left = float.MinValue, right = float.MinValue;
        var normal = Vector3.UnitY;
        m_isLaid = course.FindChunkInterceptionAtPosX(x - Reach, float.MaxValue, default, ref left, ref normal)
            && course.FindChunkInterceptionAtPosX(x + Reach, float.MaxValue, default, ref right, ref normal);
        if (m_isLaid) Object.LocalRotation = Rotations.AboutZ(Math.Clamp(MathF.Atan((right - left) / (2 * Reach)) * 180 / MathF.PI, -Steepest, Steepest));
    }
}
