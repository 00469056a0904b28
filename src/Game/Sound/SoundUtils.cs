namespace Vornhale.Game;

/// <summary>What all components that sound have in common. Chance here is never the game's own: sound must not change the course that a seed gives.</summary>
static class SoundUtils
{
    public static AudioSource CreateSource(AudioSourceSettings? settings, SceneObject owner) => settings?.CreateSource(owner) ?? owner.Add<AudioSource>();

    /// <summary>The source that is already there, when no settings ask for one.</summary>
    public static AudioSource FindOrCreateSource(AudioSourceSettings? settings, SceneObject owner) =>
        settings?.CreateSource(owner) ?? owner.Get<AudioSource>() ?? owner.Add<AudioSource>();

    public static T? Pick<T>(T?[] sounds) where T : class => sounds.Length == 0 ? null : sounds[Random.Shared.Next(sounds.Length)];

    /// <summary>The beginning while the clip is still being rendered: nobody waits for that in a frame.</summary>
    public static int RandomPosition(SoundClip clip) => clip.IsReady ? Random.Shared.Next(Math.Max(1, clip.SampleCount)) : 0;

    /// <summary>Plays once over whatever the source is playing.</summary>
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
