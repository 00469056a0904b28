namespace Vornhale.Game;

/// <summary>A quiet ride past the names of those who made all this.</summary>
public sealed class Mission_Credits : Mission
{
    public sealed class Entry
    {
        public SceneObject? prefab;

        /// <summary>Metres after the board before it.</summary>
        public int offset;

        /// <summary>Half its width.</summary>
        public int radius = 20;
    }

    public Entry[] entries = [];

    /// <summary>Metres beyond the edges of the view at which boards come and go.</summary>
    public int spawnDistance = 100, cullDistance = 100;
    public float heightOffset = 20, depthOffset = -10;

    public override bool IsMultiplayer => false;

    public override bool EnablePowerups => false;

    public override bool ShowDistanceSigns => false;

    public override bool ShowBestDistanceSign => false;

    protected override void OnStartMission() { }

    protected override void OnUpdateMission() { }

    protected override void OnPauseMission() { }

    protected override void OnResumeMission() { }

    protected override void OnGameLoaded() { }

    protected override void OnPlayerSpawned() { }

    protected override void OnPlayerKilled() { }
}
