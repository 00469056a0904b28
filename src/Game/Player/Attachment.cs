namespace Vornhale.Game;

/// <summary>A passenger or thing that rides on a body. It is known by its template; the instance lives on an <see cref="AttachNode"/>.</summary>
public sealed class Attachment : Component
{
    public sealed class VOSettings
    {
        public bool enableChatterVO;
        public float minTimeBetweenChatterVO = 10, maxTimeBetweenChatterVO = 20;
    }

    public string attachmentCategory = "";
    public int priority;
    public ModelRenderer? model;
    public SceneObject[] equipmentNodes = [];
    public SceneObject? scarfNode;

    /// <summary>The object that falls off. If null, the attachment cannot take a hit for the rider.</summary>
    public SceneObject? detachedPrefab;

    /// <summary>If set, a rider who is leaving his mount can land on this attachment and ride it.</summary>
    public InteractionTrigger? interactionTrigger;

    /// <summary>
    /// Whether this attachment never takes a hit for the rider, and lends its voice to a figure that has none. Set for the seated rider himself, and for the
    /// penguin that rides along as his spare mount.
    /// </summary>
    public bool isPlayer;
    public float autoDetachDelay = -1;
    public SceneObject? detachEffectPrefab;
    public ModelMesh.ModelEvent detachModelEvent = new() { name = "detach" };
    public VOSettings voSettings = new();

    ModelMesh.ModelEvent[] m_detachEvents = [];
    float m_chatterTimer;

    protected override void OnCreated() => m_detachEvents = [detachModelEvent];

    protected override void OnEnabled() => DrawChatterTime();

    protected override void OnFrame()
    {
        if (!voSettings.enableChatterVO) return;
        m_chatterTimer -= Time.Delta;
        if (m_chatterTimer > 0) return;
        SendVOEvent(VOEvent.AttachmentChatter, null);
        DrawChatterTime();
    }

    void DrawChatterTime()
    {
        if (voSettings.enableChatterVO) m_chatterTimer = Rng.Range(voSettings.minTimeBetweenChatterVO, voSettings.maxTimeBetweenChatterVO);
    }

    public void SendVOEvent(VOEvent ev, VOSource? target) => model?.Mesh?.VO?.HandleVOEvent(ev, target);

    /// <summary>Makes the attachment fall off at the node's position.</summary>
    public void SpawnDetachedPrefab(SceneObject node, bool spawnEffect)
    {
        if (detachedPrefab is not null) Pool.Spawn(detachedPrefab, node.Position, node.Rotation);
        if (!spawnEffect) return;
        if (detachEffectPrefab is not null) Pool.Spawn(detachEffectPrefab, node.Position, node.Rotation);
        model?.SendEvents(m_detachEvents);
    }
}

/// <summary>A seat holds one attachment at a time, on any of the seat's nodes.</summary>
public sealed class AttachmentSeat
{
    /// <summary>A label for people who edit the template.</summary>
    public string name = "";
    public AttachNode[] nodes = [];

    /// <summary>Whether the seat is closed to passengers who are picked up on the way. Those who come along from another body may sit here.</summary>
    public bool isForThoseAboard;
}
