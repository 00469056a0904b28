namespace Vornhale.Game;

// Who gains and who loses: dares, points, powerups and places.
public sealed partial class ServerBlackboard
{
    public void SetChallenge(string challengeName, float duration, bool challengeFailOnComplete, bool challengeIsFinal) { }

    public void SetPlayerChallengeComplete(int playerUID, string challengeName) { }

    public override bool IsChallengeResolved() => false;

    public void CalculateChallengeResults() { }

    public void AddChallengePointsAndReset() { }

    public void AddPoints(int playerUID, int points) { }

    public void GivePowerupToPlayer(int playerUID, string powerupName) { }

    public void ApplyPlayerPowerup(int playerUID, int targetPlayerUID) { }

    public void SetPlayerDead(int playerUID) { }

    public bool AreAllPlayersDead() => false;

    public void CalculateGamePlacements() { }
}
