using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Vornhale.Engine;

/// <summary>This static field keeps its value when a game ends and the next one starts in the same process.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SurvivesRestartAttribute : Attribute;

/// <summary>
/// Resets static fields between two games in the same process, so that the second knows nothing of the first. Fields that can change get the value that they
/// had when <see cref="Keep"/> was called. Collections, and arrays of objects, that held nothing at that time are emptied again, even those in readonly fields.
/// </summary>
public static class StaticState
{
    [SurvivesRestart] static readonly List<(FieldInfo Field, object? Value)> s_values = [];
    [SurvivesRestart] static readonly List<(object Collection, MethodInfo Clear)> s_emptied = [];
    [SurvivesRestart] static readonly List<object?[]> s_emptiedArrays = [];
    [SurvivesRestart] static readonly HashSet<Assembly> s_kept = [];

    /// <summary>Remembers the values that the static fields of an assembly have now. Call it before the first game starts.</summary>
    public static void Keep(Assembly assembly)
    {
        if (!s_kept.Add(assembly)) return;
        foreach (var type in assembly.GetTypes())
        {
            if (type.ContainsGenericParameters || type.IsEnum || type.Name.StartsWith('<') || type.IsInterface) continue;
            var fields = type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly);
            if (fields.Length == 0) continue;
            RuntimeHelpers.RunClassConstructor(type.TypeHandle);
            foreach (var field in fields)
            {
                if (field.IsLiteral || field.IsDefined(typeof(SurvivesRestartAttribute))) continue;
                var value = field.GetValue(null);
                if (!field.IsInitOnly) s_values.Add((field, value));
                if (value is object?[] array && Array.TrueForAll(array, static item => item is null)) s_emptiedArrays.Add(array);
                if (value is IEnumerable and not Array and not string && IsEmpty((IEnumerable)value)
                    && value.GetType().GetMethod("Clear", Type.EmptyTypes) is { } clear) s_emptied.Add((value, clear));
            }
        }
    }

    static bool IsEmpty(IEnumerable values)
    {
        foreach (var _ in values) return false;
        return true;
    }

    internal static void Restore()
    {
        foreach (var (field, value) in s_values) field.SetValue(null, value);
        foreach (var (collection, clear) in s_emptied) clear.Invoke(collection, null);
        foreach (var array in s_emptiedArrays) Array.Clear(array);
    }
}
