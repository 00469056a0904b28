/*
 * Plays the thrust sound once per push, driven by ActorLiftInput through a state machine that
 * OnFrame updates. Lift above MinLiftInput starts the sound, and lift below it begins the fade.
 * Falling returns to Idle after the cooldown, and a new push has no effect until then.
 */
namespace Vornhale.Game;

/// <summary>The sound of the jetpack's thrust.</summary>
public sealed class JetpackSounds : Component
{
    public enum State { Idle = 0, Accelerating = 1, Falling = 2 }

    const float MinLiftInput = 0.2f;

    public AudioSourceSettings? audioSourceSettings;
    public Sound? accelSound;
    public float accelSoundFadeTime = 0.4f;
    /// <summary>
    /// Counted from the start of Falling, so it includes the fade: 0.4 seconds of fading, then 0.4
    /// of silence.
    /// </summary>
    public float accelSoundCooldown = 0.8f;

    AudioSource m_audio = null!;
    SimpleStateMachine<State> m_state = new();

    public float ActorLiftInput { get; set; }

    protected override void OnCreated()
    {
        m_audio = SoundUtils.CreateSource(audioSourceSettings, Object);
        m_audio.loop = false;
        m_state = new SimpleStateMachine<State> { StateEntered = OnStateEntered, StateUpdated = OnStateUpdated };
    }

    protected override void OnEnabled()
    {
        ActorLiftInput = 0;
        m_state.SetState(State.Idle, allowReEntry: false);
    }

    protected override void OnDisabled() => m_audio.Stop();

    protected override void OnFrame() => m_state.UpdateState();

    void OnStateEntered(State state)
    {
        if (state == State.Idle) m_audio.Stop();
        if (state != State.Accelerating) return;
        SoundUtils.Play(m_audio, accelSound);
        // Undoes the last fade, which left the volume at or near 0.
        m_audio.volume = 1;
    }

    void OnStateUpdated(State state, float realTime, float gameTime)
    {
        if (state == State.Idle && ActorLiftInput > MinLiftInput) m_state.SetState(State.Accelerating, allowReEntry: false);
        else if (state == State.Accelerating && ActorLiftInput < MinLiftInput) m_state.SetState(State.Falling, allowReEntry: false);
        else if (state == State.Falling)
        {
            // After 0.1 of 0.4 seconds, the volume is 1 - 0.25 = 0.75.
            m_audio.volume = 1 - MathUtils.Ratio(gameTime, accelSoundFadeTime);
            if (gameTime >= accelSoundCooldown) m_state.SetState(State.Idle, allowReEntry: false);
        }
    }
}
