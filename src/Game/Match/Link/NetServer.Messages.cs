namespace Vornhale.Game;

// What players ask of the host.
public sealed partial class NetServer
{
    /// <summary>Lines that somebody may say one after the other; each second he has one more.</summary>
    const float LinesAtOnce = 14;

    readonly Dictionary<int, (float Said, float Time)> m_chatter = [];

    /// <summary>All that is stored travels with every update. More than this is never shown, and no name of a thing is as long.</summary>
    static string Cut(string? text) => ForeignText.Line(text ?? "", ForeignText.LongestLine);

    [NetMsgHandler(NetMessageType.NegotiateConnection)]
    void Msg_NegotiateConnection(byte protocolVersion, string protocolUserData, int playerUID, string extraData)
    {
        if (Admit(protocolVersion, playerUID, extraData ?? "") is { } reason)
        {
            Send(NetMessageType.RejectConnection, NetMessageRecipient.All, playerUID, (byte)reason);
            return;
        }
        m_msgImpl?.OnConnectionAccepted(protocolUserData, playerUID);
        Send(NetMessageType.AcceptConnection, NetMessageRecipient.All, playerUID);
    }

    /// <summary>Null when he is in, otherwise why not.</summary>
    NetRejectConnectionReason? Admit(byte protocolVersion, int playerUID, string extraData)
    {
        if (protocolVersion != NetManager.PROTOCOL_VERSION || playerUID == BlackboardPlayer.INVALID_UID || Read(extraData) is not { } about)
            return NetRejectConnectionReason.VersionMismatch;

        // His seat is taken: by somebody else, or by himself, if the host has not yet noticed that his old connection is gone.
        if (m_msgImpl is { } impl && (playerUID == NetManager.LocalPlayerUID || impl.IsTakenByAnother(playerUID))) return NetRejectConnectionReason.Kicked;
        if (!m_serverBlackboard.AddPlayer(playerUID)) return NetRejectConnectionReason.ServerFull;
        m_serverBlackboard.SetPlayerConnectionState(playerUID, BlackboardPlayer.ConnectionState.Connected);
        m_serverBlackboard.SetPlayerDisplayName(playerUID, ForeignText.Name(about.PlayerName));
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
        // A mission that the game does not have would end the match for everybody.
        if (m_serverBlackboard.ScreenState is not (BlackboardScreenState.Lobby or BlackboardScreenState.Podium)) return;
        if (ListUtils.FindByName(MissionManager.Instance?.multiplayerMissions ?? [], missionName ?? "") is { } mission)
            m_serverBlackboard.SetMission(mission.Name);
    }

    [NetMsgHandler(NetMessageType.VoteForMission)]
    void Msg_VoteForMission(int uid, string missionName) => m_serverBlackboard.VoteForMission(uid, Cut(missionName));

    [NetMsgHandler(NetMessageType.RequestStartGame)]
    void Msg_RequestStartGame(int uid)
    {
        if (m_serverBlackboard is { ScreenState: BlackboardScreenState.Lobby, Players.Count: > 1 })
            m_serverBlackboard.SetScreenState(BlackboardScreenState.Countdown);
    }

    [NetMsgHandler(NetMessageType.CancelStartGame)]
    void Msg_CancelStartGame(int uid)
    {
        if (m_serverBlackboard.ScreenState != BlackboardScreenState.Countdown) return;
        m_serverBlackboard.SetCountdownCancelPlayer(uid);
        m_serverBlackboard.SetScreenState(BlackboardScreenState.Lobby);
    }

    [NetMsgHandler(NetMessageType.SetMissionUnlocked)]
    void Msg_SetMissionUnlocked(int uid, string itemName) => m_serverBlackboard.SetMissionUnlocked(uid, itemName ?? "");

    [NetMsgHandler(NetMessageType.ChallengeComplete)]
    void Msg_ChallengeComplete(int uid, string challengeName) => m_serverBlackboard.SetPlayerChallengeComplete(uid, challengeName ?? "");

    [NetMsgHandler(NetMessageType.AddPoints)]
    void Msg_AddPoints(int uid, int points) => m_serverBlackboard.AddPoints(uid, points);

    [NetMsgHandler(NetMessageType.PowerupPickedUp)]
    void Msg_PowerupPickedUp(int uid, string powerupName) => m_serverBlackboard.GivePowerupToPlayer(uid, Cut(powerupName));

    [NetMsgHandler(NetMessageType.PowerupUsed)]
    void Msg_PowerupUsed(int uid, int targetPlayerUID) => m_serverBlackboard.ApplyPlayerPowerup(uid, targetPlayerUID);

    [NetMsgHandler(NetMessageType.PlayerDead)]
    void Msg_PlayerDead(int uid) => m_serverBlackboard.SetPlayerDead(uid);

    [NetMsgHandler(NetMessageType.SendSpeech)]
    void Msg_SendSpeech(int uid, int toPlayerUID, string speechText, string speechParameter)
    {
        if (!MaySay(uid)) return;
        m_serverBlackboard.HandleSpeech(uid, toPlayerUID, Cut(speechText), ForeignText.Name(speechParameter ?? ""));
    }

    /// <summary>Whether a player may say another line. Each goes to everybody, and everybody answers it: one who talks without end would flood the
    /// match.</summary>
    bool MaySay(int uid)
    {
        var (said, time) = m_chatter.GetValueOrDefault(uid);
        said = MathF.Max(0, said - (Time.RealNow - time));
        var isFree = said + 1 <= LinesAtOnce;
        m_chatter[uid] = (isFree ? said + 1 : said, Time.RealNow);
        return isFree;
    }

    [NetMsgHandler(NetMessageType.MessageRead)]
    void Msg_MessageRead(int uid, int messageId) => m_serverBlackboard.RemovePlayerMessage(uid, messageId);

    [NetMsgHandler(NetMessageType.IsPaused)]
    void Msg_IsPaused(bool paused, int uid, NetPauseReason reason) => m_serverBlackboard.SetIsPaused(paused, uid, reason);

    [NetMsgHandler(NetMessageType.PingResponse)]
    void Msg_PingResponse(int uid, float requestTime) => m_serverBlackboard.SetPingTime(uid, requestTime, Time.RealNow - requestTime);
}
