/*
 * Finds the methods marked with NetMsgHandler by reflection and calls the one bound to an incoming
 * message. InitNetMsgHandlers has to run before Route, which otherwise finds no handler and drops
 * the message. Route checks the number and types of the arguments, then asks Filter, and only then
 * invokes the method.
 */
using System.Reflection;

namespace Vornhale.Game;

/// <summary>Knows which method of its owner handles which message.</summary>
public sealed class NetMsgRouter
{
    readonly record struct Handler(MethodInfo Method, Type[] Kinds);

    readonly Dictionary<NetMessageType, Handler> m_netMsgHandlers = [];

    /// <summary>Returns false for a message that should be dropped.</summary>
    public Func<NetMessageType, object?[], bool>? Filter { get; set; }

    public void InitNetMsgHandlers(object target)
    {
        m_netMsgHandlers.Clear();
        // Two methods marked for one message type make Add throw.
        foreach (var method in target.GetType().GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            if (method.GetCustomAttribute<NetMsgHandler>() is { } binding)
                m_netMsgHandlers.Add(binding.messageType, new Handler(method, [.. method.GetParameters().Select(parameter => parameter.ParameterType)]));
    }

    public MethodInfo? GetNetMsgHandler(NetMessageType messageType) => m_netMsgHandlers.TryGetValue(messageType, out var handler) ? handler.Method : null;

    /// <summary>Calls the handler of this message, if the arguments are of the types that it takes.</summary>
    public void Route(object target, NetMessageType messageType, params object?[] args)
    {
        if (!m_netMsgHandlers.TryGetValue(messageType, out var handler) || handler.Kinds.Length != args.Length) return;
        var fitting = new object?[args.Length];
        for (var i = 0; i < args.Length; i++)
            if (!Fit(args[i], handler.Kinds[i], out fitting[i])) return;
        // The filter sees the arguments as they arrived, so a byte meant for an enum is still a
        // byte here.
        if (Filter?.Invoke(messageType, args) == false) return;
        handler.Method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, fitting, null);
    }

    static bool Fit(object? arg, Type kind, out object? fitting)
    {
        // Byte 2 for a NetPauseReason parameter becomes UserInput; an int is not converted and
        // fails the next check.
        fitting = arg is byte value && kind.IsEnum ? Enum.ToObject(kind, value) : arg;
        // Null fits only strings and byte arrays, so handlers that take these must expect it.
        return fitting is null ? kind == typeof(string) || kind == typeof(byte[]) : fitting.GetType() == kind;
    }
}
