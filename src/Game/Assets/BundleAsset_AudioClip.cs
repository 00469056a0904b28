namespace Vornhale.Game;

/// <summary>A recording, and the shared sounds that play it while its bundle is loaded.</summary>
public class BundleAsset_AudioClip : BundleAsset
{
    public Sound?[] linkedSounds = [];

    public override void Link()
    {
        foreach (var sound in linkedSounds)
            if (sound is not null) sound.clip = GetObject<SoundClip>();
    }

    public override void Unlink()
    {
        foreach (var sound in linkedSounds)
            if (sound is not null) sound.clip = null;
    }
}
