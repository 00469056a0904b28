/*
 * Keeps a loop playing from the model event named by modelEventIdleStart until the component is
 * disabled. OnModelEvent only sets m_isStarted; OnFrame acts on it and starts the loop whenever
 * the source is silent, which includes the frame after a StopSFX.
 */
namespace Vornhale.Game;

/// <summary>A looping sound that a figure makes once it has been started.</summary>
public sealed class ModelIdleSound : ModelDecoration
{
    public AudioSourceSettings? audioSourceSettings;
    public Sound? sound;
    public float volume = 1;
    public string modelEventIdleStart = "engine_start";

    AudioSource m_audio = null!;
    bool m_isStarted;

    public override ModelDecorationCategory Category => ModelDecorationCategory.Audio;

    protected override void OnCreated()
    {
        m_audio = SoundUtils.CreateSource(audioSourceSettings, Object);
        m_audio.loop = true;
        // Replaces the volume from the settings rather than scaling it.
        m_audio.volume = volume;
    }

    protected override void OnEnabled() => SoundManager.StopSFX += StopSound;

    protected override void OnDisabled()
    {
        StopSound();
        // Once enabled again, the figure needs a new start event.
        m_isStarted = false;
        SoundManager.StopSFX -= StopSound;
    }

    void StopSound() => m_audio.Stop();

    public void OnModelEvent(ModelMesh.ModelEvent modelEvent)
    {
        if (modelEvent.name == modelEventIdleStart) m_isStarted = true;
    }

    protected override void OnFrame()
    {
        if (SoundManager.Instance is null || !m_isStarted) m_audio.Stop();
        else if (!m_audio.IsPlaying) SoundUtils.Play(m_audio, sound);
    }
}
