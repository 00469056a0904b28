namespace Vornhale.Game;

/// <summary>Accepts objects whose name contains a text, ignoring case.</summary>
public sealed class FinderByIterationByName(string name) : IFinderByIteration
{
    public bool isVaild(SceneObject node) => node.Name.Contains(name, StringComparison.OrdinalIgnoreCase);
}
