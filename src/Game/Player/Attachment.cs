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

    /// <summary>What falls off; without it the attachment is no shield.</summary>
    public SceneObject? detachedPrefab;

    /// <summary>Makes it something to mount for a rider who leaves his mount.</summary>
    public InteractionTrigger? interactionTrigger;

    /// <summary>It stands for the player himself and is never knocked off.</summary>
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

    /// <summary>Lets it fall where the node is.</summary>
    public void SpawnDetachedPrefab(SceneObject node, bool spawnEffect)
    {
        if (detachedPrefab is not null) Pool.Spawn(detachedPrefab, node.Position, node.Rotation);
        if (!spawnEffect) return;
        if (detachEffectPrefab is not null) Pool.Spawn(detachEffectPrefab, node.Position, node.Rotation);
        model?.SendEvents(m_detachEvents);
    }
}

/// <summary>A seat holds one attachment at a time, whichever of its nodes it takes.</summary>
public sealed class AttachmentSeat
{
    /// <summary>For those who fill in the template.</summary>
    public string name = "";
    public AttachNode[] nodes = [];

    /// <summary>Only for those who come along from another body.</summary>
    public bool isForThoseAboard;
}
