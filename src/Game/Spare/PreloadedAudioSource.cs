namespace Vornhale.Game;

/// <summary>A source that waits silently until it is told to play.</summary>
public sealed class PreloadedAudioSource : Component
{
    float m_volume;

    protected override void OnCreated()
    {
        if (Object.Get<AudioSource>() is not { } source) return;
        m_volume = source.volume;
        source.volume = 0;
    }

    public void Play()
    {
        if (Object.Get<AudioSource>() is not { } source) return;
        source.SamplePosition = 0;
        source.volume = m_volume;
        source.Play();
    }
}
