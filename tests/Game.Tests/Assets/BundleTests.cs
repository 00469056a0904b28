/*
 * Checks how bundles are loaded, linked and released through BundleManager, and how single assets
 * are counted by AssetManager. BundleTestContent supplies assets by path, and the constructor sets
 * up both managers with four bundles before each test. Loading a bundle links its clip to the
 * shared sound s_wind, so the name of that clip tells which bundle has won. Packed bundles go
 * through PackedBundles.Source, where Parcel plays the download, and they advance by calls to
 * UpdateReferences and by frames.
 */
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

static class BundleTestContent
{
    /// <summary>
    /// Makes a new texture on every read, so comparing references shows whether a loaded one was
    /// kept or made again.
    /// </summary>
    [Asset("TestCommon/Pictures/peak")]
    static Texture Peak => new("Pictures/peak", 2, 2);

    [Asset("TestCommon/Pictures/lake")]
    static Texture Lake => new("Pictures/lake", 2, 2);

    [Asset("test_winter/_index")]
    static BundleLibrary Winter => Index("winter");

    [Asset("test_summer/_index")]
    static BundleLibrary Summer => Index("summer");

    /// <summary>
    /// The clip bears the name of the season, which is what the tests read back through the sound.
    /// </summary>
    static BundleLibrary Index(string season) => new(season)
    {
        audioClips = [new BundleAsset_AudioClip { obj = new SoundClip(season, () => []), linkedSounds = [BundleTests.s_wind] }],
    };
}

public sealed class BundleTests : GameTest
{
    /// <summary>
    /// Static, so that BundleTestContent can link to it. It outlives a single test, which is why
    /// the constructor clears its clip.
    /// </summary>
    internal static readonly Sound s_wind = new("wind");

    readonly Bundle m_common = MakeBundle("common", "TestCommon", Bundle.Mode.CommonResources);
    readonly Bundle m_winter = MakeBundle("winter", "test_winter", Bundle.Mode.BundledResources);
    readonly Bundle m_summer = MakeBundle("summer", "test_summer", Bundle.Mode.BundledResources);
    readonly Bundle m_packed = MakeBundle("packed", "", Bundle.Mode.AssetBundle);

    /// <summary>
    /// The entry for tvOS is excluded, so the second one has to be chosen. Its size of 100 makes
    /// the progress of one half read as 50 bytes.
    /// </summary>
    static Bundle MakeBundle(string name, string path, Bundle.Mode mode) => new(name)
    {
        basePath = path,
        platforms = [new() { platform = Vornhale.Game.Platform.tvOS, mode = Bundle.Mode.Excluded },
            new() { mode = mode, assetBundleName = name, remoteURL = "https://example.invalid/x", size = 100 }],
    };

    public BundleTests()
    {
        AssetStore.Register(typeof(BundleTests).Assembly);
        s_wind.clip = null;
        Make<AssetManager>();
        var o = new SceneObject("BundleManager");
        // Inactive until the list is assigned, so the manager wakes up with its bundles already
        // known.
        o.SetActive(false);
        o.Add<BundleManager>().bundles = [m_common, m_winter, m_summer, m_packed];
        o.SetActive(true);
    }

    /// <summary>
    /// Winter has two owners and survives the loss of the first. When the second goes too, the
    /// sound falls back to summer, which is still loaded, and to nothing after that.
    /// </summary>
    [Fact]
    public void A_bundle_is_loaded_while_somebody_owns_it_and_the_last_one_wins()
    {
        BundleManager.AddReference([m_winter], "a");
        BundleManager.AddReference([m_winter], "b");
        BundleManager.AddReference([m_summer], "a");
        Assert.Equal("summer", s_wind.clip!.Name);
        BundleManager.ForceLink([m_winter], -1);
        Assert.Equal("winter", s_wind.clip.Name);

        BundleManager.RemoveReference([m_winter], "a");
        Assert.True(BundleManager.IsLoaded([m_winter, m_summer]));
        BundleManager.RemoveReference([m_winter], "b");
        Assert.Equal((false, "summer"), (BundleManager.IsLoaded([m_winter]), s_wind.clip.Name));
        BundleManager.RemoveReference([m_summer], "a");
        Assert.Null(s_wind.clip);
        // An empty list counts as loaded, since nothing in it is missing.
        Assert.True(BundleManager.IsLoaded([]) && !BundleManager.IsLoaded([m_common]));
    }

    [Fact]
    public void A_bundle_may_bring_a_figure_and_leaves_the_usual_one_behind()
    {
        static ModelMesh Figure(string name) => SceneObject.NewTemplate(name).Add<ModelMesh>();
        var rider = new Model("rider") { usual = Figure("jacket") };
        var made = 0;
        // Counts how often the index is made. Two rounds of adding and removing must make it
        // twice, so it is not kept after the bundle is released.
        m_summer.makeIndex = () => new BundleLibrary($"costume {++made}") { modelMeshes = [new() { mesh = Figure("cape"), linkedModels = [rider] }] };
        var shown = Make<ModelRenderer>();
        shown.model = rider;
        Frames(1);
        Assert.Equal("jacket", shown.Mesh!.Name);
        foreach (var _ in new int[2])
        {
            BundleManager.AddReference([m_summer], "a");
            Frames(1);
            Assert.Equal("cape", shown.Mesh!.Name);
            BundleManager.RemoveReference([m_summer], "a");
            Frames(2);
            // A single child shows that the cape was removed and not merely covered by the jacket.
            Assert.Equal(("jacket", 1), (shown.Mesh!.Name, shown.Object.ChildCount));
        }
        Assert.Equal(2, made);
    }

    /// <summary>
    /// Changes made within a scope are collected, removals too, so winter stays loaded for now.
    /// Ending the outer scope does nothing while the inner one is open, and ending that one applies
    /// both changes together.
    /// </summary>
    [Fact]
    public void Nothing_is_loaded_before_the_latest_scope_ends()
    {
        BundleManager.AddReference([m_winter], "a");
        BundleManager.BeginReferenceScope("outer");
        BundleManager.BeginReferenceScope("inner");
        BundleManager.RemoveReference([m_winter], "a");
        BundleManager.AddReference([m_summer], "a");
        BundleManager.EndReferenceScope("outer");
        Assert.True(BundleManager.IsLoaded([m_winter]) && !BundleManager.IsLoaded([m_summer]));
        BundleManager.EndReferenceScope("inner");
        Assert.True(!BundleManager.IsLoaded([m_winter]) && BundleManager.IsLoaded([m_summer]));
    }

    /// <summary>
    /// The names leave out the folder TestCommon, which is the base path of the common bundle. Two
    /// loads and one unload leave a count of 1.
    /// </summary>
    [Fact]
    public void Assets_are_counted_and_come_back_after_their_last_user()
    {
        var peak = AssetManager.LoadAsset<Texture>("Pictures/peak")!;
        Assert.Same(peak, AssetManager.LoadAsset<Texture>("Pictures/peak"));
        Assert.Null(AssetManager.LoadAsset<Texture>("../Pictures/peak"));
        AssetManager.UnloadAsset(peak);
        Assert.Equal(1, Assert.Single(AssetManager.GetReferencedAssetsForType<Texture>()).refCount);

        var material = new Material("m") { MainTexture = peak };
        // The same name keeps the texture and its count. The change to the lake then gives up the
        // last use of the peak, so only the lake remains listed.
        AssetManager.UpdateTexture(material, "Pictures/peak");
        Assert.Same(peak, material.MainTexture);
        AssetManager.UpdateTexture(material, "Pictures/lake");
        Assert.Equal("Pictures/lake", Assert.Single(AssetManager.GetReferencedAssetsForType<Texture>()).assetName);
        Assert.Contains("Pictures/lake: 1", AssetManager.DumpReferencedAssets());
        AssetManager.UnloadTexture(material);
        Assert.Empty(AssetManager.GetReferencedAssetsForType<Texture>());
        Assert.NotNull(AssetManager.LoadAsset<Texture>("Pictures/peak"));

        // What nobody has counted goes at once.
        var lake = AssetStore.Load<Texture>("TestCommon/Pictures/lake")!;
        AssetManager.UnloadAsset(lake);
        Assert.NotSame(lake, AssetStore.Load<Texture>("TestCommon/Pictures/lake"));
    }

    /// <summary>
    /// Plays source, request and opened bundle in one object, so a test steers the whole course
    /// through a few flags. A broken parcel reports that it is done but hands out no bundle.
    /// </summary>
    sealed class Parcel : IPackedBundleSource, IPackedBundleRequest, IPackedBundle
    {
        public bool isCached, isDone, isBroken, wasCancelled;

        public bool IsDone => isDone;
        public float Progress => 0.5f;
        public IPackedBundle? Bundle => isBroken ? null : this;
        public BundleLibrary Library { get; } = new("packed") { audioClips = [new() { obj = new SoundClip("packed", () => []), linkedSounds = [s_wind] }] };

        public T? Load<T>(string name) where T : class => null;
        public bool IsCached(Bundle.PlatformDescriptor bundle) => isCached;
        public IPackedBundleRequest Open(Bundle.PlatformDescriptor bundle) => this;
        public IPackedBundleRequest Download(Bundle.PlatformDescriptor bundle) => this;
        public void DeleteCached(Bundle.PlatformDescriptor bundle) => isCached = false;
        public void Cancel() => wasCancelled = true;
    }

    [Fact]
    public void A_packed_bundle_is_fetched_opened_and_linked_step_by_step()
    {
        var parcel = new Parcel();
        // Must be set before the reference is added, as that is what starts the download.
        PackedBundles.Source = parcel;
        BundleManager.AddReference([m_packed], "a");
        var reference = BundleManager.Instance!.Find(m_packed)!;
        Frames(1);
        Assert.Equal((BundleReference.State.Downloading, 50), (reference.CurrentState, reference.DownloadedByteSize));
        // The download ends and the file is in the cache, but broken. That comes to light only
        // when the next update tries to open it.
        parcel.isCached = parcel.isDone = parcel.isBroken = true;
        Frames(1);
        Assert.Equal(BundleReference.State.None, reference.CurrentState);

        // A damaged download is thrown away and fetched again.
        BundleManager.Instance.UpdateReferences();
        Frames(1);
        Assert.Equal((BundleReference.State.None, false), (reference.CurrentState, parcel.isCached));

        (parcel.isCached, parcel.isBroken) = (true, false);
        // This update opens the cached file, the frame brings the reference to ReadyToLoad, and
        // only the update after that loads and links it.
        BundleManager.Instance.UpdateReferences();
        Frames(1);
        Assert.Equal(BundleReference.State.ReadyToLoad, reference.CurrentState);
        BundleManager.Instance.UpdateReferences();
        Assert.Equal((true, "packed"), (reference.IsLoaded, s_wind.clip!.Name));
    }

    [Fact]
    public void A_download_can_be_called_off_and_needs_a_safe_address()
    {
        var parcel = new Parcel();
        PackedBundles.Source = parcel;
        BundleManager.AddReference([m_packed], "a");
        var reference = BundleManager.Instance!.Find(m_packed)!;
        reference.CancelDownload();
        Frames(1);
        Assert.Equal((BundleReference.State.None, true), (reference.CurrentState, parcel.wasCancelled));
        // Only the scheme changes from https to http. The reference is still held, yet the update
        // must leave the state at None.
        m_packed.platforms[1].remoteURL = "http://example.invalid/x";
        BundleManager.Instance.UpdateReferences();
        Assert.Equal(BundleReference.State.None, reference.CurrentState);
    }
}
