namespace Vornhale.Game;

// How the live mission is created and removed, and which assets it keeps loaded.
public abstract partial class Mission
{
    /// <summary>Modifiers that work for as long as the mission lives.</summary>
    public List<Modifier> modifiers = [];

    readonly List<Bundle> m_boosterBundles = [];
    bool m_isSubscribed;

    /// <summary>Becomes the one live mission and loads its location.</summary>
    public override void OnInstantiated()
    {
        base.OnInstantiated();
        s_instance = this;
        MainCamera.Instance?.SnapFlipHorizontal(MirrorMode);
        OfferCollectables();
        Subscribe();
        LoadAssets();
        foreach (var modifier in modifiers) modifier.Object.Copy(Object);
        LoadDefaultPlayerReference();
        LoadCurrentStartingMount();
        LoadLocation();
        m_stateMachine.SetState(MissionState.None, true);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (!m_isSubscribed) return;
        Unsubscribe();
        UnsubscribePickups();
        UnloadAssets();
        UnloadDefaultPlayerReference();
        UnloadCurrentStartingMount();
    }

    /// <summary>Applies mount, direction and music again, as the settings that hold these choices may have been replaced.</summary>
    internal void ReadChoices()
    {
        MainCamera.Instance?.SnapFlipHorizontal(MirrorMode);
        LoadCurrentStartingMount();
        ReadMusicTrack();
    }

    void Subscribe()
    {
        m_isSubscribed = true;
        TrickShotManager.PhotoTaken += OnPhotoTaken;
        ItemManager.ItemEquipped += OnItemEquipped;
    }

    void Unsubscribe()
    {
        TrickShotManager.PhotoTaken -= OnPhotoTaken;
        ItemManager.ItemEquipped -= OnItemEquipped;
    }

    public override void LoadAssets()
    {
        BundleManager.BeginReferenceScope(Name);
        base.LoadAssets();
        foreach (var booster in startingBoosters.Concat(secondChanceBoosters))
            foreach (var bundle in booster.bundles)
                if (!m_boosterBundles.Contains(bundle)) m_boosterBundles.Add(bundle);
        BundleManager.AddReference(m_boosterBundles, this);
        LoadMusicTrackBundles();
        BundleManager.EndReferenceScope(Name);
    }

    public override void UnloadAssets()
    {
        BundleManager.BeginReferenceScope(Name);
        base.UnloadAssets();
        BundleManager.RemoveReference(m_boosterBundles, this, true);
        m_boosterBundles.Clear();
        DropMusicTrackBundles();
        BundleManager.EndReferenceScope(Name);
    }
}
