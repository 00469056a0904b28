namespace Vornhale.Engine;

/// <summary>How a sound gets softer with distance.</summary>
public enum AudioRolloff
{
    /// <summary>Gets softer evenly, down to silence at the far distance.</summary>
    Linear,

    /// <summary>As in the open: half as loud at twice the distance. Beyond the far distance, it gets no softer.</summary>
    Logarithmic,
}

/// <summary>Plays sounds from where its object stands, or everywhere alike. Silent when switched off.</summary>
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

    /// <summary>Whether distance matters: full volume up to the near distance, then softer up to the far one. Off: the same everywhere.</summary>
    public bool hasDistance;
    public float nearDistance = 20, farDistance = 100;
    public AudioRolloff rolloff;

    /// <summary>How much of the sound echoes in caves, 0 to 1, if its group echoes there at all.</summary>
    public float echo = 1;

    /// <summary>The sound stays as it is, even if its group is muffled or echoes.</summary>
    public bool isPlain;

    Voice? m_voice;
    int m_startPosition;

    /// <summary>Whether the source's own clip is playing. Sounds that play once over it do not count.</summary>
    public bool IsPlaying => m_voice is { IsOver: false, isPaused: false };

    /// <summary>Play position in samples. Before <see cref="Play"/>: where the clip will begin.</summary>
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

    /// <summary>Lets go of a voice that is over, as it will play for another source.</summary>
    internal void Forget(Voice voice)
    {
        if (ReferenceEquals(m_voice, voice)) m_voice = null;
    }

    /// <summary>Plays a clip once, over whatever else this source is playing.</summary>
    public void PlayOnce(SoundClip clip, float volume = 1)
    {
        if (IsActiveAndEnabled) Mixer.Start(this, clip, volume, 0, isOnce: true);
    }
}
