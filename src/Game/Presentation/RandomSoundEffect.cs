namespace Vornhale.Game;

/// <summary>One of some sounds when its object appears.</summary>
public sealed class RandomSoundEffect : Component
{
    public AudioSourceSettings? audioSourceSettings;
    public Sound?[] sounds = [];
    public bool playOnAwake = true;
    public float volume = 1;

    public void PlayRandomSound() { }
}
