using System.Numerics;

namespace Vornhale.Game;

/// <summary>An authored piece of the slope: how and when it may be used, and its baked variants.</summary>
public sealed class TerrainChunk : Component
{
    public TerrainChunkSettings settings = new();
    public TerrainChunkSpawnSettings spawnSettings = new();

    /// <summary>Has no effect, as each variant already has its mesh.</summary>
    public TerrainChunkMeshSettings meshSettings = new();
    public List<TerrainChunkVariant> variants = [];

    /// <summary>Has no effect.</summary>
    public int version;

    // Chunks are templates shared by all sets, so the queue lives as long as the template.
    List<TerrainChunkVariant>? m_variantQueue;
    int m_variantIndex;

    /// <summary>The next variant from the shuffled queue.</summary>
    public TerrainChunkVariant? GetVariant()
    {
        if (m_variantQueue is null || m_variantQueue.Count == 0) InitialiseVariantJukebox();
        if (m_variantQueue!.Count == 0) return null;
        if (m_variantIndex >= m_variantQueue.Count)
        {
            m_variantIndex = 0;
            ListUtils.Shuffle(m_variantQueue);
        }
        return m_variantQueue[m_variantIndex++];
    }

    public void InitialiseVariantJukebox()
    {
        m_variantQueue ??= [];
        m_variantQueue.Clear();
        foreach (var variant in variants)
            for (var i = 0; i < variant.settings.spawnOccurances; i++) m_variantQueue.Add(variant);
        ListUtils.Shuffle(m_variantQueue);
        // An index kept from the last run would give the same seed a different course.
        m_variantIndex = 0;
    }

    /// <summary>
    /// Shuffles the variants of this chunk and of all chunks that can follow it. Skips those in the list, so that each is shuffled only once.
    /// </summary>
    public void Reset(List<TerrainChunk> resetList)
    {
        if (resetList.Contains(this)) return;
        InitialiseVariantJukebox();
        resetList.Add(this);
        foreach (var next in spawnSettings.nextChunks) next?.Reset(resetList);
    }

    /// <summary>Whether the chunk may be taken from its set's queue now; distance and elevation are measured from the course's origin.</summary>
    public bool CheckCriteria(int distance, float elevation)
    {
        if (spawnSettings.requiredDistance > distance && !CheckIfDistanceIsIgnored()) return false;
        return !spawnSettings.checkElevation || (spawnSettings.minElevation <= elevation && elevation <= spawnSettings.maxElevation);
    }

    public bool CheckIfDistanceIsIgnored()
    {
        if (Terrain.Instance is not { } terrain) return false;
        foreach (var modifier in terrain.Modifiers)
            if (modifier.ignoreRequiredDistance && modifier.chunkCategories.Contains(spawnSettings.chunkCategory)) return true;
        return false;
    }
}

/// <summary>What a chunk was baked with. Has no effect afterwards.</summary>
public sealed class TerrainChunkSettings
{
    public float segmentWidth;
}

public sealed class TerrainChunkSpawnSettings
{
    public string chunkCategory = "undefined";
    public List<string> challengeFlags = [];
    public int occurances = 1;
    public float requiredDistance;
    public bool checkElevation;
    public float minElevation, maxElevation;
    public int minRepeatCount, maxRepeatCount;
    public bool preventSpawning;
    public float startSpawnAvoidanceRadius, endSpawnAvoidanceRadius;

    /// <summary>Chunks that can follow this one, picked at random. If an empty entry is picked, the chain ends.</summary>
    public List<TerrainChunk?> nextChunks = [];
}

/// <summary>A baked piece of slope. Positions are relative to the chunk's start.</summary>
public sealed class TerrainChunkVariant
{
    public float length;
    public float heightDelta;

    /// <summary>Spacing of the segments; 0 or less when they are unevenly spaced.</summary>
    public float segmentWidth;
    public List<TerrainChunkSegment> segments = [];
    public List<TerrainChunkLayer> layers = [];
    public Bounds localBounds;

    /// <summary>Template of the visible mesh, with its colliders. The pool lends copies of it.</summary>
    public SceneObject? mesh;
    public TerrainChunkVariantSettings settings = new();
}

public struct TerrainChunkSegment
{
    public Vector3 position;
    public Vector3 normal;
}

/// <summary>Another surface besides the ground line, such as a ledge. None of the game's slopes has one.</summary>
public sealed class TerrainChunkLayer
{
    /// <summary>How far the ends of the surface are from those of the chunk. <see cref="rightInset"/> and <see cref="lowerSegments"/> have no effect.</summary>
    public float leftInset, rightInset;
    public List<TerrainChunkSegment> lowerSegments = [], upperSegments = [];
}
