namespace Vornhale.Gui;

// A second chance for watching a video. There is no button for that here.
public sealed partial class GUIScreen_GameDead
{
    /// <summary>Chooses whether the countdown restarts when the player closes the notice about the reward for a video.</summary>
    void ListenToVideos(bool isOn)
    {
        if (GUIPiece.Get<GUIPiece_VideoReward>() is not { } reward) return;
        reward.A_close -= ResetTime;
        if (isOn) reward.A_close += ResetTime;
    }

    /// <param name="finished">Whether the video was watched to its end.</param>
    /// <param name="hasFailed">
    /// Whether the video was closed early, or could not be shown. False if it could not even be loaded: the player has already been told.
    /// </param>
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
