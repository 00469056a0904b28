namespace Vornhale.Game;

/// <summary>Binds an operation of the host or of a client to the message that calls it.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class NetMsgHandler(NetMessageType messageType) : Attribute
{
    public readonly NetMessageType messageType = messageType;
}
