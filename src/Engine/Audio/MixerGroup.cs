namespace Vornhale.Engine;

/// <summary>Sounds with a volume, and perhaps a muffler, in common.</summary>
sealed class MixerGroup(string name, string volumeName)
{
    public readonly string name = name, volumeName = volumeName;

    /// <summary>In decibels.</summary>
    public float volume;

    public float Factor => Mixer.Factor(volume);
}
