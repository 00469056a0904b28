namespace Vornhale.Game;

// How fast it comes: faster the further the player has got away, and with each stage of the run.
public abstract partial class Threat
{
    /// <summary>A stage of the run; by its end the threat is that much faster. Those that also grow have a record of their own.</summary>
    public class DistanceModifier
    {
        public float distance = 5000;
        public float farSpeedIncrease = 5, closeSpeedIncrease = 5;
    }

    /// <summary>Seconds in which a threat without anybody to hunt reaches its far speed.</summary>
    const float AloneDuration = 5;

    /// <summary>As set here at the start of the run; the stages raise them.</summary>
    public float closeSpeed = 20, farSpeed = 40;

    /// <summary>Lead of the player from which on it comes at its far speed.</summary>
    public float farDistance = 100;

    int m_distanceModifierIndex;
    float m_previousDistance, m_initialCloseSpeed, m_initialFarSpeed;

    /// <summary>How much of the present stage is behind the player.</summary>
    float m_stageShare;
    float m_timeSincePlayerDead;

    /// <summary>Finds the present stage and sets both speeds.</summary>
    protected void UpdateDistanceModifiers(DistanceModifier[] stages, float distance)
    {
        if (distance - m_previousDistance > stages[m_distanceModifierIndex].distance && m_distanceModifierIndex < stages.Length - 1)
            m_previousDistance += stages[m_distanceModifierIndex++].distance;
        m_stageShare = MathUtils.Ratio(distance - m_previousDistance, stages[m_distanceModifierIndex].distance);
        closeSpeed = GetStagedValue(m_initialCloseSpeed, stages, static stage => stage.closeSpeedIncrease);
        farSpeed = GetStagedValue(m_initialFarSpeed, stages, static stage => stage.farSpeedIncrease);
    }

    /// <summary>What a value has grown to by now, if each stage adds this much to it.</summary>
    protected float GetStagedValue<T>(float initial, T[] stages, Func<T, float> increase) where T : DistanceModifier
    {
        for (var i = 0; i < m_distanceModifierIndex; i++) initial += increase(stages[i]);
        return initial + m_stageShare * increase(stages[m_distanceModifierIndex]);
    }

    protected float GetSpeedForLead(float lead) => MathUtils.Lerp(closeSpeed, farSpeed, lead / farDistance);

    /// <summary>
    /// The speed for whoever is on the course, of those whom no modifier makes faster but their own impatience. One who is caught counts too: the threat stays
    /// with him, and a rescue can get away from it.
    /// </summary>
    protected float GetSpeed()
    {
        if (Player.Instance is { } player)
        {
            m_timeSincePlayerDead = 0;
            return GetSpeedForLead(player.Object.Position.X - Object.Position.X) + (m_impatience?.haste!.farSpeedIncrease ?? 0);
        }
        m_timeSincePlayerDead += Time.Delta;
        return MathUtils.Lerp(closeSpeed, farSpeed, m_timeSincePlayerDead / AloneDuration);
    }
}
