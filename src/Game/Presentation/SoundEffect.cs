namespace Vornhale.Game;

/// <summary>A sound that an object makes.</summary>
public sealed class SoundEffect : Component
{
    public AudioSourceSettings? audioSourceSettings;
    public Sound? sound;
    public bool playOnAwake = true;
    public bool loop;
    public bool startAtRandomPos;
    public float volume = 1;

    /// <summary>At most one sound of this group starts in a frame.</summary>
    public string frameUniqueGroup = "";

    AudioSource? m_audio;

    public AudioSource? AudioSource => m_audio;

    public void PlaySound() { }

    public void PlaySound(Sound? soundInstance) { }

    public void PlayRandomSound(Sound?[] sounds) { }

    public void StopSound() { }
}
