using System.Numerics;

namespace Vornhale.Game;

// How the sea acts on the body.
public partial class Actor
{
    /// <summary>A body on the seabed stands as long as its middle is less deep than this. Deeper down it counts as swimming, even on the bed.</summary>
    const float Wading = 2;

    const float CorkPush = 180, CorkSpeed = 9, CorkPace = 20;

    float m_lastWaterContactTime = Never;
    Vector2 m_lastWaterNormal = Vector2.UnitY;
    float m_lastWaterDepth = Never;
    float m_submergeSpeed;
    bool m_isLeavingWater;

    /// <summary>Whether the body is in the water, or was a moment ago. While it wades through the shallows, it counts as on the ground instead.</summary>
    public bool InWater => basePhysics.waterContactTimeThreshold >= Time.Now - m_lastWaterContactTime;

    /// <summary>Neither on the ground nor in the water.</summary>
    public bool InAir => !OnGround && !InWater;

    public Vector2 LastWaterNormal => m_lastWaterNormal;

    /// <summary>Depth of the body's middle; below 0 while it is above the surface.</summary>
    public float LastWaterDepth => m_lastWaterDepth;

    /// <summary>How fast the body was sinking when it last touched the water.</summary>
    public float SubmergeSpeed => m_submergeSpeed;
    public float HeightAboveWater => -m_lastWaterDepth;

    void ResetWater()
    {
        m_lastWaterContactTime = m_lastWaterDepth = Never;
        m_lastWaterNormal = Vector2.UnitY;
        m_submergeSpeed = 0;
        m_isLeavingWater = false;
    }

    /// <summary>Measures how deep the body is, and whether it counts as being in the water.</summary>
    void FeelWater()
    {
        if (Ocean.Instance is not { } sea) return;
        var position = m_rigidbody!.Position;
        var surface = sea.GetCalmSurface(position.X, out m_lastWaterNormal);
        m_lastWaterDepth = surface - position.Y;
        var sinking = -Vector2.Dot(Velocity, m_lastWaterNormal);
        m_isLeavingWater &= SoleDepth > 0 && sinking < 0;
        if (SoleDepth <= 0 || m_isLeavingWater || (OnGround && m_lastWaterDepth < Wading) || Time.Now - m_jumpStartTime <= JumpGrace) return;
        var isNew = !InWater;
        m_lastWaterContactTime = Time.Now;
        m_submergeSpeed = sinking;
        if (!isNew) return;
        OnEnterWater(new Vector2(position.X, surface), m_lastWaterNormal);
        TouchedWater?.Invoke();
    }

    protected float SoleDepth => m_lastWaterDepth + m_minHeightAboveGround;

    /// <summary>Called each time the body gets into the water.</summary>
    public virtual void OnEnterWater(Vector2 waterPosition, Vector2 waterNormal) { }

    /// <summary>Lets a body that cannot swim come up like a cork, and drift on.</summary>
    protected void Float()
    {
        if (!InWater) return;
        var speed = Vector2.Dot(Velocity, m_lastWaterNormal);
        var push = CorkPush * MathUtils.Ratio(SoleDepth, 2 * m_minHeightAboveGround) * Time.FixedDelta;
        if (speed < CorkSpeed) Velocity += m_lastWaterNormal * MathF.Min(CorkSpeed - speed, push);
        var along = GeometryUtils.RotateRight(m_lastWaterNormal);
        if (Vector2.Dot(Velocity, along) < CorkPace) Velocity += along * (CorkPace * Time.FixedDelta);
    }

    /// <summary>Makes the body count as out of the water while it rises. As soon as it sinks, it enters the water again.</summary>
    protected void LeaveWater()
    {
        m_isLeavingWater = true;
        if (InWater) m_lastWaterContactTime = MathF.BitDecrement(Time.Now - basePhysics.waterContactTimeThreshold - 0.001f);
    }
}
