namespace Vornhale.Game;

/// <summary>Carries the host's messages to others, and theirs to him.</summary>
public abstract class NetServerImpl : Component
{
    /// <summary>One message. <see cref="Sender"/> tells whose it is.</summary>
    public event Action<NetServerImpl, byte[]>? DataRecieved;
    public event Action<int>? PlayerDisconnected;

    /// <summary>While a message is handed on.</summary>
    public RemotePlayer? Sender { get; private set; }

    public virtual bool IsInitComplete => true;

    public virtual bool IsShutdownComplete => true;

    public virtual string GameCode => "";

    public abstract NetCommType CommType { get; }

    public virtual string ErrorMessage => "";

    public abstract bool Init();

    public abstract void Shutdown();

    /// <summary>Whoever has sent the present message belongs to the match from now on.</summary>
    public virtual void OnConnectionAccepted(string protocolUserData, int playerUID) { }

    /// <summary>Somebody at another address is playing under this UID.</summary>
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
