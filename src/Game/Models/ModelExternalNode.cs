/*
 * Parents its object to a named node of a model and keeps it there when the model's mesh is
 * replaced. Before a change the object is detached, and afterwards it is attached to the node of
 * the same name in the new mesh. If the node is not found, OnFrame tries again until it is.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Attaches its object to a node of a figure: a pair of eyes to the head, for example.</summary>
public sealed class ModelExternalNode : Component
{
    public ModelRenderer? model;
    public string nodeName = "";

    /// <summary>Has no effect.</summary>
    public bool warnIfNotFound = true;
    public bool overrideScale;
    public bool rotationNeedFix;

    public bool IsAttached { get; private set; }

    protected override void OnCreated()
    {
        if (model.OrNull() is { } renderer)
        {
            renderer.PreMeshChange += OnPreMeshChange;
            renderer.PostMeshChange += AttachToModel;
        }
        IsAttached = false;
        AttachToModel();
    }

    protected override void OnEnabled()
    {
        // Only these two names follow the equipment, which is checked again at each enabling;
        // other nodes keep their name.
        if (nodeName is "board" or "football") AttachToModel(Mission.Instance is not null && Mission.m_equipedFootball ? "football" : "board");
    }

    protected override void OnFrame()
    {
        if (model.OrNull() is null) return;
        if (!IsAttached) AttachToModel();
        if (rotationNeedFix) Object.Broadcast("SetNeedFixRotation");
    }

    protected override void OnDestroyed()
    {
        if (model.OrNull() is not { } renderer) return;
        renderer.PreMeshChange -= OnPreMeshChange;
        renderer.PostMeshChange -= AttachToModel;
    }

    // Takes the object off first, or it would be destroyed together with the old figure.
    void OnPreMeshChange() => Object.SetParent(null);

    public void AttachToModel()
    {
        IsAttached = false;
        if (model.OrNull()?.FindNode(nodeName, allowNullReturn: true) is not { } node) return;
        Object.SetParent(node);
        Object.LocalPosition = Vector3.Zero;
        Object.LocalRotation = Quaternion.Identity;
        // SetParent may leave a scale behind, so it is reset unless the object is to keep its own.
        if (!overrideScale) Object.LocalScale = Vector3.One;
        IsAttached = true;
    }

    public void AttachToModel(string modelBooleanName)
    {
        // Besides saving work, this keeps a repeated call for "football" from halving the scale
        // again.
        if (nodeName == modelBooleanName) return;
        nodeName = modelBooleanName;
        AttachToModel();
        if (nodeName == "football") Object.LocalScale *= 0.5f;
    }
}
