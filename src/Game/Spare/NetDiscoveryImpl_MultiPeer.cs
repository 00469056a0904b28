/*
 * Turns the peers that MultipeerDiscovery reports into entries of the server list, with the peer's
 * identifier as address. Init and Shutdown belong in pairs, since they hook and unhook the same
 * static events.
 */
namespace Vornhale.Game;

/// <summary>Hears of devices that are near but share no network. No computer can do that yet, and nobody asks it to.</summary>
public sealed class NetDiscoveryImpl_MultiPeer : NetDiscoveryImpl
{
    public override bool Init()
    {
        m_servers.Clear();
        // The handlers are hooked before Start, so that no early report is missed.
        MultipeerDiscovery.Error += OnError;
        MultipeerDiscovery.PeerFound += OnPeerFound;
        MultipeerDiscovery.PeerLost += OnPeerLost;
        MultipeerDiscovery.Start();
        return true;
    }

    public override void Shutdown()
    {
        MultipeerDiscovery.Error -= OnError;
        MultipeerDiscovery.PeerFound -= OnPeerFound;
        MultipeerDiscovery.PeerLost -= OnPeerLost;
        MultipeerDiscovery.Stop();
    }

    static void OnError(string message) { }

    void OnPeerFound(string peer, Dictionary<string, object?> info) => Add(new NetDiscoveryServer
    {
        CommType = NetCommType.Multipeer,
        Address = peer,
        ServerName = HashtableUtils.GetString(info, "name", ""),
        AvatarName = HashtableUtils.GetString(info, "avatar", ""),
        LastSeenTime = Time.RealNow,
    });

    void OnPeerLost(string peer)
    {
        // A peer that is not in the list is ignored.
        if (Find(peer) is { } server) Remove(server);
    }
}
