namespace Vornhale.Game;

/// <summary>A mode that ends when its time is up.</summary>
public interface ITimedMission
{
    float SecondsLeft { get; }
}

/// <summary>Get as far as possible in a given time.</summary>
public sealed class Mission_TimeTrial : Mission_Singleplayer, ITimedMission
{
    public float gameBaseDuration = 60;

    float m_lastDistance;

    public float SecondsLeft { get; private set; }

    public override bool ShowDistanceSigns => false;

    public override bool ShowBestDistanceSign => true;

    public override LeaderboardUnits Units => LeaderboardUnits.Metre;

    protected override void OnStartMission()
    {
        base.OnStartMission();
        (m_lastDistance, SecondsLeft) = (0, gameBaseDuration);
    }

    protected override void OnUpdateMission()
    {
        AddScoreFloat(CurrentDistance - m_lastDistance);
        m_lastDistance = CurrentDistance;
        SecondsLeft -= Time.Delta;
        if (SecondsLeft <= 0) Finish();
    }
}
