namespace Vornhale.Game;

/// <summary>A way to search a tree of objects.</summary>
public interface IFinder
{
    void Find(SceneObject root, List<SceneObject> findResult);
}
