namespace Vornhale.Engine;

/// <summary>How a sound gets softer on its way.</summary>
public enum AudioRolloff
{
    /// <summary>The sound gets softer evenly.</summary>
    Linear,

    /// <summary>As in the open: half as loud at twice the distance.</summary>
    Logarithmic,
}

/// <summary>Plays sounds where its object stands. Switched off, it is silent.</summary>
public sealed class AudioSource : Component
{
    public SoundClip? clip;
    public bool loop;
    public bool playOnEnable;
    public bool mute;
    public float volume = 1;
    public float pitch = 1;

    /// <summary>Name of the mixer group.</summary>
    public string group = "";

    /// <summary>Fades from full at the near distance to silent at the far one; off: the same everywhere.</summary>
    public bool hasDistance;
    public float nearDistance = 20, farDistance = 100;
    public AudioRolloff rolloff;

    /// <summary>How much of it echoes in caves, 0 to 1, if its group does.</summary>
    public float echo = 1;

    /// <summary>Heard as it is, whatever muffles its group or makes it echo.</summary>
    public bool isPlain;

    Voice? m_voice;
    int m_startPosition;

    /// <summary>Whether its own clip plays; sounds played once over it do not count.</summary>
    public bool IsPlaying => m_voice is { IsOver: false, isPaused: false };

    /// <summary>Play position in samples. Before <see cref="Play"/>: where it begins.</summary>
    public int SamplePosition
    {
        get => m_voice is { IsOver: false } voice ? (int)voice.position : m_startPosition;
        set
        {
            value = Math.Max(0, value);
            if (m_voice is { IsOver: false } voice && voice.clip == clip) voice.position = value;
            else m_startPosition = value;
        }
    }

    protected override void OnEnabled()
    {
        if (playOnEnable) Play();
    }

    protected override void OnDisabled() => Stop();

    public void Play()
    {
        m_voice?.End();
        m_voice = clip is null || !IsActiveAndEnabled ? null : Mixer.Start(this, clip, 1, m_startPosition, isOnce: false);
        m_startPosition = 0;
    }

    /// <summary>Ends everything that this source plays.</summary>
    public void Stop()
    {
        m_voice = null;
        m_startPosition = 0;
        Mixer.EndAll(this);
    }

    public void Pause()
    {
        if (m_voice is { } voice) voice.isPaused = true;
    }

    public void Resume()
    {
        if (m_voice is { } voice) voice.isPaused = false;
    }

    /// <summary>The voice is about to sound for somebody else.</summary>
    internal void Forget(Voice voice)
    {
        if (ReferenceEquals(m_voice, voice)) m_voice = null;
    }

    /// <summary>Sounds once over whatever else this source plays.</summary>
    public void PlayOnce(SoundClip clip, float volume = 1)
    {
        if (IsActiveAndEnabled) Mixer.Start(this, clip, volume, 0, isOnce: true);
    }
}
