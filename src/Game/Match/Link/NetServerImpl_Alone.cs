namespace Vornhale.Game;

/// <summary>A host whom nobody can reach: for matches that are made up.</summary>
public sealed class NetServerImpl_Alone : NetServerImpl
{
    public override string GameCode => "279";

    public override NetCommType CommType => NetCommType.WiFi;

    public override bool Init() => true;

    public override void Shutdown() { }

    public override bool Send(NetMessageType messageType, NetMessageRecipient recipients, params object?[] args) => true;
}
