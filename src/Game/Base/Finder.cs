namespace Vornhale.Game;

/// <summary>Searches a tree of objects.</summary>
public static class Finder
{
    public static void Find(SceneObject root, List<SceneObject> findResult, IFinder finder) => finder.Find(root, findResult);
}
