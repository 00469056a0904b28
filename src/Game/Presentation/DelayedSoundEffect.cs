namespace Vornhale.Game;

/// <summary>One of some sounds, a moment after its object appears.</summary>
public sealed class DelayedSoundEffect : Component
{
    public AudioSourceSettings? audioSourceSettings;
    public Sound?[] sounds = [];
    public float volume = 1;
    public float delay = 0.1f;

    public void PlayRandomSound() { }
}
