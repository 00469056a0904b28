namespace Vornhale.Gui;

/// <summary>
/// A number that is changed by dragging. Once released, it slides on, slows down, bounces off its limits, and can return to where it belongs.
/// </summary>
public sealed class MomentumScalar
{
    public float trackingFilter = 20, decelerationFilter = 5;
    public float defaultValue;
    public FloatRange limit = new(-1, 1);

    /// <summary>Share of the speed that is left after bouncing off a limit.</summary>
    public float limitBounce = 0.25f;

    /// <summary>Whether the value settles within <see cref="softLimit"/> once it is released.</summary>
    public bool useSoftLimit;
    public FloatRange softLimit = new(-0.5f, 0.5f);
    public bool returnToDefault;
    public float returnToDefaultDelay = 3;
    public FloatRange defaultLimit;

    float m_targetValue, m_filteredValue, m_speed, m_releasedTimer;
    bool m_isDragging, m_isPressed;

    /// <summary>What is shown: the value, smoothed.</summary>
    public float FilteredValue
    {
        get => m_filteredValue;
        set => m_filteredValue = value;
    }

    public float Speed => m_speed;

    public static implicit operator float(MomentumScalar scalar) => scalar.m_filteredValue;

    public void Reset() => Reset(defaultValue);

    public void Reset(float value)
    {
        m_targetValue = m_filteredValue = value;
        m_speed = 0;
        m_isDragging = m_isPressed = false;
    }

    public void SetTarget(float value) => m_targetValue = value;

    public void SetIsPressed(bool value) => m_isPressed = value;

    public void Drag(float amount)
    {
        var seconds = Time.RealDelta;

        // The speed is smoothed, as on a fast screen even a moving mouse reports nothing in some frames.
        m_speed = seconds > 0 ? MathUtils.Lerp(m_speed, amount / seconds, seconds * 60) : 0;
        m_isDragging = true;
    }

    /// <summary>Call this once a frame.</summary>
    public void Update()
    {
        var seconds = Time.RealDelta;
        if (m_isPressed)
        {
            m_releasedTimer = 0;
        }
        else
        {
            m_releasedTimer += seconds;
            if (returnToDefault && m_releasedTimer >= returnToDefaultDelay)
            {
                SettleInto(defaultLimit, seconds);
                return;
            }
            if (useSoftLimit)
            {
                SettleInto(softLimit, seconds);
                return;
            }
        }

        if (!m_isDragging) m_speed -= m_speed * MathUtils.Clamp01(seconds * decelerationFilter);
        m_targetValue += seconds * m_speed;
        if (m_targetValue > limit.max || m_targetValue < limit.min)
        {
            m_targetValue = limit.Clamp(m_targetValue);
            m_speed = m_isDragging ? 0 : -m_speed * limitBounce;
        }
        m_filteredValue += (m_targetValue - m_filteredValue) * MathUtils.Clamp01(seconds * trackingFilter);
        m_isDragging = false;
    }

    void SettleInto(FloatRange range, float seconds)
    {
        m_targetValue = range.Clamp(m_targetValue);
        m_speed = 0;
        m_filteredValue += (m_targetValue - m_filteredValue) * MathUtils.Clamp01(seconds * decelerationFilter);
    }
}
