namespace Vornhale.Gui;

// The score to beat, once it comes near.
public sealed partial class GUIPiece_GameNotification
{
    /// <summary>Follows whether the event's banner shows.</summary>
    public GUITransition? eventTransition;
    public GUIElement_GameTargetScore? targetScoreElement;
    public GUITransition? targetScoreTransition;

    /// <summary>Seconds before it is reached at which a score is announced, and at which it counts as close.</summary>
    public float targetScorePreviewAdvanceTime = 40, targetScoreCloseAdvanceTime = 10;
    public float targetScoreMinShowDuration = 2, targetScoreCompleteShowDuration = 2;
    public float targetScoreInitialDelay = 3;

    /// <summary>The seconds from which the pace is reckoned, and the samples in them.</summary>
    public float scoreHistoryWindowLength = 10;
    public int scoreHistorySampleCount = 5;

    /// <summary>Moves the hunter's sign aside while a score is announced.</summary>
    public GUITransition? threatAdjustmentTransition;

    public bool IsShowingTargetScore => false;

    public void SetScore(int score) { }

    public void SetTargetScores(List<TargetScore> targetScores) { }

    public void ClearTargetScores() { }

    public void HideNotification() { }
}
