namespace Vornhale.Gui;

// The score to beat, which is announced when the rider comes near it.
public sealed partial class GUIPiece_GameNotification
{
    enum TargetState { Idle = 0, ShowingTargetScore = 1, ShowingTargetScoreComplete = 2, HidingTargetScore = 3 }

    /// <summary>Would be shown along with the event's banner, but nothing sets this field.</summary>
    public GUITransition? eventTransition;
    public GUIElement_GameTargetScore? targetScoreElement;
    public GUITransition? targetScoreTransition;

    /// <summary>When a score to beat is announced, and when it counts as close: in seconds before the rider reaches it.</summary>
    public float targetScorePreviewAdvanceTime = 40, targetScoreCloseAdvanceTime = 10;
    public float targetScoreMinShowDuration = 2, targetScoreCompleteShowDuration = 2;
    public float targetScoreInitialDelay = 3;

    /// <summary>Seconds over which the rider's pace is measured, and the number of samples taken in that time.</summary>
    public float scoreHistoryWindowLength = 10;
    public int scoreHistorySampleCount = 5;

    /// <summary>Would move the hunter's sign aside while a score is announced, but nothing sets this field.</summary>
    public GUITransition? threatAdjustmentTransition;
    public Sound? beatenSound;

    readonly List<TargetScore> m_targets = [];
    readonly List<int> m_scoreHistory = [];
    TargetState m_targetState;
    float m_targetStateStart, m_initialDelay, m_nextSampleTime;
    TargetScore? m_target;
    bool m_hasShownTarget;
    int m_currentScore;

    public bool IsShowingTargetScore => IsShowing && m_targetState is TargetState.ShowingTargetScore or TargetState.ShowingTargetScoreComplete;

    float SampleInterval => scoreHistoryWindowLength / scoreHistorySampleCount;

    public void SetScore(int score)
    {
        m_currentScore = score;
        if (targetScoreElement is not null) targetScoreElement.PlayerScore = score;
    }

    public void SetTargetScores(List<TargetScore> targetScores)
    {
        ClearTargetScores();
        m_targets.AddRange(targetScores);
    }

    public void ClearTargetScores()
    {
        m_targets.Clear();
        m_target = null;
        m_scoreHistory.Clear();
    }

    public void HideNotification()
    {
        if (IsShowingTargetScore) Go(TargetState.HidingTargetScore);
    }

    void ResetTargets()
    {
        targetScoreTransition?.SnapHide();
        threatAdjustmentTransition?.SnapHide();
        (m_targetState, m_targetStateStart, m_target, m_hasShownTarget) = (TargetState.Idle, 0, null, false);
        m_initialDelay = targetScoreInitialDelay;

        // If the sign returns after a photo, for example, the samples taken so far are kept.
        if (m_scoreHistory.Count == 0) m_nextSampleTime = Time.Now;
    }

    void UpdateTargets()
    {
        eventTransition?.SetVisible(Get<GUIPiece_GameEvent>() is { IsShowing: true }, snap: false);
        if (Time.Now >= m_nextSampleTime)
        {
            if (m_scoreHistory.Count >= scoreHistorySampleCount) m_scoreHistory.RemoveAt(0);
            m_scoreHistory.Add(m_currentScore);
            m_nextSampleTime += SampleInterval;
        }
        var t = Time.RealNow - m_targetStateStart;
        switch (m_targetState)
        {
            case TargetState.Idle when !m_isPause:
                if (m_initialDelay <= 0) ShowTargetScore(force: false);
                else foreach (var next in m_targets) SpriteAtlas.Prepare(next.IconName);
                m_initialDelay = MathF.Max(0, m_initialDelay - Time.Delta);
                break;
            case TargetState.ShowingTargetScore:
                if (m_target is { } target && m_currentScore >= target.Score)
                {
                    target.IsBeaten = true;
                    m_target = null;
                    SoundManager.Instance?.PlaySound(beatenSound, SoundGroup.UI);
                    Go(TargetState.ShowingTargetScoreComplete);
                }
                else if (!m_isPause && t > (targetScoreTransition?.showDuration ?? 0) + targetScoreMinShowDuration && !IsWithin(targetScoreCloseAdvanceTime))
                {
                    Go(TargetState.HidingTargetScore);
                }
                break;
            case TargetState.ShowingTargetScoreComplete:
                if (t > (targetScoreTransition?.showDuration ?? 0) + targetScoreCompleteShowDuration) Go(TargetState.HidingTargetScore);
                break;
            case TargetState.HidingTargetScore:
                if (t > (targetScoreTransition?.hideDuration ?? 0)) Go(TargetState.Idle);
                break;
        }
    }

    void Go(TargetState state)
    {
        (m_targetState, m_targetStateStart) = (state, Time.RealNow);
        if (state == TargetState.HidingTargetScore) targetScoreTransition?.Hide();
        else if (state != TargetState.Idle) targetScoreTransition?.Show();
        threatAdjustmentTransition?.SetVisible(state != TargetState.Idle, snap: false);
    }

    /// <summary>Whether the rider will reach the target within this many seconds at his present pace.</summary>
    bool IsWithin(float seconds)
    {
        if (m_target is null || m_scoreHistory.Count < 2) return false;
        var rate = (m_scoreHistory[^1] - m_scoreHistory[0]) / ((m_scoreHistory.Count - 1) * SampleInterval);
        return rate > 0 && (m_target.Score - m_currentScore) / rate <= seconds;
    }

    void ShowTargetScore(bool force)
    {
        if (m_target is null && m_targets.Find(static target => !target.IsBeaten) is { } next)
        {
            m_target = next;
            m_hasShownTarget = false;
            targetScoreElement?.SetupScore(next);
        }
        if (m_target is null || !(force || (!m_hasShownTarget && IsWithin(targetScorePreviewAdvanceTime)) || IsWithin(targetScoreCloseAdvanceTime))) return;
        m_hasShownTarget = true;
        Go(TargetState.ShowingTargetScore);
    }
}
