/*
 * Turns the touches of each physics step into enter, stay and exit reports for the components on
 * both sides. GetPair hands out the record of two colliders, which is then marked as touched by
 * Touch or, for triggers, through its flag alone. Once a step, TellContacts compares that mark
 * with what was told before, reports the change and clears the mark. EndContacts reports exits at
 * once, even from within a handler, so End merely flags a pair, and the sweep at the end of
 * TellContacts takes it out of the list and the dictionary.
 */
using System.Numerics;

namespace Vornhale.Engine;

public struct ContactPoint
{
    public Vector2 point;

    /// <summary>Points away from the other collider.</summary>
    public Vector2 normal;
    public Collider otherCollider;
}

/// <summary>A contact, seen from one of its two objects. This instance is refilled for the next report: do not keep it.</summary>
public sealed class Collision
{
    public const int MaxPoints = 9;

    internal readonly ContactPoint[] m_points = new ContactPoint[MaxPoints];
    internal int m_count;

    public Collider Collider { get; internal set; } = null!;

    public Collider OtherCollider { get; internal set; } = null!;

    /// <summary>Off if the two colliders now ignore each other.</summary>
    public bool IsEnabled { get; internal set; } = true;

    public ReadOnlySpan<ContactPoint> Points => m_points.AsSpan(0, m_count);
}

// Remembers which colliders touch, and reports contacts once the solver is done.
public static partial class Physics
{
    sealed class Pair
    {
        public Collider a = null!, b = null!;
        public bool isTrigger;
        /// <summary>
        /// m_isTouched lasts for one step. m_isTold means that Enter was sent, so that Exit is due
        /// when the touch stops. An ended pair stays in the list until the next sweep.
        /// </summary>
        public bool m_isTouched, m_isTold, m_isEnded, m_isPassing;
        public int m_lastPassStep;
        public readonly Vector2[] points = new Vector2[Collision.MaxPoints];

        /// <summary>The normal at each contact point, from b to a.</summary>
        public readonly Vector2[] normals = new Vector2[Collision.MaxPoints];
        public int count;

        public void Touch(Vector2 point, Vector2 normal)
        {
            // The first touch after TellContacts has cleared the mark drops the points of the step
            // before, so points gather within one step and not across steps.
            if (!m_isTouched) count = 0;
            m_isTouched = true;
            // A touch with nearly the same normal (a dot product of 0.999 is about 2.6 degrees)
            // and less than 1 unit away replaces the point it repeats. On a flat floor, (3, 0) and
            // (3.4, 0) become one point.
            for (var i = 0; i < count; i++)
                if (Vector2.Dot(normals[i], normal) > 0.999f && Vector2.DistanceSquared(points[i], point) < 1)
                {
                    points[i] = point;
                    return;
                }
            // Once all 9 places are taken, further points are dropped, but the pair still counts
            // as touched.
            if (count == Collision.MaxPoints) return;
            points[count] = point;
            normals[count++] = normal;
        }
    }

    static readonly Dictionary<(int, int), Pair> s_pairsByIds = [];
    static readonly List<Pair> s_pairs = [];
    static readonly Stack<Pair> s_sparePairs = new();

    // One report for each level of nesting: a handler may end other contacts, and their reports must not overwrite the one that it is reading.
    static readonly List<Collision> s_reports = [];
    static int s_reportDepth, s_stepNumber;

    /// <summary>Called whenever a body is added: reserves enough contacts for a pile-up ahead of time.</summary>
    static void MakeRoomForContacts()
    {
        // With 10 bodies, room is 256 pairs, used and spare together. A contact array shorter than
        // 512 then grows to 1024, twice the need, so that it isn't resized for each new body.
        var room = 4 * Math.Max(64, s_bodies.Count);
        for (var missing = room - s_pairs.Count - s_sparePairs.Count; missing > 0; missing--) s_sparePairs.Push(new Pair());
        s_pairs.EnsureCapacity(room);
        s_pairsByIds.EnsureCapacity(room);
        s_candidates.EnsureCapacity(2 * room);
        if (s_contacts.Length < 2 * room) Array.Resize(ref s_contacts, 4 * room);
    }

    /// <summary>
    /// The key depends on the order of a and b, so callers must name the same two colliders in the
    /// same order each time. An ended pair that still awaits the sweep is reset in place: adding it
    /// again would put it in the list twice.
    /// </summary>
    static Pair GetPair(Collider a, Collider b, bool isTrigger)
    {
        var isKnown = s_pairsByIds.TryGetValue((a.Id, b.Id), out var pair);
        if (isKnown && !pair!.m_isEnded) return pair;
        if (!isKnown)
        {
            pair = s_sparePairs.Count > 0 ? s_sparePairs.Pop() : new Pair();
            s_pairsByIds.Add((a.Id, b.Id), pair);
            s_pairs.Add(pair);
        }
        pair!.a = a;
        pair.b = b;
        pair.isTrigger = isTrigger;
        pair.m_isTouched = pair.m_isTold = pair.m_isEnded = pair.m_isPassing = false;
        pair.count = 0;
        return pair;
    }

    static void TellContacts()
    {
        s_stepNumber++;
        // Handlers may add pairs while this loop runs. The count is taken beforehand, so those
        // wait for the next call.
        var count = s_pairs.Count;
        for (var i = 0; i < count; i++)
        {
            var pair = s_pairs[i];
            if (pair.m_isEnded) continue;
            var isTouched = pair.m_isTouched;
            pair.m_isTouched = false;
            if (isTouched)
            {
                var isNew = !pair.m_isTold;
                pair.m_isTold = true;
                if (isNew || !pair.isTrigger) Tell(pair, isNew ? Report.Enter : Report.Stay);
            }
            else if (pair.m_isTold)
            {
                End(pair);
            }
            else if (!pair.m_isPassing || pair.m_lastPassStep < s_stepNumber - 1)
            {
                // A pair that came near without touching ends silently. One that passes through a
                // platform is kept to remember this: marked in step 7, it survives here when the
                // number is 8, and ends at 9 if it wasn't marked again.
                pair.m_isEnded = true;
            }
        }

        var kept = 0;
        // Closes the gaps in one pass and keeps the order. The count is read anew, so that pairs
        // added by handlers are kept too.
        for (var i = 0; i < s_pairs.Count; i++)
        {
            var pair = s_pairs[i];
            if (!pair.m_isEnded)
            {
                s_pairs[kept++] = pair;
                continue;
            }
            s_pairsByIds.Remove((pair.a.Id, pair.b.Id));
            s_sparePairs.Push(pair);
        }
        s_pairs.RemoveRange(kept, s_pairs.Count - kept);
    }

    static void End(Pair pair)
    {
        // The flag must be set before the report, or a handler that switches off the same collider
        // would send Exit a second time.
        pair.m_isEnded = true;
        if (pair.m_isTold) Tell(pair, Report.Exit);
    }

    /// <summary>Ends the contacts of a collider that is switched off: both sides are told at once, and get no more reports of them in this step.</summary>
    static void EndContacts(Collider collider)
    {
        for (var i = 0; i < s_pairs.Count; i++)
            if (!s_pairs[i].m_isEnded && (ReferenceEquals(s_pairs[i].a, collider) || ReferenceEquals(s_pairs[i].b, collider))) End(s_pairs[i]);
    }

    internal static void EndContacts(Body body)
    {
        // The body is found through m_body, so this must run while its colliders still refer to
        // it.
        for (var i = 0; i < s_pairs.Count; i++)
            if (!s_pairs[i].m_isEnded && (ReferenceEquals(s_pairs[i].a.m_body, body) || ReferenceEquals(s_pairs[i].b.m_body, body))) End(s_pairs[i]);
    }

    enum Report { Enter, Stay, Exit }

    static void Tell(Pair pair, Report report)
    {
        TellSide(pair, report, pair.a, pair.b, 1);
        // If a handler on the first side ended the pair during Enter or Stay, End has already sent
        // Exit to both sides, and the second must not hear of the contact afterwards.
        if (!pair.m_isEnded || report == Report.Exit) TellSide(pair, report, pair.b, pair.a, -1);
    }

    static void TellSide(Pair pair, Report report, Collider own, Collider other, int side)
    {
        if (own.m_isDestroyed) return;
        if (s_reports.Count == s_reportDepth) s_reports.Add(new Collision());
        var collision = s_reports[s_reportDepth++];
        collision.Collider = own;
        collision.OtherCollider = other;
        collision.IsEnabled = !IsIgnored(own, other);
        collision.m_count = pair.count;
        for (var i = 0; i < pair.count; i++)
            collision.m_points[i] = new ContactPoint { point = pair.points[i], normal = pair.normals[i] * side, otherCollider = other };

        TellObject(own.Object, pair, report, collision);
        // A collider on a child object also reports to the object of its body. The check keeps an
        // object that holds both from being told twice.
        if (own.m_body is { } body && !ReferenceEquals(body.Object, own.Object)) TellObject(body.Object, pair, report, collision);
        // Exceptions of handlers are caught in TellObject, so they can't skip this and leave the
        // depth too high.
        s_reportDepth--;
    }

    static void TellObject(SceneObject o, Pair pair, Report report, Collision collision)
    {
        for (var i = 0; i < o.Components.Count; i++)
        {
            // The first handler may have ended the contact for the rest.
            if (pair.m_isEnded && report != Report.Exit) return;
            var component = o.Components[i];
            if (!component.m_isCreated || component.m_isDestroyed) continue;
            try
            {
                if (pair.isTrigger)
                {
                    if (report == Report.Enter) component.RunOnTriggerEnter(collision.Collider, collision.OtherCollider);
                    else component.RunOnTriggerExit(collision.Collider, collision.OtherCollider);
                }
                else if (report == Report.Enter) component.RunOnCollisionEnter(collision);
                else if (report == Report.Stay) component.RunOnCollisionStay(collision);
                else component.RunOnCollisionExit(collision);
            }
            catch (Exception e) { Log.Exception(e); }
        }
    }
}
