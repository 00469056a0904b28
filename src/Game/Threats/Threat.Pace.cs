namespace Vornhale.Game;

// How fast the threat is: the further ahead the player is, the faster. It also gets faster with each stage of the run.
public abstract partial class Threat
{
    /// <summary>
    /// A stage of the run, and how much faster the threat becomes in the course of it. Threats that also grow have a class of their own, derived from this one.
    /// </summary>
    public class DistanceModifier
    {
        public float distance = 5000;
        public float farSpeedIncrease = 5, closeSpeedIncrease = 5;
    }

    /// <summary>Seconds after which <see cref="GetSpeed"/> returns the far speed if there is nobody to hunt.</summary>
    const float AloneDuration = 5;

    /// <summary>The threat's speeds right behind the player and far behind him, at the start of the run; the stages raise them.</summary>
    public float closeSpeed = 20, farSpeed = 40;

    /// <summary>The threat comes at its far speed if the player's lead is at least this.</summary>
    public float farDistance = 100;

    int m_distanceModifierIndex;
    float m_previousDistance, m_initialCloseSpeed, m_initialFarSpeed;

    /// <summary>Share of the current stage that the player has completed.</summary>
    float m_stageShare;
    float m_timeSincePlayerDead;

    /// <summary>Finds the current stage and sets both speeds.</summary>
    protected void UpdateDistanceModifiers(DistanceModifier[] stages, float distance)
    {
        if (distance - m_previousDistance > stages[m_distanceModifierIndex].distance && m_distanceModifierIndex < stages.Length - 1)
            m_previousDistance += stages[m_distanceModifierIndex++].distance;
        m_stageShare = MathUtils.Ratio(distance - m_previousDistance, stages[m_distanceModifierIndex].distance);
        closeSpeed = GetStagedValue(m_initialCloseSpeed, stages, static stage => stage.closeSpeedIncrease);
        farSpeed = GetStagedValue(m_initialFarSpeed, stages, static stage => stage.farSpeedIncrease);
    }

    /// <summary>Returns what a value has grown to by now, if each stage increases it by the given amount.</summary>
    protected float GetStagedValue<T>(float initial, T[] stages, Func<T, float> increase) where T : DistanceModifier
    {
        for (var i = 0; i < m_distanceModifierIndex; i++) initial += increase(stages[i]);
        return initial + m_stageShare * increase(stages[m_distanceModifierIndex]);
    }

    protected float GetSpeedForLead(float lead) => MathUtils.Lerp(closeSpeed, farSpeed, lead / farDistance);

    /// <summary>
    /// Returns the speed for threats that ignore every speed modifier except their own impatience. The nearer the rider, the slower the threat. This also
    /// applies once he has been caught, so that the threat stays with him, and he can get away from it if he is rescued.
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
