/*
 * Turns object graphs into plain values, lists and tables keyed by field name, and rebuilds them.
 * Serialise goes by the runtime type and recurses through WriteFields; Deserialise goes by the
 * wanted type and recurses through DeserialiseFields. A SerialisableComponent is written with the
 * other components of its object and comes back on a new object, while other components, scene
 * objects and assets are looked up by name in SerialisationManager. Reading such a name therefore
 * needs the manager to exist and to hold the target already.
 */
using System.Collections;
using System.Reflection;

namespace Vornhale.Game;

/// <summary>Turns any records and components into tables and lists, and back. Other components and assets are written as a name.</summary>
public static class SerialisationUtils
{
    public const int MaxSerialiseDepth = 10;

    public static object? Serialise(object? obj, int depth = 0)
    {
        // The depth limit ends cycles, such as two records that refer to each other, with null
        // instead of a stack overflow. A call with depth 0 works at 1, so nine nested levels are
        // written and the tenth becomes null.
        if (++depth >= MaxSerialiseDepth || obj is null) return null;
        var type = obj.GetType();
        if (type.IsPrimitive || obj is string) return obj;
        if (type.IsEnum) return obj.ToString();
        if (obj is IList list)
        {
            var elements = new List<object?>(list.Count);
            foreach (var element in list) elements.Add(Serialise(element, depth));
            return elements;
        }
        var table = new Dictionary<string, object?>();
        switch (obj)
        {
            // A SerialisableComponent is a Component too, so it must be tested before the case
            // that writes only a name.
            case SerialisableComponent component:
                table["_name"] = component.Name;
                SerialiseComponent(component, table, depth);
                var siblings = new List<object?>();
                foreach (var other in component.Object.Components)
                {
                    if (ReferenceEquals(other, component)) continue;
                    var sibling = new Dictionary<string, object?>();
                    // Calls SerialiseComponent rather than Serialise, so a sibling gets its type
                    // and fields but no sibling list of its own. Otherwise two serialisable
                    // components on one object would list each other down to the depth limit.
                    SerialiseComponent(other, sibling, depth);
                    siblings.Add(sibling);
                }
                if (siblings.Count > 0) table["_siblings"] = siblings;
                break;
            case Component or SceneObject or Asset:
                table["_ref"] = AddReference(obj);
                break;
            default:
                WriteFields(obj, table, depth);
                break;
        }
        return table;
    }

    public static void SerialiseComponent(Component component, Dictionary<string, object?> hashtable, int depth)
    {
        hashtable["_type"] = component.GetType().FullName;
        WriteFields(component, hashtable, depth);
    }

    static void WriteFields(object obj, Dictionary<string, object?> table, int depth)
    {
        foreach (var field in FieldsOf(obj.GetType())) table[field.Name] = Serialise(field.GetValue(obj), depth);
    }

    /// <summary>
    /// Both directions use this selection: public instance fields, inherited ones included.
    /// Properties and private fields are neither written nor read.
    /// </summary>
    static FieldInfo[] FieldsOf(Type type) => type.GetFields(BindingFlags.Instance | BindingFlags.Public);

    /// <summary>
    /// The wanted type decides, and a simple value that does not fit gives a default instead of an
    /// exception. Numbers are taken from a double or from text, so "12" read as an int gives 12,
    /// while null or "x" gives 0.
    /// </summary>
    public static object? Deserialise(Type type, object? value, SceneObject? parent)
    {
        if (type == typeof(int)) return value is double number ? HashtableUtils.ToInt(number) : int.TryParse(value as string, out var parsed) ? parsed : 0;
        if (type == typeof(float)) return value is double number ? (float)number : float.TryParse(value as string, out var parsed) ? parsed : 0f;
        if (type == typeof(bool)) return value is bool flag ? flag : bool.TryParse(value as string, out var parsed) && parsed;
        if (type == typeof(string)) return value?.ToString();
        // Serialise writes enums by member name. A missing or unknown name gives the enum's zero
        // value.
        if (type.IsEnum) return Enum.TryParse(type, value as string, out var member) ? member : Activator.CreateInstance(type);
        if (type.IsArray)
        {
            var source = value as List<object?> ?? [];
            var element = type.GetElementType()!;
            var array = Array.CreateInstance(element, source.Count);
            for (var i = 0; i < source.Count; i++) array.SetValue(Deserialise(element, source[i], parent), i);
            return array;
        }
        // Must come after the array case, because arrays implement IList too but cannot grow
        // through Add.
        if (typeof(IList).IsAssignableFrom(type))
        {
            var list = (IList)Activator.CreateInstance(type)!;
            var element = type.IsGenericType ? type.GetGenericArguments()[0] : typeof(object);
            foreach (var item in value as List<object?> ?? []) list.Add(Deserialise(element, item, parent));
            return list;
        }
        if (type.IsValueType)
        {
            // Stays boxed as an object, so that the field writes reach this one copy. Without a
            // table the struct is returned with its defaults.
            var record = Activator.CreateInstance(type)!;
            if (value is Dictionary<string, object?> fields) DeserialiseFields(record, fields, parent);
            return record;
        }
        if (value is not Dictionary<string, object?> table) return null;
        if (typeof(SerialisableComponent).IsAssignableFrom(type)) return DeserialiseObject(table, parent);
        if (typeof(Component).IsAssignableFrom(type) || typeof(Asset).IsAssignableFrom(type) || type == typeof(SceneObject))
            return GetReference(HashtableUtils.GetString(table, "_ref", ""));
        if (type.IsAbstract || type.GetConstructor(Type.EmptyTypes) is null) return null;
        var obj = Activator.CreateInstance(type)!;
        DeserialiseFields(obj, table, parent);
        return obj;
    }

    static Component? DeserialiseObject(Dictionary<string, object?> table, SceneObject? parent)
    {
        var o = new SceneObject(HashtableUtils.GetString(table, "_name", ""), parent);
        // Switched off before any component is added, and nothing here switches it on again, so
        // that is left to the caller.
        o.SetActive(false);
        var first = DeserialiseComponent(table, o, parent);
        foreach (var sibling in HashtableUtils.GetArrayList(table, "_siblings"))
            if (sibling is Dictionary<string, object?> fields) DeserialiseComponent(fields, o, parent);
        return first;
    }

    /// <summary>Data may only name components of this game: any other type could do harm when it is made.</summary>
    public static Component? DeserialiseComponent(Dictionary<string, object?> hashtable, SceneObject gameObject, SceneObject? parent)
    {
        // The fallback is a space because Assembly.GetType throws on an empty name.
        var type = typeof(SerialisationUtils).Assembly.GetType(HashtableUtils.GetString(hashtable, "_type", " "));
        if (type is null || type.IsAbstract || type.ContainsGenericParameters || !typeof(Component).IsAssignableFrom(type)) return null;
        var component = gameObject.Add(type);
        DeserialiseFields(component, hashtable, parent);
        return component;
    }

    /// <summary>Fields that the table does not name become zero or empty.</summary>
    public static void DeserialiseFields(object obj, Dictionary<string, object?> hashtable, SceneObject? parent)
    {
        // Readonly fields keep what the constructor gave them. A missing name is looked up as
        // null, from which Deserialise makes 0, false, an empty list or null, depending on the
        // field's type.
        foreach (var field in FieldsOf(obj.GetType()))
            if (!field.IsInitOnly) field.SetValue(obj, Deserialise(field.FieldType, hashtable.GetValueOrDefault(field.Name), parent));
    }

    /// <summary>
    /// Also registers the object with the manager, which is what lets GetReference find it later.
    /// Without a manager nothing is kept and the name is empty.
    /// </summary>
    public static string AddReference(object obj) => SerialisationManager.Instance?.AddReference(obj) ?? "";

    public static object? GetReference(string refName) => SerialisationManager.Instance?.GetReference(refName);
}
