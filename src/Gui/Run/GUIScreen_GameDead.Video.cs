namespace Vornhale.Gui;

// A second chance for a video. No button asks for one here.
public sealed partial class GUIScreen_GameDead
{
    /// <summary>Begins the countdown anew after the notice of what a video has paid.</summary>
    void ListenToVideos(bool isOn)
    {
        if (GUIPiece.Get<GUIPiece_VideoReward>() is not { } reward) return;
        reward.A_close -= ResetTime;
        if (isOn) reward.A_close += ResetTime;
    }

    /// <param name="finished">Watched to its end.</param>
    /// <param name="hasFailed">Closed before, or never shown.</param>
    public void CallbackVedioReward(bool finished, bool hasFailed)
    {
        if (!IsOpen || m_hasToldMission) return;
        if (!finished)
        {
            if (hasFailed) GameTools.PopWindows("", "REWARD_VIDEO_FAIL", ResetTime);
            m_stateMachine.SetState(State.WaitingForSecondChance, false);
            return;
        }
        m_stateMachine.SetState(State.Finishing, false);
        ResetTime();
        Leave();
        if (Mission.Instance is not { secondChanceBoosters: [var booster, ..] } mission) return;
        mission.OnAdvertReviceUsed(booster);
        mission.HasUsedAdvertRevice = true;
    }
}
