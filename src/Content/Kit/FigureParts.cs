namespace Vornhale.Content;

/// <summary>What all figures need.</summary>
static class FigureParts
{
    /// <summary>Lists nodes of a figure under their own names, wherever they are.</summary>
    public static ModelMesh.Node[] Nodes(SceneObject figure, params string[] names) =>
        Array.ConvertAll(names, name => new ModelMesh.Node { name = name, transform = Find(figure, name) ?? throw new ArgumentException($"{figure.Name} has no {name}.") });

    public static SceneObject? Find(SceneObject o, string name)
    {
        foreach (var child in o.Children)
            if (child.Name == name) return child;
            else if (Find(child, name) is { } match) return match;
        return null;
    }
}
