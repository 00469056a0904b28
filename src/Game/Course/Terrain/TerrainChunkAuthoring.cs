/*
 * Holds data only, with no logic of its own. A chunk variant carries a TerrainChunkVariantSettings
 * and a TerrainChunk carries a TerrainChunkMeshSettings, while shapes, layers and their lines nest
 * inside the variant's settings. During a run, TerrainChunk reads a single number from here, when
 * it fills its queue of variants.
 */
namespace Vornhale.Game;

// Settings for building chunks. Only spawnOccurances has an effect, as all chunks already have their shapes and meshes.

public sealed class TerrainChunkVariantSettings
{
    public float length;
    public TerrainChunkShape shape = new();
    public List<TerrainChunkLayerSettings> layers = [];
    /// <summary>
    /// TerrainChunk.InitialiseVariantJukebox puts the variant into its queue this many times. Two
    /// variants with 1 and 3 make a queue of four, so the second comes up three times in each pass.
    /// With 0 or less, the variant is not queued.
    /// </summary>
    public int spawnOccurances = 1;
    public float caveEntranceLength;
    public float caveTunnelHeight;
    public float caveSurfaceHeight;
    public TerrainChunkShape caveCeilingShape = new();
    public TerrainChunkShape caveSurfaceShape = new();
    public float caveExitLength;
}

public sealed class TerrainChunkShape
{
    public enum ShapeType { Sine180 = 0, Sine360 = 1, Spline = 2 }

    /// <summary>
    /// A struct, so a node read from splineNodes is a copy, and a changed node has to be written
    /// back to the list.
    /// </summary>
    public struct SplineNode
    {
        public float t, value;
        public bool autoTangent;
        public float leftTangent, rightTangent;
    }

    public ShapeType shapeType;
    public float height;
    public List<SplineNode> splineNodes = [];
}

public sealed class TerrainChunkLayerSettings
{
    public float leftInset, rightInset;
    public TerrainChunkLayerLine lowerLine = new(), upperLine = new();
}

public sealed class TerrainChunkLayerLine
{
    public TerrainChunkShape shape = new();
    public float startHeight, endHeight;
}

public sealed class TerrainChunkMeshSettings
{
    public enum MeshType { None = 0, Custom = 1, Normal = 2, Mountain = 3, Cave = 4, Background = 100 }

    public MeshType meshType;
    public float foregroundDistance, foregroundTopHeight, foregroundBottomHeight;
    public Material? foregroundMaterial;
    public float foregroundTextureTileDistance, foregroundTopTextureRatio;
    public bool foregroundTexturePingPong;
    public SurfaceMaterial? surfacePhysicsMaterial;
    public Material? surfaceMaterial;
    public float surfaceTextureTileDistance, surfaceTextureVerticalRatio;
    public bool surfaceTexturePingPong;
    public Material? middleLayerSurfaceMaterial;
    public float backgroundDistance, caveWallDistance;
    public Material? caveMaterial;
    public float farSurfaceDistance, farSurfaceHeightOffset;
    public bool farSurfaceIsFlat;
    public Material? farSurfaceMaterial;
    public float groundPlaneDistance, heightAboveGroundPlane;
}
