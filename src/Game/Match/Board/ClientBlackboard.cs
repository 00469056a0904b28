namespace Vornhale.Game;

/// <summary>A player's side of the match.</summary>
public sealed class ClientBlackboard : Blackboard
{
    public BlackboardPlayer? GetLocalPlayer() => null;

    public bool IsPlayerDead(int playerUID) => true;

    public int GetPoints() => 0;

    public void SetPlayerState(BlackboardPlayer.State state) { }

    public void SetPlayerDead() { }

    public void SetIsPaused(bool isPaused, NetPauseReason pauseReason) { }

    public void SetMission(string missionName) { }

    public void RequestStartGame() { }

    public void CancelStartGame() { }

    public void SetChallengeComplete(string challengeName) { }

    public void AddPoints(int points) { }

    public void SetPowerupPickedUp(string powerupName) { }

    public void SetPowerupUsed(int targetPlayerUID) { }

    public void SendSpeech(int targetPlayerUID, string speechText, string speechParameter) { }
}
