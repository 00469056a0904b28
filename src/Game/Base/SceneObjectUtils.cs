namespace Vornhale.Game;

/// <summary>Switches whole trees of objects on or off.</summary>
public static class SceneObjectUtils
{
    /// <summary>
    /// Switches an object and everything below it on or off. Children come first, so that they are switched off while their parent is still active.
    /// </summary>
    public static void SetActiveRecursively(SceneObject obj, bool active)
    {
        for (var i = 0; i < obj.ChildCount; i++) SetActiveRecursively(obj[i], active);
        obj.SetActive(active);
    }

    /// <summary>Switches an object's children and the given colliders on or off. The object itself stays as it is.</summary>
    public static void SetCollidersAndChildren<T>(SceneObject obj, List<T> colliders, bool active) where T : Component
    {
        foreach (var collider in colliders) collider.Enabled = active;
        for (var i = 0; i < obj.ChildCount; i++) obj[i].SetActive(active);
    }
}
