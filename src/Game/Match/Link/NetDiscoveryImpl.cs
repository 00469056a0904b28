/*
 * Shared base for ways of finding hosts: subclasses call Add and Remove, which change m_servers
 * and then raise the event that NetDiscovery uses to update its own list.
 */
namespace Vornhale.Game;

/// <summary>One way to find hosts.</summary>
public abstract class NetDiscoveryImpl : Component
{
    public event Action<NetDiscoveryServer>? ServerAdded, ServerRemoved;

    protected readonly List<NetDiscoveryServer> m_servers = [];

    public virtual bool IsShutdownComplete => true;

    public abstract bool Init();

    public abstract void Shutdown();

    protected void Add(NetDiscoveryServer server)
    {
        m_servers.Add(server);
        ServerAdded?.Invoke(server);
    }

    protected void Remove(NetDiscoveryServer server)
    {
        m_servers.Remove(server);
        ServerRemoved?.Invoke(server);
    }

    /// <summary>
    /// The address identifies a host; null means it is not listed yet.
    /// </summary>
    protected NetDiscoveryServer? Find(string address) => m_servers.Find(server => server.Address == address);
}
