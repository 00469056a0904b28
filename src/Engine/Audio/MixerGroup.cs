namespace Vornhale.Engine;

/// <summary>Sounds that share a volume, and are perhaps muffled together.</summary>
sealed class MixerGroup(string name, string volumeName)
{
    public readonly string name = name, volumeName = volumeName;

    /// <summary>In decibels.</summary>
    public float volume;

    public float Factor => Mixer.Factor(volume);
}
