namespace Vornhale.Game;

/// <summary>The match itself, on the host. It only changes here, and the players get copies. The rules are in the other part of this class.</summary>
public sealed partial class ServerBlackboard : Blackboard
{
    public const float LAZY_SEND_DELAY_ADDPOINTS = 0.3f, LAZY_SEND_DELAY_PINGSTATE = 1;

    /// <summary>
    /// At most this many lines of speech wait for a player to read them. If there are more, the oldest is lost; messages that change the match never are.
    /// </summary>
    public const int MOST_UNREAD_LINES = 50;

    /// <summary>Real seconds for which a player's seat is kept after the connection was lost. In the lobby, it may be given away at once.</summary>
    const float SeatIsKept = 60;

    readonly List<string> m_unlockedMissions = [];
    readonly NetWriter m_writer = new();
    bool m_isDirty;
    float m_timeUntilSendDirty;

    // Two clocks: the match's own stops whenever the host's game is paused.
    double m_serverStartGameTime, m_serverStartRealTime;
    float m_screenStateBeginGameTime, m_screenStateBeginRealTime;
    Mission_Multiplayer? m_mission;
    NetServer? m_server;

    public NetServer? Server => m_server ??= Object.Get<NetServer>();

    public List<string> UnlockedMissions => m_unlockedMissions;

    // ---- clocks ----

    public override float GetCurrentGameTime() => (float)(Time.NowExact - m_serverStartGameTime);

    public float GetElapsedGameTime() => GetCurrentGameTime();

    public float GetElapsedRealTime() => (float)(Time.RealNowExact - m_serverStartRealTime);

    public float ScreenStateGameTime => GetCurrentGameTime() - m_screenStateBeginGameTime;

    public float ScreenStateRealTime => GetElapsedRealTime() - m_screenStateBeginRealTime;

    void StartClocks() => (m_serverStartGameTime, m_serverStartRealTime) = (Time.NowExact, Time.RealNowExact);

    protected override void OnCreated() => StartClocks();

    public override void Reset()
    {
        base.Reset();
        m_unlockedMissions.Clear();
        m_isDirty = false;
        m_timeUntilSendDirty = 0;
        StartClocks();

        // The clocks have just started again, but these times are from before. If they stayed, the first screen of the next match would seem to begin in the
        // future.
        (m_screenStateBeginGameTime, m_screenStateBeginRealTime) = (0, 0);
    }

    // ---- telling everybody ----

    /// <summary>Sends the match to everybody after this many seconds. Changes that can wait are sent together with the next one that cannot.</summary>
    public void SetDirty(float timeUntilSend)
    {
        m_timeUntilSendDirty = m_isDirty ? MathF.Min(timeUntilSend, m_timeUntilSendDirty) : timeUntilSend;
        m_isDirty = true;
    }

    protected override void OnFrame()
    {
        if (!m_isDirty) return;
        m_timeUntilSendDirty = MathF.Max(m_timeUntilSendDirty - Time.RealDelta, 0);
        if (m_timeUntilSendDirty > 0) return;
        m_isDirty = false;
        m_lastUpdateTime = GetCurrentGameTime();
        m_writer.Clear();
        Serialise(m_writer);
        Server?.Send(NetMessageType.BlackboardUpdate, NetMessageRecipient.All, m_writer.ToArray());
    }

    /// <summary>Writes the whole match, in the order in which <see cref="ClientBlackboard.Deserialise"/> reads it.</summary>
    public void Serialise(NetWriter writer)
    {
        writer.Write(m_serverName);
        writer.Write(m_lastUpdateTime);
        writer.Write((byte)m_screenState);
        writer.Write(m_countdown);
        writer.Write(m_countdownCancelPlayerUID);
        writer.Write(m_missionName);
        writer.Write(m_missionStartTime);
        writer.Write(m_challengeName);
        writer.Write(m_challengeEndTime);
        writer.Write(m_challengeFailOnComplete);
        writer.Write(m_challengeIsFinal);
        writer.Write(m_challengeIsResolved);
        writer.Write(m_enablePowerups);
        writer.Write((byte)m_players.Count);
        foreach (var player in m_players)
        {
            writer.Write(player.uid);
            player.Serialise(writer);
        }
        writer.Write(m_pausePlayerUID);
    }

    // ---- the screen that all devices show ----

    public void SetScreenState(BlackboardScreenState screenState)
    {
        if (m_screenState == screenState) return;
        m_screenState = screenState;
        (m_screenStateBeginGameTime, m_screenStateBeginRealTime) = (GetCurrentGameTime(), GetElapsedRealTime());
        SetDirty(0);
    }

    public void SetCountdown(int countdown)
    {
        if (m_countdown == countdown) return;
        m_countdown = countdown;
        SetDirty(0);
    }

    public void SetCountdownCancelPlayer(int playerUID)
    {
        m_countdownCancelPlayerUID = playerUID;
        SetDirty(0);
    }

    public void SetEnablePowerups(bool enable)
    {
        if (m_enablePowerups == enable) return;
        m_enablePowerups = enable;
        SetDirty(0);
    }

    /// <summary>UID of the player who has paused the match; 0 while it goes on.</summary>
    public int PausePlayerUID => m_pausePlayerUID;

    /// <summary>
    /// Notes that a player has paused the match, or that the pause is over. Sends nothing by itself: the mission then changes the screen, and the pause is sent
    /// along with that change.
    /// </summary>
    public void SetIsPaused(bool isPaused, int playerUID, NetPauseReason pauseReason)
    {
        // A pause stays with the player who began it. Otherwise, another player who closes the window would take it over: a closing window asks for a pause,
        // too.
        if (isPaused && (FindPlayerByUID(playerUID) is not { IsConnected: true } || FindPlayerByUID(m_pausePlayerUID) is { IsConnected: true })) return;
        m_pausePlayerUID = isPaused ? playerUID : BlackboardPlayer.INVALID_UID;
        if (isPaused) m_pauseReason = pauseReason;
    }

    /// <summary>Ends the pause of a player who has left, as they can no longer do so themselves.</summary>
    void EndPauseOf(BlackboardPlayer player)
    {
        if (HasLeft(player) && m_pausePlayerUID == player.uid) SetIsPaused(false, player.uid, NetPauseReason.None);
    }

    // ---- missions ----

    public void SetMission(string missionName)
    {
        m_missionName = missionName;
        SetDirty(0);
    }

    public void VoteForMission(int playerUID, string missionName) => Change(playerUID, player => player.votedMissionName = missionName);

    /// <summary>Lets all players ride in this place together from now on. Called when one of them owns it.</summary>
    public void SetMissionUnlocked(int playerUID, string missionName)
    {
        if (m_unlockedMissions.Contains(missionName) || ListUtils.FindByName(MissionManager.Instance?.multiplayerMissions ?? [], missionName) is null) return;
        m_unlockedMissions.Add(missionName);
        BroadcastPlayerMessage(new BlackboardMessage { type = BlackboardMessageType.UnlockMission, dataString = missionName });
    }

    public void PrepareForNewGame(Mission_Multiplayer mission)
    {
        m_countdown = m_pausePlayerUID = 0;
        m_missionName = mission.Name;
        m_missionStartTime = GetCurrentGameTime();
        m_challengeName = "";
        foreach (var player in m_players) player.PrepareForNewGame(mission);
        m_mission = mission;
        SetDirty(0);
    }

    public bool IsLoadingComplete()
    {
        foreach (var player in m_players)
            if (player.IsConnected && player.state != BlackboardPlayer.State.Loaded) return false;
        return true;
    }

    // ---- players ----

    static bool HasLeft(BlackboardPlayer player) =>
        player.connectionState is BlackboardPlayer.ConnectionState.Lost or BlackboardPlayer.ConnectionState.ManualQuit;

    /// <summary>
    /// Whether a player is gone and their seat may be given away. If the connection was lost, the seat is kept for a while, except in the lobby.
    /// </summary>
    bool IsFree(BlackboardPlayer player) => player.connectionState switch
    {
        BlackboardPlayer.ConnectionState.ManualQuit => true,
        BlackboardPlayer.ConnectionState.Lost => m_screenState is BlackboardScreenState.Lobby or BlackboardScreenState.Countdown
            || Time.RealNow >= player.lostTime + SeatIsKept,
        _ => false,
    };

    /// <summary>Changes a player's record and sends it. Does nothing if there is no such player.</summary>
    void Change(int playerUID, Action<BlackboardPlayer> change)
    {
        if (FindPlayerByUID(playerUID) is not { } player) return;
        change(player);
        SetDirty(0);
    }

    /// <summary>
    /// Adds a player, or returns false if all seats are taken. Players who come back with the same UID get their old seat, with their points.
    /// </summary>
    public bool AddPlayer(int playerUID, string? displayName = null)
    {
        if (FindPlayerByUID(playerUID) is { } known)
        {
            known.connectionState = BlackboardPlayer.ConnectionState.Connected;
            known.PrepareForReconnection();
        }
        else if (!TakeSeat(playerUID, displayName))
        {
            return false;
        }
        SendPlayerMessage(playerUID, new BlackboardMessage { type = BlackboardMessageType.Initialise });
        foreach (var mission in m_unlockedMissions)
            SendPlayerMessage(playerUID, new BlackboardMessage { type = BlackboardMessageType.UnlockMission, dataString = mission });
        return true;
    }

    bool TakeSeat(int playerUID, string? displayName)
    {
        var player = new BlackboardPlayer(playerUID);
        player.PrepareForNewGame(m_mission);
        player.avatar = ItemManager.Instance?.GetItemSet("avatar")?.itemsList is [var first, ..] ? first.Name : "";

        // Players who have restarted the game have another number, but the same name: their old seat need not be kept any longer. Friends may share a name, so
        // only one seat is given up.
        var seat = m_players.FindIndex(other => other is { connectionState: BlackboardPlayer.ConnectionState.Lost, lostTime: > float.NegativeInfinity }
            && other.displayName == displayName);
        if (seat >= 0) m_players[seat].lostTime = float.NegativeInfinity;
        if (m_players.Count < MAX_PLAYERS)
        {
            m_players.Add(player);
            return true;
        }

        // Takes the player's own old seat first, then one that somebody has left on purpose, and finally that of somebody whose connection was lost.
        if (seat < 0) seat = m_players.FindIndex(static other => other.connectionState == BlackboardPlayer.ConnectionState.ManualQuit);
        if (seat < 0) seat = m_players.FindIndex(IsFree);
        if (seat < 0) return false;
        m_players[seat] = player;
        return true;
    }

    public bool HasFreePlayerSlot() => m_players.Count < MAX_PLAYERS || m_players.Exists(IsFree);

    public void RemoveDisconnectedPlayers()
    {
        if (m_players.RemoveAll(HasLeft) > 0) SetDirty(0);
    }

    /// <summary>Called when a player's connection is gone. They keep their seat, unless they have left on purpose.</summary>
    public void RemovePlayer(int playerUID)
    {
        if (FindPlayerByUID(playerUID) is not { } player) return;
        if (player.connectionState == BlackboardPlayer.ConnectionState.ManualQuit) m_players.Remove(player);
        else (player.connectionState, player.lostTime) = (BlackboardPlayer.ConnectionState.Lost, Time.RealNow);
        EndPauseOf(player);
        SetDirty(0);
    }

    public void SetPlayerDisplayName(int playerUID, string displayName) => Change(playerUID, player => player.displayName = displayName);

    public void SetPlayerOnlinePlayerId(int playerUID, string onlinePlayerId) => Change(playerUID, player => player.onlinePlayerId = onlinePlayerId);

    public void SetPlayerAvatarName(int playerUID, string avatarName)
    {
        if (FindPlayerByUID(playerUID) is { } player && player.avatar != avatarName) Change(playerUID, changed => changed.avatar = avatarName);
    }

    public void SetPlayerState(int playerUID, BlackboardPlayer.State state) => Change(playerUID, player => player.state = state);

    public void SetAllPlayerStates(BlackboardPlayer.State state)
    {
        foreach (var player in m_players) player.state = state;
        SetDirty(0);
    }

    public BlackboardPlayer.ConnectionState GetPlayerConnectionState(int playerUID) =>
        FindPlayerByUID(playerUID)?.connectionState ?? BlackboardPlayer.ConnectionState.None;

    public void SetPlayerConnectionState(int playerUID, BlackboardPlayer.ConnectionState connectionState) => Change(playerUID, player =>
    {
        player.connectionState = connectionState;
        EndPauseOf(player);
    });

    public void SetPingTime(int playerUID, float requestTime, float ping)
    {
        if (FindPlayerByUID(playerUID) is { } player) (player.lastPingResponse, player.ping) = (requestTime, ping);
    }

    public void SetPingState(int playerUID, BlackboardPlayer.PingState pingState)
    {
        if (FindPlayerByUID(playerUID) is not { } player || player.pingState == pingState) return;
        player.pingState = pingState;
        SetDirty(LAZY_SEND_DELAY_PINGSTATE);
    }

    // ---- messages: only for players who are still there, or they would pile up and travel with every update ----

    public void SendPlayerMessage(int playerUID, BlackboardMessage msg) => Change(playerUID, player => Queue(player, msg));

    public void BroadcastPlayerMessage(BlackboardMessage msg)
    {
        foreach (var player in m_players) Queue(player, msg);
        SetDirty(0);
    }

    static void Queue(BlackboardPlayer player, BlackboardMessage msg)
    {
        if (HasLeft(player)) return;
        if (IsLine(msg) && ListUtils.Count(player.messages, IsLine) >= MOST_UNREAD_LINES) player.messages.RemoveAt(player.messages.FindIndex(IsLine));
        player.messages.Add(msg);
    }

    static bool IsLine(BlackboardMessage msg) => msg.type == BlackboardMessageType.Speech;

    /// <param name="fromPlayerUID">The speaker. They also get the line, so that their own device can show it.</param>
    /// <param name="toPlayerUID">0 for everybody.</param>
    /// <param name="speechText">The line that the player says.</param>
    /// <param name="speechParameter">Name of the player whom the line is about, if any.</param>
    public void HandleSpeech(int fromPlayerUID, int toPlayerUID, string speechText, string speechParameter)
    {
        var msg = new BlackboardMessage
        {
            type = BlackboardMessageType.Speech, dataString = speechText, extraDataString = speechParameter,
            dataInt = fromPlayerUID
        };
        if (toPlayerUID == BlackboardPlayer.INVALID_UID)
        {
            BroadcastPlayerMessage(msg);
            return;
        }
        SendPlayerMessage(toPlayerUID, msg);
        if (toPlayerUID != fromPlayerUID) SendPlayerMessage(fromPlayerUID, msg);
    }

    public void RemovePlayerMessage(int playerUID, int messageId) => FindPlayerByUID(playerUID)?.messages.RemoveAll(msg => msg.Id == messageId);
}
