/*
 * Holds a mission's settings and takes the live mission from creation to removal. OnInstantiated
 * registers it, offers collectables, subscribes to events, loads assets and location, and then
 * enters the first state; OnDestroyed gives back what was taken. Choices of music and direction
 * are stored in Preferences under keys made from Name, so a template and its live copy share them,
 * and the setters pass a change on only when that mission is the live one. InvokeSpawnPlayer
 * starts a routine that turns the loaded mount and player reference into a player.
 */
using System.Collections;
using System.Numerics;

namespace Vornhale.Game;

// What a mission's template sets, and what the live mission holds loaded.
public abstract partial class Mission
{
    public sealed class DummyScore
    {
        public string displayName = "";
        public int score;
        public string iconName = "";
    }

    public string locationName = "location_frost_peaks";
    public string mapCameraNode = "frost_peaks";
    public string imageName = "";
    public string transitionName = "gui_transition_avalanche";
    public int tokensToPlay;
    /// <summary>
    /// With 0, each restart costs tokensToPlay. Otherwise a restart is free until the score is
    /// better than this: with 500, where more points are better, 400 rides again for nothing and
    /// 600 pays.
    /// </summary>
    public int maxScoreForTokenFreeRestart;
    public int badScoreThreshold;
    public Sound? startSound;
    public Sound[] finishStings = [];
    public DummyScore[] dummyScores = [];
    public List<MissionMedal> medals = [];

    /// <summary>At work for as long as the mission lives.</summary>
    public List<Modifier> modifiers = [];
    public List<MissionStartingMount> startingMounts = [];
    public List<MusicTrack> musicTracks = [];
    public List<Item_Booster> startingBoosters = [], secondChanceBoosters = [];
    public List<CollectableChain> collectableChains = [], collectableChainsTrickShots = [], collectableChainsPowerups = [];
    public Vector2 initialCameraOffset;

    /// <summary>The bundles of the selected music are loaded.</summary>
    public static event Action? MusicTrackLoaded;

    /// <summary>
    /// What LoadAssets took a reference to, kept so that UnloadAssets gives back the same bundles.
    /// </summary>
    readonly List<Bundle> m_boosterBundles = [];
    /// <summary>
    /// Not null while this mission holds a reference to them.
    /// </summary>
    Bundle[]? m_musicTrackBundles;
    /// <summary>
    /// True from the request until UpdateMusicTrack has announced the track, so each load is
    /// announced once.
    /// </summary>
    bool m_isLoadingMusicTrack;
    PlayerReference? m_defaultPlayerReference;
    StartingMount? m_currentStartingMount;
    int m_currentStartingMountIndex;
    /// <summary>
    /// The figure shown at the start before the player appears; null at other times.
    /// </summary>
    SceneObject? m_currentStartingMountNPC;

    // ---- what the modes decide ----

    public virtual bool HasLeaderboard => true;
    public abstract bool IsMultiplayer { get; }
    public abstract bool EnablePowerups { get; }
    public abstract bool ShowDistanceSigns { get; }
    public abstract bool ShowBestDistanceSign { get; }
    public virtual int Score => 0;
    public virtual LeaderboardUnits Units => LeaderboardUnits.Point;
    public virtual LeaderboardSorting Sorting => LeaderboardSorting.Descending;
    public virtual bool AllowRestart => true;
    public virtual bool AllowPhotos => true;
    public virtual bool AllowSecondChanceItem => false;
    public virtual bool AllowItemChallenges => false;

    protected abstract void OnStartMission();

    protected abstract void OnUpdateMission();

    protected abstract void OnPauseMission();

    protected abstract void OnResumeMission();

    protected abstract void OnGameLoaded();

    protected abstract void OnPlayerSpawned();

    protected abstract void OnPlayerKilled();

    protected virtual void OnPhotoTaken(int screenshotId, bool isPickup) => m_screenshotIds.Add(screenshotId);

    protected virtual void OnChallengeComplete(Challenge challenge) { }

    protected virtual void OnChallengeIncrement(Challenge challenge) { }

    protected virtual void OnIncrementCoinCount(int count) { }

    public virtual List<Challenge> GenerateChallengeList() => [];

    // ---- life ----

    /// <summary>Becomes the one live mission and brings its location.</summary>
    public override void OnInstantiated()
    {
        base.OnInstantiated();
        s_instance = this;
        MainCamera.Instance?.SnapFlipHorizontal(MirrorMode);
        if (CollectableManager.Instance is { } collectables)
        {
            // The manager may still hold the rows of an earlier mission.
            collectables.Clear();
            collectables.AddChainPrefabs(collectableChains);
            collectables.AddChainPrefabs(collectableChainsTrickShots);
            if (EnablePowerups) collectables.AddChainPrefabs(collectableChainsPowerups);
        }
        Subscribe();
        LoadAssets();
        foreach (var modifier in modifiers) modifier.Object.Copy(Object);
        LoadDefaultPlayerReference();
        LoadCurrentStartingMount();
        Location.Load(locationName);
        // Must follow Location.Load, as the height comes from the location. Without a location the
        // ride starts at height 0.
        m_startPos = new Vector3(0, Location.Instance?.spawnSettings.playerSpawnHeightOffset ?? 0, 0);
        m_stateMachine.SetState(MissionState.None, true);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // A mission that never got as far as Subscribe has nothing to give back.
        if (!m_isSubscribed) return;
        Unsubscribe();
        UnsubscribePickups();
        UnloadAssets();
        UnloadDefaultPlayerReference();
        UnloadCurrentStartingMount();
        UnlinkLeaderboard();
    }

    bool m_isSubscribed;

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

    void OnItemEquipped(Item? item)
    {
        // Only equipment decides who rides; other items leave the loaded player alone.
        if (item is Item_Equipment) LoadDefaultPlayerReference();
    }

    public override void LoadAssets()
    {
        BundleManager.BeginReferenceScope(Name);
        base.LoadAssets();
        foreach (var booster in startingBoosters.Concat(secondChanceBoosters))
            foreach (var bundle in booster.bundles)
                if (!m_boosterBundles.Contains(bundle)) m_boosterBundles.Add(bundle);
        // The list holds each bundle once, even if several boosters share it.
        BundleManager.AddReference(m_boosterBundles, this);
        LoadMusicTrackBundles();
        BundleManager.EndReferenceScope(Name);
    }

    public override void UnloadAssets()
    {
        BundleManager.BeginReferenceScope(Name);
        base.UnloadAssets();
        BundleManager.RemoveReference(m_boosterBundles, this, true);
        // Emptied only after the references are returned, so that another LoadAssets starts
        // afresh.
        m_boosterBundles.Clear();
        DropMusicTrackBundles();
        BundleManager.EndReferenceScope(Name);
    }

    // ---- music ----

    void LoadMusicTrackBundles()
    {
        // The former track is released through the remembered bundles, because the stored
        // selection may already name the new one. A mission without tracks ends up holding none.
        DropMusicTrackBundles();
        if (GetSelectedMusicTrack() is not { } track) return;
        m_musicTrackBundles = track.bundles;
        BundleManager.AddReference(m_musicTrackBundles, this);
        m_isLoadingMusicTrack = true;
    }

    void DropMusicTrackBundles()
    {
        if (m_musicTrackBundles is not null) BundleManager.RemoveReference(m_musicTrackBundles, this);
        m_musicTrackBundles = null;
        m_isLoadingMusicTrack = false;
    }

    void UpdateMusicTrack()
    {
        if (!m_isLoadingMusicTrack || !Screens.Current.IsIntroOver || !BundleManager.IsLoaded(m_musicTrackBundles)) return;
        // Cleared before the event, so that a listener who selects another track can set it again
        // without losing that request.
        m_isLoadingMusicTrack = false;
        MusicTrackLoaded?.Invoke();
    }

    public string SelectedMusicTrackKey => "music_track_" + Name;

    /// <summary>
    /// The choice is stored by name, so it survives a new order of the list. An unknown name gives
    /// -1, which becomes 0, the first track.
    /// </summary>
    public int GetSelectedMusicTrackIndex() => Math.Max(0, musicTracks.FindIndex(track => track.Name == Preferences.GetText(SelectedMusicTrackKey)));

    public MusicTrack? GetSelectedMusicTrack() => musicTracks.Count > 0 ? musicTracks[GetSelectedMusicTrackIndex()] : null;

    public void SelectMusicTrack(int index)
    {
        if (index < 0 || index >= musicTracks.Count) return;
        // Stored first, as LoadMusicTrackBundles reads the selection from Preferences. The reload
        // goes to the live mission, since this may be called on its template.
        Preferences.SetText(SelectedMusicTrackKey, musicTracks[index].Name);
        if (!IsLive || Instance is not { } live) return;
        BundleManager.BeginReferenceScope(Name);
        live.LoadMusicTrackBundles();
        BundleManager.EndReferenceScope(Name);
    }

    public void SelectNextMusicTrack()
    {
        if (musicTracks.Count > 0) SelectMusicTrack((GetSelectedMusicTrackIndex() + 1) % musicTracks.Count);
    }

    public void SelectPreviousMusicTrack()
    {
        // Adding the count less one keeps the index from going negative: with 3 tracks, 0 leads to
        // 2. In C#, -1 % 3 is -1, which SelectMusicTrack would ignore.
        if (musicTracks.Count > 0) SelectMusicTrack((GetSelectedMusicTrackIndex() + musicTracks.Count - 1) % musicTracks.Count);
    }

    // ---- direction ----

    bool IsLive => Instance?.Name == Name;

    public bool MirrorMode
    {
        get => Preferences.GetInt(Name + "_mirror") == 1;
        set
        {
            Preferences.SetInt(Name + "_mirror", value ? 1 : 0);
            // The camera belongs to the live mission, so setting another mission's direction only
            // stores it.
            if (IsLive) MainCamera.Instance?.SnapFlipHorizontal(value);
        }
    }

    // ---- who rides ----

    public ItemSet? GetCurrentEquipmentSet() => ItemManager.Instance?.GetItemSet("equipment");

    /// <summary>
    /// Null without an item manager or a set, or if the item worn is of another kind.
    /// </summary>
    public Item_Equipment? GetCurrentEquipment() => GetCurrentEquipmentSet()?.EquippedItem as Item_Equipment;

    public Player? GetDefaultPlayerPrefab() => m_defaultPlayerReference?.playerPrefab;

    public Attachment? GetPlayerAttachment() => m_defaultPlayerReference is { playerPrefab: not null } reference ? reference.playerAttachment : null;

    void LoadDefaultPlayerReference()
    {
        // Keeps the present reference if no equipment names a player, or if it names the same one.
        // Otherwise the old one is released before the new one is loaded.
        if (GetCurrentEquipment() is not { playerReferenceName: { Length: > 0 } name } || m_defaultPlayerReference?.Name == name) return;
        UnloadDefaultPlayerReference();
        m_defaultPlayerReference = AssetManager.LoadAsset<PlayerReference>("Players/" + name, true);
    }

    void UnloadDefaultPlayerReference()
    {
        if (m_defaultPlayerReference is not null) AssetManager.UnloadAsset(m_defaultPlayerReference);
        m_defaultPlayerReference = null;
    }

    // ---- spawning ----

    public virtual void InvokeSpawnPlayer() => StartRoutine(SpawnPlayer());

    IEnumerator SpawnPlayer()
    {
        // Held in a local, as the routine lasts many frames and the field may change meanwhile.
        var mount = m_currentStartingMount;
        if (mount is not null)
        {
            // The mount's own figure comes first. The figure of the equipped player stands in only
            // if the mount asks for it.
            var figure = mount.npc ?? (mount.useDefaultPlayerNPC ? m_defaultPlayerReference?.npcPrefab : null);
            if (figure is not null)
            {
                yield return new WaitSeconds(mount.npcSpawnDelay);
                m_currentStartingMountNPC = Pool.Spawn(figure, StartPos + new Vector3(mount.npcOffset, 0), Quaternion.Identity);
                // Both delays count from the start of the routine: with 1 and 3 seconds, the
                // figure appears after 1 and makes way for the player after 2 more.
                yield return new WaitSeconds(mount.playerSpawnDelay - mount.npcSpawnDelay);
                ReturnStartingMountNPC();
            }
            else
            {
                yield return new WaitSeconds(mount.playerSpawnDelay);
            }
        }
        // A mount can bring its own player; otherwise the equipment decides. With neither, the
        // routine ends and nobody is told of a spawn.
        if ((mount?.playerPrefab ?? GetDefaultPlayerPrefab()) is not { } template)
        {
            Log.Error($"{Name} has no player to spawn.");
            yield break;
        }
        var player = PlayerManager.SpawnPlayer(template, PlayerManager.PlayerType.Human_Local, StartPos, Quaternion.Identity);
        if (mount is not null)
            foreach (var attachment in mount.playerAttachments) player.TryAttach(attachment, false, false);
        if (m_startingBooster is not null)
        {
            m_startingBooster.Use();
            // Using the booster can change who the current player is, so attachments go on before
            // it and listeners get the player found after it.
            player = Player.Instance ?? player;
        }
        // The mission's own hook runs before outside listeners hear of the player.
        OnPlayerSpawned();
        PlayerSpawned?.Invoke(player);
    }

    void ReturnStartingMountNPC()
    {
        if (m_currentStartingMountNPC.OrNull() is { } npc) Pool.Despawn(npc);
        // Forgotten at once, so a second call does nothing and cannot return the figure to the
        // pool twice.
        m_currentStartingMountNPC = null;
    }

    // ---- challenges of a run ----

    protected Challenge InstantiateChallenge(Challenge challengePrefab, bool useSaveGameState)
    {
        // The copy becomes a part of the mission, and is inactive if its basic requirements are
        // not met.
        var copy = challengePrefab.Object.Copy(Object, active: challengePrefab.HasBasicRequirements).Get<Challenge>()!;
        copy.OnChallengeComplete += OnChallengeComplete;
        copy.OnChallengeIncrement += OnChallengeIncrement;
        // Has to happen before Load, which would otherwise find the earlier progress. The hooks
        // are attached by then, so they also hear events raised while loading.
        if (!useSaveGameState) copy.DeleteSaveGameState();
        copy.Load();
        return copy;
    }

    protected void DestroyChallenge(Challenge? challengeInstance)
    {
        // Without an instance there is nothing to detach or destroy, so callers need not check.
        if (challengeInstance.OrNull() is not { } challenge) return;
        challenge.OnChallengeComplete -= OnChallengeComplete;
        challenge.OnChallengeIncrement -= OnChallengeIncrement;
        challenge.Object.Destroy();
    }
}
