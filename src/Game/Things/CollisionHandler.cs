namespace Vornhale.Game;

/// <summary>Decides whether an actor that touches this object collides with it or passes through. Actors call its methods.</summary>
public class CollisionHandler : Component
{
    /// <summary>Kind of object. Stunts, challenges, modifiers and others know it by this word.</summary>
    public string category = "";

    /// <summary>Solid from above only.</summary>
    public bool oneWay;

    /// <summary>Subtracted from the speed of a landing when deciding whether it was too hard.</summary>
    public float normalSoftenSpeed;

    protected Collider? m_collider;
    SceneObject? m_triggerObj;
    protected Collider? m_trigger;

    public Collider? Collider => m_collider;

    protected virtual bool CreateTriggerOnAwake => false;

    protected override void OnCreated()
    {
        m_collider = Object.Get<Collider>();
        if (m_collider is null || m_collider.isTrigger) return;
        if (oneWay && Object.Get<OneWayPlatform>() is null) Object.Add<OneWayPlatform>();
        if (CreateTriggerOnAwake) CreateTrigger();
    }

    /// <summary>Returns false to let the actor pass. It may be called several times for one contact, so it must not change anything.</summary>
    public virtual bool CollisionTest(Actor actor, Actor.ContactInfo contactInfo) => true;

    /// <summary>Called when the actor passes through. Any effects of that belong here, and only here.</summary>
    public virtual void CollisionIgnore(Actor actor, Actor.ContactInfo contactInfo)
    {
        if (m_collider is not null) actor.IgnoreCollision(m_collider, true);
    }

    public virtual void CollisionEnter(Actor actor, Actor.ContactInfo contactInfo) { }

    public virtual void CollisionStay(Actor actor, Actor.ContactInfo contactInfo) { }

    /// <summary>May be called more than once for one contact.</summary>
    public virtual void CollisionExit(Actor actor, Actor.ContactInfo contactInfo) { }

    public virtual void TriggerEnter(Actor actor) { }

    /// <summary>Called when an actor has left the object's outline. If it was passing through, the two can collide again from then on.</summary>
    public virtual void TriggerExit(Actor actor)
    {
        if (m_collider is not null) actor.IgnoreCollision(m_collider, false);
    }

    /// <summary>Makes a trigger of the same shape as the collider, if that is an edge or a polygon. Other shapes get none.</summary>
    public void CreateTrigger()
    {
        if (m_collider is EdgeCollider edge) GetOrCreateTrigger<EdgeCollider>(edge).points = [.. edge.points];
        else if (m_collider is PolygonCollider polygon) GetOrCreateTrigger<PolygonCollider>(polygon).points = [.. polygon.points];
        m_trigger?.Rebuild();
    }

    protected T GetOrCreateTrigger<T>(Collider collider) where T : Collider, new()
    {
        if (m_trigger is not null and not T)
        {
            m_trigger.Destroy();
            m_trigger = null;
        }
        if (m_trigger is null)
        {
            m_triggerObj = new SceneObject("Trigger", Object) { Layer = Object.Layer };
            m_triggerObj.Add<CollisionHandlerTrigger>().handler = this;
            m_trigger = m_triggerObj.Add<T>();
            m_trigger.offset = collider.offset;
        }
        m_trigger.isTrigger = true;
        return (T)m_trigger;
    }
}

/// <summary>Leads an actor from a trigger to the handler that the trigger belongs to.</summary>
public sealed class CollisionHandlerTrigger : Component
{
    public CollisionHandler? handler;
}
