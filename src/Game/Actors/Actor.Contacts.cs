/*
 * Turns physics callbacks into a record of the body's last ground and ceiling contacts, and passes
 * each touch on to the CollisionHandler of the object touched. OnCollisionEnter fills
 * m_contactInfo point by point and asks the handler first: a refusal goes to Abort, otherwise
 * OnCollisionHit records the contact before listeners and the handler hear of it. OnCollisionStay
 * keeps the record fresh, and OnGround and OnCeiling only compare its times with the clock.
 * SweepAhead puts the same question before the touch and reuses m_contactInfo, so that field holds
 * just the point in hand.
 */
using System.Numerics;

namespace Vornhale.Game;

// What the body touches, and how the touched objects react.
public partial class Actor
{
    float m_lastGroundContactTime = Never, m_lastCeilingContactTime = Never;
    Vector2 m_lastGroundContactPosition;
    Vector2 m_lastGroundContactNormal = Vector2.UnitY;
    float m_lastGroundContactNormalSpeed;
    SurfaceMaterial? m_lastGroundContactMaterial;
    Collider? m_lastGroundContactCollider;
    CollisionHandler? m_lastGroundContactCollisionHandler;

    /// <summary>
    /// Stays true for the threshold's length after the last recorded contact, so a short hop over a
    /// bump does not end it.
    /// </summary>
    public bool OnGround => GroundContactTimeThreshold >= Time.Now - m_lastGroundContactTime;

    /// <summary>
    /// Allows no such delay: a contact must have been recorded at the current time.
    /// </summary>
    public bool OnGroundRightNow => Time.Now - m_lastGroundContactTime <= 0;

    public bool OnCeiling => basePhysics.ceilingContactTimeThreshold >= Time.Now - m_lastCeilingContactTime;

    public Vector2 LastGroundContactPosition => m_lastGroundContactPosition;
    public Vector2 LastGroundContactNormal => m_lastGroundContactNormal;
    public float LastGroundContactNormalSpeed => m_lastGroundContactNormalSpeed;
    public Collider? LastGroundContactCollider => m_lastGroundContactCollider.OrNull();
    public SurfaceMaterial? LastGroundContactMaterial => m_lastGroundContactMaterial;
    public CollisionHandler? LastGroundContactCollisionHandler => m_lastGroundContactCollisionHandler.OrNull();

    void ResetContacts()
    {
        m_lastGroundContactTime = m_lastCeilingContactTime = Never;
        m_lastGroundContactPosition = Vector2.Zero;
        m_lastGroundContactNormal = Vector2.UnitY;
        m_lastGroundContactMaterial = null;
        m_lastGroundContactCollider = null;
        m_lastGroundContactCollisionHandler = null;
        m_lastHeightAboveGround = 0;
        ResetWater();
    }

    void LeaveGround()
    {
        // Backdates the contact to just beyond the threshold, so OnGround turns false at once. At
        // time 10 with a threshold of 0.1 it becomes a little under 9.899. BitDecrement still
        // takes one step down when the clock is so large that 0.001 is lost in rounding. Position,
        // normal and material stay readable.
        if (OnGround) m_lastGroundContactTime = MathF.BitDecrement(Time.Now - GroundContactTimeThreshold - 0.001f);
        LeaveWater();
    }

    // Moves these points along with the world: puffs are drawn where the body last touched the ground, its shadow where the ground below it was last found.
    void OnOriginChanged(Vector3 offset)
    {
        var shift = new Vector2(offset.X, offset.Y);
        m_lastGroundContactPosition += shift;
        for (var i = 0; i < m_groundRaycastResults.Length; i++)
        {
            m_groundRaycastResults[i].point += shift;
            m_groundRaycastResults[i].centre += shift;
        }
    }

    protected override void OnCollisionEnter(Collision collision)
    {
        if (!collision.IsEnabled) return;
        foreach (ref readonly var point in collision.Points)
        {
            Fill(point);
            if (m_contactInfo.collisionHandler is { } handler && !handler.CollisionTest(this, m_contactInfo))
            {
                // Passing through costs no speed.
                Velocity += m_contactInfo.relativeVelocity;
                Abort();
            }
            else
            {
                // Recording comes first, so listeners and the handler already see this contact in
                // the LastGroundContact properties, unless Record turned it down.
                OnCollisionHit(m_contactInfo);
                Collided?.Invoke(m_contactInfo);
                if (Object.IsActive) m_contactInfo.collisionHandler.OrNull()?.CollisionEnter(this, m_contactInfo);
            }

            // A handler may have replaced this body with another.
            if (!Object.IsActive) return;
        }
    }

    protected override void OnCollisionStay(Collision collision)
    {
        if (!collision.IsEnabled) return;
        foreach (ref readonly var point in collision.Points)
        {
            Fill(point);
            // Renews the contact time while the body rests on something; without this, OnGround
            // would run out after the threshold. CollisionTest is not asked again here.
            Record(m_contactInfo);
            m_contactInfo.collisionHandler?.CollisionStay(this, m_contactInfo);
        }
    }

    protected override void OnCollisionExit(Collision collision)
    {
        if (!collision.IsEnabled) return;
        foreach (ref readonly var point in collision.Points) TellExit(point.otherCollider);
        // Also covers a collision that lists no points. A handler can therefore get CollisionExit
        // more than once for one parting, and must bear the repetition.
        TellExit(collision.OtherCollider);
    }

    void TellExit(Collider other)
    {
        // Only the collider and its handler are set for an ended contact, so CollisionExit should
        // not rely on position, normal or speed.
        m_endedContactInfo.collider = other;
        m_endedContactInfo.collisionHandler = other.Object.Get<CollisionHandler>();
        m_endedContactInfo.collisionHandler?.CollisionExit(this, m_endedContactInfo);
    }

    void Fill(in ContactPoint point)
    {
        // Any upward tilt of the normal makes it ground, however steep. All else is ceiling, even
        // an upright wall with a normal of (1, 0).
        m_contactInfo.isGroundContact = point.normal.Y > 0;
        m_contactInfo.isCeilingContact = !m_contactInfo.isGroundContact;
        m_contactInfo.collider = point.otherCollider;
        m_contactInfo.collisionHandler = point.otherCollider.Object.Get<CollisionHandler>();
        m_contactInfo.position = point.point;
        m_contactInfo.normal = point.normal;
        m_contactInfo.relativeVelocity = m_lastVelocity;
        // Positive when the body moves into the surface: a velocity of (10, -5) against a normal
        // of (0, 1) gives 5.
        m_contactInfo.normalSpeed = -Vector2.Dot(m_lastVelocity, point.normal);
    }

    void Record(ContactInfo contact)
    {
        if (contact.isGroundContact)
        {
            // Just after a jump the body may still touch the ground, and recording that would undo
            // the take-off. From a depth of Wading on, the seabed does not count as ground, which
            // lets FeelWater treat the body as swimming. The older record stays as it was.
            if (Time.Now - m_jumpStartTime <= JumpGrace || m_lastWaterDepth >= Wading) return;
            m_lastGroundContactTime = Time.Now;
            m_lastGroundContactPosition = contact.position;
            m_lastGroundContactNormal = contact.normal;
            m_lastGroundContactNormalSpeed = contact.normalSpeed;
            m_lastGroundContactMaterial = contact.collider?.material;
            m_lastGroundContactCollider = contact.collider;
            m_lastGroundContactCollisionHandler = contact.collisionHandler;
        }
        else if (contact.isCeilingContact)
        {
            m_lastCeilingContactTime = Time.Now;
        }
    }

    /// <summary>
    /// Overrides must call this base method, or a new contact is not recorded until
    /// OnCollisionStay.
    /// </summary>
    protected virtual void OnCollisionHit(ContactInfo contact)
    {
        Record(contact);
        if (contact.isGroundContact) m_effects?.CalculateSurfaceEffect();
    }

    protected virtual void OnCollisionAbort(ContactInfo contact) => contact.collisionHandler?.CollisionIgnore(this, contact);

    /// <summary>
    /// Expects m_contactInfo to be filled already. The handler hears of the refusal before the
    /// listeners do.
    /// </summary>
    void Abort()
    {
        OnCollisionAbort(m_contactInfo);
        AbortedCollision?.Invoke(m_contactInfo);
    }

    /// <summary>
    /// The trigger itself holds no handler; its CollisionHandlerTrigger names the one to tell.
    /// Triggers without that component are passed over.
    /// </summary>
    protected override void OnTriggerEnter(Collider own, Collider other) => other.Object.Get<CollisionHandlerTrigger>()?.handler.OrNull()?.TriggerEnter(this);

    protected override void OnTriggerExit(Collider own, Collider other) => other.Object.Get<CollisionHandlerTrigger>()?.handler.OrNull()?.TriggerExit(this);

    public void IgnoreCollision(Collider otherCollider, bool ignore)
    {
        if (m_collider is not null) Physics.IgnoreCollision(m_collider, otherCollider, ignore);
    }

    /// <summary>Asks platforms and hazards that the body would hit in this step whether to let it pass, before they touch.</summary>
    void SweepAhead(float seconds)
    {
        if (m_collisionSweepResults is null || m_collider is not CircleCollider circle) return;
        m_rigidbody!.gravityScale = 0;
        var velocity = m_rigidbody.Velocity;
        var speed = velocity.Length();
        if (speed <= float.Epsilon) return;
        // Covers the straight path of one step: at speed 30 and 0.02 seconds, the circle is cast
        // 0.6 units ahead. The early return above keeps the division from meeting a speed of zero.
        var count = Physics.CircleCast(m_rigidbody.Position, circle.radius, velocity / speed, speed * seconds, basePhysics.sweepTestLayerMask,
            m_collisionSweepResults);
        for (var i = 0; i < count; i++)
        {
            ref var hit = ref m_collisionSweepResults[i];
            var other = hit.collider!;
            if (ReferenceEquals(other, m_collider) || other.isTrigger || Physics.IsIgnored(m_collider, other)
                || other.Object.Get<CollisionHandler>() is not { } handler) continue;
            m_contactInfo.collider = other;
            m_contactInfo.collisionHandler = handler;
            // Takes off the other body's motion at the hit point, so a moving platform is judged
            // by the closing speed. A collider without a body counts as still.
            m_contactInfo.relativeVelocity = m_rigidbody.GetPointVelocity(hit.point) - (other.Body?.GetPointVelocity(hit.point) ?? Vector2.Zero);
            m_contactInfo.position = hit.point;
            m_contactInfo.normal = hit.normal;
            m_contactInfo.normalSpeed = -Vector2.Dot(m_contactInfo.relativeVelocity, hit.normal);
            // Consent leaves the hit to the real collision, which asks again in OnCollisionEnter.
            // After a refusal no velocity is given back, as nothing has touched yet.
            if (handler.CollisionTest(this, m_contactInfo)) continue;
            Abort();
            if (!Object.IsActive) return;
        }
    }
}
