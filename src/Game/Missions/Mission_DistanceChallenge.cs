namespace Vornhale.Game;

/// <summary>Get as far as possible without doing anything forbidden.</summary>
public sealed class Mission_DistanceChallenge : Mission_Singleplayer
{
    /// <summary>What is forbidden: the run ends when the first of these challenges is completed.</summary>
    public Challenge[] failChallenges = [];

    float m_lastDistance;

    public override bool ShowDistanceSigns => true;

    public override bool ShowBestDistanceSign => true;

    public override LeaderboardUnits Units => LeaderboardUnits.Metre;

    protected override void OnStartMission()
    {
        base.OnStartMission();
        m_lastDistance = 0;
        WatchFor(failChallenges);
    }

    protected override void OnUpdateMission()
    {
        AddScoreFloat(CurrentDistance - m_lastDistance);
        m_lastDistance = CurrentDistance;
        FinishAfterSlip();
    }
}
