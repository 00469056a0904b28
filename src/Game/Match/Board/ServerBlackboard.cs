namespace Vornhale.Game;

/// <summary>The match itself: only here does it change, and whatever changes is sent to everybody. Its rules are in the other part.</summary>
public sealed partial class ServerBlackboard : Blackboard
{
    public const float LAZY_SEND_DELAY_ADDPOINTS = 0.3f, LAZY_SEND_DELAY_PINGSTATE = 1;

    readonly List<string> m_unlockedMissions = [];
    Mission_Multiplayer? m_mission;
    NetServer? m_server;

    public NetServer? Server => m_server ??= Object.Get<NetServer>();

    public List<string> UnlockedMissions => m_unlockedMissions;

    public override float GetCurrentGameTime() => 0;

    public float GetElapsedGameTime() => GetCurrentGameTime();

    public float GetElapsedRealTime() => 0;

    public float ScreenStateGameTime => 0;

    public float ScreenStateRealTime => 0;

    public void SetDirty(float timeUntilSend) { }

    public void SetScreenState(BlackboardScreenState screenState) { }

    public void SetCountdown(int countdown) { }

    public void SetCountdownCancelPlayer(int playerUID) { }

    public void SetMission(string missionName) { }

    public void VoteForMission(int playerUID, string missionName) { }

    public void SetMissionUnlocked(int playerUID, string missionName) { }

    public void PrepareForNewGame(Mission_Multiplayer mission) => m_mission = mission;

    public bool IsLoadingComplete() => m_mission is null;

    public bool AddPlayer(int playerUID) => false;

    public void SendPlayerMessage(int playerUID, BlackboardMessage msg) { }

    public void BroadcastPlayerMessage(BlackboardMessage msg) { }

    public void HandleSpeech(int fromPlayerUID, int toPlayerUID, string speechText, string speechParameter) { }

    public void RemovePlayerMessage(int playerUID, int messageId) { }

    public bool HasFreePlayerSlot() => true;

    public void RemoveDisconnectedPlayers() { }

    public void RemovePlayer(int playerUID) { }

    public void SetPlayerDisplayName(int playerUID, string displayName) { }

    public void SetPlayerOnlinePlayerId(int playerUID, string onlinePlayerId) { }

    public void SetPlayerAvatarName(int playerUID, string avatarName) { }

    public void SetPlayerState(int playerUID, BlackboardPlayer.State state) { }

    public void SetAllPlayerStates(BlackboardPlayer.State state) { }

    public BlackboardPlayer.ConnectionState GetPlayerConnectionState(int playerUID) => BlackboardPlayer.ConnectionState.None;

    public void SetPlayerConnectionState(int playerUID, BlackboardPlayer.ConnectionState connectionState) { }

    public void SetIsPaused(bool isPaused, int playerUID, NetPauseReason pauseReason) { }

    public void SetPingTime(int playerUID, float requestTime, float ping) { }

    public void SetPingState(int playerUID, BlackboardPlayer.PingState pingState) { }

    public void SetEnablePowerups(bool enable) { }
}
