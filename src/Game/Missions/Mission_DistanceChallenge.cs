namespace Vornhale.Game;

/// <summary>As far as one gets without doing any of these.</summary>
public sealed class Mission_DistanceChallenge : Mission_Singleplayer
{
    /// <summary>The first one reached ends the run.</summary>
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
