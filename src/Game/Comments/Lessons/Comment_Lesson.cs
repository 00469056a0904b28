namespace Vornhale.Game;

/// <summary>Explains how something is done, to players who have not done it after a certain time. Players who use a booster get no explanation.</summary>
public abstract class Comment_Lesson : Comment
{
    /// <summary>Seconds from the start of a run until the explanation.</summary>
    public float showAfterTime;

    float m_missionStartedTime;

    protected virtual bool CanShow => true;

    /// <summary>Whether a jump would cost the player a dare in a match. No lesson is given then, as all of them begin with a jump.</summary>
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
