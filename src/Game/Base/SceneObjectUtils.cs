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

    /// <summary>Hides what is below an object and switches its colliders off, or back on. The object itself stays as it is.</summary>
    public static void SetCollidersAndChildren<T>(SceneObject obj, List<T> colliders, bool active) where T : Component
    {
        foreach (var collider in colliders) collider.Enabled = active;
        for (var i = 0; i < obj.ChildCount; i++) obj[i].SetActive(active);
    }
}
