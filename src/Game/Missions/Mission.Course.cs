using System.Numerics;

namespace Vornhale.Game;

// Where a mission is played, and in which direction.
public abstract partial class Mission
{
    public string locationName = "location_frost_peaks";
    public List<CollectableChain> collectableChains = [], collectableChainsTrickShots = [], collectableChainsPowerups = [];

    /// <summary>Whether slopes bring their own rows of collectables.</summary>
    public bool hasHungChains = true;
    public Vector2 initialCameraOffset;

    Vector3 m_startPos;
    string? m_mirrorKey;

    public Vector3 StartPos => m_startPos;

    internal bool HasLocation { get; private set; }

    /// <summary>
    /// The key under which <see cref="MirrorMode"/> is stored. Put together only once, as the photo screen asks for it several times a frame.
    /// </summary>
    string MirrorKey => m_mirrorKey ??= Name + "_mirror";

    public bool MirrorMode
    {
        get => Preferences.GetInt(MirrorKey) == 1;
        set
        {
            Preferences.SetInt(MirrorKey, value ? 1 : 0, isChosen: true);
            if (IsLive) MainCamera.Instance?.SnapFlipHorizontal(value);
        }
    }

    void OfferCollectables()
    {
        if (CollectableManager.Instance is not { } collectables) return;
        collectables.Clear();
        collectables.AddChainPrefabs(collectableChains);
        collectables.AddChainPrefabs(collectableChainsTrickShots);
        if (EnablePowerups) collectables.AddChainPrefabs(collectableChainsPowerups);
    }

    void LoadLocation()
    {
        HasLocation = Location.Load(locationName);
        m_startPos = new Vector3(0, Location.Instance?.spawnSettings.playerSpawnHeightOffset ?? 0, 0);
    }

    void QueueBestDistanceSign()
    {
        if (!ShowBestDistanceSign || Location.Instance?.spawnSettings.bestDistanceSign is not { } sign) return;
        var best = SaveGameManager.GetBestDistance(MissionId);
        if (best > 0) SpawnManager.GetInstance(SpawnLayer.Game)?.QueueSpawn(sign, SpawnManager.SpawnFlags.None, best);
    }
}
