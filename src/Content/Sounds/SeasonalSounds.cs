namespace Vornhale.Content;

/// <summary>Sounds that are heard in only a few weeks of the year. Each season has its own set, and a flag in the almanac switches it on.</summary>
static class SeasonalSounds
{
    [Asset("Managers/BundleOverrideManager")]
    static SceneObject Manager() => Make.Template("BundleOverrideManager")
        .With<BundleOverrideManager>(seasons => seasons.bundleSets =
            [.. new[] { "easter", "december" }.Select(flag =>
            new BundleOverrideManager.BundleSet { onlineFlag = flag, bundles = [AssetStore.Load<Bundle>("Bundles/season_" + flag)!] })]);

    [Asset("Bundles/season_easter")]
    static Bundle Easter()
    {
        (Sound Coin, SoundClip Usual)[] chime = [.. AssetStore.Load<SceneObject>("Managers/SoundManager")!.Get<CoinChime>()!.sounds.Select(coin =>
            (coin!, coin!.clip!))];
        return New("season_easter", () => [.. chime.Select((one, i) => new Instead(one.Coin, one.Usual, Peep(i)))]);
    }

    [Asset("Bundles/season_december")]
    static Bundle December() => New("season_december", () =>
        [new Instead(SoundTemplates.Load("music_run"), AssetStore.Load<SoundClip>("music_frost_peaks/music_run")!,
        AssetStore.Load<SoundClip>("december/music_frost_peaks")!)]);

    static Bundle New(string name, Func<List<BundleAsset_AudioClip>> clips) =>
        new(name) { platforms = [new() { mode = Bundle.Mode.BundledResources }], makeIndex = () => new BundleLibrary(name) { audioClips = clips() } };

    /// <summary>The coins have hatched: each note is a chirp.</summary>
    static SoundClip Peep(int number) => Track.Cook("peep_" + number, 0.42f, -22, t =>
    {
        var pitch = Scale.Pitch(14 + number);
        t.Tone(0, 0.07f, 1.6f * pitch, 2.1f * pitch, 0.3f, Wave.Triangle, 0.006f, 1.5f)
            .Tone(0.08f, 0.12f, 2.3f * pitch, 1.9f * pitch, 0.34f, Wave.Triangle, 0.006f, 3)
            .Note(0, 0.36f, pitch, 0.34f, Wave.Pluck, 0.001f, 7);
    }).clip!;

    /// <summary>Replaces one recording in a sound, and puts it back later. If the sound has been given yet another recording by then, that one stays.</summary>
    sealed class Instead : BundleAsset_AudioClip
    {
        readonly SoundClip m_usual;

        public Instead(Sound sound, SoundClip usual, SoundClip clip) => (linkedSounds, m_usual, obj) = ([sound], usual, clip);

        public override void Link() => Exchange(m_usual, GetObject<SoundClip>()!);

        public override void Unlink() => Exchange(GetObject<SoundClip>()!, m_usual);

        void Exchange(SoundClip from, SoundClip to)
        {
            foreach (var sound in linkedSounds)
                if (sound!.clip == from) sound.clip = to;
        }
    }
}
