/*
 * Answers where a ray, a moving circle or a resting circle meets the registered colliders. Cast
 * and OverlapCircle first call Refresh, so that changed shapes are measured before their boxes are
 * read, then discard colliders by box and by CanFind before the exact test. CastAgainst and
 * TouchesCapsule do that test: circles with a single sum, other shapes segment by segment, over
 * the range that FindSegments allows. A moving circle is treated as a point that meets a shape
 * grown by the circle's radius.
 */
using System.Numerics;

namespace Vornhale.Engine;

public struct RayHit
{
    /// <summary>
    /// On the collider's surface, not at the centre of a cast circle. If the cast starts inside the
    /// shape, this is the start itself.
    /// </summary>
    public Vector2 point;

    /// <summary>Faces the start of the ray.</summary>
    public Vector2 normal;
    /// <summary>
    /// How far the start, or the circle's centre, has moved. Cast normalises the direction, so its
    /// length has no influence. 0 if the cast starts inside the shape or the circle already touches
    /// it.
    /// </summary>
    public float distance;

    /// <summary>Share of the ray's length, 0 to 1.</summary>
    public float fraction;

    /// <summary>Circle casts: where the circle's centre is at the hit.</summary>
    public Vector2 centre;
    public Collider? collider;

    /// <summary>
    /// False for a default value, which is what a search without a hit leaves behind.
    /// </summary>
    public readonly bool IsHit => collider is not null;
}

// Queries about what is where. Each collider is found at most once.
public static partial class Physics
{
    // Stands for "no limit" in sums that infinity would spoil.
    const float LongestRay = 1e7f;

    /// <summary>Hits along a ray of any length, nearest first, without triggers. Returns how many were written.</summary>
    public static int Ray(Vector2 from, Vector2 direction, float length, LayerMask mask, Span<RayHit> hits,
        float minDepth = float.NegativeInfinity, float maxDepth = float.PositiveInfinity) => Cast(from, 0, direction, length, mask, hits, minDepth, maxDepth);

    /// <summary>Finds only the nearest hit.</summary>
    public static bool Ray(Vector2 from, Vector2 direction, float length, LayerMask mask, out RayHit hit)
    {
        // With room for one hit, Cast drops all but the nearest. The slot starts as default, so a
        // miss hands out a hit whose IsHit is false.
        Span<RayHit> one = [default];
        var found = Ray(from, direction, length, mask, one) > 0;
        hit = one[0];
        return found;
    }

    /// <summary>Hits of a circle that is moved along a line, nearest first. Returns how many were written.</summary>
    public static int CircleCast(Vector2 from, float radius, Vector2 direction, float length, LayerMask mask, Span<RayHit> hits) =>
        Cast(from, radius, direction, length, mask, hits, float.NegativeInfinity, float.PositiveInfinity);

    /// <summary>
    /// Keeps hits sorted by distance while it runs through the colliders, so no sort is needed at
    /// the end. An empty span or a zero direction finds nothing.
    /// </summary>
    static int Cast(Vector2 from, float radius, Vector2 direction, float length, LayerMask mask, Span<RayHit> hits, float minDepth, float maxDepth)
    {
        if (hits.Length == 0 || direction == Vector2.Zero) return 0;
        Refresh();
        direction = Vector2.Normalize(direction);
        // An infinite length times a direction of (1, 0) would give an end of (infinity, NaN) and
        // spoil the box below. The fraction of a hit refers to this limited length.
        length = MathF.Min(length, LongestRay);
        var end = from + direction * length;
        var reach = new Vector2(radius);
        // Encloses the whole way including the circle, so a collider whose box lies outside cannot
        // be hit.
        var swept = Rect.FromMinMax(Vector2.Min(from, end) - reach, Vector2.Max(from, end) + reach);
        var count = 0;
        for (var i = 0; i < s_colliders.Count; i++)
        {
            if (!s_boxes[i].Overlaps(swept)) continue;
            var collider = s_colliders[i];
            if (!CanFind(collider, mask, triggers: false) || collider.m_depth < minDepth || collider.m_depth > maxDepth) continue;
            if (!CastAgainst(collider, from, radius, direction, length, out var hit)) continue;

            // Inserts the hit from the back. With two slots that hold 3 and 5, a new distance of 4
            // starts at place 2, finds no slot behind the 5 and so drops it, stops at the 3 and is
            // written into slot 1.
            var place = Math.Min(count, hits.Length);
            while (place > 0 && hits[place - 1].distance > hit.distance)
            {
                if (place < hits.Length) hits[place] = hits[place - 1];
                place--;
            }
            if (place < hits.Length) hits[place] = hit;
            // Stays at the number of slots once they are full; later hits can then only replace
            // farther ones.
            count = Math.Min(count + 1, hits.Length);
        }
        return count;
    }

    /// <summary>
    /// A collider without a body passes the last test; only one whose body is not simulated is left
    /// out.
    /// </summary>
    static bool CanFind(Collider collider, LayerMask mask, bool triggers) =>
        mask.Has(collider.Object.Layer) && (triggers || !collider.isTrigger) && collider.m_body is not { Simulated: false };

    /// <summary>
    /// Expects a normalised direction and a finite length. False if the shape is missed or lies
    /// beyond the length.
    /// </summary>
    static bool CastAgainst(Collider collider, Vector2 from, float radius, Vector2 direction, float length, out RayHit hit)
    {
        hit = default;
        var nearest = float.PositiveInfinity;
        var surface = Vector2.Zero;
        if (collider.IsCircle)
        {
            // Two circles touch when their centres are as far apart as both radii together: a
            // circle of 0.5 against one of 1 is a point against one of 1.5.
            if (!Geometry2D.RayCircle(from, direction, collider.m_centre, collider.m_worldRadius + radius, out nearest)) return false;
            var out_ = from + direction * nearest - collider.m_centre;
            // Goes back from the moving centre to the collider's own radius, as the hit was found
            // on the enlarged circle.
            surface = nearest > 0 ? collider.m_centre + Vector2.Normalize(out_) * collider.m_worldRadius : from;
        }
        else if (collider.m_isClosed && Geometry2D.Contains(collider.m_worldPoints, from))
        {
            // A start inside a closed shape is a hit at once; otherwise the ray would report the
            // far edge that it leaves through.
            nearest = 0;
            surface = from;
        }
        else
        {
            var points = collider.m_worldPoints;
            FindSegments(collider, MathF.Min(from.X, from.X + direction.X * length) - radius, MathF.Max(from.X, from.X + direction.X * length) + radius,
                out var first, out var last);
            for (var i = first; i < last; i++)
            {
                // The last corner of a closed shape joins the first. In an open chain,
                // FindSegments ends the range before the last point, so this never wraps.
                Vector2 a = points[i], b = points[i + 1 == points.Length ? 0 : i + 1];
                if (CastAgainstSegment(a, b, from, radius, direction, out var distance, out var point) && distance < nearest)
                {
                    nearest = distance;
                    surface = point;
                }
            }
        }
        // Also rejects a shape without any hit, as nearest is then still infinite.
        if (nearest > length) return false;

        var centre = from + direction * nearest;
        // The test for length keeps a cast of length 0 from dividing 0 by 0.
        hit = new RayHit { collider = collider, distance = nearest, fraction = length > 0 ? nearest / length : 0, point = surface, centre = centre };
        if (radius > 0 || collider.IsCircle)
        {
            var away = collider.IsCircle ? centre - collider.m_centre : centre - surface;
            // Centre and surface coincide when the cast starts inside a closed shape, and
            // normalising a zero vector would give NaN.
            hit.normal = away.LengthSquared() > 1e-12f ? Vector2.Normalize(away) : -direction;
        }
        else
        {
            // At distance 0 the start may lie inside the shape, far from any edge, so the normal
            // simply faces back along the ray.
            hit.normal = nearest == 0 ? -direction : SegmentNormalAt(collider, surface, direction);
        }
        return true;
    }

    /// <summary>
    /// Gives the way to the first touch and the point touched on the segment. Both mean something
    /// only if it returns true.
    /// </summary>
    static bool CastAgainstSegment(Vector2 a, Vector2 b, Vector2 from, float radius, Vector2 direction, out float distance, out Vector2 point)
    {
        point = default;
        if (radius == 0)
        {
            var crosses = Geometry2D.RaySegment(from, direction, a, b, out distance);
            point = from + direction * distance;
            return crosses;
        }

        // A circle meets a segment where a point meets the segment's rounded outline.
        distance = 0;
        point = Geometry2D.Closest(a, b, from, out _);
        // The circle touches the segment before it moves, so the distance stays 0.
        if (Vector2.DistanceSquared(point, from) <= radius * radius) return true;
        distance = float.PositiveInfinity;
        var along = b - a;
        if (along != Vector2.Zero)
        {
            // The rounded outline has two straight sides and a circle at each end. Only the side
            // that faces the start is tested, as a path from outside has to pass that side or an
            // end before it reaches the other.
            var side = Vector2.Normalize(new Vector2(-along.Y, along.X)) * radius;
            if (Vector2.Dot(side, from - a) < 0) side = -side;
            if (Geometry2D.RaySegment(from, direction, a + side, b + side, out var toSide))
            {
                distance = toSide;
                // The centre is one radius away from the segment here; taking the side off again
                // gives the point touched.
                point = from + direction * toSide - side;
            }
        }
        // The ends count where the path passes beside the straight part. A segment of length 0 has
        // nothing but its ends.
        if (Geometry2D.RayCircle(from, direction, a, radius, out var toA) && toA < distance) (distance, point) = (toA, a);
        if (Geometry2D.RayCircle(from, direction, b, radius, out var toB) && toB < distance) (distance, point) = (toB, b);
        return distance < float.PositiveInfinity;
    }

    /// <summary>
    /// Takes the segment nearest to the point, as rounding may leave the point slightly off every
    /// segment, and turns its normal against the direction.
    /// </summary>
    static Vector2 SegmentNormalAt(Collider collider, Vector2 point, Vector2 direction)
    {
        var points = collider.m_worldPoints;
        FindSegments(collider, point.X - 0.01f, point.X + 0.01f, out var first, out var last);
        var best = float.PositiveInfinity;
        var along = Vector2.UnitX;
        for (var i = first; i < last; i++)
        {
            Vector2 a = points[i], b = points[i + 1 == points.Length ? 0 : i + 1];
            var distance = Vector2.DistanceSquared(point, Geometry2D.Closest(a, b, point, out _));
            // Two equal corners have no direction, and their normal would be NaN.
            if (distance >= best || a == b) continue;
            best = distance;
            along = b - a;
        }
        var normal = Vector2.Normalize(new Vector2(-along.Y, along.X));
        return Vector2.Dot(normal, direction) > 0 ? -normal : normal;
    }

    /// <summary>
    /// Finds the segments of a shape that may lie between two values of x. Only long chains that run from left to right are searched; of other shapes, all
    /// segments count.
    /// </summary>
    static void FindSegments(Collider collider, float minX, float maxX, out int first, out int last)
    {
        var points = collider.m_worldPoints;
        first = 0;
        // Segment i runs from point i to the next one, and last itself is not included. An open
        // chain has one segment fewer than points.
        last = collider.m_isClosed ? points.Length : points.Length - 1;
        if (!collider.m_isSortedByX || points.Length < 8) return;
        // One step back, as the segment that contains minX starts at the point before. With points
        // at x = 0 to 9 and a range from 2.5 to 4.5, the searches give 3 and 5, so segments 2 to 5
        // are looked at.
        first = Math.Max(0, FirstAtOrBeyond(points, minX) - 1);
        last = Math.Min(last, FirstAtOrBeyond(points, maxX) + 1);
    }

    /// <summary>
    /// Halves the range until one index is left, so the points must be sorted by x. Returns the
    /// number of points if all lie before x.
    /// </summary>
    static int FirstAtOrBeyond(Vector2[] points, float x)
    {
        int low = 0, high = points.Length;
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (points[middle].X < x) low = middle + 1;
            else high = middle;
        }
        return low;
    }

    /// <summary>Finds the solid colliders that a circle touches and, if wanted, the triggers. Returns how many were written.</summary>
    public static int OverlapCircle(Vector2 centre, float radius, LayerMask mask, Span<Collider?> results, bool triggers = false)
    {
        Refresh();
        var box = new Rect(centre.X - radius, centre.Y - radius, 2 * radius, 2 * radius);
        var count = 0;
        // Stops when results is full. The order is that of the collider list, not of distance.
        for (var i = 0; i < s_colliders.Count && count < results.Length; i++)
            if (s_boxes[i].Overlaps(box) && CanFind(s_colliders[i], mask, triggers) && TouchesCapsule(s_colliders[i], centre, centre, radius))
                results[count++] = s_colliders[i];
        return count;
    }

    /// <summary>Whether a circle that moves from one place to another touches the shape on the way.</summary>
    static bool TouchesCapsule(Collider collider, Vector2 from, Vector2 to, float radius)
    {
        if (collider.IsCircle)
        {
            var reach = radius + collider.m_worldRadius;
            return Vector2.DistanceSquared(collider.m_centre, Geometry2D.Closest(from, to, collider.m_centre, out _)) <= reach * reach;
        }
        var points = collider.m_worldPoints;
        // Testing the end of the way is enough: a way that starts inside and ends outside crosses
        // an edge, which the loop below finds.
        if (collider.m_isClosed && Geometry2D.Contains(points, to)) return true;
        FindSegments(collider, MathF.Min(from.X, to.X) - radius, MathF.Max(from.X, to.X) + radius, out var first, out var last);
        for (var i = first; i < last; i++)
            if (Geometry2D.SegmentDistance(from, to, points[i], points[i + 1 == points.Length ? 0 : i + 1]) <= radius) return true;
        return false;
    }
}
