using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// Keeps a flying body off the ground and below ceilings with two feelers. Near the ground, the body sometimes rises for a moment, at random.
/// </summary>
public sealed class AI_Flyer : AI
{
    /// <summary>A feeler, and what it has touched last.</summary>
    public sealed class Whisker
    {
        public readonly RayHit[] results = new RayHit[1];
        public Vector2 direction;
        public int hitCount;

        public bool IsHit => hitCount > 0;

        /// <summary>How far the feeler is bent, 0 to 1.</summary>
        public float Press(float maxCompression) => IsHit ? MathUtils.Clamp01((1 - results[0].fraction) / maxCompression) : 0;
    }

    public LayerMask whiskerLayerMask;

    /// <summary>Angles of the feelers in degrees, relative to the direction in which the body faces.</summary>
    public float ceilingWhiskerAngle = 30, groundWhiskerAngle = -30;
    public float ceilingWhiskerLength = 20, groundWhiskerLength = 20;

    /// <summary>Share of a feeler that can bend, measured from its tip.</summary>
    public float ceilingWhiskerMaxCompression = 0.3f, groundWhiskerMaxCompression = 0.3f;

    /// <summary>Seconds from no lift to full lift, and back.</summary>
    public float increaseLiftInputDuration = 0.2f, decreaseLiftInputDuration = 0.2f;
    public float randomTakeOffInterval = 2, randomTakeOffChance = 0.3f;
    public FloatRange randomTakeOffStrength = new(0.1f, 0.3f), randomTakeOffDuration = new(0.3f, 0.6f);
    public FloatRange facingAngleRange = new(-75, 60);

    readonly Whisker m_ceilingWhisker = new(), m_groundWhisker = new();
    Actor? m_actor;
    float m_targetLiftInput, m_takeOffStrength, m_takeOffDuration, m_takeOffCheckTimer;

    protected override void OnCreated() => m_actor = Object.Get<Actor>();

    protected override void OnEnabled() => m_takeOffCheckTimer = m_targetLiftInput = m_takeOffStrength = 0;

    protected override void OnFixedStep()
    {
        if (Terrain.Instance is not null && m_actor is { } actor) AvoidTerrain(actor, Time.FixedDelta);
    }

    void AvoidTerrain(Actor actor, float seconds)
    {
        var facing = GeometryUtils.RotationFromRight(new Vector2(Object.Right.X, Object.Right.Y));
        var position = new Vector2(Object.Position.X, Object.Position.Y);
        RaycastWhisker(m_ceilingWhisker, position, facing + ceilingWhiskerAngle, ceilingWhiskerLength);
        RaycastWhisker(m_groundWhisker, position, facing + groundWhiskerAngle, groundWhiskerLength);

        var press = MathUtils.Clamp01(m_groundWhisker.Press(groundWhiskerMaxCompression) - m_ceilingWhisker.Press(ceilingWhiskerMaxCompression));
        m_targetLiftInput = press * press;
        ConsiderTakeOff(seconds);
        if (facing > facingAngleRange.max)
        {
            m_targetLiftInput = 0;
            actor.Rotation = facingAngleRange.max;
            actor.LiftInput = 0;
        }
        else if (facing < facingAngleRange.min)
        {
            m_targetLiftInput = MathF.Max(m_targetLiftInput, 0.5f);
            actor.Rotation = facingAngleRange.min;
            actor.LiftInput = m_targetLiftInput;
        }
        else if (m_ceilingWhisker.IsHit && !m_groundWhisker.IsHit)
        {
            // Only a ceiling is in reach, so the lift changes at once, without easing.
            actor.LiftInput = m_targetLiftInput;
        }
        else
        {
            EaseLiftInput(actor, seconds);
        }
    }

    public void RaycastWhisker(Whisker whisker, Vector2 origin, float angleFromRight, float length)
    {
        whisker.direction = GeometryUtils.DirFromAngle(angleFromRight);
        whisker.hitCount = Physics.Ray(origin, whisker.direction, length, whiskerLayerMask, whisker.results);
    }

    void ConsiderTakeOff(float seconds)
    {
        m_takeOffCheckTimer -= seconds;
        if (m_takeOffCheckTimer <= 0)
        {
            var takesOff = m_groundWhisker.IsHit && !m_ceilingWhisker.IsHit && Rng.Value <= randomTakeOffChance;
            m_takeOffStrength = takesOff ? randomTakeOffStrength.GetRandomValue() : 0;
            m_takeOffDuration = takesOff ? randomTakeOffDuration.GetRandomValue() : 0;
            m_takeOffCheckTimer = randomTakeOffInterval;
        }
        if (m_takeOffDuration <= 0) return;
        m_takeOffDuration = MathF.Max(0, m_takeOffDuration - seconds);
        m_targetLiftInput = MathF.Max(m_targetLiftInput, m_takeOffStrength);
    }

    void EaseLiftInput(Actor actor, float seconds)
    {
        var current = actor.LiftInput;
        if (current < m_targetLiftInput) actor.LiftInput = MathF.Min(current + seconds / increaseLiftInputDuration, m_targetLiftInput);
        else if (current > m_targetLiftInput) actor.LiftInput = MathF.Max(current - seconds / decreaseLiftInputDuration, m_targetLiftInput);
    }
}
