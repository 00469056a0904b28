/*
 * Turns a component type and a method name into a delegate, which SceneObject.Send calls with the
 * component and a value. Find searches by reflection on the first request and has WithoutValue or
 * WithValue build the delegate. It keeps the result in a shared dictionary, so later requests cost
 * one lookup.
 */
using System.Reflection;

namespace Vornhale.Engine;

/// <summary>Looks up a component's method by name, once for each type. After that, calls are fast if the method returns nothing.</summary>
static class Messages
{
    /// <summary>
    /// A null entry records that the type has no fitting method, so misses are not searched for
    /// again.
    /// </summary>
    static readonly Dictionary<(Type, string), Action<Component, object?>?> s_handlers = [];

    public static Action<Component, object?>? Find(Type type, string message)
    {
        if (s_handlers.TryGetValue((type, message), out var handler)) return handler;
        // Goes from the most derived type upwards, so an override wins, and stops before
        // Component, whose own methods cannot be reached by name.
        for (var t = type; t is not null && t != typeof(Component) && handler is null; t = t.BaseType)
        {
            foreach (var method in t.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (method.Name != message || method.IsGenericMethod) continue;
                var parameters = method.GetParameters();
                if (parameters.Length > 1) continue;
                var maker = parameters.Length == 0 ? nameof(WithoutValue) : nameof(WithValue);
                Type[] types = parameters.Length == 0 ? [t] : [t, parameters[0].ParameterType];
                handler = (Action<Component, object?>)typeof(Messages).GetMethod(maker, BindingFlags.Static | BindingFlags.NonPublic)!
                    .MakeGenericMethod(types).Invoke(null, [method])!;
                break;
            }
        }
        s_handlers[(type, message)] = handler;
        return handler;
    }

    static Action<Component, object?> WithoutValue<T>(MethodInfo method) where T : Component
    {
        // A method with a result does not fit Action<T>, so it goes through the slower reflection
        // call, which wraps its exceptions in TargetInvocationException.
        if (method.ReturnType != typeof(void)) return (c, _) => method.Invoke(c, null);
        var call = method.CreateDelegate<Action<T>>();
        return (c, _) => call((T)c);
    }

    static Action<Component, object?> WithValue<T, TValue>(MethodInfo method) where T : Component
    {
        if (method.ReturnType != typeof(void)) return (c, value) => method.Invoke(c, [value]);
        var call = method.CreateDelegate<Action<T, TValue>>();
        // A null or a value of another type becomes the default: sending "5" to a method that
        // takes an int calls it with 0.
        return (c, value) => call((T)c, value is TValue v ? v : default!);
    }
}
