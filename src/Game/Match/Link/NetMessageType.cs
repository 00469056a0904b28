namespace Vornhale.Game;

/// <summary>What a message says. Messages up to 190 go to the host, those from 200 on to the players.</summary>
public enum NetMessageType : byte
{
    NegotiateConnection = 100,
    UserQuitting = 101,
    SetPlayerDisplayName = 110,
    SetPlayerOnlinePlayerId = 111,
    SetPlayerAvatarName = 112,
    SetPlayerState = 113,
    SetMission = 119,
    VoteForMission = 120,
    RequestStartGame = 121,
    CancelStartGame = 122,
    SetMissionUnlocked = 123,
    ChallengeComplete = 130,
    AddPoints = 131,
    PowerupPickedUp = 140,
    PowerupUsed = 141,
    PlayerDead = 150,
    SendSpeech = 160,
    MessageRead = 170,
    IsPaused = 180,
    PingResponse = 190,
    AcceptConnection = 200,
    RejectConnection = 201,
    ServerQuitting = 202,
    BlackboardUpdate = 210,
    PingRequest = 220,
}
