namespace Vornhale.Game;

/// <summary>One goal after another, each against the clock.</summary>
public sealed class Mission_ChallengeAttack : Mission_Singleplayer
{
    public enum State { Starting = 0, ChallengeActive = 1, ChallengeFinished = 2, ChallengeHiding = 3 }

    public float startDelay = 3;
    public float challengeFinishDuration = 3, challengeHideDuration = 0.5f;
    public int scorePerChallenge = 100;

    /// <summary>Seconds that must be left for a bonus.</summary>
    public float minTimeForBonus = 5;
    public FloatRange timeBonusScoreRange = new(100, 1000);

    public override bool ShowDistanceSigns => true;

    public override bool ShowBestDistanceSign => false;

    protected override void OnUpdateMission() { }
}
