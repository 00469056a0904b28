using System.Numerics;

namespace Vornhale.Game;

// Answers questions about the ground and its chunks.
public sealed partial class Terrain
{
    [Flags]
    public enum LineInterceptionFlags
    {
        None = 0,
        CalculateNormal = 1,
        CheckDynamicLines = 2,
        PrintDebug = 1024,
    }

    public bool IsPositionInBounds(float posX) => m_chunks.Count > 0 && m_chunks[0].bounds.Min.X <= posX && posX <= m_chunks[^1].bounds.Max.X;

    public float GetMaxBoundsX() => m_chunks.Count > 0 ? m_chunks[^1].bounds.Max.X : 0;

    /// <summary>Height of the ground. Beyond the chunks that are built, it is estimated from the average gradient of the current stretch.</summary>
    public float GetExtrapolatedHeight(float posX)
    {
        if (PhysicsManager.Instance is { } physics && physics.GetGroundHeight(posX, out var height)) return height;
        if (m_chunks.Count == 0) return 0;
        var gradient = m_currentChunkSet.OrNull()?.AverageGradient ?? 0;
        var first = m_chunks[0];
        if (posX <= first.bounds.Min.X) return first.position.Y + first.variant.segments[0].position.Y - (first.bounds.Min.X - posX) * gradient;
        var last = m_chunks[^1];
        if (posX >= last.bounds.Max.X) return last.position.Y + last.variant.segments[^1].position.Y + (posX - last.bounds.Max.X) * gradient;
        return 0;
    }

    /// <summary>Height at this x of a straight line from the start of the first chunk to the start of the last one.</summary>
    public float GetSmoothedHeight(float posX)
    {
        if (m_chunks.Count < 2) return 0;
        var from = m_chunks[0].position;
        var to = m_chunks[^1].position;
        return from.Y + (to.Y - from.Y) * (posX - from.X) / (to.X - from.X);
    }

    public string GetChunkCategory(float posX)
    {
        foreach (var info in m_chunks)
            if (info.bounds.Max.X > posX) return info.chunk.spawnSettings.chunkCategory;
        return "";
    }

    public bool ContainsAnyChunkCategories(float posX, float distanceX, List<string> categories)
    {
        foreach (var info in m_chunks)
            if (info.bounds.Min.X <= posX + distanceX && info.bounds.Max.X >= posX && categories.Contains(info.chunk.spawnSettings.chunkCategory)) return true;
        return false;
    }

    /// <summary>Finds the next part of the course that is this long and has no chunks of these categories. Returns where it begins.</summary>
    public float GetNextPosWithoutChunkCategories(float posX, float distanceX, List<string> categories, out bool foundTerrain)
    {
        foundTerrain = true;
        int index = -1, earlier = -1;
        for (var i = 0; i < m_chunks.Count && index < 0; i++)
        {
            var bounds = m_chunks[i].bounds;
            if (bounds.Min.X > posX) continue;
            if (bounds.Max.X >= posX) index = i;
            else if (earlier < 0) earlier = i;
        }
        if (index < 0) index = earlier;
        if (index < 0) return posX;

        var isRunning = false;
        for (var i = index; i < m_chunks.Count; i++)
        {
            var info = m_chunks[i];
            if (categories.Contains(info.chunk.spawnSettings.chunkCategory))
            {
                isRunning = false;
                continue;
            }
            if (!isRunning)
            {
                isRunning = true;
                posX = MathF.Max(posX, info.bounds.Min.X);
            }
            if (info.bounds.Max.X >= posX + distanceX) return posX;
        }
        foundTerrain = false;
        return m_chunks[^1].bounds.Max.X;
    }

    /// <summary>Meant to find the height of a river's water at this x. Always returns false, as the ground knows nothing about water.</summary>
    public bool GetMinWaterHeight(float posX, float desiredDepth, ref float height, ref Vector3 normal, ref float depth) => false;

    /// <summary>Length of the part of a line that is under water. The line has to begin above the surface.</summary>
    public float CalculateWaterDepth(Vector3 start, Vector3 direction, float distance, LayerMask layerMask)
    {
        if (distance <= float.Epsilon || Ocean.Instance is not { } ocean) return 0;
        var end = start + direction * distance;
        return ocean.Raycast(start, end, Vector3.Min(start, end), Vector3.Max(start, end), out var above) ? distance - above : 0;
    }

    public bool FindLineInterceptionAtPosX(float posX, LineInterceptionFlags flags, LayerMask layerMask, out Vector3 interceptPos, out Vector3 interceptNormal)
    {
        interceptNormal = Vector3.UnitY;
        var y = float.MinValue;
        var found = FindChunkInterceptionAtPosX(posX, float.MaxValue, flags, ref y, ref interceptNormal);
        interceptPos = new Vector3(posX, y, 0);
        return found;
    }

    public bool FindLineInterceptionAtPos(Vector3 pos, LineInterceptionFlags flags, LayerMask layerMask, int minLane, int maxLane,
        out Vector3 interceptPos, out Vector3 interceptNormal, out int interceptLane)
    {
        interceptLane = 0;
        interceptNormal = Vector3.UnitY;
        var y = float.MinValue;
        var found = FindChunkInterceptionAtPosX(pos.X, pos.Y + float.Epsilon, flags, ref y, ref interceptNormal);
        interceptPos = new Vector3(pos.X, y, 0);
        return found;
    }

    /// <summary>Never finds anything. Use <see cref="FindLineInterceptionAtPosX"/> instead.</summary>
    public bool FindLineColliderInterceptionAtPosX(float posX, LineInterceptionFlags flags, LayerMask layerMask, out Vector3 interceptPos,
        out Vector3 interceptNormal)
    {
        (interceptPos, interceptNormal) = (new Vector3(posX, 0, 0), Vector3.UnitY);
        return false;
    }

    /// <summary>Finds the surface at this x from the lines of the chunks, without asking the physics.</summary>
    public bool FindChunkInterceptionAtPosX(float posX, float maxInterceptPosY, LineInterceptionFlags flags, ref float interceptPosY,
        ref Vector3 interceptNormal)
    {
        var found = false;
        foreach (var info in m_chunks)
        {
            if (posX < info.bounds.Min.X || posX >= info.bounds.Max.X) continue;
            var localX = posX - info.position.X;
            var variant = info.variant;
            for (var i = variant.layers.Count - 1; i >= 0; i--)
                found |= Search(variant, variant.layers[i].upperSegments, localX - variant.layers[i].leftInset, info.position.Y, maxInterceptPosY, flags,
                    ref interceptPosY, ref interceptNormal);
            found |= Search(variant, variant.segments, localX, info.position.Y, float.MaxValue, flags, ref interceptPosY, ref interceptNormal);
        }
        return found;
    }

    /// <summary>
    /// Finds the height and the normal of the course at this distance from where the run begins. Shifts of the world do not change the result, not even by
    /// rounding.
    /// </summary>
    public bool GetCourseLine(float courseX, out float height, out Vector2 normal)
    {
        (height, normal) = (float.MinValue, Vector2.UnitY);
        foreach (var info in m_chunks)
        {
            var localX = courseX - info.coursePosition.X;
            if (localX < 0 || localX >= info.variant.length) continue;
            var upward = Vector3.UnitY;
            if (!Search(info.variant, info.variant.segments, localX, info.coursePosition.Y, float.MaxValue, LineInterceptionFlags.CalculateNormal, ref height,
                ref upward)) return false;
            normal = new Vector2(upward.X, upward.Y);
            return true;
        }
        return false;
    }

    static bool Search(TerrainChunkVariant variant, List<TerrainChunkSegment> segments, float localX, float baseY, float ceiling,
        LineInterceptionFlags flags, ref float y, ref Vector3 normal)
    {
        if (variant.segmentWidth > 0)
        {
            var i = (int)MathF.Floor(localX / variant.segmentWidth);
            if (i < 0 || i >= segments.Count - 1) return false;
            var t = localX / variant.segmentWidth - i;
            var height = segments[i].position.Y + (segments[i + 1].position.Y - segments[i].position.Y) * t + baseY;
            if (height <= y || height > ceiling) return false;
            y = height;
            if ((flags & LineInterceptionFlags.CalculateNormal) != 0)
                normal = t <= float.Epsilon ? segments[i].normal : t >= 1 ? segments[i + 1].normal : LineNormal(segments[i], segments[i + 1]);
            return true;
        }
        for (var i = 0; i + 1 < segments.Count; i++)
        {
            var a = segments[i].position;
            var b = segments[i + 1].position;
            if (a.X >= b.X || localX < a.X || localX > b.X) continue;
            var height = a.Y + (b.Y - a.Y) * (localX - a.X) / (b.X - a.X) + baseY;
            if (height <= y || height > ceiling) continue;
            y = height;
            if ((flags & LineInterceptionFlags.CalculateNormal) != 0) normal = LineNormal(segments[i], segments[i + 1]);
            return true;
        }
        return false;
    }

    static Vector3 LineNormal(TerrainChunkSegment a, TerrainChunkSegment b)
    {
        var n = GeometryUtils.CalculateNormal(new Vector2(a.position.X, a.position.Y), new Vector2(b.position.X, b.position.Y));
        return new Vector3(n, 0);
    }
}
