namespace Vornhale.Game;

/// <summary>Decides what happens when an actor touches this object: a real contact, or passing through. Actors do the asking.</summary>
public class CollisionHandler : Component
{
    /// <summary>Word by which stunts, bodies and modifiers know this kind of object.</summary>
    public string category = "";

    /// <summary>Solid from above only.</summary>
    public bool oneWay;

    /// <summary>Taken off the speed of a landing before it is judged.</summary>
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

    /// <summary>False lets the actor pass. It may be asked several times for one contact and must change nothing.</summary>
    public virtual bool CollisionTest(Actor actor, Actor.ContactInfo contactInfo) => true;

    /// <summary>The actor passes: the one place where that has effects.</summary>
    public virtual void CollisionIgnore(Actor actor, Actor.ContactInfo contactInfo)
    {
        if (m_collider is not null) actor.IgnoreCollision(m_collider, true);
    }

    public virtual void CollisionEnter(Actor actor, Actor.ContactInfo contactInfo) { }

    public virtual void CollisionStay(Actor actor, Actor.ContactInfo contactInfo) { }

    /// <summary>May be told more than once for one contact.</summary>
    public virtual void CollisionExit(Actor actor, Actor.ContactInfo contactInfo) { }

    public virtual void TriggerEnter(Actor actor) { }

    /// <summary>An actor that has passed is out of the outline, and collides again.</summary>
    public virtual void TriggerExit(Actor actor)
    {
        if (m_collider is not null) actor.IgnoreCollision(m_collider, false);
    }

    /// <summary>Edges and polygons get a trigger of their own shape; other shapes none.</summary>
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

/// <summary>Leads an actor from a trigger to the handler that it belongs to.</summary>
public sealed class CollisionHandlerTrigger : Component
{
    public CollisionHandler? handler;
}
