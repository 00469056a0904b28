using System.Numerics;

namespace Vornhale.Game;

/// <summary>A quiet ride past the names of those who made all this.</summary>
public sealed class Mission_Credits : Mission
{
    public sealed class Entry
    {
        public SceneObject? prefab;

        /// <summary>Metres after the previous board.</summary>
        public int offset;

        /// <summary>Metres from the board's middle to a second point ahead. The board hangs above the mean height of the ground at these two points.</summary>
        public int radius = 20;
    }

    public Entry[] entries = [];

    /// <summary>Metres beyond the edges of the view at which boards come and go.</summary>
    public int spawnDistance = 100, cullDistance = 100;
    public float heightOffset = 20, depthOffset = -10;

    readonly List<SceneObject> m_boards = [];
    int m_nextEntryIndex, m_nextSpawnPos;

    public override bool IsMultiplayer => false;

    public override bool EnablePowerups => false;

    public override bool ShowDistanceSigns => false;

    public override bool ShowBestDistanceSign => false;

    protected override void OnCreated()
    {
        base.OnCreated();
        Location.OriginChanged += OnOriginChanged;
    }

    protected override void OnDestroyed()
    {
        Location.OriginChanged -= OnOriginChanged;
        base.OnDestroyed();
    }

    void OnOriginChanged(Vector3 offset)
    {
        m_nextSpawnPos += (int)offset.X;
        foreach (var board in m_boards) board.Position += offset;
    }

    protected override void OnStartMission() => m_nextEntryIndex = m_nextSpawnPos = 0;

    protected override void OnUpdateMission()
    {
        if (MainCamera.Instance is not { } camera) return;
        var left = camera.GetCameraLeftPosX(Object.Position.Z);
        for (var i = m_boards.Count - 1; i >= 0; i--)
        {
            if (left - MathF.Floor(m_boards[i].Position.X) <= cullDistance) continue;
            m_boards[i].Destroy();
            m_boards.RemoveAt(i);
        }
        if (m_nextEntryIndex < entries.Length) PlaceNext(camera.GetCameraRightPosX(0) + spawnDistance);
        else if (m_boards.Count == 0) Finish();
    }

    /// <summary>Puts up the next board, but waits where there is no ground yet, or a cave.</summary>
    void PlaceNext(int x)
    {
        var entry = entries[m_nextEntryIndex];
        if (x < m_nextSpawnPos || PhysicsManager.Instance is not { } physics || physics.IsPositionInOrAboveCave(x)
            || !physics.GetGroundHeight(x + entry.radius, out var ahead)) return;
        physics.GetGroundHeight(x, out var here);
        if (entry.prefab is not null) m_boards.Add(entry.prefab.Copy(new Vector3(x, heightOffset + (ahead + here) / 2, depthOffset), Quaternion.Identity));
        if (++m_nextEntryIndex < entries.Length) m_nextSpawnPos = x + entries[m_nextEntryIndex].offset;
    }

    protected override void OnStopMission(StopMissionResult result)
    {
        foreach (var board in m_boards) board.Destroy();
        m_boards.Clear();
        if (result == StopMissionResult.Finish) GoTo(Station.Credits);
        else base.OnStopMission(result);
    }

    protected override void OnPauseMission()
    {
        if (Screens.Current.IsAt(Station.Riding)) Screens.Current.GoTo(Station.Paused);
    }

    protected override void OnResumeMission()
    {
        if (IsPaused) Screens.Current.GoTo(Station.Riding);
    }

    protected override void OnGameLoaded() => InvokeSpawnPlayer();

    protected override void OnPlayerSpawned() => GoTo(Station.Riding);

    protected override void OnPlayerKilled() => Finish();
}
