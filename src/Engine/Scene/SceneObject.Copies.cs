using System.Numerics;

namespace Vornhale.Engine;

// Copying templates, and calling methods by name.
public sealed partial class SceneObject
{
    /// <summary>
    /// Copies the tree with all its components. If the copy is active, this call runs the OnCreated hooks of all its active objects, and only then their
    /// OnEnabled hooks. The copy keeps the template's name, shares its assets and redirects references within the tree to itself.
    /// </summary>
    public SceneObject Copy(SceneObject? parent = null, bool? active = null)
    {
        var copy = CopyMaker.CopyTree(this);
        copy.m_activeSelf = active ?? true;
        return copy.Place(parent);
    }

    /// <summary>Makes a copy at this position and rotation in the world.</summary>
    public SceneObject Copy(Vector3 position, Quaternion rotation, SceneObject? parent = null, bool? active = null)
    {
        var copy = CopyMaker.CopyTree(this);
        copy.m_activeSelf = active ?? true;
        copy.m_parent = parent;
        copy.SetPose(position, rotation);
        return copy.Place(parent);
    }

    SceneObject Place(SceneObject? parent)
    {
        m_parent = parent;
        if (parent is null)
        {
            SceneRoots.Add(this);
        }
        else
        {
            parent.m_children.Add(this);
            if (parent.IsTemplate) SetTemplate(true);
        }
        MarkMoved();
        if (IsActive) Lifecycle.Activate(this);
        else Lifecycle.AddedAtRest(this);
        return this;
    }

    /// <summary>
    /// The bare object of a copy, without components or children. It has the original's name, layer and local pose, and is switched on or off like the
    /// original.
    /// </summary>
    internal SceneObject CopyShell(SceneObject? parent)
    {
        var copy = new SceneObject(Name, template: false)
        {
            Layer = Layer,
            m_activeSelf = m_activeSelf,
            m_parent = parent,
            m_localPosition = m_localPosition,
            m_localRotation = m_localRotation,
            m_localScale = m_localScale,
            m_worldIsStale = true,
        };
        copy.m_components.Capacity = m_components.Count;
        copy.m_children.Capacity = m_children.Count;
        parent?.m_children.Add(copy);
        return copy;
    }

    internal void AttachCopy(Component component)
    {
        component.m_object = this;
        m_components.Add(component);
    }

    /// <summary>Calls the method of this name, with at most one argument, on every component that has it. It is not an error if none has it.</summary>
    public void Send(string message, object? value = null)
    {
        for (var i = 0; i < m_components.Count; i++)
        {
            var component = m_components[i];
            if (Messages.Find(component.GetType(), message) is not { } handler) continue;
            try { handler(component, value); }
            catch (Exception e) { Log.Exception(e); }
        }
    }

    /// <summary>Like <see cref="Send"/>, but for all descendants as well.</summary>
    public void Broadcast(string message, object? value = null)
    {
        Send(message, value);
        for (var i = 0; i < m_children.Count; i++) m_children[i].Broadcast(message, value);
    }
}
