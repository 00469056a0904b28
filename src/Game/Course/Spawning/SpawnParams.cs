namespace Vornhale.Game;

public enum SpawnLayer { Game = 0, NPCs = 1, Clouds = 2 }

/// <summary>A family of objects that may stand along the course: where, how often, how many, and with how much room.</summary>
public sealed class SpawnParams : Component
{
    const string SeasonalFollower = "yetisanta";

    public string category = "";
    public SceneObject[] prefabs = [];

    /// <summary>Count for the limit and are removed with the rule, but are never picked.</summary>
    public SceneObject[] indirectPrefabs = [];

    /// <summary>Count for the limit only beyond <see cref="maxAdditionalActiveSpawns"/>.</summary>
    public SceneObject[] additionalCountedPrefabs = [];

    /// <summary>Of no effect: goals ask the slopes and the player's things, not what stands there.</summary>
    public List<string> challengeFlags = [];

    public int maxActiveSpawns = 10;
    public int maxAdditionalActiveSpawns;
    public int requiredDistance;

    /// <summary>The first one of a run stands up to so much further than that. By default right there.</summary>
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

    /// <summary>Degrees; ground that falls to the right is positive.</summary>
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

    /// <summary>Waits for ground that lies above the sea.</summary>
    public bool avoidsWater;
    public bool matchTerrainHeight = true;
    public FloatRange depthOffset = new(0, 0);
    public int cullBehindDistance = 50;

    /// <summary>Of no effect.</summary>
    public int cullForwardDistance = 400;
    public string onlineControlParam = "";
    public SuitManager.SuitType SuitType;

    public bool PreventSpawning => Modifier_SpawnParamsPreventSpawning.Test(category);

    public bool IgnoreRequiredDistance => Modifier_SpawnParamsIgnoreRequiredDistance.Test(category);

    public float SeparationMultiplier => Modifier_SpawnParamsSeparationMultiplier.GetValue(category);

    public float MaxActiveSpawnsMultiplier => Modifier_SpawnParamsMaxActiveSpawns.GetValue(category);

    public int Radius => leftClearance + rightClearance;

    /// <summary>Whether the separation counts: always, except for the seasonal follower before it is contented.</summary>
    public bool SantaYeti => category != SeasonalFollower || Actor_Follower.OnContented;
}
