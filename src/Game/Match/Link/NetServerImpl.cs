namespace Vornhale.Game;

/// <summary>Carries messages between the host and the other players.</summary>
public abstract class NetServerImpl : Component
{
    /// <summary>Raised for each message. <see cref="Sender"/> is the player who has sent it.</summary>
    public event Action<NetServerImpl, byte[]>? DataRecieved;
    public event Action<int>? PlayerDisconnected;

    /// <summary>The player whose message is being handled; null at other times.</summary>
    public RemotePlayer? Sender { get; private set; }

    public virtual bool IsInitComplete => true;

    public virtual bool IsShutdownComplete => true;

    public virtual string GameCode => "";

    public abstract NetCommType CommType { get; }

    public virtual string ErrorMessage => "";

    public abstract bool Init();

    public abstract void Shutdown();

    /// <summary>Called when the sender of the current message has been accepted into the match.</summary>
    public virtual void OnConnectionAccepted(string protocolUserData, int playerUID) { }

    /// <summary>Whether somebody at another address is playing under this UID.</summary>
    public virtual bool IsTakenByAnother(int playerUID) => false;

    public abstract bool Send(NetMessageType messageType, NetMessageRecipient recipients, params object?[] args);

    protected void HandOn(RemotePlayer sender, byte[] bytes)
    {
        Sender = sender;
        try { DataRecieved?.Invoke(this, bytes); }
        finally { Sender = null; }
    }

    protected void TellDisconnected(int playerUID) => PlayerDisconnected?.Invoke(playerUID);
}
