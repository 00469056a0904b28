namespace Vornhale.Game;

/// <summary>Wants objects whose name contains a text; capitals do not matter.</summary>
public sealed class FinderByIterationByName(string name) : IFinderByIteration
{
    public bool isVaild(SceneObject node) => node.Name.Contains(name, StringComparison.OrdinalIgnoreCase);
}
