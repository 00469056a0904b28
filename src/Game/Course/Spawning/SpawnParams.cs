namespace Vornhale.Game;

public enum SpawnLayer { Game = 0, NPCs = 1, Clouds = 2 }

/// <summary>A rule for placing a family of objects along the course: where, how often, how many, and with how much room.</summary>
public sealed class SpawnParams : Component
{
    const string SeasonalFollower = "yetisanta";

    public string category = "";
    public SceneObject[] prefabs = [];

    /// <summary>Objects that this rule never places. They count towards its limit, and are removed like its own.</summary>
    public SceneObject[] indirectPrefabs = [];

    /// <summary>Other objects, of which only those beyond <see cref="maxAdditionalActiveSpawns"/> count towards the limit.</summary>
    public SceneObject[] additionalCountedPrefabs = [];

    /// <summary>Has no effect.</summary>
    public List<string> challengeFlags = [];

    public int maxActiveSpawns = 10;
    public int maxAdditionalActiveSpawns;
    public int requiredDistance;

    /// <summary>
    /// The first object of a run is held back beyond <see cref="requiredDistance"/> by a random distance: up to this value, multiplied by
    /// <see cref="SeparationMultiplier"/>. With 0, it may come as soon as the required distance is reached.
    /// </summary>
    public float firstSpread;
    public bool checkMaxDistance;
    public int maxDistance;
    public List<string> blackListCurves = [];
    public int blackListCurveDistance;
    public List<string> whiteListCurves = [];
    public int leftClearance = 1, rightClearance = 1;
    public float minSeparation = 20, maxSeparation = 40;
    public bool groupable;
    public float groupChance = 0.5f;

    /// <summary>Range of slopes for these objects, in degrees. Ground that falls to the right is positive.</summary>
    public float minSlope = 30, maxSlope = 90;
    public bool checkHeightDelta;
    public float minHeightDelta = -5, maxHeightDelta;
    public bool matchSlopeRotation = true;
    public float maxElevation, minElevation;
    public bool checkElevation;
    public bool useWidthCheck;
    public int spawnWidth = 1;
    public float SlopDelta = 1;
    public float terrainHeightOffset, randomTerrainHeightOffset;
    public bool offsetHeightFromOcean;

    /// <summary>Whether the objects need ground that lies above the water.</summary>
    public bool avoidsWater;
    public bool matchTerrainHeight = true;
    public FloatRange depthOffset = new(0, 0);
    public int cullBehindDistance = 50;

    /// <summary>Has no effect.</summary>
    public int cullForwardDistance = 400;
    public string onlineControlParam = "";
    public SuitManager.SuitType SuitType;

    public bool PreventSpawning => Modifier_SpawnParamsPreventSpawning.Test(category);

    public bool IgnoreRequiredDistance => Modifier_SpawnParamsIgnoreRequiredDistance.Test(category);

    public float SeparationMultiplier => Modifier_SpawnParamsSeparationMultiplier.GetValue(category);

    public float MaxActiveSpawnsMultiplier => Modifier_SpawnParamsMaxActiveSpawns.GetValue(category);

    public int Radius => leftClearance + rightClearance;

    /// <summary>
    /// Whether the objects of this rule keep their distance from each other. All do, except the seasonal follower until he has handed over his gift.
    /// </summary>
    public bool SantaYeti => category != SeasonalFollower || Actor_Follower.OnContented;
}
