using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// Drives a swimming animal. It can start slowly, so that the player can catch up, and wait for him if it is far ahead. If it comes up steeply, it leaps.
/// </summary>
public sealed class AI_Swimmer : AI
{
    /// <summary>If the animal comes out of the water at a steeper angle than this, in degrees, it leaps.</summary>
    const float MinSurfaceAngle = 30;

    public float initialSpeedRatio = 0.5f;
    public float initialSpeedRatioDuration = 3;

    /// <summary>Distances ahead of the player: the animal begins to wait for him at the first, and is slowest at the second.</summary>
    public float closeDistance = 10, farDistance = 100;
    public float speedRatioWhenFar = 0.5f;

    Actor? m_actor;
    float m_initialSpeedRatioTimer;
    float m_speedMultiplier = 1;

    protected override void OnCreated()
    {
        m_actor = Object.Get<Actor>();
        if (m_actor is not null) m_actor.basePhysics.maxSpeed.multiplyCallback += ModifyMaxSpeed;
    }

    protected override void OnEnabled()
    {
        m_initialSpeedRatioTimer = Mission.Instance is not null ? initialSpeedRatioDuration : 0;
        m_speedMultiplier = 1;
    }

    void ModifyMaxSpeed(ref float value) => value *= m_speedMultiplier;

    protected override void OnFixedStep()
    {
        m_initialSpeedRatioTimer = MathF.Max(0, m_initialSpeedRatioTimer - Time.FixedDelta);
        m_speedMultiplier = m_initialSpeedRatioTimer > 0 ? initialSpeedRatio : MathUtils.Lerp(1, speedRatioWhenFar, Lead);
        if (m_actor is { } actor) actor.LiftInput = IsBreakingSurface(actor) ? 1 : 0;
    }

    /// <summary>How far the animal is ahead: 0 near the player and behind him, 1 far ahead of him.</summary>
    float Lead => Player.Instance is { } player ? MathUtils.Ratio(Object.Position.X - player.Object.Position.X - closeDistance, farDistance - closeDistance)
        : 0;

    bool IsBreakingSurface(Actor actor)
    {
        if (!actor.InWater || actor.LastWaterDepth >= actor.MinHeightAboveGround) return false;
        var right = new Vector2(Object.Right.X, Object.Right.Y);
        var angle = GeometryUtils.RotationFromRight(right) - GeometryUtils.RotationFromRight(GeometryUtils.RotateRight(actor.LastWaterNormal));
        return Vector2.Dot(right, actor.LastWaterNormal) > 0 && MathF.Abs(GeometryUtils.NormaliseAngle180(angle)) > MinSurfaceAngle;
    }
}
