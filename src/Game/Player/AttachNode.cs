namespace Vornhale.Game;

/// <summary>A place on a figure where something can sit.</summary>
public sealed class AttachNode : Component
{
    /// <summary>Whether the node is closed to new attachments. Modifiers can lock and unlock it.</summary>
    public ModifiableBool locked = false;
    public List<string> allowedCategories = [];
    public ModelMesh.InitialBoolean[] initialBooleans = [];
    public Attachment? initialAttachment;

    /// <summary>If set, this node can only be used while the model node is attached to its figure.</summary>
    public ModelExternalNode? modelNode;
    public bool disableEquipment;
    public bool disableScarf;
    public string broadcastMessage = "";

    Attachment? m_prefab, m_attachment;
    Action m_autoDetach = null!;

    /// <summary>Template of what sits here.</summary>
    public Attachment? Prefab => m_prefab;

    public Attachment? Attached => m_attachment.OrNull();

    public bool IsAvailable() => !locked && modelNode is null or { IsAttached: true };

    public bool CanAttach(Attachment template) =>
        IsAvailable() && allowedCategories.Contains(template.attachmentCategory) && (m_prefab is null || m_prefab.priority < template.priority);

    protected override void OnCreated() => m_autoDetach = () => Detach();

    protected override void OnEnabled()
    {
        if (initialAttachment is not null) Attach(initialAttachment, null);
    }

    protected override void OnDisabled()
    {
        if (m_prefab is not null) CancelCall(m_autoDetach);
        if (Attached is { } attachment) Pool.Despawn(attachment);
        m_prefab = m_attachment = null;
    }

    public void Attach(Attachment template, Player? player)
    {
        if (m_prefab is not null) Detach();
        CancelCall(m_autoDetach);
        m_prefab = template;
        m_attachment = TransformUtils.Instantiate(template, Object, linkParent: true, pooled: true);
        if (m_attachment is not { } attachment) return;

        foreach (var flag in initialBooleans) attachment.model?.SetBool(flag.name, flag.value);
        Dress(attachment);
        if (attachment.model is { } model && player?.model?.Mesh is { } mesh)
        {
            if (attachment.isPlayer) mesh.RidersVO = model.Mesh?.VO;
            foreach (var custom in model.modelAnimationCustoms)
                if (custom.modelName == mesh.Name) model.SetBool(custom.animationParam, custom.value);
        }
        if (template.autoDetachDelay > 0) CallLater(m_autoDetach, template.autoDetachDelay);
        if (broadcastMessage.Length > 0) attachment.Object.Broadcast(broadcastMessage);
    }

    void Dress(Attachment attachment)
    {
        // Set each time something is attached, or an attachment from the pool would look the way it did on its last rider.
        var hidesEquipment = disableEquipment || Mission.m_equipedFootball
            || ItemManager.Instance?.GetItemSet("equipment")?.EquippedItem is { ShouldHidden: true };
        foreach (var part in attachment.equipmentNodes) part.SetActive(!hidesEquipment);
        attachment.scarfNode?.SetActive(!disableScarf);
    }

    /// <summary>Empties the node silently; returns the template of what sat there.</summary>
    public Attachment? Detach()
    {
        CancelCall(m_autoDetach);
        if (Attached is { } attachment) Pool.Despawn(attachment);
        var prefab = m_prefab;
        m_prefab = m_attachment = null;
        return prefab;
    }
}

/// <summary>Where a backpack hangs on a figure.</summary>
public sealed class BackpackNode : Component
{
    static readonly List<BackpackNode> s_nodes = [];

    /// <summary>
    /// The node on the rider's own back, even while he is being towed. Figures without a body, as on a stage, also have such a node, but it does not count.
    /// </summary>
    public static BackpackNode? Instance
    {
        get
        {
            // Searched anew each time: a new node cannot tell whether it counts, as its figure is only put on a body later.
            for (var i = s_nodes.Count - 1; i >= 0; i--)
                if (s_nodes[i].Object is var o && (o.GetAbove<Player>() is not null || o.GetAbove<Follower>() is not null)) return s_nodes[i];
            return null;
        }
    }

    protected override void OnEnabled() => s_nodes.Add(this);

    protected override void OnDisabled() => s_nodes.Remove(this);
}
