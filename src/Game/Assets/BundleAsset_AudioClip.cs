namespace Vornhale.Game;

/// <summary>A recording that fills sounds.</summary>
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
