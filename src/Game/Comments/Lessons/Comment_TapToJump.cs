namespace Vornhale.Game;

/// <summary>How to jump, for whoever does not.</summary>
public sealed class Comment_TapToJump : Comment
{
    public float showAfterTime = 30;

    float m_missionStartedTime;

    protected override void OnEnabled()
    {
        m_missionStartedTime = 0;
        Mission.MissionStarted += OnMissionStarted;
        Mission.Stopped += OnMissionStopped;
        Actor.ActorJumped += OnDone;
        Item_Booster.Used += OnBoosted;
    }

    protected override void OnDisabled()
    {
        Mission.MissionStarted -= OnMissionStarted;
        Mission.Stopped -= OnMissionStopped;
        Actor.ActorJumped -= OnDone;
        Item_Booster.Used -= OnBoosted;
    }

    void OnMissionStarted(Mission mission) => m_missionStartedTime = Time.Now;

    void OnMissionStopped() => m_missionStartedTime = 0;

    /// <summary>Animals jump all the time, and teach nobody.</summary>
    void OnDone(Actor actor)
    {
        if (Player.Instance is { } player && ReferenceEquals(player.Actor, actor)) Complete();
    }

    void OnBoosted(Item_Booster booster) => Complete();

    protected override void OnFixedStep()
    {
        if (m_missionStartedTime > 0 && Time.Now - m_missionStartedTime > showAfterTime && Player.Instance is not null and not Player_Dead) ShowMessagesAndComplete();
    }
}
