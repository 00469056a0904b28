namespace Vornhale.Game;

/// <summary>Keeps the objects that written data refers to by name.</summary>
public sealed class SerialisationManager : Singleton<SerialisationManager>
{
    readonly List<object> m_references = [];

    public List<object> References => m_references;

    /// <summary>The name under which it will be found again.</summary>
    public string AddReference(object obj)
    {
        if (!m_references.Contains(obj)) m_references.Add(obj);
        return NameOf(obj);
    }

    public object? GetReference(string refname)
    {
        foreach (var reference in m_references)
            if (NameOf(reference) == refname) return reference;
        return null;
    }

    static string NameOf(object obj) => obj switch
    {
        Component component => component.Name,
        SceneObject o => o.Name,
        Asset asset => asset.Name,
        _ => "",
    };
}
