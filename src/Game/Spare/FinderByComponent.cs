namespace Vornhale.Game;

/// <summary>Finds the active objects that carry a component, once for each that they carry.</summary>
public sealed class FinderByComponent<T> : IFinder where T : Component
{
    public void Find(SceneObject root, List<SceneObject> findResult)
    {
        foreach (var component in root.GetAllBelow<T>()) findResult.Add(component.Object);
    }
}
