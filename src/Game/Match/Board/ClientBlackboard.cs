namespace Vornhale.Game;

/// <summary>A player's copy of the match, kept up to date by the host. To change anything, ask the host.</summary>
public sealed class ClientBlackboard : Blackboard
{
    // What the host remembers about the local player. Also kept here, so that the game knows what the host would refuse.
    Acquaintance m_self = new();
    bool m_isValid, m_hasResumed;
    float m_deserialiseTime;
    NetClient? m_client;

    public NetClient? Client => m_client ??= Object.Get<NetClient>();

    /// <summary>Whether the host has sent the match yet.</summary>
    public bool IsValid => m_isValid;

    // ---- the local player ----

    /// <summary>The local player's record; a blank one, with UID 0, until the host has sent it.</summary>
    public BlackboardPlayer GetLocalPlayer() => FindPlayerByUID(NetManager.LocalPlayerUID) ?? new BlackboardPlayer(BlackboardPlayer.INVALID_UID);

    public string GetPlayerDisplayName() => GetLocalPlayer().displayName;

    public string GetPlayerAvatarName() => GetLocalPlayer().avatar;

    public BlackboardPlayer.State GetPlayerState() => GetLocalPlayer().state;

    public int GetPoints() => GetLocalPlayer().gamePoints;

    public bool HasVotedForMission(string missionName) => GetLocalPlayer().votedMissionName == missionName;

    /// <summary>The powerup that the local player holds; null if there is none.</summary>
    public Powerup? GetPowerup() => GetLocalPlayer().powerupName is { Length: > 0 } name ? PowerupManager.Instance?.FindPowerup(name) : null;

    public List<BlackboardMessage> GetLocalMessages() => GetLocalPlayer().messages;

    /// <param name="playerUID">0 for the local player.</param>
    public bool IsPlayerDead(int playerUID) =>
        (playerUID == BlackboardPlayer.INVALID_UID ? GetLocalPlayer() : FindPlayerByUID(playerUID)) is not { isDead: false };

    /// <summary>Whether the local player has paused the match.</summary>
    public bool IsPausedHere => IsPaused && m_pausePlayerUID == NetManager.LocalPlayerUID;

    /// <summary>
    /// Whether the local player may pause the match. If somebody else has ended the player's last pause, the host refuses another one for a while.
    /// </summary>
    public bool MayPause => m_self.MayPause;

    /// <summary>
    /// Whether the local player may stop the countdown. Between two rides, the host allows it only a few times, but its own player may always do it.
    /// </summary>
    public bool MayStopCountdown => NetServer.Instance is { IsHosting: true } || m_self.MayStopCountdown(m_missionStartTime);

    public string GetPausePlayerName() => IsPaused && FindPlayerByUID(m_pausePlayerUID) is { } player ? player.displayName : "";

    // ---- time ----

    public float GetTimeSinceDeserialise() => Time.Now - m_deserialiseTime;

    /// <summary>The host's clock, worked out from its last update.</summary>
    public override float GetCurrentGameTime() => m_lastUpdateTime + GetTimeSinceDeserialise();

    public override bool IsChallengeResolved() => HasChallenge && m_challengeIsResolved;

    // ---- updates ----

    public override void Reset()
    {
        base.Reset();
        m_isValid = false;
        m_deserialiseTime = 0;
    }

    /// <summary>Forgets what the last host remembered about the player. Called before connecting to another host.</summary>
    internal void MeetHost() => m_self = new Acquaintance();

    /// <summary>
    /// Reads an update from the host. Players who are known already keep their objects, so that their messages remember whether they were read.
    /// </summary>
    public void Deserialise(NetReader reader)
    {
        var (wasPausedHere, wasCounting) = (IsPausedHere && m_screenState == BlackboardScreenState.Pause, m_screenState == BlackboardScreenState.Countdown);
        m_isValid = true;
        m_serverName = reader.ReadString();
        m_lastUpdateTime = reader.ReadFloat();
        m_screenState = (BlackboardScreenState)reader.ReadByte();
        m_countdown = reader.ReadInt();
        m_countdownCancelPlayerUID = reader.ReadInt();
        m_missionName = reader.ReadString();
        m_missionStartTime = reader.ReadFloat();
        m_challengeName = reader.ReadString();
        m_challengeEndTime = reader.ReadFloat();
        m_challengeFailOnComplete = reader.ReadBool();
        m_challengeIsFinal = reader.ReadBool();
        m_challengeIsResolved = reader.ReadBool();
        m_enablePowerups = reader.ReadBool();
        ReadPlayers(reader);
        m_pausePlayerUID = reader.ReadInt();
        m_deserialiseTime = Time.Now;
        if (wasPausedHere && !IsPausedHere && !m_hasResumed) m_self.HasBeenInterrupted();
        if (wasCounting && m_screenState == BlackboardScreenState.Lobby && m_countdownCancelPlayerUID == NetManager.LocalPlayerUID)
            m_self.HasStoppedCountdown(m_missionStartTime);
    }

    void ReadPlayers(NetReader reader)
    {
        foreach (var player in m_players) player.isReferenced = false;
        for (var left = reader.ReadByte(); left > 0; left--)
        {
            var uid = reader.ReadInt();
            var player = FindPlayerByUID(uid);
            if (player is null) m_players.Add(player = new BlackboardPlayer(uid));
            player.Deserialise(reader);
            player.isReferenced = true;
        }
        m_players.RemoveAll(player => !player.isReferenced);
    }

    // ---- requests ----

    void Send(NetMessageType messageType, params object?[] args) => Client?.Send(messageType, args);

    public void SetPlayerDisplayName(string displayName)
    {
        if (GetLocalPlayer() is var player && player.displayName != displayName) Send(NetMessageType.SetPlayerDisplayName, player.uid, displayName);
    }

    public void SetPlayerOnlinePlayerId(string onlinePlayerId)
    {
        if (GetLocalPlayer() is var player && player.onlinePlayerId != onlinePlayerId) Send(NetMessageType.SetPlayerOnlinePlayerId, player.uid, onlinePlayerId);
    }

    public void SetPlayerAvatarName(string avatarName)
    {
        if (GetLocalPlayer() is var player && player.avatar != avatarName) Send(NetMessageType.SetPlayerAvatarName, player.uid, avatarName);
    }

    public void SetPlayerState(BlackboardPlayer.State state)
    {
        if (GetLocalPlayer() is var player && player.state != state) Send(NetMessageType.SetPlayerState, player.uid, (byte)state);
    }

    public void SetMission(string missionName) => Send(NetMessageType.SetMission, GetLocalPlayer().uid, missionName);

    public void VoteForMission(string missionName) => Send(NetMessageType.VoteForMission, GetLocalPlayer().uid, missionName);

    public void RequestStartGame() => Send(NetMessageType.RequestStartGame, GetLocalPlayer().uid);

    public void CancelStartGame() => Send(NetMessageType.CancelStartGame, GetLocalPlayer().uid);

    public void SetMissionUnlocked(Item item) => Send(NetMessageType.SetMissionUnlocked, GetLocalPlayer().uid, item.Name);

    public void SetChallengeComplete(string challengeName) => Send(NetMessageType.ChallengeComplete, GetLocalPlayer().uid, challengeName);

    /// <param name="points">Less than 0 for a loss.</param>
    public void AddPoints(int points) => Send(NetMessageType.AddPoints, GetLocalPlayer().uid, points);

    public void SetPowerupPickedUp(Powerup powerup) => Send(NetMessageType.PowerupPickedUp, GetLocalPlayer().uid, powerup.Name);

    /// <param name="targetPlayerUID">0 if nobody was chosen.</param>
    public void SetPowerupUsed(int targetPlayerUID) => Send(NetMessageType.PowerupUsed, GetLocalPlayer().uid, targetPlayerUID);

    public void SetPlayerDead() => Send(NetMessageType.PlayerDead, GetLocalPlayer().uid);

    /// <param name="targetPlayerUID">0 for everybody.</param>
    /// <param name="speechText">The line that the player says.</param>
    /// <param name="speechParameter">Name of the player whom the line is about, if any.</param>
    public void SendSpeech(int targetPlayerUID, string speechText, string speechParameter) =>
        Send(NetMessageType.SendSpeech, GetLocalPlayer().uid, targetPlayerUID, speechText, speechParameter);

    public void SetMessageRead(BlackboardMessage message)
    {
        if (message.isRead) return;
        Send(NetMessageType.MessageRead, GetLocalPlayer().uid, message.Id);
        message.isRead = true;
    }

    public void SetIsPaused(bool isPaused, NetPauseReason pauseReason)
    {
        m_hasResumed = !isPaused;
        Send(NetMessageType.IsPaused, isPaused, GetLocalPlayer().uid, (byte)pauseReason);
    }
}
