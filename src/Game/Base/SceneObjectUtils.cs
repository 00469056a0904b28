namespace Vornhale.Game;

/// <summary>Switches whole trees of objects.</summary>
public static class SceneObjectUtils
{
    /// <summary>Children first, so that they leave while their parent is still active.</summary>
    public static void SetActiveRecursively(SceneObject obj, bool active)
    {
        for (var i = 0; i < obj.ChildCount; i++) SetActiveRecursively(obj[i], active);
        obj.SetActive(active);
    }

    /// <summary>For what stays where it is, to be seen and touched no more.</summary>
    public static void SetCollidersAndChildren<T>(SceneObject obj, List<T> colliders, bool active) where T : Component
    {
        foreach (var collider in colliders) collider.Enabled = active;
        for (var i = 0; i < obj.ChildCount; i++) obj[i].SetActive(active);
    }
}
