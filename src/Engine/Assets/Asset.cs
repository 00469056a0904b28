namespace Vornhale.Engine;

/// <summary>Something shared by all who use it: copying a template keeps the reference.</summary>
public abstract class Asset(string name)
{
    public string Name { get; set; } = name;

    public override string ToString() => Name;
}

/// <summary>Registers a static method or property of the content as the asset of this path. The method runs when the asset is first loaded.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property, AllowMultiple = true)]
public sealed class AssetAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}

/// <summary>Everything that the content registers, by type and exact path.</summary>
public static class AssetStore
{
    /// <summary>Registers all members of an assembly that carry <see cref="AssetAttribute"/>.</summary>
    public static void Register(System.Reflection.Assembly assembly) => throw new NotImplementedException();

    /// <summary>
    /// A template (<see cref="SceneObject"/>), a component on one, or an <see cref="Asset"/>. Null when there is none of this path and type.
    /// The same object each time, until <see cref="Unload"/>.
    /// </summary>
    public static T? Load<T>(string path) where T : class => throw new NotImplementedException();

    public static bool Exists(string path) => throw new NotImplementedException();

    public static IEnumerable<string> Paths => throw new NotImplementedException();

    /// <summary>Forgets the built object; the next load builds it anew.</summary>
    public static void Unload(string path) => throw new NotImplementedException();
}
