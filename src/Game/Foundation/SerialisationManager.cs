namespace Vornhale.Game;

/// <summary>Keeps the objects that written data refers to by name.</summary>
public sealed class SerialisationManager : Singleton<SerialisationManager>
{
    readonly List<object> m_references = [];

    public List<object> References => m_references;

    public string AddReference(object obj) => "";

    public object? GetReference(string refname) => null;
}
