namespace Vornhale.Game;

/// <summary>Marks a method of the host or of a client as the handler of a message.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class NetMsgHandler(NetMessageType messageType) : Attribute
{
    public readonly NetMessageType messageType = messageType;
}
