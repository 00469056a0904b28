namespace Vornhale.Game;

/// <summary>Helpers for components that make sounds. They never use Rng, so that the same seed still gives the same course.</summary>
static class SoundUtils
{
    public static AudioSource CreateSource(AudioSourceSettings? settings, SceneObject owner) => settings?.CreateSource(owner) ?? owner.Add<AudioSource>();

    /// <summary>Returns a new source if there are settings for one; otherwise the one that the object has, or a plain new one.</summary>
    public static AudioSource FindOrCreateSource(AudioSourceSettings? settings, SceneObject owner) =>
        settings?.CreateSource(owner) ?? owner.Get<AudioSource>() ?? owner.Add<AudioSource>();

    public static T? Pick<T>(T?[] sounds) where T : class => sounds.Length == 0 ? null : sounds[Random.Shared.Next(sounds.Length)];

    /// <summary>Returns a random position in the clip. If the clip is still being rendered, returns its beginning instead of waiting for the rest.</summary>
    public static int RandomPosition(SoundClip clip) => clip.IsReady ? Random.Shared.Next(Math.Max(1, clip.SampleCount)) : 0;

    /// <summary>Plays a sound once, on top of what the source is playing.</summary>
    public static void PlayOnce(AudioSource? source, Sound? sound, float volume = 1)
    {
        if (sound?.AnyClip is { } clip) source.OrNull()?.PlayOnce(clip, volume);
    }

    /// <summary>Replaces what the source is playing.</summary>
    public static void Play(AudioSource source, Sound? sound)
    {
        source.clip = sound?.AnyClip;
        if (source.clip is null) source.Stop();
        else source.Play();
    }
}
