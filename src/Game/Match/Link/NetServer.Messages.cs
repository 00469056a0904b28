namespace Vornhale.Game;

// How the host handles messages from players.
public sealed partial class NetServer
{
    /// <summary>Seconds until a refused pause is answered, as a minimised window asks again after each answer.</summary>
    const float PauseRefusalDelay = 0.5f;

    readonly Dictionary<int, Acquaintance> m_acquaintances = [];

    /// <summary>
    /// What the host remembers about the player whose message is being handled. The player is identified by the connection, not by the UID in the message: new
    /// players send 0 there, and anybody could do the same to pass for somebody else.
    /// </summary>
    Acquaintance Speaker => Know(m_msgImpl?.Sender?.UID ?? NetManager.LocalPlayerUID);

    Acquaintance Know(int uid) => m_acquaintances.TryGetValue(uid, out var known) ? known : m_acquaintances[uid] = new Acquaintance();

    /// <summary>Shortens a text that a player has sent, as everything that is stored is sent again with every update.</summary>
    static string Cut(string? text) => ForeignText.Line(text ?? "", ForeignText.LongestLine);

    [NetMsgHandler(NetMessageType.NegotiateConnection)]
    void Msg_NegotiateConnection(byte protocolVersion, string protocolUserData, int playerUID, string extraData)
    {
        // Strangers who ask with somebody else's UID get no answer. Every answer names the UID and goes to everybody, so a refusal could turn away the player
        // to whom it belongs.
        var about = Read(extraData ?? "");
        if (m_msgImpl?.Sender?.MayAsk() == false || m_acquaintances.GetValueOrDefault(playerUID)?.secret is { } secret && secret != (about?.Secret ?? ""))
            return;

        if (Admit(protocolVersion, playerUID, about) is { } reason)
        {
            Send(NetMessageType.RejectConnection, NetMessageRecipient.All, playerUID, (byte)reason);
            return;
        }
        m_msgImpl?.OnConnectionAccepted(protocolUserData, playerUID);
        Send(NetMessageType.AcceptConnection, NetMessageRecipient.All, playerUID);
    }

    /// <summary>Lets a player join. Returns null if that has worked, otherwise the reason for refusing.</summary>
    NetRejectConnectionReason? Admit(byte protocolVersion, int playerUID, NetNegotiationData? about)
    {
        if (protocolVersion != NetManager.PROTOCOL_VERSION || playerUID == BlackboardPlayer.INVALID_UID || about is null)
            return NetRejectConnectionReason.VersionMismatch;

        // Older versions of the game send no secret. Then only the address tells whether this is the same player, who may be back before the host has noticed
        // that the connection was lost.
        if (about.Secret.Length == 0 && m_msgImpl is { } impl && impl.IsTakenByAnother(playerUID)) return NetRejectConnectionReason.Kicked;
        var name = ForeignText.Name(about.PlayerName);
        if (!m_serverBlackboard.AddPlayer(playerUID, name)) return NetRejectConnectionReason.ServerFull;
        Know(playerUID).secret = about.Secret;
        m_serverBlackboard.SetPlayerConnectionState(playerUID, BlackboardPlayer.ConnectionState.Connected);
        m_serverBlackboard.SetPlayerDisplayName(playerUID, name);
        m_serverBlackboard.SetPlayerAvatarName(playerUID, Cut(about.AvatarName));
        return null;
    }

    static NetNegotiationData? Read(string extraData)
    {
        try
        {
            if (Json.Parse(extraData) is not Dictionary<string, object?> table) return null;
            var about = new NetNegotiationData();
            about.FromHashtable(table);
            return about;
        }
        catch (FormatException)
        {
            return null;
        }
    }

    [NetMsgHandler(NetMessageType.UserQuitting)]
    void Msg_UserQuitting(int uid) => m_serverBlackboard.SetPlayerConnectionState(uid, BlackboardPlayer.ConnectionState.ManualQuit);

    [NetMsgHandler(NetMessageType.SetPlayerDisplayName)]
    void Msg_SetPlayerDisplayName(int uid, string name) => m_serverBlackboard.SetPlayerDisplayName(uid, ForeignText.Name(name ?? ""));

    [NetMsgHandler(NetMessageType.SetPlayerOnlinePlayerId)]
    void Msg_SetPlayerOnlinePlayerId(int uid, string id) => m_serverBlackboard.SetPlayerOnlinePlayerId(uid, Cut(id));

    [NetMsgHandler(NetMessageType.SetPlayerAvatarName)]
    void Msg_SetPlayerAvatarName(int uid, string avatar) => m_serverBlackboard.SetPlayerAvatarName(uid, Cut(avatar));

    [NetMsgHandler(NetMessageType.SetPlayerState)]
    void Msg_SetPlayerState(int uid, BlackboardPlayer.State state) => m_serverBlackboard.SetPlayerState(uid, state);

    [NetMsgHandler(NetMessageType.SetMission)]
    void Msg_SetMission(int uid, string missionName)
    {
        // Ignores missions that the game does not have, as they would end the match for everybody.
        if (m_serverBlackboard.ScreenState is not (BlackboardScreenState.Lobby or BlackboardScreenState.Podium)) return;
        if (ListUtils.FindByName(MissionManager.Instance?.multiplayerMissions ?? [], missionName ?? "") is { } mission)
            m_serverBlackboard.SetMission(mission.Name);
    }

    [NetMsgHandler(NetMessageType.VoteForMission)]
    void Msg_VoteForMission(int uid, string missionName) => m_serverBlackboard.VoteForMission(uid, Cut(missionName));

    [NetMsgHandler(NetMessageType.RequestStartGame)]
    void Msg_RequestStartGame(int uid)
    {
        if (m_serverBlackboard is { ScreenState: BlackboardScreenState.Lobby, HasEnoughPlayers: true })
            m_serverBlackboard.SetScreenState(BlackboardScreenState.Countdown);
    }

    [NetMsgHandler(NetMessageType.CancelStartGame)]
    void Msg_CancelStartGame(int uid)
    {
        // The host's own player may stop as many countdowns as they like: it is their match.
        if (m_serverBlackboard.ScreenState != BlackboardScreenState.Countdown
            || (m_msgImpl is not null && !Speaker.MayStopCountdown(m_serverBlackboard.MissionStartTime))) return;
        Speaker.HasStoppedCountdown(m_serverBlackboard.MissionStartTime);
        m_serverBlackboard.SetCountdownCancelPlayer(uid);
        m_serverBlackboard.SetScreenState(BlackboardScreenState.Lobby);
    }

    [NetMsgHandler(NetMessageType.SetMissionUnlocked)]
    void Msg_SetMissionUnlocked(int uid, string itemName) => m_serverBlackboard.SetMissionUnlocked(uid, itemName ?? "");

    [NetMsgHandler(NetMessageType.ChallengeComplete)]
    void Msg_ChallengeComplete(int uid, string challengeName) => m_serverBlackboard.SetPlayerChallengeComplete(uid, challengeName ?? "");

    /// <summary>Players report each hat that they find, and points that they lose. Points for dares are worked out here.</summary>
    [NetMsgHandler(NetMessageType.AddPoints)]
    void Msg_AddPoints(int uid, int points)
    {
        if (points > 0 && !(m_serverBlackboard.HasPointsOnTheWay && Speaker.hats.Take())) return;
        m_serverBlackboard.AddPoints(uid, Math.Min(points, 1));
    }

    [NetMsgHandler(NetMessageType.PowerupPickedUp)]
    void Msg_PowerupPickedUp(int uid, string powerupName)
    {
        if (Speaker.parcels.Take()) m_serverBlackboard.GivePowerupToPlayer(uid, Cut(powerupName));
    }

    [NetMsgHandler(NetMessageType.PowerupUsed)]
    void Msg_PowerupUsed(int uid, int targetPlayerUID) => m_serverBlackboard.ApplyPlayerPowerup(uid, targetPlayerUID);

    [NetMsgHandler(NetMessageType.PlayerDead)]
    void Msg_PlayerDead(int uid) => m_serverBlackboard.SetPlayerDead(uid);

    [NetMsgHandler(NetMessageType.SendSpeech)]
    void Msg_SendSpeech(int uid, int toPlayerUID, string speechText, string speechParameter)
    {
        if (Speaker.lines.Take()) m_serverBlackboard.HandleSpeech(uid, toPlayerUID, Cut(speechText), ForeignText.Name(speechParameter ?? ""));
    }

    [NetMsgHandler(NetMessageType.MessageRead)]
    void Msg_MessageRead(int uid, int messageId) => m_serverBlackboard.RemovePlayerMessage(uid, messageId);

    [NetMsgHandler(NetMessageType.IsPaused)]
    void Msg_IsPaused(bool paused, int uid, NetPauseReason reason)
    {
        if (paused && !Speaker.MayPause)
        {
            // The player's own screen now shows a pause that nobody else has. The next update ends it.
            m_serverBlackboard.SetDirty(PauseRefusalDelay);
            return;
        }
        if (!paused && m_serverBlackboard is { IsPaused: true, PausePlayerUID: var pauser } && pauser != uid) Know(pauser).HasBeenInterrupted();
        m_serverBlackboard.SetIsPaused(paused, uid, reason);
    }

    [NetMsgHandler(NetMessageType.PingResponse)]
    void Msg_PingResponse(int uid, float requestTime) => m_serverBlackboard.SetPingTime(uid, requestTime, Time.RealNow - requestTime);
}
