/*
 * Moves the bodies through a fixed step and keeps them from passing into each other. Step lets
 * PrepareBodies and FindCandidates collect bodies, colliders and possible pairs once, then runs
 * Accelerate, FindContacts, Solve and Move for each short step, in that order. Solve changes only
 * velocities, by impulses at the contacts in s_contacts; Move turns velocities into positions and
 * has Carry take colliders and boxes along. Poses go to the objects only at the end of Step;
 * BeginSteps and Interpolate handle what is shown between steps.
 */
using System.Numerics;

namespace Vornhale.Engine;

// Solves a fixed step in four short ones. Contacts ahead count before they are reached, so that nothing fast passes through.
public static partial class Physics
{
    const int SubSteps = 4;
    /// <summary>
    /// Rounds over all contacts in each short step. Solving one contact disturbs those next to it,
    /// so a stack needs several rounds to settle.
    /// </summary>
    const int Iterations = 4;

    /// <summary>Overlap that is left alone, so that resting bodies keep touching.</summary>
    const float Slop = 0.01f;
    /// <summary>
    /// Share of the overlap beyond Slop that one short step removes; the rest is left to later
    /// ones.
    /// </summary>
    const float PushShare = 0.4f;

    /// <summary>
    /// A place where two colliders touch or may soon touch. SolveContact changes it in place, by
    /// reference.
    /// </summary>
    struct Contact
    {
        public Collider a, b;
        public Pair pair;

        /// <summary>Points from b to a.</summary>
        public Vector2 normal;
        public Vector2 point;
        /// <summary>
        /// Negative when the colliders overlap, positive while there is still a gap.
        /// </summary>
        public float separation;
        /// <summary>
        /// The masses say how much impulse changes the speed at the point by 1. The impulses are
        /// running totals, which is what lets a later round take back part of an earlier push.
        /// </summary>
        public float normalMass, tangentMass, normalImpulse, tangentImpulse, friction;

        /// <summary>The contact is at the end of a chain, which another chain may continue.</summary>
        public bool isOpenEnd;
    }

    /// <summary>
    /// Filled once per step. A belongs to a dynamic body in each pair; B may belong to another body
    /// or to none.
    /// </summary>
    static readonly List<(Collider A, Collider B)> s_candidates = [];

    // Where each collider may get to within the step: two that fly towards each other meet where neither is yet.
    static Rect[] s_reach = [];
    static Contact[] s_contacts = new Contact[64];
    static int s_contactCount;

    /// <summary>Puts objects back onto the exact pose of their bodies, before the fixed steps of a frame.</summary>
    internal static void BeginSteps()
    {
        foreach (var body in s_bodies)
        {
            body.Adopt();
            body.Write(body.m_position, body.m_rotation);
        }
    }

    /// <summary>Places objects between the last two poses of their bodies, to be drawn there; <paramref name="share"/> is 0 to 1.</summary>
    internal static void Interpolate(float share)
    {
        foreach (var body in s_bodies)
        {
            body.Adopt();
            if (body.m_previousPosition == body.m_position && body.m_previousRotation == body.m_rotation) continue;
            // Rotation is a plain number of degrees and is not wrapped: from 10 to 20 with a share
            // of 0.25 gives 12.5.
            body.Write(Vector2.Lerp(body.m_previousPosition, body.m_position, share),
                body.m_previousRotation + (body.m_rotation - body.m_previousRotation) * share);
        }
    }

    /// <summary>One fixed step: moves the bodies, then reports contacts and triggers.</summary>
    internal static void Step(float seconds)
    {
        PrepareBodies(seconds);
        // The pairs serve all the short steps, so their boxes must cover the way of the whole
        // step.
        FindCandidates(seconds);
        var h = seconds / SubSteps;
        for (var i = 0; i < SubSteps; i++)
        {
            // Gravity comes before Solve, so that contacts cancel it before Move; a resting body
            // would otherwise sink a little each time.
            Accelerate(h);
            FindContacts(h);
            Solve(h);
            Move(h);
        }
        foreach (var body in s_bodies)
        {
            if (!body.Simulated) continue;
            // A wanted pose is set exactly here, whatever contacts and rounding did on the way,
            // and then forgotten.
            if (body.m_wantedRotation is { } rotation)
            {
                body.m_rotation = rotation;
                body.m_wantedRotation = null;
            }
            if (body.m_wantedPosition is { } position)
            {
                body.m_position = position;
                body.m_wantedPosition = null;
                // The speed served only to get there within this step; kept, it would carry the
                // body past its goal in the next.
                body.m_velocity = Vector2.Zero;
            }
            Carry(body);
        }
        FindTriggers();
        foreach (var body in s_bodies)
            if (body.Simulated) body.Write(body.m_position, body.m_rotation);
        // Comes after the loop above, when the objects of all simulated bodies have their new
        // poses.
        TellContacts();
    }

    /// <summary>
    /// Works in three rounds that cannot be swapped: empty each body's list of colliders, fill the
    /// lists, then derive the inertia from the first collider in each.
    /// </summary>
    static void PrepareBodies(float seconds)
    {
        foreach (var body in s_bodies)
        {
            body.Adopt();
            body.m_previousPosition = body.m_stepStartPosition = body.m_position;
            body.m_previousRotation = body.m_rotation;
            body.m_hasJumped = false;
            body.m_colliders.Clear();
            // The speed that covers the way in one step, so that contacts feel the movement: 1
            // unit in 0.02 seconds gives 50.
            if (body.kind == BodyKind.Kinematic && body.m_wantedPosition is { } wanted) body.m_velocity = (wanted - body.m_position) / seconds;
        }
        Refresh();
        foreach (var collider in s_colliders)
        {
            if (collider.m_body is not { } body) continue;
            // Measured anew, as the game may have changed radius and offset.
            collider.Refresh();
            collider.TakeIntoBody(body.m_position, body.m_rotation);
            body.m_colliders.Add(collider);
        }
        foreach (var body in s_bodies)
        {
            var isDynamic = body.kind == BodyKind.Dynamic && body.Simulated;
            // An inverse mass of 0 stands for a body that no impulse can move, so the solver needs
            // no special case for it.
            body.m_inverseMass = isDynamic ? 1 / body.mass : 0;
            body.m_inverseInertia = 0;
            // With an inverse inertia of 0, contacts cannot turn the body. This also holds while a
            // rotation is wanted.
            if (!isDynamic || body.fixedRotation || body.m_wantedRotation is not null || body.m_colliders.Count == 0) continue;
            var size = body.m_colliders[0].m_bounds;
            // Inverse inertia of a filled rectangle as large as the first collider's box. A mass
            // of 2 and a box of 1 by 1 give 12 / (2 * 2) = 3.
            body.m_inverseInertia = 12 / (body.mass * (size.Width * size.Width + size.Height * size.Height));
        }
    }

    static Rect Swept(Collider collider, Body body, float seconds)
    {
        // A little more than the way ahead, as gravity and blows may still make the body faster.
        var way = body.m_velocity * seconds;
        // At a speed of 10 and a step of 0.02 seconds, the way is 0.2 and the box grows by 0.52 on
        // each side.
        var box = collider.m_bounds;
        var extra = new Vector2(0.5f + way.Length() * 0.1f);
        return Rect.FromMinMax(Vector2.Min(box.Min, box.Min + way) - extra, Vector2.Max(box.Max, box.Max + way) + extra);
    }

    static void FindCandidates(float seconds)
    {
        s_candidates.Clear();
        if (s_reach.Length != s_boxes.Length) s_reach = new Rect[s_boxes.Length];
        // Colliders without a body keep their plain box; the loop below replaces those of bodies.
        // All must be in place before the search, which compares any two of them.
        s_boxes.AsSpan(0, s_colliders.Count).CopyTo(s_reach);
        foreach (var body in s_bodies)
            foreach (var collider in body.m_colliders) s_reach[collider.m_index] = Swept(collider, body, seconds);
        foreach (var body in s_bodies)
        {
            if (!body.Simulated) continue;
            foreach (var collider in body.m_colliders)
            {
                if (collider.isTrigger) continue;
                var swept = s_reach[collider.m_index];
                var layer = collider.Object.Layer;
                for (var i = 0; i < s_colliders.Count; i++)
                {
                    if (!s_reach[i].Overlaps(swept)) continue;
                    var other = s_colliders[i];
                    if (other.isTrigger || !LayerTable.Collides(layer, other.Object.Layer) || ReferenceEquals(other.m_body, body)) continue;
                    if (other.m_body is { } otherBody)
                    {
                        // Two bodies that cannot be pushed have nothing to solve, and their
                        // contact would divide by a total of 0.
                        if (!otherBody.Simulated || (body.m_inverseMass == 0 && otherBody.m_inverseMass == 0)) continue;

                        // Two moving colliders find each other twice. Only what the dynamic one finds counts, or the older one if they are of the same kind.
                        var leads = body.m_inverseMass == 0 == (otherBody.m_inverseMass == 0) ? collider.Id < other.Id : body.m_inverseMass > 0;
                        if (!leads) continue;
                    }
                    else if (body.m_inverseMass == 0)
                    {
                        // A collider without a body cannot be pushed either, so only a dynamic
                        // body can have a contact with it.
                        continue;
                    }
                    if (!IsIgnored(collider, other)) s_candidates.Add((collider, other));
                }
            }
        }
    }

    static void Accelerate(float h)
    {
        foreach (var body in s_bodies)
        {
            if (body.m_inverseMass == 0) continue;
            body.m_velocity += Gravity * (body.gravityScale * h);
            // Dividing slows the body without ever reversing it, however large the drag: 100 with
            // h = 0.005 divides by 1.5.
            if (body.drag > 0) body.m_velocity /= 1 + body.drag * h;
        }
    }

    static void Solve(float h)
    {
        // Masses depend only on poses, which stay as they are until Move, so once before the
        // rounds is enough.
        for (var i = 0; i < s_contactCount; i++) Prepare(ref s_contacts[i]);
        for (var iteration = 0; iteration < Iterations; iteration++)
            for (var i = 0; i < s_contactCount; i++) SolveContact(ref s_contacts[i], h);
        for (var i = 0; i < s_contactCount; i++)
        {
            ref var contact = ref s_contacts[i];
            // A contact that was only looked ahead to does not count as a touch: a gap of 0.3 that
            // needed no impulse is not reported.
            if (contact.normalImpulse > 0 || contact.separation <= Slop) contact.pair.Touch(contact.point, contact.normal);
        }
    }

    static void Prepare(ref Contact c)
    {
        Body? a = c.a.m_body, b = c.b.m_body;
        var tangent = new Vector2(-c.normal.Y, c.normal.X);
        // A body of mass 2 hit in line with its centre, against the ground, gives 1 / (0.5 + 0) =
        // 2, so an impulse of 6 stops a speed of 3.
        c.normalMass = 1 / (ShareOf(a, c.point, c.normal) + ShareOf(b, c.point, c.normal));
        c.tangentMass = 1 / (ShareOf(a, c.point, tangent) + ShareOf(b, c.point, tangent));
        // The geometric mean, so one collider without friction makes the pair slide freely; 0.4
        // and 0.1 give 0.2.
        c.friction = MathF.Sqrt((c.a.material?.friction ?? 0.4f) * (c.b.material?.friction ?? 0.4f));
    }

    /// <summary>
    /// How much an impulse of 1 changes the speed at the point along the direction. The farther it
    /// passes from the body's position, the more turning adds. No body counts as immovable.
    /// </summary>
    static float ShareOf(Body? body, Vector2 point, Vector2 direction)
    {
        if (body is null) return 0;
        var arm = Geometry2D.Cross(point - body.m_position, direction);
        return body.m_inverseMass + arm * arm * body.m_inverseInertia;
    }

    /// <summary>
    /// Adds the speed due to turning. Angular velocity is in degrees per second, hence the
    /// conversion.
    /// </summary>
    static Vector2 VelocityAt(Body? body, Vector2 point)
    {
        if (body is null) return Vector2.Zero;
        var arm = point - body.m_position;
        return body.m_velocity + new Vector2(-arm.Y, arm.X) * (body.m_angularVelocity * (MathF.PI / 180));
    }

    static void SolveContact(ref Contact c, float h)
    {
        Body? a = c.a.m_body, b = c.b.m_body;
        // Negative while the two approach, as the normal points from b to a.
        var speed = Vector2.Dot(VelocityAt(a, c.point) - VelocityAt(b, c.point), c.normal);

        // Colliders that are still apart may close the gap within this step, but no more.
        var allowed = c.separation > 0 ? -c.separation / h : 0;
        // A gap of 0.01 with h = 0.005 allows -2: a speed of -5 is braked to -2, and -1 is left
        // alone. Once an impulse was given, the goal stays at the allowed speed, so a push that
        // proves too strong is reduced again.
        var wanted = speed < allowed || c.normalImpulse > 0 ? allowed : speed;
        // The total is limited, not the change: contacts can take back a push but never pull.
        var impulse = MathF.Max(c.normalImpulse + (wanted - speed) * c.normalMass, 0);
        var change = impulse - c.normalImpulse;
        c.normalImpulse = impulse;
        Push(a, b, c.point, c.normal * change);
        if (c.friction == 0 || impulse == 0) return;

        var tangent = new Vector2(-c.normal.Y, c.normal.X);
        // Measured anew, as the push above may have changed the speed at the point.
        var slide = Vector2.Dot(VelocityAt(a, c.point) - VelocityAt(b, c.point), tangent);
        var limit = c.friction * c.normalImpulse;
        // Friction cancels the slide only as far as the pressure allows: 0.4 with a normal impulse
        // of 6 holds up to 2.4 in either direction.
        var grip = Math.Clamp(c.tangentImpulse - slide * c.tangentMass, -limit, limit);
        change = grip - c.tangentImpulse;
        c.tangentImpulse = grip;
        Push(a, b, c.point, tangent * change);
    }

    /// <summary>
    /// Gives both bodies the same impulse in opposite directions.
    /// </summary>
    static void Push(Body? a, Body? b, Vector2 point, Vector2 impulse)
    {
        if (a is not null) Apply(a, point, impulse);
        if (b is not null) Apply(b, point, -impulse);

        static void Apply(Body body, Vector2 point, Vector2 impulse)
        {
            body.m_velocity += impulse * body.m_inverseMass;
            body.m_angularVelocity += Geometry2D.Cross(point - body.m_position, impulse) * body.m_inverseInertia * (180 / MathF.PI);
        }
    }

    static void Move(float h)
    {
        foreach (var body in s_bodies)
        {
            if (!body.Simulated) continue;
            body.m_position += body.m_velocity * h;
            if (body.m_wantedRotation is null) body.m_rotation += body.m_angularVelocity * h;
        }

        // Pushes overlapping colliders apart without adding speed.
        for (var i = 0; i < s_contactCount; i++)
        {
            ref var c = ref s_contacts[i];
            if (c.separation >= -Slop) continue;
            // An overlap of 0.05 gives (0.05 - 0.01) * 0.4 = 0.016 for both together.
            var push = c.normal * ((-c.separation - Slop) * PushShare);
            Body? a = c.a.m_body, b = c.b.m_body;
            var total = (a?.m_inverseMass ?? 0) + (b?.m_inverseMass ?? 0);
            // The lighter body gives way more: with masses of 1 and 3, the first takes three
            // quarters of the push. A body with an inverse mass of 0 stays.
            if (a is not null) a.m_position += push * (a.m_inverseMass / total);
            if (b is not null) b.m_position -= push * (b.m_inverseMass / total);
        }
        foreach (var body in s_bodies)
            if (body.Simulated) Carry(body);
    }

    /// <summary>
    /// Updates the boxes too, so that searches find the colliders at their new place without a
    /// Refresh.
    /// </summary>
    static void Carry(Body body)
    {
        foreach (var collider in body.m_colliders)
        {
            collider.CarryAlong(body.m_position, body.m_rotation);
            s_boxes[collider.m_index] = collider.m_bounds;
        }
    }
}
