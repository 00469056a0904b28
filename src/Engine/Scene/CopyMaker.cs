/*
 * Duplicates a scene object with its children in two passes. CopyObjects first walks the tree,
 * clones each component flat and notes originals with their counterparts in s_map; FixFields then
 * goes through the clones and swaps their references for what CopyOf returns. CopyOf picks a
 * treatment from the runtime type and leads back into FixFields or Item for nested data. What
 * reflection finds out about a type is cached for later copies. The map, the list of clones and
 * the caches are static and unlocked, so two copies must not run at the same time.
 */
using System.Reflection;
using System.Text;

namespace Vornhale.Engine;

/// <summary>
/// Copies object trees. Plain records, arrays and collections are cloned. References inside the tree point at the copy. Other objects, templates and assets
/// stay shared. Events start empty, but public delegate fields are kept, as they are settings.
/// </summary>
static class CopyMaker
{
    /// <summary>
    /// Keep shares a value, Drop turns it into null, Member becomes its counterpart in the tree or
    /// else stays as it is, and the rest are duplicated.
    /// </summary>
    enum Kind { Keep, Drop, Member, Array, Collection, Text, Record }

    sealed class Plan
    {
        /// <summary>Fields that hold a reference, or a struct with references inside.</summary>
        public FieldInfo[] fields = [];
    }

    static readonly Dictionary<Type, Plan> s_plans = [];
    static readonly Dictionary<Type, Kind> s_kinds = [];
    static readonly Dictionary<Type, bool> s_hasReferences = [];
    static readonly Dictionary<Type, Func<object, object>> s_collectionCopiers = [];
    /// <summary>
    /// MemberwiseClone is protected, hence the reflection. It copies fields flat and runs no
    /// constructor.
    /// </summary>
    static readonly Func<object, object> s_clone = typeof(object)
        .GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!.CreateDelegate<Func<object, object>>();

    /// <summary>
    /// Compares by identity, since two records that are equal by value are still two objects and
    /// need a copy each.
    /// </summary>
    static readonly Dictionary<object, object> s_map = new(ReferenceEqualityComparer.Instance);
    static readonly List<Component> s_components = [];

    public static SceneObject CopyTree(SceneObject source)
    {
        Runtime.KeepToGame();

        // One map is enough: copying runs no hooks, so nothing can start another copy in the meantime.
        s_map.Clear();
        s_components.Clear();
        var copy = CopyObjects(source, null);
        // Starts only when the whole tree is mapped. A root component that refers to a child's
        // component would otherwise find no entry and keep pointing at the original.
        for (var i = 0; i < s_components.Count; i++) FixFields(s_components[i]);
        // Emptied again so that the statics do not keep the trees alive until the next copy.
        s_map.Clear();
        s_components.Clear();
        return copy;
    }

    static SceneObject CopyObjects(SceneObject source, SceneObject? parent)
    {
        var copy = source.CopyShell(parent);
        s_map[source] = copy;
        for (var i = 0; i < source.Components.Count; i++)
        {
            var original = source.Components[i];
            // Gets no entry in the map, so a copied reference to it still leads to the destroyed
            // original, which equals null.
            if (original.m_isDestroyed) continue;
            var component = (Component)s_clone(original);
            component.TakeNewId();
            // Left set, these flags would make Lifecycle skip the copy's hooks. m_enabled is not
            // reset, so a component that is switched off stays off in the copy.
            component.m_isCreated = component.m_isLive = component.m_hasStarted = false;
            copy.AttachCopy(component);
            s_map[original] = component;
            s_components.Add(component);
        }
        for (var i = 0; i < source.ChildCount; i++) CopyObjects(source[i], copy);
        return copy;
    }

    /// <summary>
    /// Changes the target in place, so a struct must come in a box, which the caller then writes
    /// back.
    /// </summary>
    static void FixFields(object target)
    {
        foreach (var field in PlanOf(target.GetType()).fields)
        {
            var value = field.GetValue(target);
            if (value is null) continue;
            if (field.FieldType.IsValueType)
            {
                FixFields(value);
                field.SetValue(target, value);
                continue;
            }
            // Non-public delegate fields include the ones behind events, hence the null. A public
            // one passes through CopyOf as Keep and stays the same delegate with the same target.
            var copy = value is Delegate && !field.IsPublic ? null : CopyOf(value);
            if (!ReferenceEquals(copy, value)) field.SetValue(target, copy);
        }
    }

    static object? CopyOf(object value)
    {
        var type = value.GetType();
        if (!s_kinds.TryGetValue(type, out var kind)) s_kinds[type] = kind = KindOf(type);
        if (kind == Kind.Keep) return value;
        if (kind == Kind.Drop) return null;
        if (s_map.TryGetValue(value, out var known)) return known;
        switch (kind)
        {
            case Kind.Member:
                return value;
            case Kind.Text:
                return s_map[value] = new StringBuilder(value.ToString());
            case Kind.Array:
                var array = (Array)((Array)value).Clone();
                // Noted before the elements are visited, so an array reached again through its own
                // contents resolves to this copy instead of recursing forever.
                s_map[value] = array;
                var elementType = type.GetElementType()!;
                if (!HasReferences(elementType)) return array;
                // Array covariance lets this match elements of reference types. Structs go below,
                // where GetValue returns a boxed copy that has to be stored back.
                if (array is object?[] items)
                {
                    for (var i = 0; i < items.Length; i++)
                        if (items[i] is { } item) items[i] = CopyOf(item);
                }
                else
                {
                    for (var i = 0; i < array.Length; i++)
                    {
                        var item = array.GetValue(i)!;
                        FixFields(item);
                        array.SetValue(item, i);
                    }
                }
                return array;
            case Kind.Collection:
                if (!s_collectionCopiers.TryGetValue(type, out var copier)) s_collectionCopiers[type] = copier = MakeCollectionCopier(type);
                return s_map[value] = copier(value);
            default:
                var record = s_clone(value);
                // Noted before its fields are mended: if A points to B and B back to A, the second
                // visit to A finds this copy.
                s_map[value] = record;
                FixFields(record);
                return record;
        }
    }

    /// <summary>
    /// The order counts: StringBuilder and the listed collections live in System namespaces, and
    /// the last line would share them if they were not picked out first.
    /// </summary>
    static Kind KindOf(Type type)
    {
        if (typeof(Asset).IsAssignableFrom(type) || type == typeof(string) || typeof(Delegate).IsAssignableFrom(type) || typeof(Type).IsAssignableFrom(type))
            return Kind.Keep;
        if (typeof(EngineObject).IsAssignableFrom(type)) return Kind.Member;
        if (type == typeof(Routine) || type == typeof(TweenWork)) return Kind.Drop;
        if (type.IsArray) return Kind.Array;
        if (type == typeof(StringBuilder)) return Kind.Text;
        if (type.IsGenericType)
        {
            var definition = type.GetGenericTypeDefinition();
            if (definition == typeof(List<>) || definition == typeof(Dictionary<,>) || definition == typeof(HashSet<>) || definition == typeof(Queue<>)
                || definition == typeof(Stack<>)) return Kind.Collection;
        }
        // Comparers, locks and the like belong to .NET, and stay shared. Everything else is a record of ours, and is cloned.
        return type.Namespace?.StartsWith("System", StringComparison.Ordinal) == true ? Kind.Keep : Kind.Record;
    }

    static Func<object, object> MakeCollectionCopier(Type type)
    {
        var definition = type.GetGenericTypeDefinition();
        var name = definition == typeof(List<>) ? nameof(CopyList)
            : definition == typeof(Dictionary<,>) ? nameof(CopyDictionary)
            : definition == typeof(HashSet<>) ? nameof(CopySet)
            : definition == typeof(Queue<>) ? nameof(CopyQueue) : nameof(CopyStack);
        // Closes the method over the collection's own type arguments. CopyOf caches the delegate,
        // so this cost falls once per type.
        return typeof(CopyMaker).GetMethod(name, BindingFlags.Static | BindingFlags.NonPublic)!
            .MakeGenericMethod(type.GetGenericArguments()).CreateDelegate<Func<object, object>>();
    }

    /// <summary>
    /// Structs are mended in a box and unboxed again. An element that CopyOf drops comes back as
    /// null, so a list of three routines becomes three nulls.
    /// </summary>
    static T Item<T>(T item)
    {
        if (item is null || !HasReferences(typeof(T))) return item;
        if (!typeof(T).IsValueType) return (T)CopyOf(item)!;
        object boxed = item;
        FixFields(boxed);
        return (T)boxed;
    }

    static object CopyList<T>(object source)
    {
        var list = (List<T>)source;
        var copy = new List<T>(list.Capacity);
        if (!HasReferences(typeof(T)))
        {
            copy.AddRange(list);
            return copy;
        }
        foreach (var item in list) copy.Add(Item(item));
        return copy;
    }

    static object CopyDictionary<TKey, TValue>(object source) where TKey : notnull
    {
        var dictionary = (Dictionary<TKey, TValue>)source;
        var copy = new Dictionary<TKey, TValue>(dictionary.Count, dictionary.Comparer);
        // Entries are added afresh because hash codes may change: a component used as a key is
        // replaced by its copy, which has a new Id.
        foreach (var (key, value) in dictionary) copy[Item(key)] = Item(value);
        return copy;
    }

    static object CopySet<T>(object source)
    {
        var set = (HashSet<T>)source;
        var copy = new HashSet<T>(set.Count, set.Comparer);
        foreach (var item in set) copy.Add(Item(item));
        return copy;
    }

    static object CopyQueue<T>(object source)
    {
        var copy = new Queue<T>();
        foreach (var item in (Queue<T>)source) copy.Enqueue(Item(item));
        return copy;
    }

    static object CopyStack<T>(object source)
    {
        var items = ((Stack<T>)source).ToArray();
        var copy = new Stack<T>(items.Length);
        // ToArray puts the top first. After pushing 1, 2, 3 it gives 3, 2, 1, so going backwards
        // pushes 1, 2, 3 and leaves 3 on top again.
        for (var i = items.Length - 1; i >= 0; i--) copy.Push(Item(items[i]));
        return copy;
    }

    static Plan PlanOf(Type type)
    {
        if (s_plans.TryGetValue(type, out var plan)) return plan;
        var fields = new List<FieldInfo>();
        // Climbs class by class, as GetFields omits private fields of base classes. Stopping at
        // Component leaves the engine's own fields, such as m_object, out of the second pass.
        for (var t = type; t is not null && t != typeof(Component) && t != typeof(object) && t != typeof(ValueType); t = t.BaseType)
            foreach (var field in t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (field.FieldType != typeof(string) && HasReferences(field.FieldType)) fields.Add(field);
        return s_plans[type] = new Plan { fields = [.. fields] };
    }

    static bool HasReferences(Type type)
    {
        if (!type.IsValueType) return type != typeof(string) && !type.IsPointer;
        if (type.IsPrimitive || type.IsEnum) return false;
        if (s_hasReferences.TryGetValue(type, out var has)) return has;
        // A provisional answer, which ends the descent if the type is met again while its own
        // fields are examined. Strings do not count, so a struct of a float and a string stays
        // false, while one with a list becomes true.
        s_hasReferences[type] = false;
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            if (field.FieldType != typeof(string) && HasReferences(field.FieldType)) { has = true; break; }
        return s_hasReferences[type] = has;
    }
}
