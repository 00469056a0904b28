namespace Vornhale.Gui;

/// <summary>What a single player sees during a run: the score, the scores to beat, and the warning of the threat.</summary>
public class RunDisplay_Singleplayer : RunDisplay
{
    /// <summary>A panel that only this mode shows, or null. It makes way when the player takes a photo.</summary>
    protected virtual GUIPiece? Own => null;

    protected override void OnCreated()
    {
        base.OnCreated();
        Mission_Singleplayer.ScoreChanged += OnScoreChanged;
        Mission.TargetScoresFound += OnTargetScoresFound;
        if (StuntManager.Instance is { } stunts) stunts.ComboBroken += OnComboBroken;
    }

    protected override void OnDestroyed()
    {
        Mission_Singleplayer.ScoreChanged -= OnScoreChanged;
        Mission.TargetScoresFound -= OnTargetScoresFound;
        if (StuntManager.Instance is { } stunts) stunts.ComboBroken -= OnComboBroken;
        base.OnDestroyed();
    }

    static void OnComboBroken() => GUIPiece.Get<GUIPiece_GameScore>()?.BreakCombo();

    static void OnScoreChanged(int score, bool highlight) => GUIPiece.Get<GUIPiece_GameNotification>()?.SetScore(score);

    static void OnTargetScoresFound(List<TargetScore> targets) => GUIPiece.Get<GUIPiece_GameNotification>()?.SetTargetScores(targets);

    protected override void OnRunStarted(Mission mission)
    {
        base.OnRunStarted(mission);
        ShowEvent();
    }

    /// <summary>Shows the name of the event, if the run belongs to one. It then has a price in tokens.</summary>
    static void ShowEvent()
    {
        if (Mission.Instance is { tokensToPlay: > 0 }) GUIPiece.Get<GUIPiece_GameEvent>()?.Show();
    }

    protected override void OnGameScreenOpening(GUIScreen screen)
    {
        base.OnGameScreenOpening(screen);
        GUIPiece.Get<GUIPiece_GameScore>()?.Show();
        GUIPiece.Get<GUIPiece_GameNotification>()?.ShowForGame();
    }

    protected override void OnPhotoScreenOpening(GUIScreen screen)
    {
        base.OnPhotoScreenOpening(screen);
        if (screen is GUIScreen_GamePhoto { IsAutomaticPhoto: true }) return;
        GUIPiece.Get<GUIPiece_GamePauseToggle>()?.Hide();
        GUIPiece.Get<GUIPiece_GameScore>()?.Hide();
        GUIPiece.Get<GUIPiece_GameEvent>()?.Hide();
        GUIPiece.Get<GUIPiece_GameNotification>()?.Hide();
        GUIPiece.Get<GUIPiece_GameBooster>()?.Hide();
        Own?.Hide();
    }

    protected override void OnPhotoScreenClosing(GUIScreen screen)
    {
        base.OnPhotoScreenClosing(screen);
        if (Player.Instance is null or Player_Dead) return;
        GUIPiece.Get<GUIPiece_GamePauseToggle>()?.Show();
        GUIPiece.Get<GUIPiece_GameScore>()?.Show();
        GUIPiece.Get<GUIPiece_GameNotification>()?.Show();
        GUIPiece.Get<GUIPiece_GameBooster>()?.ShowIfNeeded();
        Own?.Show();
        ShowEvent();
    }

    protected override void OnRunStopped()
    {
        base.OnRunStopped();
        GUIPiece.Get<GUIPiece_GameScore>()?.Hide();

        // Hides the event's name before the results appear.
        GUIPiece.Get<GUIPiece_GameEvent>()?.Hide();
        GUIPiece.Get<GUIPiece_GameNotification>()?.ClearTargetScores();
        GUIPiece.Get<GUIPiece_GameNotification>()?.Hide();
    }

    protected override void OnRestartScreenOpening(GUIScreen screen)
    {
        base.OnRestartScreenOpening(screen);
        GUIPiece.Get<GUIPiece_GameEvent>()?.Hide();
    }
}
