namespace Vornhale.Game;

/// <summary>As far as one gets in a given time.</summary>
public sealed class Mission_TimeTrial : Mission_Singleplayer
{
    public float gameBaseDuration = 60;

    public override bool ShowDistanceSigns => false;

    public override bool ShowBestDistanceSign => true;

    public override LeaderboardUnits Units => LeaderboardUnits.Metre;

    protected override void OnUpdateMission() { }
}
