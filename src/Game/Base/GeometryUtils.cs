using System.Numerics;

namespace Vornhale.Game;

/// <summary>Geometry of the plane in which the game is played: x to the right, y up, angles in degrees.</summary>
public static class GeometryUtils
{
    const float ToDegrees = 57.29578f, ToRadians = 0.017453292f;
    const float NoContact = float.MaxValue;

    /// <summary>
    /// Where a moving circle meets a surface. Only <c>position</c>, <c>normal</c>, <c>distance</c> and <c>isPoint</c> are filled in; the rest has no effect.
    /// </summary>
    public struct ContactInfo
    {
        /// <summary>The circle's centre when it touches.</summary>
        public Vector2 position;

        /// <summary>Direction from the surface towards the circle.</summary>
        public Vector2 normal;
        public Vector2 colliderVelocity;
        public int lane;

        /// <summary>How far along its way the circle touches.</summary>
        public float distance;
        public float normalSpeed;
        public float angle;

        /// <summary>Whether the circle has met a point, such as an end of the line, and not the line itself.</summary>
        public bool isPoint;
        public bool isOffScreen;
        public SurfaceType surfaceType;
        public BreakableCollisionHandler? collider;
        public Ocean? ocean;

        public readonly bool IsValid => distance != NoContact;

        public readonly Vector3 Vector3Normal => new(normal, 0);

        public void Invalidate()
        {
            lane = 0;
            distance = NoContact;
            colliderVelocity = Vector2.Zero;
            isPoint = false;
            isOffScreen = false;
            surfaceType = SurfaceType.None;
            collider = null;
            ocean = null;
        }
    }

    /// <summary>A quarter turn clockwise.</summary>
    public static Vector2 RotateRight(Vector2 vec) => new(vec.Y, -vec.X);

    public static Vector2 DirFromAngle(float angle) => new(MathF.Cos(angle * ToRadians), MathF.Sin(angle * ToRadians));

    /// <summary>Angle of a direction, measured from the right: -180 to 180.</summary>
    public static float RotationFromRight(Vector2 vec) => MathF.Atan2(vec.Y, vec.X) * ToDegrees;

    public static float RotationFromUp(Vector2 vec) => RotationFromRight(vec) - 90;

    /// <summary>The same angle in the range from -180 to 180; 0 if it is infinite or not a number.</summary>
    public static float NormaliseAngle180(float angle)
    {
        if (angle is >= -180 and <= 180) return angle;
        if (!float.IsFinite(angle)) return 0;
        return MathF.IEEERemainder(angle, 360) is var a && a == -180 && angle > 0 ? 180 : a == 180 && angle < 0 ? -180 : a;
    }

    /// <summary>Interpolates between two angles, the short way round. The result continues from the first angle, so it can be beyond 180 or -180.</summary>
    public static float LerpAngle(float from, float to, float t) => from + NormaliseAngle180(to - from) * MathUtils.Clamp01(t);

    /// <summary>The rotation in the plane that turns the up axis to a direction.</summary>
    public static Quaternion QuaternionFromUp(Vector2 vec) =>
        vec == Vector2.Zero ? Quaternion.Identity : Rotations.AboutZ(RotationFromUp(vec));

    /// <summary>The rotation in the plane that turns the left axis to a direction. To turn the right axis there, pass the opposite direction.</summary>
    public static Quaternion QuaternionFromRight(Vector2 vec) => QuaternionFromUp(RotateRight(vec));

    public static Vector2 Normalised(Vector2 vec)
    {
        var length = vec.Length();
        return length > 0.00001f ? vec / length : Vector2.Zero;
    }

    public static Vector3 Normalised(Vector3 vec)
    {
        var length = vec.Length();
        return length > 0.00001f ? vec / length : Vector3.Zero;
    }

    /// <summary>The normal of the line from p1 to p2, which points to its left.</summary>
    public static void CalculateNormal(Vector3 p1, Vector3 p2, out Vector3 normal) => normal = Normalised(new Vector3(p1.Y - p2.Y, p2.X - p1.X, 0));

    public static void CalculateNormal(Vector2 p1, Vector2 p2, out Vector2 normal) => normal = CalculateNormal(p1, p2);

    public static Vector2 CalculateNormal(Vector2 p1, Vector2 p2) => Normalised(new Vector2(p1.Y - p2.Y, p2.X - p1.X));

    /// <summary>The normal at the corner p2 of a line from p1 to p3.</summary>
    public static void CalculateNormal(Vector3 p1, Vector3 p2, Vector3 p3, out Vector3 normal)
    {
        var a = Normalised(p1 - p2);
        var b = Normalised(p3 - p2);
        normal = Normalised(new Vector3(a.Y - b.Y, b.X - a.X, 0));
    }

    /// <summary>The signed angle from one direction to another, as seen along an axis.</summary>
    public static float AngleAroundAxis(Vector3 dirA, Vector3 dirB, Vector3 axis)
    {
        dirA = RemoveProjection(dirA, axis);
        dirB = RemoveProjection(dirB, axis);
        var lengths = MathF.Sqrt(dirA.LengthSquared() * dirB.LengthSquared());
        if (lengths < 1e-15f) return 0;
        var angle = MathF.Acos(Math.Clamp(Vector3.Dot(dirA, dirB) / lengths, -1, 1)) * ToDegrees;
        return Vector3.Dot(axis, Vector3.Cross(dirA, dirB)) < 0 ? -angle : angle;
    }

    static Vector3 RemoveProjection(Vector3 dir, Vector3 axis)
    {
        var length = axis.LengthSquared();
        return length < float.Epsilon ? dir : dir - axis * (Vector3.Dot(dir, axis) / length);
    }

    public static float Hermite(float value1, float tangent1, float value2, float tangent2, float amount) =>
        amount == 0 ? value1 : amount == 1 ? value2 : MathUtils.InterpolateSpline(value1, tangent1, value2, tangent2, amount);

    /// <summary>Finds where the line from p1 to p2 crosses the one from p3 to p4. If they do not cross, returns false and writes nothing.</summary>
    public static bool LineLineIntersection2D(Vector3 p1, Vector3 p2, Vector3 p3, Vector3 p4, ref Vector3 intersection)
    {
        var d = p2 - p1;
        var e = p4 - p3;
        var den = d.X * e.Y - d.Y * e.X;
        if (den == 0) return false;
        var u = ((p3.X - p1.X) * e.Y - (p3.Y - p1.Y) * e.X) / den;
        if (u is < 0 or > 1) return false;
        var v = (d.Y * (p3.X - p1.X) - d.X * (p3.Y - p1.Y)) / den;
        if (v is < 0 or > 1) return false;
        intersection = new Vector3(p1.X + d.X * u, p1.Y + d.Y * u, 0);
        return true;
    }

    static bool IsApproximately(float a, float b) =>
        MathF.Abs(b - a) < MathF.Max(0.000001f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);

    /// <summary>Whether a circle that moves along a direction touches a point.</summary>
    public static bool CirclePointIntersection(Vector2 start, Vector2 dir, float castDistance, float radius, Vector2 point, ref ContactInfo contactInfo)
    {
        var to = point - start;
        var length = to.Length();
        if (length <= float.Epsilon) return false;
        // If the circle moves straight towards the point, rounding can push the cosine past 1. Its arc cosine would then not be a number.
        var c = Math.Clamp(Vector2.Dot(dir, to / length), -1, 1);
        var h = length * MathF.Sin(MathF.Acos(c));
        if (radius < h) return false;
        var m = length * c;
        var chord = 4 * radius * radius - 4 * h * h;
        if (!IsApproximately(chord, 0)) m -= MathF.Sqrt(chord) / 2;
        if (m < 0 || m > castDistance) return false;
        contactInfo.distance = m;
        contactInfo.position = start + dir * m;
        contactInfo.normal = Normalised(contactInfo.position - point);
        contactInfo.isPoint = true;
        return true;
    }

    /// <summary>Whether a circle that moves along a direction touches a line, coming from the side to which its normal points.</summary>
    public static bool CircleLineIntersection(Vector3 start, Vector3 dir, float castDistance, float radius, Vector3 p1, Vector3 p2,
        bool allowPointCollisions, bool checkIntersection, ref ContactInfo contactInfo)
    {
        var start2 = new Vector2(start.X, start.Y);
        var dir2 = new Vector2(dir.X, dir.Y);
        var a1 = new Vector2(p1.X, p1.Y);
        var a2 = new Vector2(p2.X, p2.Y);
        var cast = dir2 * castDistance;
        var seg = a2 - a1;
        var length = seg.Length();
        var s = seg / length;
        var n = new Vector2(-s.Y, s.X);
        var k = Math.Clamp(Vector2.Dot(dir2, s), -1, 1);
        if (IsApproximately(MathF.Abs(k), 1)) return TouchesNearerEnd(ref contactInfo);
        if (Vector2.Dot(dir2, n) >= 0) return false;

        var theta = MathF.Acos(k);
        var w = cast.X * seg.Y - cast.Y * seg.X;
        if (IsApproximately(w, 0)) return TouchesNearerEnd(ref contactInfo);

        var along = length * (((start2.Y - a1.Y) * cast.X - (start2.X - a1.X) * cast.Y) / w) - radius / MathF.Tan(theta);
        if (along < 0 || along > length)
            return allowPointCollisions && CirclePointIntersection(start2, dir2, castDistance, radius, along > 0 ? a2 : a1, ref contactInfo);

        var d = ((start2.Y - a1.Y) * seg.X - (start2.X - a1.X) * seg.Y) / w * castDistance - radius / MathF.Sin(theta);
        if (d < -radius || d > castDistance) return false;
        contactInfo.distance = d;
        contactInfo.position = start2 + dir2 * d;
        contactInfo.normal = n;
        return true;

        bool TouchesNearerEnd(ref ContactInfo contactInfo) =>
            allowPointCollisions && CirclePointIntersection(start2, dir2, castDistance, radius, k > 0 ? a1 : a2, ref contactInfo);
    }
}
