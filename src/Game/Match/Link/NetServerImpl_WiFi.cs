/*
 * Runs the host's game server and its announcements over the local network, driven by a small
 * state machine. Init opens the sockets and enters Running; each frame then polls the server, lets
 * the remote players hand on what they have sent, and announces the match when that is due.
 * Messages go up through HandOn to NetServer, whose answers come back through Send to the
 * connected links. Shutdown sends a notice and closes the sockets at once, but the state reaches
 * Shutdown only in a later update, which NetServer waits for before it destroys this component.
 */
using System.Net;

namespace Vornhale.Game;

/// <summary>
/// The host's side of a match on the local network. Others connect to it, and it announces itself every few seconds while there is a free seat.
/// </summary>
public sealed class NetServerImpl_WiFi : NetServerImpl
{
    /// <summary>
    /// Nothing leads back to None, so a host that has run or been shut down cannot be started
    /// again; Init then returns false.
    /// </summary>
    public enum State { None = 0, Running = 1, ShuttingDown = 2, Shutdown = 3 }

    public const float ShutdownWaitPeriod = 1, AdvertisePeriod = 3;

    /// <summary>Longest message from a player, in bytes. Only a host's messages are longer.</summary>
    const int LongestMessage = 4096;

    readonly SimpleStateMachine<State> m_stateMachine = new();
    readonly List<RemotePlayer> m_remotePlayers = [];
    /// <summary>
    /// Where accepted players were when their connection ended, by UID. Announcements for a full
    /// match go to these addresses.
    /// </summary>
    readonly Dictionary<int, IPAddress> m_lastAddresses = [];
    /// <summary>
    /// Reused for each message, so Send has to clear it first.
    /// </summary>
    readonly NetWriter m_packet = new();
    NetHost? m_gameServer;
    IDatagrams? m_udpMulticast;
    IPAddress? m_neighbours;
    float m_nextAdvertiseTime;
    string m_gameCode = "", m_errorMessage = "";

    /// <summary>
    /// Stays true while shutting down and afterwards, as it only says that Init has succeeded or
    /// Shutdown was called.
    /// </summary>
    public override bool IsInitComplete => m_stateMachine.State != State.None;

    public override bool IsShutdownComplete => m_stateMachine.State == State.Shutdown;

    public override string GameCode => m_gameCode;

    public override NetCommType CommType => NetCommType.WiFi;

    public override string ErrorMessage => m_errorMessage;

    bool IsRunning => m_stateMachine.State == State.Running;

    protected override void OnCreated()
    {
        m_stateMachine.StateUpdated = OnStateUpdated;
        m_stateMachine.SetState(State.None, false);
    }

    protected override void OnDestroyed() => Close();

    protected override void OnQuitting() => Shutdown();

    public override bool Init()
    {
        if (m_stateMachine.State != State.None) return false;
        m_errorMessage = Start();
        // After a failure the state stays None, and Close frees what Start had already opened,
        // such as the datagram socket when the game server does not start.
        if (m_errorMessage.Length == 0) m_stateMachine.SetState(State.Running, false);
        else Close();
        return IsRunning;
    }

    /// <summary>Starts the server. Returns a message about what went wrong, or an empty text.</summary>
    string Start()
    {
        if (NetUtilsWiFi.DefaultLocalAddress is not { } address) return "No local address";
        try
        {
            m_udpMulticast = Runtime.Platform.Network.OpenDatagrams(0, address);
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return "Exception starting advertising";
        }
        if (m_udpMulticast is null) return "Could not start advertising server";
        m_neighbours = NetUtilsWiFi.NeighboursOf(address);
        m_gameCode = NetUtilsWiFi.GenerateGameCode(address);
        // Makes the first announcement due in the first update after the start, not one period
        // later.
        m_nextAdvertiseTime = Time.RealNow;
        m_gameServer = NetHost.Start(NetManager.TCP_PORT, SaveGameManager.LocalPlayerName);
        if (m_gameServer is null) return "Could not start game server";
        m_gameServer.Joined += OnWiFiPlayerConnected;
        m_gameServer.Received += OnWiFiPacketReceived;
        m_gameServer.Left += OnWiFiPlayerDisconnected;
        return "";
    }

    public override void Shutdown()
    {
        if (m_stateMachine.State is State.ShuttingDown or State.Shutdown) return;
        // Leaving Running first makes the handlers below ignore connections that end from here on.
        // The notice has to go out before Close, which drops the socket that it needs.
        m_stateMachine.SetState(State.ShuttingDown, false);
        BroadcastShutdownPacket();
        Close();
    }

    void Close()
    {
        // May run more than once, for instance from Shutdown and then OnDestroyed: the fields are
        // null the second time.
        m_udpMulticast?.Close();
        m_gameServer?.Stop();
        (m_udpMulticast, m_gameServer) = (null, null);
        m_remotePlayers.Clear();
        m_lastAddresses.Clear();
    }

    protected override void OnFrame()
    {
        m_gameServer?.Poll();
        m_stateMachine.UpdateState();
    }

    void OnStateUpdated(State state, float realTime, float gameTime)
    {
        if (state == State.ShuttingDown && realTime > ShutdownWaitPeriod) m_stateMachine.SetState(State.Shutdown, false);
        if (state != State.Running) return;
        // Goes by index because handling a message can change the list, for instance when it leads
        // to Close; a foreach would then throw.
        for (var i = 0; i < m_remotePlayers.Count; i++) m_remotePlayers[i].HandOn();
        // Checks the state again, as a message handled just above may have ended the match.
        if (!IsRunning || Time.RealNow < m_nextAdvertiseTime) return;
        BroadcastAdvertisePacket();
        m_nextAdvertiseTime = Time.RealNow + AdvertisePeriod;
    }

    // ---- players ----

    void OnWiFiPlayerConnected(NetLink player)
    {
        if (IsRunning) m_remotePlayers.Add(new RemotePlayer(player, HandOn));
    }

    void OnWiFiPacketReceived(NetLink player, byte[] packet)
    {
        // The limit includes the leading packet ID, which is cut off before the player hears the
        // rest: 4096 bytes pass, 4097 are dropped.
        if (IsRunning && packet[0] == NetUtilsWiFi.PACKETID_TO_SERVER && packet.Length <= LongestMessage) Find(player)?.Hear(packet[1..]);
    }

    void OnWiFiPlayerDisconnected(NetLink player)
    {
        if (!IsRunning || Find(player) is not { } gone) return;

        // Messages that the player sent before the connection ended still count, such as one saying that they are leaving on purpose.
        gone.HandOn();
        // Removed only after the last messages are handled, because OnConnectionAccepted looks for
        // the sender in this list.
        m_remotePlayers.Remove(gone);

        // A player who is already back on another connection has not left.
        if (!gone.IsAccepted) return;
        // Stored before NetServer is told, so the address is known once the seat is marked as
        // lost.
        m_lastAddresses[gone.UID] = gone.Address;
        TellDisconnected(gone.UID);
    }

    RemotePlayer? Find(NetLink link)
    {
        foreach (var player in m_remotePlayers)
            if (player.Link == link) return player;
        return null;
    }

    public override void OnConnectionAccepted(string protocolUserData, int playerUID)
    {
        if (Sender is not { } sender) return;
        // Leaves one accepted connection per UID. If player 7 rejoins before the old connection
        // has ended, the old one loses its acceptance, so its end no longer counts as player 7
        // leaving.
        foreach (var other in m_remotePlayers)
            if (other.UID == playerUID) other.IsAccepted = other == sender;
    }

    public override bool IsTakenByAnother(int playerUID)
    {
        // The same UID at the sender's own address counts as the same player coming back, not as
        // somebody else. Without a sender, any accepted holder of the UID counts.
        foreach (var other in m_remotePlayers)
            if (other != Sender && other.IsAccepted && other.UID == playerUID && !other.Address.Equals(Sender?.Address))
                return true;
        return false;
    }

    public override bool Send(NetMessageType messageType, NetMessageRecipient recipients, params object?[] args)
    {
        if (!IsRunning) return false;
        m_packet.Clear();
        m_packet.Write(NetUtilsWiFi.PACKETID_TO_CLIENT);
        m_packet.WriteMessage(messageType, args);
        // The length includes the packet ID. A message over the limit is dropped for everybody,
        // with a warning in the log.
        if (m_packet.Written.Length > NetLink.LongestPacket)
        {
            Log.Warning($"{messageType} is too long to be sent.");
            return false;
        }
        // Not null here: Init enters Running only after Start has set the server, and Shutdown
        // leaves Running before Close clears it.
        m_gameServer!.SendToAll(m_packet.Written);
        return true;
    }

    // ---- announcements ----

    void BroadcastAdvertisePacket()
    {
        if (NetServer.Instance is not { ServerBlackboard: { } match }) return;
        var advert = NetDiscoveryImpl_WiFi.WriteAdvert(SaveGameManager.LocalPlayerName, SaveGameManager.LocalPlayerAvatar?.Name ?? "");
        if (match.HasFreePlayerSlot())
        {
            Broadcast(advert);
            return;
        }

        // If all seats are taken or being kept, the match is only announced to players who have lost their connection: their games may have been restarted, and
        // be looking for this match.
        foreach (var (uid, address) in m_lastAddresses)
            if (match.GetPlayerConnectionState(uid) == BlackboardPlayer.ConnectionState.Lost) m_udpMulticast?.Send(advert, address, NetManager.UDP_SEARCH_PORT);
    }

    void BroadcastShutdownPacket() => Broadcast(NetDiscoveryImpl_WiFi.WriteShutdownNotice());

    void Broadcast(byte[] datagram)
    {
        // Sent to the general broadcast address and also to the one worked out from the local
        // address, so a listener may get the same datagram twice.
        m_udpMulticast?.Send(datagram, IPAddress.Broadcast, NetManager.UDP_SEARCH_PORT);
        if (m_neighbours is not null) m_udpMulticast?.Send(datagram, m_neighbours, NetManager.UDP_SEARCH_PORT);
    }
}
