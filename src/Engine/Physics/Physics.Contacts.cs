/*
 * Finds where colliders meet, and fills s_contacts for solid pairs and the touched flags of
 * trigger pairs. FindContacts sends each candidate pair to a test that suits its shapes, and these
 * tests store their results through Add, with the normal pointing from b to a and a separation
 * that is negative when the shapes overlap. Contacts with one-way platforms may then be taken back
 * by PassesThrough, and DropContinuedEnds cleans up last because it compares contacts of different
 * pairs. FindTriggers works apart from this: it searches the way that each body has moved and
 * stores no contacts.
 */
using System.Numerics;

namespace Vornhale.Engine;

// Finds where shapes meet.
public static partial class Physics
{
    static void FindContacts(float h)
    {
        s_contactCount = 0;
        for (var i = 0; i < s_candidates.Count; i++)
        {
            var (a, b) = s_candidates[i];
            var first = s_contactCount;
            var speed = (a.m_body?.m_velocity ?? Vector2.Zero) - (b.m_body?.m_velocity ?? Vector2.Zero);
            // Shapes that are still apart count if they could meet within the step. At a relative
            // speed of 10 and a step of 0.01, gaps of up to 0.1 plus twice Slop are stored, so a
            // fast body isn't noticed too late.
            var reach = speed.Length() * h + 2 * Slop;
            if (a.IsCircle) CircleAgainst(a, b, reach, 1);
            else if (b.IsCircle) CircleAgainst(b, a, reach, -1);
            else if (a.m_isConvex && b.m_isConvex) OutlineAgainst(a, b, reach);
            else PolygonAgainst(a, b, reach);
            // Setting the count back discards just this pair's contacts, as they were added last.
            // The pair itself stays, with its note that it is passing.
            if (s_contactCount > first && (a.m_isOneWay || b.m_isOneWay) && PassesThrough(a, b, first)) s_contactCount = first;
        }
        DropContinuedEnds();
    }

    /// <summary>Finds the contacts of a circle; <paramref name="side"/> is -1 when the circle is the second of the pair.</summary>
    static void CircleAgainst(Collider circle, Collider other, float reach, int side)
    {
        var centre = circle.m_centre;
        var radius = circle.m_worldRadius;
        if (other.IsCircle)
        {
            var away = centre - other.m_centre;
            var distance = away.Length();
            // Two circles with the same centre have no direction between them, so they are parted
            // vertically instead of dividing by zero.
            var normal = distance > 1e-6f ? away / distance : Vector2.UnitY;
            Add(circle, other, side, other.m_centre + normal * other.m_worldRadius, normal, distance - radius - other.m_worldRadius, reach);
            return;
        }

        var points = other.m_worldPoints;
        if (points.Length < 2) return;
        var isInside = other.m_isClosed && Geometry2D.Contains(points, centre);
        // With the centre inside the outline, the direction from the nearest edge to the centre
        // points inwards and would pull the circle deeper. PushOut uses the opposite one.
        if (isInside)
        {
            PushOut(circle, other, side);
            return;
        }
        FindSegments(other, centre.X - radius - reach, centre.X + radius + reach, out var first, out var last);
        for (var i = first; i < last; i++)
        {
            var next = i + 1 == points.Length ? 0 : i + 1;
            Vector2 a = points[i], b = points[next];
            var point = Geometry2D.Closest(a, b, centre, out var t);
            var isOpenEnd = false;

            // A corner counts only once, and only if neither of the two segments that meet there is nearer to the circle.
            if (t == 1 && (other.m_isClosed || i + 2 < points.Length)) continue;
            if (t == 0 && (other.m_isClosed || i > 0))
            {
                var before = points[i == 0 ? points.Length - 1 : i - 1];
                // A negative product means that the nearest point of the previous segment lies
                // before the corner, so that segment makes the contact. With before (0, 0), a (1,
                // 0), b (2, -1) and the centre at (0.5, 1), the product is -0.5 and the corner is
                // skipped. With the centre at (1.2, 1) it is 0.2 and the corner counts.
                if (Vector2.Dot(centre - a, a - before) < 0) continue;
            }
            else if (t is 0 or 1)
            {
                // Reached just at the two loose ends of an open chain, where no neighbouring
                // segment can take over. The mark is needed below for one-way platforms, and later
                // by DropContinuedEnds.
                isOpenEnd = true;
            }
            var away = centre - point;
            var distance = away.Length();
            if (distance - radius > reach) continue;
            Vector2 normal;
            if (distance > 1e-5f)
            {
                normal = away / distance;
            }
            else
            {
                // The centre lies on the line itself, so the distance gives no direction. The
                // segment's perpendicular is used, turned to point upwards.
                normal = Vector2.Normalize(new Vector2(a.Y - b.Y, b.X - a.X));
                if (normal.Y < 0) normal = -normal;
            }

            // The ends of a one-way platform are not walls: a circle that comes from the side slips onto it or passes.
            if (isOpenEnd && other.m_isOneWay && MathF.Abs(Vector2.Dot(normal, Vector2.Normalize(b - a))) > 0.4f) continue;
            Add(circle, other, side, point, normal, distance - radius, reach, isOpenEnd);
        }
    }

    static void PushOut(Collider circle, Collider other, int side)
    {
        var points = other.m_worldPoints;
        var best = float.PositiveInfinity;
        var nearest = points[0];
        for (var i = 0; i < points.Length; i++)
        {
            var point = Geometry2D.Closest(points[i], points[i + 1 == points.Length ? 0 : i + 1], circle.m_centre, out _);
            var distance = Vector2.Distance(point, circle.m_centre);
            if (distance >= best) continue;
            best = distance;
            nearest = point;
        }
        var normal = best > 1e-5f ? (nearest - circle.m_centre) / best : Vector2.UnitY;
        // The circle has to move out by the distance to the edge and then by its radius: 0.3
        // inside with a radius of 0.5 gives -0.8. As this is below zero, a reach of 0 lets it
        // through.
        Add(circle, other, side, nearest, normal, -best - circle.m_worldRadius, 0);
    }

    /// <summary>Tests the corners of the first shape against the edges of the second and, if the first is closed, also the other way round.</summary>
    static void PolygonAgainst(Collider a, Collider b, float reach)
    {
        CornersAgainst(a, b, a.m_bounds.Centre, reach, 1);
        // The roles are swapped here, and a side of -1 makes Add swap them back, so both passes
        // store the pair in the same order.
        if (a.m_isClosed) CornersAgainst(b, a, b.m_isClosed ? b.m_bounds.Centre : null, reach, -1);
    }

    static void CornersAgainst(Collider corners, Collider edges, Vector2? middle, float reach, int side)
    {
        // Limits how far behind an edge a corner may lie and still belong to it. For a shape of 2
        // by 1 and a reach of 0.1 the limit is 1.1, so an edge on the far side of a thick shape is
        // not taken.
        var depthLimit = MathF.Max(corners.m_bounds.Width, corners.m_bounds.Height) / 2 + reach;
        // A chain may be far larger than what it touches, so its own size would be no useful
        // limit. Half the size of the other shape is used instead.
        if (!corners.m_isClosed) depthLimit = MathF.Max(edges.m_bounds.Width, edges.m_bounds.Height) / 2;
        foreach (var corner in corners.m_worldPoints)
        {
            if (!edges.m_bounds.Contains(Vector2.Clamp(corner, edges.m_bounds.Min, edges.m_bounds.Max))) continue;
            var points = edges.m_worldPoints;
            FindSegments(edges, corner.X - reach, corner.X + reach, out var first, out var last);
            var best = float.NegativeInfinity;
            Vector2 bestPoint = default, bestNormal = default;
            for (var i = first; i < last; i++)
            {
                Vector2 a = points[i], b = points[i + 1 == points.Length ? 0 : i + 1];
                var point = Geometry2D.Closest(a, b, corner, out var t);
                // Corners that lie past the end of an edge are left out, as is an edge without
                // length, which has no normal.
                if (t is 0 or 1 || a == b) continue;
                var normal = Vector2.Normalize(new Vector2(a.Y - b.Y, b.X - a.X));
                // The normal points to the side where the moving shape's middle is. If the edges belong to a closed shape, it points out of that shape.
                var outside = edges.m_isClosed ? point - edges.m_bounds.Centre : (middle ?? corner) - point;
                if (Vector2.Dot(normal, outside) < 0) normal = -normal;
                var separation = Vector2.Dot(corner - point, normal);
                // The largest separation wins, which for a corner inside is the shortest way out:
                // of -0.1 to the top and -0.7 to a side, the top is chosen.
                if (separation <= best || separation < -depthLimit) continue;
                best = separation;
                bestPoint = point;
                bestNormal = normal;
            }
            // Being behind one edge doesn't prove that a corner is inside a closed outline, least
            // of all a concave one, so overlaps are checked against the whole outline.
            if (best > float.NegativeInfinity && (!edges.m_isClosed || best > 0 || Geometry2D.Contains(points, corner)))
                Add(corners, edges, side, bestPoint, bestNormal, best, reach);
        }
    }

    static void Add(Collider a, Collider b, int side, Vector2 point, Vector2 normal, float separation, float reach, bool isOpenEnd = false)
    {
        // Must come before GetPair, so that shapes out of reach don't take up a pair.
        if (separation > reach) return;
        if (s_contactCount == s_contacts.Length) Array.Resize(ref s_contacts, s_contacts.Length * 2);
        // Callers pass the normal as seen from their own first shape. Swapping the colliders and
        // turning the normal keeps it pointing from b to a, and gives GetPair the same key order.
        if (side < 0) (a, b, normal) = (b, a, -normal);
        s_contacts[s_contactCount++] = new Contact
        {
            a = a, b = b, pair = GetPair(a, b, isTrigger: false), point = point, normal = normal, separation = separation, isOpenEnd = isOpenEnd,
        };
    }

    /// <summary>
    /// Leaves out contacts with the end of a chain if another chain continues there. That end lies on the other chain's surface, and a fast body would be
    /// kicked by every joint of the course.
    /// </summary>
    static void DropContinuedEnds()
    {
        const float near = 0.05f;
        // Runs backwards because a dropped contact is replaced by the last one, which has then
        // been checked already.
        for (var i = s_contactCount - 1; i >= 0; i--)
        {
            if (!s_contacts[i].isOpenEnd) continue;
            ref var end = ref s_contacts[i];
            var isContinued = false;
            for (var k = 0; k < s_contactCount && !isContinued; k++)
            {
                ref var other = ref s_contacts[k];
                if (k == i || !ReferenceEquals(other.a, end.a) || ReferenceEquals(other.b, end.b)) continue;
                // Where two chains meet at a peak, both contacts may be open ends. If they counted
                // for each other, both would be dropped and nothing would hold the body at the
                // joint.
                if (other.isOpenEnd) continue;
                var points = other.b.m_worldPoints;
                isContinued = points.Length > 1 && !other.b.m_isClosed
                    && (Vector2.DistanceSquared(points[0], end.point) < near * near || Vector2.DistanceSquared(points[^1], end.point) < near * near);
            }
            if (isContinued) s_contacts[i] = s_contacts[--s_contactCount];
        }
    }

    /// <summary>A one-way platform only carries bodies that come from above. Others pass through until they have left the platform.</summary>
    static bool PassesThrough(Collider a, Collider b, int firstContact)
    {
        var pair = s_contacts[firstContact].pair;
        // Normals point from b to a, so a body on top has an upward normal if b is the platform
        // and a downward one if a is.
        var up = b.m_isOneWay ? 1 : -1;
        var deepest = float.PositiveInfinity;
        var fromAbove = true;
        for (var i = firstContact; i < s_contactCount; i++)
        {
            deepest = MathF.Min(deepest, s_contacts[i].separation);
            if (s_contacts[i].normal.Y * up <= 0) fromAbove = false;
        }
        var radius = MathF.Max(a.IsCircle ? a.m_worldRadius : 0, b.IsCircle ? b.m_worldRadius : 0);
        // Between the two limits the earlier decision holds. With a radius of 0.4, an overlap of
        // 0.25 starts the passing and one of 0.1 changes nothing, so a ball on its way through
        // isn't caught halfway. It becomes solid again after a gap, with all normals on the upper
        // side.
        if (!fromAbove || deepest < -0.5f * radius) pair.m_isPassing = true;
        else if (deepest > 0) pair.m_isPassing = false;
        // A passing pair has no contacts left that could touch, so this number is what keeps
        // TellContacts from ending it and losing the decision.
        if (pair.m_isPassing) pair.m_lastPassStep = s_stepNumber;
        return pair.m_isPassing;
    }

    static void FindTriggers()
    {
        foreach (var body in s_bodies)
        {
            if (!body.Simulated) continue;
            var way = body.StepWay;
            foreach (var collider in body.m_colliders)
            {
                var box = collider.m_bounds;
                // Covers the box at both ends of the step's movement: a box from 4 to 5 that moved
                // by 3 is searched from 1 to 5.
                var swept = Rect.FromMinMax(Vector2.Min(box.Min, box.Min - way), Vector2.Max(box.Max, box.Max - way));
                var layer = collider.Object.Layer;
                for (var i = 0; i < s_colliders.Count; i++)
                {
                    if (!s_boxes[i].Overlaps(swept)) continue;
                    var other = s_colliders[i];
                    if (!collider.isTrigger && !other.isTrigger || ReferenceEquals(other.m_body, body) || !LayerTable.Collides(layer, other.Object.Layer))
                        continue;
                    if (other.m_body is { Simulated: false } || IsIgnored(collider, other)) continue;

                    // Two moving colliders find each other twice. Only what the faster one finds counts, as its whole way was searched.
                    var otherWay = other.m_body?.StepWay ?? Vector2.Zero;
                    var lead = way.LengthSquared() - otherWay.LengthSquared();
                    // When both are equally fast, for example at rest, the collider with the lower
                    // Id finds the pair, so exactly one of the two searches counts.
                    if (other.m_body is not null && (lead < 0 || (lead == 0 && other.Id < collider.Id))) continue;
                    // The other collider's movement is subtracted, so that it can be treated as
                    // standing still.
                    if (!Overlaps(collider, other, way - otherWay)) continue;

                    // The pair always has the same order. Otherwise, whenever the other collider became the faster one, it would be reported as leaving and
                    // entering.
                    var isFirst = other.m_body is null || collider.Id < other.Id;
                    // The flag is set without Touch, so trigger pairs have no points.
                    GetPair(isFirst ? collider : other, isFirst ? other : collider, isTrigger: true).m_isTouched = true;
                }
            }
        }
    }

    static bool Overlaps(Collider moving, Collider other, Vector2 way)
    {
        // A circle is tested along its whole way, as a capsule from its old centre to the new one,
        // so it can't jump over a thin trigger. The tests below use the present positions only.
        if (moving.IsCircle) return TouchesCapsule(other, moving.m_centre - way, moving.m_centre, moving.m_worldRadius);
        if (other.IsCircle) return TouchesCapsule(moving, other.m_centre, other.m_centre, other.m_worldRadius);
        // A shape that lies wholly inside the moving outline touches none of its edges, so one of
        // its points is tested first.
        if (moving.m_isClosed && other.m_worldPoints.Length > 0 && Geometry2D.Contains(moving.m_worldPoints, other.m_worldPoints[0])) return true;
        var points = moving.m_worldPoints;
        // A closed outline of 4 points has 4 segments, the last one leading back to the start, and
        // an open chain has 3. Without points the loop doesn't run and the result is false.
        var last = moving.m_isClosed ? points.Length : points.Length - 1;
        for (var i = 0; i < last; i++)
            if (TouchesCapsule(other, points[i], points[i + 1 == points.Length ? 0 : i + 1], 0)) return true;
        return false;
    }
}
