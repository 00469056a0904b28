namespace Vornhale.Game;

/// <summary>Listens for hosts in the same room.</summary>
public sealed class NetDiscovery : Singleton<NetDiscovery>
{
    public event Action? OnServerListChanged;

    public List<NetDiscoveryServer> ServerList { get; } = [];

    public bool Init()
    {
        ServerList.Clear();
        OnServerListChanged?.Invoke();
        return true;
    }

    public void Shutdown() { }
}
