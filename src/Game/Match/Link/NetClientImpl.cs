namespace Vornhale.Game;

/// <summary>Carries messages between a player and the host.</summary>
public abstract class NetClientImpl : Component
{
    public event Action? ConnectSuccessful;
    public event Action<string>? ConnectFailed;
    public event Action<byte[]>? DataRecieved;
    public event Action<NetDisconnectReason>? Disconnected;

    public virtual string ProtocolUserData => "";

    public virtual bool IsShutdownComplete => true;

    public virtual string GameCode => "";

    public abstract NetCommType CommType { get; }

    /// <summary>
    /// Connects to a host. Returns false if that cannot even be tried. Otherwise, events report whether it worked, possibly before this returns.
    /// </summary>
    public abstract bool Connect(string address);

    public abstract void Disconnect(NetDisconnectReason reason);

    public abstract bool Send(NetMessageType messageType, params object?[] args);

    /// <summary>Breaks the connection, as if somebody had pulled the cable.</summary>
    public abstract void DebugLoseConnection();

    protected void TellConnected() => ConnectSuccessful?.Invoke();

    protected void TellFailed(string error) => ConnectFailed?.Invoke(error);

    protected void HandOn(byte[] bytes) => DataRecieved?.Invoke(bytes);

    protected void TellDisconnected(NetDisconnectReason reason) => Disconnected?.Invoke(reason);
}
