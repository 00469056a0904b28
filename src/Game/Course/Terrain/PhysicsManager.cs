using System.Numerics;

namespace Vornhale.Game;

/// <summary>Answers questions about the ground below a point and the ceiling above it. If nothing is found, values passed by "ref" stay as they are.</summary>
public sealed class PhysicsManager : Singleton<PhysicsManager>
{
    public const float GroundRaycastStartHeight = 1000;

    /// <summary>Added to x before looking for the ground, so that a point on the seam of two chunks reads the left one.</summary>
    public const float HeightRaycastFudgeOffsetX = -0.01f;
    public const int MaxLowerHeightLayers = 10;

    const float AboveCaveCheckOffset = -500;

    public LayerMask groundLayerMask = LayerMask.Of(Layers.Terrain);
    public LayerMask ceilingLayerMask = LayerMask.Of(Layers.Cave);

    readonly RayHit[] m_hit = new RayHit[1];
    readonly RayHit[] m_manyHits = new RayHit[MaxLowerHeightLayers];

    /// <summary>Scales the sideways drag of flyers, and of skiers in the air or in water. Set by the location.</summary>
    public float LateralDragMultiplier { get; set; } = 1;

    /// <summary>A shared buffer with the last hit. The next query, by any caller, may overwrite it.</summary>
    public RayHit[] RaycastResults => m_hit;

    bool Cast(float x, float y, LayerMask mask, bool onlyCourseDepth) =>
        Physics.Ray(new Vector2(x + HeightRaycastFudgeOffsetX, y), -Vector2.UnitY, float.PositiveInfinity, mask, m_hit,
            onlyCourseDepth ? 0 : float.NegativeInfinity, onlyCourseDepth ? 0 : float.PositiveInfinity) > 0;

    public bool GetGroundHeight(float posX, out float height) => GetDynamicHeight(posX, groundLayerMask, out height);

    public bool GetDynamicHeight(float posX, LayerMask layerMask, out float height)
    {
        var hit = Cast(posX, GroundRaycastStartHeight, layerMask, onlyCourseDepth: true);
        height = hit ? m_hit[0].point.Y : 0;
        return hit;
    }

    public bool GetGroundHeight(Vector2 pos, out float height) => GetDynamicHeight(pos, groundLayerMask, out height);

    public bool GetDynamicHeight(Vector2 pos, LayerMask layerMask, out float height)
    {
        var hit = Cast(pos.X, pos.Y, layerMask, onlyCourseDepth: false);
        height = hit ? m_hit[0].point.Y : 0;
        return hit;
    }

    public bool GetGroundHeightAndNormal(float posX, ref float height, ref Vector2 normal) =>
        GetDynamicHeightAndNormal(posX, groundLayerMask, ref height, ref normal);

    public bool GetDynamicHeightAndNormal(float posX, LayerMask layerMask, ref float height, ref Vector2 normal) =>
        GetDynamicHeightAndNormal(new Vector2(posX, GroundRaycastStartHeight), layerMask, ref height, ref normal);

    public bool GetGroundHeightAndNormal(Vector2 pos, ref float height, ref Vector2 normal) =>
        GetDynamicHeightAndNormal(pos, groundLayerMask, ref height, ref normal);

    public bool GetDynamicHeightAndNormal(Vector2 pos, LayerMask layerMask, ref float height, ref Vector2 normal)
    {
        if (!Cast(pos.X, pos.Y, layerMask, onlyCourseDepth: false)) return false;
        height = m_hit[0].point.Y;
        normal = m_hit[0].normal;
        return true;
    }

    /// <summary>Finds the height of the lowest surface at this x, on any layer.</summary>
    public bool GetLowestDynamicHeight(float posX, ref float height)
    {
        var count = Physics.Ray(new Vector2(posX + HeightRaycastFudgeOffsetX, GroundRaycastStartHeight), -Vector2.UnitY, float.PositiveInfinity, LayerMask.All,
            m_manyHits);
        if (count == 0) return false;
        height = m_manyHits[count - 1].point.Y;
        return true;
    }

    public bool GetDistanceToCeiling(Vector2 pos, out float distance)
    {
        distance = 0;
        if (Physics.Ray(pos, Vector2.UnitY, float.PositiveInfinity, ceilingLayerMask, m_hit) == 0) return false;
        distance = m_hit[0].point.Y - pos.Y;
        return true;
    }

    public bool IsPointInCave(Vector2 pos) => GetDistanceToCeiling(pos, out var distance) && distance > 0;

    public bool IsPointAboveCave(Vector3 pos) =>
        Physics.Ray(new Vector2(pos.X + HeightRaycastFudgeOffsetX, pos.Y + AboveCaveCheckOffset), Vector2.UnitY, float.PositiveInfinity, ceilingLayerMask,
            m_manyHits) > 1;

    public bool IsPositionInOrAboveCave(float posX) => false;
}
