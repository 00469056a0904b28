/*
 * Keeps the lists of colliders, bodies and ignored pairs that queries and the solver work on. A
 * collider's m_index is its place in both s_colliders and s_boxes, and -1 once it has been
 * removed. Changed colliders are only noted by MarkStale; Refresh measures them later, so it must
 * run before boxes are read.
 */
using System.Numerics;

namespace Vornhale.Engine;

/// <summary>The plane of the course: gravity, ignored pairs and queries about what is where.</summary>
public static partial class Physics
{
    public static Vector2 Gravity { get; set; } = new(0, -9.81f);

    // Boxes are kept in an array of their own, so that a search runs through plain numbers.
    static readonly List<Collider> s_colliders = [];
    /// <summary>
    /// Entry i belongs to s_colliders[i]; entries beyond the number of colliders mean nothing.
    /// </summary>
    static Rect[] s_boxes = new Rect[256];
    static readonly List<Collider> s_stale = new(256);
    static readonly List<Body> s_bodies = [];
    static readonly List<(Collider A, Collider B)> s_ignored = [];

    internal static void Add(Collider collider)
    {
        collider.Object.m_carriesColliders = true;
        collider.m_index = s_colliders.Count;
        s_colliders.Add(collider);
        if (s_boxes.Length < s_colliders.Count) Array.Resize(ref s_boxes, s_boxes.Length * 2);
        collider.Refresh();
        s_boxes[collider.m_index] = collider.m_bounds;
    }

    internal static void Remove(Collider collider)
    {
        EndContacts(collider);
        // Runs backwards, so that removing an entry does not make the loop skip the next one.
        for (var i = s_ignored.Count - 1; i >= 0; i--)
            if (s_ignored[i].A == collider || s_ignored[i].B == collider) s_ignored.RemoveAt(i);

        // The last collider takes the free place.
        var last = s_colliders.Count - 1;
        // With four colliders, removing number 1 puts number 3 in its place, so nothing else has
        // to move. Indices are therefore not stable, and the order of the list changes.
        var index = collider.m_index;
        s_colliders[index] = s_colliders[last];
        s_boxes[index] = s_boxes[last];
        s_colliders[index].m_index = index;
        s_colliders.RemoveAt(last);
        // Must come after the move: if the collider was itself the last, the lines above have just
        // written its old index again.
        collider.m_index = -1;
    }

    internal static void Add(Body body)
    {
        s_bodies.Add(body);
        MakeRoomForContacts();
        MarkBelowStale(body.Object);

        static void MarkBelowStale(SceneObject o)
        {
            MarkCollidersStale(o);
            for (var i = 0; i < o.ChildCount; i++) MarkBelowStale(o[i]);
        }
    }

    internal static void Remove(Body body)
    {
        EndContacts(body);
        s_bodies.Remove(body);
    }

    internal static void MarkStale(Collider collider)
    {
        // Leaves out colliders that are not registered and those that already wait.
        if (collider.m_index < 0 || collider.m_isStale) return;
        collider.m_isStale = true;
        s_stale.Add(collider);
    }

    internal static void MarkCollidersStale(SceneObject o)
    {
        for (var i = 0; i < o.Components.Count; i++)
            if (o.Components[i] is Collider collider) MarkStale(collider);
    }

    /// <summary>Measures the colliders that have changed since the last call.</summary>
    static void Refresh()
    {
        for (var i = 0; i < s_stale.Count; i++)
        {
            var collider = s_stale[i];
            if (!collider.m_isStale) continue;
            // Removed while it waited, so it has no box. Clearing the mark lets MarkStale accept
            // it again once it is back.
            if (collider.m_index < 0)
            {
                collider.m_isStale = false;
                continue;
            }
            collider.Refresh();
            s_boxes[collider.m_index] = collider.m_bounds;
        }
        s_stale.Clear();
    }

    /// <summary>Lets two colliders pass through each other until told otherwise, or until either is switched off.</summary>
    public static void IgnoreCollision(Collider a, Collider b, bool ignore = true)
    {
        // A pair is listed at most once, whichever way round it is given, so the first match
        // settles the matter.
        for (var i = s_ignored.Count - 1; i >= 0; i--)
        {
            if (!IsPair(s_ignored[i], a, b)) continue;
            if (!ignore) s_ignored.RemoveAt(i);
            return;
        }
        // Only registered colliders are listed; Remove drops the pairs of a collider that goes.
        if (ignore && a.m_index >= 0 && b.m_index >= 0) s_ignored.Add((a, b));
    }

    public static bool IsIgnored(Collider a, Collider b)
    {
        for (var i = 0; i < s_ignored.Count; i++)
            if (IsPair(s_ignored[i], a, b)) return true;
        return false;
    }

    /// <summary>
    /// Compares by identity, in either order.
    /// </summary>
    static bool IsPair((Collider A, Collider B) pair, Collider a, Collider b) =>
        ReferenceEquals(pair.A, a) && ReferenceEquals(pair.B, b) || ReferenceEquals(pair.A, b) && ReferenceEquals(pair.B, a);
}
