namespace Vornhale.Game;

/// <summary>The host of a match. Never started yet.</summary>
public sealed class NetServer : Singleton<NetServer>
{
    public ServerBlackboard ServerBlackboard { get; } = new();

    public bool IsHosting => false;

    public void Shutdown() { }
}
