using System.Numerics;

namespace Vornhale.Game;

/// <summary>Copying, finding and moving objects in their tree.</summary>
public static class TransformUtils
{
    /// <summary>Copies a template to where it would be as a child of the parent. Without a parent, the copy is made at the origin.</summary>
    public static SceneObject? Instantiate(SceneObject? template, SceneObject? parent, bool linkParent = true, bool pooled = false)
    {
        if (template.OrNull() is null) return null;
        var position = Vector3.Zero;
        var rotation = Quaternion.Identity;
        if (parent.OrNull() is { } place)
        {
            position = place.TransformPoint(template!.LocalPosition);
            rotation = place.Rotation * template.LocalRotation;
        }
        if (!pooled) return template!.Copy(position, rotation, linkParent ? parent.OrNull() : null);
        var copy = Pool.Spawn(template, position, rotation);
        if (copy is not null && linkParent && parent.OrNull() is not null) copy.SetParent(parent);
        return copy;
    }

    public static T? Instantiate<T>(T? template, SceneObject? parent, bool linkParent = true, bool pooled = false) where T : Component =>
        Instantiate(template.OrNull()?.Object, parent, linkParent, pooled)?.Get<T>();

    public static SceneObject CreateChild(string name, SceneObject parent) => new(name, parent);

    public static string GetPath(SceneObject node) => node.Parent is { } parent ? GetPath(parent) + "/" + node.Name : node.Name;

    public static SceneObject GetRoot(SceneObject node) => node.Root;

    public static void SetLayerRecursively(SceneObject node, int layer)
    {
        node.Layer = layer;
        for (var i = 0; i < node.ChildCount; i++) SetLayerRecursively(node[i], layer);
    }

    /// <summary>Grows a box until it holds everything drawn by the node and its descendants.</summary>
    public static void AccumulateBounds(SceneObject node, ref Bounds totalBounds)
    {
        for (var i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is Renderer renderer) totalBounds.Add(renderer.Bounds);
        for (var i = 0; i < node.ChildCount; i++) AccumulateBounds(node[i], ref totalBounds);
    }

    public static void SendMessageRecursively(SceneObject node, string methodName) => node.Broadcast(methodName);

    /// <summary>Moves all children by an offset in the world; the parent stays.</summary>
    public static void MoveChildren(SceneObject parent, Vector3 offset)
    {
        for (var i = 0; i < parent.ChildCount; i++) parent[i].Position += offset;
    }
}
