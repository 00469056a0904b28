namespace Vornhale.Game;

/// <summary>As long as one lasts without doing any of these, with the hunter behind.</summary>
public sealed class Mission_TimeChallenge : Mission_Singleplayer
{
    /// <summary>The first one reached ends the run.</summary>
    public Challenge[] failChallenges = [];
    public float threatStartDistance = -200;

    public override bool ShowDistanceSigns => false;

    public override bool ShowBestDistanceSign => false;

    public override LeaderboardUnits Units => LeaderboardUnits.Second;

    protected override void OnStartMission()
    {
        base.OnStartMission();
        WatchFor(failChallenges);
    }

    protected override void OnUpdateMission()
    {
        if (Player.Instance is not Player_Dead) AddScoreFloat(Time.Delta * 1000);
        FinishAfterSlip();
    }

    public override void InvokeSpawnPlayer()
    {
        base.InvokeSpawnPlayer();
        Location.Instance?.SpawnThreat(StartPos.X + threatStartDistance);
    }
}
