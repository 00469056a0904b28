namespace Vornhale.Game;

/// <summary>How to flip, for whoever does not.</summary>
public sealed class Comment_HoldToBackflip : Comment
{
    public float showAfterTime = 50;

    float m_missionStartedTime;

    protected override void OnEnabled()
    {
        m_missionStartedTime = 0;
        Mission.MissionStarted += OnMissionStarted;
        Mission.Stopped += OnMissionStopped;
        Player.Backflipped += OnDone;
        Item_Booster.Used += OnBoosted;
    }

    protected override void OnDisabled()
    {
        Mission.MissionStarted -= OnMissionStarted;
        Mission.Stopped -= OnMissionStopped;
        Player.Backflipped -= OnDone;
        Item_Booster.Used -= OnBoosted;
    }

    void OnMissionStarted(Mission mission) => m_missionStartedTime = Time.Now;

    void OnMissionStopped() => m_missionStartedTime = 0;

    void OnDone(Player player) => Complete();

    void OnBoosted(Item_Booster booster) => Complete();

    protected override void OnFixedStep()
    {
        if (m_missionStartedTime > 0 && Time.Now - m_missionStartedTime > showAfterTime) ShowMessagesAndComplete();
    }
}
