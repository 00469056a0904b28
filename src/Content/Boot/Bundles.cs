namespace Vornhale.Content;

/// <summary>Groups of content. Most are only loaded while they are needed, such as what only one place has, or one piece of music.</summary>
static class Bundles
{
    /// <summary>Content that is always there, and that the game looks up by name: locations, bodies of the rider, pictures.</summary>
    [Asset("Bundles/common", Order = -1)]
    static Bundle Common() => new("common") { basePath = "Common", platforms = [new() { mode = Bundle.Mode.CommonResources }] };

    [Asset("Managers/BundleManager")]
    static SceneObject Manager() => Make.Template("BundleManager")
        .With<BundleManager>(manager => manager.bundles = [.. AssetStore.LoadAll<Bundle>("Bundles/"), .. Goods.Bundles()]);

    /// <summary>What only one place has, such as its scenery and sounds: everything in the folder of the same name.</summary>
    [AssetForEach("Bundles/", new[] { Place.Folder })]
    static Bundle OfPlace(string place) => New(place);

    [AssetForEach("*/_index", new[] { Place.Folder })]
    static BundleLibrary SoundsOfPlace(string place) => Sounds(place);

    /// <summary>The clips in "music_NAME" belong to the music "NAME".</summary>
    [AssetForEach("Bundles/music_", new[] { "Music/" })]
    static Bundle OfMusic(string music) => New("music_" + music);

    [AssetForEach("music_*/_index", new[] { "Music/" })]
    static BundleLibrary SoundsOfMusic(string music) => Sounds("music_" + music);

    /// <summary>A bundle of everything in the folder of the same name.</summary>
    static Bundle New(string name) => new(name) { basePath = name, platforms = [new() { mode = Bundle.Mode.BundledResources }] };

    /// <summary>Each clip of the bundle replaces the shared sound of the same name.</summary>
    internal static BundleLibrary Sounds(string bundle) => new(bundle)
    {
        version = 1,
        audioClips = AssetStore.LoadAll<SoundClip>(bundle + "/")
            .ConvertAll(clip => new BundleAsset_AudioClip { obj = clip, linkedSounds = [SoundTemplates.Load(clip.Name)] }),
    };

    /// <param name="title">Shown as it is, in every language.</param>
    public static SceneObject Track(string bundle, string title) =>
        Make.Template(bundle).With<MusicTrack>(track => (track.displayName, track.bundles) = (title, [AssetStore.Load<Bundle>("Bundles/" + bundle)!]));

    /// <summary>Every mountain knows all tunes, and begins with its own.</summary>
    public static List<MusicTrack> Tracks(string own)
    {
        var first = AssetStore.Load<MusicTrack>(own)!;
        return [first, .. AssetStore.LoadAll<MusicTrack>("Music/").Where(other => other != first)];
    }
}
