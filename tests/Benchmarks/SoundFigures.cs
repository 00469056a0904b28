/*
 * Times the preparing of all sound clips and then the mixing of music with twenty loops, calling
 * the mixer directly instead of waiting for a sound device. The sources must play before Measure
 * is called, and the cave comes second because its level is not set back.
 */
using System.Reflection;
using Vornhale.Engine;
using Vornhale.Game;

namespace Vornhale.Benchmarks;

static class SoundFigures
{
    /// <summary>The music of a run under twenty loops, with and without a cave around: what a second costs the sound thread. And how long all recipes
    /// take.</summary>
    public static void Run()
    {
        AssetStore.Register(Assembly.Load("Vornhale.Content"));
        Runtime.Start(new HeadlessPlatform());
        var clips = AssetStore.Paths.Where(path => path.StartsWith("Sounds/", StringComparison.Ordinal)).Select(path => AssetStore.Load<Sound>(path)?.clip)
            .OfType<SoundClip>().ToArray();
        // No warm-up and a single call: the clips are prepared one after the other, and Wait holds
        // the clock until each is done.
        var cooking = Figure.Measure(0, 1, () =>
        {
            foreach (var clip in clips) clip.Prepare().Wait();
        });
        Figure.Print("sound.cooking", cooking[0], "ms");

        Mixer.AddGroup(Mixer.WorldGroup, "WorldVolume");
        Play(AssetStore.Load<SoundClip>("music_frost_peaks/music_run")!, "");
        for (var i = 0; i < 20; i++) Play(clips.First(clip => clip.Name == "ice_slide"), Mixer.WorldGroup);
        var second = new float[Mixer.SampleRate * 2];
        Figure.Print("sound.second.median", Measure(), "ms");
        Mixer.Set("CaveReverbMixLevel", 0);
        Figure.Print("sound.cave.median", Measure(), "ms");
        Runtime.Stop();

        // Mixes 5 seconds to warm up and 41 that count, in blocks of 1024 floats with a shorter
        // last one if need be. Of 41 sorted times, number 20 is the median.
        double Measure() => Figure.Measure(5, 41, () =>
        {
            for (var i = 0; i < second.Length; i += 1024) Mixer.Mix(second.AsSpan(i, Math.Min(1024, second.Length - i)));
        })[20];

        static void Play(SoundClip clip, string group)
        {
            // Looped, so that the sound lasts through all the seconds mixed.
            var source = new SceneObject(clip.Name).Add<AudioSource>();
            (source.clip, source.loop, source.group) = (clip, true, group);
            source.Play();
        }
    }
}
