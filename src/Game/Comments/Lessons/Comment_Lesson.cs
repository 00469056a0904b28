namespace Vornhale.Game;

/// <summary>How something is done, for whoever has not done it by then.</summary>
public abstract class Comment_Lesson : Comment
{
    /// <summary>Seconds into a run.</summary>
    public float showAfterTime;

    float m_missionStartedTime;

    protected virtual bool CanShow => true;

    /// <summary>All of them begin with a jump, and in a match that may cost him a dare.</summary>
    static bool IsJumpForbidden => Mission.Instance is Mission_MultiplayerChallengeAttack
    {
        ActiveChallenge: Challenge_Jump { multiplayerRequirements.failOnComplete: true }
    };

    protected override void OnEnabled()
    {
        m_missionStartedTime = 0;
        Mission.MissionStarted += OnMissionStarted;
        Mission.Stopped += OnMissionStopped;
        Item_Booster.Used += OnBoosted;
    }

    protected override void OnDisabled()
    {
        Mission.MissionStarted -= OnMissionStarted;
        Mission.Stopped -= OnMissionStopped;
        Item_Booster.Used -= OnBoosted;
    }

    void OnMissionStarted(Mission mission) => m_missionStartedTime = Time.Now;

    void OnMissionStopped() => m_missionStartedTime = 0;

    void OnBoosted(Item_Booster booster) => Complete();

    protected override void OnFixedStep()
    {
        if (m_missionStartedTime > 0 && Time.Now - m_missionStartedTime > showAfterTime && CanShow && !IsJumpForbidden) ShowMessagesAndComplete();
    }
}
