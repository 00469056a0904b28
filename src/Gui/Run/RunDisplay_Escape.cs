namespace Vornhale.Gui;

/// <summary>In addition to the usual display, shows the goals of the run and the player's boosters. Makes room for the offer of a second chance.</summary>
public sealed class RunDisplay_Escape : RunDisplay_Singleplayer
{
    bool m_hasShownGoals;

    protected override void OnRunStarted(Mission mission)
    {
        base.OnRunStarted(mission);
        m_hasShownGoals = false;
        if (GUIPiece.Get<GUIPiece_GameProp>() is not { } boosters) return;
        boosters.ReSetTargetUesd();
        boosters.Show();
    }

    protected override void OnGameScreenOpening(GUIScreen screen)
    {
        base.OnGameScreenOpening(screen);
        if (GUIPiece.Get<GUIPiece_GameChallengeList>() is not { } list || Mission.Instance is not Mission_Escape mission) return;

        // The list of goals does not open by itself on the very first run, as there is enough else to look at.
        if (!m_hasShownGoals) list.SetChallenges(mission.ActiveChallenges, Mission.OverallRunCount >= 1 && ChallengeManager.AutoShowChallenges);
        m_hasShownGoals = true;
        list.ShowForGame();
    }

    protected override void OnPauseScreenOpening(GUIScreen screen)
    {
        base.OnPauseScreenOpening(screen);
        if (Mission.Instance is Mission_Escape { ActiveChallenges.Count: > 0 }) GUIPiece.Get<GUIPiece_GameChallengeList>()?.ShowForPause();
        GUIPiece.Get<GUIPiece_GameNotification>()?.ShowForPause();
    }

    protected override void OnPauseScreenClosing(GUIScreen screen)
    {
        base.OnPauseScreenClosing(screen);

        // The pause screen also closes when the player leaves the run.
        if (Mission.Instance is { IsRunning: true }) GUIPiece.Get<GUIPiece_GameProp>()?.Show();
    }

    protected override void OnPhotoScreenOpening(GUIScreen screen)
    {
        base.OnPhotoScreenOpening(screen);
        if (screen is not GUIScreen_GamePhoto { IsAutomaticPhoto: true }) GUIPiece.Get<GUIPiece_GameChallengeList>()?.SetHide();
    }

    protected override void OnGameDeadScreenOpening(GUIScreen screen)
    {
        base.OnGameDeadScreenOpening(screen);
        GUIPiece.Get<GUIPiece_GameScore>()?.FinishCounting();
        GUIPiece.Get<GUIPiece_GameChallengeList>()?.Hide();
        GUIPiece.Get<GUIPiece_GameBooster>()?.Hide();
        GUIPiece.Get<GUIPiece_GameNotification>()?.Hide();
    }

    protected override void OnRunStopped()
    {
        base.OnRunStopped();
        GUIPiece.Get<GUIPiece_GameChallengeList>()?.Hide();
    }
}
