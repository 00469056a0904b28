namespace Vornhale.Game;

/// <summary>How the camera frames the runs of a location. The screen shown during a run reads this in every frame.</summary>
public sealed class CameraSettings : Component
{
    public float lookAheadCollisionRadius = 0.5f;
    public float lookAheadTime = 1;
    public int lookAheadSamples = 3;
    public float lookAheadHeightStartRatio = 0.5f;
    public float heightAboveFloorFilter = 4;

    /// <summary>The ground presets blend into the air presets between these heights above the ground.</summary>
    public float terrainHeightMin, terrainHeightMax = 50;
    public LayerMask terrainHeightLayerMask = LayerMask.Of(Layers.Terrain);

    /// <summary>Run distances over which the intro presets fade out.</summary>
    public FloatRange introDistanceTransition = new(0, 0);
    public float threatCloseDistance = 20, threatFarDistance = 100;
    public float threatDistanceFilter = 4;

    public CameraTargetSettings loading = new();
    public CameraTargetSettings groundIntro = new(), groundThreatClose = new(), groundThreatFar = new();
    public CameraTargetSettings airIntro = new(), airThreatClose = new(), airThreatFar = new();

    /// <summary>Frames the threat while there is no player.</summary>
    public CameraTargetSettings threat = new();
}
