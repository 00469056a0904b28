namespace Vornhale.Engine;

/// <summary>Sounds that share a volume. The music can also be muffled, and the sounds of the world echo in caves.</summary>
sealed class MixerGroup(string name, string volumeName)
{
    public readonly string name = name, volumeName = volumeName;

    /// <summary>In decibels.</summary>
    public float volume;

    public float Factor => Mixer.Factor(volume);
}
