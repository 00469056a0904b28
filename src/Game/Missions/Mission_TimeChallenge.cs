namespace Vornhale.Game;

/// <summary>Last as long as possible with the hunter behind, and without doing anything forbidden.</summary>
public sealed class Mission_TimeChallenge : Mission_Singleplayer
{
    /// <summary>What is forbidden: the run ends when the first of these challenges is completed.</summary>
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
