namespace Vornhale.Game;

/// <summary>Holds a state, times it in real time and in game time, and tells its owner of every change.</summary>
public sealed class SimpleStateMachine<T> where T : struct, Enum
{
    public Action<T>? StateEntered;

    /// <summary>Called with the state that is being left, and the one about to be entered.</summary>
    public Action<T, T>? StateExited;

    /// <summary>Called in each frame with the state, and how long it has lasted in real seconds and in game seconds.</summary>
    public Action<T, float, float>? StateUpdated;

    bool m_initialised;
    T m_state;

    // Doubles, as floats would make these clocks stutter in a game that is left open for days.
    double m_stateStartTime;
    double m_stateTotalDeltaTime;

    public T State => m_state;

    public float StateRealTime => (float)(Time.RealNowExact - m_stateStartTime);

    public float StateGameTime => (float)m_stateTotalDeltaTime;

    public void ResetStartTime() => m_stateStartTime = Time.RealNowExact;

    public void SetState(T state, bool allowReEntry)
    {
        if (m_initialised)
        {
            if (!allowReEntry && EqualityComparer<T>.Default.Equals(state, m_state)) return;
            StateExited?.Invoke(m_state, state);
        }
        m_initialised = true;
        m_state = state;
        m_stateStartTime = Time.RealNowExact;
        m_stateTotalDeltaTime = 0;
        StateEntered?.Invoke(m_state);
    }

    /// <summary>Call this once a frame, from the owner's frame hook.</summary>
    public void UpdateState()
    {
        m_stateTotalDeltaTime += Time.Delta;
        if (m_initialised) StateUpdated?.Invoke(m_state, StateRealTime, StateGameTime);
    }
}
