using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;

namespace Vornhale.Engine;

/// <summary>Something that is shared, not copied: copies of a template refer to the same one.</summary>
public abstract class Asset(string name)
{
    public string Name { get; set; } = name;

    /// <summary>How many bytes of the game's memory the asset takes up now. The platform's copy does not count.</summary>
    public virtual long ByteCount => 0;

    public override string ToString() => Name;
}

/// <summary>Registers a static method or property of the content as the asset of this path. The method runs when the asset is first loaded.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property, AllowMultiple = true)]
public sealed class AssetAttribute(string path, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) : Attribute
{
    public string Path { get; } = path;

    /// <summary>
    /// The asset's place in the list when a whole folder is loaded with <see cref="AssetStore.LoadAll{T}"/>. Assets with the same number are sorted by path.
    /// </summary>
    public int Order { get; set; }

    /// <summary>Where the asset's recipe is in the source code.</summary>
    public string File { get; } = file;
    public int Line { get; } = line;
}

/// <summary>
/// Registers a static method as the recipe of many assets: one for each asset name in the given folders. The method is given that name. The name also replaces
/// the * in the path, or is added at the end if there is no *. An asset that has a recipe of its own keeps it.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class AssetForEachAttribute(string path, string[] folders, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) : Attribute
{
    public string[] Folders { get; } = folders;

    internal AssetAttribute For(string name) => new(path.Contains('*') ? path.Replace("*", name) : path + name, file, line);
}

/// <summary>Everything that the content registers, by type and exact path.</summary>
public static class AssetStore
{
    sealed class Entry(MethodInfo make, AssetAttribute asset, object[]? arguments = null)
    {
        public readonly MethodInfo make = make;
        public readonly object[]? arguments = arguments;
        public readonly AssetAttribute asset = asset;
        public volatile object? built;
        public bool isBuilding;
    }

    // Kept when a new game starts in the same process, as the content stays the same. One path may name things of several types.
    [SurvivesRestart] static readonly Dictionary<string, List<Entry>> s_entries = [];
    [SurvivesRestart] static readonly HashSet<Assembly> s_registered = [];

    [ThreadStatic, SurvivesRestart] static string? s_recipe;

    /// <summary>Path of the asset that this thread is building, or null.</summary>
    internal static string? Recipe => s_recipe;

    /// <summary>Registers all members of an assembly that carry <see cref="AssetAttribute"/> or <see cref="AssetForEachAttribute"/>.</summary>
    public static void Register(Assembly assembly)
    {
        if (!s_registered.Add(assembly)) return;
        Localisation.MarkStale();
        const BindingFlags Members = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var recipesOfMany = new List<MethodInfo>();
        foreach (var type in assembly.GetTypes())
        {
            foreach (var method in type.GetMethods(Members))
                if (method.IsDefined(typeof(AssetAttribute), false)) Add(method, method);
                else if (method.IsDefined(typeof(AssetForEachAttribute), false)) recipesOfMany.Add(method);
            foreach (var property in type.GetProperties(Members))
                if (property.IsDefined(typeof(AssetAttribute), false)) Add(property, property.GetMethod!);
        }
        foreach (var recipe in recipesOfMany)
        {
            var many = recipe.GetCustomAttribute<AssetForEachAttribute>()!;
            foreach (var name in many.Folders.SelectMany(NamesIn).Distinct().ToList())
            {
                var asset = many.For(name);
                if (!s_entries.TryGetValue(asset.Path, out var byHand) || !byHand.Exists(e => e.make.ReturnType == recipe.ReturnType))
                    Add(new Entry(recipe, asset, [name]));
            }
        }
    }

    static void Add(MemberInfo member, MethodInfo make)
    {
        foreach (var asset in member.GetCustomAttributes<AssetAttribute>()) Add(new Entry(make, asset));
    }

    static void Add(Entry entry)
    {
        var path = entry.asset.Path;
        if (!s_entries.TryGetValue(path, out var entries)) s_entries[path] = entries = [];
        if (entries.Find(e => e.make.ReturnType == entry.make.ReturnType) is { asset: var first })
            throw new InvalidOperationException(
                $"Two assets of one type are called \"{path}\": {first.File}:{first.Line} and {entry.asset.File}:{entry.asset.Line}.");
        entries.Add(entry);
    }

    /// <summary>
    /// Returns what the recipe of this path has built, or a component on it. Null if nothing of this type is registered under the path. Returns the same object
    /// each time, until <see cref="Unload"/>.
    /// </summary>
    public static T? Load<T>(string path) where T : class
    {
        if (!s_entries.TryGetValue(path, out var entries)) return null;
        foreach (var entry in entries)
            if (Load<T>(entry) is { } match) return match;
        return null;
    }

    static T? Load<T>(Entry entry) where T : class
    {
        var returns = entry.make.ReturnType;
        var mayCarry = returns == typeof(SceneObject) && (typeof(Component).IsAssignableFrom(typeof(T)) || typeof(T).IsInterface);
        if (!mayCarry && !typeof(T).IsAssignableFrom(returns) && !returns.IsAssignableFrom(typeof(T))) return null;
        var built = entry.built ?? BuildOnce(entry);
        return built as T ?? (built as SceneObject)?.Get<T>();
    }

    /// <summary>
    /// Builds an asset, unless it has been built already. If another thread is building it, this one waits. Threads never wait for each other in a circle,
    /// since no asset needs itself.
    /// </summary>
    static object? BuildOnce(Entry entry)
    {
        lock (entry) return entry.built ??= Build(entry);
    }

    /// <summary>Builds whatever is not built yet, on a background thread. Completed at once if nothing is missing.</summary>
    public static Task Prepare(IEnumerable<string> paths)
    {
        var missing = paths.Where(path => s_entries.TryGetValue(path, out var entries) && entries.Exists(entry => entry.built is null)).ToList();
        if (missing.Count == 0) return Task.CompletedTask;
        return Task.Run(() =>
        {
            foreach (var path in missing) Load<object>(path);
        });
    }

    /// <summary>
    /// Loads all assets of one type below a folder such as "Screens/", sorted by <see cref="AssetAttribute.Order"/>, then by path. To add something to such a
    /// list, register it in that folder: there is no central file that everybody has to change.
    /// </summary>
    public static List<T> LoadAll<T>(string folder) where T : class
    {
        var entries = new List<Entry>();
        foreach (var (path, known) in s_entries)
            if (path.StartsWith(folder, StringComparison.Ordinal)) entries.AddRange(known);
        entries.Sort(static (a, b) => a.asset.Order != b.asset.Order ? a.asset.Order.CompareTo(b.asset.Order)
            : string.CompareOrdinal(a.asset.Path, b.asset.Path));
        var all = new List<T>();
        foreach (var entry in entries)
            if (Load<T>(entry) is { } match) all.Add(match);
        return all;
    }

    static object? Build(Entry entry)
    {
        // Without this the process would end in a stack overflow that does not name the asset.
        if (entry.isBuilding) throw new InvalidOperationException($"The asset \"{entry.asset.Path}\" needs itself before it is built.");
        entry.isBuilding = true;
        var outer = s_recipe;
        s_recipe = entry.asset.Path;
        try { return entry.make.Invoke(null, entry.arguments); }
        catch (TargetInvocationException e)
        {
            ExceptionDispatchInfo.Throw(e.InnerException!);
            throw;
        }
        finally
        {
            s_recipe = outer;
            entry.isBuilding = false;
        }
    }

    /// <summary>The names of all assets directly in a folder, sorted: what follows the folder in their paths.</summary>
    public static IEnumerable<string> NamesIn(string folder) =>
        Paths.Where(path => path.StartsWith(folder, StringComparison.Ordinal) && path.IndexOf('/', folder.Length) < 0).Select(path => path[folder.Length..])
            .Order(StringComparer.Ordinal);

    /// <summary>Builds the asset once more from its recipe, for the caller alone.</summary>
    public static T? MakeAnother<T>(string path) where T : class
    {
        if (!s_entries.TryGetValue(path, out var entries) || entries.Find(entry => entry.make.ReturnType == typeof(T)) is not { } match) return null;
        lock (match) return (T?)Build(match);
    }

    public static bool Exists(string path) => s_entries.ContainsKey(path);

    public static IEnumerable<string> Paths => s_entries.Keys;

    /// <summary>File and line of each recipe of this path, for people who are looking for them.</summary>
    public static IEnumerable<(string File, int Line)> Sources(string path) =>
        s_entries.TryGetValue(path, out var entries) ? entries.Select(entry => (entry.asset.File, entry.asset.Line)) : [];

    /// <summary>Forgets the built object; the next load builds it anew.</summary>
    public static void Unload(string path)
    {
        if (s_entries.TryGetValue(path, out var entries))
            foreach (var entry in entries) entry.built = null;
    }

    /// <summary>Forgets a built object, for callers that have it but do not know its path. An object that no recipe has built is left alone.</summary>
    public static void Unload(Asset built)
    {
        foreach (var entries in s_entries.Values)
            foreach (var entry in entries)
                if (ReferenceEquals(entry.built, built)) entry.built = null;
    }
}
