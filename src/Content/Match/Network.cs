namespace Vornhale.Content;

/// <summary>The managers that a match needs, in addition to those of any run.</summary>
static class Network
{
    [Asset("Managers/Network")]
    static SceneObject Manager()
    {
        var o = Make.Template("Network");
        o.Add<NetManager>().popupStringsOnDisconnect =
        [
            Over(NetDisconnectReason.ConnectionLost, "LOST"),
            Over(NetDisconnectReason.ServerShutdown, "HOST_GONE"),
            Over(NetDisconnectReason.ServerFull, "FULL"),
            Over(NetDisconnectReason.ServerVersionMismatch, "VERSION"),
            Over(NetDisconnectReason.ServerKicked, "KICKED"),
        ];
        return o.With<MultipeerManager>();
    }

    static NetManager.DisconnectedPopupData Over(NetDisconnectReason reason, string name) =>
        new() { disconnectReason = reason, title = $"MATCH_{name}", messages = [$"MATCH_{name}_HINT"] };

    /// <summary>Server and client are separate objects, as each has a component with its own copy of the match.</summary>
    [Asset("Managers/NetServer")]
    static SceneObject Server() => Make.Template("NetServer").With<NetServer>();

    [Asset("Managers/NetClient")]
    static SceneObject Client()
    {
        var o = Make.Template("NetClient");
        o.Add<NetClient>().speechOnUserQuitting = Chatter.Bag(o, "LEAVE");
        return o;
    }

    [Asset("Managers/NetDiscovery")]
    static SceneObject Discovery() => Make.Template("NetDiscovery").With<NetDiscovery>();

    [Asset("Managers/PowerupManager")]
    static SceneObject Powerups() => Make.Template("PowerupManager").With<PowerupManager>();
}
