namespace Vornhale.Content;

/// <summary>Which content is always there, and which comes and goes with a mountain.</summary>
static class Bundles
{
    /// <summary>What the game asks for by name: locations, bodies of the rider, pictures.</summary>
    [Asset("Bundles/common", Order = -1)]
    static Bundle Common() => new("common") { basePath = "Common", platforms = [new() { mode = Bundle.Mode.CommonResources }] };

    [Asset("Bundles/location_frost_peaks")]
    static Bundle FrostPeaks() => new("location_frost_peaks") { basePath = "location_frost_peaks", platforms = [new() { mode = Bundle.Mode.BundledResources }] };

    /// <summary>Every mountain has its own wind and its own snow under the skis.</summary>
    [Asset("location_frost_peaks/_index")]
    static BundleLibrary FrostPeaksIndex() => new("location_frost_peaks")
    {
        version = 1,
        audioClips = [.. new[] { "wind", "snow_slide" }.Select(name => new BundleAsset_AudioClip
        {
            obj = AssetStore.Load<SoundClip>("location_frost_peaks/" + name),
            linkedSounds = [SoundTemplates.Load(name)],
        })],
    };

    [Asset("Managers/BundleManager")]
    static SceneObject Manager() => Make.Template("BundleManager").With<BundleManager>(manager =>
        manager.bundles = AssetStore.LoadAll<Bundle>("Bundles/"));
}
