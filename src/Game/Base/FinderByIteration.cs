namespace Vornhale.Game;

/// <summary>Looks at everything below an object, parents before their children.</summary>
public sealed class FinderByIteration(IFinderByIteration finderByIteration) : IFinder
{
    public void Find(SceneObject root, List<SceneObject> findResult)
    {
        for (var i = 0; i < root.ChildCount; i++)
        {
            if (finderByIteration.isVaild(root[i])) findResult.Add(root[i]);
            Find(root[i], findResult);
        }
    }
}
