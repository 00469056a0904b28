using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The score of a run, the stunts that are being counted into it, and the combo.</summary>
public sealed partial class GUIPiece_GameScore : GUIPiece
{
    public GUITransition? pointsTransition;
    public SceneObject? pointsLabelPivot;
    public Label? pointsLabel;
    public Colour pointsLabelHighlightColour = Colour.White;

    /// <summary>How far the points move aside on hard difficulty, where a sign is shown beside them.</summary>
    public int pointsLabelDifficultyOffset = -50;
    public Sprite? difficultySprite;

    public GUIGameScoreStunt? stuntPrefab;
    public SceneObject? stuntNode;
    public int stuntSpacing = 130;
    public int maxActiveStunts = 10;

    public GUITransition? distanceTransition;
    public Label? distanceLabel;
    public GUITransition? timeTransition;
    public Label? timeLabel;

    /// <summary>Set while the commentator speaks, so that no stunt is announced.</summary>
    public static bool SuppressStyleText { get; set; }

    PoolList<GUIGameScoreStunt>? m_stunts;
    Colour m_pointsLabelColour = Colour.White;
    Vector3 m_pointsLabelPosition;
    int m_shownScore = -1;
    Label? m_shownIn;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (pointsLabel is not null) m_pointsLabelColour = pointsLabel.colour;
        if (pointsLabelPivot is not null) m_pointsLabelPosition = pointsLabelPivot.LocalPosition;
        if (stuntPrefab is not null)
            m_stunts = new PoolList<GUIGameScoreStunt>(stuntPrefab, stuntNode ?? Object, maxActiveStunts, stunt => stunt.FinishedAnimating += OnStuntFinished);
        Mission_Singleplayer.ScoreChanged += SetScore;
    }

    protected override void OnDestroyed()
    {
        Mission_Singleplayer.ScoreChanged -= SetScore;
        base.OnDestroyed();
    }

    protected override void OnShowing()
    {
        var units = Mission.Instance?.Units ?? LeaderboardUnits.Point;
        (units switch
        {
            LeaderboardUnits.Second => timeTransition,
            LeaderboardUnits.Metre => distanceTransition,
            _ => pointsTransition,
        })?.Show();
        var isHard = RankManager.Instance?.CurrentDifficulty == Difficulty.Hard;
        if (pointsLabelPivot is not null) pointsLabelPivot.LocalPosition = m_pointsLabelPosition + new Vector3(isHard ? pointsLabelDifficultyOffset : 0, 0, 0);
        difficultySprite?.Object.SetActive(isHard);
        DressCombo(isHard);
        UpdateCombo(StuntManager.Instance?.Combo ?? 0);
        SetVideoBufferComboMax(Mission.Instance?.TakeMaxCombo() == true);
    }

    protected override void OnHiding()
    {
        m_stunts?.DespawnAll();
        SetMaxShown(false);
        StopComboTweens();
    }

    protected override void OnUpdate()
    {
        if (SuppressStyleText) m_stunts?.DespawnAll();
        ScrollComboFill();
    }

    // ---- the score ----

    public void SetScore(int score, bool highlight)
    {
        var (label, shown) = Mission.Instance?.Units switch
        {
            LeaderboardUnits.Second => (timeLabel, score / 1000),
            LeaderboardUnits.Metre => (distanceLabel, score),
            _ => (pointsLabel, score),
        };

        // The score changes all the time, but the text is only rewritten when the number on screen changes: a time, for example, is shown in whole seconds.
        if (shown != m_shownScore || label != m_shownIn) label?.Write($"{shown:N0}");
        (m_shownScore, m_shownIn) = (shown, label);
        if (highlight) HighlightScore();
    }

    public void HighlightScore()
    {
        if (pointsLabel is not { } label || pointsLabelPivot is not { } pivot) return;
        Tween.StopAll(label);
        Tween.StopAll(pivot);
        label.colour = pointsLabelHighlightColour;
        pivot.LocalScale = Vector3.One;
        Tween.Colour(label, m_pointsLabelColour, 0.5f).Delay(1).Ease(EaseKind.QuintOut);
        Tween.Scale(pivot, new Vector3(1.5f), 0.5f).Ease(EaseKind.Punch);
    }

    // ---- stunts ----

    public void AddStuntPoints(int points, int combo, string stuntName, bool ignited, Action<int, int>? pointsAddedCallback)
    {
        combo = Math.Max(1, combo);

        // The combo gauge is updated even if there is no room for the stunt's name.
        if (IsShowing) UpdateCombo(combo);
        if (SuppressStyleText || !IsShowing || m_stunts is not { IsFull: false } stunts || Mission.Instance is { IsPaused: true })
        {
            pointsAddedCallback?.Invoke(points, combo);
            return;
        }
        var stunt = stunts.Spawn();
        stunt.Setup(points, combo, stuntName, ignited, pointsAddedCallback);
        var height = -(stunts.Count - 1) * stuntSpacing;
        stunt.Place(height, stunts.Count == 1 ? height : MathF.Min(height, stunts[^2].Object.LocalPosition.Y - stuntSpacing));
        if (stunts.Count == 1) stunt.AnimateAddPoints();
    }

    void OnStuntFinished(GUIGameScoreStunt finished)
    {
        if (m_stunts is not { } stunts) return;
        stunts.Despawn(finished);
        for (var i = 0; i < stunts.Count; i++) stunts[i].AnimateMoveUp(stuntSpacing);
        if (stunts.Count == 0) return;

        // Keeps the next stunt short if others are waiting behind it.
        if (stunts.Count > 1) stunts[0].ShortAndSweet = true;
        stunts[0].AnimateAddPoints();
    }

    /// <summary>Adds all points that are still being counted to the score at once.</summary>
    public void FinishCounting() => m_stunts?.DespawnAll();
}
